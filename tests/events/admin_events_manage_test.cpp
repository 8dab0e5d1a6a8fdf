/*
 * Drives the event management window as a user would, by clicks and menu choices, and compares the
 * messages, list, database rows and change signal with what should follow. The fixture fills a
 * test database before any window opens. A test then hands its steps to open(), which runs them
 * while the window is up, so results captured by reference can be read once open() returns. What
 * has to outlast a window, such as the filter, is checked by opening another one in the same test.
 */
#include "events/admin_events_manage.h"

#include "events/register.h"
#include "platform/text_files.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QLabel>
#include <QPlainTextEdit>
#include <QSignalSpy>

namespace {

const QString refusal = "cannot delete this event,drawdone, delete draw first.";

// The fixture holds events 1 to 4, named a to d. Events 2 and 4 are drawn and event 1 has the one
// entry, so a deletion of everything can remove 1 and 3 and has to refuse the others.
struct AdminEventsManageTest : testing::Test, TestShell {
    AdminEventsManageTest() : TestShell(register_events)
    {
        for (const char *name : {"a", "b", "c", "d"})
            add_event(name);
        db.run("update events set drawdone=1 where eid in (2, 4)");
        add_entry(1, "Ann Lee");
    }

    void open(std::function<void(QWidget *window, LineList *list)> steps)
    {
        // The handler has to be in place before the command runs, because the steps are carried
        // out while the window is open.
        when_window_opens([=](QWidget *window) { steps(window, find<LineList>(window, "List2")); });
        shell().run_command(CommandId::EventsManage);
    }
};

TEST_F(AdminEventsManageTest, deletes_the_selected_events_but_drawn_ones)
{
    QSignalSpy announced(&program().changes, &Changes::events_changed);
    open([&](QWidget *window, LineList *list) {
        auto *menu = find<CommandMenu>(window, "Combo1");
        // Queues the answers for the message boxes to come, picks "delete" and returns the last
        // message. take() also empties the record, so a call sees its own messages alone; last()
        // needs at least one message, which is why the silent case at the end doesn't go through
        // here.
        const auto delete_selected = [&](std::deque<QMessageBox::StandardButton> answers) {
            messages.answers = answers;
            choose(menu, "delete");
            return messages.take().last();
        };
        EXPECT_EQ(delete_selected({}), "Select event(s) to delete");
        EXPECT_EQ(menu->currentText(), "delete");

        click(window, "star");
        click_line(list, 3, Qt::ControlModifier);
        EXPECT_EQ(delete_selected({QMessageBox::No}),
                  "This action will delete all event entries for the selected event(s): 1 entry\n"
                  "Events which have a draw will be ignored (delete draw before deleting event)\n"
                  "Do you want to continue?");
        EXPECT_EQ(menu->currentText(), "delete");
        // Yes confirms the deletion, No declines to view the errors. The menu falls back to
        // "select..." after a run, but stays on "delete" when nothing was selected or the question
        // was declined.
        EXPECT_EQ(delete_selected({QMessageBox::Yes, QMessageBox::No}),
                  "2 events deleted,1 errors,view the errors?");
        EXPECT_EQ(messages.last_title, "import errors");
        EXPECT_EQ(menu->currentText(), "select...");
        EXPECT_EQ(list->texts(), (QStringList{"(2)b", "(4)d"}));
        EXPECT_EQ(list->selected(), std::vector{0});
        EXPECT_EQ(find<QLabel>(window, "Label3x")->text(), "2");
        EXPECT_EQ(db.number("select count(*) from evententries"), 0);

        click(window, "star");
        // Registered ahead of the deletion, since the viewer opens in the middle of it, after the
        // second Yes.
        when_window_opens([](QWidget *viewer) {
            EXPECT_EQ(viewer->windowTitle(), "delete events errors");
            EXPECT_EQ(find<QPlainTextEdit>(viewer, "text")->toPlainText(),
                      refusal + "(2)b\n" + refusal + "(4)d");
        });
        EXPECT_EQ(delete_selected({QMessageBox::Yes, QMessageBox::Yes}),
                  "no events delete,2 errors detected,all events,view the errors?");
        // The feedback file holds the lines of the viewer, but ends each with a carriage return
        // and line feed.
        EXPECT_EQ(read_text(program().working_path + "feedback.txt"),
                  refusal + "(2)b\r\n" + refusal + "(4)d\r\n");

        db.run("update events set drawdone=0");
        click(window, "star");
        EXPECT_EQ(delete_selected({QMessageBox::Yes}), "2 events deleted");
        choose(menu, "delete"); // nothing is left to select, and nothing to say
        EXPECT_TRUE(messages.take().isEmpty());
    });
    // Three runs were confirmed, the second of which deleted nothing. The signal is counted per
    // run, not per event, as four events were deleted.
    EXPECT_EQ(announced.count(), 3);
}

TEST_F(AdminEventsManageTest, shows_events_that_others_change)
{
    open([&](QWidget *window, LineList *list) {
        click_line(list, 1);
        EXPECT_EQ(static_cast<AdminEventsManage *>(window)->selected_eids(), std::vector<qint64>{2});
        // add_event writes to the database without announcing it, so the signal is emitted by hand
        // to make the open window reload its list.
        add_event("imported");
        emit program().changes.events_changed();
        EXPECT_EQ(list->texts().last(), "(5)imported");
    });
}

TEST_F(AdminEventsManageTest, keeps_its_filter)
{
    open([&](QWidget *window, LineList *list) {
        auto *filter = find<CommandMenu>(window, "Combo2");
        when_window_opens([](QWidget *dialog) {
            find<QComboBox>(dialog, "Combo1")->setCurrentText("has entries");
            click(dialog, "Command1");
        });
        choose(filter, "set filter...");
        EXPECT_EQ(list->texts(), QStringList("(1)a"));
        EXPECT_EQ(filter->itemText(5), "has entries: has entries");
        choose(filter, "order by: event number");
        // Picking an order directly is a shortcut: it changes the stored filter, and the menu then
        // shows its first prompt again.
        EXPECT_EQ(filter->currentText(), "set filter...");
    });
    open([&](QWidget *window, LineList *) {
        EXPECT_EQ(find<QLabel>(window, "Label3x")->text(), "1 (3 hidden by filter)");
    });
    // Six parts, each closed by "^": five conditions, where "*" lets everything through, then the
    // order. Of the four events, event 1 alone has an entry, hence one shown and three hidden.
    EXPECT_EQ(program().config.text("admin_events_manage_filter"), "*^*^*^*^has entries^event number^");
    open([&](QWidget *, LineList *list) { EXPECT_EQ(list->texts(), QStringList("(1)a")); });
}

TEST_F(AdminEventsManageTest, offers_files_as_soon_as_somebody_brings_them)
{
    const auto are_offered = [&] {
        bool offered = false;
        open([&](QWidget *window, LineList *) {
            auto *menu = find<CommandMenu>(window, "Combo1");
            offered = menu->is_command_enabled(menu->findText("import events")) &&
                      menu->is_command_enabled(menu->findText("export events"));
        });
        return offered;
    };
    EXPECT_FALSE(are_offered());
    // Handlers that do nothing are enough, because the menu items depend on whether a command has
    // been added, not on what it does.
    for (CommandId command : {CommandId::EventsImport, CommandId::EventsExport})
        shell().add_command(command, [](qint64) {});
    EXPECT_TRUE(are_offered());
}

} // namespace
