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

} // namespace
