// The window that deletes many players and teams at once.
#pragma once

#include "core/filtered_list.h"
#include "shell/dialog.h"

class PlayersDelete : public Dialog {
    Q_OBJECT

public:
    explicit PlayersDelete(QWidget *caller);

private:
    void delete_selected();
    void report(int deleted, const QStringList &refusals);

    FilteredList *players_;
    QLabel *progress_;
};
