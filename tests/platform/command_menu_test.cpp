/*
 * Drives a combo box whose entries run commands, by choice, keys and wheel. Entry 0 is where the
 * menu rests; added entries follow from 1. After a command the menu goes back to entry 0, unless
 * the command returned Stay. Commands note their runs in a list that the tests compare.
 */
#include "platform/controls/command_menu.h"

#include "support/hands.h"
#include "support/messages.h"

#include <QAbstractItemView>
#include <QVBoxLayout>
#include <QWheelEvent>

namespace {

// A menu of "save" and "print" that notes what ran.
struct Shown {
    Shown()
    {
        menu.add_command("save", [this] { ran += "save"; });
        menu.add_command("print", [this] {
            ran += "print";
            return CommandMenu::After::Stay;
        });
        menu.show();
        menu.setFocus();
    }
    CommandMenu menu{"menu"};
    QStringList ran;
};

} // namespace

TEST(CommandMenu, RunsTheSameEntryAgainAndRests)
{
    Shown shown;
    choose(&shown.menu, "save");
    EXPECT_EQ(shown.menu.currentIndex(), 0);
    choose(&shown.menu, "save");
    // This command stays shown, so choosing it again doesn't change the current entry, yet it must
    // run again. The resting entry chosen after it runs nothing.
    choose(&shown.menu, "print");
    EXPECT_EQ(shown.menu.currentText(), "print");
    choose(&shown.menu, "print");
    choose(&shown.menu, "select...");
    EXPECT_EQ(shown.ran, QStringList({"save", "save", "print", "print"}));
    EXPECT_EQ(shown.menu.currentIndex(), 0);
}

TEST(CommandMenu, TheClosedMenuRunsNothing)
{
    Shown shown;
    for (const auto key : {Qt::Key_End, Qt::Key_PageDown, Qt::Key_S})
        QTest::keyClick(&shown.menu, key);
    const QPointF place(5, 5);
    // One notch down, which moves a plain closed combo box to its next entry, as the keys above
    // would too.
    QWheelEvent wheel(place, shown.menu.mapToGlobal(place), {}, {0, -120}, {}, {}, Qt::NoScrollPhase, false);
    QCoreApplication::sendEvent(&shown.menu, &wheel);
    QCoreApplication::processEvents();
    EXPECT_EQ(shown.menu.currentIndex(), 0);
    EXPECT_EQ(shown.ran, QStringList());
}

TEST(CommandMenu, KeysOpenTheListAndOnlyReturnChooses)
{
    Shown shown;
    QWidget *list = shown.menu.view();
    const struct {
        Qt::Key open;
        Qt::KeyboardModifiers with;
        Qt::Key close;
        QStringList ran;
    } cases[] = {
        {Qt::Key_Space, {}, Qt::Key_Return, {"save"}},
        {Qt::Key_F4, {}, Qt::Key_Escape, {}},
        {Qt::Key_Down, Qt::AltModifier, Qt::Key_Tab, {}},
        {Qt::Key_Down, {}, Qt::Key_Return, {"save"}},
        {Qt::Key_Up, {}, Qt::Key_Escape, {}},
        {Qt::Key_Return, {}, Qt::Key_Return, {"save"}},
    };
    // The menu rests on entry 0, so one Down in the open list reaches "save"; only Return then
    // runs it. Taking the notes with exchange empties them for the next case.
    for (const auto &c : cases) {
        QTest::keyClick(&shown.menu, c.open, c.with);
        ASSERT_TRUE(list->isVisible()) << c.open;
        QTest::keyClick(list, Qt::Key_Down);
        QTest::keyClick(list, c.close);
        QCoreApplication::processEvents();
        EXPECT_EQ(std::exchange(shown.ran, {}), c.ran) << c.close;
        EXPECT_EQ(shown.menu.currentIndex(), 0);
        shown.menu.hidePopup();
    }
}

TEST(CommandMenu, DisabledCommandsCannotBeChosen)
{
    Shown shown;
    shown.menu.set_command_enabled(1, false);
    choose(&shown.menu, "save");
    // Index 1 is "save". A direct call is refused like a choice by hand while the command is
    // disabled.
    shown.menu.choose(1);
    EXPECT_EQ(shown.ran, QStringList());
    shown.menu.set_command_enabled(1, true);
    shown.menu.choose(1);
    EXPECT_EQ(shown.ran, QStringList("save"));
}

TEST(CommandMenu, ItsFirstEntryMayBeACommand)
{
    CommandMenu menu("menu", "set filter...");
    int runs = 0;
    // The resting entry gets a command of its own, whereas an entry made by add_text() runs
    // nothing.
    menu.set_resting_command([&] { ++runs; });
    menu.add_text("country is FR");
    menu.show();
    choose(&menu, "country is FR");
    EXPECT_EQ(runs, 0);
    choose(&menu, "set filter...");
    EXPECT_EQ(runs, 1);
}

TEST(CommandMenu, AFailedCommandIsToldAndTheMenuRests)
{
    ScriptedMessages messages;
    Shown shown;
    shown.menu.add_command("fail", []() -> CommandMenu::After { throw std::runtime_error("no paper"); });
    choose(&shown.menu, "fail");
    EXPECT_EQ(messages.take(), QStringList("no paper"));
    EXPECT_EQ(shown.menu.currentIndex(), 0);
}

TEST(CommandMenu, ACommandMayReplaceTheEntriesOrDeleteTheWindow)
{
    auto window = std::make_unique<QWidget>();
    auto *menu = new CommandMenu("menu", "select...", window.get());
    std::function<void()> refill = [&] {
        const auto keep_alive = std::make_shared<int>(1); // the command's own memory is used after the change
        // Drops the entry whose command is running. Three entries remain at the end: the resting
        // one, which clearing keeps, and the two added here.
        menu->clear_entries();
        menu->add_command("refill", refill);
        menu->add_command("close", [&, keep_alive] {
            // Deletes the menu along with its parent while the menu is still running this command.
            // Reading the captured value afterwards shows that the command outlives both.
            window.reset();
            EXPECT_EQ(*keep_alive, 1);
        });
    };
    refill();
    window->show();
    choose(menu, "refill");
    EXPECT_EQ(menu->count(), 3);
    choose(menu, "close");
    EXPECT_FALSE(window);
}
