/*
 * Checks LineList with real key and mouse events: what it selects, what it announces, how it
 * scrolls and what survives a change of its lines. Most tests use Shown, which notes each
 * line_clicked, and the two largest ones walk through a table of steps in which every step starts
 * from the state the one before has left. The words current and selected are kept apart
 * throughout: in single selection they go together, in multiple selection a line can be current
 * without being selected.
 */
#include "platform/controls/line_list.h"

#include "support/clock.h"
#include "support/hands.h"

#include <QClipboard>
#include <QScrollBar>

using Lines = std::vector<int>;

namespace {

std::vector<Line> numbered_lines(int count)
{
    std::vector<Line> lines;
    for (int i = 0; i < count; ++i)
        lines.push_back({QString("line\t %1").arg(i), 100 + i}); // as a time without a mark before it
    return lines;
}

// A shown list of ten lines that notes what it announces.
struct Shown {
    explicit Shown(LineList::Selection selection) : list("list", nullptr, selection)
    {
        list.resize(200, 400);
        list.set_lines(numbered_lines(10));
        list.show();
        list.setFocus();
        // Connected after the filling, so the notes hold only what the test itself causes.
        QObject::connect(&list, &LineList::line_clicked, [this](int line) { clicks.push_back(line); });
    }
    // Empties the notes as it returns them, so each step sees nothing but its own clicks.
    Lines taken_clicks() { return std::exchange(clicks, {}); }

    LineList list;
    Lines clicks;
};

} // namespace

TEST(LineList, SingleSelectionAnnouncesEachChoiceOnce)
{
    Shown shown(LineList::Selection::Single);
    LineList &list = shown.list;
    // Without a choice the line is -1 and the id 0, so 0 can't serve as the id of a real line.
    EXPECT_EQ(list.current(), -1);
    EXPECT_EQ(list.current_id(), 0);
    const auto line_at = [&list](int line) { return list.model()->index(line, 0); };
    // The list is 400 high for ten lines, so the lower edge lies beneath the last of them.
    const QPoint below = list.viewport()->rect().bottomLeft();

    const struct {
        const char *what;
        std::function<void()> act;
        Lines clicks;
        int current;
    } steps[] = {
        {"the first key chooses the first line", [&] { QTest::keyClick(&list, Qt::Key_Down); }, {0}, 0},
        {"mouse", [&] { click_line(&list, 4); }, {4}, 4},
        {"the same line again", [&] { click_line(&list, 4); }, {4}, 4},
        {"Ctrl deselects nothing", [&] { click_line(&list, 4, Qt::ControlModifier); }, {4}, 4},
        {"code", [&] { list.choose(4); }, {4}, 4},
        {"key", [&] { QTest::keyClick(&list, Qt::Key_End); }, {9}, 9},
        {"a key that moves nothing", [&] { QTest::keyClick(&list, Qt::Key_Down); }, {}, 9},
        {"Ctrl moves the selection too",
         [&] { QTest::keyClick(&list, Qt::Key_Up, Qt::ControlModifier); },
         {8},
         8},
        {"quietly", [&] { list.select_quietly(2); }, {}, 2},
        {"another mouse button", [&] { right_click_line(&list, 5); }, {}, 2},
        {"below the lines",
         [&] {
             QTest::mouseClick(list.viewport(), Qt::LeftButton, {}, list.viewport()->rect().bottomLeft());
         },
         {},
         2},
        {"let go below the lines",
         [&] {
             // The line where the button went down is the one that counts, even if the mouse
             // leaves it before letting go.
             QTest::mousePress(list.viewport(), Qt::LeftButton, {}, list.visualRect(line_at(3)).center());
             QTest::mouseRelease(list.viewport(), Qt::LeftButton, {}, below);
         },
         {3},
         3},
        {"refilled under the mouse",
         [&] {
             // The refill comes between press and release. The line that was pressed is gone by
             // then, so the release must not announce the new line at the same place.
             QTest::mousePress(list.viewport(), Qt::LeftButton, {}, list.visualRect(line_at(3)).center());
             list.set_lines(numbered_lines(10));
             QTest::mouseRelease(list.viewport(), Qt::LeftButton, {}, list.visualRect(line_at(3)).center());
         },
         {},
         -1},
        {"End chooses the last line at once", [&] { QTest::keyClick(&list, Qt::Key_End); }, {9}, 9},
    };
    for (const auto &step : steps) {
        step.act();
        EXPECT_EQ(shown.taken_clicks(), step.clicks) << step.what;
        EXPECT_EQ(list.current(), step.current) << step.what;
    }
}

