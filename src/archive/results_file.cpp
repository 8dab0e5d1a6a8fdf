/*
 * Turns a tournament's database rows into text fields that end with "^", and such text back into
 * typed values. For events and matches, two layouts fix the order and kind of the fields in both
 * directions, and with it the order of the columns in queries and of the values in a
 * ResultsRecord. A record ends with a field that is a mark, not with a line break. Reading
 * collects fields up to a mark, converts them by the layout that belongs to it and stops at the
 * first fault.
 */
#include "archive/results_file.h"

#include "core/caret_records.h"
#include "core/dates.h"
#include "core/match_states.h"
#include "core/numbers.h"
#include "core/text.h"
#include "platform/text_files.h"

#include <QHash>
#include <cmath>

namespace {

// A field equal to one of these ends a record for the reader, so caret_record is handed them with
// the fields it writes.
const QString header_mark = "tmentendmarker", event_mark = "¿", match_mark = "&";
const QStringList marks{header_mark, event_mark, match_mark};

enum class Kind { Text, Sex, Whole, Decimal, Day };

struct FileField {
    QString column;
    Kind kind;
};
using Layout = std::vector<FileField>;

Layout layout(std::initializer_list<std::pair<Kind, const char *>> groups)
{
    Layout fields;
    // Groups follow the order of the file, so a kind may come several times. Names are split at
    // single blanks: two in a row would make a column without a name.
    for (const auto &[kind, columns] : groups)
        for (const QString &column : QString(columns).split(' '))
            fields.push_back({column, kind});
    return fields;
}

const Layout &event_layout()
{
    static const Layout fields = layout({{Kind::Whole, "eid"},
                                         {Kind::Text, "eventname singdobs"},
                                         {Kind::Sex, "sex"},
                                         {Kind::Text, "drawtype"},
                                         {Kind::Whole, "drawsize pts"},
                                         {Kind::Text, "timestamp_text"}});
    return fields;
}

const Layout &match_layout()
{
    static const Layout fields =
        layout({{Kind::Whole, "sid eid match rid"},
                {Kind::Text, "rname rsname mt mb mtttt mbttt mtfrn mttag mbfrn mbtag mwtag "
                             "matchscore matchlongscore"},
                {Kind::Decimal, "points1 points2"},
                {Kind::Text, "mt_country mb_country mtseeding mbseeding mtsex mbsex "
                             "eventname singdobs evtsex drawtype"},
                {Kind::Whole, "ds pts"},
                {Kind::Text, "p1 p3 p4"},
                {Kind::Day, "dts_date"}});
    return fields;
}

// Where the top side's second player belongs, the files repeat its first.
constexpr qsizetype repeated_field = 32;

// Other programs may write more fields than we know, up to this many.
constexpr size_t most_surplus_fields = 7;

QStringList columns_of(const Layout &fields)
{
    QStringList columns;
    for (const FileField &field : fields)
        columns += field.column;
    return columns;
}

// Who won is read from the short names. Where both sides have the same one, their full names stand for them.
// The files can't say that a match is unfinished: without points its running score isn't taken for a draw.
QStringList written_match_columns()
{
    QStringList columns = results_match_columns();
    // Expressions replace the columns in place, so the order of the layout holds. If both short
    // names are "Lee", the file gets the full names of both sides and of the winner, and who won
    // can still be told.
    for (const auto &[short_name, full_name] :
         {std::pair("mttag", "mtttt"), std::pair("mbtag", "mbttt"), std::pair("mwtag", "mwttt")})
        columns[columns.indexOf(short_name)] =
            QString("case when trim(mttag)=trim(mbtag) collate vmtext then %1 else %2 end")
                .arg(full_name, short_name);
    for (const char *points : {"points1", "points2"})
        columns[columns.indexOf(points)] =
            QString("iif(match_state='%1' and %2, 0, %3)").arg(match_unfinished, is_level, points);
    columns[columns.indexOf("dts_date")] = "scheduledate";
    return columns;
}

QString header_record(Database &tournament)
{
    // Without a tournament row, six carets stand for six empty fields, as many as header_of reads.
    return tournament
        .row("select tournament, dates, venue, address, country, surface from tournament where idx=1", {},
             [](const Row &row) { return caret_record(row.texts(), marks); })
        .value_or("^^^^^^");
}

QString day_field(const QString &key, const QString &otherwise)
{
    // Checked by reading it back, since value_of refuses a day field that isn't a day.
    const QString day = date_to_slash_text(key);
    return date_of_slash_text(day) ? day : otherwise;
}

QStringList match_fields(const Row &row, const QString &first_day)
{
    QStringList fields = row.texts();
    // Text that isn't a number becomes 0 here, so that the reader finds a number in these fields.
    for (size_t i = 0; i < match_layout().size(); ++i)
        if (match_layout()[i].kind == Kind::Decimal)
            fields[i] = number_text(fields[i].toDouble());
    fields.last() = day_field(fields.last(), first_day);
    // Comes last, as the indexes behind p1 no longer fit the layout from here on: p1 stays at 31,
    // its copy takes 32, and p3, p4 and the day move to 33, 34 and 35.
    fields.insert(repeated_field, fields[repeated_field - 1]);
    return fields;
}

QString sex_of(QStringView field)
{
    if (field == u"m")
        return "male";
    if (field == u"f")
        return "female";
    return field == u"x" ? "mixed" : field.toString();
}

// What the director knows a column as, where it can be at fault.
QString name_of(const QString &column)
{
    // Columns of numbers and days are the ones value_of can refuse, so each of them needs a name
    // here; others get an empty one.
    static const QHash<QString, QString> names = {
        {"eid", "the event's id"},
        {"sid", "the match's id"},
        {"match", "the match's number"},
        {"rid", "the round"},
        {"drawsize", "the draw size"},
        {"ds", "the draw size"},
        {"pts", "the scoring mode"},
        {"points1", "the top side's number of points"},
        {"points2", "the bottom side's number of points"},
        {"dts_date", "the day"},
    };
    return names[column];
}

// None: the column can't hold it.
std::optional<Value> value_of(QStringView field, Kind kind)
{
    bool is_number = false;
    switch (kind) {
    case Kind::Whole: {
        // Fails for an empty field, too. The 0 for a missing number comes from empty_value, and
        // just for fields behind the record's end.
        const int number = field.toInt(&is_number);
        return is_number ? std::optional<Value>(number) : std::nullopt;
    }
    case Kind::Decimal: {
        const double number = field.toDouble(&is_number);
        return is_number && std::isfinite(number) ? std::optional<Value>(number) : std::nullopt;
    }
    case Kind::Day: {
        const auto day = date_of_slash_text(field.toString());
        return day ? std::optional<Value>(day->toString(Qt::ISODate)) : std::nullopt;
    }
    case Kind::Sex:
        return sex_of(field);
    case Kind::Text:
        break;
    }
    return field.toString();
}

Value empty_value(Kind kind)
{
    return kind == Kind::Whole || kind == Kind::Decimal ? Value(0) : Value("");
}

// A record may end early: what is missing is empty.
OrFault<Values> values_of(const QList<QStringView> &fields, const Layout &layout)
{
    const size_t count = fields.size();
    // Surplus fields up to the limit are passed over. An event has 8 columns: 15 fields are
    // accepted and the last 7 ignored, 16 are a fault.
    if (count > layout.size() + most_surplus_fields)
        return Fault{too_many_fields};
    Values values;
    values.reserve(layout.size());
    for (size_t i = 0; i < layout.size(); ++i) {
        const auto &[column, kind] = layout[i];
        const auto value = i < count ? value_of(fields[i], kind) : empty_value(kind);
        if (!value)
            return Fault{field_fault(name_of(column), fields[i].toString())};
        values.push_back(*value);
    }
    return values;
}

// Answers why not; empty: it is added.
QString add_record(std::vector<ResultsRecord> &records, const ResultsHeader &header,
                   const QList<QStringView> &fields, const Layout &layout)
{
    OrFault<Values> values = values_of(fields, layout);
    if (values)
        records.push_back({header, std::move(*values)});
    // Must be empty for a record that was added, as read_vm4_file takes other text for a failure.
    return values.fault();
}

QString name_of_record(const QList<QStringView> &fields, QStringView mark)
{
    const auto field = [&](const Layout &layout, const char *column) {
        return quoted_field(fields.value(columns_of(layout).indexOf(column)).toString());
    };
    if (mark == event_mark)
        return "event " + field(event_layout(), "eventname");
    return "match " + field(match_layout(), "mtttt") + " - " + field(match_layout(), "mbttt");
}

ResultsHeader header_of(const QList<QStringView> &fields)
{
    const auto field = [&](int at) { return fields.value(at).toString(); };
    return {field(0), field(1), field(2), field(3), field(4), field(5)};
}

} // namespace

