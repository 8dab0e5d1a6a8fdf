#include "draw/making/countries.h"

#include "core/names.h"
#include "core/text.h"

namespace {

struct Copied {
    QString country, ar;
    bool operator==(const Copied &) const = default;
};

// A name without a record, "bye" among them, has neither.
Copied copied_of_player(Database &db, const QString &name)
{
    const auto found = db.row(
        "select country, availabilityrestrictions from players where trim(player)=trim(?) collate vmtext"
        " order by pid",
        {name}, [](const Row &row) {
            return Copied{row.text("country"), is_blank(row.text("availabilityrestrictions")) ? "" : "."};
        });
    return found.value_or(Copied());
}

Copied copied_of_side(Database &db, const QString &name)
{
    const Pair pair = split_pair(name);
    const Copied first = copied_of_player(db, pair.first);
    if (!pair.is_pair)
        return first;
    const Copied second = copied_of_player(db, pair.second);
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

void pull_ar(Database &db, EventDraw &draw)
{
    for (Side *side : draw.sides())
        side->availability = copied_of_side(db, side->name).ar;
}
