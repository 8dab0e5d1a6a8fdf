// tournament configuration: what the tournament is called, where it is, and what players read and may enter
// online
#pragma once

#include "shell/dialog.h"

class ScTdetails : public Dialog {
    Q_OBJECT

public:
    explicit ScTdetails(QWidget *caller);
    bool init();
};
