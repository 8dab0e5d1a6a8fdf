/*
 * Reads and changes seeding patterns in two tables: seedposmapping_index has one row for each
 * pattern, seedposmapping one for each of its positions. The two are joined by idx, and the name
 * stands in both, so changes to either go through a transaction here. Refusals come back as texts
 * before anything is written. Positions count from 1 in the tables and from 0 in Seeds.
 */
#include "draw/making/seeding_patterns.h"

#include "core/names.h"

#include <algorithm>

namespace {

SeedingPattern pattern_of_row(const Row &row)
{
    return {row.number("idx"), row.text("nm"), static_cast<int>(row.number("drawsize")),
            row.number("default") == 1, row.number("system") == 1};
}

// Both words are refused anywhere in the name, so "defaults 2" fails too. own_idx leaves the
// renamed pattern out of the search, or a new spelling that compares equal to its old name would
// be refused as taken.
QString refuse_name(Database &init_db, const QString &name, qint64 own_idx = 0)
{
    const QString key = name_key(name);
    if (key.contains("default") || key.contains("system"))
        return "pattern name cannot contain the word 'default'";
    if (init_db.exists("select 1 from seedposmapping_index where trim(nm)=trim(?) collate vmtext and idx<>?",
                       {name, own_idx}))
        return " already have a seeding pattern named " + name;
    return {};
}

// Stores positions without a seed as well, with 0: a pattern for 8 gets 8 rows. Rows that the
// pattern already has must be deleted before.
void insert_seeds(Database &init_db, qint64 idx, const QString &name, const Seeds &seeds)
{
    qint64 pos = 0;
    for (const qint64 seed : seeds)
        init_db.run("insert into seedposmapping (idx, nm, pos, seed) values (?, ?, ?, ?)",
                    {idx, name, ++pos, seed});
}

} // namespace

Seeds default_seeds(Database &init_db, int drawsize)
{
    // The column name is quoted because DEFAULT is a keyword of SQL.
    const auto pattern =
        init_db.row("select * from seedposmapping_index where drawsize=? and \"default\"=1 order by idx",
                    {drawsize}, pattern_of_row);
    return pattern ? seeds_of_pattern(init_db, *pattern) : Seeds(static_cast<size_t>(drawsize));
}

std::vector<SeedingPattern> seeding_patterns(Database &init_db, int drawsize)
{
    return init_db.rows("select * from seedposmapping_index where drawsize=? order by idx", {drawsize},
                        pattern_of_row);
}

std::optional<SeedingPattern> read_seeding_pattern(Database &init_db, qint64 idx)
{
    return init_db.row("select * from seedposmapping_index where idx=?", {idx}, pattern_of_row);
}

Seeds seeds_of_pattern(Database &init_db, const SeedingPattern &pattern)
{
    // Starts with 0 everywhere, so a position without a row simply has no seed. The limits on pos
    // in the query keep the index inside the vector: for drawsize 8, pos 1 to 8 become 0 to 7.
    Seeds seeds(static_cast<size_t>(pattern.drawsize));
    init_db.each("select pos, seed from seedposmapping where idx=? and pos between 1 and ?",
                 {pattern.idx, pattern.drawsize}, [&](const Row &row) {
                     seeds[static_cast<size_t>(row.number("pos") - 1)] = row.number("seed");
                 });
    return seeds;
}

// With 8 positions, seed 8 passes and 9 is refused. 0 skips the search for duplicates, since many
// positions may be without a seed.
QString refuse_seed(const Seeds &seeds, qint64 seed, const QString &subject)
{
    if (seed > static_cast<qint64>(seeds.size()))
        return QString("drawsize is =%1 you cannot define a seed > number of players in the draw")
            .arg(seeds.size());
    if (seed != 0 && std::ranges::find(seeds, seed) != seeds.end())
        return QString("%1 %2 already defined").arg(subject).arg(seed);
    return {};
}

QString add_seeding_pattern(Database &init_db, const QString &name, const Seeds &seeds)
{
    return init_db.transaction([&] {
        // The name is checked inside the transaction, together with the inserts that rely on it.
        if (const QString refusal = refuse_name(init_db, name); !refusal.isEmpty())
            return refusal;
        const qint64 idx = init_db.next_id("seedposmapping_index", "idx");
        init_db.run("insert into seedposmapping_index (idx, nm, drawsize) values (?, ?, ?)",
                    {idx, name, seeds.size()});
        insert_seeds(init_db, idx, name, seeds);
        return QString();
    });
}

QString rename_seeding_pattern(Database &init_db, qint64 idx, const QString &name)
{
    return init_db.transaction([&] {
        if (const QString refusal = refuse_name(init_db, name, idx); !refusal.isEmpty())
            return refusal;
        init_db.run("update seedposmapping_index set nm=? where idx=?", {name, idx});
        init_db.run("update seedposmapping set nm=? where idx=?", {name, idx});
        return QString();
    });
}

QString delete_seeding_pattern(Database &init_db, qint64 idx)
{
    return init_db.transaction([&]() -> QString {
        // Reads the row anew instead of relying on what a window shows. A pattern that is gone
        // already counts as deleted.
        const auto pattern = read_seeding_pattern(init_db, idx);
        if (!pattern)
            return {};
        if (pattern->is_system)
            return "cannot delete system pattern";
        init_db.run("delete from seedposmapping_index where idx=?", {idx});
        init_db.run("delete from seedposmapping where idx=?", {idx});
        // The system pattern with the lowest idx of this draw size takes over. If there is none,
        // the subquery gives null, no row changes, and default_seeds answers with zeros.
        if (pattern->is_default)
            init_db.run("update seedposmapping_index set \"default\"=1 where idx="
                        "(select min(idx) from seedposmapping_index where system=1 and drawsize=?)",
                        {pattern->drawsize});
        return {};
    });
}

void save_seeds_of_pattern(Database &init_db, const SeedingPattern &pattern, const Seeds &seeds)
{
    init_db.transaction([&] {
        // Replaces all rows instead of updating them, so the stored positions match the given
        // seeds even if some had no row.
        init_db.run("delete from seedposmapping where idx=?", {pattern.idx});
        insert_seeds(init_db, pattern.idx, pattern.name, seeds);
    });
}

void make_default_pattern(Database &init_db, const SeedingPattern &pattern)
{
    // The comparison gives 1 for the chosen pattern and 0 for the others of its draw size, so one
    // statement sets the new default and takes the old one away. Other draw sizes keep theirs.
    init_db.run("update seedposmapping_index set \"default\"=(idx=?) where drawsize=?",
                {pattern.idx, pattern.drawsize});
}
