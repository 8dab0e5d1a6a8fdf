/*
 * Clears the chosen parts of a tournament and, whatever was chosen, its draws, schedule and
 * folders. tournament_losses() counts beforehand what clear_tournament_data() would delete, so the
 * conditions in the two must be kept in step.
 */
#include "core/clear_data.h"

void clear_tournament_data(Database &db, const ClearTournament &what)
{
    // One transaction for the whole, so that a failure halfway does not leave entries without
    // their players or events.
    db.transaction([&] {
        if (what.players)
            db.run("delete from players");
        if (what.events)
            db.run("delete from events");
        // Entries join players to events, so they go as soon as either side goes. Events that stay
        // lose their wildcard and qualifier counts with them.
        if (what.players || what.events || what.entries) {
            db.run("delete from evententries");
            db.run("delete from rawdoublesentries");
            db.run("update events set wildcards=0, qualifiers=0");
        }
        if (what.payments)
            db.run("update players set numevents=0, player_bill=0, amount_player_has_paid=0,"
                   " amount_player_must_pay=0, paid_state=''");
        if (what.days) {
            db.run("delete from scheduledays_courts");
            db.run("delete from scheduledays");
            db.run("insert into scheduledays (idx) values (0)"); // matches without a day
            db.run("update tournament set dates=''");
        }
        if (what.details)
            db.run("update tournament set tournament='', currencycode='', venue='', address='', country='', "
                   "surface='', tdetails='', tdetails2='', entryinstructions='', messagetoplayers='', "
                   "paymentinstructions='', conditions=''");

        // From here on nothing depends on the choice.
        db.run("delete from schedule");
        db.run("delete from force_draw");
        db.run("delete from folders");
        db.run("update players set fid=0"); // else they fall into the next new folder
        db.run("update events set drawdone=0, drawsize=0, timestamp_text=''");
        db.run("update evententries set drawdone=0");
        // Comes after the days were rebuilt, so the new row 0 is reset as well as days that were
        // kept.
        for (const char *table : {"scheduledays", "scheduledays_courts"})
            db.run(QString("update %1 set empty_cnt=0, live_cnt=0, unf_cnt=0, dead_cnt=0, empty_cnt_ind='', "
                           "live_cnt_ind='', unf_cnt_ind='', dead_cnt_ind='', ind=''")
                       .arg(table));
    });
}

Losses tournament_losses(Database &db, const ClearTournament &what)
{
    // Takes what follows "from", so a condition can be passed along with the table name.
    const auto count = [&](const QString &rows) { return db.number("select count(*) from " + rows); };
    Losses losses = Losses().add(count("events where drawdone=1"), "draw").add(match_losses(db));
    if (what.players)
        losses.add(count("players"), "player");
    if (what.events)
        losses.add(count("events"), "event");
    if (what.players || what.events || what.entries)
        losses.add(count("evententries"), "entry", "entries")
            .add(count("rawdoublesentries"), "doubles request");
    // Payments are columns of the players table, so they are lost with the players even if
    // payments were not chosen.
    if (what.players || what.payments)
        losses.add(count("players where amount_player_has_paid<>0"), "payment");
    // Row 0 is left out: it is no day, and clearing puts it back.
    if (what.days)
        losses.add(count("scheduledays where idx<>0"), "day");
    return losses.add(count("folders"), "folder");
}
