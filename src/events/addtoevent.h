// The window that puts many players, teams or another event's entries into an event at once.
#pragma once

#include "core/filter_menu.h"
#include "events/entry_source_tab.h"
#include "shell/command_ids.h"
#include "shell/dialog.h"

#include <QTabWidget>

// Declared by name because this header needs just a pointer to it; code that calls the tab's
// methods must include the full type.
class EventSourceTab;

class AddToEvent : public Dialog {
    Q_OBJECT

public:
    explicit AddToEvent(QWidget *caller);

private:
    void arrange();
    void add_tab(EntrySourceTab *tab, const QString &caption);
    void load_targets();
    void load_target_commands(bool doubles);
    void add_target_command(const QString &text, CommandId command);
    void split();
    void add_selected_of(EntrySourceTab *tab);
    // A refusal of the whole batch and refusals of single lines are different outcomes in the
    // result: after the second, other entries may well have been added.
    void report(qint64 target, const BatchResult &result, const QString &hidden);

    QTabWidget *tabs_;
    EventSourceTab *event_tab_;
    EntrySourceTab *split_tab_;
    FilterMenu *target_filter_;
    CommandMenu *target_commands_;
    LineList *targets_;
    QLabel *target_count_;
};
