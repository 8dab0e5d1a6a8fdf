/*
 * Counts the live, dead and unfinished matches of each player in one pass over the schedule, sorts
 * the counts, and writes them as lines. player_of_line takes the name back out of such a line, so
 * it and player_line have to keep the same columns.
 */
#include "schedule/assistant/player_counts.h"

#include "core/match_states.h"
#include "platform/collation.h"
#include "schedule/assistant/player_numbers.h"

#include <algorithm>

namespace {

int &count_of_state(PlayerCount &player, const QString &match_state)
{
    if (match_state == match_live)
        return player.live;
    // The query lets in three states, so what is neither live nor unfinished is dead.
    return match_state == match_unfinished ? player.unfinished : player.dead;
}

} // namespace

std::vector<PlayerCount> count_players(Database &db)
{
    PlayerNumbers numbers;
    std::vector<PlayerCount> players;
    db.each("select match_state, p1, p2, p3, p4 from schedule where match_state in ('2', '2.1', '3')"
            " order by sid",
            {}, [&](const Row &match) {
                const QString state = match.text("match_state");
                for (const char *column : {"p1", "p2", "p3", "p4"}) {
                    const int number = numbers.number_of(match.text(column));
                    // A number equal to the size belongs to a player not met before: with two
                    // players counted, the third gets 2 and is appended at index 2. A negative
                    // number is not counted.
                    if (number == static_cast<int>(players.size()))
                        players.push_back({numbers.name(number)});
                    if (number >= 0)
                        ++count_of_state(players[static_cast<size_t>(number)], state);
                }
            });
    return players;
}

void order_players(std::vector<PlayerCount> &players, PlayerOrder order, bool descending)
{
    const auto compare = [order](const PlayerCount &a, const PlayerCount &b) {
        switch (order) {
        case PlayerOrder::Name:
            return compare_text(a.name, b.name);
        case PlayerOrder::Live:
            return a.live - b.live;
        case PlayerOrder::Dead:
            return a.dead - b.dead;
        case PlayerOrder::Unfinished:
            break;
        }
        return a.unfinished - b.unfinished;
    };
    std::ranges::stable_sort(players, [&](const PlayerCount &a, const PlayerCount &b) {
        // Descending turns the comparison round and not the result, so equal players keep their
        // former order both ways.
        return descending ? compare(a, b) > 0 : compare(a, b) < 0;
    });
}

QString player_line(const PlayerCount &player)
{
    return QString("%1\t%2\t%3\t").arg(player.live).arg(player.dead).arg(player.unfinished) + player.name;
}

QString player_of_line(const QString &line)
{
    // Takes everything after the third TAB, so a TAB within the name would survive.
    return line.section('\t', 3);
}
