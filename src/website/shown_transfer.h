// What the website's tab shows while it works on the published site.
#pragma once

#include "shell/long_command.h"
#include "website/remote_files.h"
#include "website/upload.h"

#include <QTabWidget>

class ShownTransfer : public TransferView {
public:
    ShownTransfer(QTabWidget *tabs, LineList *local_files, RemoteFiles *remote, QLabel *status)
        : tabs_(tabs), local_files_(local_files), remote_(remote), status_(status)
    {
    }

    void show_status(const QString &text) override;
    void service_answers(qint64 bytes) override;
    void turn_to(SiteCopy copy) override;
    void at_file(SiteCopy copy, qsizetype line) override;
    void list_remote(const QStringList &files) override;

private:
    const LongCommand command_;
    QTabWidget *tabs_; // whose first pages are those of the two copies
    LineList *local_files_;
    RemoteFiles *remote_;
    QLabel *status_;
};
