// The editor of events.
#pragma once

#include "events/event_form.h"
#include "platform/controls/line_list.h"
#include "shell/dialog.h"

#include <QPushButton>

class AdminEvents : public Dialog {
    Q_OBJECT

public:
    explicit AdminEvents(QWidget *caller);

    bool init(qint64 eid); // opens on that event
    void load_events();
    void addnewevent(const Event &event); // and shows it

protected:
    bool has_unsaved_work() const override { return form_->is_changed(); }
    bool save_work() override;

private:
    void arrange();
    void add_new();
    void show_chosen_event();
    void show_no_event();
    void show_count();
    std::optional<EventChanges> store(); // none: no line is chosen, or a check refused
    void save();
    bool tell_old_bills(const EventChanges &changes); // true: there was something to tell
    void delete_event();

    LineList *events_;
    QLabel *count_;
    EventForm *form_;
    QLabel *entries_notice_, *drawn_notice_;
    QPushButton *save_;
};
