// The four boxes that hold a picture's place on the page in percent.
#pragma once

#include "pictures/printing/print_configurations.h"
#include "platform/controls/text_boxes.h"

#include <array>

class PlacementBoxes : public QWidget {
    Q_OBJECT

public:
    explicit PlacementBoxes(QWidget *parent);

    void show_placement(const Placement &placement);
    void show_corner(); // left and top are 0, the others stay
    // Empty boxes become 0. None: the director has read what is wrong.
    std::optional<Placement> checked_placement(QPageLayout::Orientation orientation);

private:
    std::array<TextBox *, 4> boxes_; // left, top, width, height
};
