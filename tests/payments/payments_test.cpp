#include "payments/payments.h"

#include "payments/bills.h"
#include "payments/fees.h"
#include "platform/text_files.h"
#include "register.h"
#include "support/clock.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/printer.h"
#include "support/shell.h"

#include <QClipboard>

namespace {

struct PaymentsPage : testing::Test, TestShell {
    PdfPrinter printer;
    ScriptedFileDialogs files;
    Entries entries{*this};
    // Ann's partner in the mixed doubles. That entry is a reserve, so Cem gets a bill only under
    // criterion 2.
    qint64 cem = add_player("Cem", "Lee");
    FeatureWindow *page;
    LineList *list;
    TextBox *amount;

    PaymentsPage() : TestShell(register_all_windows)
    {
        running.ishow(Feature::Payments);
        page = running.window(Feature::Payments);
        list = find<LineList>(page, "List1");
        amount = find<TextBox>(page, "Text3");
        compile_bills(db, 1);
        // Loads the list again, since the bills were compiled behind the window's back after it
        // had opened.
        click(page, "Command4");
    }

    // Compiles by a criterion; answers what is said then.
    QStringList compile(int criterion)
    {
        // Has to be set up before the click, which opens the dialog and waits for its end.
        when_window_opens([criterion](QWidget *dialog) {
            click_line(find<LineList>(dialog, "List1"), criterion);
            QTest::keyClick(dialog, Qt::Key_Return);
        });
        click(page, "Command5");
        return messages.take();
    }
    QString text(const char *label) { return find<QLabel>(page, label)->text(); }
    QString statement() { return find<TextArea>(page, "Text2")->value(); }
    QStringList save(const QString &typed)
    {
        type(amount, typed);
        QTest::keyClick(amount, Qt::Key_Return);
        return messages.take();
    }
    // Sends one real press and two automatic repeats with no release between them, as a keyboard
    // does while a key is held.
    static void hold_down(QWidget *control, Qt::Key key)
    {
        control->setFocus();
        for (const bool repeated : {false, true, true})
            QTest::simulateEvent(control, true, key, {}, "\r", repeated);
    }
};

} // namespace

TEST_F(PaymentsPage, CompilesTheBillsByTheChosenCriterion)
{
    EXPECT_EQ(compile(2), QStringList("ok"));
    // Criterion 2 counts the reserve entry too: Ann gets 8 more and Cem appears with 8, which
    // makes 48.5 in all.
    EXPECT_EQ(list->texts(),
              QStringList({"30.5\t0\t30.5\tob\tAnn Fox", "10\t0\t10\tob\tBea Hall", "8\t0\t8\tob\tCem Lee"}));
    EXPECT_EQ(text("Label1"), "is entered into the event");
    EXPECT_EQ(text("total"), "3");
    EXPECT_EQ(find<TextArea>(page, "Text1")->value(),
              "total bill=48.5\r\ntotal paid by players=0\r\ntotal players must pay=48.5\r\n"
              "currency not specified");

    db.run("update events set drawdone=0");
    EXPECT_EQ(compile(0), QStringList("no players meet compile criteria of in draw (draw done)"));
    EXPECT_EQ(list->count(), 0);
    // The criterion is remembered even though nobody met it.
    EXPECT_EQ(program().config.text("payments.opt"), "0");
}

TEST_F(PaymentsPage, RecordsPaymentsAlikeWithAndWithoutFullRefresh)
{
    compile(2);
    // The second round switches off the full refresh, where a booking must change the shown lines
    // by itself. Both rounds have to end with the same list.
    for (const bool held : {false, true}) {
        if (held)
            click(page, "Label27");
        click_line(list, 0);
        click_line(list, 1, Qt::ControlModifier);
        // Nothing has been paid yet, so this asks no question, but it does end the selection. The
        // Return after it finds nobody.
        QTest::keyClick(list, Qt::Key_Backspace);
        QTest::keyClick(list, Qt::Key_Return);
        EXPECT_EQ(messages.take(), QStringList("select players")); // none is selected any more
        click_line(list, 0);
        click(page, "Command1");
        click_line(list, 1);
        EXPECT_EQ(save("5"), QStringList());
        // Amounts add up: 5 and 6 make 11 on a bill of 10.
        EXPECT_EQ(save("6"), QStringList());
        EXPECT_TRUE(statement().contains("amount player has overpaid=1 "));
        EXPECT_EQ(text("Label5"), "amount player has overpaid");

        const QStringList shown = {"30.5\t30.5\t0\tpif\tAnn Fox", "10\t11\t-1\top\tBea Hall",
                                   "8\t0\t8\tob\tCem Lee"};
        EXPECT_EQ(list->texts(), shown);
        EXPECT_EQ(text("neg"), held ? "0" : "1");
        // Reading everything anew must give the very lines that the bookings left on the screen.
        click(page, "Command4");
        EXPECT_EQ(list->texts(), shown);
        // Puts both rounds on the same footing. The comma ties the reset and the compilation to
        // this one condition.
        if (!held)
            db.run("update players set amount_player_has_paid=0"), compile(2);
    }
}

