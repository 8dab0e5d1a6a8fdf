/*
 * Tests that a name shown as a tool tip reads the same whether Qt takes the tip for rich text or
 * for plain text.
 */
#include "platform/controls/tool_tip.h"

#include <gtest/gtest.h>

TEST(ToolTip, ShowsAllOfANameThatLooksLikeMarkup)
{
    for (const QString name : {"Ann <b> Lee", "<i>Ann</i>", "Ann & Lee", "a < b"}) {
        QTextDocument shown;
        const QString tip = plain_tip(name);
        if (Qt::mightBeRichText(tip))
            shown.setHtml(tip);
        else
            shown.setPlainText(tip);
        EXPECT_EQ(shown.toPlainText(), name);
    }
    EXPECT_EQ(plain_tip({}), "");
}
