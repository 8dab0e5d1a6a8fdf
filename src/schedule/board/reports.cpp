/*
 * Builds the titles, file names and column headings that go with the board's lists when they are
 * viewed, saved or printed, and the text that explains the rounds. The reports hold only these
 * surroundings; the matches themselves come from the list that is paired with them.
 */
#include "schedule/board/reports.h"

#include "core/names.h"
#include "core/numbers.h"
#include "core/text.h"

constexpr auto line_end = "\r\n";

ListReport top_list_report(TopList list)
{
    const QString title = list == TopList::Unscheduled ? "unscheduled matches" : "matches on clipboard";
    const QString header =
        title + line_end + line_end + "day\tmid\tcid\teid\trnd\tp1\tp2\ttime\t\ta\tdetails";
    // The viewer's file name keeps the blanks of the title, while the saved one has underscores:
    // "unscheduled matches.txt" and "unscheduled_matches.txt".
    return {.viewed = {title, title + ".txt", header},
            .saved_name = QString(title).replace(' ', '_') + ".txt",
            .saved_header = header,
            .printed_header = header};
}

ListReport court_report(const QString &day_line, const QString &court_line)
{
    // The marks are display signs of the lists and are taken off before the texts become a title
    // and a file name. If both texts are empty, these are "/" and "_.txt".
    const QString day = strip_list_marks(day_line), court = strip_list_marks(court_line);
    const QString title = day + "/" + court, name = day + "_" + court + ".txt";
    const QString columns =
        "eid       rnd      player1                  "
        "vs                player2                                      "
        "time           a           score                           day                 details";
    return {.viewed = {title, name, title + line_end + columns},
            .saved_name = name,
            .saved_header = title + line_end + line_end + "eid       rnd      player1   ",
            .printed_header = title + line_end + line_end + columns};
}

QStringList generic_key(const Words &words)
{
    constexpr int max_rounds = 7;
    QStringList lines = {"round maps", ""};
    // From the largest draw to the smallest, with the rounds of each in playing order: "1.7" to
    // "7.7", then "1.6" to "6.6", down to "1.1".
    for (int rounds = max_rounds; rounds >= 1; --rounds) {
        for (int round = 1; round <= rounds; ++round) {
            const QString short_name = QString("%1.%2").arg(round).arg(rounds);
            const QString label = round_label(short_name, words); // "(r1,round of 8,ds=8,quaters),"
            // Cuts off the opening bracket in front and the closing bracket and comma at the end,
            // three characters in all: "(r1,x)," has 7, and the 4 from the second on are "r1,x".
            lines << short_name + "=" + label.mid(1, label.size() - 3);
        }
        lines << "";
    }
    lines << ""
          << ""
          << "max values"
          << "";
    // A knock-out draw doubles with each round and loses one player per match until one is left: 3
    // rounds give size 8 and 7 matches, 7 rounds give 128 and 127.
    for (int rounds = max_rounds; rounds >= 1; --rounds)
        lines << QString("ko,ds=%1, max rounds=%2,max %3=%4")
                     .arg(1 << rounds)
                     .arg(rounds)
                     .arg(words.matches)
                     .arg((1 << rounds) - 1);
    lines << "";
    for (int players = 2; players <= 8; ++players)
        lines << QString("rr,ds=%1,max %2=%3").arg(players).arg(words.matches).arg(rr_match_count(players));
    return lines;
}
