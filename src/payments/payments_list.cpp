/*
 * Reads all players in the chosen order, adds those with an account to the totals, and turns the
 * ones that pass the filters into lines for the list.
 */
#include "payments/payments_list.h"

#include "core/numbers.h"

// The pid travels as the line's id, by which the page finds the player again.
Line payment_line(const Balance &player)
{
    const QStringList columns = {number_text(player.bill), number_text(player.paid),
                                 number_text(player.must_pay), player.state, player.player};
    return {columns.join('\t'), player.pid};
}

static QString order(const PaymentsChoice &choice)
{
    const QStringList columns = {"player_bill", "amount_player_has_paid", "amount_player_must_pay", "player"};
    // A stored place outside the table falls back to sorting by name; 2 with descending gives
    // "amount_player_must_pay desc".
    return columns.value(choice.sorted_by, "player") + (choice.descending ? " desc" : "");
}

static bool is_listed(const QString &state, const PaymentsChoice &choice)
{
    if (state == paid_in_full)
        return choice.in_full;
    if (state == balance_outstanding)
        return choice.outstanding;
    if (state == over_paid)
        return choice.over;
    // A player in none of the three states is listed unless all three filters are on.
    return !(choice.in_full && choice.outstanding && choice.over);
}

PaymentsList list_payments(Database &db, const PaymentsChoice &choice)
{
    PaymentsList list;
    db.each("select * from players order by " + order(choice), {}, [&](const Row &row) {
        const Balance player = read_balance(row);
        if (!player.has_account())
            return;
        // Added before the filter is applied, so that the totals cover hidden players too.
        list.totals.add(player);
        if (is_listed(player.state, choice))
            list.lines.push_back(payment_line(player));
    });
    return list;
}
