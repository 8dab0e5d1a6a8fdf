/*
 * Works the window that turns raw doubles entries into teams: marking entries and resolving them,
 * picking two names by hand, restoring teams, removing entries and searching. Each test writes raw
 * entries first and then passes its steps to open, which runs them inside the opened window. The
 * grid is clicked by coordinates and read back as short texts, so one comparison shows marks,
 * picks and taken players together. Messages and announced changes are checked along the way; the
 * announcements are running totals over the whole test.
 */
#include "core/entered.h"
#include "doubles/raw_entry_grid.h"
#include "doubles/raw_rows.h"
#include "doubles/register.h"
#include "platform/text_files.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QLabel>
#include <QPlainTextEdit>
#include <QScrollArea>
#include <QScrollBar>
#include <QSignalSpy>
#include <QWindow>

namespace {

// The order is that on the screen, and click_cell calculates with the values: Entrant is 1 and
// Partner is 2.
enum Column { Mark, Entrant, Partner };

struct ResolveDoublesTest : testing::Test, TestShell {
    // Members are initialized in the order of declaration. The event is added before the spies
    // listen, so its own announcements are not counted.
    qint64 event;
    QSignalSpy entries_announced{&program().changes, &Changes::entries_changed};
    QSignalSpy players_announced{&program().changes, &Changes::players_changed};

    ResolveDoublesTest() : TestShell(register_doubles), event(add_event("mixed", "doubles", "mixed", "p")) {}

    // The steps are registered before the command runs, since the command opens the window. They
    // refer to locals of the test, which is still waiting in this call.
    void open(std::function<void(QWidget *window)> steps)
    {
        when_window_opens(std::move(steps));
        shell().run_command(CommandId::Doubles, event);
    }

    // A row begins with a square for the mark, as wide as the row is high, and the two names share
    // the rest. In a row of 520 by 20 each name is 250 wide, so the clicks fall at x 10 for the
    // mark, 145 for the entrant and 395 for the partner.
    static void click_cell(QWidget *window, int row, Column column, Qt::MouseButton button = Qt::LeftButton)
    {
        auto *grid = find<RawEntryGrid>(window, "slider");
        const QRect area = grid->row_area(row);
        const int name = (area.width() - area.height()) / 2;
        const int x = column == Mark ? area.height() / 2 : area.height() + name * (column - 1) + name / 2;
        QTest::mouseClick(grid, button, {}, {x, area.center().y()});
    }

    static void double_click_mark(QWidget *window, int row)
    {
        // A double click begins with a complete single click, and that one marks the row.
        click_cell(window, row, Mark);
        auto *grid = find<RawEntryGrid>(window, "slider");
        const QPoint mark = grid->row_area(row).topLeft() + QPoint(5, 5);
        QTest::mouseDClick(grid, Qt::LeftButton, {}, mark); // the second press alone
        QTest::mouseRelease(grid, Qt::LeftButton, {}, mark);
    }

    // "*Al Day+,Zoe Ray-": a marked row, one taken, the other picked.
    static QStringList grid(QWidget *window)
    {
        QStringList rows;
        // Free players get no sign. A missing partner is listed under the name "partner required".
        for (const RawEntry &entry : find<RawEntryGrid>(window, "slider")->entries()) {
            QStringList names;
            for (const RawPlayer &player : entry.players)
                names << player.shown_name() + (player.state == RawPlayer::Taken    ? "+"
                                                : player.state == RawPlayer::Picked ? "-"
                                                                                    : "");
            rows << (entry.marked ? "*" : "") + names.join(',');
        }
        return rows;
    }

