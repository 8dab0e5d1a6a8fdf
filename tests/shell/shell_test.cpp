/*
 * Runs the program as a whole, from its start to the closing of its window. StartTest starts and
 * ends it several times on one folder and looks at what one run leaves for the next: locks, the
 * last tournament, settings and files. ShellTest begins with an open tournament and pages that
 * note when they are prepared or asked whether they may be left. Answers and file names have to be
 * set before the action that needs them. Much of the work happens later in the event loop, so
 * tests wait for a result, or let pending events run before they check that nothing has changed.
 */
#include "platform/files.h"
#include "shell/register.h"
#include "support/failures.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/messages.h"
#include "support/opener.h"
#include "support/pages.h"
#include "support/shell.h"

#include <QDir>
#include <QFile>
#include <QPushButton>
#include <QStackedWidget>

namespace {

// The program started several times, one after the other, on the same folder.
struct StartTest : testing::Test {
    QTemporaryDir folder;
    QString path = folder.path() + "/a.vmd";
    ScriptedMessages messages;
    ScriptedFileDialogs files;
    // Declared last so that it is destroyed first, while the folder and the scripted messages and
    // dialogs it uses still exist.
    std::unique_ptr<Shell> running;

    // Ends the run before, since one folder takes one running program. Shell::start() returns
    // before the databases are open, so this waits for peek_db; the result is false when the start
    // is refused or the wait runs out.
    bool start()
    {
        end();
        running = std::make_unique<Shell>(folder.path() + "/program");
        register_shell_windows(*running);
        return running->start() && QTest::qWaitFor([] { return program().peek_db.is_open(); });
    }
    // Closes the window as a user would, then destroys the shell. Without a running program there
    // is nothing to close and that counts as success; a refused close fails the test, but the
    // shell goes all the same.
    void end()
    {
        const bool closed = !running || running->main_window()->close();
        EXPECT_TRUE(closed);
        running.reset();
    }
    // The path is put into the scripted dialog before the click that asks for it. The tournament
    // is opened later from the event loop, hence the wait.
    void start_with_new_tournament()
    {
        ASSERT_TRUE(start());
        files.paths = {path};
        click(running->main_window(), "new_tournament");
        ASSERT_TRUE(QTest::qWaitFor([] { return program().tournament_open(); }));
    }
    // Asks the parent of one of the buttons, because the toolbar is enabled or disabled as a
    // whole.
    bool toolbar_enabled()
    {
        return find<QPushButton>(running->main_window(), "show_tournament")->parentWidget()->isEnabled();
    }
};

// A tournament open, with all eight pages.
struct ShellTest : testing::Test {
    // The pages write into notes, already while test is being built, so it has to be declared
    // before test and outlive it.
    PageNotes notes;
    TestShell test{[this](Shell &shell) { add_all_pages(shell, notes); }};
    QWidget *window = test.running.main_window();
    ScriptedFileDialogs files;

    QString front() const { return window->findChild<QStackedWidget *>()->currentWidget()->objectName(); }
    QColor colour(const char *button) const
    {
        return find<QPushButton>(window, button)->palette().button().color();
    }
    // Copies the blank tournament of the program to a new name beside the open one, which gives a
    // valid file to open.
    QString new_file(const QString &name)
    {
        const QString path = test.folder.path() + '/' + name;
        EXPECT_TRUE(QFile::copy(program().init_files_path + "blank.vmd", path));
        return path;
    }
};

} // namespace

TEST_F(StartTest, FirstStartMakesFoldersAndDatabasesAndOpensNoTournament)
{
    ASSERT_TRUE(start());
    EXPECT_EQ(QDir(program().program_path).entryList(QDir::Dirs | QDir::NoDotAndDotDot),
              QStringList({"init_files", "vm4_file_archive", "vm5_file_archive", "website", "working"}));
    EXPECT_EQ(QDir(program().init_files_path).entryList(QDir::Files),
              QStringList({"blank.vmd", "init.vmd", "vm4_peek_browse.vmd"}));
    // The bits for the group and for others. None of them may be set on the program's folder, as
    // it would let other accounts of the computer into it.
    constexpr auto others = QFile::ReadGroup | QFile::ReadOther | QFile::ExeGroup | QFile::ExeOther;
    EXPECT_FALSE(QFile::permissions(program().program_path) & others);
    EXPECT_FALSE(program().tournament_open());
    EXPECT_FALSE(toolbar_enabled());
    EXPECT_EQ(running->main_window()->windowTitle(), "Vellomark");
    EXPECT_EQ(messages.take(), QStringList());
}

