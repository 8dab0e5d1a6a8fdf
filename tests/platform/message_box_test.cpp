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
    MessageBox().show(QMessageBox::NoIcon, "title", "text", QMessageBox::Ok);
}

TEST(MessageBoxes, AreWideEnoughForTheirTitle)
{
    const QString title = "a title much longer than the text";
    when_window_opens([&](QWidget *box) {
        EXPECT_GT(box->width(), box->fontMetrics().horizontalAdvance(title) + 80); // the desktop's buttons
    });
    MessageBox().show(QMessageBox::NoIcon, title, "ok", QMessageBox::Ok);
}

} // namespace
