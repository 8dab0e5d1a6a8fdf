/*
 * Times putting a reserve into a saved draw, and telling 40 draws as text. The schedule is first
 * filled with placed matches, so that the edit happens beside a busy order of play. The draw that
 * received the reserves is then the first of the 40.
 */
#include "figures.h"

#include "core/match_states.h"
#include "core/order_of_play.h"
#include "draw/edits/first_round_edits.h"
#include "draw/saved_draws.h"
#include "draw/texts/alias_list.h"
#include "draw/texts/draw_texts.h"
#include "filling.h"

namespace {

// Saves a draw of players 1 to 128 in that order, with an entry for each, and leaves it without
// results. Each call uses the same players, so they stand in all 40 draws.
Event add_drawn_event(Database &db, const QString &name)
{
    const Event event = insert_event(db, {.eventname = name}, 0);
    std::vector<Side> sides;
    for (int number = 1; number <= 128; ++number) {
        const QString player = player_name(number);
        sides.push_back({player, player, player, "ger", "", "", "m"});
        db.insert("evententries", {{"eid", event.eid}, {"player", player}});
    }
    KnockoutSheet sheet(sides);
    sheet.never_saved = true;
    save_draw(db, event, sheet);
    return event;
}

} // namespace

void measure_edits()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 1000, 50, 5000);
    Database &db = filled.program.db;
    // Match 123 goes to day 123 % 10 + 1 = 4 and court 12 % 10 + 1 = 3. States and numbers are
    // worked out afterwards, as both updates below start from these places.
    db.run("update schedule set day_idx=sid%10+1, scheduledate='day'||(sid%10+1), cid=sid/10%10+1,"
           " drawtype='ko', mw_ptr='2.1'");
    update_all_match_states(db);
    live_match_numbers_do(db, "");

    const Event edited = add_drawn_event(db, "edited");
    for (int number = 201; number <= 205; ++number)
        db.insert("evententries", {{"eid", edited.eid}, {"player", player_name(number)}, {"reserve", 1}});
    int place = 0;
    figure("put a reserve into a draw of 128, beside 5,000 placed matches", 200, [&] {
        // The first run puts player 201 into place 1, the fifth player 205 into place 5. Five
        // reserves are entered because a figure runs five times; more runs would need more of
        // them.
        const qint64 reserve =
            db.number("select ent_idx from evententries where eid=? and reserve=1 and player=?",
                      {edited.eid, player_name(201 + place)});
        const auto sheet = load_knockout(db, edited.eid);
        put_in_reserve({db, edited, *sheet, ++place}, reserve, Countries::Refreshed);
    });

    std::vector<Event> events{edited};
    while (events.size() < 40)
        events.push_back(add_drawn_event(db, QString("open %1").arg(events.size())));
    figure("tell 40 draws of 128 as text, and list their short names", 200, [&] {
        qsizetype lines = 0;
        for (const Event &event : events)
            lines += draw_text(db, event.eid, {true, true}).size();
        lines += alias_list(db).size();
        // A knock-out of 128 has 127 matches, so the least is 40 * 255 = 10,200 lines.
        if (lines < 40 * (127 + 128))
            throw std::runtime_error("lines are missing");
    });
}
