// The dialog that adds folders of players, as many in a row as the director likes.
#pragma once

#include <QWidget>
#include <functional>

void add_new_folders(QWidget *caller, std::function<void()> folder_added);
