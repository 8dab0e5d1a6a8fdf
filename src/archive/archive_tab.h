// The archive of results files: they are imported, deleted, looked at and compiled into the build.
#pragma once

#include "platform/controls/command_menu.h"
#include "shell/folder_list.h"

#include <QLabel>

struct Compilation;

class ArchiveTab : public QWidget {
    Q_OBJECT

public:
    explicit ArchiveTab(QWidget *parent);

signals:
    void compiled();
    void cleared();

private:
    void arrange();
    void fill_menu();
    void load();
    QString name_of(int line) const;
    QString current_name() const; // which need not be selected
    QStringList selected_names() const;

    void compile();
    void report(const Compilation &result);
    void delete_selected();
    void import_files();
    void open_current();
    void show_details();

    FolderList *files_;
    CommandMenu *menu_;
    QLabel *count_, *progress_;
};
