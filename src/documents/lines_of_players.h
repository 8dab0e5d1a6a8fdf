// Who plays when and where: the lines of each player, by name, and what stands around them.
#pragma once

#include "documents/document.h"
#include "schedule/assistant/player_numbers.h"

// Ends a statement on matches: the order in which those of a player are listed.
constexpr auto in_order_of_play = " order by day_idx, matchtime, matchnumber, sid";

class LinesOfPlayers {
public:
    // A line for each player of the match: his name, the details and his own note.
    void add_players(const Row &match, const QString &details);

    int count() const { return count_; }
    void append_to(Document &document) const;

private:
    void add(const QString &name, const Line &line);

    PlayerNumbers numbers_{Reading::AsWritten};
    std::vector<std::vector<Line>> lines_;
    int count_ = 0;
};

QString both_sides(const Row &match); // "         (Ann Fox vs Bea Cox)"
// "at 10:30"; without a time "m2c5", with the number that the order of play shows.
QString time_or_place(const Row &match, const Words &words);

// "court=c(1st),match=m(2nd),fa=first available court,tbc=court to be confirmed"
QString player_times_legend(const QString &behind_court, const QString &behind_match, const Words &words);
QString player_times_count(int count);

Document player_times_document(Database &db, const QStringList &days, const QString &legend,
                               const LinesOfPlayers &players);
