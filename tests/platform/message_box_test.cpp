#include "platform/message_box.h"

#include "support/hands.h"

#include <QDialog>

namespace {

TEST(MessageBoxes, BelongToTheWindowInFrontEvenWhenNoneIsActiveYet)
{
    QDialog dialog;
    dialog.setModal(true);
    dialog.show();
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
    const auto answer = [](Question kind, Start start, Qt::Key key) {
        when_window_opens([key](QWidget *box) {
            QTest::keyClick(box->focusWidget(), key);
            EXPECT_TRUE(QTest::qWaitFor([box] { return !box->isVisible(); })); // a letter shows the press
        });
        return ask("replace it?", "title", kind, QMessageBox::Question, start);
    };
    for (const Question kind : {Question::YesNo, Question::YesNoCancel}) {
        EXPECT_EQ(answer(kind, Start::Yes, Qt::Key_Return), QMessageBox::Yes);
        EXPECT_EQ(answer(kind, Start::No, Qt::Key_Return), QMessageBox::No);
        EXPECT_EQ(answer(kind, Start::No, Qt::Key_Y), QMessageBox::Yes);
        EXPECT_EQ(answer(kind, Start::Yes, Qt::Key_N), QMessageBox::No);
    }
}

} // namespace
