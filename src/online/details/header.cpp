/*
 * Reads and writes the tournament's header and its venue, which share the row idx=1 of the table
 * tournament, and lists the countries to choose from. Each save updates its own columns, so
 * neither overwrites the other. Saving a header also renews the name and dates that Program holds;
 * saving a venue touches the database alone.
 */
#include "online/details/header.h"

#include "core/text.h"
#include "online/default_account.h"

TournamentHeader read_header(Database &db)
{
    const auto header = db.row("select * from tournament where idx=1", {}, [](const Row &row) {
        return TournamentHeader{row.text("tournament"), row.text("dates"), row.text("currencycode")};
    });
    // Without that row every field is empty, just as in a row with nothing filled in.
    return header.value_or(TournamentHeader());
}

void save_header(Program &program, const TournamentHeader &header)
{
    const QString name = trim_blanks(header.tournament), dates = trim_blanks(header.dates);
    program.db.update("tournament",
                      {{"tournament", name}, {"dates", dates}, {"currencycode", header.currencycode}},
                      "idx=1");
    // Set before the signal goes out, so that whoever reacts to it at once finds the new name and
    // dates.
    program.tournament_name = name;
    program.tournament_dates = dates;
    emit program.changes.tournament_changed();
}

ServiceAnswer upload_header(Program &program, const TournamentHeader &header)
{
    return ask_for_default_account(
        program, "update_tournament",
        {{"tournament", header.tournament}, {"dates", header.dates}, {"currencycode", header.currencycode}});
}

Venue read_venue(Database &db)
{
    const auto venue = db.row("select * from tournament where idx=1", {}, [](const Row &row) {
        return Venue{row.text("venue"), row.text("address"), row.text("country"), row.text("surface")};
    });
    return venue.value_or(Venue());
}

void save_venue(Database &db, const Venue &venue)
{
    db.update("tournament",
              {{"venue", venue.venue},
               {"address", venue.address},
               {"country", venue.country},
               {"surface", venue.surface}},
              "idx=1");
}

QStringList country_lines(Database &init_db)
{
    QStringList lines = {""};
    init_db.each("select code, country from ccodes order by country", {}, [&](const Row &row) {
        // VenuePage stores this whole line as the country and looks it up by its text, so another
        // format would no longer match what is already saved.
        lines += row.text("country") + " (" + row.text("code").toLower() + ")";
    });
    return lines;
}
