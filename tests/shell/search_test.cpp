/*
 * Drives the search window over a list, once with single and once with multiple selection. A hit
 * selects its line and emits line_clicked, which the fixture collects in clicked, so a test sees
 * both the selection and the clicks in their order. What is to happen in the window is handed to
 * when_window_opens() before search() is called, as search() is what opens it.
 */
#include "shell/search.h"

#include "support/hands.h"
#include "support/messages.h"
#include "support/tournament.h"

#include <QLineEdit>

namespace {

struct SearchTest : testing::TestWithParam<LineList::Selection>, TestProgram {
    ScriptedMessages messages;
    LineList list{"List1", nullptr, GetParam()};
    std::vector<int> clicked;

    SearchTest()
    {
        QObject::connect(&list, &LineList::line_clicked, [this](int line) { clicked.push_back(line); });
    }
};

} // namespace

TEST_P(SearchTest, EachHitRunsTheClickOnce)
{
    list.set_lines({{"Ann Lee", 1}, {"Bob", 2}, {"Lee/Ray", 3}});
    list.select_quietly(1);
    when_window_opens([&](QWidget *window) {
        // Blanks around the text and the case of its letters do not matter: " lee " finds "Ann
        // Lee" and "Lee/Ray".
        type(find<QLineEdit>(window, "search_string"), " lee ");
        click(window, "find_first");
        EXPECT_EQ(list.selected(), std::vector{0});
        click(window, "find_next");
        EXPECT_EQ(list.selected(), std::vector{2});
        EXPECT_EQ(messages.beeps, 0);
        click(window, "find_next");
        EXPECT_EQ(list.selected(), std::vector{2});
        EXPECT_EQ(messages.beeps, 1);
    });
    search(nullptr, list);
    EXPECT_EQ(clicked, (std::vector{0, 2}));
}

TEST_P(SearchTest, EnterFindsOneAfterTheOther)
{
    list.set_lines({{"100%", 1}, {"100", 2}, {"50% off", 3}});
    when_window_opens([&](QWidget *window) {
        auto *text = find<QLineEdit>(window, "search_string");
        type(text, "%");
        QTest::keyClick(text, Qt::Key_Return);
        QTest::keyClick(text, Qt::Key_Return);
        type(text, "100");
        QTest::keyClick(text, Qt::Key_Return);
    });
    search(nullptr, list);
    EXPECT_EQ(clicked, (std::vector{0, 2, 0}));
}

TEST_P(SearchTest, RefusesDoubleQuotesAndIgnoresBlanks)
{
    when_window_opens([&](QWidget *window) {
        auto *text = find<QLineEdit>(window, "search_string");
        type(text, "  ");
        click(window, "find_first");
        EXPECT_EQ(messages.take(), QStringList());
        // The apostrophe is accepted. The double quote is refused, and it is selected so that the
        // next key replaces it.
        type(text, "O'Brien\"");
        click(window, "find_next");
        EXPECT_EQ(messages.take(), QStringList("illegal character \"\"\""));
        EXPECT_EQ(text->selectedText(), "\"");
        type(text, "x");
        // The list has no lines, so a valid text finds nothing and beeps.
        click(window, "find_next");
        EXPECT_EQ(messages.beeps, 1);
    });
    search(nullptr, list);
}

INSTANTIATE_TEST_SUITE_P(Lists, SearchTest,
                         testing::Values(LineList::Selection::Single, LineList::Selection::Multiple));
