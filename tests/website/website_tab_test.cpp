/*
 * Drives the website tab of the BackOffice window through its own widgets and checks the result in
 * stored settings, files on disk, list contents and the messages shown. The fixture fills the
 * schedule first and opens the tab last, so each test starts from a page that already knows two
 * days. Tests share no state beyond that fixture; within a test, though, the steps build on each
 * other, since settings, generated pages and archive copies carry over to the next check. Taking
 * the messages also empties them for the following step.
 */
#include "website/website_tab.h"

#include "core/file_names.h"
#include "platform/controls/switch.h"
#include "platform/text_files.h"
#include "register.h"
#include "service/default_account.h"
#include "support/drawn_events.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QDir>

namespace {

// These strings serve as database dates, as lines in the day list and as part of the page file
// names.
const QString friday = "fri12jun09", saturday = "sat13jun09";

// A draw of 4 with a semi-final on each day. Days were never counted.
struct WebsiteTabTest : testing::Test, WithDraws<TestShell> {
    QWidget *page;
    const QString site = program().website_path, archive = program().vm4_archive_path;

    WebsiteTabTest() : WithDraws(register_all_windows)
    {
        for (const int idx : {1, 2})
            db.insert("scheduledays", {{"idx", idx}, {"sdate", idx == 1 ? friday : saturday}});
        knockout(4);
        // The SQL puts match 1 on day 1 and match 2 on day 2, so leaving out one day still leaves
        // a day with a match to publish.
        db.run("update schedule set scheduledate=?, day_idx=1, cid=1 where sid=1", {friday});
        db.run("update schedule set scheduledate=?, day_idx=2, cid=1 where sid=2", {saturday});
        // Direct SQL announces nothing by itself, so the signal is sent by hand, before the page
        // is opened.
        emit program().changes.drawn_events_changed();
        show_page();
    }

    void show_page()
    {
        page = shell().window(Feature::BackOffice);
        shell().ishow(Feature::BackOffice);
        find<QTabWidget>(page, "SSTab1")->setCurrentIndex(1);
    }

    void show_panel(const QString &name) { choose(find<QComboBox>(page, "Combo2"), name); }
    QString setting(const QString &key) const { return program().config.text(key); }
};

} // namespace

TEST_F(WebsiteTabTest, AStyleSetsItsPagesAndNothingElse)
{
    show_panel("options");
    for (const char *label : {"star", "nostar"}) {
        click(page, label);
        for (const int number : {7, 8, 2, 21, 10, 14, 15, 18, 16, 19, 17, 20, 5})
            EXPECT_EQ(setting("ca.check" + QString::number(number)), label == QString("star") ? "1" : "0");
    }
    choose(find<QComboBox>(page, "Combo9"), "archive");
    // After "nostar" the boxes 8, 2 and 18 were "0", so their "1" here must come from choosing the
    // archive style.
    for (const auto &[number, on] : {std::pair{8, "1"}, {2, "1"}, {18, "1"}, {7, "0"}, {10, "0"}, {22, "1"}})
        EXPECT_EQ(setting("ca.check" + QString::number(number)), on) << number;

    click(page, "Label32"); // "pages"
    // Joining both values checks the pair at once: "01" means alias_page is 0 and alias_pages is
    // 1, and the second click swaps them.
    EXPECT_EQ(setting("alias_page") + setting("alias_pages"), "01");
    click(page, "Label32");
    EXPECT_EQ(setting("alias_page") + setting("alias_pages"), "10");
    EXPECT_TRUE(find<Switch>(page, "Label33")->is_on());
}

