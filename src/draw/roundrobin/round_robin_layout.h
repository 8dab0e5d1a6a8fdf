// Where everything stands in the grid of a round robin: the marks of all players against each other, beside
// them the standings, below them the matches and the players. All measures are in twips.
#pragma once

#include "draw/draw_painting.h"

// How high the list of players is: in the window with room between its lines, in a picture as many whole
// lines as the same height holds.
enum class PlayerList { Spaced, WholeLines };

class RoundRobinLayout {
public:
    RoundRobinLayout(int players, const TitleHeights &titles, PlayerList player_list = PlayerList::Spaced);

    // Row 0 holds the captions. Columns count from 1, as players do.
    enum class Mark { Number, Name, Wins };
    QRect mark(int row, Mark column) const;
    QRect mark_against(int row, int opponent) const;
    QRect standing(int row) const; // of a name; its points stand beside it
    QRect standing_points(int row) const;

    enum class Column { Number, Time, Top, Versus, Bottom, Score, Points1, Points2 };
    QRect match(int number, Column column) const;
    QRect handle(int match) const;

    QRect timestamp() const;
    QRect site_label() const;       // in pictures
    QRect player(int number) const; // a line of the list of players
    QRect players() const;
    QRect scoring() const;
    QSize size() const;

private:
    int mark_top(int row) const;
    int matches_top() const;

    int players_, matches_, top_;
    PlayerList player_list_;
};
