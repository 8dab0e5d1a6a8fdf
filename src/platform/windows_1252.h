// The characters of our text files and of the online service's requests and replies.
#pragma once

#include <QByteArray>
#include <QString>
#include <optional>

std::optional<QByteArray> to_windows_1252(const QString &text); // none: a character has no place there
QByteArray nearest_windows_1252(const QString &text);           // such a one as its base letter, else as "?"
QString from_windows_1252(const QByteArray &bytes);
