/*
 * Creates the database files together with the rows they start with. Each public function hands
 * create_whole a fill step that makes the tables first and then inserts rows, all in one
 * transaction on a file beside the path. That file takes the final name only once it is complete
 * and closed. Seeding patterns are calculated by seeds_on_lines, while print sizes come from the
 * table below.
 */
#include "core/country_codes.h"
#include "core/schema.h"
#include "core/shipped_settings.h"
#include "platform/files.h"

#include <QFile>

namespace {

// An interrupted start leaves no half-filled file under the name of a whole one.
template <class Fill>
void create_whole(const QString &path, Fill fill)
{
    const QString beside = unused_path_beside(path);
    try {
        Database db;
        db.create(beside);
        db.transaction([&] { fill(db); });
        db.close();
        // Must follow close(), so that the finished file is moved with this connection no longer
        // on it. If the move throws, the file beside the path is removed as well.
        put_in_place(beside, path);
    } catch (...) {
        QFile::remove(beside);
        throw;
    }
}

void insert_countries(Database &db)
{
    for (const CountryCode &shipped : country_codes())
        db.run("insert into ccodes (code, country) values (?, ?)", {shipped.code, shipped.country});
}

// The seed on each line of a draw. Every first-round pair gets one, except that a draw of 2 has both.
std::vector<int> seeds_on_lines(int size)
{
    if (size == 2)
        return {1, 2};
    std::vector<int> lines(static_cast<size_t>(size));
    lines.front() = 1;
    lines.back() = 2;
    for (int sections = 2; sections < size / 2; sections *= 2) {
        const auto length = static_cast<size_t>(size / sections);
        for (size_t first = 0; first < lines.size(); first += length) {
            const size_t last = first + length - 1;
            const bool at_top = lines[first] != 0;
            const int opponent = 2 * sections + 1 - (at_top ? lines[first] : lines[last]);
            const size_t other_half = at_top ? first + length / 2 : first;
            const bool opponent_at_top = sections == 2 ? at_top : !at_top;
            lines[opponent_at_top ? other_half : other_half + length / 2 - 1] = opponent;
        }
    }
    return lines;
}

void insert_seeding_patterns(Database &db)
{
    int idx = 0;
    for (int size = 2; size <= 128; size *= 2) {
        const QString name = "system " + QString::number(size);
        db.run("insert into seedposmapping_index (idx, nm, drawsize, \"default\", system) "
               "values (?, ?, ?, 1, 1)",
               {++idx, name, size});
        int pos = 0;
        // Positions count from 1. A line without a seed is stored too, with seed 0, so a pattern
        // has as many rows as its draw has lines.
        for (int seed : seeds_on_lines(size))
            db.run("insert into seedposmapping (idx, nm, pos, seed) values (?, ?, ?, ?)",
                   {idx, name, ++pos, seed});
    }
}

// Percent of the page that keep the proportions of the kind's picture on A4 paper.
struct PrintSize {
    const char *drawtype;
    int drawsize; // -64: one half of a draw of 128
    int portrait_width, portrait_height, landscape_width, landscape_height;
};
constexpr PrintSize print_sizes[] = {
    {"ko", 2, 87, 20, 89, 41},   {"ko", 4, 87, 23, 89, 47},   {"ko", 8, 90, 28, 90, 56},
    {"ko", 16, 87, 37, 88, 75},  {"ko", 32, 89, 58, 66, 86},  {"ko", 64, 84, 90, 42, 90},
    {"ko", -64, 83, 89, 41, 88}, {"ko", 128, 47, 87, 24, 89}, {"rr", 2, 89, 21, 89, 42},
    {"rr", 3, 87, 27, 87, 54},   {"rr", 4, 86, 35, 90, 73},   {"rr", 5, 86, 45, 82, 86},
    {"rr", 6, 89, 59, 67, 89},   {"rr", 7, 86, 71, 52, 86},   {"rr", 8, 84, 86, 42, 86},
};

void insert_print_configurations(Database &db)
{
    const auto insert = [&](const PrintSize &size, const QString &orientation, int width, int height,
                            const QString &is_default) {
        const QString name = QString("system %1%2 %3").arg(size.drawtype).arg(size.drawsize).arg(orientation);
        // The left margin centres the picture in whole percent: width 87 leaves 13, and 13 / 2 =
        // 6, so the odd percent falls to the right.
        db.run(
            "insert into prints (name, drawtype, drawsize, orientation, \"left\", top, width, height, "
            "\"default\", system) values (?, ?, ?, ?, ?, 5, ?, ?, ?, 1)",
            {name, size.drawtype, size.drawsize, orientation, (100 - width) / 2, width, height, is_default});
    };
    for (const PrintSize &size : print_sizes) {
        insert(size, "portrait", size.portrait_width, size.portrait_height, "default");
        insert(size, "landscape", size.landscape_width, size.landscape_height, "");
    }
}

} // namespace

void create_blank_tournament(const QString &path)
{
    create_whole(path, [](Database &db) {
        create_tables(db, tournament_tables());
        db.run("insert into scheduledays (idx) values (0)"); // matches without a day
    });
}

void create_application_database(const QString &path)
{
    create_whole(path, [](Database &db) {
        create_tables(db, application_tables());
        add_missing_settings(db);
        insert_countries(db);
        insert_seeding_patterns(db);
        insert_print_configurations(db);
    });
}

void create_browse_database(const QString &path)
{
    create_whole(path, [](Database &db) { create_tables(db, browse_tables()); });
}
