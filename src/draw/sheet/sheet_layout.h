// Where everything stands on the sheet of a knock-out draw. All measures are in twips.
#pragma once

#include "draw/draw_painting.h"

#include <vector>

enum class SheetPart { Header, Position, Country, Seed, Name, Connector, Score, Handle, Final };

// Names, positions, countries and seeds are numbered by the places of their round, all others by its matches.
struct SheetCell {
    SheetPart part;
    int round, number;
    QRect area;
};

// What stands in the last column. Whoever wins one half of a draw has yet to play the final.
enum class LastColumn { Winner, FinalAboveWinner };
constexpr int final_lines = 5;

class SheetLayout {
public:
    SheetLayout(int drawsize, bool with_country, const TitleHeights &titles,
                LastColumn last_column = LastColumn::Winner);

    QRect header(int round) const; // the last one is the winner's
    QRect position(int place) const;
    QRect country(int place) const;
    QRect seed(int place) const;
    QRect name(int round, int place) const;
    QRect connector(int round, int match) const; // the box round a match, or round the winner
    // Beside the place that the match's winner takes, one column further on.
    QRect score(int round, int match) const;
    QRect handle(int round, int match) const;
    QRect final_result() const; // for `LastColumn::FinalAboveWinner`
    QRect timestamp() const;
    QRect site_label() const;
    QSize size() const;

    // Those behind come first.
    const std::vector<SheetCell> &cells() const { return cells_; }

private:
    int row_top(int place) const;
    int column_left(int round) const;
    int middle(int round, int place) const; // where the match that fills the place has its middle
    void list_cells();

    int drawsize_, winner_round_, header_top_, top_, shift_;
    bool with_country_;
    LastColumn last_column_;
    std::vector<SheetCell> cells_;
};

QString header_text(int round, int winner_round);
