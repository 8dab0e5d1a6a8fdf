/*
 * Builds the table players from the matches in schedule and reads names back from it. Each match
 * taken yields four candidates; those that aren't real names or are already known fall out, and
 * the rest replace the table's content. Because the index is a copy, it must be made again after
 * the schedule changes, as open_results_file does.
 */
#include "archive/player_index.h"

#include "core/names.h"
#include "core/text.h"
#include "platform/collation.h"

#include <QSet>
#include <algorithm>

namespace {

struct IndexedPlayer {
    QString name, sex;
};

QString sex_word(const QString &letter)
{
    if (letter == "m")
        return "male";
    return letter == "f" ? "female" : letter;
}

std::vector<IndexedPlayer> players_of(const Row &match)
{
    // Two letters stand for the two players of a side: "mf" makes the first male and the second
    // female. With one letter the second player's sex is empty.
    const QString top = match.text("mtsex"), bottom = match.text("mbsex");
    return {{trim_blanks(match.text("p1")), sex_word(top.mid(0, 1))},
            {trim_blanks(match.text("p2")), sex_word(top.mid(1, 1))},
            {trim_blanks(match.text("p3")), sex_word(bottom.mid(0, 1))},
            {trim_blanks(match.text("p4")), sex_word(bottom.mid(1, 1))}};
}

} // namespace

void make_player_index(const Records &records)
{
    std::vector<IndexedPlayer> index;
    QSet<QString> known;
    records.db.each("select p1, p2, p3, p4, mtsex, mbsex from " + records.table("schedule") +
                        " where rid=1 or drawtype='rr' order by rowid",
                    {}, [&](const Row &match) {
                        for (const IndexedPlayer &player : players_of(match)) {
                            // The same name with another sex is another entry; the line break
                            // keeps the two parts of the key from running together.
                            const QString key = name_key(player.name) + "\n" + name_key(player.sex);
                            if (!is_real_name(player.name, Reading::AsWritten) || known.contains(key))
                                continue;
                            known.insert(key);
                            index.push_back(player);
                        }
                    });
    const QString table = records.table("players");
    records.db.transaction([&] {
        records.db.run("delete from " + table);
        for (const auto &[name, sex] : index)
            records.db.run("insert into " + table + " (nm, sex) values (?, ?)", {name, sex});
    });
}

QStringList indexed_players(const Records &records, const QString &sex)
{
    Conditions wanted;
    if (!sex.isEmpty())
        wanted.add("sex=?", {sex});
    QStringList names;
    records.db.each("select nm from " + records.table("players") + " where " + wanted.all() +
                        " order by nm, rowid",
                    wanted.values, [&](const Row &player) { names += player.text("nm"); });
    return names;
}

QStringList distinct_names(QStringList names)
{
    // std::unique drops equal neighbours only, so equal names must first be brought together by
    // the same comparison. The stable sort lets the spelling that came first survive.
    std::ranges::stable_sort(names,
                             [](const QString &a, const QString &b) { return compare_text(a, b) < 0; });
    const auto same = [](const QString &a, const QString &b) { return compare_text(a, b) == 0; };
    names.erase(std::unique(names.begin(), names.end(), same), names.end());
    return names;
}
