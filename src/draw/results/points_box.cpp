/*
 * Keeps a points field from standing empty and reports the user's edits after the text has been
 * put right.
 */
#include "draw/results/points_box.h"

#include "core/text.h"
#include "draw/results/points.h"
#include "platform/controls/handler.h"

PointsBox::PointsBox(const char *name, QWidget *parent) : TextBox(name, 10, parent, Holds::Value)
{
    take_only(points_characters);
    on(this, &QLineEdit::textEdited, this, [this] {
        // The 0 is selected so that the next digit replaces it: typing 5 gives 5, not 05.
        if (is_blank(text())) {
            set_value("0");
            selectAll();
        }
        emit points_typed();
    });
}

// The key for decimals on many keypads.
QString PointsBox::taken_as(const QString &typed) const
{
    return TextBox::taken_as(typed).replace(',', '.');
}

void PointsBox::mouseReleaseEvent(QMouseEvent *event)
{
    TextBox::mouseReleaseEvent(event);
    if (text() == "0")
        selectAll();
}
