#include "draw/making/display_names.h"

#include "core/names.h"
#include "core/text.h"

#include <QRegularExpression>

namespace {

struct ShortForms {
    QStringList tried;                        // the best first
    QString first_round_stem, sub_round_stem; // a number is put behind them when none of those is free
};

// The name cut to its room, but for its last letters.
QString shortened(const QString &name, qsizetype room, qsizetype kept)
{
    return trim_blanks(name.chopped(kept).left(room - kept)) + name.last(kept);
}

// A number behind the surname tells players of one name apart, so it stays.
ShortForms forms_of_player(const QString &fname, const QString &sname)
{
    static const QRegularExpression number(" [0-9]{1,4}$");
    const qsizetype kept = number.match(sname).capturedLength();
    const QString initial = fname.left(1).toUpper();
    const QString surname = sname.left(1).toUpper() + sname.mid(1);
    QStringList tried{initial + "." + surname, initial + surname, surname};
    for (const int room : {15, 13, 12, 10})
        tried += shortened(sname, room, kept);
    return {tried, tried.last(), tried.last()};
}

// A team has no surname: its whole name stands in the first one. A short last word ("II", "U12") tells the
// teams of one club apart, so it stays.
ShortForms forms_of_team(const QString &name)
{
    constexpr qsizetype longest_kept_word = 4;
    const qsizetype blank = name.lastIndexOf(' ');
    const bool keeps_last_word = blank > 0 && name.size() - blank - 1 <= longest_kept_word;
    const qsizetype kept = keeps_last_word ? name.size() - blank : 0;
    const auto form = [&](qsizetype room) { return shortened(name, room, kept); };
    return {{form(17), form(16), form(15), form(14), form(13), form(12)}, form(12), form(10)};
}

ShortForms forms_of_pair(const QString &first, const QString &second)
{
    const auto form = [&](int first_length, int second_length) {
        return trim_blanks(first.left(first_length) + "/" + second.left(second_length));
    };
    return {{form(9, 8), form(8, 9), form(8, 8), form(8, 7), form(7, 8), form(7, 7), form(7, 6), form(6, 7),
             form(6, 6), form(5, 4), form(4, 5)},
            form(4, 5).toLower(),
            form(3, 4).toLower()};
}

ShortForms short_forms(const EntryName &entry)
{
    if (!entry.player.contains('/'))
        return entry.playersname.isEmpty() ? forms_of_team(entry.playerfname)
                                           : forms_of_player(entry.playerfname, entry.playersname);
    if (entry.playersname.isEmpty() && entry.partnersname.isEmpty())
        return forms_of_pair(entry.playerfname, entry.partnerfname);
    return forms_of_pair(entry.playersname, entry.partnersname);
}

} // namespace

std::vector<EntryName> entry_names(Database &db, qint64 eid)
{
    return db.rows("select player, playerfname, playersname, partnerfname, partnersname from evententries"
                   " where eid=? order by ent_idx",
                   {eid}, [](const Row &row) {
                       const auto part = [&](const char *column) { return trim_blanks(row.text(column)); };
                       return EntryName{row.text("player"), part("playerfname"), part("playersname"),
                                        part("partnerfname"), part("partnersname")};
                   });
}

DisplayNames::DisplayNames(const std::vector<EntryName> &entries, int last_number) : last_number_(last_number)
{
    for (const EntryName &entry : entries)
        entries_.insert(name_key(entry.player), entry);
}

void DisplayNames::use(const QString &name)
{
    in_use_.insert(name_key(name));
}

void DisplayNames::make(Side &side)
{
    side.first_round_name = side.sub_round_name = side.name;
    if (side.name.size() <= sub_round_room)
        return;
    const ShortForms forms = short_forms(entries_.value(name_key(side.name)));
    if (side.name.size() > first_round_room) {
        side.first_round_name = free_form(forms.tried, first_round_room);
        if (side.first_round_name.isEmpty())
            side.first_round_name = numbered(forms.first_round_stem);
    }
    side.sub_round_name = side.first_round_name;
    if (side.sub_round_name.size() <= sub_round_room)
        return;
    side.sub_round_name = free_form(forms.tried, sub_round_room);
    if (side.sub_round_name.isEmpty())
        side.sub_round_name = numbered(forms.sub_round_stem);
}

QString DisplayNames::free_form(const QStringList &forms, int room) const
{
    for (const QString &form : forms)
        if (form.size() <= room && !form.isEmpty() && !in_use_.contains(name_key(form)))
            return form;
    return {};
}

QString DisplayNames::numbered(const QString &form)
{
    QString name;
    do
        name = form + QString::number(++last_number_);
    while (in_use_.contains(name_key(name)));
    return name;
}

// Every cell of round 1 counts: those that have their short names by all three, the others by the full one.
int name_knockout(std::vector<Side> &sides, const std::vector<EntryName> &entries)
{
    DisplayNames names(entries);
    for (const Side &side : sides)
        names.use(side.name);
    for (Side &side : sides) {
        names.make(side);
        names.use(side.first_round_name);
        names.use(side.sub_round_name);
    }
    return names.last_number();
}

// Here the first-round name is shown everywhere, and it alone counts.
int name_round_robin(std::vector<Side> &sides, const std::vector<EntryName> &entries)
{
    DisplayNames names(entries);
    for (Side &side : sides) {
        names.make(side);
        names.use(side.first_round_name);
        side.sub_round_name = side.first_round_name;
    }
    return names.last_number();
}
