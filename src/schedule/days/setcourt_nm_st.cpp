/*
 * Asks for a court's start time in a modal dialog and stores it for that court or for a wider
 * choice of courts. The old text is split to fill the boxes; on ok their parts are joined again
 * and written to the database before the dialog is accepted. Clearing takes the same path with
 * empty boxes.
 */
#include "schedule/days/setcourt_nm_st.h"

#include "core/program.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "schedule/days/time_boxes.h"
#include "shell/dialog.h"

#include <QFormLayout>

static MatchTime parsed_starttime(const QString &text)
{
    // Both words are three characters long with their blank, so "nb 09:30" becomes "nb " and
    // "09:30". An empty text gives two empty parts.
    constexpr int qualifier = 3; // characters of "nb " and "at "
    return {text.left(qualifier), text.mid(qualifier)};
}

static QStringList scope_entries(const Words &words) // in the order of CourtScope
{
    return {"apply to this day,this " + words.court + " only",
            "apply to all " + words.courts + " on all days", "apply to all " + words.courts + " on this day",
            "apply to this " + words.court + " number on all days"};
}

std::optional<QString> set_court_starttime(QWidget *caller, const DayCourt &court, const QString &starttime)
{
    const Words words = program().config.words();
    Dialog dialog("setcourt_nm_st", "start time", caller);
    auto *boxes = new TimeBoxes({"Combo1", "Combo9", "Combo10"}, TimeBoxes::Without::Offered, &dialog,
                                {"select", "hour", "min"});
    boxes->show_time(parsed_starttime(starttime));
    QComboBox *scope = make_choice("Combo2", scope_entries(words), &dialog);

    QString chosen;
    const auto ok = [&] {
        // An incomplete time, such as an hour without a minute, leaves the dialog open and the
        // database as it was.
        if (const QString missing = boxes->missing_part(); !missing.isEmpty())
            return show_message(missing);
        const MatchTime time = boxes->time();
        chosen = time.nbat + time.matchtime;
        set_starttime(program().db, court, static_cast<CourtScope>(scope->currentIndex()), chosen);
        dialog.accept();
    };
    const auto clear = [&] {
        // Three empty boxes pass the check in ok(), because the boxes were made with
        // Without::Offered, and an empty text is stored.
        boxes->show_time({});
        ok();
    };

    auto *content = new QFormLayout;
    content->addRow("day", make_label("Label1", court.day, &dialog));
    content->addRow(make_label("Label4", words.court + " number", &dialog),
                    make_label("Label2", QString::number(court.cid), &dialog));
    content->addRow(boxes);
    content->addRow(scope);
    dialog.lay_out(content, {make_main_button("Command1", "ok", &dialog, ok),
                             make_button("Command3", "clear", &dialog, clear),
                             make_button("Command2", "close", &dialog, [&] { dialog.close(); })});
    if (dialog.exec() != QDialog::Accepted)
        return {};
    // After "clear" this is an empty text, which differs from the missing value of a closed
    // dialog.
    return chosen;
}
