// Stands in for the web browser and the desktop's programs: notes what they are asked to open.
#pragma once

#include "platform/opener.h"

#include <QStringList>

class NotingOpener : public Opener {
public:
    bool open(const QUrl &url) override
    {
        opened.append(url.toString(QUrl::FullyEncoded));
        return true;
    }

    QStringList opened;

private:
    Replaceable<Opener>::StandIn stand_in_{*this};
};
