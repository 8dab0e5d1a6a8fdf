// The small buttons beside a list of matches. They act on the matches chosen there, and ask for them when
// there are none.
#pragma once

#include "core/words.h"
#include "platform/controls/make.h"
#include "schedule/match_list.h"
#include "shell/command_ids.h"

// As narrow as its caption allows: many of them stand in a row.
template <class Handler>
QPushButton *make_narrow_button(const char *name, const QString &caption, const QString &tip, QWidget *parent,
                                Handler handler)
{
    QPushButton *button = make_small_button(name, caption, tip, parent, handler);
    button->setFixedWidth(button->fontMetrics().horizontalAdvance(caption) + 10);
    return button;
}

// For any list whose lines stand for matches.
class LookUpButtons {
public:
    // In a document lines without an id are headings and the like. Behind them, and while it is empty, the
    // buttons do nothing.
    enum class Lines { OfMatches, OfDocument };

    // The list is asked for at each click: a window may show one in the place of another.
    LookUpButtons(QWidget *parent, std::function<LineList &()> list, Lines lines = Lines::OfMatches);

    QPushButton *player_details(const char *name) const;
    QPushButton *availability(const char *name) const;
    QPushButton *other_matches(const char *name) const; // of the match's players
    QPushButton *note(const char *name) const;
    QPushButton *show_in_schedule(const char *name) const;
    QPushButton *show_in_draw(const char *name) const;
    QPushButton *search(const char *name) const;

    QPushButton *select_all(const char *name) const;
    QPushButton *unselect_all(const char *name) const;

    // For what one window alone does. One match is that of the current line, which need not be selected.
    // `demand` is said when none is; without it: "select" and the sport's word.
    QPushButton *for_match(const char *name, const QString &caption, const QString &tip,
                           std::function<void(qint64 sid)> run, const QString &demand = {}) const;
    QPushButton *for_matches(const char *name, const QString &caption, const QString &tip,
                             std::function<void(const std::vector<qint64> &sids)> run) const;

protected:
    QWidget *parent() const { return parent_; }
    const Words words_;

private:
    QPushButton *for_list(const char *name, const QString &caption, const QString &tip,
                          std::function<void(LineList &list)> run) const;
    QPushButton *for_command(const char *name, const QString &caption, const QString &tip,
                             CommandId command) const;

    QWidget *parent_;
    const std::function<LineList &()> list_;
    const Lines lines_;
};

class MatchButtons : public LookUpButtons {
public:
    MatchButtons(QWidget *parent, std::function<MatchList &()> list);

    QPushButton *result(const char *name, const QString &demand = {}) const;
    QPushButton *mark_unfinished(const char *name) const;
    QPushButton *mark_live(const char *name) const;
    QPushButton *select_seeds(const char *name) const;
    QPushButton *unselect_seeds(const char *name) const;

private:
    const std::function<MatchList &()> matches_;
};