TEST(LineList, MultipleSelectionStandsBesideTheCurrentLine)
{
    Shown shown(LineList::Selection::Multiple);
    LineList &list = shown.list;
    // Here the first line is current from the start, though nothing is selected.
    EXPECT_EQ(list.current(), 0);
    EXPECT_EQ(list.selected(), Lines());

    const struct {
        const char *what;
        std::function<void()> act;
        Lines clicks;
        int current;
        Lines selected;
    } steps[] = {
        {"space", [&] { QTest::keyClick(&list, Qt::Key_Space); }, {0}, 0, {0}},
        {"click", [&] { click_line(&list, 3); }, {3}, 3, {3}},
        {"Ctrl adds", [&] { click_line(&list, 6, Qt::ControlModifier); }, {6}, 6, {3, 6}},
        {"Ctrl takes away", [&] { click_line(&list, 6, Qt::ControlModifier); }, {6}, 6, {3}},
        {"Shift extends", [&] { click_line(&list, 8, Qt::ShiftModifier); }, {8}, 8, {6, 7, 8}},
        {"Shift again", [&] { click_line(&list, 5, Qt::ShiftModifier); }, {5}, 5, {5, 6}},
        {"Shift from a line that code chose",
         [&] {
             list.select_quietly(6);
             click_line(&list, 7, Qt::ShiftModifier);
         },
         {7},
         7,
         {6, 7}},
        {"click on a selected line", [&] { click_line(&list, 7); }, {7}, 7, {7}},
        {"arrow", [&] { QTest::keyClick(&list, Qt::Key_Up); }, {6}, 6, {6}},
        {"Shift and arrow", [&] { QTest::keyClick(&list, Qt::Key_Up, Qt::ShiftModifier); }, {5}, 5, {5, 6}},
        {"Ctrl and arrow", [&] { QTest::keyClick(&list, Qt::Key_Up, Qt::ControlModifier); }, {4}, 4, {5, 6}},
        {"one more, quietly", [&] { list.set_selected(1, true); }, {}, 4, {1, 5, 6}},
        {"none", [&] { list.select_all(false); }, {}, 4, {}},
        {"all", [&] { list.select_all(true); }, {}, 4, {0, 1, 2, 3, 4, 5, 6, 7, 8, 9}},
    };
    for (const auto &step : steps) {
        step.act();
        EXPECT_EQ(shown.taken_clicks(), step.clicks) << step.what;
        EXPECT_EQ(list.current(), step.current) << step.what;
        EXPECT_EQ(list.selected(), step.selected) << step.what;
    }
}

TEST(LineList, ADoubleClickIsAClickBefore)
{
    LineList list("list");
    list.set_lines(numbered_lines(3));
    list.show();
    QStringList announced;
    QObject::connect(&list, &LineList::line_clicked, [&] { announced += "click"; });
    // The first press and release come as a plain click, the second press as the double one. A
    // handler of both signals therefore runs twice for one double click.
    QObject::connect(&list, &LineList::line_double_clicked, [&](int line) {
        announced += "double";
        EXPECT_EQ(line, 1);
    });
    QObject::connect(&list, &LineList::right_clicked, [&] { announced += "right"; });
    double_click_line(&list, 1);
    right_click_line(&list, 2);
    // The menu key has no mouse position, yet it must be announced like a right click.
    QContextMenuEvent menu_key(QContextMenuEvent::Keyboard, {}, {});
    QCoreApplication::sendEvent(&list, &menu_key);
    EXPECT_EQ(announced, QStringList({"click", "double", "right", "right"}));
}

