// The order of play of a day, and results entered from its lines.
#pragma once

#include "documents/day_schedule.h"
#include "documents/document_view.h"
#include "platform/controls/make.h"
#include "schedule/state_switches.h"

class SchedulePage : public QWidget {
    Q_OBJECT

public:
    explicit SchedulePage(QWidget *parent);

    void prepare();
    void load_days(); // the chosen one stays, while it is there
    DocumentView *document() const { return document_; }

private:
    void arrange();
    QLayout *make_options_row();
    QLayout *make_match_row();

    ScheduleOptions chosen_options() const;
    void refresh();
    void show_schedule(const QString &day, const ScheduleOptions &options);
    void load_live_schedule();
    bool has_match(qint64 sid) const; // or says that it is gone
    void add_result_of(qint64 sid);
    void result_saved(qint64 sid, bool hold_refresh);

    const Words words_;
    // What the document shows: by now the controls may say something else.
    QString shown_day_;
    ScheduleOptions shown_options_;

    QComboBox *days_, *orders_;
    QCheckBox *countries_, *seeding_, *short_score_, *long_score_, *match_ids_, *admin_;
    StateSwitches *states_;
    DocumentView *document_;
};
