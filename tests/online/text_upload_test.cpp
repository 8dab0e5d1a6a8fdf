/*
 * Checks how a long text is made fit for the service and sent in numbered batches of up to 1500
 * characters, and how the user learns which characters don't survive. upload_text needs a default
 * account, which use_as_default sets up; it returns an empty string on success or else the first
 * refusal.
 */
#include "online/text_upload.h"

#include "service/default_account.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct TextUpload : testing::Test, TestProgram {
    stand_in::Service service;

    QString upload(const QString &text)
    {
        return upload_text(program, "update_text_field", {{"field", "conditions"}}, text);
    }
};

} // namespace

TEST_F(TextUpload, SendsNumberedBatchesOfThePlainText)
{
    use_as_default(program, service, "club");
    // é takes three characters once escaped, yet 1500 of them fit into one request: the limit
    // counts characters before escaping.
    EXPECT_EQ(upload(QString(1500, QChar(0xE9))), "");
    EXPECT_EQ(service.take_requests().size(), 1);
    EXPECT_EQ(upload(QString(1501, 'x')), ""); // the service is strict about numbers and sequence
    EXPECT_TRUE(service.take_requests().value(1).endsWith("&cnt=2&data=x"));
    // With 1499 characters before it, the last one fits only if counted after conversion: e plus
    // accent becomes one é, and the two UTF-16 units of the ball become one question mark.
    // Counting units would give 1501 and a second batch.
    const QString up_to_last(1499, 'x');
    EXPECT_EQ(upload(up_to_last + QStringLiteral(u"e\u0301")), ""); // an accent on its own
    EXPECT_EQ(upload(up_to_last + QStringLiteral(u"\U0001F3BE")), "");
    const QByteArrayList requests = service.take_requests();
    ASSERT_EQ(requests.size(), 2);
    EXPECT_TRUE(requests[0].endsWith("x%E9"));
    EXPECT_TRUE(requests[1].endsWith("x%3F"));
}

TEST_F(TextUpload, EndsAtTheFirstRefusal)
{
    EXPECT_EQ(upload("x"), "no default account set,update in control panel");
    use_as_default(program, service, "club", "/batch");
    // 4000 characters would take three batches. The second is refused, so the third must not be
    // sent.
    EXPECT_EQ(upload(QString(4000, 'x')), "server response: refused");
    EXPECT_EQ(service.take_requests().size(), 2);
}

TEST_F(TextUpload, TellsWhichCharactersAreLost)
{
    // Each lost character is told once, in the order of appearance. A letter that merely loses its
    // accent isn't told, nor is a question mark that was typed.
    const std::pair<QString, QString> cases[] = {
        {"Łukasz Jiří Groß?", ""},
        {"50% & 20%", "\nleft out,the service can't take them: % &"},
        {QStringLiteral(u"漢漢\U0001F3BE"),
         QStringLiteral(u"\nreplaced by ?,the service doesn't know them: 漢 \U0001F3BE")},
    };
    for (const auto &[typed, told] : cases)
        EXPECT_EQ(lost_characters(typed, "&%#"), told);
    use_as_default(program, service, "club");
    EXPECT_EQ(upload("Łukasz"), "");
    EXPECT_TRUE(service.take_requests().last().endsWith("&data=Lukasz"));
}
