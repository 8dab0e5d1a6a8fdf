#include "platform/controls/second_click.h"

#include <QApplication>
#include <QMouseEvent>
#include <QStyleHints>
#include <QWidget>

namespace {

class SecondClicks : public QObject {
public:
    using QObject::QObject;

protected:
    bool eventFilter(QObject *receiver, QEvent *event) override
    {
        const auto type = event->type();
        const bool is_press = type == QEvent::MouseButtonPress || type == QEvent::MouseButtonDblClick;
        if ((!is_press && type != QEvent::MouseButtonRelease) || !receiver->isWidgetType())
            return false;
        const auto *mouse = static_cast<QMouseEvent *>(event);
        const bool is_on_list = static_cast<QWidget *>(receiver)->window()->windowType() == Qt::Popup;
        if (is_press)
            return !is_on_list && is_second(*mouse);
        if (is_on_list) {
            time_ = mouse->timestamp();
            place_ = mouse->globalPosition();
        }
        return false;
    }

private:
    bool is_second(const QMouseEvent &press) const
    {
        const QStyleHints *hints = QGuiApplication::styleHints();
        const QPointF way = press.globalPosition() - place_;
        return press.timestamp() - time_ < static_cast<quint64>(hints->mouseDoubleClickInterval()) &&
               way.manhattanLength() <= hints->mouseDoubleClickDistance();
    }

    quint64 time_ = 0; // of the last click on a list
    QPointF place_;
};

} // namespace

void drop_second_clicks(QObject *owner)
{
    qApp->installEventFilter(new SecondClicks(owner));
}
