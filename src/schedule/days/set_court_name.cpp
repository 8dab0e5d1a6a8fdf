/*
 * Shows day and court in a dialog, lets the director type a name, and stores it for this court on
 * this day or on all days. The name is written when ok is pressed, before the dialog is accepted.
 * The caller gets the same text back.
 */
#include "schedule/days/set_court_name.h"

#include "core/courts.h"
#include "core/program.h"
#include "platform/controls/make.h"
#include "platform/controls/text_boxes.h"
#include "shell/dialog.h"

#include <QFormLayout>

// Places without a court of their own are shown in words, since their ids would mean nothing to
// the director.
static QString court_text(qint64 cid)
{
    switch (cid) {
    case cid_first_available:
        return "first available";
    case cid_to_be_confirmed:
        return "to be confirmed";
    case cid_day_clipboard:
        return "day clipboard";
    default:
        return QString::number(cid);
    }
}

std::optional<QString> set_court_name(QWidget *caller, const DayCourt &court, const QString &name)
{
    const QString court_word = program().config.words().court;
    Dialog dialog("set_court_name", "set court name", caller);
    // Made without a parent; the box gets one when its layout is put into the dialog, which then
    // owns it.
    auto *typed = new TextBox("Text1", 32767, nullptr, Holds::Name);
    typed->drop("'");
    typed->set_value(name);
    auto *on_all_days =
        make_check_box("Check2", "apply to this " + court_word + " number on all days", &dialog);
    const auto ok = [&] {
        set_courtname(program().db, court,
                      on_all_days->isChecked() ? CourtScope::ThisCourtOnAllDays : CourtScope::ThisCourt,
                      typed->value());
        dialog.accept();
    };

    auto *content = new QFormLayout;
    content->addRow("day", make_label("Label1", court.day, &dialog));
    content->addRow(make_label("Label4", court_word + " number", &dialog),
                    make_label("Label2", court_text(court.cid), &dialog));
    content->addRow("name/location", typed);
    content->addRow(on_all_days);
    dialog.lay_out(content, {make_main_button("Command1", "ok", &dialog, ok),
                             make_button("Command2", "close", &dialog, [&] { dialog.close(); })});
    // No value means that nothing was stored. An empty text is different: the director confirmed
    // an empty name.
    if (dialog.exec() != QDialog::Accepted)
        return {};
    // The box can still be read, as the dialog that owns it lives until the function ends.
    return typed->value();
}
