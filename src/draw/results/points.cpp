/*
 * Turns typed round-robin points into numbers and score texts, with a blank text standing for 0.
 */
#include "draw/results/points.h"

#include "core/checks.h"
#include "core/numbers.h"
#include "core/text.h"

Scoring scoring_of(qint64 pts)
{
    // The range is checked before the cast, so 0, 4 or a negative number becomes None and not a
    // value without an enumerator.
    return pts >= 1 && pts <= 3 ? static_cast<Scoring>(pts) : Scoring::None;
}

QString scoring_text(Scoring scoring)
{
    switch (scoring) {
    case Scoring::PointsAlone:
        return "allocate points,scores locked";
    case Scoring::WinIsPoint:
        return "a win is a point,scores open";
    case Scoring::PointsAndScores:
        return "allocate points,scores open";
    case Scoring::None:
        break;
    }
    return {};
}

QString check_nothing(const QString &points)
{
    return is_blank(points) ? "0" : points;
}

QString score_of_points(const QString &top, const QString &bottom)
{
    // A blank top and a bottom of 2 give 0/2.
    return check_nothing(top) + "/" + check_nothing(bottom);
}

bool are_points(const QString &text)
{
    return is_blank(text) || check_double(text).ok_in_box();
}

double points_value(const QString &points)
{
    return round3(trim_blanks(points).toDouble());
}
