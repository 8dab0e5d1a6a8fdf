#include "shell/dialog.h"

#include "platform/controls/line_list.h"
#include "platform/controls/make.h"
#include "platform/controls/text_boxes.h"
#include "support/hands.h"
#include "support/tournament.h"

#include <QBoxLayout>

TEST(Dialog, EnterPressesTheFocusedButtonOrTheMainOneAndEscapeCloses)
{
    TestProgram program;
    Dialog dialog("dialog", "caption", nullptr);
    QStringList pressed;
    auto *content = new QVBoxLayout;
    auto *box = new TextBox("box", 10, &dialog);
    auto *list = new LineList("list", &dialog);
    list->set_lines({{"line", 1}});
    list->select_quietly(0);
    content->addWidget(box);
    content->addWidget(list);
    auto *save = make_main_button("save", "save", &dialog, [&] { pressed += "save"; });
    auto *other = make_button("other", "other", &dialog, [&] { pressed += "other"; });
    dialog.lay_out(content, {save, other});

    when_window_opens([&](QWidget *) {
        const auto press_enter_in = [](QWidget *control) {
            control->setFocus();
            QTest::keyClick(control, Qt::Key_Return);
        };
        press_enter_in(box);
        press_enter_in(list);
        press_enter_in(other);
        EXPECT_EQ(pressed, QStringList({"save", "save", "other"}));

        on(box, &TextBox::returnPressed, box, [&] { pressed = {"box"}; });
        on(list, &LineList::activated, list, [&] { pressed += "list"; });
        press_enter_in(box);
        press_enter_in(list);
        EXPECT_EQ(pressed, QStringList({"box", "list"}));
        QTest::keyClick(box, Qt::Key_Escape);
        EXPECT_FALSE(dialog.isVisible());
    });
    dialog.exec();
}
