#include "figures.h"

#include "draw/saved_draws.h"
#include "draw/sheet/knockout_sheet.h"
#include "filling.h"
#include "pictures/picture_files.h"

namespace {

qint64 save_played_draw(Database &db, const QString &name, int drawsize)
{
    std::vector<Side> sides;
    for (int number = 1; number <= drawsize; ++number) {
        const QString player = player_name(number);
        sides.push_back({player, player, player, "ger", "", "", "m"});
    }
    KnockoutSheet sheet(sides);
    sheet.never_saved = true;
    for (int round = 2; round <= sheet.winner_round(); ++round)
        for (int place = 1; place <= sheet.places(round); ++place) {
            sheet.side(round, place) = sheet.side(round - 1, 2 * place);
            sheet.match(round - 1, place).score = "6-4 3-6 7-6";
        }
    const Event event = insert_event(db, {.eventname = name}, 0);
    save_draw(db, event, sheet);
    return event.eid;
}

} // namespace

void measure_pictures()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 1000, 10, 5000);
    Database &db = filled.program.db;
    const PictureOptions options{.with_countries = true, .with_times = true};
    const QString path = folder.path() + "/";

    const qint64 large = save_played_draw(db, "large", 128);
    figure("save the picture of a saved draw of 128", 100, [&] {
        save_draw_pictures({db, large}, options, path);
    });

    std::vector<qint64> events;
    for (int number = 1; number <= 40; ++number)
        events.push_back(save_played_draw(db, "event " + QString::number(number), 32));
    figure("save the pictures of 40 draws of 32", 1000, [&] {
        for (const qint64 eid : events)
            save_draw_pictures({db, eid}, options, path);
    });
}
