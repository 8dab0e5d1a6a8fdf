/*
 * Lays out the boxes that choose the website's pages: on top a menu of ready styles with a
 * select-all beside its heading, below it a grid of the single boxes. The boxes come from the
 * caller and both parts work on them, so a style or the select-all changes what the grid shows.
 * Some boxes have a pair of switches beside them instead of a second box. The two switches of a
 * pair turn over together, though each has a settings key of its own.
 */
#include "website/options_panel.h"

#include "core/setting_box.h"
#include "platform/controls/choices.h"
#include "platform/controls/command_menu.h"
#include "platform/controls/select_all.h"

using enum WebsiteBox;

namespace {

struct PageSwitch {
    const char *name;
    QString caption, key;
};

// Two labels that turn over together, whichever is clicked.
QHBoxLayout *make_switch_pair(const PageSwitch &left, const PageSwitch &right, QWidget *parent)
{
    const auto make = [&](const PageSwitch &made) {
        return make_setting_switch(made.name, made.caption, Switch::Look::Flag, made.key, parent);
    };
    Switch *const one = make(left), *const other = make(right);
    const auto turn_along = [](Switch *clicked, Switch *partner, const QString &key) {
        // Only the partner is turned and stored here, under the partner's own key. A click on
        // "page" turns "pages" over and stores alias_pages; the second call below wires the
        // opposite way.
        on(clicked, &Switch::switched, partner, [partner, key] {
            partner->set_on(!partner->is_on());
            store_shown_setting(key, partner->is_on(),
                                [partner](int stored) { partner->set_on(stored == 1); });
        });
    };
    turn_along(one, other, right.key);
    turn_along(other, one, left.key);
    return row_of({one, other});
}

} // namespace

OptionsPanel::OptionsPanel(const WebsiteBoxes &boxes, QWidget *parent) : QWidget(parent)
{
    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins({});
    rows->addLayout(make_styles(boxes));
    rows->addLayout(make_pages(boxes));
    rows->addStretch();
}

QLayout *OptionsPanel::make_styles(const WebsiteBoxes &boxes)
{
    auto *styles = new CommandMenu("Combo9", "select...", this);
    // Each command keeps a reference to its style, so the styles that website_styles() hands out
    // have to outlive the menu. The boxes are captured by value, because the commands run long
    // after this parameter is gone.
    for (const WebsiteStyle &style : website_styles())
        styles->add_command(style.name, [boxes, &style] { boxes.apply(style); });
    auto *heading = row_of({make_label("", "websites styles", this),
                            new SelectAll([boxes](bool all) { boxes.turn_all(all); }, this)});
    auto *rows = new QVBoxLayout;
    rows->setSpacing(3);
    rows->addLayout(heading);
    rows->addWidget(styles);
    return rows;
}

QLayout *OptionsPanel::make_pages(const WebsiteBoxes &boxes)
{
    auto *rows = new QGridLayout;
    rows->setVerticalSpacing(3);
    const auto add_pair = [&](WebsiteBox left, WebsiteBox right) {
        // Read once, before the left box goes in: that box makes the grid grow, and a second call
        // would put the right one a row lower. An empty QGridLayout already counts one row, so the
        // first pair lands in row 1.
        const int row = rows->rowCount();
        rows->addWidget(boxes[left], row, 0);
        rows->addWidget(boxes[right], row, 1);
    };
    const auto add_switched = [&](WebsiteBox box, const PageSwitch &left, const PageSwitch &right) {
        const int row = rows->rowCount();
        rows->addWidget(boxes[box], row, 0);
        rows->addLayout(make_switch_pair(left, right, this), row, 1);
    };
    add_pair(Message, Details);
    add_pair(Draws, Schedules);
    add_pair(PlayerTimes, Results);
    add_pair(Enter, Withdraw);
    rows->addWidget(boxes[Vm4File], rows->rowCount(), 0);
    add_switched(Alias, {"Label33", "page", "alias_page"}, {"Label32", "pages", "alias_pages"});
    add_switched(Entries, {"Label9", "online", "entries_online"}, {"Label29", "make", "entries_make"});
    add_switched(Players, {"Label30", "online", "players_online"}, {"Label31", "make", "players_make"});
    return rows;
}