TEST_F(PaymentsPage, BooksAnAmountOnThePlayerWhoseStatementIsShown)
{
    EXPECT_EQ(save("5"), QStringList("select player account"));
    click_line(list, 1);
    // Selects all lines. With more than one player selected no statement is shown, and so there is
    // no account to book on.
    click(page, "star");
    EXPECT_EQ(statement(), "");
    EXPECT_EQ(save("5"), QStringList("select player account"));

    click_line(list, 1);
    // Rounded to three decimals before booking, so that the box, the label and the sum agree.
    // Taking back 12.347 would then leave -0.001 and is refused, while 12.346 is accepted.
    EXPECT_EQ(save("12.3456"), QStringList());
    EXPECT_EQ(amount->value(), "12.346");
    EXPECT_EQ(text("Label17"), "12.346");
    EXPECT_EQ(save("-12.347"), QStringList("cannot have less than zero amount paid?"));
    EXPECT_EQ(save("1-"), QStringList("invalid double value,negative sign must be first character"));
    EXPECT_EQ(save("-12.346"), QStringList());
    // A blank amount counts as 0 and brings no message.
    EXPECT_EQ(save(" "), QStringList());
    EXPECT_EQ(amount->value(), "0");
    EXPECT_EQ(text("Label17"), "0");
}

TEST_F(PaymentsPage, GivesMoneyBackToWhoeverWithdrew)
{
    click_line(list, 1);
    save("10");
    db.run("delete from evententries where eid=7");
    compile(1);
    click_line(list, 1);
    // Paying in full leaves an overpaid player alone; it must not take the 10 away.
    click(page, "Command1");
    EXPECT_EQ(list->text(1), "0\t10\t-10\top\tBea Hall");
    click_line(list, 1);
    // With neither a bill nor a payment she leaves the list, but her statement stays open. That is
    // why the next amount can still be booked on her and brings her back.
    save("-10");
    EXPECT_EQ(list->count(), 1);
    save("3"); // she got too much
    EXPECT_EQ(list->text(1), "0\t3\t-3\top\tBea Hall");
    save("-3");
    click(page, "Label27"); // no refresh: she stays out of the list
    // Without a refresh her line doesn't return, yet the amount must be booked all the same.
    EXPECT_EQ(save("2"), QStringList());
    EXPECT_EQ(text("Label17"), "2");
}

TEST_F(PaymentsPage, KeepsAnAmountUntilItsPlayerIsChosen)
{
    EXPECT_EQ(save("12.5"), QStringList("select player account"));
    click_line(list, 0);
    // Books the amount that was refused above; it is still in the box.
    click(page, "Command2");
    EXPECT_EQ(text("Label17"), "12.5");
    // The double click must select the whole number, decimals included, so that 3 replaces it:
    // 12.5 + 3 = 15.5. If only "12" were selected, 3.5 would be booked.
    QTest::mouseDClick(amount, Qt::LeftButton, {}, {6, amount->height() / 2});
    QTest::keyClicks(amount, "3");
    QTest::keyClick(amount, Qt::Key_Return);
    EXPECT_EQ(text("Label17"), "15.5");
}

TEST_F(PaymentsPage, BooksTheNextAmountTypedAfterAClickOnSave)
{
    click_line(list, 1);
    type(amount, "3");
    QWidget *save_button = find<QPushButton>(page, "Command2");
    save_button->setFocus();
    QTest::mouseClick(save_button, Qt::LeftButton);
    // Goes to whatever has the focus: after the click that must be the amount box, with the old 3
    // ready to be replaced. The result is 3 + 7 = 10 and not 3 + 37.
    QTest::keyClicks(page->window()->focusWidget(), "7");
    QTest::keyClick(page->window()->focusWidget(), Qt::Key_Return);
    EXPECT_EQ(text("Label17"), "10");
}

