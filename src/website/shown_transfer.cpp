/*
 * Passes the steps of a transfer on to the tab's widgets. A new status or a change of tab also
 * asks for a repaint, while a new selection or list doesn't.
 */
#include "website/shown_transfer.h"

void ShownTransfer::show_status(const QString &text)
{
    status_->setText(text);
    command_.repaint_windows();
}

void ShownTransfer::service_answers(qint64 bytes)
{
    show_status(QString::number(bytes) + " bytes downloaded");
}

void ShownTransfer::turn_to(SiteCopy copy)
{
    // The local copy has to stay the first tab and the remote one the second.
    tabs_->setCurrentIndex(copy == SiteCopy::Local ? 0 : 1);
    command_.repaint_windows();
}

void ShownTransfer::at_file(SiteCopy copy, qsizetype line)
{
    LineList *files = copy == SiteCopy::Local ? local_files_ : remote_->files();
    files->select_quietly(static_cast<int>(line));
}

void ShownTransfer::list_remote(const QStringList &files)
{
    remote_->load_files(files);
}
