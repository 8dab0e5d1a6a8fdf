// The upper half of the board: the drawn events with their unscheduled matches or, in the place of these, the
// matches on the clipboard.
#pragma once

#include "schedule/board/find_match.h"
#include "schedule/match_list.h"
#include "shell/list_menu.h"

#include <QComboBox>
#include <QPushButton>
#include <QStackedWidget>

// What belongs to the clipboard is yellow, whatever colours the director chose. Without a colour: his again.
void colour_control(QWidget *control, const QColor &back = {});

class TopLists : public QWidget {
    Q_OBJECT

public:
    explicit TopLists(QWidget *parent);

    MatchList &unscheduled() const { return *unscheduled_; }
    MatchList &clipboard() const { return *clipboard_; }
    bool clipboard_is_shown() const;
    MatchList &shown() const { return clipboard_is_shown() ? *clipboard_ : *unscheduled_; }
    QWidget *hold() const { return holds_; } // of the list that is shown

    void prepare();
    void load_events();
    void choose_event(qint64 eid); // a drawn one, with its unscheduled matches
    void show_match(const FoundMatch &match, qint64 sid);

signals:
    void switched(bool to_clipboard);

private:
    void arrange();
    qint64 chosen_event() const; // 0: all events
    void switch_to(bool clipboard);
    void load_as_added();

    QPushButton *switch_, *refresh_, *order_by_added_;
    QComboBox *events_;
    MatchList *unscheduled_, *clipboard_;
    ListMenu *menu_;
    QStackedWidget *states_, *lists_, *holds_;
};