QStringList ResultsHeader::lines() const
{
    return {
        "tournament: " + tn, "dates: " + dts, "venue: " + venue, "country: " + country, "surface: " + surface,
        "address: ",         address};
}

QStringList results_event_columns()
{
    return columns_of(event_layout());
}

QStringList results_match_columns()
{
    return columns_of(match_layout());
}

bool write_vm4_file(Database &tournament, const QString &path)
{
    TextWriter file(path);
    file.line(header_record(tournament) + header_mark + "^");

    tournament.each(
        "select " + results_event_columns().join(", ") + " from events where drawdone=1 order by eid", {},
        [&](const Row &event) { file.line(caret_record(event.texts(), marks) + event_mark + "^"); });

    const QString dates = tournament.text("select dates from tournament where idx=1");
    // The day for matches that have no valid one of their own: the tournament's, or 1/1/1900 where
    // dates isn't a day either.
    const QString first_day = day_field(dates, "1/1/1900");
    tournament.each("select " + written_match_columns().join(", ") + " from schedule order by sid", {},
                    [&](const Row &match) {
                        file.line(caret_record(match_fields(match, first_day), marks) + match_mark + "^");
                    });
    return file.commit();
}

OrFault<ResultsFile> read_vm4_file(const QString &path)
{
    const std::optional<QString> text = read_text(path);
    if (!text)
        return Fault{"the file cannot be read"};
    // The fields are views into this text, which must stay alive and unchanged until the last of
    // them has been converted.
    const QString records = strip_crlf(*text);
    QList<QStringView> all_fields = QStringView(records).split(u'^');
    // "a^b^&^" splits into "a", "b", "&" and an empty rest. Even an empty text gives one part, so
    // there is something to remove.
    all_fields.removeLast(); // no "^" ends it

    ResultsFile file;
    QList<QStringView> fields;
    qsizetype number = 1; // of the record
    for (const QStringView field : all_fields) {
        QString fault;
        if (field == header_mark) {
            // Holds for the records behind it, which take copies; a second header in the file
            // would apply from there on.
            file.header = header_of(fields);
        } else if (field == event_mark) {
            fault = add_record(file.events, file.header, fields, event_layout());
        } else if (field == match_mark) {
            // Taken out before the layout is applied, so that p3 and what follows fit their
            // columns again. A record that ends earlier has no repetition.
            if (fields.size() > repeated_field)
                fields.removeAt(repeated_field);
            fault = add_record(file.matches, file.header, fields, match_layout());
        } else {
            fields += field;
            continue;
        }
        // The field is still the mark here and tells which kind of record to name. A header counts
        // as a record, so a fault in the event right behind the first one is in record 2.
        if (!fault.isEmpty())
            return Fault{record_fault(number, name_of_record(fields, field), fault)};
        fields.clear();
        ++number;
    }
    return file;
}
