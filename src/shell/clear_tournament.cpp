/*
 * Asks what to clear, confirms it with the losses named, empties the open tournament and restarts
 * the program into the same file. The ticks become one ClearTournament value, which serves both
 * the question and the clearing. The question is a function of its own, so that other commands can
 * ask it too.
 */
#include "shell/clear_tournament.h"

#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/dialog.h"

#include <QBoxLayout>

namespace {

class ClearTournamentData : public Dialog {
public:
    explicit ClearTournamentData(Shell &shell);

private:
    QCheckBox *add_box(const char *name, const QString &caption);
    void clear();

    Shell &shell_;
    // Must stay declared before the boxes: members are initialised in this order, and add_box
    // already puts each box into this layout.
    QVBoxLayout *content_ = new QVBoxLayout;
    QCheckBox *players_, *events_, *entries_, *payments_, *days_, *details_;
};

ClearTournamentData::ClearTournamentData(Shell &shell)
    : Dialog("clear_tournament_data", "clear tournament data", shell.main_window()),
      shell_(shell),
      players_(add_box("players", "players")),
      events_(add_box("events", "events")),
      entries_(add_box("entries", "entries")),
      payments_(add_box("payments", "payments")),
      days_(add_box("days", "days/" + program().config.words().courts)),
      details_(add_box("details", "details"))
{
    // What was paid for entries that go says nothing about the next ones.
    for (QCheckBox *box : {events_, entries_})
        on(box, &QCheckBox::clicked, this, [this](bool ticked) {
            // Ticking either box ticks payments as well. Unticking events while entries is still
            // ticked changes nothing; unticking the last of the two unticks payments. Payments can
            // still be changed by hand afterwards.
            if (ticked || !(events_->isChecked() || entries_->isChecked()))
                payments_->setChecked(ticked);
        });
    content_->addWidget(
        make_label("always", "draws, results, schedule and folders are always cleared", this));
    lay_out(content_, {make_button("ok", "ok", this, [this] { clear(); }),
                       make_button("close", "close", this, [this] { close(); })});
}

QCheckBox *ClearTournamentData::add_box(const char *name, const QString &caption)
{
    QCheckBox *box = make_check_box(name, caption, this);
    content_->addWidget(box);
    return box;
}

void ClearTournamentData::clear()
{
    const ClearTournament what = {.players = players_->isChecked(),
                                  .events = events_->isChecked(),
                                  .entries = entries_->isChecked(),
                                  .payments = payments_->isChecked(),
                                  .days = days_->isChecked(),
                                  .details = details_->isChecked()};
    // A refusal leaves the dialog open with its ticks.
    if (!ok_to_clear_db(what))
        return;
    clear_tournament_data(program().db, what);
    program().forget_website_of(program().current_db_path);
    // Comes after the clearing, so that the restart finds the emptied file.
    shell_.restart_into(program().current_db_path);
    close();
}

} // namespace

bool ok_to_clear_db(const ClearTournament &what)
{
    const Losses losses = tournament_losses(program().db, what);
    // With nothing to lose, `lost` is empty and the sentence ends right after "file".
    const QString lost = losses.nothing() ? "" : " with " + losses.text();
    return confirm("This will clear the current tournament file" + lost +
                   ".Are you sure you want to do this ?");
}

void register_clear_tournament(Shell &shell)
{
    // The dialog is a temporary that lives until exec() returns. The shell is held by reference
    // and must outlive the command.
    shell.add_command(CommandId::Clear, [&shell](qint64) { ClearTournamentData(shell).exec(); });
}
