// The checks that every text box and every imported line go through. They find; who calls shows.
#pragma once

#include <QString>

enum class CharClass {
    SystemDisallow,
    SystemDisallowEventName,
    Country,
    OverideNames,
    SearchDisallow,
    ServletName,
    FileName,
    CustId,
    AlphaNumeric,
    SafeName,
};

struct Finding {
    int position = -1;          // of the character at fault, from 0; -1: the text as a whole
    QString box_text;           // what a message box says
    QString import_text = "ok"; // what an import's report says
    bool ok_in_box() const { return box_text.isEmpty(); } // an import takes some blanks too
};

bool is_allowed(CharClass kind, QChar character);
Finding check_chars(CharClass kind, const QString &text);
Finding check_integer(const QString &text);
Finding check_double(const QString &text); // an import takes blanks for an empty value, a box refuses them
Finding check_signed_double(const QString &text);
Finding check_value_given(const QString &text);

bool is_alphanumeric(const QString &text);
