// The page of the website as it lies in its folder: its files, and the commands that make it and go on with
// it.
#pragma once

#include "platform/controls/line_list.h"

#include <QLabel>

class CommandMenu;

class LocalFiles : public QWidget {
    Q_OBJECT

public:
    explicit LocalFiles(QWidget *parent);

    void load();                        // the folder's files, and their size
    void clear();                       // before a build
    void add_file(const QString &file); // that the build has just written
    LineList *files() const { return files_; }

signals:
    void make_chosen();
    void upload_chosen();

private:
    void fill_menu();
    void copy_vm4_to_archive();

    CommandMenu *menu_;
    LineList *files_;
    QLabel *size_;
};
