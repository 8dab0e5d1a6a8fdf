// The window that writes the tournament's data into files for other tournaments and tools, and reads results
// back in.
#pragma once

#include "interchange/doubles_form.h"
#include "shell/dialog.h"
#include "shell/file_dialogs.h"

#include <functional>

class ImportExports : public Dialog {
    Q_OBJECT

public:
    explicit ImportExports(QWidget *caller);

private:
    struct Operation {
        QString text;
        std::function<void()> run;
        bool is_enabled = true;
    };
    std::vector<Operation> operations();
    void save_brief_entries();
    void save_entries_file(const QString &title, const QString &name, DoublesForm doubles);
    void import_results();
};
