#include "interchange/entries_file.h"

#include "core/caret_records.h"
#include "core/dates.h"
#include "core/entered.h"
#include "core/names.h"
#include "core/numbers.h"
#include "doubles/raw_entries.h"
#include "interchange/entries_layout.h"
#include "interchange/player_rows.h"
#include "platform/clock.h"
#include "platform/text_files.h"

#include <QHash>
#include <QSet>

namespace {

QString marked_record(const QStringList &values, const QString &mark)
{
    return caret_record(values, entries_file_marks()) + mark + "^";
}

QString event_line(const Row &event)
{
    QStringList values;
    for (const QString &column : event_record.columns) {
        if (column == "sex")
            values << letter_of_event_sex(event.text("sex"));
        else if (column == "fee")
            values << number_text(event.real("fee"));
        else
            values << event.text(column.toUtf8());
    }
    return marked_record(values, event_record.mark);
}

QString player_line(const Row &player, const QDateTime &time_of_export)
{
    const AddressLines address = address_lines(player);
    QStringList values;
    for (const QString &column : player_record.columns) {
        if (column == "timestamp")
            values << entries_file_timestamp(parse_stamp(player.text("timestamp")).value_or(time_of_export));
        else if (column == "tz")
            values << "est";
        else if (column == "address1")
            values << address.first;
        else if (column == "address2")
            values << address.second;
        else
            values << player.text(column.toUtf8());
    }
    return marked_record(values, player_record.mark);
}

// Who enters, for which event, the partner's three fields, who alone is meant by the name, and whether it is
// a reserve.
QStringList statements(DoublesForm doubles)
{
    const QString singles = "select player, eid, '', '', '', " + sole_entrant("evententries") +
                            " as alone, ent_idx, reserve from evententries where sd='singles'";
    const QString pairs =
        "select p1name, eid, partnerfname, partnersname, substr(psex, instr(psex, '.')+1), 0, ent_idx,"
        " reserve from evententries where sd<>'singles'";
    const QString requests = "select player, eid, partnerfname, partnersname, p2sex, " +
                             sole_entrant("rawdoublesentries") +
                             " as alone, rdidx, 0 as reserve from rawdoublesentries";
    const QString in_order = " order by 2, 7";
    if (doubles == DoublesForm::Resolved)
        return {singles + " union all " + pairs + in_order};
    return {singles + in_order, requests + in_order};
}

QHash<QString, qint64> pids_by_name(Database &db)
{
    QHash<QString, qint64> pids;
    db.each("select pid, player from players order by pid desc", {}, [&](const Row &player) {
        pids.insert(name_key(player.text("player")), player.number("pid")); // of several the first one counts
    });
    return pids;
}

// A pair comes back by the request that names both, as no reserve. One made by hand has none.
void count_pairs(Database &db, EntriesFile &file)
{
    const auto key = [](const Row &row) {
        QStringList names = {name_key(row.text(1)), name_key(row.text(2))};
        names.sort();
        return row.text(0) + "/" + names.join('/');
    };
    QSet<QString> asked_for;
    db.each("select eid, player, partnername from rawdoublesentries", {},
            [&](const Row &request) { asked_for.insert(key(request)); });
    db.each("select eid, p1name, partner, reserve from evententries where sd<>'singles'", {},
            [&](const Row &pair) {
                const bool comes_back = asked_for.contains(key(pair));
                file.pairs_left_out += !comes_back;
                file.reserves += comes_back && pair.flag("reserve");
            });
}

int count_open_requests(Database &db)
{
    qint64 count = 0;
    for (const qint64 eid : db.rows("select distinct eid from rawdoublesentries", {},
                                    [](const Row &request) { return request.number("eid"); }))
        count += open_requests(db, eid);
    return static_cast<int>(count);
}

} // namespace

QStringList EntriesFile::remarks() const
{
    QStringList remarks;
    if (left_out > 0)
        remarks << text_of_left_out(left_out, "player");
    if (requests_left_out > 0)
        remarks << QString("%1 doubles requests left out,they have no partner yet").arg(requests_left_out);
    if (pairs_left_out > 0)
        remarks << QString("%1 pairs made by hand left out").arg(pairs_left_out);
    if (reserves > 0)
        remarks << QString("%1 reserves will come back as entries").arg(reserves);
    return remarks;
}

EntriesFile entries_file(Database &db, const QString &tournament_name, DoublesForm doubles)
{
    EntriesFile file;
    file.lines << marked_record({tournament_name}, entries_header_mark);
    db.each("select * from events order by eid", {},
            [&](const Row &event) { file.lines << event_line(event); });
    const QDateTime time_of_export = now();
    db.each("select * from players order by pid", {},
            [&](const Row &player) { file.lines << player_line(player, time_of_export); });

    const QHash<QString, qint64> pids = pids_by_name(db);
    for (const QString &statement : statements(doubles))
        db.each(statement, {}, [&](const Row &entry) {
            const QString name = name_key(entry.text(0));
            const qint64 alone = entry.number("alone");
            const auto named = pids.find(name);
            if (name.isEmpty() || (!alone && named == pids.end())) {
                ++file.left_out;
                return;
            }
            file.reserves += entry.flag("reserve");
            const qint64 pid = alone ? alone : *named;
            file.lines << marked_record(
                {QString::number(pid), entry.text(1), entry.text(2), entry.text(3), entry.text(4)},
                entry_record.mark);
        });
    if (doubles == DoublesForm::Resolved)
        file.requests_left_out = count_open_requests(db);
    else
        count_pairs(db, file);
    return file;
}

bool write_entries_file(const EntriesFile &file, const QString &path)
{
    TextWriter text(path);
    for (const QString &line : file.lines)
        text.line(line);
    return text.commit(Readers::OwnerAlone);
}
