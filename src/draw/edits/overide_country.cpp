/*
 * Asks for the country code of a player, or for the two of a pair, in a small modal dialog. Both
 * entry points build a window and a list of boxes and leave the rest to ask_codes, which returns
 * the accepted codes as one text.
 */
#include "draw/edits/overide_country.h"

#include "core/box_checks.h"
#include "core/names.h"
#include "core/text.h"
#include "platform/controls/make.h"
#include "shell/dialog.h"

#include <QFormLayout>

namespace {

struct CodeBox {
    const char *name;
    QString label, code;
};

// The codes joined by "/".
std::optional<QString> ask_codes(Dialog &window, const std::vector<CodeBox> &codes)
{
    // Stays empty unless ok passes its checks, which is how callers tell closing the window from
    // accepting an empty code.
    std::optional<QString> accepted;
    std::vector<TextBox *> boxes;
    auto *content = new QFormLayout;
    for (const CodeBox &code : codes) {
        boxes.push_back(new TextBox(code.name, 3, &window));
        boxes.back()->set_value(code.code);
        boxes.back()->setMinimumWidth(180); // room for the window's caption
        content->addRow(code.label, boxes.back());
    }
    boxes.front()->selectAll(); // there is no room to type behind it
    auto *ok = make_main_button("Command2", "ok", &window, [&] {
        QStringList typed;
        // All boxes are trimmed before the first is checked, so the checks see what would be
        // stored. One failure keeps the window open with nothing accepted.
        for (TextBox *box : boxes) {
            box->set_value(trim_blanks(box->value()));
            typed += box->value();
        }
        for (TextBox *box : boxes)
            if (!validate_chars(CharClass::Country, *box))
                return;
        // One box gives its code alone, such as "GER"; two give "GER/FRA", and "GER/" when the
        // second is empty.
        accepted = typed.join('/');
        window.close();
    });
    window.lay_out(content, {ok, make_button("Command1", "close", &window, [&] { window.close(); })});
    // Waits until the window closes, so the locals that the buttons refer to are still there.
    window.exec();
    return accepted;
}

} // namespace

std::optional<QString> ask_country(QWidget *caller, const QString &country)
{
    Dialog window("overidecountry_singles", "overide from (singles)", caller);
    return ask_codes(window, {{"Text1", "from code", trim_blanks(country)}});
}

std::optional<QString> ask_countries_of_pair(QWidget *caller, const QString &countries)
{
    const Pair pair = split_pair(countries);
    Dialog window("overidecountry_doubles", "overide from (doubles)", caller);
    return ask_codes(window, {{"Text1", "from code (player 1)", pair.first},
                              {"text2", "from code (player 2)", pair.second}});
}
