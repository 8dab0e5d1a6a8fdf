// The tournament's name, dates and currency
#pragma once

#include "online/details/header.h"
#include "platform/controls/text_boxes.h"

class HeaderPage : public QWidget {
    Q_OBJECT

public:
    HeaderPage();

    QString name_and_dates() const; // as lines of a text

private:
    TournamentHeader typed() const;
    bool save_tournament(); // false: a character is refused
    void upload();
    void set_dates();

    TextBox *name_, *dates_, *currency_;
};