TEST_F(StartTest, RefusesASecondCopyOnTheSameFolder)
{
    ASSERT_TRUE(start());
    QFile file(program().working_path + "report.txt");
    ASSERT_TRUE(file.open(QFile::WriteOnly));
    // The refused copy is destroyed at the end of this line, so the check of the file below covers
    // its start and its end. Neither may empty the working folder that the first copy still uses.
    EXPECT_FALSE(Shell(folder.path() + "/program").start());
    EXPECT_EQ(messages.take(),
              QStringList("another instance of this program is running,only 1 instance allowed"));
    EXPECT_TRUE(file.exists());
    running.reset();
}

TEST_F(StartTest, StartsOverTheLockOfACrash)
{
    ASSERT_TRUE(QDir().mkpath(folder.path() + "/program"));
    // Two locks that can be left behind: an empty file, and one that names another computer.
    // Neither may keep the program from starting.
    for (const char *left : {"", "1\nvellomark\nother computer\n1234\n5678\n"}) {
        QFile lock(folder.path() + "/program/running.lock");
        ASSERT_TRUE(lock.open(QFile::WriteOnly));
        lock.write(left);
        lock.close();
        EXPECT_TRUE(start()) << left;
        // The program has to be closed before the next round writes its lock file, or that would
        // overwrite the lock of a running program.
        end();
    }
}

TEST_F(StartTest, OpensTheTournamentOfTheLastTime)
{
    start_with_new_tournament();
    ASSERT_TRUE(start());
    EXPECT_EQ(program().current_db_path, path);
    EXPECT_TRUE(toolbar_enabled());
    EXPECT_EQ(running->main_window()->windowTitle(), "Vellomark - a.vmd");

    // The setting is stored with the program, so it takes effect in the next run.
    program().config.set("open_last_db_on_start", "0");
    ASSERT_TRUE(start());
    EXPECT_FALSE(program().tournament_open());
}

TEST_F(StartTest, AsksBeforeItOpensWhatIsOpenElsewhere)
{
    start_with_new_tournament();
    end();
    // A normal end removes the lock beside the tournament, so the one written next is the only one
    // there.
    EXPECT_EQ(QDir(folder.path()).entryList(QDir::Files), QStringList("a.vmd"));
    ASSERT_TRUE(write_file(path + ".lock", "1\nvellomark\nhall-pc\n\n\n"));
    ASSERT_TRUE(start());
    // The question comes from the event loop after the start. This lets it appear before the
    // messages are counted.
    QTest::qWait(0);
    // No answer was scripted, and without a Yes the tournament stays closed.
    EXPECT_EQ(messages.take().size(), 1);
    EXPECT_FALSE(program().tournament_open());
    messages.answers = {QMessageBox::Yes};
    ASSERT_TRUE(start());
    EXPECT_EQ(program().current_db_path, path);
}

TEST_F(StartTest, TakesItsLockAgainWhenWhoeverTookItOverHasClosed)
{
    start_with_new_tournament();
    // Showing a page is the moment at which the program looks at its lock again.
    const auto show_a_page = [this] { return running->ishow(Feature::Overview); };
    // Overwrites the program's own lock with that of another computer, as if the tournament had
    // been taken over there.
    ASSERT_TRUE(write_file(path + ".lock", "1\nvellomark\nhall-pc\n\n\n"));
    show_a_page();
    EXPECT_TRUE(QFile::exists(path + ".lock"));
    ASSERT_TRUE(QFile::remove(path + ".lock"));
    // With the other lock gone, the next page shown has to create the program's own again.
    show_a_page();
    EXPECT_TRUE(QFile::exists(path + ".lock"));
}

TEST_F(StartTest, OpensAndRestartsWithItsOwnFolderOnAFullDisk)
{
    start_with_new_tournament();
    program().peek_db.run("insert into peek_info (tname) values ('Open')");
    const QString second = folder.path() + "/b.vmd";
    // The copy needs room on the disk, so it is made before the disk counts as full.
    program().db.copy_to(second);
    {
        // The disk is full until the end of the block. Opening another tournament, noting the
        // highest day and court and a restart must all get by without a message.
        const FullDisk full(0);
        files.paths = {second};
        choose_from_menu_bar(running->main_window(), "tournament", "open...");
        EXPECT_TRUE(QTest::qWaitFor([&] { return program().current_db_path == second; }));
        program().note_highest_day_and_court();
        ASSERT_TRUE(start());
    }
    EXPECT_EQ(messages.take(), QStringList());
}

