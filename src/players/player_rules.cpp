/*
 * Reads, checks and stores the records of players and teams. check_player comes first and may put
 * typed name parts into lower case; add_player and save_player then form the stored name with its
 * capitals and write the row without repeating those checks. What is allowed depends on the stored
 * record: a name that is entered in an event, or that differs only in ways same_name ignores, is
 * held to what is stored. Saving a change also renews the copies kept for matches, within the same
 * transaction.
 */
#include "players/player_rules.h"

#include "core/checks.h"
#include "core/dates.h"
#include "core/entered.h"
#include "core/names.h"
#include "core/numbers.h"
#include "core/text.h"
#include "platform/clock.h"
#include "players/match_copies.h"

namespace {

// Ties a column to its member. Reading and writing both run over the table below, so a text column
// added there is handled in both directions.
struct TextColumn {
    const char *name;
    QString Player::*field;
};

// What the director types and the program stores as it stands.
const TextColumn detail_columns[] = {
    {"phone", &Player::phone},       {"mobile", &Player::mobile},
    {"email", &Player::email},       {"password", &Player::password},
    {"dob", &Player::dob},           {"address", &Player::address},
    {"city", &Player::city},         {"state", &Player::state},
    {"postcode", &Player::postcode}, {"country", &Player::country},
    {"ranking", &Player::ranking},   {"rating", &Player::rating},
    {"club", &Player::club},         {"availabilityrestrictions", &Player::availabilityrestrictions},
    {"notes", &Player::notes},       {"results", &Player::results},
    {"message", &Player::message},   {"tsd", &Player::tsd},
};

Player player_of_row(const Row &row)
{
    Player player;
    player.pid = row.number("pid");
    player.player = row.text("player");
    player.fname = row.text("fname");
    player.sname = row.text("sname");
    player.pval = row.text("pval");
    player.sex = row.text("sex");
    for (const TextColumn &column : detail_columns)
        player.*column.field = row.text(column.name);
    // write_player leaves these three out, so saving a record doesn't change them.
    player.timestamp = row.text("timestamp");
    player.tz = row.text("tz");
    player.downloaded = row.flag("downloaded");
    return player;
}

void form_stored_names(Player &player)
{
    // The kind must be settled before this runs, since a team has its whole name in `fname` and
    // loses any `sname`. The display name comes last because it is formed of the capitalised
    // parts.
    player.fname = firstcap(player.fname);
    player.sname = player.is_team() ? QString() : firstcap(player.sname);
    player.player = player_display_name(player);
}

void write_player(Database &db, const Player &player)
{
    // An update only, so the row must exist already; add_player inserts it just before.
    Fields fields = {{"player", player.player},
                     {"fname", player.fname},
                     {"sname", player.sname},
                     {"pval", player.pval},
                     {"sex", player.sex}};
    for (const TextColumn &column : detail_columns)
        fields.push_back({column.name, player.*column.field});
    db.update("players", fields, "pid=?", {player.pid});
}

// The window shows a searched name in lower case. One that would come out of it with another letter keeps its
// capitals: "İ" would be stored as "I".
QString searched_name(const QString &typed)
{
    const QString small = lower_case(typed);
    return firstcap(small) == firstcap(typed) ? small : typed;
}

// "bye" and "preq" are refused only as the whole of a name part, the other two words anywhere in
// it: "Byers" passes, "Wildcards" doesn't.
std::optional<Refusal> check_reserved_words(Player &player, QString Player::*field, const QString &label)
{
    player.*field = searched_name(player.*field);
    const QString word = name_key(player.*field);
    if (word == "bye")
        return Refusal{label + " cannot equal 'bye'", field};
    if (word == "preq")
        return Refusal{label + " cannot equal 'preq' ( partner required indicator )", field};
    for (const QString reserved : {"wildcard", "qualifier"})
        if (word.contains(reserved))
            return Refusal{label + " cannot contain the word '" + reserved + "'", field};
    return {};
}

std::optional<Refusal> check_name(Player &player)
{
    struct NamePart {
        QString Player::*field;
        QString label;
    };
    const std::vector<NamePart> parts =
        player.is_team()
            ? std::vector<NamePart>{{&Player::fname, "teamname name"}}
            : std::vector<NamePart>{{&Player::fname, "first name"}, {&Player::sname, "second name"}};

    // Each check goes over all parts before the next check starts, so an empty second name is
    // reported before a bad character in the first. Lower case is applied only in the third pass,
    // so the position found in the second refers to the text as typed.
    for (const NamePart &part : parts)
        if (const Finding finding = check_value_given(player.*part.field); !finding.ok_in_box())
            return Refusal{finding.box_text, part.field};
    for (const NamePart &part : parts)
        if (const Finding finding = check_chars(CharClass::SystemDisallow, player.*part.field);
            !finding.ok_in_box())
            return Refusal{finding.box_text, part.field, finding.position};
    for (const NamePart &part : parts)
        if (const auto refusal = check_reserved_words(player, part.field, part.label))
            return refusal;

    // The parts are joined here because "Partner" and "Required" each pass alone and are forbidden
    // only together. The fault lies in the whole name, so the refusal points to no field. For a
    // team the form without a blank is refused too.
    const QString name = name_key(player_display_name(player));
    if (name == "partner required" || (player.is_team() && name == "partnerrequired"))
        return Refusal{QString(player.is_team() ? "team" : "player") +
                       " cannot have name of 'partner required'"};
    return {};
}

// Saving gives a name other capitals, and the window still shows those before.
bool keeps_name(const Player &typed, const Player &stored)
{
    // A change between player and team never counts as keeping the name. The second name is
    // compared for players only, as a team has none.
    return typed.is_team() == stored.is_team() && same_name(typed.fname, stored.fname) &&
           (typed.is_team() || same_name(typed.sname, stored.sname));
}

std::optional<Refusal> check_name_is_free(Database &db, const Player &player)
{
    // Compares the name as it would be formed, not its parts. The pid keeps a record from clashing
    // with itself; a new one has pid 0 and is compared with every stored row.
    const QString name = player_display_name(player);
    if (!db.exists("select 1 from players where trim(player)=trim(?) collate vmtext and pid<>?",
                   {name, player.pid}))
        return {};
    const QString kind = player.is_team() ? "team" : "player";
    return Refusal{"already have a " + kind + " with name=" + name, &Player::fname};
}

} // namespace

