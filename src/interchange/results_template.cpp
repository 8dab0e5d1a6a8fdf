/*
 * Writes matches as comma lines to be filled in, and applies such lines as results. check_line
 * takes a line through read_line, fault_of_fields and fault_of_match to a ResultChange, which
 * holds the stored result beside the new one. It serves both find_overwriting_lines, which writes
 * nothing, and import_results, which stores the changes. The former compares with what is stored,
 * so it tells something only before the import. Which parts of a typed result count depends on the
 * Scoring of the match, applied in result_of_line.
 */
#include "interchange/results_template.h"

#include "core/match_states.h"
#include "core/names.h"
#include "core/numbers.h"
#include "core/order_of_play.h"
#include "core/text.h"
#include "draw/results/loaded_match.h"
#include "interchange/comma_lines.h"

#include <QSet>

namespace {

const ImportFormat format{"vm6", ',',
                          8,     "expecting 8 commas got %1 commas",
                          false, "text behind the last comma,does another value hold a comma?"};

// Left in place, this gets its line refused, as the flag must be 0, 1 or 2; a score prompt left in
// place counts as blank.
constexpr auto winner_prompt = "winner value(0-no winner 1-player1 2-player2)";
constexpr auto score_prompt = "score";
constexpr auto long_score_prompt = "longscore";

QString template_line(const Row &match, bool with_prompts)
{
    const auto score = [&](const char *column, const char *prompt) {
        const QString stored = trim_blanks(match.text(column));
        // A score already stored is written even with prompts; the prompt stands only for a blank
        // one.
        return stored.isEmpty() && with_prompts ? prompt : stored;
    };
    return comma_line({match.text("sid"), match.text("mtttt"), match.text("mbttt"),
                       with_prompts ? winner_prompt : "0", score("matchscore", score_prompt),
                       score("matchlongscore", long_score_prompt), number_text(match.real("points1")),
                       number_text(match.real("points2"))});
}

// The fields of a line as they are applied.
struct ResultLine {
    QString sid, top, bottom, flag, score, long_score, points1, points2;
};

QString fault_of_sid(const QString &sid)
{
    if (sid.isEmpty())
        return "no match id defined";
    // Ten digits fit a qint64, so toLongLong in check_line can't overflow.
    if (sid.size() > 10)
        return "match id  > 10 characters";
    return fault_of(check_integer(sid));
}

QString fault_of_name(const QString &typed, const QString &label)
{
    const QString name = lower_case(trim_blanks(typed));
    if (name.isEmpty())
        return label + " name required";
    if (name.size() > 100)
        return label + " name cannot be > 100 characters";
    return fault_of_placeholder(name, label + " name");
}

QString fault_of_flag(const QString &flag)
{
    if (flag.isEmpty())
        return "result flag required";
    return QStringList{"0", "1", "2"}.contains(flag) ? "" : "invalid result flag, must be 0,1 or 2:";
}

QString fault_of_score(const QString &score, const QString &label, int limit)
{
    // Blanks at the ends don't count: with a limit of 14, a score of 14 characters passes and one
    // of 15 doesn't.
    if (trim_blanks(score).size() > limit)
        return QString("%1 score cannot be > %2 characters in length").arg(label).arg(limit);
    for (const QChar refused : QStringLiteral(u"¿~"))
        if (score.contains(refused))
            return label + " score cannot contain character " + refused;
    return {};
}

QString fault_of_points(const QString &points)
{
    return points.size() > 10 ? "points cannot be > 10 characters in length" : fault_of(check_double(points));
}

// A prompt that nobody replaced is no score.
QString without_prompt(const QString &score, const char *prompt)
{
    return same_name(score, prompt) ? QString() : score;
}

ResultLine read_line(const QStringList &fields)
{
    // In the order of ResultLine's members. All eight fields must be there, as they are taken by
    // index.
    return {trim_blanks(fields[0]),
            fields[1],
            fields[2],
            trim_blanks(fields[3]),
            without_prompt(fields[4], score_prompt),
            without_prompt(fields[5], long_score_prompt),
            check_nothing(fields[6]),
            check_nothing(fields[7])};
}

std::optional<LineFault> fault_of_fields(const ResultLine &line)
{
    // The place in this array gives the field number reported: a bad flag is field 4. Only the
    // first fault is answered.
    const QString faults[] = {
        fault_of_sid(line.sid),
        fault_of_name(line.top, "p1"),
        fault_of_name(line.bottom, "p2"),
        fault_of_flag(line.flag),
        fault_of_score(line.score, "short", 14),
        fault_of_score(line.long_score, "long", 100),
        fault_of_points(line.points1),
        fault_of_points(line.points2),
    };
    int field = 0;
    for (const QString &fault : faults) {
        ++field;
        if (!fault.isEmpty())
            return LineFault{fault, field};
    }
    return {};
}

// Why this match can't have the result; empty: it can.
QString fault_of_match(const std::optional<LoadedMatch> &match, const ResultLine &line, const Words &words)
{
    if (!match)
        return words.match + " id not found:" + line.sid;
    if (match->is_winners_record)
        return "invalid " + words.match + " id" + line.sid;
    if (match->is_singles && line.top.contains('/'))
        return "player1 name contains a '/'";
    if (match->is_singles && line.bottom.contains('/'))
        return "player2 name contains a '/'";
    // Each name is compared with its own side, so a line with the two swapped is refused; its flag
    // and points would go to the wrong player.
    for (const auto &[typed, side] : {std::pair(line.top, match->top), std::pair(line.bottom, match->bottom)})
        if (!same_name(single_blanks(typed), single_blanks(side.name)))
            return "cannot find player " + typed + " in " + words.match + "=" + line.sid;
    return {};
}

// Where points alone count, a score without them would be lost, and nobody would have a point.
QString fault_of_lost_score(const ResultLine &line, Scoring scoring)
{
    // A score that merely repeats the points isn't lost: "0/0" without points passes, while "6-4"
    // without points is refused.
    const bool follows = trim_blanks(line.score) == score_of_points(line.points1, line.points2);
    const bool has_score = !is_blank(line.long_score) || (!is_blank(line.score) && !follows);
    const bool has_points = points_value(line.points1) != 0 || points_value(line.points2) != 0;
    const bool is_lost = scoring == Scoring::PointsAlone && has_score && !has_points;
    return is_lost ? "points required,the score follows from them in this event" : "";
}

MatchResult result_of_line(const ResultLine &line, Scoring scoring)
{
    MatchResult result{
        {}, line.score, line.long_score, points_value(line.points1), points_value(line.points2)};
    // fault_of_flag has left just 0, 1 and 2, so what isn't "1" here is "2". With "0" the winner
    // stays empty.
    if (line.flag != "0")
        result.winner = line.flag == "1" ? Half::Top : Half::Bottom;
    if (scoring == Scoring::PointsAlone) {
        // The typed score gives way to the one made from the points, so the two can't disagree.
        result.score = score_of_points(line.points1, line.points2);
        result.long_score.clear();
    } else if (scoring == Scoring::WinIsPoint) {
        // The typed points are dropped: flag 1 gives 1 and 0, flag 2 gives 0 and 1, flag 0 gives
        // neither side a point.
        result.points1 = result.winner == Half::Top;
        result.points2 = result.winner == Half::Bottom;
    }
    return result;
}

bool is_same_result(const MatchResult &a, const MatchResult &b)
{
    return a.winner == b.winner && trim_blanks(a.score) == trim_blanks(b.score) &&
           trim_blanks(a.long_score) == trim_blanks(b.long_score) && a.points1 == b.points1 &&
           a.points2 == b.points2;
}

// What a line that can be applied does to its match.
struct ResultChange {
    qint64 sid = 0;
    MatchResult stored, result;
    bool is_none() const { return is_same_result(stored, result); }
};

// The change has a meaning only where there is no fault.
struct CheckedLine {
    std::optional<LineFault> fault;
    ResultChange change;
};

CheckedLine check_line(Database &db, const QStringList &fields, const Words &words)
{
    const ResultLine line = read_line(fields);
    if (const auto fault = fault_of_fields(line))
        return {fault, {}};
    const std::optional<LoadedMatch> match = load_match(db, line.sid.toLongLong(), words);
    // 9 lies past the eight fields, for the fault shows only against the stored match.
    if (const QString fault = fault_of_match(match, line, words); !fault.isEmpty())
        return {LineFault{fault, 9}, {}};
    // From here on match holds a value, for fault_of_match answers a fault where it doesn't.
    if (const QString fault = fault_of_lost_score(line, match->scoring); !fault.isEmpty())
        return {LineFault{fault, 9}, {}};

    const ResultChange change{match->sid, match->result, result_of_line(line, match->scoring)};
    // An unchanged result passes even then, so a file can be imported again after the following
    // matches were played.
    if (!change.is_none() && match->has_fixed_winner())
        return {LineFault{QString("following %1 for %1 %2 already played, rollback the following %1 before "
                                  "changing the result")
                              .arg(words.match, line.sid),
                          9},
                {}};
    return {{}, change};
}

bool has_points(const MatchResult &result)
{
    return result.points1 != 0 || result.points2 != 0;
}

bool empties_score(const ResultChange &change)
{
    const auto &[sid, stored, result] = change;
    // One of the three going blank is enough, even if the others are filled in.
    return (!is_blank(stored.score) && is_blank(result.score)) ||
           (!is_blank(stored.long_score) && is_blank(result.long_score)) ||
           (has_points(stored) && !has_points(result));
}

// What was blank is only filled in. So is the "0/0" of a match that has no points yet.
bool replaces_score(const ResultChange &change)
{
    const auto &[sid, stored, result] = change;
    const auto replaces = [](const QString &earlier, const QString &later) {
        return !is_blank(earlier) && trim_blanks(earlier) != trim_blanks(later);
    };
    // Stored points of 0 and 0 count as blank, so the first points replace nothing.
    return (stored.score != score_of_points({}, {}) && replaces(stored.score, result.score)) ||
           replaces(stored.long_score, result.long_score) ||
           (has_points(stored) && (stored.points1 != result.points1 || stored.points2 != result.points2));
}

enum class Overwrites { Nothing, Result, ResultByNone };

Overwrites overwrites(Database &db, const ResultChange &change)
{
    const auto &[sid, stored, result] = change;
    // A draw has no winner to show for it, so the stored state must tell it from a match without a
    // result.
    const bool was_drawn = db.exists("select 1 from schedule where sid=? and match_state=? and " + is_level,
                                     {sid, match_played});
    const bool had_result = stored.winner || was_drawn;
    // Comes first: a line that changes the winner counts as changed even if it also blanks the
    // score.
    if (had_result && result.winner && result.winner != stored.winner)
        return Overwrites::Result;
    // Where points count, a draw at 3:3 entered as 2:2 stays a draw and is a changed result;
    // entered as 3:2 without a winner, it loses its result.
    const bool is_drawn = was_drawn && result.points1 == result.points2;
    if (empties_score(change) || (had_result && !result.winner && !is_drawn))
        return Overwrites::ResultByNone;
    // A match without a result so far may get another score without being counted.
    return had_result && replaces_score(change) ? Overwrites::Result : Overwrites::Nothing;
}

} // namespace

