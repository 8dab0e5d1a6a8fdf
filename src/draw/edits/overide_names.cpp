/*
 * Asks for the first round name and the sub round handle of one place and returns them once they
 * pass three checks. The texts are tested by themselves, then for their characters, then against
 * the other places of the sheet. Any failure leaves the window open with what was typed and the
 * result empty.
 */
#include "draw/edits/overide_names.h"

#include "core/box_checks.h"
#include "draw/making/display_names.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/dialog.h"

#include <QFormLayout>

std::optional<ShortNames> ask_short_names(KnockoutView &view, int place)
{
    // A copy of the side as it was at opening; the ok button later compares the boxes with it.
    const Side side = view.sheet().side(1, place);
    std::optional<ShortNames> accepted;

    Dialog window("overide_names", side.name, &view);
    auto *first_round = new TextBox("Text1", first_round_room, &window, Holds::Name);
    auto *sub_round = new TextBox("text2", sub_round_room, &window, Holds::Name);
    first_round->set_value(side.first_round_name);
    sub_round->set_value(side.sub_round_name);
    first_round->selectAll();
    first_round->setMinimumWidth(180); // the longest name
    auto *content = new QFormLayout;
    content->addRow("first round name (18 chars)", first_round);
    content->addRow("sub round handle (13 chars)", sub_round);

    auto *ok = make_main_button("Command1", "ok", &window, [&] {
        const ShortNames names{first_round->value(), sub_round->value()};
        // Shared by the first and last check. On a refusal it sends the user back to the box at
        // fault before the message appears, and its false result ends the click.
        const auto accept_names = [&](const ShortNameRefusal &refusal) {
            if (refusal.text.isEmpty())
                return true;
            (refusal.is_sub_round ? sub_round : first_round)->type_anew();
            show_message(refusal.text);
            return false;
        };
        if (!accept_names(short_name_refusal(names, view.event_drawn().singdobs)))
            return;
        const std::pair<TextBox *, QString> typed[] = {{first_round, side.first_round_name},
                                                       {sub_round, side.sub_round_name}};
        // A text that is still the stored one skips the character check, so changing one name
        // isn't blocked by the other.
        for (const auto &[box, stored] : typed) // a player's name may hold what can't be typed here
            if (box->value() != stored && !validate_chars(CharClass::OverideNames, *box))
                return;
        if (!accept_names(used_name_refusal(view.sheet(), place, names)))
            return;
        // Both names are returned even if neither was changed; the caller gets an empty result
        // only when the window is closed otherwise.
        accepted = names;
        window.close();
    });
    window.lay_out(content, {ok, make_button("Command2", "close", &window, [&] { window.close(); })});
    window.exec();
    return accepted;
}
