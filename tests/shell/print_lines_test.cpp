/*
 * Prints into PDF jobs and then measures where the text has landed. Each successful print_lines()
 * call makes one job, counted from 0, and place_of() and text() take that number. Most checks
 * compare places or heights of the same words in two jobs or lines, so they hold without knowing
 * the exact font size. In the text of a job a form feed separates the pages.
 */
#include "shell/print_lines.h"

#include "support/messages.h"
#include "support/print.h"
#include "support/printer.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

// TestProgram is a base class, so the program and its settings exist before the messages and the
// printer and are still there when those go.
struct PrintLines : testing::Test, TestProgram {
    ScriptedMessages messages;
    PdfPrinter printer;
};

} // namespace

TEST_F(PrintLines, TitleAndColumnsStandBesideTheMargins)
{
    program.config.set("app.text_top", "0");
    program.config.set("app.text_left", "0");
    // Printed with no margins and no title, this job is the reference that the second one is
    // measured against.
    print_lines({}, {{"1\tAnn"}, {100}}, QPageLayout::Portrait);
    program.config.set("app.text_top", "5");
    program.config.set("app.text_left", "10");
    print_lines(" players\r\nno\tname ", {{"1\tAnn"}, {100}}, QPageLayout::Portrait);

    EXPECT_EQ(printer.text(1).simplified(), "players no name 1 Ann");
    const QRectF first = printer.place_of(0, "Ann"), title = printer.place_of(1, "players"),
                 head = printer.place_of(1, "name"), name = printer.place_of(1, "Ann");
    // From the heading line to the line of Ann is one line height. A text_top of 5 must therefore
    // move the top of the text down by five times that distance.
    EXPECT_NEAR(title.top() - first.top(), 5 * (name.top() - head.top()), 1);
    // The heading and the line have a tab in the same place, so both second columns start at the
    // same stop.
    EXPECT_NEAR(head.left(), name.left(), 0.1);
    const double margin = title.left() - printer.place_of(0, "1").left();
    EXPECT_GT(margin, 20);
    // The left margin moves the second column by the same amount as the first, which shows that
    // the tab stops are counted from the margin and not from the edge of the paper.
    EXPECT_NEAR(name.left() - first.left(), margin, 0.1);
}

TEST_F(PrintLines, WhatIsTooWideGetsSmallerAndThenGoesOnInTheNextLine)
{
    QStringList words;
    for (int i = 100; i < 130; ++i)
        words << QString("word%1").arg(i);
    // The widest line decides the size for the whole job, so the height of the short word "start"
    // tells how far the job was shrunk. Thirty words and 400 letters without a blank do not fit at
    // the smallest size either.
    print_lines({}, QStringList{"start", words.mid(0, 15).join('\t'), words.join(' '), QString(400, 'x')},
                QPageLayout::Portrait);
    // Fifteen words alone need some shrinking, but less than the first job.
    print_lines({}, QStringList{"start", words.mid(0, 15).join(' ')}, QPageLayout::Portrait);
    print_lines({}, QStringList{"start"}, QPageLayout::Portrait);

    const double smallest = printer.place_of(0, "start").height(),
                 smaller = printer.place_of(1, "start").height(),
                 normal = printer.place_of(2, "start").height();
    // 6 / 8.25 is about 0.73. The text gets no smaller than that share of its normal size; what is
    // still too wide is broken.
    EXPECT_NEAR(smallest / normal, 6 / 8.25, 0.01);
    EXPECT_GT(smaller, smallest);
    EXPECT_LT(smaller, normal);
    // simplified() turns tabs and line breaks into single blanks, so the words can be compared
    // however the lines were broken.
    const QString printed = printer.text(0).simplified();
    EXPECT_TRUE(printed.startsWith("start " + words.mid(0, 15).join(' ') + " " + words.join(' ') + " x"));
    // No other word contains an x, so the count proves that breaking the long run lost and doubled
    // no letter.
    EXPECT_EQ(printed.count('x'), 400);
    for (const QString &word : words)
        EXPECT_LE(printer.place_of(0, word).right(), 585) << word.toStdString();
}

TEST_F(PrintLines, OnlyTheFirstPageHasEmptyLinesAbove)
{
    program.config.set("app.text_top", "20");
    QStringList lines;
    for (int i = 1; i <= 150; ++i)
        lines << QString("line%1").arg(i);
    print_lines({}, lines, QPageLayout::Landscape);
    const QStringList pages = printer.text(0).split('\f', Qt::SkipEmptyParts);
    ASSERT_EQ(pages.size(), 3);
    EXPECT_EQ(printer.text(0).simplified(), lines.join(' '));
    // Each line is a single word, so counting words counts lines. The second page is full and
    // lacks the 20 empty lines of the first, hence it holds 20 lines more.
    EXPECT_EQ(pages[1].simplified().split(' ').size(), pages[0].simplified().split(' ').size() + 20);
}

TEST_F(PrintLines, APageWithinAGroupRepeatsTheGroupsHeading)
{
    // "court 1" is the heading of the group. It has no number, while the matches below have one,
    // and the blank lines between the matches must not end the group.
    std::vector<Line> lines{{"title"}, {""}, {"court 1"}};
    for (int match = 1; match <= 130; ++match) {
        lines.push_back({QString("match%1 ").arg(match) + QString("word ").repeated(40), match});
        lines.push_back({""});
    }
    lines.push_back({"total"});
    // These lines fill pages after the group, where the heading must not be repeated.
    lines.insert(lines.end(), 200, {"end"});
    LineList list("list");
    list.set_lines(lines);
    print_lines({}, TextLines(list), QPageLayout::Portrait);
    const QStringList pages = printer.text(0).split('\f', Qt::SkipEmptyParts);
    ASSERT_GT(pages.size(), 5);
    for (const QString &page : pages) {
        // A page that continues the group starts with the heading and goes straight on with a
        // match. The first page holds matches too but starts with the title, so it is left out.
        const bool within = page.simplified().startsWith("court 1 match");
        EXPECT_EQ(within, page != pages[0] && page.contains("match")) << page.toStdString();
        // Each match has 40 words. If a page break fell inside one, the page would hold a number
        // of words that does not fit its matches.
        EXPECT_EQ(page.count("word"), 40 * page.count("match")); // no row is torn from its line
    }
}

TEST_F(PrintLines, LinesRunToTheRightWhateverTheirLetters)
{
    // The first letter after the digit is Hebrew. A layout that takes its direction from the text
    // would run from the right and put "1" to the right of "bt".
    print_lines({}, QStringList{"1 \u05d3\u05df bt"}, QPageLayout::Portrait);
    EXPECT_LT(printer.place_of(0, "1").left(), printer.place_of(0, "bt").left());
}

TEST_F(PrintLines, EveryErrorIsAPrintError)
{
    printer.is_broken = true;
    print_lines({}, QStringList{"a"}, QPageLayout::Portrait);
    // The printer works again, so the second error can come only from the margin that is not a
    // number.
    printer.is_broken = false;
    program.config.set("app.text_left", "four");
    print_lines({}, QStringList{"a"}, QPageLayout::Portrait);
    EXPECT_EQ(messages.take(), QStringList({"print error", "print error"}));
    EXPECT_EQ(printer.jobs, 0);
}