QStringList results_template(Database &db, bool with_prompts)
{
    QStringList lines;
    db.each("select * from schedule where match_state in ('2', '2.1') order by sid", {},
            [&](const Row &match) {
                if (is_real_name(match.text("mtttt"), Reading::AsWritten) &&
                    is_real_name(match.text("mbttt"), Reading::AsWritten))
                    lines << template_line(match, with_prompts);
            });
    return lines;
}

OverwritingLines find_overwriting_lines(Database &db, const QStringList &lines, const Words &words)
{
    OverwritingLines found;
    // Each line is checked against the database as it is, not as the lines before it would leave
    // it.
    for (const QString &line : lines) {
        const QStringList fields = split_line(line, format).fields;
        // An empty list would break the indexing in read_line, so such a line isn't checked and,
        // like a faulty one, goes to the others.
        const CheckedLine checked = fields.isEmpty() ? CheckedLine() : check_line(db, fields, words);
        const bool is_applied = !fields.isEmpty() && !checked.fault;
        switch (is_applied ? overwrites(db, checked.change) : Overwrites::Nothing) {
        case Overwrites::Result:
            ++found.changed;
            break;
        case Overwrites::ResultByNone:
            ++found.cleared;
            break;
        case Overwrites::Nothing:
            found.others << line;
        }
    }
    return found;
}

ImportResult import_results(Database &db, const ImportFile &file, const Words &words)
{
    return db.transaction([&] {
        int without_winner = 0;
        ImportResult result =
            import_lines(file, format, [&](const QStringList &fields) -> std::optional<LineFault> {
                const auto [fault, change] = check_line(db, fields, words);
                if (fault)
                    return fault;
                // An unchanged result isn't written, but is still counted below if it has no
                // winner.
                if (!change.is_none())
                    write_result(db, change.sid, change.result);
                without_winner += !change.result.winner;
                return {};
            });
        if (without_winner > 0)
            result.remark = QString(",%1 without a winner").arg(without_winner);
        // Done once for the whole file, after the last result, and not at all if no line was
        // imported.
        if (result.imported > 0) {
            update_all_match_states(db);
            live_match_numbers_do(db, {});
        }
        return result;
    });
}
