/*
 * Runs a dialog that asks for a start time and the minutes per match, and on ok hands both with
 * the caller's matches to set_consecutive_times. Input that fails a check leaves the dialog open
 * and the matches untouched. Accepting comes after the times are written, so the result tells the
 * caller whether that happened.
 */
#include "schedule/days/autoschedule_frm.h"

#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "schedule/days/pace_boxes.h"
#include "shell/dialog.h"

bool auto_schedule(QWidget *caller, const std::vector<qint64> &sids)
{
    Dialog dialog("autoschedule_frm", "auto-schedule matches", caller);
    auto *pace = new PaceBoxes("Text5", "match", &dialog);
    const auto ok = [&] {
        if (const QString missing = pace->start()->missing_part(); !missing.isEmpty())
            return show_message(missing);
        // The check shows its own message, so nothing is added here.
        if (!pace->has_valid_minutes())
            return;
        const BusyPointer busy;
        pace->keep_choice();
        set_consecutive_times(program(), sids, pace->start()->time(), pace->minutes());
        dialog.accept();
    };
    auto *content = new QVBoxLayout;
    content->addWidget(pace);
    dialog.lay_out(content, {make_main_button("Command24", "ok", &dialog, ok),
                             make_button("Command1", "close", &dialog, [&] { dialog.close(); })});
    return dialog.exec() == QDialog::Accepted;
}
