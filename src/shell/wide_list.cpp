/*
 * Stacks a strip of column titles on a list that scrolls sideways, and lets a double click swing
 * the list between its left edge and a set distance to the right. The strip keeps no scroll
 * position: it repaints whenever the list's horizontal bar changes and asks the list where each
 * tab stop lies at that moment. A jump only sets that bar, so the titles follow it by the same
 * path.
 */
#include "shell/wide_list.h"

#include "core/program.h"
#include "platform/controls/geometry.h"
#include "platform/controls/guarded.h"
#include "platform/controls/handler.h"
#include "platform/message_box.h"

#include <QMouseEvent>
#include <QPainter>
#include <QScrollBar>
#include <QVBoxLayout>

namespace {

class Heading : public Guarded<QWidget> {
public:
    Heading(const WideListShape &shape, const LineList *list, QWidget *parent)
        : Guarded(parent), list_(list), titles_(shape.titles), key_(shape.key), key_opens_(shape.key_opens)
    {
        setObjectName(shape.heading_name);
        setToolTip(shape.heading_tip);
        setFixedHeight(fontMetrics().height());
        on(list->horizontalScrollBar(), &QScrollBar::valueChanged, this, [this] { update(); });
    }

protected:
    void paintEvent(QPaintEvent *) override
    {
        QPainter painter(this);
        for (const ColumnTitle &title : titles_)
            painter.drawText(list_->x_of_stop(title.stop), fontMetrics().ascent(), title.text);
    }

    void mousePressEvent(QMouseEvent *event) override
    {
        if (key_.isEmpty())
            return;
        // The right button shows the key in both modes; ByAnyClick lets the other buttons do so
        // too.
        if (key_opens_ == WideListShape::KeyOpens::ByAnyClick || event->button() == Qt::RightButton)
            show_message(key_);
    }

private:
    const LineList *list_;
    const std::vector<ColumnTitle> titles_;
    const QString key_;
    const WideListShape::KeyOpens key_opens_;
};

} // namespace

WideList::WideList(const WideListShape &shape, QWidget *parent)
    : QWidget(parent), list_(new LineList(shape.list_name, this, shape.selection))
{
    list_->setMinimumHeight(6 * list_->fontMetrics().lineSpacing());
    list_->set_tab_stops(shape.tab_stops);
    on(list_, &LineList::line_double_clicked, this,
       [this, distance = pixels(shape.jump)] { jump(distance); });

    auto *layout = new QVBoxLayout(this);
    layout->setContentsMargins({});
    layout->setSpacing(0);
    layout->addWidget(new Heading(shape, list_, this));
    layout->addWidget(list_);
}

void WideList::jump(int distance)
{
    if (!program().config.number("double_click_auto_scroll"))
        return;
    QScrollBar *bar = list_->horizontalScrollBar();
    // The bar may end before the distance. With a distance of 300 and a maximum of 200 the jump
    // goes to 200, and capping here lets the next double click recognise 200 as the far end and
    // return to 0. From a place in between, reached by hand, nothing moves.
    const int there = std::min(distance, bar->maximum());
    if (bar->value() == 0)
        bar->setValue(there);
    else if (bar->value() == there)
        bar->setValue(0);
}
