// The results of the tournament, or of one player.
#pragma once

#include "core/words.h"
#include "documents/days_and_players.h"
#include "documents/document_view.h"
#include "documents/match_texts.h"

#include <QCheckBox>
#include <QComboBox>

// A page widget that shows results in one document view, whose lines are made from the state of
// its controls.
class ResultsPage : public QWidget {
    Q_OBJECT

public:
    explicit ResultsPage(QWidget *parent);

    DaysAndPlayers *choices() const { return choices_; }
    DocumentView *document() const { return document_; }

private:
    void arrange();
    QLayout *make_match_row();
    // Reads the boxes at each call, so it may differ from what the document shows.
    ShownDetails shown_details() const;
    void refresh();
    void show_results_of(const QString &player);

    const Words words_;
    DaysAndPlayers *choices_;
    // Its index is taken as a ResultsStyle, so the entries must follow the enum.
    QComboBox *styles_;
    QCheckBox *short_score_, *long_score_, *seeding_, *countries_;
    DocumentView *document_;
};