    static QStringList teams(QWidget *window, const char *list = "List1")
    {
        return find<LineList>(window, list)->texts();
    }
    static QString label(QWidget *window, const char *name) { return find<QLabel>(window, name)->text(); }
    // Reading also empties the store, so each check sees only what was said since the one before.
    QStringList texts() { return messages.take(); }
};

TEST_F(ResolveDoublesTest, marked_entries_become_teams_and_are_restored)
{
    // The player list has Al Day as female while his entry below calls him male. This
    // contradiction is the error that the third entry runs into.
    add_player("Al", "Day", "female");
    add_raw_entry(db, event, "f Ann Lee", "m Bo Kim");
    add_raw_entry(db, event, "f Eve Gray");
    add_raw_entry(db, event, "f Zoe Ray", "m Al Day");
    open([&](QWidget *window) {
        EXPECT_EQ(window->windowTitle(), "resolve doubles: mixed");
        EXPECT_EQ(label(window, "Label8"), "3");
        click(window, "Command1");
        EXPECT_EQ(texts(), QStringList("select teams to resolve"));

        double_click_mark(window, 1); // nothing to try, nothing to say
        click(window, "Command1");
        EXPECT_EQ(texts(), QStringList());
        EXPECT_EQ(grid(window),
                  (QStringList{"Ann Lee,Bo Kim", "*Eve Gray,partner required", "Zoe Ray,Al Day"}));

        click_cell(window, 2, Mark);
        click(window, "Command1");
        // Two rows are marked but one error is counted: an entry without a partner is passed over,
        // not reported.
        EXPECT_EQ(texts(), QStringList("no teams resolved,1 errors detected,all teams,view the errors?"));
        // After a try that made no team, the entry still waiting for a partner keeps its mark and
        // the failed one loses it.
        EXPECT_EQ(grid(window)[1], "*Eve Gray,partner required");
        EXPECT_EQ(grid(window)[2], "Zoe Ray,Al Day");
        // Nothing was changed, so nobody may be told to refresh.
        EXPECT_EQ(entries_announced.count(), 0);

        click(window, "star");
        // The answer and the steps for the viewer must be ready before "resolve" is chosen,
        // because the question and the viewer come up during that call.
        messages.answers = {QMessageBox::Yes};
        when_window_opens([](QWidget *viewer) {
            EXPECT_EQ(viewer->windowTitle(), "resolve errors");
            EXPECT_EQ(find<QPlainTextEdit>(viewer, "text")->toPlainText(),
                      "Al Day was found in db with sex=female-cannot resolve Al Day/Zoe Ray");
        });
        choose(find<QComboBox>(window, "Combo1"), "resolve");
        EXPECT_EQ(texts(), QStringList("1 teams resolved,1 errors,view the errors?"));
        EXPECT_EQ(messages.last_title, "resolve errors");
        // This time a team was made and no row keeps its mark, not even the one without a partner.
        EXPECT_EQ(grid(window),
                  (QStringList{"Ann Lee+,Bo Kim+", "Eve Gray,partner required", "Zoe Ray,Al Day"}));
        // In a mixed team the man is named first, although Ann Lee made the entry.
        EXPECT_EQ(teams(window), QStringList("Bo Kim/Ann Lee"));
        // Two labels read in one go, each showing 1.
        EXPECT_EQ(label(window, "Label9") + label(window, "Label10"), "11");
        EXPECT_EQ(entries_announced.count(), 1);
        EXPECT_EQ(players_announced.count(), 1);
        click_cell(window, 0, Mark); // both are in a team
        EXPECT_EQ(grid(window)[0], "Ann Lee+,Bo Kim+");

        click(window, "Command4");
        EXPECT_FALSE(find<LineList>(window, "List1")->isVisible());
        click(window, "Command3");
        // No team is selected yet. Label6 selects them further down, after which restoring gets
        // past this message.
        EXPECT_EQ(texts(), QStringList("select at least 1 team to restore"));
        choose(find<QComboBox>(window, "Combo2"), "pd");
        EXPECT_EQ(texts(), QStringList("select team"));
        // The choice stays in the box even though it could not be applied to a team.
        EXPECT_EQ(find<QComboBox>(window, "Combo2")->currentText(), "pd");
        click(window, "Label6");
        // While a draw of this event is shown but not saved, its teams may not be taken apart. The
        // refusal leaves the selection alone, so the same click works once the draw is gone.
        program().shown_draw = {.eid = event, .is_shown = true}; // and never saved
        click(window, "Command3");
        EXPECT_EQ(texts(), QStringList("save or delete the draw first"));
        program().shown_draw = {};
        click(window, "Command3");
        EXPECT_EQ(texts(), QStringList("1 teams restored"));
        EXPECT_EQ(grid(window)[0], "Ann Lee,Bo Kim");
        EXPECT_EQ(teams(window), QStringList());
        EXPECT_EQ(entries_announced.count(), 2);
    });
}

TEST_F(ResolveDoublesTest, two_names_picked_by_hand)
{
    add_raw_entry(db, event, "m Al Day", "f Ann Lee");
    add_raw_entry(db, event, "f Ann Lee");
    add_raw_entry(db, event, "m Bo Kim", "f Zoe Ray");
    open([&](QWidget *window) {
        // Three refusals are collected here: no name picked, one name picked, and the same name
        // once more from another entry. The click on the missing partner in between picks nothing
        // and says nothing.
        click(window, "Command2");
        click_cell(window, 1, Partner); // partner required
        click_cell(window, 1, Entrant);
        click(window, "Command2");
        click_cell(window, 0, Partner);
        EXPECT_EQ(texts(), (QStringList{"doubles team requires 2 players", "add another player",
                                        "player already selected"}));
        // Zoe Ray becomes the second name. Two women cannot form a mixed team, but both stay
        // picked after the refusal.
        click_cell(window, 2, Partner);
        click(window, "Command2");
        EXPECT_EQ(
            texts(),
            QStringList("this is a mixed event and requires a male and a female player, to make a team"));

        click_cell(window, 2, Entrant); // in place of the first, who is free again
        // Ann Lee is free again, and the partner picked earlier keeps the second place.
        EXPECT_EQ(grid(window),
                  (QStringList{"Al Day,Ann Lee", "Ann Lee,partner required", "Bo Kim-,Zoe Ray-"}));
        EXPECT_EQ(label(window, "Label2_1") + "/" + label(window, "Label2_2"), "Bo Kim/Zoe Ray");
        // The press goes to the window itself instead of the label, so Qt has to find the label
        // under the point. mapTo turns a point inside the label into one of the window.
        QTest::mouseClick(window->windowHandle(), Qt::RightButton, {},
                          find<QLabel>(window, "Label2_2")->mapTo(window, QPoint(5, 5)));
        click(window, "Label2_2"); // it had been the next one: now the first is
        click_cell(window, 0, Entrant);
        // Al Day has taken the first place and the second is empty, so both names of row 2 must be
        // free again.
        EXPECT_EQ(label(window, "Label2_1") + "/" + label(window, "Label2_2"), "Al Day/");
        EXPECT_EQ(grid(window)[2], "Bo Kim,Zoe Ray");

        click_cell(window, 0, Mark);
        click_cell(window, 2, Mark);
        click(window, "Check1");
        // With Check1 ticked the second name completes the team at once, without Command2.
        click_cell(window, 1, Entrant);
        click_cell(window, 0, Mark); // both are in a team by now
        EXPECT_EQ(texts(), QStringList());
        // Ann Lee is taken in both entries that name her, not only where she was clicked. Row 0
        // loses its mark since both its players are in a team, while row 2 keeps its own.
        EXPECT_EQ(grid(window),
                  (QStringList{"Al Day+,Ann Lee+", "Ann Lee+,partner required", "*Bo Kim,Zoe Ray"}));
        EXPECT_EQ(label(window, "Label2_1") + "/" + label(window, "Label2_2"), "/");
        // Both lists show the team.
        EXPECT_EQ(teams(window, "List1") + teams(window, "List2"),
                  (QStringList{"Al Day/Ann Lee", "Al Day/Ann Lee"}));
        // The refused tries announced nothing; only the finished team did.
        EXPECT_EQ(entries_announced.count(), 1);
        EXPECT_EQ(players_announced.count(), 1);
    });
    // The tick is kept in the settings, so it is still there after the window has closed.
    EXPECT_TRUE(program().config.on("resolve_autocomplete"));
}

TEST_F(ResolveDoublesTest, late_teams_are_reserves_and_several_are_restored_after_a_question)
{
    add_raw_entry(db, event, "m Al Day", "f Ann Lee");
    add_raw_entry(db, event, "m Bo Kim", "f Zoe Ray");
    add_raw_entry(db, event, "m Cy Ng");
    add_raw_entry(db, event, "f Eve Gray");
    // A draw that is shown but not saved makes new teams reserves. Later drawdone does the same
    // for a saved draw, and the message names the reason in each case.
    program().shown_draw = {.eid = event, .is_shown = true}; // and never saved
    open([&](QWidget *window) {
        click_cell(window, 0, Mark);
        click(window, "Command1");
        EXPECT_EQ(texts(), QStringList("1 teams resolved,as reserves (draw not saved yet)"));
        program().shown_draw = {};
        db.run("update events set drawdone=1");
        click_cell(window, 2, Entrant);
        click_cell(window, 3, Entrant);
        click(window, "Command2");
        EXPECT_EQ(texts(), QStringList("Cy Ng/Eve Gray resolved,as reserves (draw done)"));

        // Set back, so that neither state of the draw is left when the teams are restored.
        db.run("update events set drawdone=0");
        click(window, "Label6");
        click(window, "Command3");
        // One team was restored without a question in the first test; two are not. No answer is
        // scripted here, so nothing may be taken apart, and No is the button preselected.
        EXPECT_EQ(texts(), QStringList("This will take apart 2 teams,continue?"));
        EXPECT_EQ(messages.last_start, QMessageBox::No);
        EXPECT_EQ(teams(window).size(), 2);
        messages.answers = {QMessageBox::Yes};
        click(window, "Command3");
        EXPECT_EQ(texts().last(), "2 teams restored");
    });
}

TEST_F(ResolveDoublesTest, marked_entries_are_removed_and_the_grid_is_read_as_text)
{
    add_raw_entry(db, event, "m Al Day", "f Ann Lee");
    add_raw_entry(db, event, "f Eve Gray", "m Cy Ng");
    add_raw_entry(db, event, "f Zoe Ray");
    // One entry has its first player in a team, the next its second. The numbers 1 and 2 are the
    // ids given to the first two entries.
    db.run("update rawdoublesentries set p1='taken' where rdidx=1");
    db.run("update rawdoublesentries set p2='taken' where rdidx=2");
    open([&](QWidget *window) {
        when_window_opens([](QWidget *viewer) {
            EXPECT_EQ(viewer->windowTitle(), "doubles resolve for mixed");
            // In this text the star stands for a player who is taken, unlike in grid(), where it
            // stands for a marked row.
            EXPECT_EQ(find<QPlainTextEdit>(viewer, "text")->toPlainText(),
                      "*Al Day,Ann Lee\nEve Gray,*Cy Ng\nZoe Ray,partner required");
        });
        auto *menu = find<CommandMenu>(window, "Combo1");
        choose(menu, "scrape text");
        // The file has the same lines as the viewer but ends each with CR LF.
        EXPECT_EQ(read_text(program().working_path + "scrape.txt"),
                  "*Al Day,Ann Lee\r\nEve Gray,*Cy Ng\r\nZoe Ray,partner required\r\n");

        choose(menu, "remove");
        // The star marks only entries from which nobody is taken: of three rows the question
        // counts 1. The mark outlives the unanswered question, so the third try needs no new one.
        click(window, "star");
        choose(menu, "remove");
        messages.answers = {QMessageBox::Yes};
        choose(menu, "remove");
        const QString question = "This will delete 1 request,continue?";
        EXPECT_EQ(texts(), (QStringList{"select teams to delete", question, question, "1 entries deleted"}));
        EXPECT_EQ(grid(window), (QStringList{"Al Day+,Ann Lee", "Eve Gray,Cy Ng+"}));
        EXPECT_EQ(entries_announced.count(), 1);

        click_cell(window, 0, Mark); // who stands in a team stays
        click_cell(window, 1, Mark);
        messages.answers = {QMessageBox::Yes};
        choose(menu, "remove");
        EXPECT_EQ(texts().last(), "2 entries deleted");
        // Only the free player is removed and his place becomes a missing partner. In the second
        // entry that was the entrant, so Cy Ng moves up to the first place.
        EXPECT_EQ(grid(window), (QStringList{"Al Day+,partner required", "Cy Ng+,partner required"}));
        // The names come in small letters, with the placeholder of the missing partners among
        // them. Ann Lee and Eve Gray are gone.
        EXPECT_EQ(names_in_events(db), (QSet<QString>{"al day", "cy ng", "preq preq"}));
        // With the partner gone there is nothing left to remove or resolve here, and the row takes
        // no mark.
        click_cell(window, 0, Mark);
        EXPECT_EQ(grid(window)[0], "Al Day+,partner required");
    });
}

TEST_F(ResolveDoublesTest, names_are_found_and_scrolled_to)
{
    // A hundred entries, so that the last row lies outside the view at first. Entry 100 is row 0
    // and entry 199 is row 99. One transaction spares a commit for each of them.
    db.transaction([&] {
        for (int number = 100; number < 200; ++number)
            add_raw_entry(db, event, QString("m Al Day%1").arg(number), QString("f Ann Lee%1").arg(number));
    });
    open([&](QWidget *window) {
        auto *area = find<QScrollArea>(window, "base");
        auto *grid = find<RawEntryGrid>(window, "slider");
        // QRegion::contains is true as soon as a rectangle overlaps the region, so a row seen in
        // part counts as seen.
        const auto is_seen = [&](int row) { return grid->visibleRegion().contains(grid->row_area(row)); };
        when_window_opens([&](QWidget *search) {
            auto *found = find<LineList>(search, "List1");
            click(search, "Command1");
            type(find<QWidget>(search, "Text1"), "a\"b");
            click(search, "Command1");
            EXPECT_EQ(texts(), (QStringList{"value required", "illegal character \"\"\""}));
            // The blank in front is ignored and part of a name is enough. Return has to search
            // just as Command1 does.
            type(find<QWidget>(search, "Text1"), " 199");
            QTest::keyClick(find<QWidget>(search, "Text1"), Qt::Key_Return);
            EXPECT_EQ(found->texts(), (QStringList{"Al Day199", "Ann Lee199"}));
            // The second round clicks the line that is already current; the row must be in view
            // after that as well.
            for (int time = 0; time < 2; ++time) {
                click_line(found, 1);
                EXPECT_TRUE(is_seen(99));
                EXPECT_FALSE(is_seen(0));
            }
            // Case does not matter. The entry is row 1, so near the top that the grid scrolls back
            // all the way to 0.
            type(find<QWidget>(search, "Text1"), "DAY101");
            click(search, "Command1");
            click_line(found, 0);
            EXPECT_EQ(area->verticalScrollBar()->value(), 0);

            // Command3 moves the search to the right, and the window behind it to the left or not
            // at all. Command2 has to put the window back exactly where it was.
            const QPoint place = window->pos(), in_front = search->pos();
            click(search, "Command3");
            EXPECT_GT(search->pos().x(), in_front.x());
            EXPECT_LE(window->pos().x(), place.x());
            click(search, "Command2");
            EXPECT_EQ(window->pos(), place);
        });
        choose(find<QComboBox>(window, "Combo1"), "search");
    });
}

} // namespace
