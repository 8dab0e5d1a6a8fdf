/*
 * Follows players' bills from the entries, through compilation, to the lines, statements, reports
 * and totals that show them. compile_bills stores each bill by a criterion: 0 counts entries in
 * drawn events, 1 those that aren't reserves, 2 all of them. Payments are added to the player
 * separately, so a bill stays as it was until the next compilation, while statements and reports
 * compare it with the current entries and fees. The tests start from the entries in fees.h, and a
 * test that changes entries or fees must compile again before it expects new sums.
 */
#include "payments/bills.h"

#include "core/clear_data.h"
#include "core/numbers.h"
#include "payments/accounts.h"
#include "payments/fees.h"
#include "payments/payments_list.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

// The entries are filled in through the TestTournament base, which is complete before this member
// is built.
struct Bills : testing::Test, TestTournament {
    Entries entries{*this};

    // Gives the bill, the amount paid, the difference, the state and the name, parted by tabs. The
    // states seen here are "pif" for nothing owed, "ob" for money owed and "op" for too much paid.
    // The player must exist, as the balance is used unchecked.
    QString line(qint64 pid) { return payment_line(*balance_of(db, pid)).text; }
    QStringList statement(qint64 pid, qint64 criterion)
    {
        return account_statement(db, *balance_of(db, pid), criterion);
    }
};

TEST_F(Bills, hold_the_fees_of_the_entries_that_meet_the_criterion)
{
    // She has no entry, only the surname of Cem Lee, the partner in the mixed doubles. Her bill
    // must stay 0 even when criterion 2 counts that entry.
    const qint64 lee = add_player("Joann  ", "Lee");
    db.run("update players set amount_player_has_paid=3 where pid=?", {lee});
    // Indexed by criterion: 12.5 for the singles, plus 10 for the doubles, plus 8 for the mixed
    // doubles where she is a reserve.
    const QStringList anns = {"12.5\t0\t12.5\tob\tAnn Fox", "22.5\t0\t22.5\tob\tAnn Fox",
                              "30.5\t0\t30.5\tob\tAnn Fox"};
    for (const int criterion : {0, 1, 2}) {
        EXPECT_TRUE(compile_bills(db, criterion));
        EXPECT_EQ(line(entries.ann), anns[criterion]);
        EXPECT_EQ(line(entries.bea), criterion == 0 ? "0\t0\t0\tpif\tBea Hall" : "10\t0\t10\tob\tBea Hall");
        // Criterion 0 counts one of her events, 1 counts two and 2 counts three.
        EXPECT_EQ(db.number("select numevents from players where pid=?", {entries.ann}), criterion + 1);
        EXPECT_TRUE(line(lee).startsWith("0\t3\t-3\top\t"));
    }
}

TEST_F(Bills, are_those_of_one_of_two_with_the_same_name_where_the_entry_tells)
{
    const qint64 other = add_player("Ann", "Fox");
    // Only the singles entry now says which Ann Fox it means. The doubles entry still goes by name
    // alone and is billed to both: 10 for one, 12.5 + 10 = 22.5 for the other.
    db.run("update evententries set pid=? where eid=3", {other});
    compile_bills(db, 1);
    EXPECT_EQ(line(entries.ann), "10\t0\t10\tob\tAnn Fox");
    EXPECT_TRUE(line(other).startsWith("22.5\t"));
    EXPECT_FALSE(statement(entries.ann, 1).contains("(3)Open singles (12.5)<"));
    EXPECT_TRUE(statement(other, 1).contains("(3)Open singles (12.5)<"));
    // An id whose player doesn't bear the name in the entry is disregarded. The name decides
    // again, and both get the full 22.5.
    db.run("update evententries set pid=? where eid=3", {entries.bea}); // who has another name
    compile_bills(db, 1);
    EXPECT_TRUE(line(entries.ann).startsWith("22.5\t"));
    EXPECT_TRUE(line(other).startsWith("22.5\t"));
}

TEST_F(Bills, are_all_0_when_no_entry_meets_the_criterion)
{
    // Fills the bills first, so that the zeros below show that a compilation without any match
    // still clears old sums, although it returns false.
    compile_bills(db, 2);
    db.run("update events set drawdone=0");
    EXPECT_FALSE(compile_bills(db, 0));
    EXPECT_EQ(line(entries.ann), "0\t0\t0\tpif\tAnn Fox");
}

TEST_F(Bills, are_paid_to_the_third_decimal)
{
    // Ann's bill is 10.1 + 20.2, a sum that binary fractions can't hold exactly. Paying 30.3 must
    // still leave a plain 0 and the state "pif".
    db.run("update events set fee=case eid when 3 then 10.1 else 20.2 end");
    compile_bills(db, 1);
    EXPECT_TRUE(add_payment(db, entries.ann, 30.3));
    EXPECT_EQ(line(entries.ann), "30.3\t30.3\t0\tpif\tAnn Fox");
    // Would leave -0.001 paid. One thousandth below zero is enough to be refused, while taking
    // back exactly 30.3 is allowed.
    EXPECT_FALSE(add_payment(db, entries.ann, -30.301));
    EXPECT_TRUE(add_payment(db, entries.ann, -30.3));
    EXPECT_EQ(line(entries.ann), "30.3\t0\t30.3\tob\tAnn Fox");
    EXPECT_TRUE(add_payment(db, entries.ann, 31));
    EXPECT_EQ(line(entries.ann), "30.3\t31\t-0.7\top\tAnn Fox");
}

