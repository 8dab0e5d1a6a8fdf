/*
 * Drives the draw window by mouse and keyboard to change places of the first round: menus,
 * replacement by a reserve, short names, countries, seeds and the search. The fixture makes and
 * saves a draw through the window's own controls, and each test then compares the sheet on screen,
 * the stored rows and the messages shown. Steps inside a dialog are handed to when_window_opens
 * before the click that opens it. Messages pile up until take() collects them, so a test has to
 * empty them before it can expect none.
 */
#include "draw/register.h"
#include "draw/saved_draws.h"
#include "draw/sheet/draw.h"
#include "draw/sheet/knockout_view.h"
#include "platform/controls/text_boxes.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QLabel>
#include <QMenu>
#include <QScrollBar>
#include <QSignalSpy>

namespace {

const QString decided = "cannot modify round1 while match played, clear result first";

// The draw window with a saved draw of 8. Place 1 is the seed's, 2 a bye, and one entry is a reserve.
struct FirstRoundClicks : testing::Test {
    // Has to stay the first member: the references below bind to its parts, and the window is
    // looked up in the shell it sets up.
    TestShell tournament{register_draw};
    Database &db = tournament.db;
    ScriptedMessages &messages = tournament.messages;
    Draw *window = dynamic_cast<Draw *>(shell().window(Feature::Draw));

    void show_draw(const QStringList &names, const QString &reserve, const char *singdobs = "singles")
    {
        const qint64 eid = tournament.add_event("open", singdobs);
        for (const QString &name : names)
            tournament.add_entry(eid, name);
        // The first name given becomes the seed, which puts it at place 1.
        db.run("update evententries set seeding=1 where player=?", {names[0]});
        // Keeps the match beside a bye undecided. Otherwise places 1 and 2 would be refused with
        // the message above, and the tests couldn't change them.
        program().config.set("draw.byes_thru_on_do_draw", "0");
        emit program().changes.events_changed();
        choose(find<QComboBox>(window, "Combo2"), "(1)open");
        choose(find<CommandMenu>(window, "Combo1"), "do draw");
        click(window, "Command1");
        // Added once the draw is made and stored, so the reserve is an entry of the event without
        // a place in the sheet.
        tournament.add_entry(eid, reserve, true);
    }
    void show_singles()
    {
        shell().ishow(Feature::Draw);
        tournament.add_player("Ann", "Lee");
        // Ann Lee is the one player with a record here, and it must have its country before the
        // draw is made for the draw to take it over.
        db.run("update players set country='ger'");
        show_draw({"Ann Lee", "Bob Orr", "Cid Fox", "Dan Ray", "Eva Poe", "Fay Kay", "Gus Day"}, "Zir Kim");
    }

    KnockoutView *view() { return dynamic_cast<KnockoutView *>(window->view()); }
    // Refers into the current sheet, so use the result at once and don't keep it across a change.
    const Side &at(int place) { return view()->sheet().side(1, place); }
    // Finds the match by either side, "1.5" being place 5 of round 1. The column goes into the SQL
    // as text, so an expression that joins two columns works as well.
    QString stored(const char *column, int place)
    {
        const QString side = QString("1.%1").arg(place);
        return db.text(QString("select %1 from schedule where mt=? or mb=?").arg(column), {side, side});
    }
    QString reserves()
    {
        QStringList names;
        db.each("select player from evententries where reserve=1 order by player", {},
                [&](const Row &row) { names += row.text("player"); });
        return names.join(", ");
    }