TEST_F(WebsiteTabTest, AStyleThatCannotBeStoredChangesNothingAndIsToldOnce)
{
    show_panel("options");
    click(page, "star");
    // The trigger aborts just the update of ca.check5. Box 7 is checked as well, so a style stored
    // halfway, with 7 already at "0", would fail the test. A temp trigger acts on the connection
    // that created it, hence init_db.
    program().init_db.run("create temp trigger full before update on disk_vars when old.nm='ca.check5' "
                          "begin select raise(abort, 'disk is full'); end");
    click(page, "nostar");
    EXPECT_EQ(messages.take().size(), 1);
    for (const int number : {7, 5}) {
        const QString id = QString::number(number);
        EXPECT_EQ(setting("ca.check" + id), "1");
        EXPECT_TRUE(find<QCheckBox>(page, ("Check" + id).toLatin1())->isChecked());
    }
}

TEST_F(WebsiteTabTest, TheSiteHasTheDaysThatTheDirectorLeftIn)
{
    show_panel("schedules");
    auto *days = find<LineList>(page, "List1_1");
    ASSERT_EQ(days->texts(), QStringList({friday, saturday}));
    // Control toggles a single line, so friday is deselected while saturday stays selected.
    click_line(days, 0, Qt::ControlModifier);

    click(page, "Command2");
    EXPECT_EQ(messages.take(), QStringList("ok, 1 day left out of schedules"));
    EXPECT_FALSE(file_exists(site + "file_sbc_" + friday + ".htm"));
    EXPECT_TRUE(file_exists(site + "file_sbc_" + saturday + ".htm"));
    EXPECT_TRUE(find<LineList>(page, "List4")->texts().contains("index.htm"));
    EXPECT_NE(find<QLabel>(page, "Label11")->text(), "");

    // Announcing changed days selects both again, dropping the director's choice.
    emit program().changes.days_changed();
    EXPECT_EQ(days->selected().size(), 2U);
}

TEST_F(WebsiteTabTest, AFailedBuildIsToldAndNotOk)
{
    // A directory that bears the page's name makes opening that file for writing fail.
    QDir(site).mkdir("file_schedules.htm"); // nothing can be written there
    click(page, "Command2");
    const QStringList told = messages.take();
    ASSERT_EQ(told.size(), 1);
    EXPECT_TRUE(told.first().contains("file_schedules.htm")) << told.first().toStdString();
    // A failed build must still give back the button and end the busy state, or no second try
    // would be possible.
    EXPECT_TRUE(find<QPushButton>(page, "Command2")->isEnabled());
    EXPECT_FALSE(Busy::active());

    choose(find<QComboBox>(page, "Combo13"), "upload website");
    choose(find<QComboBox>(page, "Combo13"), "view local website");
    EXPECT_FALSE(messages.take().contains("ok"));
}

TEST_F(WebsiteTabTest, PagesOfAnotherTournamentAreNotPublished)
{
    stand_in::Service service;
    service.set_web_space(" ", ""); // an upload that isn't refused ends here
    use_as_default(program(), service, "club");
    ScriptedFileDialogs files;
    const QString other = folder.path() + "/other.vmd", refused = "these pages are of another tournament,"
                                                                  "make website first";
    // ASSERT inside this lambda leaves the lambda, not the test. The counter is set to a nonzero
    // value so that its return to 0 proves the new start took place, and leftover messages are
    // dropped so that is_refused sees just its own.
    const auto go_to = [&](const QString &entry, const QString &file) {
        files.paths = {file};
        program().request_counter = 5; // a new start sets it back
        ASSERT_TRUE(choose_from_menu_bar(running.main_window(), "tournament", entry));
        ASSERT_TRUE(QTest::qWaitFor([] { return program().request_counter == 0; }));
        messages.take();
    };
    // True needs exactly this one message; false means merely that the upload was not refused on
    // these grounds, not that it succeeded.
    const auto is_refused = [&] {
        show_page();
        choose(find<QComboBox>(page, "Combo13"), "upload website");
        return messages.take() == QStringList(refused);
    };
    const auto make = [&] {
        show_page();
        click(page, "Command2");
        EXPECT_EQ(messages.take(), QStringList("ok"));
    };

    EXPECT_FALSE(is_refused()); // there are none
    make();
    go_to("new...", other);
    EXPECT_TRUE(is_refused());
    go_to("open...", path);
    EXPECT_FALSE(is_refused());
    go_to("save as...", folder.path() + "/copy.vmd");
    EXPECT_FALSE(is_refused());
    go_to("open...", path); // whose they still are
    EXPECT_FALSE(is_refused());
    go_to("open...", other);
    make();
    EXPECT_FALSE(is_refused());
    go_to("open...", path);
    // The path is the same as that of the pages just made, yet they must be refused: a tournament
    // is not recognised by its file name alone.
    go_to("new...", other); // in its place
    EXPECT_TRUE(is_refused());

    make();
    EXPECT_FALSE(is_refused());
    // The answers are prepared first because go_to returns after the whole clearing is over.
    messages.answers = {QMessageBox::Yes};
    when_window_opens([](QWidget *window) { click(window, "ok"); });
    go_to("clear tournament data...", {});
    EXPECT_TRUE(is_refused());
}

