/*
 * Turns stored colour numbers into colours and back, then applies the configured pair to a window.
 * Lists, menus and text boxes take the two colours from the settings, while buttons, labels and
 * check boxes keep the palette of their window.
 */
#include "core/colours.h"
#include "platform/controls/command_menu.h"
#include "platform/controls/line_list.h"
#include "platform/controls/make.h"
#include "platform/controls/text_boxes.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

TEST(Colours, NumbersHoldRedInTheLowestByte)
{
    // 65535 is 255 + 255 * 256: red and green are full and blue is 0, which makes yellow.
    EXPECT_EQ(colour_from_number(65535), QColor(Qt::yellow));
    EXPECT_EQ(colour_from_number(16777215), QColor(Qt::white));
    // A negative number is not split into bytes; this one gives the palette's base colour.
    EXPECT_EQ(colour_from_number(-2147483643), QPalette().color(QPalette::Base));
    EXPECT_EQ(colour_from_number(number_of_colour(QColor(1, 2, 3))), QColor(1, 2, 3));
}

TEST(Colours, ListsAndBoxesTakeTheDirectorsColoursAndNothingElse)
{
    TestProgram test;
    const QColor back = Qt::darkBlue, text = Qt::yellow;
    // The settings must be in place before apply_form_colors runs, as they are what it applies.
    test.program.config.set("colors_backcolor", QString::number(number_of_colour(back)));
    test.program.config.set("colors_textcolor", QString::number(number_of_colour(text)));

    QWidget window;
    auto *menu = new CommandMenu("Combo1", "select...", &window);
    const std::initializer_list<QWidget *> fields = {new LineList("List1", &window), menu,
                                                     new TextBox("Text1", 20, &window),
                                                     new TextArea("Text2", 100, &window)};
    const std::initializer_list<QWidget *> others = {make_button("Command1", "button", &window),
                                                     make_label("Label1", "label", &window),
                                                     make_check_box("Check1", "check", &window)};
    apply_form_colors(&window);

    for (QWidget *field : fields) {
        SCOPED_TRACE(field->objectName().toStdString());
        EXPECT_EQ(field->palette().color(QPalette::Active, QPalette::Base), back);
        EXPECT_EQ(field->palette().color(QPalette::Inactive, QPalette::Text), text);
        // Disabled text keeps the window's own colour, so a disabled field can still be told from
        // an enabled one.
        EXPECT_EQ(field->palette().color(QPalette::Disabled, QPalette::Text),
                  window.palette().color(QPalette::Disabled, QPalette::Text));
    }
    // The menu takes the background in its Button role as well as in Base.
    EXPECT_EQ(menu->palette().color(QPalette::Button), back);
    for (QWidget *other : others)
        EXPECT_EQ(other->palette(), window.palette()) << other->objectName().toStdString();
}