TEST_F(StartTest, GoesOnWithoutATournamentThatIsGone)
{
    start_with_new_tournament();
    // The file is removed between two runs, so the next start looks for a tournament that it
    // remembers but cannot find.
    end();
    ASSERT_TRUE(QFile::remove(path));
    ASSERT_TRUE(start());
    EXPECT_EQ(messages.take(), QStringList(path + " not found"));
    EXPECT_FALSE(program().tournament_open());
    EXPECT_FALSE(toolbar_enabled());
}

TEST_F(StartTest, EndsWhenADatabaseOfTheProgramIsDamaged)
{
    ASSERT_TRUE(start());
    // The path is read while the program is still running, because end() destroys it.
    const QString damaged = program().init_files_path + "vm4_peek_browse.vmd";
    end();
    QFile file(damaged);
    ASSERT_TRUE(file.open(QFile::WriteOnly));
    file.write("no database");
    file.close();

    // The helper start() would wait for a database that does not open here, so the shell is
    // started directly.
    running = std::make_unique<Shell>(folder.path() + "/program");
    // The start itself succeeds. The damage is found afterwards, and then the window closes by
    // itself.
    ASSERT_TRUE(running->start());
    EXPECT_TRUE(QTest::qWaitFor([&] { return !running->main_window()->isVisible(); }));
    EXPECT_TRUE(messages.take().join(' ').contains(damaged));
    // The damaged file must be left as it is and not be replaced by a new one, so that its
    // contents are not lost.
    ASSERT_TRUE(file.open(QFile::ReadOnly));
    EXPECT_EQ(file.readAll(), "no database");
}

TEST_F(StartTest, EndingEmptiesTheWorkingFolder)
{
    ASSERT_TRUE(start());
    // Noted beforehand, because the folder is looked at after the program has closed.
    const QString working = program().working_path;
    ASSERT_TRUE(QFile::copy(program().init_files_path + "blank.vmd", working + "draw.gif"));
    ASSERT_TRUE(choose_from_menu_bar(running->main_window(), "tournament", "exit"));
    EXPECT_TRUE(QTest::qWaitFor([&] { return !running->main_window()->isVisible(); }));
    EXPECT_TRUE(QDir(working).isEmpty());
    running.reset();
}

TEST_F(ShellTest, PreparesPagesInTheirOrderAndShowsTheDraws)
{
    // The draw is prepared last, and it is also the page that is in front afterwards.
    EXPECT_EQ(notes.prepared, QStringList({"payments", "assistant", "documents", "back office", "prints",
                                           "overview", "schedule", "draw"}));
    EXPECT_EQ(front(), "draw");
}

TEST_F(ShellTest, MarksThePageInFrontAndTheOneLeftLast)
{
    const QColor current(255, 255, 0), footprint(220, 230, 241), plain = QPalette().button().color();
    // The way goes from the draw to the schedule to the payments. So the payments are in front,
    // the schedule was left last, and the draw lies two steps back and has lost its mark.
    click(window, "show_schedule");
    click(window, "show_payments");
    EXPECT_EQ(front(), "payments");
    EXPECT_EQ(colour("show_payments"), current);
    EXPECT_EQ(colour("show_schedule"), footprint);
    EXPECT_EQ(colour("show_draws"), plain);
    program().config.set("app.usefootprint", "0");
    // The setting alone changes nothing on the screen; the signal makes the buttons take their
    // colours again.
    emit program().changes.setting_changed("app.usefootprint");
    EXPECT_EQ(colour("show_schedule"), plain);
    choose_from_menu_bar(window, "tournament", "close");
    EXPECT_EQ(colour("show_payments"), plain);
}

TEST_F(ShellTest, EnterPressesTheButtonWithTheFocus)
{
    auto *button = find<QPushButton>(window, "show_schedule");
    button->setFocus();
    // Outside a dialog Qt's buttons answer Space but by default not Return, so the program has to
    // press them itself.
    QTest::keyClick(button, Qt::Key_Return);
    EXPECT_EQ(front(), "schedule");
}

