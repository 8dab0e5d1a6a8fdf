/*
 * Keeps the print configurations of each draw kind in the table prints and lets one of a kind be
 * its default. Rows are read through configuration_of_row, while names and placements are written
 * through fields_of, so a changed column concerns both. Saving, adding and deleting check and
 * write within one transaction and return a refusal as text, empty on success. They do not call
 * refuse_configuration_name, so a caller that wants its rules applied has to ask it first.
 */
#include "pictures/printing/print_configurations.h"

#include "core/names.h"
#include "core/text.h"

namespace {

PrintConfiguration configuration_of_row(const Row &row)
{
    const auto number = [&](const char *column) { return static_cast<int>(row.number(column)); };
    // A stored size of 0 or below is read as 100 percent; left and top are taken as they are.
    const auto size = [&](const char *column) { // a picture without one left the paper blank
        const int percent = number(column);
        return percent > 0 ? percent : 100;
    };
    // Any text other than "landscape" counts as portrait.
    const auto orientation =
        row.text("orientation") == "landscape" ? QPageLayout::Landscape : QPageLayout::Portrait;
    return {row.number("idx"),
            row.text("name"),
            {row.text("drawtype"), number("drawsize")},
            {orientation, number("left"), number("top"), size("width"), size("height")},
            row.text("default") == "default",
            row.number("system") == 1};
}

// Looks through the names of all kinds, since the query has no condition on the draw. own_idx
// leaves out the row being saved, which may therefore keep its name.
bool is_taken(Database &init_db, const QString &name, qint64 own_idx = 0)
{
    return init_db.exists("select 1 from prints where trim(name)=trim(?) collate vmtext and idx<>?",
                          {name, own_idx});
}

// Kind, default and system are left out, so an update with these fields does not touch them.
Fields fields_of(const QString &name, const Placement &placement)
{
    return {{"name", trim_blanks(name)}, {"orientation", orientation_name(placement.orientation)},
            {"left", placement.left},    {"top", placement.top},
            {"width", placement.width},  {"height", placement.height}};
}

} // namespace

QString orientation_name(QPageLayout::Orientation orientation)
{
    return orientation == QPageLayout::Landscape ? "landscape" : "portrait";
}

std::vector<PrintConfiguration> print_configurations(Database &init_db, const DrawKind &kind)
{
    // System rows, marked 1, come before custom ones; within each group "landscape" sorts before
    // "portrait".
    return init_db.rows("select * from prints where drawtype=? and drawsize=? "
                        "order by system desc, orientation, name",
                        {kind.drawtype, kind.drawsize}, configuration_of_row);
}

std::optional<PrintConfiguration> read_print_configuration(Database &init_db, qint64 idx)
{
    return init_db.row("select * from prints where idx=?", {idx}, configuration_of_row);
}

std::optional<PrintConfiguration> default_print_configuration(Database &init_db, const DrawKind &kind)
{
    // The column name is quoted because DEFAULT is a keyword in SQL.
    return init_db.row("select * from prints where drawtype=? and drawsize=? and \"default\"='default'",
                       {kind.drawtype, kind.drawsize}, configuration_of_row);
}

QString refuse_configuration_name(const QString &name)
{
    const QString key = name_key(name);
    if (key.isEmpty())
        return "custom configuration requires a name";
    if (key == "default")
        return "custom configuration cannot be named default";
    // "system" is refused anywhere in the name, "default" only as the whole of it: "my system"
    // fails, "default 2" passes.
    if (key.contains("system"))
        return "custom configuration cannot contain the word 'system'";
    return {};
}

QString save_print_configuration(Database &init_db, qint64 idx, const QString &name,
                                 const Placement &placement)
{
    return init_db.transaction([&]() -> QString {
        if (is_taken(init_db, name, idx))
            return "already have an entry with name & " + trim_blanks(name);
        // The condition system=0 protects system rows. Such a row and a missing one both update
        // nothing, so they give the same refusal.
        if (init_db.update("prints", fields_of(name, placement), "idx=? and system=0", {idx}) == 0)
            return "print record not found";
        return {};
    });
}

AddedConfiguration add_print_configuration(Database &init_db, const DrawKind &kind, const QString &name,
                                           const Placement &placement)
{
    return init_db.transaction([&]() -> AddedConfiguration {
        if (is_taken(init_db, name))
            return {.refusal = "already have a configuration named :" + trim_blanks(name)};
        // The id is chosen in the same transaction that inserts the row, after the name has been
        // found free.
        const qint64 idx = init_db.next_id("prints", "idx");
        Fields fields = fields_of(name, placement);
        // Default and system are not given, so the table's own defaults apply to a new row.
        fields.insert(fields.end(), {{"idx", idx}, {"drawtype", kind.drawtype}, {"drawsize", kind.drawsize}});
        init_db.insert("prints", fields);
        return {.idx = idx};
    });
}

QString delete_print_configuration(Database &init_db, qint64 idx)
{
    return init_db.transaction([&]() -> QString {
        const auto configuration = read_print_configuration(init_db, idx);
        // A row that is already gone counts as deleted, so the answer is empty like that of a
        // success.
        if (!configuration)
            return {};
        if (configuration->is_system)
            return "cannot delete a system configuration";
        init_db.run("delete from prints where idx=?", {idx});
        // The default passes to the portrait system row of the same kind with the lowest idx: with
        // such rows 3 and 5, deleting default 12 marks 3. If the kind has no such row, min gives
        // null, nothing is updated and the kind is left without a default.
        if (configuration->is_default)
            init_db.run("update prints set \"default\"='default' where idx=(select min(idx) from prints "
                        "where system=1 and orientation='portrait' and drawtype=? and drawsize=?)",
                        {configuration->kind.drawtype, configuration->kind.drawsize});
        return {};
    });
}

void make_default_configuration(Database &init_db, const PrintConfiguration &configuration)
{
    // One statement marks the chosen row and clears the others of its kind, so there are never two
    // defaults in between. The idx must belong to that kind, or the kind ends with none.
    init_db.run("update prints set \"default\"=case idx when ? then 'default' else '' end "
                "where drawtype=? and drawsize=?",
                {configuration.idx, configuration.kind.drawtype, configuration.kind.drawsize});
}
