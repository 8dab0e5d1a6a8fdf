/*
 * Times saving draws as pictures, first one large draw and then 40 small ones. The draws are made
 * and played to the end before the clock starts, so only the pictures are measured.
 */
#include "figures.h"

#include "filling.h"
#include "pictures/picture_files.h"

void measure_pictures()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 1000, 10, 5000);
    Database &db = filled.program.db;
    PictureOptions options = picture_options(filled.program);
    options.with_countries = options.with_times = true;
    const QString path = folder.path() + "/";

    const qint64 large = add_played_draw(db, "large", 128).eid;
    figure("save the picture of a saved draw of 128", 100,
           [&] { save_draw_pictures(db, large, options, path); });

    std::vector<qint64> events;
    // The first ten names repeat those of the filled events, so the draws are kept by id.
    for (int number = 1; number <= 40; ++number)
        events.push_back(add_played_draw(db, "event " + QString::number(number), 32).eid);
    figure("save the pictures of 40 draws of 32", 1200, [&] {
        for (const qint64 eid : events)
            save_draw_pictures(db, eid, options, path);
    });
}