TEST_F(ShellTest, DrawPageKeepsEverythingAsItIs)
{
    // The draw page now refuses to be left. Changing the page, closing the tournament, closing the
    // window and opening another file must all stop at that.
    notes.may_leave = false;
    click(window, "show_schedule");
    EXPECT_EQ(front(), "draw");
    choose_from_menu_bar(window, "tournament", "close");
    EXPECT_TRUE(program().tournament_open());
    EXPECT_FALSE(window->close());
    files.paths = {new_file("other.vmd")};
    choose_from_menu_bar(window, "tournament", "open...");
    QTest::qWait(0);
    EXPECT_EQ(program().current_db_path, test.path);
    // The page is told why it is to be left: once for another page, then three times because the
    // file would be closed.
    EXPECT_EQ(notes.asked, (std::vector{Leaving::OtherWindow, Leaving::CloseFile, Leaving::CloseFile,
                                        Leaving::CloseFile}));

    // The scripted path is used up, so the next dialog is cancelled. The draw is asked after a
    // file was chosen and not before, so here it is not asked at all.
    notes.asked.clear();
    choose_from_menu_bar(window, "tournament", "open..."); // cancelled
    EXPECT_TRUE(notes.asked.empty());
    notes.may_leave = true;
    EXPECT_TRUE(window->close());
}

TEST_F(ShellTest, StaysOpenWhileTheDrawCannotBeSaved)
{
    notes.saving_fails = true;
    EXPECT_FALSE(window->close());
    choose_from_menu_bar(window, "tournament", "exit");
    // The exit is carried out later from the event loop. The second question shows that it has
    // begun, and the events after it let it finish before the messages are read.
    EXPECT_TRUE(QTest::qWaitFor([&] { return notes.asked.size() == 2; }));
    QCoreApplication::processEvents();
    EXPECT_EQ(test.messages.take(), QStringList({"cannot save the draw", "cannot save the draw"}));
    EXPECT_TRUE(window->isVisible());
    EXPECT_EQ(front(), "draw");
    notes.saving_fails = false;
    EXPECT_TRUE(window->close());
}

TEST_F(ShellTest, ClosingTheTournamentLeavesTheProgramOpen)
{
    ASSERT_TRUE(choose_from_menu_bar(window, "tournament", "close"));
    EXPECT_FALSE(program().tournament_open());
    EXPECT_EQ(front(), "no_tournament");
    // The result is false because the entry cannot be chosen without a tournament.
    EXPECT_FALSE(choose_from_menu_bar(window, "tournament", "save as..."));
    EXPECT_FALSE(find<QPushButton>(window, "show_draws")->isEnabled());
    EXPECT_EQ(window->windowTitle(), "Vellomark");
}

TEST_F(ShellTest, RestartWaitsForOpenDialogsAndRunningCommands)
{
    const QString first = new_file("first.vmd"), second = new_file("second.vmd");
    test.running.add_command(CommandId::Panel, [&](qint64) {
        // Both calls come from within a running command and must wait until it has returned. The
        // later one replaces the earlier, so the first file is never opened.
        test.running.restart_into(first);
        test.running.restart_into(second);
        when_window_opens([&](QWidget *) {
            // Lets pending events run while the dialog is open, which is when a restart that does
            // not wait would happen.
            QTest::qWait(0);
            EXPECT_EQ(program().current_db_path, test.path);
        });
        QDialog(window).exec();
        // The dialog is closed but the command still runs, so the restart has to wait here as
        // well.
        QTest::qWait(0);
        EXPECT_EQ(program().current_db_path, test.path);
    });
    // The command was added after the window had been built, so its entry is enabled by hand.
    window->findChild<QAction *>("control panel")->setEnabled(true);
    ASSERT_TRUE(choose_from_menu_bar(window, "options", "control panel"));
    EXPECT_TRUE(QTest::qWaitFor([&] { return program().current_db_path == second; }));
    // Eight pages were prepared at the beginning and eight after the restart, 16 in all. A restart
    // for each of the two calls would make 24.
    EXPECT_EQ(notes.prepared.size(), 16);
    EXPECT_TRUE(notes.asked.empty());
}

