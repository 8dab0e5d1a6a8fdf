/*
 * Drops the reserved characters from a score and reports double clicks and real departures from
 * the box.
 */
#include "draw/results/score_box.h"

#include "draw/results/score_checks.h"

#include <QFocusEvent>

ScoreBox::ScoreBox(const char *name, QWidget *parent) : TextBox(name, 32767, parent, Holds::Score)
{
    drop(refused_in_scores);
}

void ScoreBox::mouseDoubleClickEvent(QMouseEvent *)
{
    emit double_clicked();
}

void ScoreBox::focusOutEvent(QFocusEvent *event)
{
    TextBox::focusOutEvent(event);
    // A context menu or a switch to another window takes the focus for a while without ending the
    // edit.
    if (event->reason() != Qt::PopupFocusReason && event->reason() != Qt::ActiveWindowFocusReason)
        emit left();
}
