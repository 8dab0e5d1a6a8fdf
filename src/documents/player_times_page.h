// When and where the players play.
#pragma once

#include "core/words.h"
#include "documents/days_and_players.h"
#include "documents/document_view.h"
#include "schedule/state_switches.h"

#include <QCheckBox>
#include <QComboBox>

// A page widget with its own copy of the words and plain pointers to its controls. The two
// accessors hand out the very choices and document that the page works with, so a caller's changes
// show on it.
class PlayerTimesPage : public QWidget {
    Q_OBJECT

public:
    explicit PlayerTimesPage(QWidget *parent);

    DaysAndPlayers *choices() const { return choices_; }
    DocumentView *document() const { return document_; }

private:
    void arrange();
    QLayout *make_match_row();
    void refresh();
    void show_times_of(const QString &player);

    const Words words_;
    DaysAndPlayers *choices_;
    QComboBox *times_;
    QCheckBox *context_;
    StateSwitches *states_;
    DocumentView *document_;
};
