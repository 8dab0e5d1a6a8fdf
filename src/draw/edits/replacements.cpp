/*
 * Lets the user choose a reserve for a first-round place and returns the ent_idx of that entry, or
 * 0 if none was chosen. The list comes from the event's entries marked as reserves, and a choice
 * is accepted only after reserve_refusal finds no objection in the present sheet. Nothing is
 * written here; the caller carries out the replacement.
 */
#include "draw/edits/replacements.h"

#include "core/program.h"
#include "draw/edits/first_round_checks.h"
#include "platform/controls/line_list.h"
#include "platform/controls/make.h"
#include "platform/controls/tool_tip.h"
#include "platform/message_box.h"
#include "shell/dialog.h"
#include "shell/text_viewer.h"

#include <QBoxLayout>

qint64 choose_reserve(KnockoutView &view, int place)
{
    const Event &event = view.event_drawn();
    qint64 chosen = 0;

    Dialog window("replacements", "replacements", &view);
    auto *reserves = new LineList("List1", &window);
    // Each line carries its ent_idx beside the name. The name is needed for the check against the
    // draw, the number for the result.
    reserves->set_lines(
        program().db.rows("select player, ent_idx from evententries where eid=? and reserve=1 and " +
                              can_be_drawn + " order by ent_idx",
                          {event.eid}, [](const Row &row) {
                              return Line{row.text("player"), row.number("ent_idx")};
                          }));
    auto *replace = make_main_button("Command4", "replace", &window, [&] {
        // Without a chosen line the button does nothing and the window stays open.
        if (reserves->current() < 0)
            return;
        const QString refusal =
            reserve_refusal(view.sheet(), reserves->text(reserves->current()), event.singdobs);
        // A refused reserve leaves the window open, so that another can be tried.
        if (!refusal.isEmpty())
            return show_message(refusal);
        chosen = reserves->current_id();
        window.close();
    });
    // Clicking the button from here sends a double click through the same checks.
    on(reserves, &LineList::line_double_clicked, &window, [replace] { replace->click(); });
    show_lines_on_right_click(reserves, [] {
        return ListTexts{"reserve players", "reserve_players.txt", {}};
    });

    const QString name = view.sheet().side(1, place).name;
    auto *replaced = make_label("Label1", name, &window);
    // The label may be too narrow for the name, as its width is ignored below; the tip shows it in
    // full.
    replaced->setToolTip(plain_tip(name));
    replaced->setSizePolicy(QSizePolicy::Ignored,
                            QSizePolicy::Fixed); // a long name must not widen the window

    auto *heading = new QHBoxLayout;
    heading->addWidget(make_label("", "reserves", &window));
    heading->addStretch();
    heading->addWidget(make_label("Label38", QString::number(reserves->count()), &window));
    auto *content = new QVBoxLayout;
    content->addWidget(make_label("", "player/team to be replaced", &window));
    content->addWidget(replaced);
    content->addLayout(heading);
    content->addWidget(reserves);
    window.lay_out(content, {replace, make_button("Command2", "close", &window, [&] { window.close(); })});
    window.resize(360, 400);
    window.exec();
    return chosen;
}
