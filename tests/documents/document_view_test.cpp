#include "documents/document_view.h"

#include "support/hands.h"

#include <gtest/gtest.h>

TEST(DocumentView, HoldsTheSameLinesAsListAndAsText)
{
    DocumentView view("list", "text", nullptr);
    const auto *text = find<QPlainTextEdit>(&view, "text");
    view.show_document({{"Open", 0}, {"", 0}, {"Ann Fox vs Bea Cox ", 7}});
    view.toggle_text();
    EXPECT_EQ(view.currentWidget(), text);
    EXPECT_EQ(text->toPlainText(), "Open\n\nAnn Fox vs Bea Cox \n");

    view.replace_line(2, {"Ann Fox* bt Bea Cox", 7});
    EXPECT_EQ(text->toPlainText(), "Open\n\nAnn Fox* bt Bea Cox\n");
    view.show_document({{"players", 0}});
    EXPECT_EQ(text->toPlainText(), "players\n");
    view.toggle_text();
    EXPECT_EQ(view.currentWidget(), view.list());
}
