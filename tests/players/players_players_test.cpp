/*
 * Tests the main register window: its list, the form on several pages, and saving, deleting,
 * searching and moving by keyboard. open takes the number of the player to start on, or 0 for
 * none, and runs the steps while the window is up. The form follows the selected line, and what
 * may be edited depends on that record: a player, a team, one that is entered in an event, or none
 * at all. Many checks join two boxes into one text, which also proves that the one not named is
 * empty.
 */
#include "players/players_players.h"

#include "players/register.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QSignalSpy>

namespace {

struct Register : testing::Test, TestShell {
    Register() : TestShell(register_players) {}

    void open(qint64 pid, std::function<void(QWidget *)> steps)
    {
        when_window_opens(steps);
        running.run_command(CommandId::Players, pid);
    }
    QString text(QWidget *window, const char *box) { return find<TextBox>(window, box)->text(); }
};

TEST_F(Register, OpensOnTheRecordAndListsByName)
{
    const qint64 zoe = add_player("Zoe", "Ray", "female");
    add_team("Lions");
    // Added last and in lower case: the list must sort by name without regard to case, not by
    // number.
    add_player("ann", "Lee");
    open(zoe, [&](QWidget *window) {
        auto *list = find<LineList>(window, "List1");
        EXPECT_EQ(list->texts(), QStringList({"ann Lee", "Lions", "Zoe Ray"}));
        EXPECT_EQ(find<QLabel>(window, "Label20")->text(), "3");
        EXPECT_EQ(text(window, "fname") + text(window, "sname"), "ZoeRay");
        EXPECT_EQ(find<QComboBox>(window, "Combo3")->currentText(), "female");
        click_line(list, 1);
        EXPECT_EQ(text(window, "teamname") + text(window, "fname"), "Lions");
        EXPECT_TRUE(find<QRadioButton>(window, "Option2")->isChecked());
        EXPECT_TRUE(find<TextBox>(window, "fname")->isReadOnly());
    });
    // Without a record the boxes are read-only and saving is off, so nothing can be typed that has
    // nowhere to go.
    open(0, [&](QWidget *window) {
        EXPECT_EQ(text(window, "fname"), "");
        EXPECT_FALSE(find<QWidget>(window, "save")->isEnabled());
        EXPECT_TRUE(find<TextBox>(window, "pphone")->isReadOnly());
        find<QTabWidget>(window, "player_form")->setCurrentIndex(3);
        click(window, "Command16");
        EXPECT_EQ(messages.take(), QStringList("select players"));
    });
}

TEST_F(Register, SavesARenamedRecord)
{
    // Combo3 has no line for this value and shows none. Saving must then keep the "x" instead of
    // putting an empty text in its place.
    const qint64 pid = add_player("Ann", "Lee", "x");
    add_player("Bob", "Ray");
    QSignalSpy changed(&program().changes, &Changes::players_changed);
    open(pid, [&](QWidget *window) {
        EXPECT_EQ(find<QComboBox>(window, "Combo3")->currentIndex(), -1);
        // The trailing blank and the capitals must not hide that this is Bob Ray, who already
        // exists.
        type(find<QWidget>(window, "fname"), "BOB ");
        type(find<QWidget>(window, "sname"), "RAY");
        click(window, "save");
        EXPECT_EQ(messages.take(), QStringList("already have a player with name=bob ray"));
        // After a refusal the tidied text stays in the boxes and the cursor returns to the first
        // name, ready for another try.
        EXPECT_EQ(text(window, "sname"), "ray");
        EXPECT_EQ(window->focusWidget()->objectName(), "fname");
        EXPECT_EQ(changed.count(), 0);

        type(find<QWidget>(window, "fname"), "zoe");
        find<QTabWidget>(window, "player_form")->setCurrentIndex(1);
        type(find<QWidget>(window, "country"), "GBR");
        click(window, "save");
        EXPECT_EQ(messages.take(), QStringList("ok"));
        EXPECT_EQ(changed.count(), 1);
        // The renamed line keeps its place, although Zoe would now sort behind Bob.
        EXPECT_EQ(find<LineList>(window, "List1")->texts(), QStringList({"Zoe Ray", "Bob Ray"}));

        // From here on a beep stands for the "ok". The choice is stored, as the check after the
        // window has closed shows.
        click(window, "Check3");
        click(window, "save");
        EXPECT_TRUE(messages.take().isEmpty());
        EXPECT_EQ(messages.beeps, 1);
    });
    EXPECT_TRUE(
        db.exists("select 1 from players where player='Zoe Ray' and lower(country)=country and sex='x'"));
    EXPECT_TRUE(program().config.on("players_beep_ok"));
}

TEST_F(Register, AnEnteredRecordKeepsItsNameAndCannotBeDeleted)
{
    // Too long to be typed into the box for new teams, so this shows that an existing name is
    // neither cut when loaded nor when saved.
    const QString long_name = "A team name of more than eighteen characters";
    const qint64 pid = add_team(long_name);
    add_entry(add_event("open"), long_name);
    add_player("Ann", "Lee");
    open(pid, [&](QWidget *window) {
        EXPECT_TRUE(find<QWidget>(window, "Label21")->isVisible());
        for (const char *locked : {"delete", "Option1", "Option2", "Combo3"})
            EXPECT_FALSE(find<QWidget>(window, locked)->isEnabled()) << locked;
        // Events refer to the record by its name, so neither clearing nor typing may change it.
        // Other fields, such as the phone, can still be saved.
        click(window, "clear");
        EXPECT_EQ(text(window, "teamname"), long_name);
        type(find<QWidget>(window, "teamname"), "x");
        type(find<QWidget>(window, "pphone"), "123");
        click(window, "save");
        EXPECT_EQ(messages.take(), QStringList("ok"));

        // The locks belong to the record: they must open again when a line without entries is
        // chosen.
        click_line(find<LineList>(window, "List1"), 1);
        EXPECT_EQ(text(window, "teamname") + text(window, "fname"), "Ann");
        EXPECT_FALSE(find<QWidget>(window, "Label21")->isVisible());
        EXPECT_TRUE(find<QWidget>(window, "delete")->isEnabled());
    });
    EXPECT_EQ(db.text("select player from players where phone='123'"), long_name);
}

TEST_F(Register, DeletesAndGoesToTheFirstRecord)
{
    add_player("Ann", "Lee");
    const qint64 pid = add_player("Bob", "Ray");
    open(pid, [&](QWidget *window) {
        // Used up in order: No keeps both players, Yes deletes Bob and moves the form to Ann.
        messages.answers = {QMessageBox::No, QMessageBox::Yes};
        click(window, "delete");
        EXPECT_EQ(messages.take(), QStringList("Confirm player delete"));
        EXPECT_EQ(find<LineList>(window, "List1")->count(), 2);
        click(window, "delete");
        EXPECT_EQ(text(window, "fname"), "Ann");
        // Changed behind the open window, so the question has to read the amount afresh and not
        // from the form.
        db.run("update players set amount_player_has_paid=20");
        // Throws away the question from Bob's deletion, so the next check sees only Ann's.
        messages.take();
        click(window, "delete");
        EXPECT_EQ(messages.take(), QStringList("Confirm player delete,Ann Lee has paid 20"));
        // Check17 switches the question off, even for a player who has paid.
        click(window, "Check17");
        click(window, "delete");
        EXPECT_TRUE(messages.take().isEmpty());
        EXPECT_EQ(find<QLabel>(window, "Label20")->text(), "0");
        EXPECT_FALSE(find<QWidget>(window, "save")->isEnabled());
    });
    EXPECT_FALSE(db.exists("select 1 from players"));
}

TEST_F(Register, WithoutASelectedLineNothingIsSavedOrDeleted)
{
    const qint64 pid = add_player("Ann", "Lee");
    open(pid, [&](QWidget *window) {
        // A search without a hit leaves no line selected. The form must then not write to the
        // record it showed before.
        search_in_vain(window, "search");
        type(find<QWidget>(window, "pphone"), "123");
        click(window, "save");
        click(window, "delete");
        EXPECT_EQ(messages.take(), QStringList());
    });
    EXPECT_TRUE(db.exists("select 1 from players where phone=''"));
}

TEST_F(Register, PicksACountryAndFindsALine)
{
    add_player("Ann", "Lee");
    const qint64 pid = add_player("Bob", "Ray");
    // Replaces the country codes with two known ones, so the picker's lines can be compared
    // exactly.
    program().init_db.run("delete from ccodes");
    program().init_db.run("insert into ccodes values ('GBR', 'Great Britain'), ('USA', 'United States')");
    open(pid, [&](QWidget *window) {
        find<QTabWidget>(window, "player_form")->setCurrentIndex(1);
        when_window_opens([](QWidget *picker) {
            auto *list = find<LineList>(picker, "List1");
            EXPECT_EQ(list->texts(), QStringList({"(gbr) great britain", "(usa) united states"}));
            list->setFocus();
            // Moving with the arrow keys only looks through the list. A click is what chooses a
            // country and closes the picker.
            QTest::keyClick(list, Qt::Key_Down);
            EXPECT_TRUE(picker->isVisible());
            click_line(list, 1);
            EXPECT_FALSE(picker->isVisible());
        });
        click(window, "Command25");
        EXPECT_EQ(text(window, "country"), "usa");

        when_window_opens([](QWidget *search) {
            // Lower case finds Lee, and the search reaches Ann although it starts from Bob, the
            // line below her.
            type(find<QWidget>(search, "search_string"), "lee");
            click(search, "find_first");
        });
        messages.answers = {QMessageBox::No};
        click(window, "search");
        EXPECT_EQ(text(window, "fname"), "Ann");
    });
}

TEST_F(Register, AClickedTabShowsItsPageWhereverTheCursorStands)
{
    const qint64 pid = add_player("Ann", "Lee");
    open(pid, [&](QWidget *window) {
        QApplication::setActiveWindow(window); // only then does the cursor leave a page that is hidden
        auto *tabs = find<QTabWidget>(window, "player_form");
        for (const auto &[cursor, tab] :
             {std::pair("pphone", 3), {"message", 1}, {"address", 2}, {"notes", 0}, {"fname", 1}}) {
            // The field's own page is found through its parent and shown first, as a hidden field
            // could not hold the cursor.
            tabs->setCurrentIndex(tabs->indexOf(find<QWidget>(window, cursor)->parentWidget()));
            find<QWidget>(window, cursor)->setFocus();
            choose_tab(window, tab);
            EXPECT_EQ(tabs->currentIndex(), tab) << cursor;
            // The index alone is not enough: exactly the clicked page may be visible, or two pages
            // would lie on top of each other.
            for (int page = 0; page < tabs->count(); ++page)
                EXPECT_EQ(tabs->widget(page)->isVisible(), page == tab) << cursor;
        }
    });
}

TEST_F(Register, TheKeyboardPassesTheFieldsInOrder)
{
    const qint64 pid = add_player("Ann", "Lee");
    open(pid, [&](QWidget *window) {
        // The walk starts at teamname, which is not in the list because the first Tab already
        // leaves it.
        find<QWidget>(window, "teamname")->setFocus();
        const QString order = "fname sname pemail password dob Combo3 pmob pphone "
                              "address city state postcode country ranking rating club "
                              "notes availabilityrestrictions results message tsd";
        for (const QString &next : order.split(' ')) {
            QTest::keyClick(window->focusWidget(), Qt::Key_Tab);
            EXPECT_EQ(window->focusWidget()->objectName(), next);
            // The order runs across the pages, so Tab must also turn to the page that holds the
            // next field.
            EXPECT_TRUE(window->focusWidget()->isVisible());
        }
        // The same order has to hold backwards, also out of a field for longer text.
        find<QWidget>(window, "message")->setFocus();
        QTest::keyClick(window->focusWidget(), Qt::Key_Backtab);
        EXPECT_EQ(window->focusWidget()->objectName(), "results");
    });
}

} // namespace
