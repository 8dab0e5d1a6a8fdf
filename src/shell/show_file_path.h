// The window that names a saved file, to copy its path or view it.
#pragma once

#include <QString>
#include <QWidget>

void show_file_path(QWidget *caller, const QString &path);
