/*
 * Works the window for match notes: one note for each player of a match and one for the match
 * itself. The tests type, paste and switch between players, close by different buttons and read
 * the five note columns back. Notes are held in the window until they are stored, so switching
 * players must neither lose nor mix them.
 */
#include "draw/results/matchnote.h"

#include "support/hands.h"
#include "support/shell.h"

#include <QClipboard>

namespace {

struct MatchNoteTest : testing::Test, TestShell {
    // Match 1 has a note for p2 but no name there. The list can't show it, so storing the others
    // must leave it alone. Match 2 has no names at all.
    MatchNoteTest()
    {
        db.insert("schedule", {{"sid", 1},
                               {"p1", "Ann Lee"},
                               {"p3", "Zir Lee"},
                               {"p4", "Bea Roy"},
                               {"p2_matchnote", "of somebody unknown"},
                               {"mg_matchnote", "on TV"}});
        db.insert("schedule", {{"sid", 2}, {"p1_matchnote", "late"}});
    }
    // Always four commas, so an empty note shows as nothing between two of them.
    QString notes(qint64 sid)
    {
        return db.text("select p1_matchnote||','||p2_matchnote||','||p3_matchnote||','||p4_matchnote||','||"
                       "mg_matchnote from schedule where sid=?",
                       {sid});
    }
    void open(qint64 sid, const std::function<void(QWidget *window, LineList *players)> &steps)
    {
        when_window_opens([=](QWidget *window) { steps(window, find<LineList>(window, "List1")); });
        show_dialog<MatchNote>(sid);
    }
};

TEST_F(MatchNoteTest, KeepsANoteForEachPlayer)
{
    const auto edit = [](QWidget *window, LineList *players) {
        EXPECT_EQ(players->texts(), (QStringList{"Ann Lee", "Zir Lee", "Bea Roy"}));
        auto *note = find<TextBox>(window, "Text1");
        // Quotes are dropped, both typed and pasted ones. The blank at the end stays in the box
        // and goes when the note is stored.
        type(note, "hurt 'knee\" ");
        click_line(players, 2);
        EXPECT_EQ(note->text(), "");
        QApplication::clipboard()->setText("\"late\"");
        QTest::keyClick(note, Qt::Key_V, Qt::ControlModifier);
        click_line(players, 0);
        EXPECT_EQ(note->text(), "hurt knee ");
        type(find<TextBox>(window, "Text3"), "court 1");
    };
    open(1, [&](QWidget *window, LineList *players) {
        edit(window, players);
        // This button leaves without storing, so the same edits are made again below and kept with
        // Command1.
        click(window, "Command2");
    });
    EXPECT_EQ(notes(1), ",of somebody unknown,,,on TV");
    open(1, [&](QWidget *window, LineList *players) {
        edit(window, players);
        click(window, "Command1");
    });
    EXPECT_EQ(notes(1), "hurt knee,of somebody unknown,,late,court 1");
}

TEST_F(MatchNoteTest, TakesANoteTypedAtOnce)
{
    // Without players the cursor starts in the note of the match, so "hurt" lands in the last
    // column for match 2.
    for (const qint64 sid : {1, 2}) // with and without players
        open(sid, [](QWidget *window, LineList *) {
            QTest::keyClicks(window->focusWidget(), "hurt");
            QTest::keyClick(window->focusWidget(), Qt::Key_Return);
            EXPECT_FALSE(window->isVisible());
        });
    EXPECT_EQ(notes(1), "hurt,of somebody unknown,,,on TV");
    EXPECT_EQ(notes(2), "late,,,,hurt");

    open(1, [](QWidget *window, LineList *players) {
        type_on(window, " knee"); // behind what is noted already
        click_line(players, 1);
        QTest::keyClicks(window->focusWidget(), "ill");
        // Moving on by key must keep "ill" for p3, just as a click on another line does.
        QTest::keyClick(players, Qt::Key_Down);
        EXPECT_EQ(players->current(), 2);
        click(window, "Command1");
    });
    EXPECT_EQ(notes(1), "hurt knee,of somebody unknown,ill,,on TV");
}

TEST_F(MatchNoteTest, AsksBeforeAllNotesAreCleared)
{
    open(2, [&](QWidget *window, LineList *) {
        EXPECT_FALSE(find<TextBox>(window, "Text1")->isEnabled()); // nobody is known yet
        // The first answer leaves the notes and the window alone, the second clears the notes and
        // closes it.
        messages.answers = {QMessageBox::No, QMessageBox::Yes};
        click(window, "Command3");
        EXPECT_TRUE(window->isVisible());
        EXPECT_EQ(notes(2), "late,,,,");
        EXPECT_EQ(messages.last_start, QMessageBox::No);
        click(window, "Command3");
        EXPECT_FALSE(window->isVisible());
    });
    // The 3 are "of somebody unknown" and "on TV" of match 1 and "late" of match 2, though only
    // match 2 is open.
    EXPECT_EQ(messages.take(), QStringList(2, "This will clear 3 notes of all matches,continue?"));
    EXPECT_EQ(messages.beeps, 1);
    EXPECT_EQ(notes(1) + notes(2), ",,,,,,,,");

    // There is no match 3, so a message comes in place of the window.
    show_dialog<MatchNote>(3);
    EXPECT_EQ(messages.take(), QStringList("match not found"));
}

} // namespace
