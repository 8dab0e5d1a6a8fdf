#include "documents/match_texts.h"

#include "core/names.h"
#include "core/text.h"

QString detailed_side(const Row &match, Half half, const ShownDetails &shown)
{
    const bool is_top = half == Half::Top;
    const QString side = name_with_country(match.text(is_top ? "mtttt" : "mbttt"), shown.countries,
                                           match.text(is_top ? "mt_country" : "mb_country"));
    return shown.seeding ? side + in_brackets(match.text(is_top ? "mtseeding" : "mbseeding")) : side;
}

QString score_text(const Row &match, const ShownDetails &shown)
{
    const QString short_score = shown.short_score ? match.text("matchscore") : QString();
    const QString long_score = shown.long_score ? match.text("matchlongscore") : QString();
    const bool has_both = !short_score.isEmpty() && !long_score.isEmpty();
    return score_behind_names(match.text("mtttt") + match.text("mbttt"),
                              short_score + (has_both ? "~" : "") + long_score);
}

QString top_against_bottom(const QString &top, const QString &bottom, std::optional<Half> winner)
{
    if (!winner)
        return top + " vs " + bottom;
    return *winner == Half::Top ? top + "* bt " + bottom : top + " lost to " + bottom + "*";
}

Half winner_of_played(const Row &match)
{
    return winner_half(match).value_or(Half::Bottom);
}
