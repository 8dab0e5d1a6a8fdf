// A record that its table doesn't take: a text in the place of a number, or an id that another one has. What
// came from outside is at fault then, and not the file that it was to be stored in.
#pragma once

#include "platform/database.h"

class RefusedValue : public DatabaseError {
public:
    using DatabaseError::DatabaseError;
};
