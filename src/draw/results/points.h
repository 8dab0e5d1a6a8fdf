// Points of a round-robin match, as the director types them and as a score is made of them.
#pragma once

#include <QString>

// How the matches of a round robin are scored, as `events.pts` has it.
enum class Scoring {
    None,        // a knock-out event
    PointsAlone, // the score follows from the points
    WinIsPoint,  // the points follow from the winner
    PointsAndScores,
};

Scoring scoring_of(qint64 pts); // none for a number that we don't know
QString scoring_text(Scoring scoring);

constexpr auto points_characters = ".0123456789";

QString check_nothing(const QString &points); // "0" in place of a blank text
QString score_of_points(const QString &top, const QString &bottom);
bool are_points(const QString &text);       // a number, or nothing yet
double points_value(const QString &points); // of a checked text; three decimals, 0 when blank
