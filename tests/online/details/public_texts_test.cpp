/*
 * Checks the two texts made from a tournament's details: the escaped form in which pages are
 * uploaded, and the template that lists the stored values behind their labels.
 */
#include "online/details/public_texts.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

TEST(UploadForm, IsWhatTheServiceCountsOn)
{
    // A \r\n becomes <br> and one more <br> ends each page, so {"A", ""} gives A<br><br>, while a
    // bare \n stays. Quotes and backslashes are escaped; &, % and # drop out.
    const struct {
        QStringList pages;
        const char *form;
    } cases[] = {
        {{""}, "<br>"},
        {{"A", ""}, "A<br><br>"},
        {{"  A \r\n B\r\n"}, "A <br> B<br><br>"},
        {{"A\nB"}, "A\nB<br>"},
        {{R"(He said "hi" & 50%)"}, R"(He said \"hi\"  50<br>)"},
        {{R"(it's C:\x #1)"}, R"(it\'s C:\\x 1<br>)"},
    };
    for (const auto &c : cases)
        EXPECT_EQ(upload_form(c.pages), c.form);
}

TEST(DataTemplate, HoldsWhatIsStored)
{
    TestTournament tournament;
    tournament.db.run("update tournament set venue='Town Courts', country='fra'");
    const QString text = data_template(tournament.db, Letters::AsTheyAre);
    EXPECT_EQ(text.count("\r\n"), 17);
    EXPECT_TRUE(text.startsWith("official website url:\r\nvenue:Town Courts\r\nvenue address:\r\n"));
    EXPECT_TRUE(text.endsWith("\r\ncountry:fra\r\n"));
    // Capitals applies to the labels as well as to the values.
    EXPECT_EQ(data_template(tournament.db, Letters::Capitals), text.toUpper());
}
