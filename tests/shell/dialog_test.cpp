#include "shell/dialog.h"

#include "platform/controls/make.h"
#include "support/hands.h"
#include "support/tournament.h"

#include <QBoxLayout>
#include <QLineEdit>

TEST(Dialog, EnterPressesTheFocusedButtonOrTheDefaultOneAndEscapeCloses)
{
    TestProgram program;
    Dialog dialog("dialog", "caption", nullptr);
    QStringList pressed;
    auto *content = new QVBoxLayout;
    auto *box = new QLineEdit(&dialog);
    content->addWidget(box);
    auto *save = make_button("save", "save", &dialog, [&] { pressed += "save"; });
    auto *other = make_button("other", "other", &dialog, [&] { pressed += "other"; });
    dialog.lay_out(content, {save, other});

    when_window_opens([&](QWidget *) {
        const auto press_enter_in = [](QWidget *control) {
            control->setFocus();
            QTest::keyClick(control, Qt::Key_Return);
        };
        press_enter_in(box);
        EXPECT_EQ(pressed, QStringList());
        save->setDefault(true);
        press_enter_in(box);
        press_enter_in(other);
        EXPECT_EQ(pressed, QStringList({"save", "other"}));
        QTest::keyClick(box, Qt::Key_Escape);
        EXPECT_FALSE(dialog.isVisible());
    });
    dialog.exec();
}
