/*
 * Checks where a knockout sheet puts its cells, without a database or widgets. A layout is built
 * from the draw size, a flag for the country column and a third argument left empty here;
 * afterwards it is merely asked, so the tests share no state. Numbers of cells come from the full
 * list in cells(), exact places from the accessors for one round and place.
 */
#include "draw/sheet/sheet_layout.h"

#include "support/print.h"

#include <gtest/gtest.h>

// Google Test finds this through the namespace of QRect, the global one; in the unnamed namespace
// below it would be passed over.
void PrintTo(const QRect &r, std::ostream *out)
{
    *out << r.x() << "," << r.y() << " " << r.width() << "x" << r.height();
}

namespace {

int count(const SheetLayout &layout, SheetPart part, int round)
{
    int found = 0;
    for (const SheetCell &cell : layout.cells())
        found += cell.part == part && cell.round == round;
    return found;
}

TEST(SheetLayout, EachSizeHasItsCells)
{
    struct Case {
        int drawsize;
        std::vector<int> connectors, names; // from the second column on
        int width;
    };
    const Case cases[] = {
        {2, {1}, {1}, 5370},
        {4, {1, 1}, {2, 1}, 6170},
        {8, {2, 1, 1}, {4, 2, 1}, 7670},
        {16, {4, 2, 1, 1}, {8, 4, 2, 1}, 9170},
        {32, {8, 4, 2, 1, 1}, {16, 8, 4, 2, 1}, 10670},
        {64, {16, 8, 4, 2, 1, 1}, {32, 16, 8, 4, 2, 1}, 12170},
        {128, {32, 16, 8, 4, 2, 1, 1}, {64, 32, 16, 8, 4, 2, 1}, 13670},
    };
    for (const Case &c : cases) {
        const SheetLayout layout(c.drawsize, true, {});
        int handles = count(layout, SheetPart::Handle, 1);
        // Index 0 belongs to round 2, since the lists leave out the first column.
        for (size_t i = 0; i < c.names.size(); ++i) {
            const int round = static_cast<int>(i) + 2;
            EXPECT_EQ(count(layout, SheetPart::Connector, round), c.connectors[i]) << c.drawsize;
            EXPECT_EQ(count(layout, SheetPart::Name, round), c.names[i]) << c.drawsize;
            // A score stands under the name of its winner, one column further on: round 1 of a
            // draw of 8 has 4 scores because round 2 has 4 names.
            EXPECT_EQ(count(layout, SheetPart::Score, round - 1), c.names[i]) << c.drawsize;
            handles += count(layout, SheetPart::Handle, round);
        }
        // As many handles in all as a knockout has matches, 7 in a draw of 8.
        EXPECT_EQ(handles, c.drawsize - 1);
        EXPECT_EQ(layout.size(), QSize(c.width, 850 + 175 + 20 + 270 * (c.drawsize + 1))) << c.drawsize;
    }
}

TEST(SheetLayout, PlacesStandBetweenTheMatchesThatFillThem)
{
    const SheetLayout layout(8, true, {});
    const int top = 850 + 175;
    EXPECT_EQ(layout.name(1, 3), QRect(1020, top + 540, 2000, 270));
    EXPECT_EQ(layout.connector(2, 1), QRect(3020, top, 1500, 1080));
    // The middle of places 1 and 2 is one row of 270 below the top. The name ends at that line and
    // the score begins there, both 250 high.
    EXPECT_EQ(layout.name(2, 1), QRect(3040, top + 270 - 250, 1460, 250));
    EXPECT_EQ(layout.score(1, 1), QRect(3040, top + 270, 1460, 250));
    EXPECT_EQ(layout.name(2, 2), QRect(3040, top + 810 - 250, 1460, 250));
    EXPECT_EQ(layout.connector(3, 1), QRect(4520, top, 1500, 2160));
    EXPECT_EQ(layout.score(2, 2), QRect(4540, top + 1620, 1460, 250));
    EXPECT_EQ(layout.connector(4, 1), QRect(6020, top, 1500, 2160));
    EXPECT_EQ(layout.name(4, 1), QRect(6040, top + 1080 - 250, 1460, 250));
    EXPECT_EQ(layout.handle(1, 2), QRect(2900, top + 540, 120, 120));
    EXPECT_EQ(layout.handle(2, 1), QRect(4400, top, 120, 120));
    EXPECT_EQ(layout.header(3), QRect(4520, 850, 960, 195));
    EXPECT_EQ(layout.timestamp(), QRect(75, top + 2160, 4095, 165));
    EXPECT_EQ(layout.site_label().x() + 1125, 6040 + 1460 + 5);
    EXPECT_EQ(SheetLayout(2, true, {}).connector(2, 1), QRect(3020, top, 1500, 540));
}

TEST(SheetLayout, WithoutCountriesTheirColumnCloses)
{
    const SheetLayout with(8, true, {}), without(8, false, {});
    EXPECT_EQ(without.seed(1), with.country(1));
    // What stands to the right of the closed column moves left by 315, while the positions before
    // it and the size of the sheet stay.
    EXPECT_EQ(without.name(4, 1), with.name(4, 1).translated(-315, 0));
    EXPECT_EQ(without.handle(3, 1), with.handle(3, 1).translated(-315, 0));
    EXPECT_EQ(without.header(1), with.header(1).translated(-315, 0));
    EXPECT_EQ(without.position(1), with.position(1));
    EXPECT_EQ(without.size(), with.size());
    EXPECT_EQ(count(without, SheetPart::Country, 1), 0);
}

TEST(SheetLayout, HeadersNameTheLastRounds)
{
    QStringList texts;
    for (int round = 1; round <= 6; ++round)
        texts += header_text(round, 6);
    EXPECT_EQ(texts.join(','), "round 1,round 2,quaters,semis,final,winner");
}

} // namespace
