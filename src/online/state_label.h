// "OPEN" on green or "CLOSED" on red: a state of the tournament online
#pragma once

#include <QLabel>

class StateLabel : public QLabel {
    Q_OBJECT

public:
    StateLabel(const char *name, QWidget *parent);

    void show_state(const QString &state); // one that is neither is shown on the colour before it
};
