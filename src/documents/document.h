// What all documents are made of: lines, each with the id of its match, or 0.
#pragma once

#include "core/words.h"
#include "platform/database.h"
#include "platform/line.h"

#include <vector>

using Document = std::vector<Line>;

void add_texts(Document &document, const QStringList &texts); // lines without a match
QStringList texts_of(const Document &document);
QString tournament_title(Database &db);
QString counted(int matches, const Words &words); // "1 match"
QString created_text();                           // "created @ 05-Mar-24 09:07:03"

Conditions on_days(const QStringList &days); // the matches of any of them

// "court=2,start=nb 10:00,courtname=Centre"
QString court_heading(Database &db, const QString &day, qint64 cid, const Words &words);
