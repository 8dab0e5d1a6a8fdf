/*
 * A framed label of bounded width that shows a state in capitals and takes its colours from that
 * text.
 */
#include "online/state_label.h"

StateLabel::StateLabel(const char *name, QWidget *parent) : QLabel(parent)
{
    setObjectName(name);
    setTextFormat(Qt::PlainText);
    setAlignment(Qt::AlignCenter);
    setFrameStyle(QFrame::Box | QFrame::Plain);
    setAutoFillBackground(true);
    const int width = fontMetrics().horizontalAdvance("CLOSED") + 16;
    setMinimumWidth(width);
    setMaximumWidth(2 * width); // whatever the service calls a state, the page keeps its size
}

void StateLabel::show_state(const QString &state)
{
    // The colours are chosen by the capitals, so "Open" turns green as well.
    const QString text = state.toUpper();
    setText(text);
    // Without a state the label goes back to the palette it inherits.
    if (text.isEmpty())
        setPalette({});
    else if (text == "OPEN")
        setPalette({Qt::black, Qt::green});
    else if (text == "CLOSED")
        setPalette({Qt::black, Qt::red});
}
