/*
 * Publishes a small website to a local FTP server and checks both what the server's folder then
 * holds and what the user is told. The fixture makes the service the program's default account,
 * and `use` tells that service where the web space is and how much it may hold, so it must come
 * before a transfer. The recording view keeps each status and can act on it, which lets a test end
 * the server at a chosen moment. The program also remembers which files are on the server, and the
 * tests compare that list with the real folder.
 */
#include "website/upload.h"

#include "platform/pause.h"
#include "service/default_account.h"
#include "support/ftp_server.h"
#include "support/tournament.h"
#include "website/remote_website.h"

#include <QDir>
#include <gtest/gtest.h>

namespace {

struct RecordedView : TransferView {
    QStringList statuses, remote;
    // Called after the status is stored. The default does nothing, because calling an empty
    // std::function would throw.
    std::function<void(const QString &)> on_status = [](const QString &) {};

    void show_status(const QString &text) override
    {
        statuses += text;
        on_status(text);
    }
    void service_answers(qint64) override {}
    void turn_to(SiteCopy) override {}
    void at_file(SiteCopy, qsizetype) override {}
    void list_remote(const QStringList &files) override { remote = files; }
};

// Waits end at once, so repeated attempts to connect cost no real time.
struct NoPause : Pause {
    void wait(std::chrono::milliseconds) override {}
    Replaceable<Pause>::StandIn stand_in{*this};
};

void write(const QString &path, const QByteArray &bytes = "x")
{
    QFile file(path);
    // A failed ASSERT leaves only this function; the calling test goes on.
    ASSERT_TRUE(file.open(QFile::WriteOnly)) << path.toStdString();
    file.write(bytes);
}

struct Upload : testing::Test, TestProgram {
    stand_in::Service service;
    NoPause no_pause;
    RecordedView view;
    const QString space = folder.path() + "/space", published = space + "/club/";

    Upload()
    {
        use_as_default(program, service, "club");
        QDir().mkpath(space);
        // Each file holds one byte, so this site measures 3 bytes, which the allowances below rely
        // on. The folder `published` is not made here.
        write_site({"index.htm", "file_results_for_all days.htm", "draw_Boys&Girls#1.gif"});
    }
    void write_site(const QStringList &files)
    {
        for (const QString &file : files)
            write(program.website_path + file);
    }
    // The cases below show what some letters allow: without "d" the server refuses to delete,
    // without "w" to store a file, without "m" to make a folder.
    FtpServer serve(const QString &permissions = "eldwm", const QString &password = "secret")
    {
        return FtpServer(space, "club", password, permissions);
    }
    void use(const FtpServer &server, const QString &allowance = "5000000000")
    {
        service.set_web_space(server.address(), allowance);
    }
    QString address() const { return service.address() + "/website/club/"; }
    QStringList on_server() const
    {
        // Hidden files are listed too, or .htaccess would be missed.
        return QDir(published).entryList(QDir::Files | QDir::Hidden, QDir::Name);
    }
};

// In the order in which on_server lists names, so that the two can be compared directly.
const QStringList site = {"draw_Boys&Girls#1.gif", "file_results_for_all days.htm", "index.htm"};

} // namespace

TEST_F(Upload, PublishesIntoAMissingAnEmptyAndAFilledFolder)
{
    const FtpServer server = serve();
    use(server);
    // The "~" makes the name unfit for upload: the file is reported as rejected, and the rest
    // still goes up.
    write_site({"a~b.htm"});
    // The second argument is the website link known so far. An empty one is filled in without a
    // word, the right one gives "ok", and a wrong one gives a message with the new link.
    const TransferEnd first = upload_website(program, "", view);
    EXPECT_TRUE(first.ok);
    EXPECT_EQ(first.message, "");
    EXPECT_EQ(on_server(), site);
    EXPECT_TRUE(view.statuses.contains("rejected...a~b.htm"));
    EXPECT_EQ(program.config.text("app.ftp_website_url"), address());

    QDir(published).removeRecursively();
    QDir().mkpath(published);
    EXPECT_EQ(upload_website(program, address(), view).message, "ok");
    EXPECT_EQ(on_server(), site);

    // Files named like those of a website are cleared away before the new ones arrive, also when
    // the names hold spaces or further dots.
    for (const char *old :
         {"draw_old one.gif", "draw_mens4.5singles.gif", "textdraw_mens4.5singles.htm", "plan 12.06.pdf"})
        write(published + old);
    // These two came from elsewhere and must survive both an upload and a clearing.
    write(published + "index.html");
    write(published + ".htaccess");
    EXPECT_EQ(upload_website(program, "elsewhere", view).message,
              "uploaded ok , website link was changed to \r\n" + address());
    EXPECT_EQ(on_server(), (QStringList{".htaccess"} + site + QStringList{"index.html"}));
    EXPECT_EQ(view.remote, site);
    EXPECT_EQ(remote_website(program), site);

    // Its name is enough for it to be cleared, though this program did not upload it.
    write(published + "open.vm4"); // by another computer
    EXPECT_EQ(clear_remote_files(program, address(), view).message, "ok");
    EXPECT_EQ(on_server(), (QStringList{".htaccess", "index.html"}));
    EXPECT_EQ(remote_website(program), QStringList());
}

