/*
 * Builds the options page: choices, numbers and colours on the left, check boxes on the right. The
 * page has no save button, since each control is tied to the key of its own setting. Combo and
 * number boxes go through keep_setting(), which gets their change signal and a function that shows
 * a stored value. Colours are written by their buttons with change_setting(), after which the
 * sample is drawn again from the settings.
 */
#include "core/colours.h"
#include "core/setting_box.h"
#include "core/shipped_settings.h"
#include "platform/controls/make.h"
#include "platform/controls/number_box.h"
#include "shell/controlpanel.h"

#include <QColorDialog>
#include <QFormLayout>

struct SettingBox {
    const char *name, *caption, *key;
};
// make_options_page() makes one check box for each row, in this order, so a further switch needs
// just a row here.
static constexpr SettingBox check_boxes[] = {
    {"Check1", "use footprint", "app.usefootprint"},
    {"Check2", "double click scrolls wide lists", "double_click_auto_scroll"},
    {"Check3", "right click shows a list as text", "app.screenscrape"},
    {"Check4", "shade header and diagonal cells\nof round-robin pictures", "app.fillrrvoids"},
    {"Check5", "refresh availability/from code\non do draw", "refresh_ac_on_do_draw"},
    {"Check6", "include next round pointers", "include_next_round_pointers"},
    {"Check7", "on vm5 load pull tournament name", "vm5_load_pull_tname"},
    {"Check8", "vm6 export includes prompts", "vm6_export_include_prompts"},
    {"Check9", "store peek vm5", "store_peek_vm5"},
    {"Check10", "open last tournament on start", "open_last_db_on_start"},
};

// What is exchanged with the setting is the position of the item and not its text. The order of
// `items` is therefore part of the stored data: swapping two items would give existing settings
// another meaning, while new ones can be added at the end.
static QComboBox *make_setting_choice(const char *name, const QString &key, const QStringList &items)
{
    QComboBox *box = make_choice(name, items, nullptr);
    return keep_setting(box, &QComboBox::currentIndexChanged, key,
                        [box](int stored) { box->setCurrentIndex(stored); });
}

// The key is tied to the number itself, while the caller chooses the limits that suit the setting.
static QSpinBox *make_number_setting(const char *name, const QString &key, int least, int most)
{
    auto *box = new NumberBox(name, least, most);
    return keep_setting(box, &QSpinBox::valueChanged, key, [box](int stored) { box->setValue(stored); });
}

// A sample that opens the colour dialog, and "reset" for the colour that the program ships.
static QLayout *make_colour(const char *name, const QString &caption, const QString &key)
{
    // The button shows a colour and no text, so the caption is given to it as its accessible name.
    auto *sample = make_button(name, "", nullptr);
    sample->setAccessibleName(caption);
    // Reads the setting each time instead of taking a colour, so the sample shows what is stored,
    // whichever button changed it. Button and key are captured by value because the function runs
    // long after make_colour() has returned.
    const auto show_stored = [sample, key] {
        QPixmap colour(48, 14);
        colour.fill(colour_from_number(program().config.number(key)));
        // Without this the icon would be fitted into the style's usual icon size and the sample of
        // 48 by 14 would shrink.
        sample->setIconSize(colour.size());
        sample->setIcon(colour);
    };
    show_stored();
    on(sample, &QPushButton::clicked, sample, [=] {
        const QColor stored = colour_from_number(program().config.number(key));
        const QColor chosen = QColorDialog::getColor(stored, sample->window(), caption);
        // A cancelled dialog answers an invalid colour; the setting then stays as it is.
        if (!chosen.isValid())
            return;
        program().change_setting(key, QString::number(number_of_colour(chosen)));
        show_stored();
    });

    auto *reset = make_button("", "reset", nullptr);
    reset->setObjectName(QString(name) + "_reset");
    // This holds its own copy of show_stored, and with it the pointer to the sample. That holds
    // because both buttons stand in the same row and go with the same page.
    on(reset, &QPushButton::clicked, reset, [=] {
        program().change_setting(key, shipped_setting(key));
        show_stored();
    });

    auto *row = new QHBoxLayout;
    row->addWidget(sample);
    row->addWidget(reset);
    row->addStretch();
    return row;
}

QWidget *make_options_page()
{
    auto *choices = new QFormLayout;
    choices->setFieldGrowthPolicy(QFormLayout::FieldsStayAtSizeHint);
    // The order must match the cases in notify_file_saved(): "beep" is 0, "ok" 1, "prompt to view"
    // 2 and "show path" 3.
    choices->addRow("on file save", make_setting_choice("Combo2", "on_file_save",
                                                        {"beep", "ok", "prompt to view", "show path"}));
    choices->addRow("default draw type", make_setting_choice("Combo4", "default_draw_type",
                                                             {"ko", "rr-allocate points,scores locked",
                                                              "rr-a win is a point,scores open",
                                                              "rr-allocate points,scores open"}));
    choices->addRow("ftp timeout", make_number_setting("Text19", "app.ftp_timeout", 1, 999));
    // print_lines() reads both margins. The left one is counted in widths of a blank, so it
    // shrinks with the letters; the top one is a number of empty lines.
    choices->addRow("print margin, blanks left", make_number_setting("Text20", "app.text_left", 0, 50));
    choices->addRow("print margin, lines top", make_number_setting("Text21", "app.text_top", 0, 50));
    choices->addRow("admin lines", make_number_setting("Text23", "app.admin_lines", 0, 10));
    choices->addRow("text colour", make_colour("cLabel7", "text colour", "colors_textcolor"));
    choices->addRow("back colour", make_colour("cLabel7c", "back colour", "colors_backcolor"));
    choices->addRow("current marker", make_colour("Label39", "current marker", "current_marker_color"));
    choices->addRow("footprint", make_colour("Label42", "footprint", "footprint_color"));
    choices->addRow("score highlight", make_colour("Label44", "score highlight", "ko_score_highlite_color"));

    auto *switches = new QVBoxLayout;
    for (const auto &[name, caption, key] : check_boxes)
        switches->addWidget(make_setting_box(name, caption, key, nullptr));
    switches->addStretch();

    auto *page = new QWidget;
    // The controls were made without a parent. Adding their layouts to this one, which belongs to
    // the page, makes the page their parent, so they are deleted with it. The page itself has no
    // parent yet and is left to the caller.
    auto *columns = new QHBoxLayout(page);
    columns->addLayout(choices);
    columns->addLayout(switches);
    return page;
}
