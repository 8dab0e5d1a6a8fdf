// Numbers players in the order in which they are met. However a name is written, it is one player.
#pragma once

#include "core/names.h"

#include <QHash>
#include <vector>

class PlayerNumbers {
public:
    explicit PlayerNumbers(Reading reading = Reading::Folded) : reading_(reading) {}

    int number_of(const QString &name); // -1: no player, such as "bye" or "qualifier"
    const QString &name(int number) const { return names_[static_cast<size_t>(number)]; } // as met first
    int count() const { return static_cast<int>(names_.size()); }

private:
    int read(const QString &name);

    const Reading reading_;
    std::vector<QString> names_;
    QHash<QString, int> of_key_, of_spelling_; // most names are met often, always written the same
};
