/*
 * Offers a day, a court and three buttons that act on the chosen matches of a list given from
 * outside. The courts are those of the chosen day, so they are filled again whenever it changes.
 * After a move the list is told of the sids, so that their lines can follow the database.
 */
#include "schedule/assistant/move_strip.h"

#include "core/courts.h"
#include "core/program.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "schedule/assistant/reports.h"
#include "schedule/day_choice.h"
#include "schedule/day_lines.h"
#include "schedule/moves.h"

static constexpr qint64 same_court = 0; // each match keeps its own

// No question means that nothing would be lost, and then the answer is yes without asking.
bool may_lose(Lose lose, const std::vector<qint64> &sids)
{
    const QString question = question_before_loss(program().db, program().config.words(), lose, sids);
    return question.isEmpty() || confirm(question);
}

MoveStrip::MoveStrip(const Names &names, const Words &words, MatchList *matches, QWidget *parent)
    : QWidget(parent),
      words_(words),
      matches_(matches),
      days_(make_narrow_choice(names.day, 10, this)),
      courts_(make_narrow_choice(names.court, 11, this))
{
    const MatchButtons make(this, [matches]() -> MatchList & { return *matches; });
    QHBoxLayout *row = row_of({
        make_label("", "day", this),
        days_,
        make_label("", words_.court, this),
        courts_,
        make.for_matches(names.move, "m", "move", [this](const auto &sids) { move(sids); }),
        make.for_matches(names.to_no_day, "mo", "move to no day",
                         [this](const auto &sids) { take_off(sids, 0); }),
        make.for_matches(names.to_clipboard, "cb", "move to clipboard",
                         [this](const auto &sids) { take_off(sids, cid_clipboard); }),
    });
    row->setContentsMargins({});
    setLayout(row);
    // Qt emits activated for a choice by the user and not for one by the program, so load_days has
    // to see to the courts itself.
    on(days_, &QComboBox::activated, this, [this] { fill(courts_, courts()); });
}

void MoveStrip::load_days()
{
    refill_days(days_, day_lines(program().db));
    refill(courts_, courts());
}

std::vector<Line> MoveStrip::courts() const
{
    // Without a day the box of courts stays empty, not even offering to preserve the court.
    if (day().isEmpty())
        return {};
    std::vector<Line> courts = court_lines(program().db, words_, day());
    courts.insert(courts.begin(), {"preserve " + words_.court, same_court});
    return courts;
}

QString MoveStrip::day() const
{
    return day_of_line(days_->currentText());
}

// Needs a day and an entry in the box of courts. The first entry has the id same_court, so the
// matches get the new day and keep their courts; any other id sends them all to that court.
void MoveStrip::move(const std::vector<qint64> &sids)
{
    if (day().isEmpty())
        return show_message("select day");
    if (courts_->currentIndex() < 0)
        return show_message("select " + words_.court);

    const BusyPointer busy;
    const qint64 cid = courts_->currentData().toLongLong();
    const Moved moved = cid == same_court ? move_to_day(program(), sids, day())
                                          : move_to_court(program(), sids, {day(), cid});
    // The list is told before the message, which would otherwise stand over lines with the old
    // places.
    matches_->matches_changed(sids);
    if (moved.ignored > 0) {
        const NormalPointer normal;
        show_message(ignored_matches_text(words_, moved.ignored));
    }
}

// Takes the day from the matches. The cid tells where they go: 0 leaves them with no day,
// cid_clipboard puts them on the clipboard, and the assistant's selectors look for them by the
// same ids.
void MoveStrip::take_off(const std::vector<qint64> &sids, qint64 cid)
{
    if (!may_lose(Lose::Places, sids))
        return;
    const BusyPointer busy;
    remove_from_day(program(), sids, {.cid = cid});
    matches_->matches_changed(sids);
}