    void press(const QRect &place, Qt::MouseButton button = Qt::LeftButton)
    {
        QTest::mouseClick(view(), button, {}, place.center());
    }
    void press(SheetPart part, int place)
    {
        // Rebuilds the layout for 8 places and the title "open" to know where the parts lie. In a
        // draw of another size the clicks would miss, which is why the test with pairs makes its
        // own layout.
        const SheetLayout layout(8, true, title_heights({program().tournament_name, "open"}, 8));
        press(in_pixels(part == SheetPart::Seed      ? layout.seed(place)
                        : part == SheetPart::Country ? layout.country(place)
                                                     : layout.position(place)));
    }
    QMenu *menu() { return qobject_cast<QMenu *>(QApplication::activePopupWidget()); }
    // Returns the items and leaves the menu open for choose_in_menu. An empty list means that the
    // click brought up no menu.
    QStringList open_menu(int place)
    {
        press(view()->name_place(place), Qt::RightButton);
        QStringList items;
        for (const QAction *action : menu() ? menu()->actions() : QList<QAction *>())
            items += action->text();
        return items;
    }
    // Needs an open menu, as menu() is null without one. The item is clicked at its place on
    // screen, so the choice runs through the menu's own mouse handling.
    void choose_in_menu(const QString &text)
    {
        for (QAction *action : menu()->actions())
            if (action->text() == text)
                return QTest::mouseClick(menu(), Qt::LeftButton, {}, menu()->actionGeometry(action).center());
        FAIL() << text.toStdString();
    }
    void choose_in_menu(int place, const QString &text)
    {
        open_menu(place);
        choose_in_menu(text);
    }
};

TEST_F(FirstRoundClicks, OfferWhatAPlaceCanBecome)
{
    show_singles();
    EXPECT_EQ(open_menu(1).join(','),
              "replace,set as bye,set as wildcard,set as qualifier,overide name,cancel");
    choose_in_menu("cancel");
    EXPECT_FALSE(menu());
    // A place isn't offered what it already is, and a bye has no name to override.
    EXPECT_EQ(open_menu(2).join(','), "replace,set as wildcard,set as qualifier,cancel");
    choose_in_menu("set as wildcard");
    EXPECT_EQ(at(2).seeding, "wc");
    EXPECT_EQ(open_menu(2).join(','), "replace,set as bye,set as qualifier,cancel");
    QTest::keyClick(menu(), Qt::Key_Escape);

    // One click decides the match of places 5 and 6, so both of them refuse the menu, each with
    // its own message.
    press(view()->name_place(5));
    EXPECT_TRUE(open_menu(5).isEmpty());
    EXPECT_TRUE(open_menu(6).isEmpty());
    EXPECT_EQ(messages.take(), QStringList({decided, decided}));
}

TEST_F(FirstRoundClicks, TurnToAnotherPlaceWhileTheMenuIsOpen)
{
    show_singles();
    const auto press_beside_menu = [&](int place, Qt::MouseButton button) {
        // Sent to the top-level window in its own coordinates, as real input arrives, so that Qt
        // deals with the open menu first. A click on the view widget itself would bypass that.
        const QPoint position = view()->mapTo(window->window(), view()->name_place(place).center());
        QTest::mouseClick(window->window()->windowHandle(), button, {}, position);
        QCoreApplication::processEvents();
    };
    open_menu(5);
    press_beside_menu(7, Qt::LeftButton); // no result
    EXPECT_FALSE(menu());
    // The winner of places 7 and 8 goes to place 4 of round 2. It is still open, so the left click
    // closed the menu and did nothing else.
    EXPECT_TRUE(view()->sheet().side(2, 4).is_open());
    open_menu(5);
    press_beside_menu(7, Qt::RightButton);
    ASSERT_TRUE(menu());
    choose_in_menu("set as qualifier");
    EXPECT_EQ(at(7).name, "qualifier");
}

TEST_F(FirstRoundClicks, ReplaceByAReserve)
{
    show_singles();
    QSignalSpy announced(&program().changes, &Changes::entries_changed);
    // The first event has eid 1. A reserve with a blank name is left out of the dialog's list,
    // though it remains in the table.
    tournament.add_entry(1, " ", true);
    tournament.add_entry(1, " gus day", true); // who is in the draw
    when_window_opens([&](QWidget *dialog) {
        auto *list = find<LineList>(dialog, "List1");
        EXPECT_EQ(list->texts(), QStringList({"Zir Kim", " gus day"}));
        EXPECT_EQ(find<QLabel>(dialog, "Label1")->text(), "Ann Lee");
        // No line is chosen yet, so this does nothing: the single message taken below comes from
        // the second click.
        click(dialog, "Command4");
        click_line(list, 1);
        click(dialog, "Command4");
        EXPECT_EQ(messages.take(), QStringList(" gus dayplayer already in draw"));
        double_click_line(list, 0);
        EXPECT_FALSE(dialog->isVisible());
    });
    choose_in_menu(1, "replace");
    EXPECT_EQ(at(1).name, "Zir Kim");
    // The seeding stays with the place and doesn't leave with Ann Lee, who becomes a reserve in
    // exchange. The stored name shows that the change is saved at once.
    EXPECT_EQ(at(1).seeding, "1");
    EXPECT_EQ(stored("mtttt", 1), "Zir Kim");
    EXPECT_EQ(reserves(), " ,  gus day, Ann Lee");
    EXPECT_EQ(announced.count(), 1);
}

TEST_F(FirstRoundClicks, WaitForUnsavedWork)
{
    show_singles();
    choose(find<CommandMenu>(window, "Combo1"), "refresh");
    press(view()->name_place(5)); // a result that isn't saved
    // The first answer leaves the place and the result as they were and keeps the menu open, so
    // the same item can be chosen again. The second saves the result before the place is changed.
    messages.answers = {QMessageBox::No, QMessageBox::Yes};
    choose_in_menu(1, "set as bye");
    EXPECT_EQ(messages.take(), QStringList("save changes?"));
    EXPECT_EQ(at(1).name, "Ann Lee");
    ASSERT_TRUE(menu());
    choose_in_menu("set as bye");
    EXPECT_EQ(messages.take(), QStringList("save changes?"));
    EXPECT_NE(stored("mwttt", 5), "");
    EXPECT_EQ(at(1).name, "bye");          // beside another one
    choose_in_menu(1, "set as qualifier"); // without another question
    EXPECT_EQ(messages.take(), QStringList());
    EXPECT_EQ(at(1).name, "qualifier");
    // Ann Lee joined the reserves when the bye took her place; turning that bye into a qualifier
    // adds nobody.
    EXPECT_EQ(reserves(), "Ann Lee, Zir Kim");

    // With this setting the draw just made is saved without a question before the place changes.
    // The answer below is meant for doing the draw over an existing one.
    program().config.set("draw.isaveasugo", "1");
    messages.answers = {QMessageBox::Yes};
    choose(find<CommandMenu>(window, "Combo1"), "do draw");
    messages.take();
    choose_in_menu(1, "set as wildcard"); // saves the new draw
    EXPECT_EQ(messages.take(), QStringList());
    EXPECT_EQ(stored("mtttt", 1), "wildcard");
}

TEST_F(FirstRoundClicks, OverideShortNames)
{
    show_singles();
    when_window_opens([&](QWidget *dialog) {
        EXPECT_EQ(dialog->windowTitle(), "Ann Lee");
        auto *first_round = find<TextBox>(dialog, "Text1");
        // This name is taken by the bye at place 2, but the refusal comes last: illegal characters
        // and missing names are reported before it.
        type(first_round, "bye");
        type(find<TextBox>(dialog, "text2"), "A&L");
        click(dialog, "Command1");
        EXPECT_EQ(messages.take(), QStringList("illegal character \"&\""));
        type(find<TextBox>(dialog, "text2"), "");
        click(dialog, "Command1");
        // The focus moves to the box at fault, here the sub round one.
        EXPECT_EQ(dialog->focusWidget()->objectName(), "text2");
        type(find<TextBox>(dialog, "text2"), "Lee");
        click(dialog, "Command1");
        EXPECT_EQ(messages.take(), QStringList({"sub round handle required",
                                                "bye already in use as a player/team name at position 2"}));
        // A leading blank is accepted and stored as typed.
        type(first_round, " Annie");
        QTest::keyClick(first_round, Qt::Key_Return);
        EXPECT_FALSE(dialog->isVisible());
    });
    choose_in_menu(1, "overide name");
    EXPECT_EQ(stored("mtfrn||','||mttag", 1), " Annie,Lee");

    // The doubled quotes are SQL's way to write one apostrophe. The dialog below changes the other
    // name alone, and A.O'Lee must come through the saving unharmed.
    db.run("update schedule set mtfrn='A.O''Lee', imtfrn='A.O''Lee' where mt='1.1'");
    choose(find<CommandMenu>(window, "Combo1"), "refresh");
    when_window_opens([](QWidget *dialog) {
        type(find<TextBox>(dialog, "text2"), "Ann");
        click(dialog, "Command1");
    });
    choose_in_menu(1, "overide name");
    EXPECT_EQ(stored("mtfrn||','||mttag", 1), "A.O'Lee,Ann");
}

TEST_F(FirstRoundClicks, ChangeCountryAndSeed)
{
    show_singles();
    program().change_setting("draw.icc", "1");
    const auto country = [&](const QString &code) {
        when_window_opens([&](QWidget *dialog) {
            type(find<TextBox>(dialog, "Text1"), code);
            click(dialog, "Command2");
        });
        press(SheetPart::Country, 1);
    };
    country("ger");
    // Entering the country that is already there doesn't mark the match as changed.
    EXPECT_EQ(stored("changed", 1), "0");
    country("f/r");
    EXPECT_EQ(messages.take(), QStringList("illegal character \"/\""));
    country(" fr ");
    EXPECT_EQ(at(1).country, "fr");
    // The new country is trimmed and stored beside the old one, which keeps its column. The
    // seeding below is treated the same way.
    EXPECT_EQ(stored("mt_country||','||imt_country", 1), "ger,fr");

    when_window_opens([&](QWidget *dialog) {
        type(find<TextBox>(dialog, "Text1"), "'01");
        QTest::keyClick(find<TextBox>(dialog, "Text1"), Qt::Key_Return);
    });
    press(SheetPart::Seed, 1);
    // The apostrophe is dropped, but the zero stays, since a seeding is text and not a number.
    EXPECT_EQ(stored("mtseeding||','||imtseeding", 1), "1,01");
    when_window_opens([](QWidget *dialog) { click_line(find<LineList>(dialog, "List1"), 2); });
    press(SheetPart::Seed, 2);
    EXPECT_EQ(at(2).seeding, "ll");

    choose(find<CommandMenu>(window, "Combo1"), "rollback to last save");
    // The columns left alone above supply the values again: "ger" and "1" for place 1, and nothing
    // for the bye at place 2.
    EXPECT_EQ(at(1).country + at(1).seeding + at(2).seeding, "ger1");

    // Deciding the match by a click on place 5 also locks the seed and country of place 6, even
    // before the result is saved.
    press(view()->name_place(5));
    press(SheetPart::Seed, 6);
    press(SheetPart::Country, 6);
    EXPECT_EQ(messages.take(),
              QStringList({"cannot overide seeding when player has already played a match",
                           "cannot overide country when player has already played a match"}));
}

TEST_F(FirstRoundClicks, ChangeTheCountriesOfPairs)
{
    program().config.set("draw.icc", "1");
    show_draw({"Ann Lee/Bob Orr", "Cid Fox/Dan Ray", "Eva Poe/Fay Kay"}, "Zir Kim/Jo Day", "doubles");
    // Both columns are set, the original and its override, and the sheet shows them after a
    // refresh. The dialog splits the text at the slash, so changing the second box turns ENG/FRA
    // into ENG/ESP.
    db.run("update schedule set mt_country='ENG/FRA', imt_country='ENG/FRA' where mt='1.1'");
    choose(find<CommandMenu>(window, "Combo1"), "refresh");
    const SheetLayout layout(4, true, title_heights({program().tournament_name, "open"}, 4));
    when_window_opens([&](QWidget *dialog) {
        EXPECT_EQ(find<TextBox>(dialog, "Text1")->text(), "ENG");
        type(find<TextBox>(dialog, "text2"), "ESP");
        click(dialog, "Command2");
    });
    press(in_pixels(layout.country(1)));
    EXPECT_EQ(at(1).country, "ENG/ESP");
    press(in_pixels(layout.country(2)));
    EXPECT_EQ(messages.take(), QStringList("cannot overide bye (country) in doubles"));
}

TEST_F(FirstRoundClicks, ShowThePlayerOfAPosition)
{
    show_singles();
    int opened = 0;
    when_window_opens([&](QWidget *dialog) {
        ++opened;
        EXPECT_EQ(find<LineList>(dialog, "List1")->texts(), QStringList("Ann Lee"));
    });
    press(SheetPart::Position, 1);
    // Place 2 is a bye without a player to show, so the count stays at 1.
    press(SheetPart::Position, 2);
    EXPECT_EQ(opened, 1);
}

TEST_F(FirstRoundClicks, SearchTheDraw)
{
    shell().ishow(Feature::Draw);
    QStringList names{"John Smith"};
    // Together with John Smith this makes 64 names, which fill the draw without byes.
    for (int number = 1; number < 64; ++number)
        names += QString("Ann Lee%1").arg(number);
    show_draw(names, "Zir Smith");
    int place = 64;
    // Looks for the lowest place on the sheet that holds an Ann, so that showing it requires
    // scrolling.
    while (!at(place).name.startsWith("Ann"))
        --place;
    auto *bar = window->findChild<QScrollArea *>()->verticalScrollBar();
    when_window_opens([&](QWidget *dialog) {
        auto *text = find<TextBox>(dialog, "Text1");
        auto *found = find<LineList>(dialog, "List1");
        type(text, "a\"b");
        click(dialog, "Command1");
        EXPECT_EQ(messages.take(), QStringList("illegal character \"\"\""));
        type(text, " SMITH");
        QTest::keyClick(text, Qt::Key_Return);
        // The search ignores case and outer blanks and finds parts of names. Zir Smith is missing
        // from the result because a reserve isn't in the draw.
        EXPECT_EQ(found->texts(), QStringList("1 John Smith"));
        type(text, at(place).name);
        click(dialog, "Command1");
        // The count may be above 1, as "Ann Lee1" is also part of "Ann Lee10". The line is
        // therefore looked up by its place and not assumed to be the first.
        EXPECT_EQ(find<QLabel>(dialog, "Label3")->text(), QString::number(found->count()));
        click_line(found, found->line_of(place));
        EXPECT_GT(bar->value(), 0);
    });
    choose(find<CommandMenu>(window, "Combo3"), "search");
    EXPECT_EQ(view()->visibleRegion().boundingRect().contains(view()->name_place(place)), true);
}

TEST_F(FirstRoundClicks, EndWhereAnotherComputerHasDeletedTheDraw)
{
    show_singles();
    press(view()->name_place(7)); // a result that isn't saved yet
    open_menu(3);
    // Deletes the draw behind the window's back while the menu is open, so the window finds out
    // when the item is chosen. It must then report the lost result and close the menu.
    delete_draw(db, 1);
    choose_in_menu("set as qualifier");
    EXPECT_TRUE(messages.take().join('|').startsWith("results typed here since the last save are gone"));
    EXPECT_FALSE(menu());
}

} // namespace
