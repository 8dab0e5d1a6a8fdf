/*
 * Checks that typed text is escaped for HTML, and that a link percent-encodes its address but
 * escapes its label.
 */
#include "website/page.h"

#include <gtest/gtest.h>

TEST(Page, ShowsWhatStrangersTypedAsText)
{
    const QStringList page = text_page("<b>", {"<script>x</script> & Bo"});
    EXPECT_TRUE(page.contains("<title>&lt;b&gt;</title>"));
    EXPECT_TRUE(page.contains("&lt;script&gt;x&lt;/script&gt; &amp; Bo<br>"));
    EXPECT_EQ(link_line({"draw_Boys&Girls#1.gif", "Boys & Girls #1"}),
              R"(<a href="draw_Boys%26Girls%231.gif">Boys &amp; Girls #1</a><br>)");
}
