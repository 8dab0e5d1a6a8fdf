// The commands that work on the published website: the web space of the default online account.
#pragma once

#include "core/program.h"

#include <QStringList>

enum class SiteCopy { Local, Remote };

// What a window shows while a command runs, which blocks it: each call lets it repaint, but take no clicks.
class TransferView {
public:
    virtual ~TransferView() = default;
    virtual void show_status(const QString &text) = 0;       // in place of the last one; may be empty
    virtual void service_answers(qint64 bytes) = 0;          // how many have arrived
    virtual void turn_to(SiteCopy copy) = 0;                 // the tab whose files are worked on
    virtual void at_file(SiteCopy copy, qsizetype line) = 0; // the file in hand, by its place in the list
    virtual void list_remote(const QStringList &files) = 0;  // in place of the list shown
};

struct TransferEnd {
    bool ok = false; // then the window shows the website's address anew, "app.ftp_website_url"
    QString message; // to be told after that; may be empty
};

// `shown_address`: the website's address as the window shows it.
TransferEnd upload_website(Program &program, const QString &shown_address, TransferView &view);
TransferEnd clear_remote_files(Program &program, const QString &shown_address, TransferView &view);
TransferEnd refresh_remote_files(Program &program, const QString &shown_address, TransferView &view);

// The files directly in the folder into which the website is built, by name: the list that `at_file` counts.
QStringList local_website(const Program &program);
qint64 local_website_size(const Program &program); // in bytes
