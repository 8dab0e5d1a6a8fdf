// The page of the published website: its address, and its files as they were last listed.
#pragma once

#include "platform/controls/line_list.h"

#include <QLabel>

class RemoteFiles : public QWidget {
    Q_OBJECT

public:
    explicit RemoteFiles(QWidget *parent);

    void load(); // of the default account
    void load_files(const QStringList &files);
    void load_address();
    const QString &shown_address() const { return address_; }
    LineList *files() const { return files_; }

signals:
    void refresh_chosen();
    void clear_chosen();

private:
    QString address_;
    QLabel *link_;
    LineList *files_;
};
