/*
 * Paints a day's chart in two widgets, a fixed row of hours and the bands with their boxes in a
 * scroll area below it. show_chart() moves the chart into the bands, which keep it, take their
 * height from it and repaint. Painting, tool tips and presses use the same rounding from twips to
 * pixels, so the box found under the pointer is the one drawn there. Choices leave as signals with
 * the match's sid, a single press only after the time for a double click has run out.
 */
#include "schedule/assistant/chart_view.h"

#include "platform/controls/geometry.h"
#include "platform/controls/handler.h"
#include "platform/controls/tool_tip.h"

#include <QApplication>
#include <QHelpEvent>
#include <QMouseEvent>
#include <QPainter>
#include <QScrollBar>
#include <QToolTip>
#include <QVBoxLayout>
#include <algorithm>
#include <cmath>

namespace {

// In twips, like the chart itself. The labels and 25 hours take 615 + 25 * 314.4 = 8475, and the
// width leaves 15 more, which is one pixel. The height gives 272 pixels, a little over 14 bands of
// 19.
constexpr int chart_width = 8490, header_height = 285, bands_in_view_height = 4080;

int rounded(double twips)
{
    return static_cast<int>(std::lround(twips / 15));
}

// The size is rounded apart from the position, so equal boxes stay equal wherever they lie: 240 by
// 185 twips is always 16 by 12 pixels.
QRect rounded(const QRectF &place)
{
    return {rounded(place.left()), rounded(place.top()), rounded(place.width()), rounded(place.height())};
}

// As large as fits, up to the size of the chart's font.
void fit_font(QPainter &painter, const QSize &room, const QString &widest)
{
    QFont font = painter.font();
    font.setPixelSize(std::min(room.height(), 11));
    while (font.pixelSize() > 6 && QFontMetrics(font).horizontalAdvance(widest) > room.width())
        font.setPixelSize(font.pixelSize() - 1);
    painter.setFont(font);
}

} // namespace

QColor chart_colour(int state)
{
    constexpr std::array colours = {qRgb(128, 128, 255), qRgb(192, 255, 192), qRgb(255, 255, 0),
                                    qRgb(0, 255, 0)};
    // A state added to the list without a colour here stops the build. The index itself isn't
    // checked, so state must be from 0 to 3.
    static_assert(colours.size() == listed_states.size());
    return colours[static_cast<size_t>(state)];
}

class ChartView::Hours : public Guarded<QWidget> {
public:
    Hours(const QString &court_word, QWidget *parent) : Guarded(parent), court_word_(court_word)
    {
        setFixedSize(rounded(chart_width), rounded(header_height));
        setToolTip(court_word);
    }

protected:
    void paintEvent(QPaintEvent *) override
    {
        QPainter painter(this);
        const QRect court(0, 0, rounded(chart::label_width), height());
        painter.save();
        fit_font(painter, court.size(), court_word_);
        painter.drawText(court, Qt::AlignCenter, court_word_);
        painter.restore();

        fit_font(painter, {rounded(chart::hour_width) - 4, height()}, "24");
        for (int hour = 0; hour < chart::hours; ++hour) {
            // Both edges are rounded from twips and the width is their difference, so neighbouring
            // slots meet. An hour is 20.96 pixels: hour 0 runs from 41 to 62 and gets 21, hour 12
            // from 293 to 313 and gets 20.
            const int left = rounded(chart::label_width + hour * chart::hour_width);
            const int right = rounded(chart::label_width + (hour + 1) * chart::hour_width);
            const QRect slot(left, 0, right - left, height());
            painter.fillRect(slot, QColor(224, 224, 224));
            painter.setPen(Qt::black);
            painter.drawText(slot, Qt::AlignCenter, QString::number(hour));
            painter.drawLine(slot.topLeft(), slot.bottomLeft());
        }
    }

private:
    const QString court_word_;
};

class ChartView::Bands : public Guarded<QWidget> {
public:
    explicit Bands(ChartView *view) : Guarded(view), view_(view)
    {
        setObjectName("slider");
        // Only when the time for a second press is over.
        click_.setSingleShot(true);
        on(&click_, &QTimer::timeout, this, [this] {
            if (isVisible())
                emit view_->match_clicked(clicked_);
        });
        show_chart({});
    }

    void show_chart(DayChart chart)
    {
        // A press still waiting belongs to the old chart and must not be reported once that is
        // gone.
        click_.stop();
        chart_ = std::move(chart);
        setFixedSize(rounded(chart_width),
                     rounded(chart::band_height * static_cast<double>(chart_.bands.size())));
        update();
    }

protected:
    bool handle_event(QEvent *event) override
    {
        if (event->type() != QEvent::ToolTip)
            return Guarded::handle_event(event);
        const auto *help = static_cast<QHelpEvent *>(event);
        QToolTip::showText(help->globalPos(), plain_tip(tip_at(help->pos())), this);
        return true;
    }

