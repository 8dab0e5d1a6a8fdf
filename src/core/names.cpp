/*
 * Compares, tidies and splits names, and recognises the texts that stand in a draw where no player
 * is known. Comparing trims the ends of a name, while storing goes through single_blanks, which
 * also cleans its inside. A pair is one text with a slash, and split_pair is the shared way into
 * it: for countries, for the players of a match and for the labels of group matches. Apart from
 * match_players, which reads one row of schedule, the functions work on their arguments alone.
 */
#include "core/names.h"

#include "core/text.h"
#include "platform/blanks.h"
#include "platform/collation.h"

#include <QRegularExpression>
#include <algorithm>

QString name_key(const QString &name)
{
    return lcase(trim_blanks(name));
}

bool same_name(const QString &a, const QString &b)
{
    return compare_text(trim_blanks(a), trim_blanks(b)) == 0;
}

QString lower_case(const QString &text)
{
    // Greek writes sigma differently at the end of a word, which lowering letter by letter doesn't
    // see. The pattern wants a letter before it and none behind it, so a sigma that stands alone
    // stays as it is.
    static const QRegularExpression last_sigma(QStringLiteral(u"(?<=\\p{L})σ(?!\\p{L})"));
    QString small = text.toLower();
    small.replace(QStringLiteral(u"i\u0307"), "i"); // what Unicode makes of İ
    return small.replace(last_sigma, QStringLiteral(u"ς"));
}

QString single_blanks(const QString &name)
{
    return with_blanks(without_invisible_marks(name)).split(' ', Qt::SkipEmptyParts).join(' ');
}

QString firstcap(const QString &name)
{
    // Composing makes a letter and its accent one code point, so that the accent stays with the
    // capital.
    const QString trimmed = single_blanks(name).normalized(QString::NormalizationForm_C);
    if (trimmed.isEmpty())
        return {};
    // Code points, not UTF-16 units: a first letter that takes two units isn't cut in half. "anna
    // MARIA" becomes "Anna maria".
    std::u32string letters = lower_case(trimmed).toStdU32String();
    // Not toUpper(): Georgian names begin with no capital.
    letters[0] = QChar::toTitleCase(trimmed.toStdU32String()[0]);
    return QString::fromStdU32String(letters);
}

QString full_name(const QString &fname, const QString &sname)
{
    // Without a second name the text ends in a blank, which single_blanks drops.
    return single_blanks(fname + " " + sname);
}

Pair split_pair(const QString &text)
{
    // "A/B/C" gives "A" and "B/C". Without a slash the whole text is the first half, and the
    // second is empty.
    const qsizetype slash = text.indexOf('/');
    if (slash < 0)
        return {trim_blanks(text), "", false};
    return {trim_blanks(text.left(slash)), trim_blanks(text.mid(slash + 1)), true};
}

bool is_single_country(const QString &text)
{
    const QString country = trim_blanks(text);
    return country.size() <= 3 && !country.contains('/');
}

QString name_with_country(const QString &name, bool on, const QString &country)
{
    if (!on)
        return name;
    const Pair pair = split_pair(name);
    if (!pair.is_pair)
        return name + in_brackets(country);
    // A country without a slash counts for the first player, and the second gets an empty one.
    const Pair countries = split_pair(country);
    return pair.first + in_brackets(countries.first) + "/" + pair.second + in_brackets(countries.second);
}

QString held_in_order(const QString &names, const QString &text)
{
    const bool runs_left = std::ranges::any_of(
        names, [](QChar c) { return c.direction() == QChar::DirR || c.direction() == QChar::DirAL; });
    constexpr QChar left_to_right_mark(0x200E);
    return runs_left && !text.isEmpty() ? left_to_right_mark + text : text;
}

Placeholder placeholder_kind(const QString &name, Reading reading)
{
    const QString text = reading == Reading::Folded ? name_key(name) : name;
    if (is_blank(text))
        return Placeholder::Empty;
    // "bye" must be the whole text, but the next two need only begin it: "qualifier 3" is a
    // qualifier.
    if (text == "bye")
        return Placeholder::Bye;
    if (text.startsWith("wildcard"))
        return Placeholder::Wildcard;
    if (text.startsWith("qualifier"))
        return Placeholder::Qualifier;
    return Placeholder::None;
}

bool is_real_name(const QString &name, Reading reading)
{
    return placeholder_kind(name, reading) == Placeholder::None;
}

bool is_partner_required(const QString &name)
{
    return name_key(name) == "preq preq";
}

MatchPlayers match_players(Database &db, qint64 sid)
{
    const auto sides = db.row("select mtttt, mbttt from schedule where sid=?", {sid}, [](const Row &row) {
        return QStringList{row.text("mtttt"), row.text("mbttt")};
    });
    if (!sides)
        return {};
    MatchPlayers players{true, {}};
    for (const QString &side : *sides) {
        // In singles the second half is empty, and is_real_name drops it as it drops a bye.
        const Pair pair = split_pair(side);
        for (const QString &name : {pair.first, pair.second})
            if (is_real_name(name))
                players.names += name;
    }
    return players;
}

QString event_list_line(qint64 eid, const QString &name, bool marked)
{
    return QString("(%1)").arg(eid) + name + (marked ? "*" : "");
}

QString sex_code(const QString &text)
{
    static const QHash<QString, QString> codes = {
        {"male", "m"},         {"female", "f"},       {"male.male", "mm"},
        {"male.female", "mf"}, {"female.male", "fm"}, {"female.female", "ff"},
    };
    // The match is exact; a text that isn't listed gives an empty code.
    return codes.value(text);
}

bool all_three_equal(const QString &a, const QString &b, const QString &c)
{
    return a == b && b == c;
}

QString round_label(const QString &short_name, const Words &words)
{
    if (short_name.contains('/')) {
        const Pair match = split_pair(short_name);
        return QString("(rr,%1 %2 of %3),").arg(words.match, match.first, match.second);
    }
    // "2.3" is the second of three rounds: 1 << (3 - 2 + 1) = 4 sides are left of 1 << 3 = 8,
    // which gives "(r2,round of 4,ds=8,semis),". A round beyond the last, as in "4.3", gives the
    // empty label.
    static const QRegularExpression round_of_rounds("^([1-7])\\.([1-7])$");
    const auto found = round_of_rounds.match(short_name);
    const int round = found.captured(1).toInt();
    const int rounds = found.captured(2).toInt();
    if (!found.hasMatch() || round > rounds)
        return "(),";
    const int sides = 1 << (rounds - round + 1);
    const QString known_as = sides == 8 ? ",quaters" : sides == 4 ? ",semis" : sides == 2 ? ",final" : "";
    return QString("(r%1,round of %2,ds=%3%4),").arg(round).arg(sides).arg(1 << rounds).arg(known_as);
}
