/*
 * Checks that a key held down presses a button once, however often the key repeats. The first test
 * imitates repetitions that arrive as pairs of release and press, the second uses events marked as
 * repeated.
 */
#include "platform/controls/held_key.h"

#include "platform/controls/make.h"

#include <QTest>
#include <QWindow>
#include <gtest/gtest.h>

// While the program is busy, each repetition comes as a release and a press of the same moment.
TEST(HeldKey, PressesAButtonOnce)
{
    QWidget window;
    press_once_by_held_key(&window);
    int clicks = 0;
    QPushButton *button = make_button("save", "save", &window, [&] { ++clicks; });
    window.show();
    window.activateWindow();
    button->setFocus();
    const auto send = [&](QEvent::Type type, quint64 time) {
        QKeyEvent event(type, Qt::Key_Space, {}, " ");
        event.setTimestamp(time);
        // Sent to the window, the event takes the desktop's way to the button that has the focus.
        QApplication::sendEvent(window.windowHandle(), &event);
    };
    send(QEvent::KeyPress, 100);
    // Release and press share their time at 500, 540 and 580, so the key counts as held until the
    // lone release at 600: one click.
    for (const quint64 time : {500, 540, 580}) {
        send(QEvent::KeyRelease, time);
        send(QEvent::KeyPress, time);
    }
    send(QEvent::KeyRelease, 600);
    EXPECT_EQ(clicks, 1);

    send(QEvent::KeyPress, 640);
    send(QEvent::KeyRelease, 700);
    EXPECT_EQ(clicks, 2);
}

TEST(HeldKey, PressesAFocusedMainButtonOnce)
{
    QWidget window;
    press_once_by_held_key(&window);
    int clicks = 0;
    QPushButton *button = make_main_button("save", "save", &window, [&] { ++clicks; });
    // Enter works without any release here, so the two repetitions must be ignored as presses.
    for (const bool repeated : {false, true, true}) {
        QKeyEvent enter(QEvent::KeyPress, Qt::Key_Return, {}, "\r", repeated);
        QApplication::sendEvent(button, &enter);
    }
    EXPECT_EQ(clicks, 1);
}