TEST_F(Upload, TakesDownWhatWasPutIntoTheFolderByHand)
{
    const FtpServer server = serve();
    use(server);
    // Like index.html above, this name alone does not mark a file as the program's. But here the
    // program uploads it itself, so it must also take it down once the local copy is gone.
    const QString notice = "timetable.html";
    const auto upload_with_notice = [&] {
        write_site({notice});
        ASSERT_TRUE(upload_website(program, address(), view).ok);
        ASSERT_TRUE(on_server().contains(notice));
        QFile::remove(program.website_path + notice);
    };
    upload_with_notice();
    EXPECT_EQ(upload_website(program, address(), view).message, "ok");
    EXPECT_EQ(on_server(), site);

    upload_with_notice();
    EXPECT_EQ(clear_remote_files(program, address(), view).message, "ok");
    EXPECT_EQ(on_server(), QStringList());
}

TEST_F(Upload, SaysWhatTheServerRefused)
{
    program.config.set("app.ftp_timeout", "2");
    const QString silent = "ftp server@ %1,not responding,timed out waiting for response";
    // Each case starts from a server that has at most an empty folder. An allowance of 3 just fits
    // the site, 2 is too little, and "3 MB" is not a plain number and counts as 0. A wrong
    // password is reported like a server that does not answer.
    struct {
        const char *permissions, *password, *allowance;
        bool has_folder;
        QString message;
    } cases[] = {
        {"elwm", "secret", "3", true, "ok"}, // the new files replace the old ones
        {"eldm", "secret", "3", true, "An error occurred while uploading. try again. draw_Boys&Girls#1.gif"},
        {"eldw", "secret", "3", false, "error creating directory,club"},
        {"eldwm", "other", "3", true, silent},
        {"eldwm", "secret", "2", true, "website size =3 Bytes,your allocation =2 Bytes,cannot upload"},
        {"eldwm", "secret", "3 MB", true, "website size =3 Bytes,your allocation =0 Bytes,cannot upload"},
    };
    for (const auto &c : cases) {
        // Removes what the previous case uploaded, so that has_folder alone decides whether the
        // folder exists.
        QDir(published).removeRecursively();
        if (c.has_folder)
            QDir().mkpath(published);
        const FtpServer server = serve(c.permissions, c.password);
        use(server, c.allowance);
        const TransferEnd end = upload_website(program, address(), view);
        EXPECT_EQ(end.message, QString(c.message).replace("%1", server.address()));
        EXPECT_EQ(end.ok, end.message == "ok");
    }
    service.set_web_space(" ", "3");
    EXPECT_EQ(upload_website(program, address(), view).message, "an error occurred");
    QFile::remove(program.website_path + "index.htm");
    // The web space is still blank here, so this message shows that the index is looked for before
    // the address is used.
    EXPECT_EQ(upload_website(program, address(), view).message, "no index file found");
}

TEST_F(Upload, TellsOfAServerThatEndsMeanwhile)
{
    {
        const FtpServer server = serve();
        use(server);
        ASSERT_TRUE(upload_website(program, "", view).ok);
    }
    struct {
        QString last_status, message;
    } cases[] = {
        {"Deleting ...index.htm", "error - FTP_clear_all_remote_files"},
        {"uploading...index.htm", "An error occurred while uploading. try again. index.htm"},
    };
    for (const auto &c : cases) {
        FtpServer server = serve();
        use(server);
        // A status is shown before the work that it names, so ending the server here makes exactly
        // that step fail.
        view.on_status = [&](const QString &text) {
            if (text == c.last_status)
                server.end();
        };
        const TransferEnd end = upload_website(program, address(), view);
        EXPECT_FALSE(end.ok);
        EXPECT_EQ(end.message, c.message);
        // After a broken transfer the view must show the same list that the program remembers.
        EXPECT_EQ(view.remote, remote_website(program));
    }
    EXPECT_EQ(view.statuses.last(), cases[1].message);
}

TEST_F(Upload, ForgetsNoFileThatTheServerKeeps)
{
    {
        const FtpServer server = serve();
        use(server);
        ASSERT_TRUE(upload_website(program, "", view).ok);
    }
    {
        // This server refuses to delete, so the whole site must stay on the list.
        const FtpServer server = serve("elwm");
        use(server);
        const TransferEnd end = clear_remote_files(program, address(), view);
        EXPECT_FALSE(end.ok);
        EXPECT_EQ(end.message, "error - FTP_clear_all_remote_files");
        EXPECT_EQ(view.remote, site);
    }
    FtpServer server = serve();
    use(server);
    // Ends the server at the first deletion, before any file is gone, so again nothing may be
    // forgotten.
    view.on_status = [&](const QString &text) {
        if (text.startsWith("Deleting"))
            server.end();
    };
    EXPECT_FALSE(clear_remote_files(program, address(), view).ok);
    EXPECT_EQ(view.remote, site);
    EXPECT_EQ(remote_website(program), site);
}

TEST_F(Upload, TriesARefusedConnectionAgainAndReportsIt)
{
    FtpServer server = serve();
    use(server);
    // The server is gone before the first attempt, while the service still gives out its address.
    server.end();
    program.config.set("app.ftp_user_affix", "before_");
    // Drops the earlier requests, so that the last one taken below comes from the refresh.
    service.take_requests();
    EXPECT_EQ(refresh_remote_files(program, "", view).message,
              "ftp server@ " + server.address() + ",not responding,timed out waiting for response");
    // The view is new in this test, so the count covers this refresh alone. Index 11 is the last
    // status but one.
    EXPECT_EQ(view.statuses.size(), 13);
    EXPECT_EQ(view.statuses.value(11), "connecting to server,10 seconds..");
    const QByteArray report = service.take_requests().last();
    EXPECT_TRUE(report.contains("idx=vb_ftp_error&"));
    // The user is reported without the affix that was set above.
    EXPECT_TRUE(report.contains("&ftpusername=club&timeout=11&")) << report.toStdString();
}
