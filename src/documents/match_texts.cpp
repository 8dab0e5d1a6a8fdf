/*
 * Turns a row of a match table into the text of one side or of the score, with only the details
 * that are asked for.
 */
#include "documents/match_texts.h"

#include "core/names.h"
#include "core/text.h"
#include "draw/results/points.h"

static QString short_score_from(const Row &match, Half first)
{
    const QString score = match.text("matchscore");
    const bool is_made_of_points = scoring_of(match.number("scoring")) == Scoring::PointsAlone;
    if (first == Half::Top || !is_made_of_points)
        return score;
    // The score is stored with the points of the top side first. For the bottom side "21/15" is
    // split and put together again from 15 and 21. A score without exactly one slash, such as an
    // empty one, is returned as it stands.
    const QStringList points = score.split('/');
    return points.size() == 2 ? score_of_points(points[1], points[0]) : score;
}

QString detailed_side(const Row &match, Half half, const ShownDetails &shown)
{
    const bool is_top = half == Half::Top;
    const QString side = name_with_country(match.text(is_top ? "mtttt" : "mbttt"), shown.countries,
                                           match.text(is_top ? "mt_country" : "mb_country"));
    return shown.seeding ? side + in_brackets(match.text(is_top ? "mtseeding" : "mbseeding")) : side;
}

QString score_text(const Row &match, const ShownDetails &shown, Half first)
{
    const QString short_score = shown.short_score ? short_score_from(match, first) : QString();
    const QString long_score = shown.long_score ? match.text("matchlongscore") : QString();
    // The "~" parts two scores, so it is left out when either is empty or not wanted.
    const bool has_both = !short_score.isEmpty() && !long_score.isEmpty();
    return held_in_order(match.text("mtttt") + match.text("mbttt"),
                         short_score + (has_both ? "~" : "") + long_score);
}
