// Shows every control in its states. With VELLOMARK_GALLERY=FILE.png in the environment the window's picture
// is kept.
#include "platform/controls/command_menu.h"
#include "platform/controls/line_list.h"
#include "platform/controls/make.h"
#include "platform/controls/switch.h"
#include "platform/controls/text_boxes.h"

#include <QAbstractItemView>
#include <QGridLayout>
#include <QTest>
#include <gtest/gtest.h>

namespace {

// The test searches the pictures for exactly these two colours, so they should not occur in a
// control that was not given them.
const QColor chosen_background(0, 0, 96), chosen_text(255, 255, 0);

// One column for each state: as it comes, with colours of the director's choice, disabled.
class Gallery : public QWidget {
public:
    // The order of the states matters to the test. Each column adds two lists, so lists[2] is the
    // first one with its own colours and lists[4] the first disabled one.
    Gallery()
    {
        for (const char *state : {"as it comes", "own colours", "disabled"})
            add_column(state);
    }

private:
    void add_column(const QString &state)
    {
        auto *column = new QWidget(this);
        // This installs the layout on the column, where the add_ functions find it again through
        // column->layout().
        auto *rows = new QVBoxLayout(column);
        rows->addWidget(make_label("state", state, column));
        add_lists(column);
        add_menus(column);
        add_switches(column);
        add_text_boxes(column);
        rows->addWidget(make_check_box("check", "check box", column));
        rows->addWidget(make_radio_button("radio", "radio button", column));
        rows->addWidget(make_button("button", "button", column));
        // This has to follow the adding of the controls, as give_colours() reaches just the
        // children that exist by then.
        if (state == "own colours")
            give_colours(column);
        // Disabling the column disables all controls within it, so none of them needs a call of
        // its own.
        column->setDisabled(state == "disabled");
        columns_->addWidget(column);
    }

    static void give_colours(QWidget *column)
    {
        // Roles that are not set here still come from the inherited palette. setColor() without a
        // group sets the colour for active, inactive and disabled alike.
        QPalette colours;
        colours.setColor(QPalette::Base, chosen_background);
        colours.setColor(QPalette::Text, chosen_text);
        for (QWidget *control : column->findChildren<QWidget *>())
            if (qobject_cast<LineList *>(control) || dynamic_cast<TextField *>(control))
                control->setPalette(colours);
    }

    static void add_lists(QWidget *column)
    {
        for (const auto selection : {LineList::Selection::Single, LineList::Selection::Multiple}) {
            auto *list = new LineList("list", column, selection);
            // Two stops make three columns. The lines below try a long name, a long last column
            // and an empty first one.
            list->set_tab_stops({20, 90});
            list->set_lines({{"1\tAda Lovelace\tladies singles", 1},
                             {"2\tÉlodie Dvořák-Østergård with a long name\tladies singles", 2},
                             {"3\tGrace Hopper\tladies singles, ladies doubles and mixed doubles", 3},
                             {"\tno number", 4}});
            list->setMinimumHeight(95);
            list->select_quietly(2);
            if (selection == LineList::Selection::Multiple)
                list->set_selected(0, true);
            column->layout()->addWidget(list);
        }
    }

    static void add_menus(QWidget *column)
    {
        auto *menu = new CommandMenu("menu", "select...", column);
        menu->add_command("players", [] {});
        menu->add_command("a command with quite a long name", [] {});
        menu->add_command("disabled", [] {});
        // The 3 is meant for the third command, so commands count from 1, unlike the lines of a
        // list.
        menu->set_command_enabled(3, false);
        column->layout()->addWidget(menu);
    }

    static void add_switches(QWidget *column)
    {
        // The row has no parent at first; addLayout() below hands it over to the column's layout.
        auto *row = new QHBoxLayout;
        for (const auto look : {Switch::Look::Flag, Switch::Look::Filter})
            for (const bool on : {false, true}) {
                auto *label = new Switch("switch", on ? "on" : "off", look, column);
                label->set_on(on);
                row->addWidget(label);
            }
        // The cast relies on add_column() having given the column a QVBoxLayout, since QLayout
        // itself has no addLayout().
        static_cast<QVBoxLayout *>(column->layout())->addLayout(row);
    }

    static void add_text_boxes(QWidget *column)
    {
        for (const bool read_only : {false, true}) {
            auto *box = new TextBox("box", 10, column);
            box->set_value(read_only ? "read only" : "text");
            box->setReadOnly(read_only);
            column->layout()->addWidget(box);
            auto *area = new TextArea("area", 100, column);
            area->set_value(box->value() + "\r\nsecond line");
            area->setReadOnly(read_only);
            area->setMaximumHeight(60);
            column->layout()->addWidget(area);
        }
    }

    // The initializer runs before the constructor's body, so the layout is in place when the first
    // column is added.
    QHBoxLayout *columns_ = new QHBoxLayout(this);
};

// Only exact matches count. The blended pixels at the edges of smoothed letters are left out, so
// the test asks for no more than a few pixels in the colour of the text.
int pixels_of_colour(const QImage &picture, const QColor &colour)
{
    int count = 0;
    for (int y = 0; y < picture.height(); ++y)
        for (int x = 0; x < picture.width(); ++x)
            count += picture.pixelColor(x, y) == colour;
    return count;
}

} // namespace

TEST(Gallery, ListsKeepTheColoursChosenForThem)
{
    Gallery gallery;
    gallery.show();
    const QString file = qEnvironmentVariable("VELLOMARK_GALLERY");
    if (!file.isEmpty())
        gallery.grab().save(file);

    const auto lists = gallery.findChildren<LineList *>();
    const QImage coloured = lists[2]->viewport()->grab().toImage();
    // The background has to fill more than half of the list; the letters and the selected line
    // take up part of the rest.
    EXPECT_GT(pixels_of_colour(coloured, chosen_background), coloured.width() * coloured.height() / 2);
    EXPECT_GT(pixels_of_colour(coloured, chosen_text), 20);
    const QImage disabled = lists[4]->viewport()->grab().toImage();
    // A disabled list must not paint a single pixel in the text colour of an active one, or it
    // would look usable.
    EXPECT_EQ(pixels_of_colour(disabled, lists[4]->palette().color(QPalette::Active, QPalette::Text)), 0);
}