TEST_F(PaymentsPage, TakesAnAmountTypedRightAfterTheClickOnAPlayer)
{
    const auto type_on = [this](const QString &typed, Qt::KeyboardModifiers keys) {
        // Asks for the focus again at each key, because the first character typed in the list may
        // move it to the amount box.
        for (const QChar character : typed)
            QTest::keyClick(page->window()->focusWidget(), character.toLatin1(), keys);
        QTest::keyClick(page->window()->focusWidget(), Qt::Key_Return);
    };
    const auto click_into = [this](int line) {
        list->setFocus();
        click_line(list, line);
    };
    click_into(0);
    type_on("10", {});
    click_into(0);
    type_on("-.5", Qt::KeypadModifier);
    // 10 and then -0.5 from the number pad leave 9.5 paid and 13 owed.
    EXPECT_EQ(list->texts(), QStringList({"22.5\t9.5\t13\tob\tAnn Fox", "10\t0\t10\tob\tBea Hall"}));
}

TEST_F(PaymentsPage, BooksOnlyOnThePlayerWhoseNameWasTyped)
{
    // Letters typed in the list look for a player by the start of the name, digits begin an
    // amount, and Return books it. Return right after a name pays that player's bill in full. A
    // name that isn't found must leave nobody selected, so that neither Return nor an amount falls
    // on the player chosen before.
    const struct {
        const char *typed;
        double ann, bea;
        QStringList said;
    } cases[] = {
        {"bea h4\r", 0, 4, {}},
        {"bea hall 4\r", 0, 4, {}},
        {"bea\rann\r", 22.5, 10, {}},
        {"bae\r", 0, 0, {"select players"}},
        {"hall\r", 0, 0, {"select players"}}, // no name begins with it
        {"hall4\rbea4\r", 0, 4, {"select player account"}},
        {"o\r", 0, 0, {"select players"}}, // a state, "ob"
    };
    // A second player whose name begins with "Bea Hall"; the amounts must still go to the shorter
    // name.
    db.run("update players set player_bill=5, paid_state='ob' where pid=?", {add_player("Bea", "Hall-Moss")});
    click(page, "Command4");
    StoppedClock clock;
    for (const auto &[typed, ann, bea, said] : cases) {
        SCOPED_TRACE(typed);
        db.run("update players set amount_player_has_paid=0");
        // Long enough to begin a new name, while the 900 between two keys still joins them into
        // one.
        clock.advance(2000);
        list->setFocus();
        // Starts from Ann, so that a booking on the earlier selection would show in her amount.
        click_line(list, 0);
        for (const char *key = typed; *key; ++key) {
            clock.advance(900);
            QTest::keyClick(page->window()->focusWidget(), *key);
        }
        EXPECT_EQ(messages.take(), said);
        EXPECT_EQ(balance_of(db, entries.ann)->paid, ann);
        EXPECT_EQ(balance_of(db, entries.bea)->paid, bea);
    }
}

TEST_F(PaymentsPage, TakesAnAmountTypedAfterALookElsewhere)
{
    const auto search_for_bea = [this] {
        when_window_opens([](QWidget *dialog) {
            type(find<QWidget>(dialog, "search_string"), "Bea");
            click(dialog, "find_first");
        });
        choose(find<QComboBox>(page, "Combo1"), "search");
    };
    // Three ways to leave the list and come back: a search that finds Bea, her details, and
    // another window. The search must come first, as it selects the player on whom the later
    // rounds book.
    const std::function<void()> looks[] = {
        search_for_bea,
        [this] {
            when_window_opens([](QWidget *) {});
            choose(find<QComboBox>(page, "Combo1"), "player details");
        },
        [this] {
            running.ishow(Feature::Overview);
            running.ishow(Feature::Payments);
        },
    };
    for (const auto &look : looks) {
        look();
        QTest::keyClicks(page->window()->focusWidget(), "2");
        QTest::keyClick(page->window()->focusWidget(), Qt::Key_Return);
        for (const char *typed : {"5", "1"}) { // and a look before Enter, or before a better amount
            QTest::keyClicks(page->window()->focusWidget(), typed);
            look();
        }
        QTest::keyClick(page->window()->focusWidget(), Qt::Key_Return);
    }
    // Each of the three rounds books 2 and then 1, since the 1 typed after a look replaces the 5:
    // 3 × 3 = 9. Had they been joined, 51 would have been booked.
    EXPECT_EQ(list->texts(), QStringList({"22.5\t0\t22.5\tob\tAnn Fox", "10\t9\t1\tob\tBea Hall"}));
}

