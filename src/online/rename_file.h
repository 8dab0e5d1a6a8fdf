// The dialog that gives an entries file another name in its folder.
#pragma once

#include <QString>
#include <QWidget>
#include <functional>

// The extension, such as ".vm5", stays. `renamed` runs after the file has its new name.
void rename_entries_file(QWidget *caller, const QString &folder, const QString &base,
                         const QString &extension, std::function<void()> renamed);