    void mousePressEvent(QMouseEvent *event) override
    {
        const ChartBox *box = event->button() == Qt::LeftButton ? box_at(event->pos()) : nullptr;
        if (!box)
            return;
        clicked_ = box->sid;
        click_.start(QApplication::doubleClickInterval());
    }

    void mouseDoubleClickEvent(QMouseEvent *event) override
    {
        // Qt sends the first press before the double click, so mousePressEvent() may have started
        // the timer by now; without the stop both signals would go out.
        click_.stop();
        if (const ChartBox *box = box_at(event->pos()); box && event->button() == Qt::LeftButton)
            emit view_->match_double_clicked(box->sid);
    }

    void paintEvent(QPaintEvent *) override
    {
        QPainter painter(this);
        painter.fillRect(rect(), Qt::white);
        painter.setPen(Qt::black);
        paint_bands(painter);
        for (int hour = 0; hour < chart::hours; ++hour) {
            const int x = rounded(chart::hour_line(hour));
            painter.drawLine(x, 0, x, height());
        }
        paint_boxes(painter);
    }

private:
    void paint_boxes(QPainter &painter)
    {
        // All boxes share the font that fits the highest number, measured on the first box since
        // make_day_chart() gives them one size. With no boxes highest stays 0, which also keeps
        // boxes[0] from being read.
        qint64 highest = 0;
        for (const ChartBox &box : chart_.boxes)
            highest = std::max(highest, box.eid);
        if (highest > 0)
            fit_font(painter, rounded(chart_.boxes[0].place).size(), QString::number(highest));
        for (const ChartBox &box : chart_.boxes) {
            const QRect place = rounded(box.place);
            painter.fillRect(place, chart_colour(box.state));
            painter.drawText(place, Qt::AlignLeft | Qt::AlignVCenter, QString::number(box.eid));
        }
    }

    void paint_bands(QPainter &painter)
    {
        painter.save();
        const int label_width = rounded(chart::label_width);
        fit_font(painter, {label_width - 4, rounded(chart::band_height)}, "888");
        for (size_t band = 0; band < chart_.bands.size(); ++band) {
            const int top = rounded(static_cast<double>(band) * chart::band_height);
            const QRect row(0, top, width() - 1, rounded(chart::band_height));
            painter.drawRect(row);
            painter.drawText(row.adjusted(3, 0, 0, 0), Qt::AlignLeft | Qt::AlignVCenter,
                             chart_.bands[band].label);
        }
        painter.drawLine(label_width, 0, label_width, height());
        painter.restore();
    }

    // The one on top.
    const ChartBox *box_at(const QPoint &position) const
    {
        // Searched from the back, because later boxes are painted over earlier ones. The pointer
        // holds only until the next show_chart().
        const auto box = std::find_if(chart_.boxes.rbegin(), chart_.boxes.rend(), [&](const ChartBox &some) {
            return rounded(some.place).contains(position);
        });
        return box == chart_.boxes.rend() ? nullptr : &*box;
    }

    QString tip_at(const QPoint &position) const
    {
        if (const ChartBox *box = box_at(position))
            return box->tip;
        const auto band = static_cast<size_t>(position.y() / rounded(chart::band_height));
        const bool is_on_label = position.x() < rounded(chart::label_width) && band < chart_.bands.size();
        return is_on_label ? chart_.bands[band].tip : QString();
    }

    // setWidget() gives the bands a new parent, so the view is kept here to emit its signals.
    ChartView *view_;
    DayChart chart_;
    QTimer click_;
    qint64 clicked_ = 0;
};

ChartView::ChartView(const QString &court_word, QWidget *parent)
    : QWidget(parent), bands_(new Bands(this)), area_(new QScrollArea(this))
{
    auto *hours = new Hours(court_word, this);
    area_->setObjectName("base");
    area_->setFrameShape(QFrame::NoFrame);
    area_->setHorizontalScrollBarPolicy(Qt::ScrollBarAlwaysOff);
    area_->setWidget(bands_);
    // Room for the scroll bar is added, so the bands keep their full width under the hours when it
    // appears.
    area_->setFixedSize(hours->width() + area_->verticalScrollBar()->sizeHint().width(),
                        rounded(bands_in_view_height));

    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins({});
    rows->setSpacing(0);
    rows->addWidget(hours, 0, Qt::AlignLeft);
    rows->addWidget(area_);
    rows->addStretch();
}

void ChartView::show_chart(DayChart chart)
{
    bands_->show_chart(std::move(chart));
}
