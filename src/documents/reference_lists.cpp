/*
 * Builds two lookup lists as documents: a title, an empty line, then one line for each database
 * row in sorted order.
 */
#include "documents/reference_lists.h"

#include "core/names.h"

#include <QStringList>

Document player_list(Database &db, const PlayerColumns &shown)
{
    struct Column {
        bool is_shown;
        const char *caption, *name;
    };
    QStringList captions;
    std::vector<const char *> columns;
    // The order here holds for the title and for the brackets alike, so values line up with
    // captions. With rating and country shown the title is "players rating,from", and a line ends
    // with the rating and the country in brackets.
    for (const Column &column : {Column{shown.rating, "rating", "rating"},
                                 {shown.ranking, "ranking", "ranking"},
                                 {shown.country, "from", "country"}})
        if (column.is_shown) {
            captions << column.caption;
            columns.push_back(column.name);
        }

    Document lines;
    add_texts(lines, {"players " + captions.join(','), ""});
    db.each("select * from players order by player, pid", {}, [&](const Row &player) {
        QStringList values;
        for (const char *column : columns)
            values << player.text(column);
        // With no column chosen the brackets go as well, and a line is just the name and the sex.
        const QString details = columns.empty() ? "" : "(" + values.join(',') + ")";
        add_texts(lines, {player.text("player") + "," + player.text("sex") + details});
    });
    return lines;
}

Document country_code_list(Database &init_db)
{
    Document lines;
    add_texts(lines, {"country codes", ""});
    init_db.each("select code, country from ccodes order by code", {}, [&](const Row &row) {
        add_texts(lines, {lower_case(row.text("code") + "=" + row.text("country"))});
    });
    return lines;
}
