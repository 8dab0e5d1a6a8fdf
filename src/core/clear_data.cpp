#include "core/clear_data.h"

void clear_tournament_data(Database &db, const ClearTournament &what)
{
    db.transaction([&] {
        if (what.players)
            db.run("delete from players");
        if (what.events)
            db.run("delete from events");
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

        db.run("delete from schedule");
        db.run("delete from force_draw");
        db.run("delete from folders");
        db.run("update players set fid=0"); // else they fall into the next new folder
        db.run("update events set drawdone=0, drawsize=0, timestamp_text=''");
        db.run("update evententries set drawdone=0");
        for (const char *table : {"scheduledays", "scheduledays_courts"})
            db.run(QString("update %1 set empty_cnt=0, live_cnt=0, unf_cnt=0, dead_cnt=0, empty_cnt_ind='', "
                           "live_cnt_ind='', unf_cnt_ind='', dead_cnt_ind='', ind=''")
                       .arg(table));
    });
}
