/*
 * Holds the four tabs of documents and keeps them in step with the tournament. Signals from the
 * program's changes reload days, players or drawn events. The days of the player times and the
 * results are also listed anew when the tab changes and before the window is shown. After a change
 * of the draws, lines whose match is no longer stored keep their text but lose their id.
 */
#include "documents/idocuments.h"

#include "core/program.h"
#include "platform/controls/handler.h"
#include "schedule/match_lines.h"

#include <QVBoxLayout>

IDocuments::IDocuments(QWidget *parent)
    : FeatureWindow(parent),
      tabs_(new QTabWidget(this)),
      schedule_(new SchedulePage(this)),
      player_times_(new PlayerTimesPage(this)),
      results_(new ResultsPage(this)),
      lists_(new ListsPage(this))
{
    setObjectName("idocuments");
    tabs_->setObjectName("SSTab1");
    tabs_->addTab(schedule_, "working schedule");
    tabs_->addTab(player_times_, "player times");
    tabs_->addTab(results_, "results");
    tabs_->addTab(lists_, "docs");
    auto *page = new QVBoxLayout(this);
    page->setContentsMargins({});
    page->addWidget(tabs_);
    // Connected after the tabs are in, since adding the first one changes the current tab as well
    // and would list the days while the window is still being built.
    on(tabs_, &QTabWidget::currentChanged, this, [this] { refresh_days(); });

    const Changes &changes = program().changes;
    on(&changes, &Changes::days_changed, this, [this] { load_days(); });
    on(&changes, &Changes::players_changed, this, [this] {
        load_players();
        for (DocumentView *document : matches_documents()) // whose players the director has just looked up
            document->renew();
    });
    on(&changes, &Changes::events_changed, this, [this] { lists_->load_drawn_events(); });
    on(&changes, &Changes::drawn_events_changed, this, [this] {
        lists_->load_drawn_events();
        forget_gone_matches();
    });
}

void IDocuments::prepare()
{
    tabs_->setCurrentWidget(schedule_);
    schedule_->prepare();
    // Empty lines also drop the function that a view keeps for making its document, so nothing
    // from before comes back when the page is shown. The schedule page is not in this list, as its
    // own prepare() is called above.
    for (DocumentView *document : {player_times_->document(), results_->document(), lists_->document()})
        document->show_document({});
    load_days();
    load_players();
    lists_->load_drawn_events();
}

void IDocuments::about_to_show()
{
    refresh_days();
}

void IDocuments::load_days()
{
    schedule_->load_days();
    refresh_days();
}

// Results may have been entered since the days were listed.
void IDocuments::refresh_days()
{
    player_times_->choices()->refresh_days();
    results_->choices()->refresh_days();
}

void IDocuments::load_players()
{
    player_times_->choices()->load_players();
    results_->choices()->load_players();
}

std::array<DocumentView *, 3> IDocuments::matches_documents() const
{
    return {schedule_->document(), player_times_->document(), results_->document()};
}

// The next draw may get their ids. Their lines stay, and every command on them says that nothing is found.
void IDocuments::forget_gone_matches()
{
    constexpr qint64 gone = -1;
    // Read once as a set, so that each line costs a lookup and not a query.
    const QSet<qint64> stored = stored_matches(program().db);
    for (DocumentView *document : matches_documents()) {
        // A line with the id 57 gets -1 if 57 is not stored. Lines with 0 never had a match and
        // are passed over. A line that already has -1 is replaced by an equal one, so running this
        // again does no harm.
        LineList &list = *document->list();
        for (int line = 0; line < list.count(); ++line)
            if (list.id(line) != 0 && !stored.contains(list.id(line)))
                list.replace_line(line, {list.text(line), gone});
    }
}
