/*
 * Asks for the seeding of a place, either typed or picked from a list of marks. A picked mark is
 * accepted at once and closes the window, while typed text is trimmed and checked when ok is
 * pressed. Closing the window otherwise gives no value.
 */
#include "draw/edits/override_seeding.h"

#include "core/box_checks.h"
#include "core/text.h"
#include "platform/controls/line_list.h"
#include "platform/controls/make.h"
#include "shell/dialog.h"

#include <QFormLayout>

std::optional<QString> ask_seeding(QWidget *caller, const QString &seeding)
{
    // Row numbers of the list index this one, so both must keep the same order: row 2, "lucky
    // loser", gives "ll". The last is an empty seeding, which clears the old one and differs from
    // no answer.
    const QStringList seedings{"wc", "q", "ll", ""}; // beside the lines
    std::optional<QString> accepted;

    Dialog window("override_seeding", "override seeding", caller);
    auto *typed = new TextBox("Text1", 3, &window, Holds::Value);
    typed->drop("'\"");
    typed->set_value(trim_blanks(seeding));
    typed->selectAll();
    auto *marks = new LineList("List1", &window);
    marks->set_lines({{"wildcard"}, {"qualifier"}, {"lucky loser"}, {"nothing"}});
    // Room for four marks and one line to spare.
    marks->setFixedHeight(5 * marks->fontMetrics().height());
    // The arrow keys only pass over the marks; Enter picks one.
    const auto pick = [&](const QModelIndex &mark) {
        accepted = seedings.at(mark.row());
        window.close();
    };
    on(marks, &LineList::clicked, &window, pick);
    on(marks, &LineList::activated, &window, pick);

    auto *ok = make_main_button("Command1", "ok", &window, [&] {
        typed->set_value(trim_blanks(typed->value()));
        // A text that fails keeps the window open, with the trimmed version in the box.
        if (!validate_chars(CharClass::SystemDisallow, *typed))
            return;
        accepted = typed->value();
        window.close();
    });
    auto *content = new QFormLayout;
    content->addRow("seeding (3 chars)", typed);
    content->addRow(marks);
    window.lay_out(content, {ok, make_button("Command2", "close", &window, [&] { window.close(); })});
    window.exec();
    return accepted;
}