bool Player::is_team() const
{
    return trim_blanks(pval) == "0";
}

QString player_display_name(const Player &player)
{
    if (player.is_team())
        return single_blanks(player.fname);
    return full_name(player.fname, player.sname);
}

QString availability_mark(const Player &player)
{
    return is_blank(player.availabilityrestrictions) ? "" : ".";
}

std::optional<Player> read_player(const Records &records, qint64 pid)
{
    return records.db.row("select * from " + records.table("players") + " where pid=?", {pid}, player_of_row);
}

std::optional<Player> find_player(const Records &records, const QString &name)
{
    // Should several rows share the name, the one with the lowest pid comes first.
    return records.db.row("select * from " + records.table("players") +
                              " where trim(player)=trim(?) collate vmtext order by pid",
                          {name}, player_of_row);
}

std::optional<Refusal> check_player(Database &db, Player &typed)
{
    // A new record has pid 0 and finds nothing stored, so it goes through all the checks.
    const std::optional<Player> stored = read_player(db, typed.pid);
    const bool name_stays = stored && (keeps_name(typed, *stored) || is_in_event(db, stored->player));
    if (!name_stays)
        if (const auto refusal = check_name(typed))
            return refusal;
    // Checked even when the name stays, since the country can be changed for somebody who is
    // entered.
    if (!is_alphanumeric(typed.country))
        return Refusal{"from code can be alphanumeric only"};
    // Name parts divided in another way can still form the stored name. The record holds that name
    // already, so it isn't looked up again.
    if (name_stays || (stored && same_name(stored->player, player_display_name(typed))))
        return {};
    return check_name_is_free(db, typed);
}

Player add_player(Database &db, Player typed)
{
    form_stored_names(typed);
    typed.timestamp = player_timestamp(now());
    // The row is inserted with its pid and timestamp, then filled by write_player. The transaction
    // keeps choosing the pid and both writes together.
    return db.transaction([&] {
        typed.pid = db.next_id("players", "pid");
        db.run("insert into players (pid, timestamp) values (?, ?)", {typed.pid, typed.timestamp});
        write_player(db, typed);
        return typed;
    });
}

Player save_player(Database &db, Player typed)
{
    return db.transaction([&] {
        const std::optional<Player> stored = read_player(db, typed.pid);
        if (!stored)
            throw std::runtime_error("player not found");
        const bool entered = is_in_event(db, stored->player);
        const bool name_stays = entered || keeps_name(typed, *stored);
        // Must precede form_stored_names, which decides by `pval` whether there is a second name.
        if (entered)
            typed.pval = stored->pval;
        if (entered || typed.sex.isEmpty())
            typed.sex = stored->sex;

        form_stored_names(typed);
        // The stored `player` may differ from what its own parts would form, and for an entered
        // player the typed name may differ altogether. Entries and matches know the record by that
        // name, so all three stored columns are put back.
        if (name_stays && !same_name(typed.player, stored->player)) {
            typed.fname = stored->fname;
            typed.sname = stored->sname;
            typed.player = stored->player;
        }
        write_player(db, typed);
        // Needs the record as it was before the write as well as the new one, which is why
        // `stored` is read first.
        renew_match_copies(db, *stored, typed);
        return typed;
    });
}

void delete_player(Database &db, qint64 pid)
{
    db.run("delete from players where pid=?", {pid});
}

QStringList player_listing(const Records &records, qint64 pid, Listing listing)
{
    QString columns =
        "player, email, password, dob, address, city, state, postcode, country, phone, mobile, sex,"
        " rating, ranking, results, club, availabilityrestrictions as availability_restrictions,"
        " timestamp as entry_date, tsd as tournament_specfic_data, message";
    // Added at the end, so the numbers of the shared columns are the same in both listings:
    // `message` is (20) either way, and `notes` follows as (21).
    if (records.is_tournament())
        columns += ", notes, player_bill, amount_player_has_paid, amount_player_must_pay, paid_state";

    QStringList lines;
    records.db.each("select " + columns + " from " + records.table("players") + " where pid=?", {pid},
                    [&](const Row &row) {
                        for (int column = 0; column < row.columns(); ++column) {
                            // The names are those after "as" in the query, and the tests for money
                            // and password below go by them.
                            const QString name = row.column_name(column);
                            const QString number =
                                listing == Listing::Numbered ? QString("(%1) ").arg(column + 1) : QString();
                            const bool is_money = name == "player_bill" || name.startsWith("amount_");
                            QString value = is_money ? number_text(row.real(name.toUtf8()))
                                                     : trim_blanks(row.text(column));
                            // The mask has a fixed length, so it doesn't show how long the
                            // password is. An empty one stays empty.
                            if (name == "password" && !value.isEmpty())
                                value = "********";
                            lines << number + name << value << "";
                        }
                    });
    return lines;
}
