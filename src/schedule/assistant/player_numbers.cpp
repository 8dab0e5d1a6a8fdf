/*
 * Gives players numbers from 0 upwards, looking first for the exact spelling and then for its
 * name_key(), so that spellings with the same key share one number.
 */
#include "schedule/assistant/player_numbers.h"

#include "core/text.h"

int PlayerNumbers::number_of(const QString &name)
{
    const auto known = of_spelling_.constFind(name);
    return known != of_spelling_.cend() ? *known : *of_spelling_.insert(name, read(name));
}

int PlayerNumbers::read(const QString &name)
{
    if (!is_real_name(name, reading_))
        return -1;
    const QString key = name_key(name);
    if (!of_key_.contains(key)) {
        of_key_.insert(key, count());
        names_.push_back(trim_blanks(name));
    }
    return of_key_.value(key);
}
