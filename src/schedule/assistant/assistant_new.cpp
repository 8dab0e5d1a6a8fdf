/*
 * Sets five tabs side by side in the scheduling window and tells them when to read again. The tabs
 * do the work; the window only passes calls on, from prepare() and from the signals of the
 * program's shared Changes object, so that the lists of days, events and matches follow edits made
 * elsewhere.
 */
#include "schedule/assistant/assistant_new.h"

#include "core/program.h"
#include "platform/controls/handler.h"

#include <QVBoxLayout>

AssistantNew::AssistantNew(QWidget *parent)
    : FeatureWindow(parent),
      tabs_(new QTabWidget(this)),
      lists_(new MatchListsTab(this)),
      conflicts_(new ConflictsTab(this)),
      players_(new PlayerMatchesTab(this)),
      statistics_(new StatisticsTab(this)),
      chart_(new DayChartTab(this))
{
    setObjectName("assistant_new");
    tabs_->setObjectName("SSTab1");
    tabs_->addTab(lists_, "*lists");
    tabs_->addTab(conflicts_, "*time conflicts");
    tabs_->addTab(players_, "*players " + program().config.words().matches);
    tabs_->addTab(statistics_, "*stats");
    tabs_->addTab(chart_, "*visual");
    auto *page = new QVBoxLayout(this);
    page->setContentsMargins({});
    page->addWidget(tabs_);

    const Changes &changes = program().changes;
    on(&changes, &Changes::days_changed, this, [this] { load_days(); });
    on(&changes, &Changes::events_changed, this, [this] { lists_->load_events(); });
    // A change of the drawn events drops only the conflicts whose matches are gone; the others
    // found so far stay.
    on(&changes, &Changes::drawn_events_changed, this, [this] {
        lists_->load_events();
        conflicts_->drop_gone_matches();
    });
    on(&changes, &Changes::work_tables_cleared, this, [this] {
        conflicts_->forget();
        players_->forget();
    });
}

void AssistantNew::prepare()
{
    // Conflicts found during an earlier use are dropped here, so they have to be compiled again.
    tabs_->setCurrentWidget(lists_);
    lists_->prepare();
    conflicts_->forget();
    players_->forget();
    load_days();
}

void AssistantNew::load_days()
{
    lists_->load_days();
    conflicts_->load_days();
    players_->load_days();
    statistics_->load_days();
    chart_->load_days();
}

void AssistantNew::show_players(qint64 sid)
{
    players_->show_players_of(sid);
    tabs_->setCurrentWidget(players_);
}
