// What can't be seen in a text but makes it another one. It comes along from web pages, PDF files and
// spreadsheets: "Ann Lee" with it would be a second player.
#pragma once

#include <QString>

QString with_blanks(QString text);             // in place of each other kind of space and control character
QString without_invisible_marks(QString text); // which only steer hyphens and the direction of writing
