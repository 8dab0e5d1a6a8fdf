/*
 * Checks the draw window as a whole: which draw it shows, when it asks before something is lost,
 * and how it copes with failing writes and with changes from other computers. Each test starts
 * with three undrawn events and works through the window's combo boxes, while scripted answers
 * stand in for the director. Changes from elsewhere are made directly in the database, behind the
 * window's back. Database triggers play the full disk, so the tests can also show what remains
 * after a failed save. The shared program object tells which draw is shown, and taking the
 * messages clears them for the next check.
 */
#include "draw/sheet/draw.h"

#include "doubles/raw_rows.h"
#include "doubles/teams.h"
#include "draw/draw_types.h"
#include "draw/register.h"
#include "draw/roundrobin/round_robin.h"
#include "draw/roundrobin/round_robin_edits.h"
#include "draw/saved_draws.h"
#include "draw/sheet/draw_pictures.h"
#include "draw/sheet/knockout_view.h"
#include "players/player_rules.h"
#include "support/clock.h"
#include "support/failures.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/pages.h"
#include "support/shell.h"

#include <QPlainTextEdit>
#include <QScrollArea>
#include <QScrollBar>
#include <QSignalSpy>

namespace {

const QString delete_question = "This will delete the draw data of mens singles,continue?";

struct DrawTest : testing::Test {
    // Declared before the shell, because the schedule page made there keeps using these notes and
    // members are set up in the order of their declaration.
    PageNotes notes;
    TestShell tournament{[this](Shell &shell) {
        register_draw(shell);
        shell.add_feature(Feature::Schedule,
                          [this](QWidget *parent) { return new NotingPage("schedule", notes, parent); });
    }};
    Database &db = tournament.db;
    ScriptedMessages &messages = tournament.messages;
    Draw *window = dynamic_cast<Draw *>(shell().window(Feature::Draw));
    QComboBox *events = find<QComboBox>(window, "Combo2");
    CommandMenu *actions = find<CommandMenu>(window, "Combo1");
    CommandMenu *options = find<CommandMenu>(window, "Combo3");

    DrawTest()
    {
        // The events get the ids 1 to 3 in this order, and the tests use the numbers directly. An
        // event added later by a test is number 4.
        add_singles("mens singles", 5);
        add_singles("womens singles", 3);
        tournament.add_event("empty");
        emit program().changes.events_changed();
    }

