/*
 * Builds the login text for a player and withdraws him through the service. The service comes
 * first, and the local peek tables follow once it hasn't refused, so a refusal leaves them as they
 * were.
 */
#include "online/browser/withdrawal.h"

#include "online/browser/browsed_entries.h"

QString login_details(const Config &config, const Player &player)
{
    const QString page = service_address(config.text("app.servlet"), "withdraw1_login_page",
                                         {{"custid", config.text("app.custid")}});
    return QStringList{"name: " + player.player, "email: " + player.email, "password: " + player.password,
                       "withdraw link: " + page}
        .join("\r\n");
}

Withdrawal withdraw_online(Program &program, const Player &player)
{
    const ServiceAnswer answer = ask_service(program, {default_service_account(program),
                                                       "withdraw_vb",
                                                       {{"pid", QString::number(player.pid)},
                                                        {"pfname", player.fname},
                                                        {"psname", player.sname},
                                                        {"email", player.email}}});
    // was_entered keeps its default here and means nothing beside a refusal.
    if (!answer.refusal.isEmpty())
        return {answer.refusal};
    const Records peeked = peeked_entries(program.peek_db);
    // One transaction, so he can't vanish from one table and stay in another. Requests of others
    // that name him as partner have their own pid and remain.
    peeked.db.transaction([&] {
        for (const char *table : {"players", "evententries", "rawdoublesentries"})
            peeked.db.run("delete from " + peeked.table(table) + " where pid=?", {player.pid});
    });
    // "entry not found" is an answer and no refusal: his local rows are deleted all the same.
    return {{}, answer.data != "entry not found"};
}
