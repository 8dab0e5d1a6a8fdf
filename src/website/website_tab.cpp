/*
 * Joins the panels that choose the website's content with the lists of its files, and runs the
 * commands that build and transfer it. Choices flow from the panels through chosen_content into
 * build_website, which writes the folder; run then hands a transfer command the view through which
 * it shows its progress. The constructor makes the panels and the file lists before it listens for
 * changes, because the handlers use the pointers set there.
 */
#include "website/website_tab.h"

#include "core/program.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "shell/long_command.h"
#include "shell/web_pages.h"
#include "website/build.h"
#include "website/options_panel.h"
#include "website/report_panel.h"
#include "website/shown_transfer.h"

#include <QScopeGuard>
#include <QStackedWidget>

// Read anew for each build, so changed settings count at once.
static SiteAddresses site_addresses()
{
    const Config &config = program().config;
    return {config.text("app.servlet"), config.text("app.custid"), web_page_address(CommandId::Homepage),
            program().make_request_sequence()};
}

WebsiteTab::WebsiteTab(QWidget *parent)
    : FeatureWindow(parent),
      panels_menu_(make_choice("Combo2", {"draws", "schedules", "player times", "results", "options"}, this)),
      status_(make_label("Label3", {}, this))
{
    // Ignored across, so that a long text can't widen the window.
    status_->setSizePolicy(QSizePolicy::Ignored, QSizePolicy::Fixed);
    auto *columns = new QHBoxLayout;
    // This WebsiteBoxes is gone after the statement, while the check boxes live on as children of
    // widgets. No panel may keep a reference to it.
    columns->addWidget(make_panels(WebsiteBoxes(program().config.words(), this)));
    columns->addWidget(make_files(), 1);
    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins(4, 4, 4, 4);
    rows->addLayout(columns, 1);
    rows->addWidget(status_); // below both: it names files and what became of them

    const Changes &changes = program().changes;
    on(&changes, &Changes::days_changed, this, [this] {
        for (OfferedLines *days : {schedules_->days(), player_times_->days(), results_->days()})
            days->load();
    });
    on(&changes, &Changes::events_changed, this, [this] { draws_->events()->refresh(); });
    on(&changes, &Changes::drawn_events_changed, this, [this] { draws_->events()->load(); });
}

QWidget *WebsiteTab::make_panels(const WebsiteBoxes &boxes)
{
    auto *panels = new QStackedWidget(this);
    // The order must be that of the captions in panels_menu_, whose index picks the page:
    // "results" is 3, the fourth widget added.
    panels->addWidget(draws_ = new WebsiteDraws(boxes, panels));
    panels->addWidget(schedules_ = new WebsiteSchedules(boxes, panels));
    panels->addWidget(player_times_ = new WebsitePlayerTimes(boxes, panels));
    panels->addWidget(results_ = new WebsiteResults(boxes, panels));
    panels->addWidget(new OptionsPanel(boxes, panels));
    on(panels_menu_, &QComboBox::currentIndexChanged, this, [this, panels](int panel) {
        panels->setCurrentIndex(panel);
        refresh_offered();
    });
    auto *column = new QWidget(this);
    auto *rows = new QVBoxLayout(column);
    rows->setContentsMargins({});
    rows->addWidget(panels_menu_);
    rows->addWidget(panels, 1);
    return column;
}

QWidget *WebsiteTab::make_files()
{
    tabs_ = new QTabWidget(this);
    tabs_->setObjectName("SSTab2");
    tabs_->addTab(local_ = new LocalFiles(tabs_), "website");
    tabs_->addTab(remote_ = new RemoteFiles(tabs_), "remote website");
    tabs_->addTab(archived_ = new ArchivedFiles(tabs_), ".vm4 result file archive");

    on(local_, &LocalFiles::make_chosen, this, [this] { make_website(); });
    on(local_, &LocalFiles::upload_chosen, this, [this] { run(upload_website); });
    on(remote_, &RemoteFiles::refresh_chosen, this, [this] { run(refresh_remote_files); });
    on(remote_, &RemoteFiles::clear_chosen, this, [this] { run(clear_remote_files); });
    return tabs_;
}

