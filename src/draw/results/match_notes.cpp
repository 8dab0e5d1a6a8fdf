/*
 * Reads, saves and clears the notes in a match's schedule row: a general one and one for each of
 * four places. The places in the map decide which columns a save writes.
 */
#include "draw/results/match_notes.h"

#include "core/text.h"

static QString note_column(int place)
{
    return QString("p%1_matchnote").arg(place);
}

std::optional<MatchNotes> read_match_notes(Database &db, qint64 sid)
{
    return db.row("select * from schedule where sid=?", {sid}, [](const Row &match) {
        MatchNotes notes{{}, match.text("mg_matchnote")};
        for (int place = 1; place <= 4; ++place) {
            const QString name = match.text(qPrintable(QString("p%1").arg(place)));
            // An unnamed place is left out, so saving these notes again doesn't touch its column:
            // with only p1 and p3 named, p2_matchnote stays as it is.
            if (!is_blank(name))
                notes.players[place] = {name, match.text(qPrintable(note_column(place)))};
        }
        return notes;
    });
}

void save_match_notes(Database &db, qint64 sid, const MatchNotes &notes)
{
    Fields fields{{"mg_matchnote", trim_blanks(notes.general)}};
    for (const auto &[place, player] : notes.players)
        fields.push_back({note_column(place), trim_blanks(player.note)});
    db.update("schedule", fields, "sid=?", {sid});
}

void clear_all_match_notes(Database &db)
{
    // Without a where clause, this empties the notes of all matches.
    db.run("update schedule set p1_matchnote='', p2_matchnote='', p3_matchnote='', p4_matchnote='',"
           " mg_matchnote=''");
}
