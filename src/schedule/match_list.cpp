/*
 * Keeps a list of matches in step with the records, the state filters and the director's
 * selection. A loading asks the source for a choice under the current filters, runs it, fills the
 * list and the counts, and keeps the choice in loaded_ for load_again to repeat. A refresh
 * replaces single lines and leaves loaded_ and counted_ alone. Hiding the list notes which
 * selected matches were played, and load_again compares with that.
 */
#include "schedule/match_list.h"

#include "core/program.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/handler.h"
#include "platform/controls/key_command.h"
#include "platform/controls/tool_tip.h"
#include "platform/message_box.h"

#include <algorithm>

MatchList::MatchList(const MatchListShape &shape, const MatchSource &source, QWidget *parent)
    : Guarded(shape.list, parent),
      source_(source),
      gone_(program().config.words().match + shape.gone),
      states_(new StateSwitches(shape.states, shape.total_name, shape.lines_name, parent)),
      hold_(new Switch(shape.hold_name, "hfr", Switch::Look::Flag, parent))
{
    hold_->setSizePolicy(QSizePolicy::Fixed, QSizePolicy::Fixed);
    hold_->setToolTip(shape.hold_tip);
    hold_->set_on(program().config.on(shape.hold_key));
    // Key and refusal are copied into the handler, because `shape` is a reference that need not
    // outlive the constructor. Connecting after set_on keeps the stored state from running
    // hold_switched.
    on(hold_, &Switch::switched, this, [this, key = shape.hold_key, refusal = shape.hold_refusal](bool held) {
        hold_switched(held, key, refusal);
    });
    ignore_enter(list());
    on(list(), &LineList::line_clicked, this, [this] { show_details(); });
    on(&program().changes, &Changes::drawn_events_changed, this, [this] { drop_gone_matches(); });
    on(&program().changes, &Changes::players_changed, this, [this] {
        if (isVisible() && list()->current() >= 0) // the match whose players the director has just looked up
            refresh_lines({list()->current_id()});
    });
}

void MatchList::load()
{
    load(source_.choice(states_->filters()));
}

// `matches` must not be loaded_ itself, which clear() empties before the call; load_again
// therefore calls loaded_ directly.
void MatchList::load(const ListMatches &matches)
{
    const BusyPointer busy;
    clear(); // should the records not be readable
    show_matches(matches());
    // Kept only after the reading, so is_loaded() stays false if matches() throws.
    loaded_ = matches;
}

void MatchList::load_again()
{
    const BusyPointer busy;
    if (hold_->is_on())
        refresh_lines(listed());
    else if (is_loaded())
        show_matches(loaded_(), &LineList::reload);
    else
        load();

    std::vector<qint64> selected = chosen();
    // With 5, 7 and 8 selected and 5 already played when the list was hidden, a result for 7 gives
    // {5, 7} - {5} = {7}: 5 and 8 stay selected.
    const QSet<qint64> played_meanwhile = played_matches(program().db, selected) - played_;
    if (std::erase_if(selected, [&](qint64 sid) { return played_meanwhile.contains(sid); }) == 0)
        return;
    // The current line moves on too if its match was played meanwhile, to the first match still
    // selected.
    if (played_meanwhile.contains(list()->current_id()) && !selected.empty())
        list()->select_quietly(list()->line_of(selected.front()));
    list()->select_ids(selected);
}

void MatchList::hideEvent(QHideEvent *event)
{
    Guarded::hideEvent(event);
    played_ = played_matches(program().db, chosen());
}

void MatchList::clear()
{
    loaded_ = nullptr;
    show_matches({});
}

void MatchList::clear_lines()
{
    loaded_ = nullptr;
    list()->setToolTip({});
    list()->clear();
}

void MatchList::show_matches(ListedMatches matches, void (LineList::*fill)(std::vector<Line>))
{
    list()->setToolTip({});
    counted_ = std::move(matches.counted);
    (list()->*fill)(std::move(matches.lines));
    // Must follow the fill, as list()->count() has to count the new lines.
    states_->show_counts(count_states(counted_), list()->count());
}

