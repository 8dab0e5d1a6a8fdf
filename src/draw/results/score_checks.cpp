/*
 * Looks for reserved characters in the given scores and stops at the first one found.
 */
#include "draw/results/score_checks.h"

#include "platform/message_box.h"

bool check_scores(std::initializer_list<ScoreField> scores)
{
    for (const QChar refused : QString(refused_in_scores))
        for (const ScoreField &score : scores) {
            // With the characters in the outer loop, a ¿ in the last score is reported before a ~
            // in the first.
            const qsizetype position = score.box.value().indexOf(refused);
            if (position < 0)
                continue;
            score.box.select_refused(static_cast<int>(position));
            show_message(score.name + " cannot contain the character " + refused);
            return false;
        }
    return true;
}
