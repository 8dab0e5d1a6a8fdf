/*
 * Fills a DocumentView and checks that selection and scroll place survive a rebuild, and that its
 * list and its text always tell the same lines.
 */
#include "documents/document_view.h"

#include "support/hands.h"

#include <QScrollBar>
#include <gtest/gtest.h>

// In the times of players each match has a line for each of them, and headings have no match at all.
TEST(DocumentView, KeepsLineAndPlaceWhenTheDirectorComesBack)
{
    QStringList days = {"sat", "sun"};
    DocumentView view("list", "text", nullptr);
    LineList &list = *view.list();
    view.resize(300, 200);
    view.show();
    // The view keeps this function and runs it again when it is shown, so a change to days between
    // hide and show yields a new document. Four lines in a row share an id.
    view.show_made([&days] {
        std::vector<Line> lines;
        for (const QString &day : days)
            for (int line = 0; line < 100; ++line)
                lines.push_back({line == 0 ? day : QString("%1 player %2").arg(day).arg(line), line / 4});
        return lines;
    });
    list.select_quietly(130);
    list.verticalScrollBar()->setValue(101);
    view.hide();
    days.prepend("fri");
    view.show();
    EXPECT_EQ(list.text(list.current()), "sun player 30");
    EXPECT_EQ(list.text(list.verticalScrollBar()->value()), "sun player 1");
    view.hide();
    // Without sun the old text is gone, so any line with the same id will do.
    days.removeLast();
    view.show();
    EXPECT_EQ(list.current_id(), 7); // the same match, told otherwise
}

TEST(DocumentView, HoldsTheSameLinesAsListAndAsText)
{
    DocumentView view("list", "text", nullptr);
    const auto *text = find<QPlainTextEdit>(&view, "text");
    view.show_document({{"Open", 0}, {"", 0}, {"Ann Fox vs Bea Cox ", 7}});
    view.toggle_text();
    EXPECT_EQ(view.currentWidget(), text);
    EXPECT_EQ(text->toPlainText(), "Open\n\nAnn Fox vs Bea Cox \n");

    // The text is in front during both changes, and it has to follow each of them at once.
    view.replace_line(2, {"Ann Fox* bt Bea Cox", 7});
    EXPECT_EQ(text->toPlainText(), "Open\n\nAnn Fox* bt Bea Cox\n");
    view.show_document({{"players", 0}});
    EXPECT_EQ(text->toPlainText(), "players\n");
    view.toggle_text();
    EXPECT_EQ(view.currentWidget(), view.list());
}
