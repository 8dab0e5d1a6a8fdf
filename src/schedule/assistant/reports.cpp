/*
 * Puts together the titles, column headings and file names that go with the assistant's lists.
 * make_report() fills a ListReport with one header for saving and printing and another for
 * viewing, and some of the public functions then overwrite the fields in which their list differs.
 * The headings for matches and conflicts are spaced with blanks by heading_of(). The explanation
 * of ignored matches is plain text and uses none of this.
 */
#include "schedule/assistant/reports.h"

namespace {

constexpr auto line_end = "\r\n";

// Column names, each with the blanks behind it.
struct Column {
    const char *name;
    int blanks;
};

// Example: "day" with 16 blanks takes 19 characters, so "cid" starts at offset 19; with its 5
// blanks it takes 8, and "mid" starts at 27.
QString heading_of(const std::vector<Column> &columns)
{
    QString heading;
    for (const auto &[name, blanks] : columns)
        heading += name + QString(blanks, ' ');
    return heading;
}

QString match_heading()
{
    return heading_of({{"day", 16},
                       {"cid", 5},
                       {"mid", 8},
                       {"eid", 5},
                       {"rnd", 8},
                       {"p1", 24},
                       {"vs", 17},
                       {"p2", 44},
                       {"time", 12},
                       {"a", 11},
                       {"score", 27},
                       {"details", 0}});
}

QString conflict_heading()
{
    return heading_of({{"day", 16},
                       {"cid", 3},
                       {"time", 14},
                       {"mins", 4},
                       {"player1", 25},
                       {"vs", 27},
                       {"player2", 54},
                       {"details", 0}});
}

ListReport make_report(const QString &title, const QString &columns, const QString &viewed_title,
                       const QString &viewed_columns)
{
    // Here the columns follow directly under the title, while the viewed heading has an empty line
    // between them.
    const QString header = title + line_end + columns;
    return {
        .viewed = {viewed_title, viewed_title + ".txt", viewed_title + line_end + line_end + viewed_columns},
        .saved_name = title + ".txt",
        .saved_header = header,
        .printed_header = header};
}

} // namespace

ListReport match_list_report()
{
    // The viewed columns are separated by tabs and have no "vs", unlike the blank-spaced heading
    // for file and printer.
    return make_report("matchlists", match_heading(), "matchlists",
                       "day\tcid\tmid\teid\trnd\tp1\tp2\ttime\ta\tscore\tdetails");
}

ListReport players_matches_report(const Words &words, const QString &player)
{
    return make_report(words.matches + " for " + player, match_heading(), player + " " + words.matches,
                       match_heading());
}

ListReport conflict_report(ConflictKind kind, const QString &title)
{
    // Without a kind there is nothing to name, and the report stays empty.
    if (kind == ConflictKind::None)
        return {};
    const QString word = kind == ConflictKind::Match ? "match" : "court";
    ListReport report = make_report(word + " time conflicts", conflict_heading(), title, conflict_heading());
    // Replaces the name made from the title, "match time conflicts.txt", by one with underscores.
    report.saved_name = word + "_time_conflicts.txt";
    return report;
}

ListReport statistics_report(const QString &grouping)
{
    // Only the file name is set, because the lines from count_matches() already begin with their
    // own title and column names.
    ListReport report;
    report.saved_name = "stats by " + grouping + ".txt";
    return report;
}

ListReport player_counts_report(const Words &words)
{
    const QString columns = "live\tdead\tunf\tname";
    ListReport report = make_report("player " + words.match + " counts", columns,
                                    "player " + words.match + " counts", columns);
    // The file names differ from the title: if the word is "match", they are "match_file.txt" for
    // saving and "playermatchcounts.txt" from the viewer.
    report.saved_name = words.match + "_file.txt";
    report.viewed.save_name = "player" + words.match + "counts.txt";
    report.viewed.heading += line_end;
    return report;
}

QString ignored_matches_text(const Words &words, int ignored)
{
    const QStringList lines = {QString::number(ignored) + " " + words.matches + " were ignored because ",
                               "",
                               "(1) you cannot preserve a " + words.court + " of zero",
                               "(ie you tried to move " + words.matches,
                               " with no day and no " + words.court,
                               " to different day with same " + words.court + "(0)?)",
                               "",
                               " or ",
                               "",
                               "(2) " + words.match + " was not found ,stale data",
                               "",
                               " or ",
                               "",
                               "(3) the new day has no such " + words.court};
    return lines.join(line_end) + line_end;
}
