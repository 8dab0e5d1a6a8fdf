// Small rules for text that every window shares.
#pragma once

#include <QString>
#include <QStringList>

QString trim_blanks(const QString &text); // blanks alone, at both ends; line breaks stay
bool is_blank(const QString &text);       // empty or blanks only

QString mid_range(const QString &text, int first, int last); // from 1; empty for a blank text
QString in_brackets(const QString &text);                    // empty for a blank text
QString text_after_paren(const QString &text);               // without a leading "(digits)"
QString text_before_paren(const QString &text); // without a trailing "(number)", a standing's points
QString strip_list_marks(const QString &text);  // without "+", "?", "¿", "^" and TAB
QString strip_crlf(const QString &text);
QStringList caret_fields(const QString &text); // each ends in "^"; what follows the last one is none
QString wrap_text(const QString &text);        // a break behind each blank reached at 150 characters or more
QString name_part_label(int part);

QString toggle_flag(const QString &value); // "1" and "0" change places, anything else is empty