TEST(LineList, ChangedLinesLeaveSelectionAndScrollingAlone)
{
    for (const auto selection : {LineList::Selection::Single, LineList::Selection::Multiple}) {
        Shown shown(selection);
        LineList &list = shown.list;
        list.set_lines(numbered_lines(1000));
        list.select_quietly(500);
        const int scrolled = list.verticalScrollBar()->value();
        EXPECT_GT(scrolled, 0);

        list.replace_line(500, {QString(300, 'w'), 7});
        QCoreApplication::processEvents();
        EXPECT_EQ(list.verticalScrollBar()->value(), scrolled);
        EXPECT_EQ(list.selected_ids(), std::vector<qint64>{7});

        // A line inserted before it moves the selected one from 500 to 501.
        list.insert_line(0, {"before", 8});
        EXPECT_EQ(list.selected(), Lines{501});
        list.remove_line(501);
        EXPECT_EQ(list.selected(), Lines());
        // With its line removed, single selection has no current line left, while multiple
        // selection passes it on to another line without selecting that.
        EXPECT_EQ(list.current() < 0, selection == LineList::Selection::Single);

        // Unlike the changes of one line, a new filling begins at the top again.
        list.set_lines(numbered_lines(1000));
        EXPECT_EQ(list.verticalScrollBar()->value(), 0);
        EXPECT_EQ(shown.clicks, Lines());
    }
}

TEST(LineList, ReloadingKeepsWhatWasChosenAndSeen)
{
    for (const auto selection : {LineList::Selection::Single, LineList::Selection::Multiple}) {
        Shown shown(selection);
        LineList &list = shown.list;
        const bool multiple = selection == LineList::Selection::Multiple;
        list.set_lines(numbered_lines(1000));
        list.select_quietly(520);
        // No line has the id 7, so it is passed over.
        if (multiple)
            list.select_ids({603, 601, 620, 7});
        list.verticalScrollBar()->setValue(500);

        std::vector<Line> lines = numbered_lines(1000);
        lines.erase(lines.begin() + 501); // the id 601
        lines.insert(lines.begin(), 3, {"new", 5000});
        list.reload(lines);
        EXPECT_EQ(list.current_id(), 620);
        EXPECT_EQ(list.selected_ids(), multiple ? std::vector<qint64>({603, 620}) : std::vector<qint64>{620});
        EXPECT_EQ(list.verticalScrollBar()->value(), 503);
        // Now the current line itself disappears. Multiple selection falls back on 603, which is
        // still selected, single selection on nothing.
        std::erase_if(lines, [](const Line &line) { return line.id == 620; });
        list.reload(lines);
        EXPECT_EQ(list.current_id(), multiple ? 603 : 0) << "the selected line that is left";
        list.verticalScrollBar()->setValue(0);
        // At the very top the position stays 0 instead of following the old first line, or new
        // lines would arrive out of sight.
        lines.insert(lines.begin(), {"first", 5001});
        list.reload(lines);
        EXPECT_EQ(list.verticalScrollBar()->value(), 0) << "a new first line is seen";

        // Lines without an id can't be recognized again, and they must not be taken for the chosen
        // one when current_id() is 0.
        list.reload({{"without an id"}, {"another"}});
        EXPECT_EQ(list.selected(), Lines());
        list.reload({{"without an id"}, {"another"}});
        EXPECT_EQ(list.selected(), Lines());
        list.reload(numbered_lines(10)); // none of them is left
        EXPECT_EQ(list.selected(), Lines());
        EXPECT_EQ(list.current(), multiple ? 0 : -1);
        EXPECT_EQ(shown.clicks, Lines());
    }
}

