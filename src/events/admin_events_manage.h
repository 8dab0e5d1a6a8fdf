// The window that deletes many events at once, and brings them from and to files.
#pragma once

#include "core/filtered_list.h"
#include "platform/controls/command_menu.h"
#include "shell/dialog.h"

class AdminEventsManage : public Dialog {
    Q_OBJECT

public:
    explicit AdminEventsManage(QWidget *caller);

    std::vector<qint64> selected_eids() const { return events_->list()->selected_ids(); }

private:
    void fill_menu();
    bool oktodelete();
    CommandMenu::After delete_selected();
    CommandMenu::After export_selected();
    void delete_events(const std::vector<qint64> &eids);
    void report(qsizetype deleted, const QStringList &refusals);

    CommandMenu *menu_;
    FilteredList *events_;
    QLabel *progress_;
};
