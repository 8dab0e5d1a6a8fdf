/*
 * Tests that the second half of a double click is dropped unless a control asks for it. The
 * fixture installs the filter, shows one button and counts its clicks; its helpers send presses
 * and releases to the native window with timestamps of their own, so no test has to wait. The time
 * only moves forward, and a gap of ten seconds separates a fresh click from whatever came before
 * it.
 */
#include "platform/controls/second_click.h"

#include "platform/controls/make.h"
#include "platform/controls/switch.h"
#include "platform/controls/text_boxes.h"
#include "support/hands.h"

#include <QAbstractItemView>
#include <QWindow>

namespace {

struct SecondClick : testing::Test {
    QObject owner;
    QWidget window;
    int clicks = 0;
    QPushButton *button = make_button("button", "delete", &window, [this] { ++clicks; });

    SecondClick()
    {
        drop_second_clicks(&owner);
        window.resize(200, 100);
        button->setGeometry(50, 30, 100, 30);
        window.show();
    }

    // As the desktop sends it: to the window, which finds out what lies there.
    void click(QWidget *on, int ms_later, int aside = 0, Qt::MouseButton mouse_button = Qt::LeftButton)
    {
        // Adds to the time of the last event, so 100 means 100 ms after the previous click. Press
        // and release share one timestamp.
        QTest::lastMouseTimestamp += ms_later;
        QWindow *receiver = on->window()->windowHandle();
        const QPointF place = on->mapToGlobal(on->rect().center()) + QPoint(aside, 0);
        const auto send = [&](QEvent::Type type, Qt::MouseButtons held) {
            qt_handleMouseEvent(receiver, receiver->mapFromGlobal(place), place, held, mouse_button, type, {},
                                QTest::lastMouseTimestamp);
        };
        send(QEvent::MouseButtonPress, mouse_button);
        send(QEvent::MouseButtonRelease, Qt::NoButton);
    }

    // Returns how many of two quick clicks were counted: 1 where the second is dropped, 2 where
    // the control takes each press.
    int clicks_by_double_click(QWidget *on)
    {
        clicks = 0;
        click(on, 10'000);
        click(on, 100);
        return clicks;
    }
};

} // namespace

TEST_F(SecondClick, IsNoSecondPressOfAButton)
{
    EXPECT_EQ(clicks_by_double_click(button), 1);
    // Comes 100 ms after the dropped click and still counts: 1 from the first, 0 from the second,
    // 1 from this one.
    click(button, 100);
    EXPECT_EQ(clicks, 2) << "a third click is a new one";

    // Each row breaks one condition for a second click: it comes too late, it lies 30 pixels
    // aside, or another button was pressed first.
    const struct {
        int later, aside;
        Qt::MouseButton first;
    } deliberate[] = {{1000, 0, Qt::LeftButton}, {100, 30, Qt::LeftButton}, {100, 0, Qt::RightButton}};
    for (const auto &[later, aside, first] : deliberate) {
        click(button, 10'000, 0, first);
        // Forgets what the first click counted, so the 1 expected below is the second click's
        // alone.
        clicks = 0;
        click(button, later, aside);
        EXPECT_EQ(clicks, 1) << later << " ms, " << aside << " aside";
    }
}

TEST_F(SecondClick, CountsWhereItIsWanted)
{
    take_each_press(button);
    EXPECT_EQ(clicks_by_double_click(button), 2);

    QCheckBox box("box", &window);
    Switch label("label", "hfr", Switch::Look::Flag, &window);
    on(&box, &QCheckBox::clicked, &window, [this] { ++clicks; });
    on(&label, &Switch::switched, &window, [this] { ++clicks; });
    for (QWidget *control : std::initializer_list<QWidget *>{&box, &label}) {
        control->show();
        EXPECT_EQ(clicks_by_double_click(control), 2);
        control->hide();
    }
}

TEST_F(SecondClick, ReachesNothingThatTheFirstOneBroughtUp)
{
    QWidget dialog;
    LineList files("files", &dialog);
    TextBox name("name", 20, &dialog);
    name.move(0, 250);
    files.set_lines({{"open.vmd", 1}});
    int chosen = 0;
    on(&files, &LineList::line_clicked, &dialog, [&] { ++chosen; });
    take_each_press(button);
    on(button, &QPushButton::clicked, &dialog, [&] {
        dialog.show();
        // Puts the middle of the list exactly where the button was clicked, so the next click at
        // the same place falls on a line of the list.
        dialog.move(button->mapToGlobal(button->rect().center()) -
                    files.viewport()->mapTo(&dialog, files.viewport()->rect().center()));
        dialog.activateWindow();
        name.setFocus();
    });
    click(button, 10'000);
    click(files.viewport(), 100);
    EXPECT_EQ(chosen, 0);
    // The press must not get through either, as it would take the focus from the text box.
    EXPECT_EQ(dialog.focusWidget(), &name);

    // The same within one window: the switch hides itself when clicked and bares the button, which
    // takes each press since the call above and yet must not get this one.
    Switch cover("cover", {}, Switch::Look::Flag, &window);
    cover.setGeometry(button->geometry());
    cover.show();
    on(&cover, &Switch::switched, &window, [&] { cover.hide(); });
    clicks = 0;
    click(&cover, 10'000);
    click(button, 100);
    EXPECT_EQ(clicks, 0);
}

TEST_F(SecondClick, DoesNotReachWhatLiesBeneathAList)
{
    QComboBox box(&window);
    box.addItem("an entry");
    const struct {
        int later, aside;
        bool reaches;
    } cases[] = {{100, 0, false}, {100, 30, true}, {1000, 0, true}};
    for (const auto &[later, aside, reaches] : cases) {
        clicks = 0;
        box.showPopup();
        // The view's window is the popup that holds the list; moving it over the button makes both
        // clicks fall on one place.
        QWidget *list = box.view()->window();
        list->move(button->mapToGlobal(button->rect().center()) - list->rect().center());
        click(list, 10'000);
        // Closes the popup whatever the click in it did, so the button is what the next click
        // finds.
        box.hidePopup();
        click(button, later, aside);
        EXPECT_EQ(clicks, reaches ? 1 : 0) << later << " ms, " << aside << " aside";
    }
}