    void add_singles(const QString &name, int entries)
    {
        const qint64 eid = tournament.add_event(name);
        for (int i = 1; i <= entries; ++i)
            tournament.add_entry(eid, QString("%1 player%2").arg(name).arg(i));
    }
    qint64 matches(qint64 eid) { return db.number("select count(*) from schedule where eid=?", {eid}); }
    bool is_saved_shown() const { return program().shown_draw.first_sid != 0; }
};

TEST_F(DrawTest, makes_saves_and_deletes_a_draw)
{
    QSignalSpy announced(&program().changes, &Changes::drawn_events_changed);
    choose(events, "(1)mens singles");
    // Choosing an event without a draw selects it but shows nothing. Making the draw then shows
    // it, and no row is written before the save.
    EXPECT_FALSE(program().shown_draw.is_shown);
    choose(actions, "do draw");
    EXPECT_TRUE(program().shown_draw.is_shown);
    EXPECT_EQ(matches(1), 0);

    click(window, "Command1");
    // Five entries make a draw of 8 with 7 matches. The table gets one row more than that, while
    // last_sid stops at the seventh.
    EXPECT_EQ(matches(1), 8);
    EXPECT_EQ(events->currentText(), "(1)mens singles*");
    EXPECT_EQ(program().shown_draw.last_sid, 7);
    EXPECT_EQ(announced.count(), 1);
    const QString saved_at = db.text("select timestamp_text from events where eid=1");
    click(window, "Command1"); // nothing to save
    // A second save without edits writes nothing, as the unchanged time of the save shows.
    EXPECT_EQ(db.text("select timestamp_text from events where eid=1"), saved_at);

    // The answers are used one by one: the first delete is declined and the second goes through.
    messages.answers = {QMessageBox::No, QMessageBox::Yes};
    choose(actions, "delete draw");
    EXPECT_EQ(messages.take(), QStringList(delete_question));
    EXPECT_EQ(matches(1), 8);
    choose(actions, "delete draw");
    EXPECT_EQ(matches(1), 0);
    EXPECT_EQ(events->currentText(), "(1)mens singles");
    // The event stays selected after its draw is gone.
    EXPECT_EQ(program().shown_draw.eid, 1);
    EXPECT_FALSE(program().shown_draw.is_shown);
}

TEST_F(DrawTest, refuses_before_it_asks_for_the_old_draw)
{
    choose(events, "(1)mens singles");
    choose(actions, "do draw");
    choose(actions, "save draw");
    // Turns the entries into reserves, so there is nobody to draw. Both commands must say so
    // before they ask to delete the old draw, which therefore keeps its 8 rows.
    db.run("update evententries set reserve=1");
    choose(actions, "do draw");
    choose(actions, "force draw");
    EXPECT_EQ(messages.take(), (QStringList{"no players", "No force draw configuration defined"}));
    EXPECT_EQ(matches(1), 8);
}

TEST_F(DrawTest, asks_before_unsaved_work_is_left)
{
    choose(events, "(1)mens singles");
    choose(actions, "do draw");

    messages.answers = {QMessageBox::Cancel};
    choose(events, "(2)womens singles");
    // After Cancel the box shows the old event again, in step with the draw that is still in the
    // window.
    EXPECT_EQ(events->currentText(), "(1)mens singles");
    EXPECT_FALSE(shell().ishow(Feature::Schedule)); // an unexpected question is answered by Cancel

    messages.answers = {QMessageBox::Yes};
    choose(events, "(2)womens singles");
    EXPECT_EQ(program().shown_draw.eid, 2);
    EXPECT_EQ(matches(1), 8);

    choose(actions, "do draw");
    messages.answers = {QMessageBox::No};
    EXPECT_TRUE(shell().ishow(Feature::Schedule));
    // No leaves without saving, and the unsaved draw is dropped from the window.
    EXPECT_FALSE(program().shown_draw.is_shown);
    EXPECT_EQ(matches(2), 0);
    // One question for each attempt to leave: Cancel, the unexpected one, Yes and No.
    EXPECT_EQ(messages.take(), QStringList(4, "save changes?"));

    shell().ishow(Feature::Draw);
    choose(actions, "do draw");
    // With automatic saving the draw is stored on leaving and nobody is asked. Three entries make
    // a draw of 4, hence 4 rows.
    program().config.set("draw.iautosavechanges", "1");
    EXPECT_TRUE(shell().ishow(Feature::Schedule));
    EXPECT_EQ(matches(2), 4);
    EXPECT_TRUE(messages.take().isEmpty());
}

TEST_F(DrawTest, stays_with_its_event_when_saving_or_loading_fails)
{
    choose(events, "(2)womens singles");
    choose(actions, "do draw");
    choose(actions, "save draw");
    choose(events, "(1)mens singles");
    choose(actions, "do draw");

    // Makes inserts into the schedule fail as on a full disk. The save fails after the Yes, so the
    // window must stay with the event whose draw is still unsaved.
    db.run("create trigger full before insert on schedule begin select raise(abort, 'disk full'); end");
    messages.answers = {QMessageBox::Yes};
    choose(events, "(2)womens singles*");
    EXPECT_EQ(messages.take().join('|'), "save changes?|disk full");
    EXPECT_EQ(events->currentText(), "(1)mens singles");

    db.run("drop trigger full");
    db.run(
        "update schedule set changed=1, imatchscore='6-1' where eid=2 and match=3"); // as a crash leaves it
    // Blocks updates of event 2 alone. Event 1 can still be saved, but keeping the result left in
    // event 2 fails, and with it the change to that event.
    db.run("create trigger full before update on schedule when old.eid=2"
           " begin select raise(abort, 'disk full'); end");
    choose(actions, "save draw");
    messages.answers = {QMessageBox::Yes};
    choose(events, "(2)womens singles*");
    EXPECT_EQ(messages.take().join('|'), "1 result of this draw was not saved, keep it ?|disk full");
    EXPECT_EQ(events->currentText(), "(1)mens singles*");
    messages.answers = {QMessageBox::Yes};
    choose(actions, "delete draw");
    // The delete acts on the event that the box names, not on the one that failed to load.
    EXPECT_EQ(matches(1), 0);
    EXPECT_EQ(matches(2), 4);
}

TEST_F(DrawTest, lets_the_director_out_of_a_file_on_a_full_disk)
{
    choose(events, "(1)mens singles");
    choose(actions, "do draw");
    choose(actions, "save draw");
    db.run("update schedule set imatchscore='6-1', changed=1 where eid=1");
    // The rows were changed directly, so the window has to be told that its draw has edits.
    emit window->view()->edited();
    db.run("create trigger full before update on schedule begin select raise(abort, 'disk full'); end");

    messages.answers = {QMessageBox::No};
    // Going to another window with No has to undo the edits in the table, which this trigger
    // forbids.
    EXPECT_THROW(shell().may_leave_draw(Leaving::OtherWindow), DatabaseError);
    messages.answers = {QMessageBox::Yes};
    // Closing the file with Yes has to save them, which fails as well.
    EXPECT_THROW(shell().may_leave_draw(Leaving::CloseFile), DatabaseError);
    messages.take();

    program().config.set("draw.iautosavechanges", "1");
    messages.answers = {QMessageBox::No};
    EXPECT_TRUE(shell().may_leave_draw(Leaving::CloseFile));
    // The automatic save fails and is reported, and then the question is asked after all. A No
    // closes the file without a write, so the director isn't locked in.
    EXPECT_EQ(messages.take(), (QStringList{"disk full", "save changes?"}));
}

TEST_F(DrawTest, can_be_saved_when_the_stick_with_its_file_is_back)
{
    choose(events, "(1)mens singles");
    choose(actions, "do draw");
    // Takes the file away after the draw was made, so the save fails and the draw lives on in the
    // window alone.
    pull_out(tournament.path.toStdString());
    choose(actions, "save draw");
    EXPECT_TRUE(messages.take().join('|').endsWith("plug it in and open it again"));

    ScriptedFileDialogs files;
    files.paths = {tournament.path};
    // The same file is opened again. The question comes first, and with Yes the draw from the
    // window ends up in the file that is back.
    messages.answers = {QMessageBox::Yes};
    choose_from_menu_bar(shell().main_window(), "tournament", "open...");
    EXPECT_EQ(messages.take(), QStringList("save changes?"));
    EXPECT_EQ(matches(1), 8);
}

TEST_F(DrawTest, makes_all_draws_in_one_run)
{
    // One more than the 128 players that a draw can hold.
    add_singles("too many", 129);
    emit program().changes.events_changed();
    when_window_opens([](QWidget *viewer) {
        EXPECT_EQ(find<QPlainTextEdit>(viewer, "text")->toPlainText(),
                  "(4)too many:max 128 players, you have 129,edit in draw config");
    });
    messages.answers = {QMessageBox::Yes};
    choose(actions, "do all draws");
    // The two singles events are drawn and the one with 129 players is the error. The event
    // without entries counts as neither.
    EXPECT_EQ(messages.take(), QStringList("2 draws made,1 errors,view the errors?"));
    EXPECT_EQ(program().shown_draw.eid, 0);
    EXPECT_EQ(events->currentIndex(), -1);
    EXPECT_EQ(events->itemText(1), "(2)womens singles*");

    db.run("delete from events where eid=4");
    emit program().changes.events_changed();
    // Events that have a draw aren't drawn again, so nothing is left to make.
    choose(actions, "do all draws");
    EXPECT_EQ(messages.take(), QStringList("0 draws made"));
}

// A crash, a power cut and another computer leave the edits of a draw in the file.
TEST_F(DrawTest, asks_whether_to_keep_results_that_were_not_saved)
{
    // Stores wins as edits through a separately loaded draw, so the window doesn't know of them.
    // The last argument is false, which leaves the results unsaved, as after a crash.
    const auto win = [&](const Event &event, int matches) {
        for (int match = 1; match <= matches; ++match)
            if (event.drawtype == "rr") {
                const auto draw = load_round_robin(db, event);
                draw->match(match).winner = Half::Top;
                store_result(db, event.eid, *draw, match, false);
            } else {
                const auto sheet = load_knockout(db, event.eid);
                sheet->side(2, match) = sheet->side(1, 2 * match);
                store_sheet_edits(db, event.eid, *sheet, {{1, 2 * match}}, false);
            }
    };
    // Counts the saved winners, so a result shows up here once it has been kept.
    const auto winners = [&](qint64 eid) {
        return db.number("select count(*) from schedule where eid=? and mwttt<>''", {eid});
    };
    add_singles("pool", 4);
    db.run("update events set drawtype='rr', pts=1 where eid=4");
    add_singles("large", 8);
    emit program().changes.events_changed();
    choose(actions, "do all draws");
    messages.take();

    const struct {
        qint64 eid;
        int matches;
        QMessageBox::StandardButton answer;
        QString question;
        int kept;
    } cases[] = {
        {5, 2, QMessageBox::No, "2 results of this draw were not saved, keep them ?", 0},
        {5, 1, QMessageBox::Cancel, "1 result of this draw was not saved, keep it ?", 1},
        {4, 2, QMessageBox::No, "2 results of this draw were not saved, keep them ?", 0},
        {4, 3, QMessageBox::Yes, "3 results of this draw were not saved, keep them ?", 3},
    };
    for (const auto &[eid, matches, answer, question, kept] : cases) {
        win(*read_event(db, eid), matches);
        // Cancel keeps the result just as Yes does, and only a No drops it. Whichever is chosen,
        // no unsaved edit is left afterwards.
        messages.answers = {answer};
        shell().run_command(CommandId::DrawLoad, eid);
        EXPECT_EQ(messages.take(), QStringList(question));
        EXPECT_EQ(winners(eid), kept) << eid;
        EXPECT_FALSE(has_unsaved_edits(db, eid));
        // The draw has to be closed, so that the next case loads it again and the question can
        // come up.
        choose(actions, "close draw");
    }

    // Opening the tournament asks about each draw, also after one that can't be stored.
    db.run("update schedule set changed=1, imatchscore='6-1' where (eid=1 and rid=3) or (eid>3 and match=3)");
    db.run("create trigger full before update on schedule when old.eid=1"
           " begin select raise(abort, 'disk full'); end");
    // The answers go to events 1, 4 and 5 in turn. The Yes for event 1 fails on the trigger, the
    // No drops the result of event 4, and the Yes keeps that of event 5. Event 1 still has its
    // unsaved edit at the end.
    messages.answers = {QMessageBox::Yes, QMessageBox::No, QMessageBox::Yes};
    bool is_open = false;
    shell().restart_into(tournament.path, [&] { is_open = true; });
    // The tournament isn't opened within the call above, so the test has to wait until the
    // callback has run.
    ASSERT_TRUE(QTest::qWaitFor([&] { return is_open; }));
    EXPECT_EQ(messages.take().join('|').count("not saved, keep it ?"), 3);
    EXPECT_EQ(messages.last_title, "large");
    EXPECT_EQ(db.text("select group_concat(eid) from schedule where matchscore='6-1'"), "5");
    EXPECT_EQ(events_with_unsaved_edits(db), std::vector<qint64>{1});
}

TEST_F(DrawTest, names_what_is_lost_and_says_what_is_gone)
{
    add_singles("large", 8);
    emit program().changes.events_changed();
    choose(events, "(4)large");
    choose(actions, "do draw");
    choose(actions, "rollback to last save"); // declined
    choose(actions, "save draw");
    // Lets the lower player win a match of round 1. It fetches the view and a copy of its sheet at
    // each call and hands the copy back as an edit, the way a click would.
    const auto win = [&](int match) {
        auto *view = dynamic_cast<KnockoutView *>(window->view());
        KnockoutSheet sheet = view->sheet();
        sheet.side(2, match) = sheet.side(1, 2 * match);
        view->take_edited(sheet, {{1, 2 * match}});
    };

    win(1);
    choose(actions, "rollback to last save"); // a single result is quickly typed again
    EXPECT_FALSE(has_unsaved_edits(db, 4));
    win(1);
    // From two results on, the rollback asks first. No answer is scripted, so the question is
    // declined and the edits remain.
    win(2);
    choose(actions, "rollback to last save");
    EXPECT_TRUE(has_unsaved_edits(db, 4));
    db.run("update schedule set p1_matchnote='late', scheduledate='sat12dec26', cid=1 where mt='1.1'");
    choose(actions, "do draw");
    choose(actions, "delete draw");
    // Two wins, one match with a date and court, and one note, all named before they would be
    // lost. Making the draw again and deleting it ask the same question.
    const QString question =
        "This will delete the draw data of large with 2 results, 1 place in the schedule, 1 "
        "note,continue?";
    EXPECT_EQ(messages.take(),
              (QStringList{"This will delete the draw data of large,which was never saved,continue?",
                           "This will drop 2 results,continue?", question, question}));

    save_edits(db, 4); // on another computer, where the next match begins
    db.run("update schedule set matchscore='2-1', imatchscore='2-1' where eid=4 and mt='2.1'");
    // The edits were already saved elsewhere, so the click has nothing to store and must not write
    // over the score that was entered there.
    click(window, "Command1");
    EXPECT_TRUE(messages.take().isEmpty());
    win(3);
    // Drops the edits in the table while the window still shows them. The first attempt to leave
    // is stopped with a notice, and the second one goes through.
    rollback_draw(db, 4);
    EXPECT_FALSE(shell().ishow(Feature::Schedule));
    EXPECT_TRUE(messages.take().join('|').startsWith("results typed here since the last save are gone"));
    EXPECT_TRUE(shell().ishow(Feature::Schedule));
    shell().ishow(Feature::Draw);
    win(3);
    rollback_draw(db, 4);
    // The notice can also come with the next edit. That edit isn't taken, because it was made on a
    // sheet that no longer matches the table. Made again after the notice, it is accepted.
    win(4); // the director types on
    EXPECT_TRUE(messages.take().join('|').startsWith("results typed here since the last save are gone"));
    EXPECT_FALSE(has_unsaved_edits(db, 4));
    win(4);
    EXPECT_EQ(messages.take(), QStringList());
}

TEST_F(DrawTest, tells_when_an_edit_was_saved_at_once)
{
    program().config.set("draw.isaveasugo", "1");
    choose(events, "(1)mens singles");
    choose(actions, "do draw");
    choose(actions, "save draw");
    auto *view = dynamic_cast<KnockoutView *>(window->view());
    KnockoutSheet sheet = view->sheet();
    sheet.side(1, 1).seeding = "ll";
    StoppedClock clock;
    // Moves the time on after the save, so that the stamp on the sheet can come from the edit
    // alone.
    clock.advance(60'000);
    view->take_edited(sheet, {{1, 1}});
    EXPECT_EQ(view->sheet().timestamp_text, draw_timestamp(clock.time));
}

TEST_F(DrawTest, keeps_what_another_computer_has_drawn_and_types)
{
    add_singles("pairing", 2);
    emit program().changes.events_changed();
    choose(events, "(4)pairing");
    choose(actions, "do draw");
    const Event event = *read_event(db, 4);
    // Another computer saves a draw of the same event, with one result, while the one in this
    // window was never saved.
    save_draw(db, event, *draw_type(event.drawtype)->make(db, event).draw);
    db.run("update schedule set mwttt=mtttt where eid=4 and match=1");
    for (const char *command : {"save draw", "do draw"}) {
        choose(actions, command);
        EXPECT_EQ(messages.take(),
                  QStringList("This will delete the draw data of pairing with 1 result,continue?"));
        // The question starts on No, so an Enter in passing doesn't delete the other draw.
        EXPECT_EQ(messages.last_start, QMessageBox::No);
        EXPECT_EQ(db.number("select count(*) from schedule where eid=4 and mwttt<>''"), 1);
    }

    messages.answers = {QMessageBox::Yes};
    choose(actions, "rollback to last save"); // loads that draw
    messages.take();
    db.run("update schedule set changed=1, imatchscore='6-1' where eid=4 and match=1"); // typed there
    // The edit was typed on the other computer, not here. Leaving must neither ask about it nor
    // drop it.
    EXPECT_TRUE(shell().ishow(Feature::Schedule));
    EXPECT_EQ(messages.take(), QStringList());
    EXPECT_TRUE(has_unsaved_edits(db, 4));
}

TEST_F(DrawTest, shows_what_another_computer_has_saved_before_it_takes_an_edit)
{
    StoppedClock clock;
    add_singles("pairing", 2);
    emit program().changes.events_changed();
    choose(events, "(4)pairing");
    choose(actions, "do draw");
    choose(actions, "save draw");

    // The draw carries the time of its last save. Without this step both saves would have the same
    // time and the change couldn't be told from it.
    clock.advance(1000);
    const auto there = load_knockout(db, 4);
    there->side(2, 1) = there->side(1, 1);
    // The last argument is true, so the winner is saved at once and not left as an edit.
    store_sheet_edits(db, 4, *there, {{1, 1}}, true);
    const auto type_score = [&] {
        // The view is fetched at each call, because after the refusal the window shows the draw as
        // the other computer saved it.
        auto *view = dynamic_cast<KnockoutView *>(window->view());
        KnockoutSheet sheet = view->sheet();
        sheet.match(1, 1).score = "6-1";
        view->take_edited(sheet, {{1, 2}});
    };
    type_score();
    EXPECT_EQ(messages.take(),
              QStringList("another computer has changed this draw meanwhile,enter it again"));
    type_score();
    choose(actions, "save draw");
    EXPECT_EQ(messages.take(), QStringList());
    // The row has the winner from there and the score from here, so neither was lost.
    EXPECT_TRUE(db.exists("select 1 from schedule where eid=4 and mwttt=mtttt and matchscore='6-1'"));
}

TEST_F(DrawTest, prints_no_draw_that_was_never_saved)
{
    int printed = 0;
    // Counts the prints instead of making them.
    set_draw_pictures({{}, [&](qint64) { ++printed; }});
    choose(events, "(1)mens singles");
    choose(actions, "do draw");
    // The first print is declined at the question about saving and ends with a notice. The second
    // Yes is given anew below, since the messages are taken in between.
    messages.answers = {QMessageBox::No, QMessageBox::Yes};
    choose(actions, "print");
    EXPECT_EQ(messages.take(), (QStringList{"save changes?", "save the draw first,then print it"}));
    EXPECT_EQ(printed, 0);
    messages.answers = {QMessageBox::Yes};
    choose(actions, "print");
    EXPECT_EQ(printed, 1);
    messages.take();
    // The callback refers to a local counter and must not outlive this test.
    set_draw_pictures({});
}

TEST_F(DrawTest, tells_whom_it_leaves_out)
{
    const qint64 doubles = tournament.add_event("doubles", "doubles");
    // Two requests that aren't resolved: one names a partner and the other has none. Neither is a
    // pair yet, so the event has no players.
    add_raw_entry(db, doubles, "m Al Day", "m Bo Kim");
    add_raw_entry(db, doubles, "m Cy Ng");
    emit program().changes.events_changed();
    choose(events, "(4)doubles");
    choose(actions, "do draw");
    EXPECT_EQ(messages.take(), QStringList("no players,2 requests still want a partner (resolve doubles)"));

    delete_raw_entries(db, doubles, {2});
    add_raw_entry(db, doubles, "m Al Day", "m Ed Fox"); // who is left behind
    // Resolves the first request to a pair. The third one names the same Al Day, who is taken now,
    // so it is the one still waiting.
    resolve_raw_entries(db, doubles, {1});
    choose(actions, "do draw");
    EXPECT_EQ(messages.take(), QStringList("1 request still wants a partner (resolve doubles)"));
    EXPECT_TRUE(program().shown_draw.is_shown);
    messages.answers = {QMessageBox::Yes};
    choose(actions, "delete draw");
    messages.take();

    // Event 1 gets a layout with one player and a bye, event 2 one with byes alone.
    for (const qint64 eid : {1, 2})
        db.run("insert into force_draw (eid, pos, player) values (?1, 1, ?2), (?1, 2, 'bye')",
               {eid, eid == 1 ? "mens singles player1" : "bye"});
    choose(events, "(1)mens singles");
    choose(actions, "force draw");
    // Five entries less the one laid out leave 4.
    EXPECT_EQ(messages.take(), QStringList("the force draw configuration lacks 4 entries"));
    messages.answers = {QMessageBox::No};
    choose(actions, "do all draws");
    // Womens singles isn't named among those drawn by chance, as its layout holds no player. The
    // three draws are the two singles and the doubles.
    EXPECT_EQ(messages.take().last(), "drawn by chance,not as laid out in force draw config: mens singles\n"
                                      "requests that still want a partner (resolve doubles): doubles (1)\n"
                                      "3 draws made");
}

TEST_F(DrawTest, tells_how_many_events_its_filter_hides)
{
    // Changes the field of the filter for the state of the draw and leaves the others open. The
    // signal makes the window read the events again.
    const auto filter = [](const QString &state) {
        program().config.set("draw_events_filter", "*^*^*^" + state + "^*^event number^");
        emit program().changes.events_changed();
    };
    filter("draw done");
    EXPECT_EQ(events->placeholderText(), "3 hidden by filter");
    choose(actions, "do all draws");
    EXPECT_EQ(messages.take(), QStringList("0 draws made,3 events hidden by filter"));

    filter("*");
    choose(events, "(1)mens singles");
    choose(actions, "do draw");
    choose(actions, "save draw");
    filter("draw not done");
    choose(actions, "do all draws");
    // Mens singles is hidden because it has a draw. Womens singles is drawn and then hidden too,
    // which leaves the event without entries as the one in the box.
    EXPECT_EQ(messages.take(), QStringList("1 draws made,1 events hidden by filter"));
    EXPECT_EQ(events->count(), 1);

    messages.answers = {QMessageBox::Yes};
    choose(actions, "delete all draws");
    // Hidden events are deleted as well, so the question names them, and both draws are gone
    // afterwards.
    EXPECT_EQ(
        messages.take(),
        (QStringList{"This will delete the draws data of all events (2 hidden by filter),continue?", "ok"}));
    EXPECT_EQ(matches(1) + matches(2), 0);
}

TEST_F(DrawTest, drops_the_draw_of_a_deleted_event)
{
    choose(events, "(1)mens singles");
    choose(actions, "do draw");
    db.run("delete from events where eid=1");
    emit program().changes.events_changed();
    EXPECT_FALSE(program().shown_draw.is_shown);
    EXPECT_EQ(program().shown_draw.eid, 0);
    // The draw was never saved, but without its event there is nothing to save it to, so no
    // question comes.
    EXPECT_TRUE(messages.take().isEmpty());
}

TEST_F(DrawTest, shows_the_new_name_of_the_tournament)
{
    choose(events, "(1)mens singles");
    choose(actions, "do draw");
    auto *view = window->findChild<DrawView *>();
    // The title is painted into the view, so the pictures before and after are compared.
    const QImage before = view->grab().toImage();
    program().tournament_name = "Open";
    emit program().changes.tournament_changed();
    EXPECT_NE(view->grab().toImage(), before);
}

TEST_F(DrawTest, loads_again_what_was_changed_elsewhere)
{
    choose(events, "(1)mens singles");
    choose(actions, "do draw");
    choose(actions, "save draw");
    shell().ishow(Feature::Schedule);
    db.run("delete from schedule where eid=1");
    shell().ishow(Feature::Draw);
    // Coming back without the flag shows the draw as it was, even though its rows are gone. With
    // the flag set, the window reads the table again, finds no draw and clears the flag.
    EXPECT_TRUE(program().shown_draw.is_shown);
    shell().ishow(Feature::Schedule);
    program().draw_refresh_pending = true;
    shell().ishow(Feature::Draw);
    EXPECT_FALSE(program().shown_draw.is_shown);
    EXPECT_FALSE(program().draw_refresh_pending);
}

TEST_F(DrawTest, types_on_in_a_draw_that_was_made_smaller_elsewhere)
{
    add_singles("many", 32);
    emit program().changes.events_changed();
    choose(events, "(4)many");
    choose(actions, "do draw");
    choose(actions, "save draw");
    auto *view = dynamic_cast<KnockoutView *>(window->view());
    // Round 5 is the final of a draw of 32. After this score the window waits for its winner, in a
    // match that the smaller draw below doesn't have.
    QTest::mouseClick(view, Qt::LeftButton, {}, view->score_place(5, 1).center());
    type_on(window, "6-1\r"); // and his winner comes next

    const std::unique_ptr<KnockoutSheet> before = load_knockout(db, 4);
    delete_draw(db, 4);
    // Two sides make a single match. It is saved as a new draw in place of the deleted one.
    KnockoutSheet smaller({before->side(1, 1), before->side(1, 2)});
    smaller.never_saved = true;
    save_draw(db, *read_event(db, 4), smaller);
    window->refresh();
    // Puts the cursor outside the scores, so that the Tab has to find its way and must not look
    // for the old final.
    find<QScrollArea>(window, "draw_container")->setFocus();
    type_on(window, "\t");
    // The refresh has replaced the view, so the old pointer can't be used any more.
    view = dynamic_cast<KnockoutView *>(window->view());
    QTest::mouseClick(view, Qt::LeftButton, {}, view->score_place(1, 1).center());
    type_on(window, "6-2\r");
    EXPECT_EQ(db.text("select matchscore from schedule where eid=4 and match=1"), "6-2");
}

TEST_F(DrawTest, follows_its_players_restrictions)
{
    const qint64 pid = tournament.add_player("Mens", "singles player1");
    choose(events, "(1)mens singles");
    choose(actions, "do draw");
    // The draw is made but not saved yet, so the change has to reach the sheet in the window. The
    // click on save then writes it to the row.
    db.run("update players set availabilityrestrictions='not on friday', country='ger' where pid=?", {pid});
    emit program().changes.players_changed();
    click(window, "Command1");
    // The two marks are joined before they are compared, so this finds a first round match in
    // which one side has the dot and the other has none.
    const QString of_player = "select count(*) from schedule where mtar||mbar='.' and rid=1 and 'ger' in"
                              " (mt_country, mb_country)";
    EXPECT_EQ(db.number(of_player), 1);
}

TEST_F(DrawTest, shows_a_saved_players_country_but_not_where_another_was_set_by_hand)
{
    Player ann = *read_player(db, tournament.add_player("Large", "player1"));
    Player bea = *read_player(db, tournament.add_player("Large", "player2"));
    add_singles("large", 2);
    // Two wildcards beside the two players fill a draw of 4.
    db.run("update events set wildcards=2 where eid=4");
    emit program().changes.events_changed();
    choose(events, "(4)large");
    choose(actions, "do draw");
    choose(actions, "save draw");

    // Holds for each side but the first player's. The three others get a country that names their
    // place, such as us2.
    const auto set_by_hand = [](const Side &side) { return !same_name(side.name, "Large player1"); };
    auto *view = dynamic_cast<KnockoutView *>(window->view());
    KnockoutSheet sheet = view->sheet();
    for (int place = 1; place <= 4; ++place)
        if (set_by_hand(sheet.side(1, place)))
            sheet.side(1, place).country = QString("us%1").arg(place);
    view->take_edited(sheet, {{1, 1}, {1, 2}, {1, 3}, {1, 4}});

    for (Player *player : {&ann, &bea}) {
        player->country = "ger";
        save_player(db, *player);
    }
    emit program().changes.players_changed();
    for (int place = 1; place <= 4; ++place) {
        const Side &side = view->sheet().side(1, place);
        // Both players were saved with "ger". The first one follows, while the second keeps the
        // country that was set by hand.
        EXPECT_EQ(side.country, set_by_hand(side) ? QString("us%1").arg(place) : "ger");
    }
}

TEST_F(DrawTest, shows_a_match_though_its_event_is_hidden)
{
    choose(events, "(2)womens singles");
    choose(actions, "do draw");
    choose(actions, "save draw");
    choose(actions, "close draw");
    program().config.set("draw_events_filter", "*^*^*^draw not done^*^event number^");
    click(window, "Label2");
    // The event has a draw and the filter asks for those without, so the box no longer lists it.
    EXPECT_EQ(events->findData(2), -1);

    shell().ishow(Feature::Schedule);
    // This is the first draw saved here, so match 1 belongs to event 2. To show it, the window
    // opens the state field of the filter and keeps the rest.
    shell().run_command(CommandId::DrawMatch, 1);
    EXPECT_TRUE(window->isVisible());
    EXPECT_EQ(program().shown_draw.eid, 2);
    EXPECT_EQ(program().config.text("draw_events_filter"), "*^*^*^*^*^event number^");
    shell().run_command(CommandId::DrawMatch, 99);
    EXPECT_EQ(messages.take(), QStringList("match not found,stale data"));
}

TEST_F(DrawTest, scrolls_to_a_match_of_a_draw_just_loaded)
{
    tournament.add_event("large");
    // Wildcards alone fill a draw of 128 without any entries.
    db.run("update events set wildcards=128 where eid=4");
    emit program().changes.events_changed();
    choose(events, "(4)large");
    choose(actions, "do draw");
    choose(actions, "save draw");

    auto *area = find<QScrollArea>(window, "draw_container");
    // The last match of round 1, as 128 / 2 = 64, and the final, as the draw has 127 matches.
    for (const int match : {64, 127}) {
        // Leaves the large draw, so that the command has to load it before it can scroll.
        choose(events, "(1)mens singles");
        QCoreApplication::processEvents();
        shell().run_command(CommandId::DrawMatch, match);
        QCoreApplication::processEvents(); // the scroll bars take their room
        const auto *view = dynamic_cast<DrawView *>(area->widget());
        // Handles are counted from 0 and matches from 1. The place is then moved by the position
        // of the view, which shifts as the area scrolls.
        const QRect handle = view->handle_place(match - 1);
        EXPECT_TRUE(area->viewport()->rect().contains(handle.translated(view->pos()))) << match;
    }

    choose(actions, "close draw");
    // Without a draw there is nothing to scroll, so the range must shrink again.
    EXPECT_EQ(area->verticalScrollBar()->maximum(), 0);
}

TEST_F(DrawTest, follows_the_changes_of_its_event)
{
    choose(events, "(1)mens singles");
    EXPECT_EQ(actions->findText("resolve doubles"), -1);
    db.run("update events set eventname='pairs', singdobs='doubles' where eid=1");
    emit program().changes.events_changed();
    EXPECT_EQ(events->currentText(), "(1)pairs");
    // The command to resolve doubles is offered once the event has become a doubles event.
    EXPECT_NE(actions->findText("resolve doubles"), -1);
}

TEST_F(DrawTest, is_no_wider_than_other_pages)
{
    // 10305 / 15 gives 687 pixels.
    EXPECT_LE(window->minimumSizeHint().width(), 10305 / 15);
}

TEST_F(DrawTest, keeps_its_options)
{
    choose(events, "(1)mens singles");
    // The star marks an option that is on. Choosing it turns it off and takes the star away, and
    // choosing it again turns it back on.
    choose(options, "*country");
    EXPECT_FALSE(program().config.on("draw.icc"));
    choose(options, "country");
    EXPECT_TRUE(program().config.on("draw.icc"));

    choose(actions, "do draw");
    choose(options, "save as u go");
    EXPECT_EQ(messages.take(), QStringList("cannot alter this setting while draw is loaded"));
    EXPECT_EQ(options->currentText(), "save as u go");

    db.run("update events set drawtype='rr' where eid=3");
    // Leaves the unsaved draw behind, so that the round robin event can be chosen. Options that
    // concern knockout draws alone are then missing from the list.
    messages.answers = {QMessageBox::No};
    choose(events, "(3)empty");
    for (const QString knockout_only : {"split128", "byes thru auto", "hilight score", "search"})
        EXPECT_EQ(options->findText(knockout_only), -1);
}

TEST_F(DrawTest, reports_only_the_pictures_that_were_written)
{
    QStringList written{"/x/a.gif"};
    // Returns the list as it is at the time of the call, so the changes below decide how many
    // pictures each save reports: one, two and none.
    set_draw_pictures({[&](qint64, const QString &) { return written; }, [](qint64) {}});
    ScriptedFileDialogs files;
    choose(events, "(1)mens singles");
    // One path for each of the three file dialogs.
    files.paths = {"/x/", "/x/", "/x/"};
    choose(actions, "save to image");
    written.append("/x/b.gif");
    choose(actions, "save to image");
    written.clear();
    choose(actions, "save to image");
    EXPECT_EQ(messages.take(),
              (QStringList{"draw image saved to \n/x/a.gif",
                           "draw images ( top half and lower half) saved to \n/x/a.gif\n/x/b.gif",
                           "no draw image saved"}));
    // The callback refers to the local list, so it has to be removed before the test ends.
    set_draw_pictures({});
}

} // namespace
