#include "platform/controls/second_click.h"

#include "support/hands.h"

#include <QAbstractItemView>
#include <QMouseEvent>
#include <QPushButton>
#include <QSignalSpy>

namespace {

void send(QWidget *to, QEvent::Type type, quint64 time, const QPoint &place)
{
    const auto buttons = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
    QMouseEvent event(type, to->mapFromGlobal(place), place, Qt::LeftButton, buttons, {});
    event.setTimestamp(time);
    QCoreApplication::sendEvent(to, &event);
}

} // namespace

TEST(SecondClick, DoesNotReachWhatLiesBeneathAList)
{
    QObject owner;
    drop_second_clicks(&owner);
    QWidget window;
    QPushButton beneath("delete", &window);
    QComboBox box(&window);
    box.addItem("an entry");
    window.show();
    QSignalSpy pressed(&beneath, &QPushButton::pressed);
    const QPoint place = beneath.mapToGlobal(beneath.rect().center());

    const struct {
        int after, aside;
        bool reaches;
    } cases[] = {{100, 0, false}, {100, 50, true}, {1000, 0, true}};
    quint64 time = 10'000;
    for (const auto &[after, aside, reaches] : cases) {
        box.showPopup();
        send(box.view()->viewport(), QEvent::MouseButtonRelease, time, place - QPoint(aside, 0));
        box.hidePopup();
        send(&beneath, QEvent::MouseButtonPress, time + after, place);
        send(&beneath, QEvent::MouseButtonRelease, time + after, place);
        EXPECT_EQ(pressed.count(), reaches ? 1 : 0) << after << " ms, " << aside << " aside";
        pressed.clear();
        time += 10'000;
    }
}