void MatchList::matches_changed(const std::vector<qint64> &sids)
{
    if (hold_->is_on() || !source_.can_load())
        refresh_lines(sids);
    else
        load();
}

// With 1, 2, 3, 4 listed and fresh lines for 4, 2, 9, the places of 2 and 4 are filled in the
// order given and 9 goes last: 1, 4, 3, 2, 9. Had 2 no fresh line, its place would close up: 1, 4,
// 3, 9.
void MatchList::refresh_lines(const std::vector<qint64> &sids)
{
    const auto id_of = [](const Line &line) { return line.id; };
    const auto ids = [&](const std::vector<Line> &lines) {
        QSet<qint64> all;
        for (const Line &line : lines)
            all.insert(id_of(line));
        return all;
    };
    std::vector<Line> fresh = source_.lines(sids);
    const QSet<qint64> changed(sids.begin(), sids.end()), listed = ids(list()->lines()), here = ids(fresh);
    // Lines already listed come first, so `next` below can't run into the new ones as long as the
    // source gives one line for each id.
    const auto first_new = std::ranges::stable_partition(
        fresh, [&](qint64 sid) { return listed.contains(sid); }, id_of);

    std::vector<Line> lines;
    auto next = fresh.begin();
    for (const Line &line : list()->lines()) {
        if (!changed.contains(line.id))
            lines.push_back(line);
        else if (here.contains(line.id))
            lines.push_back(*next++);
    }
    lines.insert(lines.end(), first_new.begin(), first_new.end());
    list()->setToolTip({});
    list()->reload(std::move(lines));
}

void MatchList::result_saved(qint64 sid, bool hold_refresh)
{
    if (!hold_refresh && source_.can_load()) {
        load();
        list()->select_quietly(list()->line_of(sid));
    } else if (list()->line_of(sid) >= 0) { // the dialog may have gone on to a match of another list
        refresh_lines({sid});
        show_details();
    }
}

std::vector<qint64> MatchList::listed() const
{
    std::vector<qint64> sids;
    for (const Line &line : list()->lines())
        sids.push_back(line.id);
    return sids;
}

void MatchList::select_seeds(bool selected)
{
    const QSet<qint64> seeded = seeded_matches(program().db);
    std::vector<qint64> sids;
    // Seeded matches take the value of `selected`; the others keep the selection they have.
    for (int line = 0; line < list()->count(); ++line)
        if (seeded.contains(list()->id(line)) ? selected : list()->is_selected(line))
            sids.push_back(list()->id(line));
    list()->select_ids(sids);
}

void MatchList::show_details()
{
    const std::optional<QString> details = source_.details(list()->current_id());
    list()->setToolTip(plain_tip(details.value_or(QString())));
    if (!details)
        show_message(gone_);
}

void MatchList::hold_switched(bool on, const QString &key, const QString &refusal)
{
    constexpr int most_held_lines = 30000;
    // Exactly 30000 lines are still accepted, and switching off is not refused.
    if (on && !refusal.isEmpty() && list()->count() > most_held_lines) {
        hold_->set_on(false);
        return show_message(refusal);
    }
    program().change_setting(key, on ? "1" : "0");
}

// The next draw may get their ids.
void MatchList::drop_gone_matches()
{
    const QSet<qint64> stored = stored_matches(program().db);
    std::vector<Line> left = list()->lines();
    const auto gone_lines = std::erase_if(left, [&](const Line &line) { return !stored.contains(line.id); });
    const auto gone =
        std::erase_if(counted_, [&](const CountedMatch &match) { return !stored.contains(match.sid); });
    if (gone_lines > 0)
        list()->reload(std::move(left));
    // Either number can be zero alone: a filtered match is counted without a line, and
    // refresh_lines can add a line that isn't counted.
    if (gone_lines + gone > 0)
        states_->show_counts(count_states(counted_), list()->count());
}
