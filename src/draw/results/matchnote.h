// The notes of one match
#pragma once

#include "draw/results/match_notes.h"
#include "platform/controls/line_list.h"
#include "platform/controls/text_boxes.h"
#include "shell/dialog.h"

class MatchNote : public Dialog {
    Q_OBJECT

public:
    explicit MatchNote(QWidget *caller);
    bool init(qint64 sid); // false: there is no such match

private:
    void arrange();
    MatchNotes::Player &chosen_player();
    void save();
    void clear_all();

    qint64 sid_ = 0;
    MatchNotes notes_;
    LineList *players_; // the id of a line is the player's place
    TextBox *player_note_, *general_note_;
};
