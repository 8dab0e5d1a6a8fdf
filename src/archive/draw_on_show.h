// The draw of a results file that the director looks at, with buttons that print and save it.
#pragma once

#include "archive/draws_panel.h"
#include "pictures/printing/picture_area.h"

class DrawOnShow : public QWidget {
    Q_OBJECT

public:
    struct Names {
        const char *print_button;
        QString nothing_to_save;
    };
    DrawOnShow(const Names &names, DrawsPanel *draws, QWidget *parent);

    bool view(const ListedDraw &draw, bool with_countries); // false: there is no picture, as was said
    void forget() { draw_.reset(); }                        // the picture stays
    void clear();

private:
    DrawsPanel *draws_;
    PictureArea *picture_;
    std::optional<ListedDraw> draw_;
};
