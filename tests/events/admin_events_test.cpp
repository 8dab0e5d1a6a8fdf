/*
 * Exercises the event editor and its add dialog through their boxes and buttons, then looks at the
 * messages shown, the stored rows and the signals sent. open() starts the editor on an event id,
 * or on none with 0, and runs the steps while it is up. Handlers for nested windows, such as the
 * add dialog or the error viewer, are registered before the click that opens them. Signal counts
 * run on through a whole test, so later expectations include earlier saves.
 */
#include "events/register.h"
#include "platform/text_files.h"
#include "support/clock.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QLabel>
#include <QLineEdit>
#include <QPlainTextEdit>
#include <QSignalSpy>

namespace {

struct AdminEventsTest : testing::Test, TestShell {
    // The spies can be initialised here because the base TestShell, which provides program(), is
    // constructed before the members. Events made with add_event don't show up in the counts.
    QSignalSpy events_changed{&program().changes, &Changes::events_changed};
    QSignalSpy drawn_changed{&program().changes, &Changes::drawn_events_changed};

    AdminEventsTest() : TestShell(register_events)
    {
        program().config.set("evt.checkerror", "0");
        program().config.set("app.screenscrape", "1");
    }

    // Opens the editor on that event, as the main window does.
    void open(qint64 eid, std::function<void(QWidget *window, LineList *list)> steps)
    {
        when_window_opens([=](QWidget *window) { steps(window, find<LineList>(window, "List1")); });
        shell().run_command(CommandId::Events, eid);
    }
    // The column text is pasted into the statement, so it may be any SQL expression:
    // "singdobs||sex||pte" compares three columns at once.
    QString stored(const QString &column, qint64 eid = 1)
    {
        return db.text("select " + column + " from events where eid=?", {eid});
    }
};

QString text(QWidget *window, const char *box)
{
    return find<QLineEdit>(window, box)->text();
}

// Types the item instead of setting it, so the box reacts as it does to a user. The check fails if
// the box doesn't offer such an item.
void choose_item(QWidget *window, const char *box, const QString &item)
{
    auto *choice = find<QComboBox>(window, box);
    choice->setFocus();
    QTest::keyClicks(choice, item);
    EXPECT_EQ(choice->currentText(), item);
}

QStringList lines_in_viewer(QWidget *viewer)
{
    EXPECT_EQ(viewer->windowTitle(), "event error check");
    return find<QPlainTextEdit>(viewer, "text")->toPlainText().split('\n');
}

TEST_F(AdminEventsTest, adds_events_in_a_row)
{
    program().config.set("default_draw_type", "2");
    open(0, [&](QWidget *window, LineList *list) {
        EXPECT_FALSE(find<QWidget>(window, "Text1")->isEnabled());
        EXPECT_FALSE(find<QWidget>(window, "Command11")->isEnabled());

        when_window_opens([&](QWidget *dialog) {
            type(find<QWidget>(dialog, "Text1"), " mixed (a)");
            choose_item(dialog, "Combo4", "mixed");
            const struct {
                const char *box, *typed, *answer;
            } refused[] = {
                {"Text1", " mixed", "a mixed event cannot be a singles event"},
                {"Text1", " ", "value required"},
                {"Text1", "mixed (a)", "illegal character \"(\""},
                {"Text1", " mixed", "invalid double value"},
            };
            // The rows build on each other. The first is refused as singles; after it the kind
            // becomes doubles and the fee ".". The next two still complain about the name, which
            // shows that it is checked before the fee, and the last has a good name, so the bad
            // fee comes to light.
            for (const auto &[box, typed, answer] : refused) {
                type(find<QWidget>(dialog, box), typed);
                click(dialog, "Command11");
                EXPECT_EQ(messages.take(), QStringList(answer));
                choose_item(dialog, "Combo3", "doubles");
                EXPECT_EQ(find<QLabel>(dialog, "fee_caption")->text(), "event fee (per player)");
                type(find<QWidget>(dialog, "text2"), ".");
            }
            type(find<QWidget>(dialog, "text2"), "");
            choose_item(dialog, "Combo2", "teams only");
            click(dialog, "Command11");
            // A successful addition says nothing and leaves the dialog open for the next event.
            EXPECT_TRUE(messages.take().isEmpty());
            EXPECT_EQ(text(dialog, "Text1"), " mixed");
            // The old name is replaced by what is typed. Were it appended, " mixed mixed" would be
            // a new name and no duplicate would be reported.
            QTest::keyClicks(dialog->focusWidget(), " mixed"); // the next name typed at once
            click(dialog, "Command11");
            EXPECT_EQ(messages.take(), QStringList("already have an event of this name"));

            // Clearing resets the name, singles/doubles and sex, but keeps "teams only" for the
            // next event.
            click(dialog, "Command10");
            EXPECT_EQ(text(dialog, "Text1"), "");
            EXPECT_EQ(dialog->focusWidget(), find<QWidget>(dialog, "Text1"));
            EXPECT_EQ(find<QComboBox>(dialog, "Combo3")->currentText(), "singles");
            EXPECT_EQ(find<QComboBox>(dialog, "Combo4")->currentText(), "male");
            EXPECT_EQ(find<QComboBox>(dialog, "Combo2")->currentText(), "teams only");
            EXPECT_EQ(find<QLabel>(dialog, "fee_caption")->text(), "event fee");
        });
        click(window, "Command9");

        // The leading space typed in the dialog is gone from the stored name, and the empty fee
        // has become 0.
        EXPECT_EQ(list->texts(), QStringList("(1)mixed"));
        EXPECT_EQ(text(window, "Text1"), "mixed");
        EXPECT_EQ(text(window, "text2"), "0");
        EXPECT_EQ(find<QLabel>(window, "Label7")->text(), "1");
    });
    EXPECT_EQ(stored("singdobs||sex||pte||drawtype||pts"), "doublesmixedtrr2");
    EXPECT_EQ(events_changed.count(), 1);
}

TEST_F(AdminEventsTest, saves_a_new_name_and_fee)
{
    add_event("mens singles");
    add_event("mens doubles", "doubles", "male", "p");
    open(1, [&](QWidget *window, LineList *list) {
        // Returns the messages of one save joined by "|", or an empty string if none appeared.
        const auto save = [&] {
            click(window, "Command11");
            return messages.take().join("|");
        };
        // Names are compared without regard to case, so this clashes with "mens doubles". The
        // event's own name in other capitals is no clash, and its trailing space is dropped.
        type(find<QWidget>(window, "Text1"), "Mens Doubles");
        EXPECT_EQ(save(), "already have an event named Mens Doubles");
        type(find<QWidget>(window, "Text1"), "Mens Singles ");
        EXPECT_EQ(save(), "ok");
        EXPECT_EQ(list->text(0), "(1)Mens Singles");
        EXPECT_EQ(events_changed.count(), 1);
        EXPECT_EQ(drawn_changed.count(), 1);

        add_entry(1, "Ann Lee");
        click_line(list, 1);
        EXPECT_EQ(find<QLabel>(window, "fee_caption")->text(), "event fee (per player)");
        // Event 2 has no entries, so its kind may still change; Ann Lee's entry is in event 1.
        choose_item(window, "Combo2", "teams only");
        EXPECT_EQ(save(), "ok");
        EXPECT_EQ(events_changed.count(), 2) << "a new kind as well";
        click_line(list, 0);
        // 4.0625 lies exactly between two values of three decimals and ends up as 4.062. Typing
        // 4.0620 next is the same number, so the warning about payments doesn't come back.
        type(find<QWidget>(window, "text2"), "4.0625");
        EXPECT_EQ(save(), "ok,event has entries,payments will require a recompile");
        EXPECT_EQ(text(window, "text2"), "4.062");
        type(find<QWidget>(window, "text2"), "4.0620");
        EXPECT_EQ(save(), "ok");

        // With Check3 on, a plain "ok" turns into a beep, while a message that carries a warning
        // is still shown. The second save below changes nothing and accounts for the single beep.
        click(window, "Check3");
        type(find<QWidget>(window, "text2"), " ");
        EXPECT_EQ(save(), "invalid character for double \" \"");
        type(find<QWidget>(window, "text2"), "");
        EXPECT_EQ(save(), "ok,event has entries,payments will require a recompile") << "no beep says that";
        EXPECT_EQ(save(), "");
        EXPECT_EQ(messages.beeps, 1);
        // The fee changes added nothing to this count; the rename and the new kind made up the
        // two.
        EXPECT_EQ(events_changed.count(), 2);
    });
    EXPECT_EQ(stored("eventname"), "Mens Singles");
    EXPECT_EQ(db.text("select eventfee from evententries"), "0.0");
}

// A drawn event without entries, as an imported file may bring it, is as fixed as one with entries.
TEST_F(AdminEventsTest, keeps_the_kind_once_there_are_entries_or_a_draw)
{
    add_event("entered", "doubles", "mixed", "t");
    db.run("insert into rawdoublesentries (rdidx, eid, player) values (1, 1, 'Ann Lee')");
    add_event("drawn", "doubles", "mixed", "e"); // a kind that no event can be given
    db.run("update events set drawdone=1 where eid=2");
    // The schedule keeps its own copy of the event name, which a rename has to carry along.
    db.run("insert into schedule (sid, eid, eventname) values (1, 2, 'drawn')");
    for (const qint64 eid : {1, 2})
        open(eid, [&](QWidget *window, LineList *list) {
            EXPECT_EQ(list->current_id(), eid);
            EXPECT_EQ(find<QWidget>(window, "Label21")->isVisible(), eid == 1);
            EXPECT_EQ(find<QWidget>(window, "Label9")->isVisible(), eid == 2);
            // Clearing empties the name and fee but leaves the kind alone, since its boxes are
            // locked here; in the add dialog they go back to their defaults.
            click(window, "Command10");
            EXPECT_EQ(text(window, "Text1") + text(window, "text2"), "");
            EXPECT_EQ(find<QComboBox>(window, "Combo4")->currentText(), "mixed");
            for (const char *choice : {"Combo2", "Combo3", "Combo4"})
                EXPECT_FALSE(find<QWidget>(window, choice)->isEnabled());
            type(find<QWidget>(window, "Text1"), "renamed " + QString::number(eid));
            click(window, "Command11");
            EXPECT_EQ(messages.take(), QStringList("ok"));
            // Renaming the drawn event asks for a refresh of the draw. The undrawn event comes
            // first in the loop, while the flag is still false.
            EXPECT_EQ(program().draw_refresh_pending, eid == 2);
        });
    EXPECT_EQ(stored("eventname||singdobs||sex||pte", 1), "renamed 1doublesmixedt");
    EXPECT_EQ(stored("eventname||singdobs||sex||pte", 2), "renamed 2doublesmixede");
    EXPECT_EQ(db.text("select eventname from schedule"), "renamed 2");
}

TEST_F(AdminEventsTest, looks_for_names_that_contradict_their_events)
{
    add_event("mens singles");
    open(1, [&](QWidget *window, LineList *) {
        when_window_opens(
            [](QWidget *viewer) { EXPECT_EQ(lines_in_viewer(viewer), QStringList("no errors found")); });
        click(window, "Command3");

        // Check1 makes a save check the name first. "womens" contains "women" as well, so one name
        // yields two lines.
        click(window, "Check1");
        type(find<QWidget>(window, "Text1"), "Womens Singles");
        // With the clock stopped, the keys below arrive at the very moment the viewer opens. It
        // must ignore them, or someone typing on would close it unread; after 500 milliseconds
        // Return closes it.
        StoppedClock clock;
        when_window_opens([&](QWidget *viewer) {
            EXPECT_EQ(lines_in_viewer(viewer),
                      (QStringList{"womens singles,event is male event but contains word 'women'",
                                   "womens singles,event is male event but contains word 'womens'"}));
            for (const Qt::Key key : {Qt::Key_Tab, Qt::Key_Tab, Qt::Key_Tab, Qt::Key_Tab, Qt::Key_Return})
                QTest::keyClick(viewer->focusWidget(), key); // the next slip, typed without looking
            EXPECT_TRUE(viewer->isVisible());
            clock.advance(500);
            QTest::keyClick(viewer->focusWidget(), Qt::Key_Return);
            EXPECT_FALSE(viewer->isVisible());
        });
        click(window, "Command11");
        EXPECT_EQ(stored("eventname"), "mens singles");

        // With the check off, the name still in the box is saved. Command3 goes through the stored
        // events and puts the event number before each finding.
        click(window, "Check1");
        click(window, "Command11");
        when_window_opens([](QWidget *viewer) {
            EXPECT_EQ(lines_in_viewer(viewer).first(),
                      "(1)womens singles,event is male event but contains word 'women'");
        });
        click(window, "Command3");
    });
    EXPECT_TRUE(read_text(program().working_path + "temp.txt")->startsWith("(1)womens"));
}

TEST_F(AdminEventsTest, changes_nothing_without_a_selected_line)
{
    add_event("a");
    open(1, [&](QWidget *window, LineList *) {
        // A search without a hit leaves no line selected, although the boxes can still be typed
        // in. Saving then does nothing and says nothing, while deleting asks for a selection.
        search_in_vain(window, "Command12");
        type(find<QWidget>(window, "Text1"), "b");
        click(window, "Command11");
        EXPECT_EQ(messages.take(), QStringList());
        click(window, "Command2");
        EXPECT_EQ(messages.take(), QStringList("select event to delete"));
    });
    EXPECT_EQ(stored("eventname"), "a");
}

TEST_F(AdminEventsTest, deletes_what_is_not_drawn)
{
    for (const char *name : {"a", "b", "c"})
        add_event(name);
    db.run("update events set drawdone=1 where eid=2");
    // The second part, 3, is the event deleted first below. It has to become 0 so that the filter
    // doesn't point to an event that is gone; the leading 2 stays even though event 2 is deleted
    // too.
    program().config.set("players_delete_filter", "2^3^1^1^1^1^1^1^0^");
    open(0, [&](QWidget *window, LineList *list) {
        const auto delete_event = [&] {
            click(window, "Command2");
            return messages.take();
        };
        EXPECT_EQ(delete_event(), QStringList("select event to delete"));
        click_line(list, 2);
        // One answer for each of the next two deletions: the first is declined, the second goes
        // through.
        messages.answers = {QMessageBox::No, QMessageBox::Yes};
        EXPECT_EQ(delete_event(), QStringList("confirm event delete"));
        EXPECT_EQ(delete_event(), (QStringList{"confirm event delete", "(3)c deleted"}));
        EXPECT_EQ(text(window, "Text1"), "a");
        EXPECT_EQ(find<QLabel>(window, "Label7")->text(), "2");

        // Check2 switches the confirmation off and on. The refusal of a drawn event comes either
        // way.
        click(window, "Check2");
        click_line(list, 1);
        EXPECT_EQ(delete_event(), QStringList("cannot delete (2)b,drawdone, delete draw first."));
        // The line isn't selected again after these changes, yet the next deletion gets past the
        // draw and counts the new entries, so it has to read the database at that moment.
        db.run("update events set drawdone=0");
        add_entry(2, "Ann Lee");
        add_entry(2, "Bob Ray");
        db.run("update evententries set seeding=1 where player='Bob Ray'");
        click(window, "Check2");
        // No answer is queued here, and the event survives: the deletion two lines on still finds
        // it.
        EXPECT_EQ(delete_event(), QStringList("confirm event delete,2 entries, 1 seed"));
        click(window, "Check2");
        EXPECT_EQ(delete_event(), QStringList("(2)b deleted"));
        EXPECT_EQ(delete_event(), QStringList("(1)a deleted"));
        EXPECT_EQ(text(window, "Text1"), "");
        EXPECT_FALSE(find<QWidget>(window, "Command11")->isEnabled());
    });
    EXPECT_EQ(program().config.text("players_delete_filter"), "2^0^1^1^1^1^1^1^0^");
    // One signal for each of the three events deleted, none for refused or declined attempts.
    EXPECT_EQ(events_changed.count(), 3);
}

} // namespace
