/*
 * Checks the questions and messages of the program: their window, their width, the button they
 * start on and, above all, when a key counts as an answer. A box keeps its caller waiting until it
 * is answered, so each test first says with when_window_opens() what to do with the box and then
 * opens it. StoppedClock moves the time by hand, which lets the tests stand right at the limit of
 * 500.
 */
#include "platform/message_box.h"

#include "support/clock.h"
#include "support/hands.h"

#include <QDialog>
#include <QPushButton>

namespace {

// As the desktop sends it, so that it can be a shortcut, too.
void press(QWidget *box, Qt::Key key, Qt::KeyboardModifiers modifiers = {})
{
    QTest::keyClick(box->windowHandle(), key, modifiers);
}

void wait_for_answer(QWidget *box)
{
    EXPECT_TRUE(QTest::qWaitFor([box] { return !box->isVisible(); })); // a letter shows the press
}

TEST(MessageBoxes, BelongToTheWindowInFrontEvenWhenNoneIsActiveYet)
{
    QDialog dialog;
    dialog.setModal(true);
    dialog.show();
    // With no active window the box can't get its parent from there and has to find the open
    // dialog another way.
    QApplication::setActiveWindow(nullptr);
    when_window_opens([&](QWidget *box) { EXPECT_EQ(box->parentWidget(), &dialog); });
    MessageBox().show(QMessageBox::NoIcon, "title", "text", QMessageBox::Ok, QMessageBox::Ok);
}

TEST(MessageBoxes, AreWideEnoughForTheirTitle)
{
    const QString title = "a title much longer than the text";
    when_window_opens([&](QWidget *box) {
        EXPECT_GT(box->width(), box->fontMetrics().horizontalAdvance(title) + 80); // the desktop's buttons
    });
    MessageBox().show(QMessageBox::NoIcon, title, "ok", QMessageBox::Ok, QMessageBox::Ok);
}

TEST(MessageBoxes, StartOnYesUnlessTheyCostATournament)
{
    StoppedClock clock;
    const auto answer = [&](Question kind, Start start, Qt::Key key) {
        when_window_opens([&clock, key](QWidget *box) {
            // Keys sooner than this would be ignored as typed for the window before.
            clock.advance(500);
            press(box, key);
            wait_for_answer(box);
        });
        return ask("replace it?", "title", kind, QMessageBox::Question, start);
    };
    // Return takes the button the box starts on; the letters Y and N answer whichever button that
    // is.
    for (const Question kind : {Question::YesNo, Question::YesNoCancel}) {
        EXPECT_EQ(answer(kind, Start::Yes, Qt::Key_Return), QMessageBox::Yes);
        EXPECT_EQ(answer(kind, Start::No, Qt::Key_Return), QMessageBox::No);
        EXPECT_EQ(answer(kind, Start::No, Qt::Key_Y), QMessageBox::Yes);
        EXPECT_EQ(answer(kind, Start::Yes, Qt::Key_N), QMessageBox::No);
    }
}

TEST(MessageBoxes, TakeNoAnswerFromSomebodyWhoTypesOn)
{
    StoppedClock clock;
    when_window_opens([&](QWidget *box) {
        // Each key comes 499 after the one before, and each starts the wait anew, so none of them
        // answers although the box has long been open.
        for (const Qt::Key key : {Qt::Key_Y, Qt::Key_Space, Qt::Key_Return, Qt::Key_Escape}) {
            clock.advance(499);
            press(box, key);
        }
        press(box, Qt::Key_Y, Qt::AltModifier);
        clock.advance(600); // the first repetition of a key held down
        QKeyEvent repeated(QEvent::KeyPress, Qt::Key_Y, {}, "y", true);
        // 600 have passed since the last key, but a repetition belongs to a press made earlier and
        // must not answer.
        QApplication::sendEvent(box->focusWidget(), &repeated);
        clock.advance(500);
        // Tab comes after a quiet 500 and moves from Yes to No. Space then needs no pause of its
        // own.
        press(box, Qt::Key_Tab); // from here on the keys are meant for the question
        press(box, Qt::Key_Space);
        wait_for_answer(box);
    });
    EXPECT_EQ(ask("save changes?", "title", Question::YesNoCancel), QMessageBox::No);

    when_window_opens([](QWidget *box) {
        // A mouse click on a button answers at once, without the wait.
        click(static_cast<QMessageBox *>(box)->button(QMessageBox::No));
        EXPECT_FALSE(box->isVisible());
    });
    EXPECT_EQ(ask("save changes?", "title"), QMessageBox::No);

    when_window_opens([&](QWidget *box) {
        for (const Qt::Key key : {Qt::Key_1, Qt::Key_Tab, Qt::Key_A}) { // answers nothing: he types on
            // The pause is long enough for each key, but as the key does nothing in this box, the
            // Return right behind it is still taken for typing.
            clock.advance(600);
            press(box, key);
            press(box, Qt::Key_Return);
        }
        EXPECT_TRUE(box->isVisible());
        clock.advance(500);
        press(box, Qt::Key_Return);
        EXPECT_FALSE(box->isVisible());
    });
    show_message("match not found");

    when_window_opens([&](QWidget *box) { // the same key again and again means the message
        // The wait for a repeated key runs from its first press. Return comes at 200, 400, 600 and
        // 699, and would be taken from 700 on. The Space at 700 is another key and starts over.
        // Then Return comes at 1000, 1300 and 1500, and the last one closes the box, 500 after the
        // first.
        for (const int pause : {200, 200, 200, 99}) {
            clock.advance(pause);
            press(box, Qt::Key_Return);
            EXPECT_TRUE(box->isVisible());
        }
        clock.advance(1);
        press(box, Qt::Key_Space);
        EXPECT_TRUE(box->isVisible()) << "another one doesn't";
        clock.advance(300);
        press(box, Qt::Key_Return);
        clock.advance(300);
        press(box, Qt::Key_Return);
        clock.advance(200);
        press(box, Qt::Key_Return);
        EXPECT_FALSE(box->isVisible());
    });
    show_message("match not found");

    when_window_opens([](QWidget *box) {
        // The click hits no button, but it ends the wait, so the Return behind it counts
        // immediately.
        QTest::mouseClick(box->windowHandle(), Qt::LeftButton, {}, {1, 1});
        press(box, Qt::Key_Return);
        EXPECT_FALSE(box->isVisible()) << "who clicks looks at it";
    });
    show_message("match not found");

    when_window_opens([](QWidget *box) {
        // This box has no wait at all: the first Return closes it.
        press(box, Qt::Key_Return);
        EXPECT_FALSE(box->isVisible());
    });
    show_done();
}

} // namespace
