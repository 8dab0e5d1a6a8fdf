// Qt takes a tool tip that looks like markup for rich text: "Ann <b> Lee" would lose a part.
#pragma once

#include <QTextDocument>

// The tool tip that shows this text, such as a name, as it is.
inline QString plain_tip(const QString &text)
{
    return Qt::mightBeRichText(text) ? Qt::convertFromPlainText(text) : text;
}
