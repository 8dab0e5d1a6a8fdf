/*
 * Puts together the lines of one player's statement and of the report on the whole tournament.
 * Both get their charges from charges_by_player, and account_lines writes the part that they
 * share, with a BillCheck to tell whether the stored bill still holds. The report first decides
 * who belongs in it, then adds each listed player to the totals as his block is written. Nothing
 * here changes the database: an old bill is reported, not compiled anew.
 */
#include "payments/accounts.h"

#include "core/names.h"
#include "core/numbers.h"
#include "core/text.h"
#include "payments/bills.h"

#include <QSet>
#include <algorithm>
#include <cmath>

namespace {

constexpr auto contributing_mark = "< means event is contributing to players bill";

// Entries, counts and amounts.
QStringList account_lines(const Balance &player, const Charges &charges, qint64 criterion,
                          const BillCheck &check)
{
    QStringList lines;
    // The four arguments go in together, so that a "%1" in an event's name stays as it is. An
    // entry that counts ends in "<", which contributing_mark explains.
    for (const Charge &charge : charges)
        lines += QString("(%1)%2 (%3)%4")
                     .arg(QString::number(charge.eid), charge.event, number_text(charge.fee),
                          charge.counts(criterion) ? "<" : "");
    const auto counting = std::ranges::count_if(
        charges, [criterion](const Charge &charge) { return charge.counts(criterion); });
    const QString still = player.must_pay < 0 ? "amount player has overpaid=" : "amount player must pay=";
    // A list, since an empty one adds no line where the bill is up to date.
    const QStringList notice =
        check.is_old(player, charges) ? QStringList("player bill is old,recompile") : QStringList();
    return lines << ""
                 << "total player events=" + QString::number(charges.size())
                 << "total events contributing to player bill=" + QString::number(counting)
                 << "player bill=" + number_text(player.bill) + " " << notice
                 << "amount player has paid=" + number_text(player.paid) + " "
                 << still + number_text(std::abs(player.must_pay)) + " ";
}

QSet<QString> names_in_matches(Database &db)
{
    QSet<QString> names;
    // Few names stand in many matches.
    db.each("select p1 collate binary as name from schedule union select p2 from schedule"
            " union select p3 from schedule union select p4 from schedule",
            {}, [&](const Row &row) {
                // Kept as keys, because payments_report looks players up by name_key and not by
                // the spelling in the match.
                if (is_real_name(row.text("name")))
                    names.insert(name_key(row.text("name")));
            });
    return names;
}

QStringList summary(const BalanceTotals &totals)
{
    const auto count = [](const QString &text, int players) {
        return text + QString::number(players) + " players";
    };
    return {count("number of players who have over paid: ", totals.over),
            count("number of players paid in full: ", totals.in_full),
            count("number of players with outstanding balance: ", totals.outstanding),
            count("#total number of players : ", totals.players),
            "",
            "total bill=" + number_text(totals.bill),
            "total amount paid by players=" + number_text(totals.paid),
            "total amount players must pay=" + number_text(totals.must_pay)};
}

} // namespace

QString currency_line(Database &db)
{
    const QString currency = db.text("select currencycode from tournament where idx=1");
    return is_blank(currency) ? "currency not specified" : "currency=" + currency;
}

QStringList old_bills_line(int players)
{
    return players == 0 ? QStringList() : QStringList("old bills=" + QString::number(players) + ",recompile");
}

QStringList account_statement(Database &db, const Balance &player, qint64 criterion)
{
    // A player without entries gets an empty list here, and his statement shows 0 events.
    const Charges charges = charges_by_player(db).value(player.pid);
    return QStringList{"payment state for: " + player.player, "", "events"}
           << account_lines(player, charges, criterion, BillCheck(db, criterion)) << ""
           << "payment criteria=" + payments_opt_str(criterion) << contributing_mark << currency_line(db);
}

QStringList payments_report(Database &db, qint64 criterion)
{
    const QSet<QString> names = names_in_matches(db);
    std::vector<Balance> players = db.rows("select * from players order by player", {}, read_balance);
    // Somebody with neither bill nor payment stays if he stands in a match; with bill 0 and 20
    // paid he stays even without one.
    std::erase_if(players, [&](const Balance &player) {
        return !player.has_account() && !names.contains(name_key(player.player));
    });
    if (players.empty())
        return {};

    const QHash<qint64, Charges> charges = charges_by_player(db);
    const BillCheck check(db, criterion);
    QStringList lines;
    BalanceTotals totals;
    for (const Balance &player : players) {
        totals.add(player);
        lines << ""
              << "payment state for: " + player.player << ""
              << account_lines(player, charges.value(player.pid), criterion, check) << QString(45, '-');
    }
    // The totals cover the players listed, but count_old_bills goes through the whole table:
    // someone left out above, with bill 0, counts as old once his entries would give him a bill.
    return lines << summary(totals) << old_bills_line(count_old_bills(db, criterion)) << ""
                 << " payment criteria=" + payments_opt_str(criterion) << contributing_mark
                 << currency_line(db);
}