TEST_F(PaymentsPage, BooksNothingOnThePlayerBeforeASearchInVain)
{
    // Ann is selected before the search; finding nobody must end that, or the 5 would be booked on
    // her.
    click_line(list, 0);
    when_window_opens([](QWidget *dialog) {
        type(find<QWidget>(dialog, "search_string"), "nobody");
        click(dialog, "find_first");
    });
    choose(find<QComboBox>(page, "Combo1"), "search");
    QTest::keyClicks(page->window()->focusWidget(), "5");
    QTest::keyClick(page->window()->focusWidget(), Qt::Key_Return);
    EXPECT_EQ(messages.take(), QStringList("select player account"));
    EXPECT_FALSE(db.exists("select 1 from players where amount_player_has_paid<>0"));
}

TEST_F(PaymentsPage, AsksBeforeAmountsGo)
{
    const QStringList asked{"This will change 2 payments,continue?"};
    const QStringList named{"This will take away the 2.5 that Bea Hall has paid,continue?"};
    // Backspace takes payments away and Return pays the selected bills in full. Where two amounts
    // already paid would change, the question gives their number, and where Backspace takes a
    // single one it names the player. Nothing is asked if no payment exists or if the bills are
    // already paid, nor for Return with 0 and 3, which changes only one existing amount.
    const struct {
        double ann, bea;
        Qt::Key key;
        QStringList texts;
    } cases[] = {
        {0, 0, Qt::Key_Backspace, {}}, {0, 2.5, Qt::Key_Backspace, named}, {5, 3, Qt::Key_Backspace, asked},
        {5, 3, Qt::Key_Return, asked}, {0, 3, Qt::Key_Return, {}},         {22.5, 10, Qt::Key_Return, {}},
    };
    for (const auto &[ann, bea, key, texts] : cases) {
        SCOPED_TRACE(testing::Message() << ann << " " << bea << " " << key);
        db.run("update players set amount_player_has_paid=? where pid=?", {ann, entries.ann});
        db.run("update players set amount_player_has_paid=? where pid=?", {bea, entries.bea});
        const auto paid = [this] { return db.number("select sum(amount_player_has_paid) from players"); };
        const auto earlier = paid();
        click(page, "star");
        QTest::keyClick(list, key);
        EXPECT_EQ(messages.take(), texts);
        if (texts.isEmpty())
            continue;
        // The question starts on No, so a hasty Return can't lose amounts.
        EXPECT_EQ(messages.last_start, QMessageBox::No);
        EXPECT_EQ(paid(), earlier);
        messages.answers = {QMessageBox::Yes};
        // The refused question must leave both players selected, as the key is simply pressed
        // again.
        QTest::keyClick(list, key);
        // Both bills make 32.5, which is read here as the whole number 32.
        EXPECT_EQ(paid(), key == Qt::Key_Return ? 32 : 0);
        // Drops the question asked the second time, so that the next case starts without messages.
        messages.take();
    }

    // Leaves Bea's 10 as the only payment.
    db.run("update players set amount_player_has_paid=0 where pid<>?", {entries.bea});
    click(page, "star");
    click(page, "Command3"); // "snp" takes a single one without a question
    EXPECT_EQ(messages.take(), QStringList());
    EXPECT_FALSE(db.exists("select 1 from players where amount_player_has_paid<>0"));
}

TEST_F(PaymentsPage, KeepsItsTextsTrue)
{
    const auto totals = [this] { return find<TextArea>(page, "Text1")->value(); };
    // Only the list stands still in this mode; the totals and the statement must follow each
    // change.
    click(page, "Label27"); // no refresh of the list
    click_line(list, 1);
    save("4");
    EXPECT_TRUE(totals().contains("total paid by players=4\r\ntotal players must pay=28.5"));
    // Both players are in the doubles, so both stored bills are outdated at once.
    db.run("update events set fee=20 where eid=7");
    emit program().changes.entries_changed(7);
    EXPECT_TRUE(totals().contains("old bills=2,recompile"));
    EXPECT_TRUE(statement().contains("player bill is old,recompile"));
    compile(1);
    EXPECT_FALSE(totals().contains("old"));
    db.run("delete from evententries where eid=7");
    emit program().changes.events_changed();
    EXPECT_TRUE(totals().contains("old bills=2,recompile"));
}

TEST_F(PaymentsPage, TakesAKeyThatIsHeldDownOnce)
{
    click_line(list, 0);
    type(amount, "5");
    hold_down(amount, Qt::Key_Return);
    // One booking, not three, which would make 15.
    EXPECT_EQ(text("Label17"), "5");
    hold_down(list, Qt::Key_Return);
    // A repeat taken as a second Return would find no selection and say "select players".
    EXPECT_EQ(messages.take(), QStringList());
    EXPECT_TRUE(list->text(0).contains("pif"));
}