TEST_F(Bills, are_explained_by_the_statement)
{
    compile_bills(db, 1);
    add_payment(db, entries.ann, 25);
    db.run("update tournament set currencycode='EUR'");
    // The mixed doubles are listed without "<" because a reserve entry doesn't count under
    // criterion 1: three events, two of them billed. 25 paid on 22.5 gives the 2.5 overpaid.
    EXPECT_EQ(statement(entries.ann, 1),
              QStringList({"payment state for: Ann Fox", "", "events", "(3)Open singles (12.5)<",
                           "(7)Open doubles (10)<", "(9)Mixed doubles (8)", "", "total player events=3",
                           "total events contributing to player bill=2", "player bill=22.5 ",
                           "amount player has paid=25 ", "amount player has overpaid=2.5 ", "",
                           "payment criteria=is a player (non-reserve,draw not done/draw done)",
                           "< means event is contributing to players bill", "currency=EUR"}));
    EXPECT_TRUE(statement(entries.bea, 1).contains("amount player must pay=10 "));
}

TEST_F(Bills, say_where_compiling_them_anew_gives_other_sums)
{
    // Gathers the warnings from Ann's statement, Bea's statement and the report, in this order.
    // One outdated bill therefore shows up twice, followed by the report's count.
    const auto notices = [this] {
        const QString notice = ",recompile";
        return (statement(entries.ann, 1) + statement(entries.bea, 1) + payments_report(db, 1))
            .filter(notice)
            .replaceInStrings(notice, "");
    };
    compile_bills(db, 1);
    add_payment(db, entries.ann, 25);
    db.run("update events set fee=9 where eid=9"); // she is only a reserve there
    EXPECT_EQ(notices(), QStringList());

    const QString bill = "player bill is old";
    // Ann's stored 22.5 would now be 13 + 10 = 23; Bea isn't in the singles.
    db.run("update events set fee=13 where eid=3");
    EXPECT_EQ(notices(), QStringList({bill, bill, "old bills=1"}));
    // Takes 10 from both players. Bea has no entry left, but must still be reported, as her stored
    // bill of 10 is now wrong.
    db.run("delete from evententries where eid=7");
    EXPECT_EQ(notices(), QStringList({bill, bill, bill, bill, "old bills=2"}));
    compile_bills(db, 1);
    EXPECT_EQ(notices(), QStringList());
}

TEST_F(Bills, are_reported_with_the_players_of_all_matches)
{
    EXPECT_EQ(payments_report(db, 1), QStringList());
    compile_bills(db, 1);
    // Her name contains "ann Fox". Ann's events must stay at three when Joann enters the doubles,
    // which shows that names are compared whole.
    add_player("Joann", "Foxworth");
    // Ann is named twice, once with a blank and in small letters, and must be reported once.
    // "Nobody Known" and "bye" are no players and must not appear; Bea appears although no match
    // names her.
    db.run("insert into schedule (sid, p1, p2, p3) values (1, ' ann fox', 'Nobody Known', 'bye'),"
           " (2, 'Ann Fox', '', 'Joann Foxworth')");
    add_payment(db, entries.ann, 22.5);
    // Entered after the compilation, so her stored bill is outdated and is the one counted in "old
    // bills=1".
    entries.add_entry(7, "Joann Foxworth", {}, {});

    const QString hyphens = "---------------------------------------------";
    EXPECT_EQ(payments_report(db, 1),
              QStringList({"",
                           "payment state for: Ann Fox",
                           "",
                           "(3)Open singles (12.5)<",
                           "(7)Open doubles (10)<",
                           "(9)Mixed doubles (8)",
                           "",
                           "total player events=3",
                           "total events contributing to player bill=2",
                           "player bill=22.5 ",
                           "amount player has paid=22.5 ",
                           "amount player must pay=0 ",
                           hyphens,
                           "",
                           "payment state for: Bea Hall",
                           "",
                           "(7)Open doubles (10)<",
                           "",
                           "total player events=1",
                           "total events contributing to player bill=1",
                           "player bill=10 ",
                           "amount player has paid=0 ",
                           "amount player must pay=10 ",
                           hyphens,
                           "",
                           "payment state for: Joann Foxworth",
                           "",
                           "(7)Open doubles (0)<",
                           "",
                           "total player events=1",
                           "total events contributing to player bill=1",
                           "player bill=0 ",
                           "player bill is old,recompile",
                           "amount player has paid=0 ",
                           "amount player must pay=0 ",
                           hyphens,
                           "number of players who have over paid: 0 players",
                           "number of players paid in full: 1 players", // Joann came after the compilation
                           "number of players with outstanding balance: 1 players",
                           "#total number of players : 3 players",
                           "",
                           "total bill=32.5",
                           "total amount paid by players=22.5",
                           "total amount players must pay=10",
                           "old bills=1,recompile",
                           "",
                           " payment criteria=is a player (non-reserve,draw not done/draw done)",
                           "< means event is contributing to players bill",
                           "currency not specified"}));
}

