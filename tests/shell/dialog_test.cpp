/*
 * Tests what Dialog gives to the windows built on it: where the Enter and Escape keys go, how
 * show_dialog() prepares a window before it appears, and that a dialog stays open and modal while
 * the shell changes the page behind it. The steps given to when_window_opens() run while the
 * dialog is shown, so they are set before the call that shows it.
 */
#include "shell/dialog.h"

#include "platform/controls/line_list.h"
#include "platform/controls/make.h"
#include "platform/controls/text_boxes.h"
#include "support/hands.h"
#include "support/pages.h"
#include "support/shell.h"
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
        // The text box and the list have no use for Enter yet, so it goes to the main button; a
        // focused button keeps it for itself.
        EXPECT_EQ(pressed, QStringList({"save", "save", "other"}));

        // Assigning drops the three earlier presses. Once a control handles Enter itself the main
        // button must stay out, or "save" would turn up between "box" and "list".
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

namespace {

class Prepared : public Dialog {
public:
    explicit Prepared(QWidget *caller) : Dialog("prepared", "caption", caller)
    {
        lay_out(new QVBoxLayout, {make_button("sis", "sis", this, [] { shell().ishow(Feature::Schedule); }),
                                  make_button("close", "close", this, [this] { close(); })});
    }
    // show_dialog() passes its argument on to this, and the result decides whether the window
    // appears.
    bool init(bool is_shown)
    {
        QPalette palette;
        palette.setColor(QPalette::Base, Qt::yellow);
        marked.setPalette(palette);
        return is_shown;
    }
    // Members with the dialog as parent: they are destroyed before the QWidget part of it and take
    // themselves off its list of children, so nothing is deleted twice.
    QLineEdit marked{this}, plain{this};
};

} // namespace

TEST(Dialog, IsPreparedAndShownInOneStepAndKeepsItsOwnColours)
{
    TestShell test;
    program().config.set("colors_backcolor", "255"); // red in the lowest byte
    int shown = 0;
    when_window_opens([&](QWidget *window) {
        ++shown;
        ASSERT_EQ(open_window<Prepared>(), window);
        // The colour set in init() has to survive the colouring from the settings, while "plain",
        // which set none, takes the red.
        EXPECT_EQ(open_window<Prepared>()->marked.palette().base().color(), QColor(Qt::yellow));
        EXPECT_EQ(open_window<Prepared>()->plain.palette().base().color(), QColor(Qt::red));
    });
    show_dialog<Prepared>(true);
    // init() returns false this time, so the count stays at 1.
    show_dialog<Prepared>(false);
    EXPECT_EQ(shown, 1);
    EXPECT_EQ(open_window<Prepared>(), nullptr);
}

TEST(Dialog, StaysOpenWhileThePageBehindItChanges)
{
    // Declared before the shell, so that it outlives the pages that were given it.
    PageNotes notes;
    TestShell test([&](Shell &shell) { add_all_pages(shell, notes); });
    when_window_opens([&](QWidget *window) {
        click(window, "sis");
        EXPECT_TRUE(test.running.window(Feature::Schedule)->isVisible());
        EXPECT_TRUE(window->isVisible());
        EXPECT_EQ(QApplication::activeModalWidget(), window);
        click(window, "close");
        EXPECT_FALSE(window->isVisible());
    });
    show_dialog<Prepared>(true);
}
