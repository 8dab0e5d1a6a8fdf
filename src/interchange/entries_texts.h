// Who is entered in which events, for people to read and for other tools.
#pragma once

#include "core/records.h"
#include "interchange/doubles_form.h"

#include <QStringList>

// Each player with the ids of the events. Nothing at all for a tournament without events.
QStringList brief_entries(const Records &records,
                          const QString &heading = "players ( event ids they are in,r=raw doubles)");
QStringList expanded_entries(const Records &records); // with the events' names and the partners
QStringList formatted_entries(Database &db, DoublesForm doubles);
