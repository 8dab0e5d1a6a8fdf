/*
 * Lets the director choose courts, start time and minutes, then passes them with the caller's
 * matches to deal_matches. The constructor lists the day's numbered courts and restores the last
 * choices. ok() checks the input and stops at the first gap with the dialog still open; otherwise
 * it keeps the choices, deals and closes. With the ignore box checked, time and minutes are
 * neither checked nor used.
 */
#include "schedule/days/distributeload.h"

#include "core/text.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/controls/running_count.h"
#include "platform/controls/select_all.h"
#include "platform/message_box.h"
#include "schedule/days/courts_of_day.h"
#include "schedule/days/pace_boxes.h"
#include "shell/dialog.h"

#include <QVBoxLayout>

namespace {

class DistributeLoad : public Dialog {
public:
    DistributeLoad(QWidget *caller, const Dealing &dealing);

    // Stays empty until deal() has run, which is how the caller recognises a closed dialog.
    std::vector<DealtMatch> dealt;

private:
    void arrange();
    void list_courts();
    bool has_times() const;
    QString missing() const; // what the director is asked for; empty: nothing
    void ok();
    void deal();

    // Declared before pace_, whose initialiser uses it; members are initialised in the order of
    // declaration.
    const Words words_;
    // A copy of the caller's, in which deal() fills in courts, start and minutes.
    Dealing dealing_;
    LineList *courts_;
    PaceBoxes *pace_;
    QCheckBox *ignore_time_;
    QLabel *progress_;
};

DistributeLoad::DistributeLoad(QWidget *caller, const Dealing &dealing)
    : Dialog("distributeload", "distribute load across - " + dealing.day, caller),
      words_(program().config.words()),
      dealing_(dealing),
      courts_(new LineList("List4", this, LineList::Selection::Multiple)),
      pace_(new PaceBoxes("Text1", words_.match, this)),
      ignore_time_(make_check_box("Check1", "ignore time, just distribute", this)),
      progress_(make_label("Label1", {}, this))
{
    arrange();
    list_courts();
    ignore_time_->setChecked(program().config.on("dl.check1"));
}

void DistributeLoad::arrange()
{
    auto *heading = new QHBoxLayout;
    heading->addWidget(make_label("Label2", "select " + words_.courts, this), 1);
    heading->addWidget(new SelectAll(courts_, this));
    auto *content = new QVBoxLayout;
    content->addLayout(heading);
    content->addWidget(courts_);
    content->addWidget(pace_);
    content->addWidget(ignore_time_, 0, Qt::AlignLeft);
    content->addWidget(progress_);
    lay_out(content, {make_main_button("Command1", "ok", this, [this] { ok(); }),
                      make_button("Command2", "close", this, [this] { close(); })});
}

void DistributeLoad::list_courts()
{
    std::vector<Line> lines;
    for (const qint64 cid : numbered_courts(program().db, dealing_.day))
        lines.push_back({QString("%1 %2").arg(words_.court).arg(cid), cid});
    courts_->set_lines(std::move(lines));
    // Dealing over all courts is the starting point; the director takes away those not wanted.
    courts_->select_all(true);
}

bool DistributeLoad::has_times() const
{
    return !ignore_time_->isChecked();
}

QString DistributeLoad::missing() const
{
    // An empty choice must be refused here, because deal_matches divides by the number of courts.
    if (courts_->first_selected() < 0)
        return "select " + words_.courts;
    if (!has_times())
        return {};
    // A missing minute gets its own message before the time boxes are asked for other gaps.
    return pace_->start()->has_minute() ? pace_->start()->missing_part() : "Need minute";
}

void DistributeLoad::ok()
{
    // A blank box becomes 0, which has_valid_minutes refuses in turn, so dealing with times needs
    // at least one minute per match.
    if (has_times() && is_blank(pace_->minutes_box()->value()))
        pace_->minutes_box()->set_value("0");
    if (has_times() && !pace_->has_valid_minutes())
        return;
    if (const QString what = missing(); !what.isEmpty())
        return show_message(what);

    const BusyPointer busy;
    // Runs even when times are ignored and the minutes went unchecked; keep_choice itself passes
    // over text that is no number.
    pace_->keep_choice();
    program().config.note("dl.check1", has_times() ? "0" : "1");
    deal();
    close();
}

void DistributeLoad::deal()
{
    dealing_.courts = courts_->selected_ids();
    // An empty time makes place_match store the matches without one, and clears a time they had
    // before.
    dealing_.start = has_times() ? pace_->start()->time() : MatchTime();
    dealing_.minutes = has_times() ? pace_->minutes() : 0;
    const RunningCount progress(progress_);
    dealt = deal_matches(program(), dealing_, [&](qint64 cid) {
        // 0 is no court but the sign that all matches are placed and the numbering begins.
        if (cid == 0)
            progress.show_at_once("working...");
        else
            progress.show(QString("%1 %2").arg(words_.court).arg(cid));
    });
}

} // namespace

std::vector<DealtMatch> distribute_load(QWidget *caller, const Dealing &dealing)
{
    DistributeLoad dialog(caller, dealing);
    // The result of exec isn't needed, as `dealt` tells whether anything happened.
    dialog.exec();
    return dialog.dealt;
}