TEST_F(ShellTest, ATournamentWhoseFileIsGoneIsLeftOnlyWhenTheDirectorSaysSo)
{
    const QString lost = " is gone or was replaced, \"save as...\" keeps the tournament, "
                         "or plug it in and open it again";
    const QString question = lost + ". Keep it open ?";
    // True when the question came and, with no answer scripted, the tournament stayed open with
    // the draw in front. The pending events are run first, so that a late close would be noticed.
    const auto stays_after_asking = [&] {
        const bool asked = QTest::qWaitFor([&] { return !test.messages.texts.empty(); });
        QTest::qWait(0);
        return asked && test.messages.take() == QStringList(test.path + question) &&
               program().tournament_open() && front() == "draw";
    };
    const QString other = new_file("other.vmd");
    test.add_player("Ann", "Lee");
    ASSERT_TRUE(QFile::remove(test.path));

    // A command that changes the tournament reports the lost file with a plain message. There is
    // nothing to decide yet, so it does not ask.
    test.running.add_command(CommandId::Panel, [&](qint64) { test.add_player("Eva", "Lee"); });
    window->findChild<QAction *>("control panel")->setEnabled(true);
    choose_from_menu_bar(window, "options", "control panel");
    EXPECT_EQ(test.messages.take(), QStringList(test.path + lost));

    // Closing the window, closing the tournament, opening another and restarting each ask before
    // the tournament is given up, even when the restart names the same file.
    EXPECT_FALSE(window->close());
    EXPECT_TRUE(stays_after_asking());
    choose_from_menu_bar(window, "tournament", "close");
    EXPECT_TRUE(stays_after_asking());
    files.paths = {other};
    choose_from_menu_bar(window, "tournament", "open...");
    EXPECT_TRUE(stays_after_asking());
    test.running.restart_into(test.path);
    EXPECT_TRUE(stays_after_asking());

    EXPECT_TRUE(notes.asked.empty()) << "the draw can't be saved either";

    // There is a file again before the draw is asked.
    const QString kept = test.folder.path() + "/kept.vmd";
    // The draw would now refuse to be left. "save as..." has to work nevertheless, since it keeps
    // the tournament open.
    notes.may_leave = false;
    files.paths = {kept};
    choose_from_menu_bar(window, "tournament", "save as...");
    EXPECT_EQ(window->windowTitle(), "Vellomark - kept.vmd");
    test.add_player("Eva", "Lee");
    // Ann was added before the file was lost and Eva after it was saved again. The Eva added in
    // between was not stored, or there would be 3.
    EXPECT_EQ(program().db.number("select count(*) from players"), 2);

    notes.may_leave = true;
    ASSERT_TRUE(QFile::remove(kept));
    // The question is whether to keep it open, so Yes leaves the tournament as it is and No closes
    // it.
    test.messages.answers = {QMessageBox::Yes, QMessageBox::No};
    choose_from_menu_bar(window, "tournament", "close");
    EXPECT_TRUE(program().tournament_open());
    choose_from_menu_bar(window, "tournament", "close");
    EXPECT_FALSE(program().tournament_open());
    EXPECT_EQ(test.messages.take(), QStringList({kept + question, kept + question}));
}

TEST_F(ShellTest, NothingClosesUnderALongCommand)
{
    {
        // The same block as a long command puts on the program, here seen from the pages, the menu
        // and the window.
        const Busy busy;
        click(window, "show_schedule");
        EXPECT_EQ(front(), "draw");
        choose_from_menu_bar(window, "tournament", "close");
        EXPECT_TRUE(program().tournament_open());
        EXPECT_FALSE(window->close());
    }
    // The attempts are stopped before the draw page hears of them.
    EXPECT_TRUE(notes.asked.empty());
    click(window, "show_schedule");
    EXPECT_EQ(front(), "schedule");
}

TEST_F(ShellTest, PreparesTheBackOfficeForAnotherAccount)
{
    // Forgets the eight pages noted during the start, so that what is left comes from the signal.
    notes.prepared.clear();
    emit program().changes.account_changed();
    EXPECT_EQ(notes.prepared, QStringList("back office"));
}

TEST_F(ShellTest, InfoMenuOpensTheDirectorsOwnAddressOrTheBuiltInOne)
{
    NotingOpener addresses;
    choose_from_menu_bar(window, "info", "help");
    choose_from_menu_bar(window, "info", "home page");
    // Blanks around the director's address are removed before it is opened.
    program().config.set("signup_url", " http://club.example/join ");
    choose_from_menu_bar(window, "info", "sign up");
    EXPECT_EQ(addresses.opened, QStringList({"https://vellomark.example/help", "https://vellomark.example/",
                                             "http://club.example/join"}));
    // An address of this kind is refused with a message, and the number of opened ones stays at 3.
    program().config.set("help_url", "file:///bin/sh");
    choose_from_menu_bar(window, "info", "help");
    EXPECT_EQ(addresses.opened.size(), 3);
    EXPECT_EQ(test.messages.take(), QStringList("cannot open file:///bin/sh"));
}