// --- what it shows ---------------------------------------------------------------------------------------

void WebsiteTab::prepare()
{
    status_->clear();
    tabs_->setCurrentIndex(0);
    // Signals a change only if another panel was chosen, so the lists are loaded below in any
    // case.
    panels_menu_->setCurrentIndex(0);
    for (OfferedLines *lines : offered())
        lines->load();
    local_->load();
    remote_->load();
    archived_->load();
}

// Results may have been entered since the days were listed, and files written or deleted.
void WebsiteTab::about_to_show()
{
    refresh_offered();
    archived_->load();
}

// Can be called once make_panels has set the four panels.
std::vector<OfferedLines *> WebsiteTab::offered() const
{
    return {draws_->events(), schedules_->days(), player_times_->days(), results_->days()};
}

void WebsiteTab::refresh_offered()
{
    for (OfferedLines *lines : offered())
        lines->refresh();
}

SiteContent WebsiteTab::chosen_content() const
{
    // Starts from the stored options and replaces the events and days with those chosen in the
    // lists.
    SiteContent content = site_content();
    content.events = draws_->events()->chosen_ids();
    content.schedule_days = schedules_->days()->chosen();
    content.player_times_days = player_times_->days()->chosen();
    content.results_days = results_->days()->chosen();
    return content;
}

// Of the pages that the website has: what the director took out long ago may be missed today.
Losses WebsiteTab::left_out() const
{
    const WebsiteOptions made = website_options(program().config);
    Losses left_out;
    const auto add_days = [&](bool is_made, const OfferedLines *days, const QString &pages) {
        if (is_made)
            left_out.add(days->left_out(), "day left out of " + pages, "days left out of " + pages);
    };
    add_days(made.schedules, schedules_->days(), "schedules");
    add_days(made.player_times, player_times_->days(), "player times");
    add_days(made.results, results_->days(), "results");
    // Alias pages miss a left-out draw too, unless there is just one for all. With draws off,
    // alias on and one_alias_page on, nothing is told.
    if (made.draws || (made.alias && !made.one_alias_page))
        left_out.add(draws_->events()->left_out(), "draw left out", "draws left out");
    return left_out;
}

// --- the long commands -----------------------------------------------------------------------------------

void WebsiteTab::make_website()
{
    {
        // Lasts to the end of the block, so the command is over when the message appears.
        const LongCommand command;
        status_->clear(); // an upload's failure stays there until the next command
        // Comes before chosen_content, so that the build works with lists brought up to date.
        refresh_offered();
        local_->clear();
        // Files are added to the emptied list as they are written, to show progress. At the end of
        // the block, even when an exception leaves it, the list is read from the folder again.
        const auto list_folder = qScopeGuard([this] { local_->load(); });
        build_website(chosen_content(), site_addresses(),
                      Site(program().website_path, [&](const QString &file) {
                          local_->add_file(file);
                          command.repaint_windows();
                      }));
        // Reached only when the build has returned, so one that throws leaves the earlier value.
        program().config.set("website_tournament", program().current_db_path); // the upload asks for it
    }
    const Losses missing = left_out();
    missing.nothing() ? show_done() : show_message("ok, " + missing.text());
}

void WebsiteTab::run(Transfer transfer)
{
    local_->load(); // files may have been put into the folder by hand
    TransferEnd end;
    {
        // Gets the files just loaded, because at_file names a file by its place in that list. The
        // block ends the view before the address or a message is shown.
        ShownTransfer view(tabs_, local_->files(), remote_, status_);
        end = transfer(program(), remote_->shown_address(), view);
    }
    if (end.ok)
        remote_->load_address();
    // Asked apart from ok, since a transfer that worked may have something to tell as well.
    if (!end.message.isEmpty())
        show_message(end.message);
}
