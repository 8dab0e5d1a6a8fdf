/*
 * Drives the window in which the days of a tournament and the courts of each day are set up.
 * Choosing dates and pressing Command1 fills the day list, Command5 gives the selected days their
 * courts, and Command11 saves everything at once. Until then the changes live in the window alone,
 * and closing with Command3 drops them. Saving also has to carry along the matches already placed,
 * which are tied to a day by its date and its index, and it announces the change once.
 */
#include "schedule/register.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QLabel>
#include <QSignalSpy>

namespace {

struct SetDatesCourtsTest : testing::Test, TestShell {
    // The base classes are built before the members, so the program is there to be watched.
    QSignalSpy announced{&program().changes, &Changes::days_changed};

    SetDatesCourtsTest() : TestShell(register_schedule) {}

    void open(std::function<void(QWidget *window, LineList *days, LineList *courts)> steps)
    {
        when_window_opens([steps](QWidget *window) {
            steps(window, find<LineList>(window, "List1"), find<LineList>(window, "List2"));
        });
        shell().run_command(CommandId::Days);
    }

    // The boxes and the parts of the date are both in the order day, month, year. The day is
    // chosen last: 29 is on offer in feb only after a leap year has been picked.
    static void choose_date(QWidget *window, const std::array<const char *, 3> &boxes, const QString &date)
    {
        const QStringList parts = date.split(' ');
        for (const int part : {1, 2, 0}) // the month offers its days
            choose(find<QComboBox>(window, boxes[part]), parts[part]);
    }
    static void set_days(QWidget *window, const QString &start, const QString &end)
    {
        choose_date(window, {"Combo1", "Combo2", "Combo3"}, start);
        choose_date(window, {"Combo4", "Combo5", "Combo6"}, end);
        click(window, "Command1");
    }
    static QString date(QWidget *window, const std::array<const char *, 3> &boxes)
    {
        QStringList parts;
        for (const char *box : boxes)
            parts.append(find<QComboBox>(window, box)->currentText());
        return parts.join(' ');
    }
    // Saves fri05oct07 to sun07oct07 with courts 1 to 4 on each day, which the three special
    // courts bring to seven lines a day. This counts as one announcement.
    void store_three_days()
    {
        open([](QWidget *window, LineList *, LineList *) {
            set_days(window, "5 oct 07", "7 oct 07");
            click(window, "star");
            type(find<QWidget>(window, "Text1"), "4");
            click(window, "Command5");
            click(window, "Command11");
        });
    }
};

TEST_F(SetDatesCourtsTest, DaysAndCourtsAreSetSavedAndShownAgain)
{
    open([&](QWidget *window, LineList *days, LineList *courts) {
        set_days(window, "4 oct 07", "7 oct 07");
        EXPECT_EQ(days->count(), 4);
        click_line(days, 1);
        click_line(days, 3, Qt::ControlModifier);
        type(find<QWidget>(window, "Text1"), "3");
        QTest::keyClick(find<QWidget>(window, "Text1"), Qt::Key_Return);

        EXPECT_EQ(days->texts(), (QStringList{"fri05oct07", "sun07oct07"}));
        EXPECT_EQ(find<QLabel>(window, "Label16")->text(), "2");
        EXPECT_EQ(find<QLabel>(window, "Label15")->text(), "fri05oct07");
        EXPECT_EQ(courts->texts(),
                  (QStringList{"court dcb\tday clipboard", "court tbc\tcourt to be confirmed",
                               "court fa\tfirst available court", "court 1\t", "court 2\t", "court 3\t"}));
        EXPECT_EQ(courts->current_id(), 1);

        type(find<QWidget>(window, "Text1"), "2"); // a wrong number of courts is put right
        click(window, "Command5");
        EXPECT_EQ(days->count(), 2);
        // Three special courts and two numbered ones.
        EXPECT_EQ(courts->count(), 5);
        type(find<QWidget>(window, "Text1"), "3");
        click(window, "Command5");
        EXPECT_EQ(announced.count(), 0);
        click(window, "Command11");
        EXPECT_FALSE(window->isVisible());
    });
    EXPECT_EQ(messages.take(), QStringList());
    EXPECT_EQ(announced.count(), 1);
    EXPECT_EQ(program().tournament_dates, "fri05oct07-sun07oct07");
    // Two days are kept, yet this value is 4.
    EXPECT_EQ(program().config.number("imaxdays"), 4);
    EXPECT_EQ(program().config.number("imaxcid"), 3);

    open([](QWidget *window, LineList *days, LineList *courts) {
        // The dates shown now start at the first day kept, 5 oct, and not at the 4 oct chosen
        // earlier.
        EXPECT_EQ(date(window, {"Combo1", "Combo2", "Combo3"}), "5 oct 07");
        EXPECT_EQ(date(window, {"Combo4", "Combo5", "Combo6"}), "7 oct 07");
        click_line(days, 1);
        EXPECT_EQ(courts->count(), 6);
    });
}

TEST_F(SetDatesCourtsTest, CourtsAndDaysAreDeleted)
{
    store_three_days();
    open([&](QWidget *window, LineList *days, LineList *courts) {
        click(window, "Command2");
        EXPECT_EQ(messages.take(), QStringList("select court"));
        click_line(days, 0);
        click_line(courts, 2); // first available
        EXPECT_FALSE(find<QWidget>(window, "Command2")->isEnabled());
        EXPECT_FALSE(find<QWidget>(window, "Command4")->isEnabled());
        click_line(courts, 4);
        // Command2 deletes court 2 on this day alone, whereas Command4 below deletes court 1 on
        // all days. Sunday therefore still has court 2 but has lost court 1.
        click(window, "Command2");
        EXPECT_EQ(courts->current_id(), 1);
        click(window, "Command4");
        EXPECT_EQ(courts->current_id(), 3);
        click_line(days, 2);
        EXPECT_EQ(courts->texts().mid(3), (QStringList{"court 2\t", "court 3\t", "court 4\t"}));

        click_line(days, 1);
        click(window, "Command7");
        EXPECT_EQ(days->texts(), (QStringList{"fri05oct07", "sun07oct07"}));
        // With Saturday gone the courts of Friday are shown, but Friday is not selected, so a
        // second press cannot delete it by accident.
        EXPECT_EQ(courts->texts().mid(3), (QStringList{"court 3\t", "court 4\t"}));
        EXPECT_EQ(find<QLabel>(window, "Label15")->text(), "fri05oct07");
        click(window, "Command7"); // no day is selected by itself
        EXPECT_EQ(days->count(), 2);

        click(window, "star");
        click(window, "Command7");
        for (const char *button : {"Command7", "Command5"})
            click(window, button);
        EXPECT_EQ(messages.take(), (QStringList{"select days", "no days setup"}));
        click(window, "Command3");
    });
    // Three days and the row for matches without a day.
    EXPECT_EQ(db.number("select count(*) from scheduledays"), 4); // closing forgets the changes
    // Three days with seven courts each. The one announcement below is from store_three_days.
    EXPECT_EQ(db.number("select count(*) from scheduledays_courts"), 21);
    EXPECT_EQ(announced.count(), 1);
}

TEST_F(SetDatesCourtsTest, GenerateWantsANumberAndADay)
{
    store_three_days();
    // The number is checked before the selection: 10000 is the highest allowed, and it gets as far
    // as the complaint about the days, as none is selected on opening. Thirty nines must be
    // refused as too large and not overflow.
    const std::pair<QString, QString> refused[] = {
        {"", "value required"},
        {" ", "invalid character for integer \" \""},
        {"0", "zero invalid in this context"},
        {"10001", "max 10,000 courts"},
        {QString(30, '9'), "max 10,000 courts"},
        {"10000", "select at least one day"},
    };
    open([&](QWidget *window, LineList *, LineList *) {
        for (const auto &[count, message] : refused) {
            type(find<QWidget>(window, "Text1"), count);
            click(window, "Command5");
            EXPECT_EQ(messages.take(), QStringList(message));
        }
    });
}

TEST_F(SetDatesCourtsTest, ATournamentMayBeginOnALeapDay)
{
    open([](QWidget *window, LineList *days, LineList *) {
        set_days(window, "29 feb 08", "1 mar 08");
        EXPECT_EQ(days->texts(), (QStringList{"fri29feb08", "sat01mar08"}));
        click(window, "Command11");
    });
    open([](QWidget *window, LineList *, LineList *) {
        const auto start = [&] { return date(window, {"Combo1", "Combo2", "Combo3"}); };
        EXPECT_EQ(start(), "29 feb 08");
        choose(find<QComboBox>(window, "Combo3"), "12");
        EXPECT_EQ(start(), "29 feb 12");
        choose(find<QComboBox>(window, "Combo3"), "00");
        EXPECT_EQ(start(), "29 feb 00");
        // Combo7 holds the first two digits of the year. 2000 was a leap year and 2100 is not, so
        // the day falls back to 28.
        choose(find<QComboBox>(window, "Combo7"), "21");
        EXPECT_EQ(start(), "28 feb 00");
        // The window remembers that 29 was chosen, and March can show it again. A 31 taken into
        // April becomes 30 in the same way.
        choose(find<QComboBox>(window, "Combo2"), "mar");
        EXPECT_EQ(start(), "29 mar 00");
        choose(find<QComboBox>(window, "Combo1"), "31");
        choose(find<QComboBox>(window, "Combo2"), "apr");
        EXPECT_EQ(start(), "30 apr 00");
    });
}

TEST_F(SetDatesCourtsTest, ChosenDatesAreNotForgottenBySaving)
{
    store_three_days();
    // Saves if it can and tells whether the window closed. It must stay open exactly when the
    // message about setting the days appears.
    const auto saves = [&](QWidget *window) {
        click(window, "Command11");
        EXPECT_EQ(messages.take().join(' ').contains("set days"), window->isVisible());
        return !window->isVisible();
    };
    open([&](QWidget *window, LineList *, LineList *) {
        // The new end date has not been applied with Command1, so saving would lose it and is
        // refused.
        choose(find<QComboBox>(window, "Combo4"), "8");
        EXPECT_FALSE(saves(window));
        click(window, "Command1");
        EXPECT_TRUE(saves(window));
    });
    EXPECT_EQ(program().tournament_dates, "fri05oct07-mon08oct07");
    open([&](QWidget *window, LineList *days, LineList *) {
        // Here no Command1 is needed: once Friday is deleted, the list itself begins on the chosen
        // 6 oct.
        choose(find<QComboBox>(window, "Combo1"), "6");
        click_line(days, 0);
        click(window, "Command7");
        EXPECT_TRUE(saves(window));
    });
    EXPECT_EQ(program().tournament_dates, "sat06oct07-mon08oct07");
}

TEST_F(SetDatesCourtsTest, ARangeThatEndsBeforeItStartsIsRefused)
{
    store_three_days();
    open([&](QWidget *window, LineList *days, LineList *) {
        // Both dates are in the same year, so January comes before December. The days already
        // listed must survive the refusal.
        set_days(window, "28 dec 26", "3 jan 26");
        EXPECT_EQ(messages.take(), QStringList("end day is before start day"));
        EXPECT_EQ(days->texts(), (QStringList{"fri05oct07", "sat06oct07", "sun07oct07"}));
    });
}

// It rained: the week gets a day more at its end and one in front, and a court more.
TEST_F(SetDatesCourtsTest, AWeekGrowsAndKeepsItsMatches)
{
    store_three_days();
    db.run("update scheduledays_courts set courtname='Centre' where cid=1");
    // Three placed matches, one of them on the first available court, and two without a day, which
    // placed() leaves out. States 3 and 2 on Friday give the marks checked further down.
    db.run("insert into schedule (scheduledate, day_idx, cid, match_state, mwttt, matchnumber) values"
           " ('fri05oct07', 1, 2, '3', 'Zir Lee', 1), ('fri05oct07', 1, -1, '2', '', 1),"
           " ('sun07oct07', 3, 4, '3', 'Bo Kim', 1), ('', 0, -2, '2', '', 0), ('', 0, 0, '2', '', 0)");
    // The date, the day index and the court run together: fri05oct071/2 is Friday, index 1, court
    // 2.
    const auto placed = [&] {
        return db.text("select group_concat(scheduledate || day_idx || '/' || cid, ' ') from"
                       " (select * from schedule where scheduledate<>'' order by sid)");
    };
    const auto add_day = [&](const QString &start, const QString &end, int line) {
        open([=](QWidget *window, LineList *days, LineList *courts) {
            set_days(window, start, end);
            click_line(days, line);
            // A day new to the range starts without courts, while the other days keep theirs.
            // Generating must leave the day selected, so that a second number can correct the
            // first.
            EXPECT_EQ(courts->count(), 0);
            type(find<QWidget>(window, "Text1"), "2");
            click(window, "Command5");
            EXPECT_EQ(days->selected(), std::vector<int>{line});
            EXPECT_EQ(courts->count(), 5);
            type(find<QWidget>(window, "Text1"), "3"); // a wrong number is put right for the same day
            click(window, "Command5");
            EXPECT_EQ(courts->count(), 6);
            click(window, "Command11");
        });
    };
    open([](QWidget *window, LineList *, LineList *) {
        // Sunday drops out of the range and comes back before saving, so its courts and its match
        // must still be there.
        set_days(window, "5 oct 07", "6 oct 07"); // a wrong range is put right
        set_days(window, "5 oct 07", "7 oct 07");
        click(window, "Command11");
    });
    EXPECT_EQ(placed(), "fri05oct071/2 fri05oct071/-1 sun07oct073/4");
    add_day("5 oct 07", "8 oct 07", 3);
    // A day in front moves the others up by one. The matches have to follow: Friday goes from
    // index 1 to 2 and Sunday from 3 to 4, with their courts unchanged.
    add_day("4 oct 07", "8 oct 07", 0);
    EXPECT_EQ(placed(), "fri05oct072/2 fri05oct072/-1 sun07oct074/4");
    db.run("update scheduledays_courts set courtname='Garden' where cid=2");
    open([](QWidget *window, LineList *days, LineList *courts) {
        click_line(days, 1);
        // Going down to one court and up to five must bring back court 2 with its name and its
        // match, since nothing is final before saving.
        for (const char *count : {"1", "5"}) {
            type(find<QWidget>(window, "Text1"), count);
            click(window, "Command5");
        }
        EXPECT_EQ(courts->texts().mid(3, 3),
                  (QStringList{"court 1\tCentre", "court 2\tGarden", "court 3\t"}));
        EXPECT_EQ(courts->count(), 8);
        click_line(courts, 7);
        click(window, "Command2"); // nobody plays on court 5
        click(window, "Command11");
    });
    // Taking away an empty court needs no question.
    EXPECT_EQ(messages.take(), QStringList());
    EXPECT_EQ(placed(), "fri05oct072/2 fri05oct072/-1 sun07oct074/4");
    // The marks were not written by this test, so saving must have counted the matches anew.
    EXPECT_EQ(db.text("select ind from scheduledays where idx=2"), "?¿");

    // Sunday's match loses its court only when the director agrees.
    const int before = announced.count();
    open([&](QWidget *window, LineList *days, LineList *courts) {
        // The first save is answered with No and must leave the window open and announce nothing.
        // The second gets Yes. No is also the button preselected in the question.
        messages.answers = {QMessageBox::No, QMessageBox::Yes};
        click_line(days, 3);
        click_line(courts, 6);
        click(window, "Command2");
        click(window, "Command11");
        EXPECT_EQ(messages.take(), QStringList("This will take away 1 place in the schedule,continue?"));
        EXPECT_EQ(messages.last_title, "Confirm");
        EXPECT_EQ(messages.last_start, QMessageBox::No);
        EXPECT_TRUE(window->isVisible());
        EXPECT_EQ(announced.count(), before);
        click(window, "Command11");
        EXPECT_FALSE(window->isVisible());
    });
    // The match on Sunday has lost its date along with its court, so placed() no longer lists it.
    EXPECT_EQ(placed(), "fri05oct072/2 fri05oct072/-1");
    EXPECT_EQ(announced.count(), before + 1);
}

} // namespace
