/*
 * Copies countries and availability marks from the register to the entries, to the hand-made first
 * round and to a draw on show. The pull functions differ in table and condition and share refresh,
 * which looks up each side anew and writes just the rows that differ. RegisterCopies keeps a
 * snapshot of the register's countries; renew compares it with a fresh one to see which players
 * changed, then takes the fresh one as its new base.
 */
#include "draw/making/countries.h"

#include "core/names.h"
#include "players/match_copies.h"

namespace {

struct Copied {
    QString country, ar;
    bool operator==(const Copied &) const = default;
};

// A name without a record, "bye" among them, has neither.
Copied copied_of_player(Database &db, const QString &name)
{
    const std::optional<Player> player = find_player(db, name);
    return player ? Copied{player->country, availability_mark(*player)} : Copied();
}

Copied copied_of_side(Database &db, const QString &name)
{
    const Pair pair = split_pair(name);
    const Copied first = copied_of_player(db, pair.first);
    if (!pair.is_pair)
        return first;
    const Copied second = copied_of_player(db, pair.second);
    // The slash is put in even where a player has no record: "ESP" and an unknown partner give
    // "ESP/".
    return {first.country + "/" + second.country, first.ar + second.ar};
}

void refresh(Database &db, const QString &table, const QString &where, qint64 id)
{
    struct Stored {
        qint64 rowid;
        QString player;
        Copied copied;
    };
    db.transaction([&] {
        // The rows are all read before the first update, so no write goes into a table that a
        // query is still stepping through.
        const auto all = db.rows(
            "select rowid as id, player, country, ar from " + table + " where " + where, {id},
            [](const Row &row) {
                return Stored{row.number("id"), row.text("player"), {row.text("country"), row.text("ar")}};
            });
        for (const Stored &stored : all) {
            const Copied now = copied_of_side(db, stored.player);
            if (now != stored.copied)
                db.update(table, {{"country", now.country}, {"ar", now.ar}}, "rowid=?", {stored.rowid});
        }
    });
}

} // namespace

void pull_ar_countries(Database &db, qint64 eid)
{
    refresh(db, "evententries", "eid=? and reserve=0", eid);
}

void pull_ar_countries_fd(Database &db, qint64 eid)
{
    refresh(db, "force_draw", "eid=?", eid);
}

void pull_ar_country(Database &db, qint64 ent_idx)
{
    refresh(db, "evententries", "ent_idx=?", ent_idx);
}

RegisterCopies::RegisterCopies(Database &db)
{
    // Of players with the same name_key the one with the lowest pid is read last, and its country
    // stays.
    db.each("select player, country from players order by pid desc", {},
            [&](const Row &player) { countries_[name_key(player.text("player"))] = player.text("country"); });
}

// The match records of a saved draw were renewed with the player.
void RegisterCopies::renew(Database &db, qint64 eid, EventDraw &draw)
{
    QHash<QString, QString> stored;
    for (const QString half : {"imt", "imb"})
        db.each("select " + half + "ttt as name, " + half + "_country as country from schedule where eid=?",
                {eid},
                [&](const Row &match) { stored[name_key(match.text("name"))] = match.text("country"); });

    // Taken while countries_ still holds the earlier state; both are needed below.
    const RegisterCopies now(db);
    for (Side *side : draw.sides()) {
        if (!is_real_name(side->name))
            continue; // several wildcards have one name, and each the country that was set by hand
        side->availability = copied_of_side(db, side->name).ar;
        if (!draw.never_saved) {
            side->country = stored.value(name_key(side->name), side->country);
            continue;
        }
        // A pair is checked player by player. A side whose players have the same countries in both
        // snapshots is left alone, so a country set by hand stays.
        const Pair players = split_pair(side->name);
        for (const QString &player : {players.first, players.second}) {
            const QString key = name_key(player);
            if (now.countries_.value(key) != countries_.value(key))
                side->country = followed_country(side->name, side->country,
                                                 {player, countries_.value(key), now.countries_.value(key)});
        }
    }
    *this = now;
}
