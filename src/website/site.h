// The folder into which the website is written, page by page.
#pragma once

#include "core/words.h"
#include "events/event_rules.h"
#include "website/options.h"

#include <QStringList>
#include <functional>
#include <vector>

// What a website is made from.
struct SiteContent {
    Database &db;
    Words words;
    WebsiteOptions options = {};
    std::vector<qint64> events = {}; // the drawn ones that were chosen
    // As chosen. An empty day has the matches without one.
    QStringList schedule_days = {}, player_times_days = {}, results_days = {};
};

// The chosen events that still have a draw, in the order in which they were chosen.
std::vector<Event> chosen_draws(const SiteContent &content);

class Site {
public:
    using Written = std::function<void(const QString &file)>;

    // The folder ends in a separator. `written` hears of each file once it is complete.
    Site(const QString &folder, Written written) : folder_(folder), written_(std::move(written)) {}

    const QString &folder() const { return folder_; }
    void write(const QString &file, const QStringList &lines) const; // raises FileError that names the file
    void note(const QString &file) const { written_(file); }         // somebody else has written it there

private:
    QString folder_;
    Written written_;
};
