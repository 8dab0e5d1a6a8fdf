// What a command found or refused, line by line: kept as a text file in the working folder until the next
// report, and shown.
#pragma once

#include <QStringList>
#include <QWidget>

// Replaces the earlier file. A failure is said, and the program goes on: the lines can still be shown.
void keep_report(const QStringList &lines, const QString &file_name = "temp.txt");

// The caption is also the name offered for saving.
void view_report(QWidget *caller, const QStringList &lines, const QString &caption);
void offer_errors(QWidget *caller, const QStringList &errors, const QString &question, const QString &title,
                  const QString &caption);
