/*
 * Shows a placement in four percent boxes and reads it back with checks. Captions, values and
 * boxes share the order left, top, width, height, and the code relies on these indices.
 * checked_placement stops at the first wrong value, has that box typed anew and returns nothing.
 */
#include "pictures/printing/placement_boxes.h"

#include "core/box_checks.h"
#include "core/numbers.h"
#include "core/text.h"
#include "platform/message_box.h"

#include <QFormLayout>

PlacementBoxes::PlacementBoxes(QWidget *parent) : QWidget(parent)
{
    constexpr std::array<std::array<const char *, 2>, 4> names{
        {{"Text10", "left%"}, {"Text11", "top%"}, {"Text12", "width%"}, {"Text13", "height%"}}};
    auto *rows = new QFormLayout(this);
    rows->setContentsMargins({});
    for (size_t i = 0; i < boxes_.size(); ++i) {
        boxes_[i] = new TextBox(names[i][0], 32767, this, Holds::Value);
        boxes_[i]->setFixedWidth(boxes_[i]->fontMetrics().averageCharWidth() * 9);
        rows->addRow(names[i][1], boxes_[i]);
    }
}

void PlacementBoxes::show_placement(const Placement &placement)
{
    const int values[] = {placement.left, placement.top, placement.width, placement.height};
    for (size_t i = 0; i < boxes_.size(); ++i)
        boxes_[i]->set_value(QString::number(values[i]));
}

void PlacementBoxes::show_corner()
{
    boxes_[0]->set_value("0");
    boxes_[1]->set_value("0");
}

std::optional<Placement> PlacementBoxes::checked_placement(QPageLayout::Orientation orientation)
{
    // Done before the integer check, so that an empty box counts as 0 there; an empty width thus
    // arrives at the size check below as 0.
    for (TextBox *box : boxes_)
        if (is_blank(box->value()))
            box->set_value("0");
    // All four boxes must pass this before any of them is converted.
    for (TextBox *box : boxes_)
        if (!validate_integer(*box))
            return std::nullopt;
    std::array<int, 4> values{};
    for (size_t i = 0; i < boxes_.size(); ++i) {
        const qint64 value = whole_number(boxes_[i]->value());
        // Compared as 64 bits before the cast to int; 100 still passes, 101 is refused.
        if (value > 100) {
            boxes_[i]->type_anew();
            show_message("value is a percentage and must be between 0 and 100");
            return std::nullopt;
        }
        values[i] = static_cast<int>(value);
    }
    const Placement placement{orientation, values[0], values[1], values[2], values[3]};
    if (placement.shows_nothing()) {
        // Index 2 is the width and 3 the height; when both are 0, the width is asked for first.
        boxes_[placement.width == 0 ? 2 : 3]->type_anew();
        show_message(refusal_of_no_size);
        return std::nullopt;
    }
    return placement;
}
