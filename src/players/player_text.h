// A stored player as a text file in the viewer.
#pragma once

#include <QStringList>
#include <QWidget>

void show_player_text(QWidget *caller, const QString &name, const QStringList &listing);
