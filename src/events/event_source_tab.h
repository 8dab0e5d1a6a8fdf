// The tab of the add-to-event window that takes names from another event.
#pragma once

#include "core/filter_menu.h"
#include "events/entry_source_tab.h"
#include "events/entry_sources.h"

class EventSourceTab : public EntrySourceTab {
    Q_OBJECT

public:
    explicit EventSourceTab(QWidget *parent);

signals:
    void split_wanted(); // into single players

protected:
    BatchResult add(const EntryBatch &batch) override;

private:
    void load_events();
    void load_criteria();
    void load_names();

    FilterMenu *filter_;
    QComboBox *event_box_, *criterion_box_;
    QLabel *draw_type_;
    Event event_; // the chosen one
    std::vector<EntryCriterion> criteria_;
};