TEST(LineList, TheFirstSelectedLineTellsWhetherThereIsOne)
{
    Shown shown(LineList::Selection::Multiple);
    LineList &list = shown.list;
    EXPECT_EQ(list.first_selected(), -1);
    // The ids may come in any order; the lines are returned from top to bottom. The current line
    // stays where it was.
    list.select_ids({108, 103, 104});
    EXPECT_EQ(list.selected(), Lines({3, 4, 8}));
    EXPECT_EQ(list.first_selected(), 3);
    EXPECT_EQ(list.current(), 0);
    // The new ids replace the former selection instead of adding to it.
    list.select_ids({105});
    EXPECT_EQ(list.selected(), Lines{5});
}

TEST(LineList, GoesFromNameToNameByOneLetterAgainAndAgain)
{
    LineList list("list");
    list.set_lines({{"Ann", 1}, {"Karl", 2}, {"Kim", 3}, {"Klaus", 4}, {"Arno", 5}, {"Aaron", 6}});
    QList<qint64> chosen;
    StoppedClock clock;
    // Each k goes to the next name with K and from Klaus around to Karl. The i then makes it "ki",
    // so Kim. After the pause, a finds Arno, the next name after Kim, and the second a finds
    // Aaron. The r stays there, since "aar" fits Aaron, where "ar" would have gone back to Arno.
    for (const char letter : {'k', 'k', 'k', 'k', 'i', ' ', 'a', 'a', 'r'}) {
        // The space is not typed but stands for a pause, after which the letters begin a new name.
        if (letter == ' ')
            clock.advance(2000);
        else
            QTest::keyClick(&list, letter), chosen += list.current_id();
    }
    EXPECT_EQ(chosen, QList<qint64>({2, 3, 4, 2, 3, 5, 6, 6}));
}

TEST(LineList, CopiesTheCurrentLine)
{
    Shown shown(LineList::Selection::Multiple);
    shown.list.select_quietly(3);
    const auto copied = [&shown] {
        QTest::keyClick(&shown.list, Qt::Key_C, Qt::ControlModifier);
        return QApplication::clipboard()->text();
    };
    EXPECT_EQ(copied(), "line\t 3");
    shown.list.clear();
    // With no line left to copy, the clipboard keeps what it had.
    EXPECT_EQ(copied(), "line\t 3");
}

TEST(LineList, TheWidestLineIsReachable)
{
    LineList list("list");
    list.resize(200, 100);
    // The stop is as far to the right as the list is wide, so the second column can be seen only
    // by scrolling.
    list.set_tab_stops({200});
    list.set_lines(numbered_lines(100));
    list.show();
    QCoreApplication::processEvents();
    const int range = list.horizontalScrollBar()->maximum();
    EXPECT_GT(range, 0); // the second column
    QTest::keyClick(&list, Qt::Key_Right);
    EXPECT_GT(list.horizontalScrollBar()->value(), 0);
    // One press goes a step to the right, not all the way.
    EXPECT_LT(list.horizontalScrollBar()->value(), range);

    const QString text(200, 'W');
    list.replace_line(70, {text});
    QCoreApplication::processEvents();
    // The farthest position plus the visible width is all that can be reached, and the whole text
    // must fit in it.
    EXPECT_GE(list.horizontalScrollBar()->maximum() + list.viewport()->width(),
              list.fontMetrics().horizontalAdvance(text));

    list.remove_line(70);
    QCoreApplication::processEvents();
    // The range shrinks back, so the width of a removed line must not be remembered.
    EXPECT_EQ(list.horizontalScrollBar()->maximum(), range);
}

TEST(LineList, AHandlerMayRefillOrClearIt)
{
    Shown shown(LineList::Selection::Single);
    LineList &list = shown.list;
    int left = 3;
    QObject::connect(&list, &LineList::line_clicked, [&] { list.set_lines(numbered_lines(left--)); });
    click_line(&list, 7);
    QTest::keyClick(&list, Qt::Key_Down);
    list.choose(1);
    double_click_line(&list, 0);
    EXPECT_EQ(list.count(), 0);
}
