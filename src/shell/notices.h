// What is said after a file was written, and never before.
#pragma once

#include <QString>
#include <QWidget>

void notify_file_saved(QWidget *caller, const QString &path);
void notify_save_failed(const QString &path);
