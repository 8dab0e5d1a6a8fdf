/*
 * Downloads entries from a local service and checks which files reach the archive. The fixture
 * makes an account the default, download_entries asks with it, and the result carries a path or a
 * refusal. Complete replies are filed under a name built from account and tournament; incomplete
 * ones must leave the archive empty.
 */
#include "online/entries_download.h"

#include "online/accounts.h"
#include "service/service.h"
#include "support/tournament.h"

#include <QDir>
#include <QFile>
#include <gtest/gtest.h>

namespace {

struct EntriesDownload : testing::Test, TestProgram {
    stand_in::Service service;
    const ServiceAccount club{service.address(), "club", "secret"};

    void use_as_default(const ServiceAccount &account)
    {
        toggle_default_account(program, *find_account(program.init_db, *add_account(program, account)));
    }
    QStringList archive() const { return QDir(program.vm5_archive_path).entryList(QDir::Files, QDir::Name); }
};

} // namespace

TEST_F(EntriesDownload, KeepsTheFileUnderTheTournamentsName)
{
    use_as_default(club);
    const QString name = "Spring: Open " + QString(60, 'x');
    // Gives the service the tournament's name, which comes back with the download.
    ask_service(program,
                {club, "update_tournament", {{"tournament", name}, {"dates", ""}, {"currencycode", ""}}});

    const DownloadedEntries kept = download_entries(program, Download::ToKeep);
    EXPECT_EQ(kept.refusal, "");
    EXPECT_EQ(program.entries_file_tname, name);
    // The colon is dropped and the name then cut to 50 characters: "Spring Open " has 12, so 38 of
    // the 60 x remain. entries_file_tname keeps the full name.
    EXPECT_TRUE(QFileInfo(kept.path).fileName().startsWith("club@Spring Open " + QString(38, 'x') + "_"));
    // This download must get a file name of its own instead of replacing the first; with the peek
    // that makes 3 files.
    download_entries(program, Download::ToKeep); // most often within the same second
    download_entries(program, Download::ToPeek);
    EXPECT_EQ(archive().size(), 3);
    EXPECT_TRUE(archive().last().startsWith("peek_club@"));
    delete_peeks(program.vm5_archive_path);
    EXPECT_EQ(archive().size(), 2);
}

TEST_F(EntriesDownload, StoresNothingOfABrokenReply)
{
    EXPECT_EQ(download_entries(program, Download::ToKeep).refusal,
              "no default account set,update in control panel");
    use_as_default({service.address("/cut"), "club", "secret"});
    EXPECT_EQ(download_entries(program, Download::ToKeep).refusal, "an error occurred");
    // The reply has no Content-Length and stops inside a record, so its text alone tells that it
    // is incomplete.
    const HttpServer unmeasured(0, [](const QByteArray &) {
        return HttpResponse{"HTTP/1.0 200 OK\r\n\r\nvellomark-svc^no_error^Spring Open^%^1^op"};
    });
    use_as_default({QString("http://127.0.0.1:%1").arg(unmeasured.port()), "other", "secret"});
    EXPECT_EQ(download_entries(program, Download::ToKeep).refusal, "an error occurred");
    EXPECT_TRUE(archive().isEmpty());
}