TEST_F(PaymentsPage, ListsNobodyWhoIsGone)
{
    click_line(list, 1);
    // Reloading the players must keep the selection and the statement, for one player and for two.
    emit program().changes.players_changed();
    EXPECT_TRUE(statement().startsWith("payment state for: Bea Hall\r\n"));
    click_line(list, 0, Qt::ControlModifier);
    emit program().changes.players_changed();
    EXPECT_EQ(list->selected_ids(), (std::vector<qint64>{entries.ann, entries.bea}));
    click_line(list, 1);
    db.run("delete from players where pid=?", {entries.bea});
    emit program().changes.players_changed();
    EXPECT_EQ(statement(), "");
    EXPECT_EQ(list->count(), 1);

    // Leaves Ann listed only because of the 1 paid. Taking it back removes her line while her
    // statement stays, the state needed for the last check.
    db.run("update players set player_bill=0, amount_player_has_paid=1 where pid=?", {entries.ann});
    click(page, "Command4");
    click_line(list, 0);
    save("-1");
    EXPECT_EQ(list->count(), 0);
    EXPECT_NE(statement(), "");
    db.run("delete from players");
    emit program().changes.players_changed();
    // The statement was open for a player who has since been deleted; the amount must be refused
    // and not booked on a missing row.
    EXPECT_EQ(save("5"), QStringList("select player account"));
}

TEST_F(PaymentsPage, KeepsWhatItHasWhenTheListCannotBeRead)
{
    // Makes the query fail. One message is expected, and the old lines and their count must stay
    // instead of an empty list.
    db.run("alter table players rename to hidden");
    click(page, "Command4");
    EXPECT_EQ(messages.take().size(), 1);
    EXPECT_EQ(list->count(), 2);
    EXPECT_EQ(text("total"), "2");
}

TEST_F(PaymentsPage, FiltersAndSortsAtTheNextLoading)
{
    // Switches off those who owe, but the list changes only when it is next loaded. The label goes
    // on counting both players even while they are hidden.
    click(page, "ob");
    EXPECT_EQ(list->count(), 2);
    click(page, "Command4");
    EXPECT_EQ(list->count(), 0);
    EXPECT_EQ(text("ob"), "2");
    EXPECT_EQ(find<TextArea>(page, "Text1")->value(), "");
    click(page, "ob");
    // Reverses the order and reloads at once, which also brings the two players back. Sorting by
    // bill then puts 22.5 before 10, as the reversal still holds.
    click(page, "Check1");
    EXPECT_EQ(ids_of(list), (std::vector<qint64>{entries.bea, entries.ann}));
    choose(find<QComboBox>(page, "Combo2"), "sort by bill");
    EXPECT_EQ(ids_of(list), (std::vector<qint64>{entries.ann, entries.bea}));
}

TEST_F(PaymentsPage, SavesAndPrintsWhatItShows)
{
    program().config.set("on_file_save", "0");
    auto *menu = find<QComboBox>(page, "Combo1");
    // With no bills the report is empty, so the message must come before any file dialog opens.
    db.run("update players set player_bill=0");
    choose(menu, "make payments file");
    EXPECT_EQ(messages.take(), QStringList("no players in any draw"));
    EXPECT_EQ(files.titles, QStringList());

    compile_bills(db, 1);
    // Used up in this order by the three savings below: one that fails, the report and the list.
    files.paths = {folder.path() + "/no such folder/report.txt", folder.path() + "/report.txt",
                   folder.path() + "/list.txt"};
    choose(menu, "make payments file");
    EXPECT_EQ(messages.take(), QStringList("cannot write " + folder.path() + "/no such folder/report.txt"));
    choose(menu, "make payments file");
    EXPECT_EQ(messages.take(), QStringList("ok"));
    EXPECT_TRUE(read_text(folder.path() + "/report.txt")->startsWith("\r\npayment state for: Ann Fox\r\n"));

    auto *output = find<QComboBox>(page, "Combo20");
    choose(output, "save to file");
    EXPECT_EQ(files.offered_names.last(), "payments.txt");
    EXPECT_EQ(*read_text(folder.path() + "/list.txt"),
              "payments\r\nbill\tpaid\tnotpaid\tstate\tplayer\r\n"
              "22.5\t0\t22.5\tob\tAnn Fox\r\n10\t0\t10\tob\tBea Hall\r\n");

    choose(output, "print(p)");
    EXPECT_TRUE(printer.text(0).contains("notpaid"));
    // Command7 prints the statement, so a player has to be selected first.
    click_line(list, 0);
    click(page, "Command7");
    EXPECT_TRUE(printer.text(1).contains("(3)Open singles (12.5)<"));
    click(page, "Command11");
    EXPECT_TRUE(QApplication::clipboard()->text().startsWith("total bill=32.5"));
}