TEST_F(WebsiteTabTest, AnArchivedResultsFileIsReplacedOnlyOnDemand)
{
    auto *commands = find<QComboBox>(page, "Combo13");
    program().db.run("update tournament set tournament='Open 09'");
    choose(commands, "copy vm4 file to archive");
    EXPECT_EQ(messages.take(), QStringList("ok"));
    EXPECT_EQ(find<LineList>(page, "List3")->count(), 1);

    // The file name comes from the tournament name: "Open 09" becomes open_09.
    const QString copy = archive + "open_09.vm4";
    ASSERT_TRUE(listbox_to_file({"earlier"}, copy));
    // No must leave the old text untouched; Yes, given to the second command, replaces it with
    // current data, including the score entered in between.
    messages.answers = {QMessageBox::No, QMessageBox::Yes};
    choose(commands, "copy vm4 file to archive");
    EXPECT_EQ(read_text(copy), "earlier\r\n");
    db.run("update schedule set matchscore='6-1 7-5' where sid=1"); // after the website was made
    choose(commands, "copy vm4 file to archive");
    EXPECT_TRUE(read_text(copy)->contains("6-1 7-5"));
    EXPECT_EQ(messages.take().last(), "ok");

    // The rows depend on their order, as each pass ends by overwriting the archive with its own
    // dates. The "earlier" copy was replaced before any dates were set, so row one meets unknown
    // dates, row two meets equal ones and row three meets those of 2009. Yes is the starting
    // button just when the dates agree.
    const struct {
        const char *dates, *named;
        QMessageBox::StandardButton start;
    } years[] = {
        {"fri12jun09-sat13jun09", " with unknown dates", QMessageBox::No},
        {"fri12jun09-sat13jun09", "", QMessageBox::Yes},
        {"fri11jun10-sat12jun10", " with the dates fri12jun09-sat13jun09", QMessageBox::No},
    };
    for (const auto &[dates, named, start] : years) {
        // The assignment also yields the value bound to the query, so memory and database get the
        // same dates.
        db.run("update tournament set dates=?", {program().tournament_dates = dates});
        choose(commands, "copy vm4 file to archive");
        // No answer is queued here, and the exact list shows that the question came without an
        // "ok" after it.
        EXPECT_EQ(messages.take(), QStringList(QString("open_09.vm4 already exists in the vm4 file archive") +
                                               named + ", do you want to overwrite ?"));
        EXPECT_EQ(messages.last_start, start);
        messages.answers = {QMessageBox::Yes};
        choose(commands, "copy vm4 file to archive");
        messages.take();
    }

    when_window_opens([](QWidget *window) { // over the page, from the menu bar
        click(window, "star");
        choose(find<QComboBox>(window, "Combo6"), "delete");
    });
    messages.answers = {QMessageBox::Yes};
    // The deletion happens in another window, yet the list on the page beneath must be empty
    // afterwards.
    shell().run_command(CommandId::Vm4Multiple);
    EXPECT_EQ(find<LineList>(page, "List3")->count(), 0);
}
