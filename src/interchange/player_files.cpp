/*
 * Writes players as caret records and reads such records back as new players. On import,
 * import_lines hands over the fields of a line, read_fields checks them and fills a Player,
 * is_known refuses names that are there already, and add_player stores the rest. imported_columns
 * ties column names to members and limits, and both directions take the order of columns from the
 * PlayerFormat. Adding players and filing them in a folder share one transaction.
 */
#include "interchange/player_files.h"

#include "core/caret_records.h"
#include "core/names.h"
#include "core/text.h"
#include "interchange/namesakes.h"
#include "players/folders.h"
#include "players/player_rules.h"

namespace {

struct ImportedColumn {
    const char *name;
    QString Player::*member;
    const char *label = nullptr; // in messages
    int limit = 0;               // of characters; 0: none
};
constexpr ImportedColumn imported_columns[] = {
    {"fname", &Player::fname},
    {"sname", &Player::sname},
    {"email", &Player::email, "email", 200},
    {"dob", &Player::dob, "date of birth", 50},
    {"address", &Player::address}, // of two lines, where an entries file brought it
    {"city", &Player::city, "city", 50},
    {"state", &Player::state, "state", 50},
    {"postcode", &Player::postcode, "postcode", 50},
    {"country", &Player::country, "country code", 3},
    {"phone", &Player::phone, "phone", 50},
    {"mobile", &Player::mobile, "mobile/cell", 50},
    {"sex", &Player::sex},
    {"rating", &Player::rating, "rating", 50},
    {"ranking", &Player::ranking, "ranking", 50},
    {"club", &Player::club, "club", 200},
    {"pval", &Player::pval},
};

// A column of a PlayerFormat needs its row in imported_columns, for what find answers is
// dereferenced at once.
const ImportedColumn &imported_column(const QString &name)
{
    return *std::ranges::find(imported_columns, name, &ImportedColumn::name);
}

// Empty: the name can be taken, as every name that entries files bring and these files carry on.
QString fault_of_name(const QString &typed, const QString &label, const QString &before_label = {})
{
    // Length and position are those of the name with single blanks: 50 characters pass, and "a/b"
    // is faulted at position 2.
    const QString name = lower_case(single_blanks(typed));
    if (name.size() > 50)
        return label + " length must be <= 50 characters";
    if (const qsizetype slash = name.indexOf('/'); slash >= 0) // it marks a pair
        return QString("illegal character / at position %1").arg(slash + 1);
    return fault_of_placeholder(name, before_label + label);
}

QString fault_of_value(const ImportedColumn &column, const QString &value)
{
    if (column.limit > 0 && value.size() > column.limit)
        return QString("%1 length must be <= %2 characters").arg(column.label).arg(column.limit);
    if (column.member == &Player::country && !is_alphanumeric(value))
        return "from code can be alphanumeric only";
    // read_fields has lowered the case already, so "Male" passes; a blank is refused.
    if (column.member == &Player::sex && value != "male" && value != "female")
        return "sex must be either male or female";
    if (column.member == &Player::pval && value != "1" && value != "0")
        return "player/team indicator must be eitehr 1 or 0";
    return {};
}

// Whether there is a second name, which can be the only one, shows only in the last field.
std::optional<LineFault> fault_of_whole_record(const Player &player)
{
    // The field numbers 1 and 2 rest on fname and sname leading both formats.
    if (player_display_name(player).isEmpty())
        return LineFault{"first name/teamname required", 1, player.fname};
    if (player.is_team())
        return {};
    // "Ben Ek" with no second name is refused here; "Ben" alone gets past this check.
    if (single_blanks(player.sname).isEmpty() && single_blanks(player.fname).contains(' '))
        return LineFault{"second name required", 2, ""}; // a whole name stands in the first field
    const QString fault = fault_of_name(player.sname, "second name");
    if (!fault.isEmpty())
        return LineFault{fault, 2, ""};
    return {};
}

std::optional<LineFault> read_fields(const PlayerFormat &format, const QStringList &fields, Player &player)
{
    // Stops at the first fault. Fields are matched to columns by position, so there may be no more
    // of them than format.columns has.
    for (int i = 0; i < fields.size(); ++i) {
        const ImportedColumn &column = imported_column(format.columns[i]);
        const bool is_name = column.member == &Player::fname || column.member == &Player::sname;
        // Names keep their case and blanks as typed; all other values are trimmed and lowered
        // before the checks, and stored that way.
        const QString value = is_name ? fields[i] : lower_case(trim_blanks(fields[i]));
        QString fault;
        if (column.member == &Player::fname)
            fault = fault_of_name(value, "first name", " ");
        else if (!is_name)
            fault = fault_of_value(column, value);
        if (!fault.isEmpty())
            return LineFault{fault, i + 1, value};
        player.*column.member = value;
    }
    return fault_of_whole_record(player);
}

// Takes a copy, so that the capitals set for the lookup don't reach the player who is then stored.
bool is_known(Database &db, Player player)
{
    player.fname = firstcap(player.fname);
    player.sname = firstcap(player.sname);
    return find_player(db, player_display_name(player)).has_value();
}

} // namespace

QStringList player_file(const Records &records, const PlayerFormat &format, const ChosenPlayers &chosen)
{
    return player_lines(records, chosen, [&](const Row &player) {
        QStringList values;
        // Import refuses a "/" in a name, so it is written as "-".
        for (const QString &column : format.columns)
            values << (column == "fname" || column == "sname" ? stored_name_part(player.text(column.toUtf8()))
                                                              : player.text(column.toUtf8()));
        return caret_record(values);
    });
}

ImportResult import_players(Database &db, const PlayerFormat &format, const ImportFile &file, qint64 fid)
{
    const int fields = static_cast<int>(format.columns.size());
    // One ^ is expected for each column: for vm2 the message becomes "expecting 5 ^, got %2 ^",
    // and %2 stays open for the count found.
    const ImportFormat lines{format.name, '^', fields, QString("expecting %1 ^, got %2 ^").arg(fields)};
    return db.transaction([&] {
        std::vector<qint64> added;
        const ImportResult result =
            import_lines(file, lines, [&](const QStringList &values) -> std::optional<LineFault> {
                Player player;
                if (const auto fault = read_fields(format, values, player))
                    return fault;
                if (is_known(db, player))
                    return LineFault{player_display_name(player) + " already in db"};
                // Kept for the folder, which takes them all in one go after the last line.
                added.push_back(add_player(db, player).pid);
                return {};
            });
        if (fid > 0)
            assign_folder(db, added, fid);
        return result;
    });
}