TEST_F(Bills, keep_the_till_right_over_two_years)
{
    const QString paid_for_nothing = "0\t10\t-10\top\tBea Hall";
    struct Step {
        const char *what;
        std::function<void()> happens;
        QStringList listed;
    };
    // Each step builds on the state left by the one before, so they can't be reordered or run
    // singly. listed is what the list shows after the step and a new compilation. A player with a
    // bill of 0 stays listed while money is still held for them: Bea's 10 remains until the
    // payments are cleared.
    const Step steps[] = {
        {"all pay",
         [&] {
             set_paid(db, {entries.ann, entries.bea}, Paid::InFull);
         },
         {"22.5\t22.5\t0\tpif\tAnn Fox", "10\t10\t0\tpif\tBea Hall"}},
        {"the doubles are cancelled",
         [&] { db.run("delete from evententries where eid=7"); },
         {"12.5\t22.5\t-10\top\tAnn Fox", paid_for_nothing}},
        {"Ann gets her money back",
         [&] { add_payment(db, entries.ann, -10); },
         {"12.5\t12.5\t0\tpif\tAnn Fox", paid_for_nothing}},
        {"all entries go",
         [&] { clear_tournament_data(db, {.entries = true}); },
         {"0\t12.5\t-12.5\top\tAnn Fox", paid_for_nothing}},
        {"the payments go, too", [&] { clear_tournament_data(db, {.payments = true}); }, {}},
        {"Bea enters again",
         [&] { entries.add_entry(3, "Bea Hall", {}, {}); },
         {"12.5\t0\t12.5\tob\tBea Hall"}},
    };
    compile_bills(db, 1);
    for (const Step &step : steps) {
        SCOPED_TRACE(step.what);
        step.happens();
        compile_bills(db, 1);
        const PaymentsList list = list_payments(db, {true, true, true});
        QStringList lines;
        for (const Line &line : list.lines)
            lines << line.text;
        EXPECT_EQ(lines, step.listed);

        const QStringList report = payments_report(db, 1);
        const BalanceTotals &totals = list.totals;
        // List and report get their figures by different calls, so after each step they must agree
        // on the number of players and on both sums.
        EXPECT_EQ(report.filter("payment state for").size(), totals.players);
        if (totals.players > 0) {
            EXPECT_EQ(report.filter("total amount").join(' '),
                      "total amount paid by players=" + number_text(totals.paid) +
                          " total amount players must pay=" + number_text(totals.must_pay));
        }
    }
}

TEST_F(Bills, are_listed_by_paid_state_and_counted_all)
{
    compile_bills(db, 1);
    add_payment(db, entries.ann, 23);
    // Cuts each line down to the first name: the text up to the first blank, then what follows its
    // last tab.
    const auto names = [this](const PaymentsChoice &choice) {
        QStringList all;
        for (const Line &line : list_payments(db, choice).lines)
            all += line.text.section(' ', 0, 0).section('\t', -1);
        return all.join(' ');
    };
    EXPECT_EQ(names({true, true, true}), "Ann Bea");
    // The fourth value picks the sort key and true as the fifth reverses it. By bill, key 0, Bea's
    // 10 comes before Ann's 22.5, and reversed it comes after.
    EXPECT_EQ(names({true, true, true, 0, true}), "Ann Bea");
    EXPECT_EQ(names({true, true, true, 2}), "Ann Bea");
    EXPECT_EQ(names({true, true, true, 0}), "Bea Ann");
    EXPECT_EQ(names({true, true, true, 3, true}), "Bea Ann");
    // The third switch is for the overpaid, here Ann with 23 paid on 22.5.
    EXPECT_EQ(names({true, true, false}), "Bea");
    EXPECT_EQ(names({false, false, true}), "Ann");

    // A player without a state belongs to none of the three switches and is listed only when all
    // of them are off.
    db.run("update players set paid_state='' where pid=?", {entries.bea});
    EXPECT_EQ(names({true, true, true}), "Ann");
    EXPECT_EQ(names({false, false, false}), "Bea");
    // The totals cover both players although one is listed. What must be paid is the net sum:
    // Bea's 10 less Ann's 0.5 too much.
    const BalanceTotals totals = list_payments(db, {false, false, false}).totals;
    EXPECT_EQ(totals.players, 2);
    EXPECT_EQ(totals.over, 1);
    EXPECT_EQ(totals.bill, 32.5);
    EXPECT_EQ(totals.must_pay, 9.5);
}

} // namespace
