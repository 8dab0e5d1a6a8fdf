/*
 * Turns a filter text into controls and the controls back into a text. The constructor parses the
 * text and show_filter ticks the matching source; get_filter reads the ticked source and the trait
 * boxes again after "ok". The sources are everybody, an event or a folder, and a handler keeps
 * more than one from being ticked. ask_player_filter runs the dialog, and make_player_list hands
 * that function to the list that needs it.
 */
#include "players/players_filter.h"

#include "core/program.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "players/folders.h"

#include <QVBoxLayout>

namespace {

// Starts on index 0, which is the "*" line that with_any puts first, so an untouched choice has
// the id 0.
QComboBox *make_id_choice(const char *name, const std::vector<Line> &lines, QWidget *parent)
{
    QComboBox *box = make_narrow_choice(name, 30, parent);
    fill(box, lines);
    box->setCurrentIndex(0);
    return box;
}

// The "*" line carries the id 0, and the others show their id before the text: an event 7 called
// "Spring" becomes "(7) Spring".
std::vector<Line> with_any(const std::vector<Line> &lines)
{
    std::vector<Line> all = {{"*", 0}};
    for (const Line &line : lines)
        all.push_back({QString("(%1) %2").arg(line.id).arg(line.text), line.id});
    return all;
}

std::vector<Line> event_lines(Database &db)
{
    return db.rows("select eid, eventname from events order by eid", {}, [](const Row &row) {
        return Line{row.text("eventname"), row.number("eid")};
    });
}

} // namespace

PlayersFilter::PlayersFilter(QWidget *caller, const QString &filter)
    : Dialog("players_filter", "players filter", caller),
      tabs_(new QTabWidget(this)),
      boxes_(new PlayerTraitBoxes(this))
{
    Database &db = program().db;
    // The order is fixed: the index of a source is also the index of its tab, which show_filter
    // and set_tab rely on, and set_everything expects Everybody at index 0.
    sources_ = {
        {PlayerFilter::Everybody, make_check_box("Check9", "all players", this), nullptr},
        {PlayerFilter::InEvent, make_check_box("Check3", "use", this),
         make_id_choice("Combo1", with_any(event_lines(db)), this)},
        {PlayerFilter::InFolder, make_check_box("Check4", "use", this),
         make_id_choice("Combo2", with_any(folder_lines(db)), this)},
    };
    // Ticking one source unticks the others. Their own toggled signals then arrive with ticked =
    // false and do nothing, so this can't go round in circles. Unticking the last one is possible,
    // which is why ok() checks for a source.
    for (const SourceBox &chosen : sources_)
        on(chosen.box, &QCheckBox::toggled, this, [this, box = chosen.box](bool ticked) {
            for (const SourceBox &other : sources_)
                if (ticked && other.box != box)
                    other.box->setChecked(false);
        });

    tabs_->setObjectName("SSTab1");
    tabs_->addTab(make_source_tab(sources_[0], {}), "source 1");
    tabs_->addTab(make_source_tab(sources_[1], "filter by event"), "source 2");
    tabs_->addTab(make_source_tab(sources_[2], "filter by folder"), "source 3");
    // Connected after the tabs are added, because adding the first tab already changes the current
    // index. show_filter makes the first call to set_tab itself.
    on(tabs_, &QTabWidget::currentChanged, this, [this](int tab) { set_tab(tab); });

    arrange();
    show_filter(parse_player_filter(filter));
}

QWidget *PlayersFilter::make_source_tab(const SourceBox &source, const QString &heading)
{
    auto *tab = new QWidget;
    auto *column = new QVBoxLayout(tab);
    if (!heading.isEmpty())
        column->addWidget(make_label("", heading, tab));
    column->addWidget(source.box, 0, Qt::AlignLeft);
    if (source.ids)
        column->addWidget(source.ids);
    column->addStretch();
    return tab;
}

void PlayersFilter::arrange()
{
    auto *content = new QVBoxLayout;
    content->addWidget(tabs_);
    content->addWidget(boxes_);
    lay_out(content, {make_button("Label1", "everything", this, [this] { set_everything(); }),
                      make_main_button("Command14", "ok", this, [this] { ok(); }),
                      make_button("Command1", "close", this, [this] { reject(); })});
}

void PlayersFilter::show_filter(const PlayerFilter &filter)
{
    for (size_t tab = 0; tab < sources_.size(); ++tab) {
        const SourceBox &source = sources_[tab];
        if (source.source != filter.source)
            continue;
        source.box->setChecked(true);
        // An id that is no longer among the lines gives -1 from findData, which becomes 0: a
        // filter on a deleted event then shows "*".
        if (source.ids)
            source.ids->setCurrentIndex(std::max(0, source.ids->findData(filter.id)));
        tabs_->setCurrentIndex(static_cast<int>(tab));
    }
    boxes_->set_traits(filter);
    // Needed even after setCurrentIndex, which sends no signal when the tab was already the
    // current one, as tab 0 is for everybody.
    set_tab(tabs_->currentIndex());
}

void PlayersFilter::set_tab(int tab)
{
    // The open tab decides here, not the ticked box.
    boxes_->show_reserves(sources_[static_cast<size_t>(tab)].source == PlayerFilter::InEvent);
}

void PlayersFilter::set_everything()
{
    tabs_->setCurrentIndex(0);
    // The toggled handler unticks the event and folder boxes.
    sources_[0].box->setChecked(true);
    boxes_->tick_all();
}

// The pointer goes into sources_, which is filled once in the constructor and not changed after
// that. Null means that no box is ticked.
const PlayersFilter::SourceBox *PlayersFilter::chosen_source() const
{
    for (const SourceBox &source : sources_)
        if (source.box->isChecked())
            return &source;
    return nullptr;
}

QString PlayersFilter::get_filter() const
{
    PlayerFilter filter{boxes_->traits()};
    if (const SourceBox *source = chosen_source()) {
        filter.source = source->source;
        filter.id = source->ids ? source->ids->currentData().toLongLong() : 0;
    }
    // Only an event has reserves. For the other sources both boxes are hidden, and must not exclude anybody.
    if (filter.source != PlayerFilter::InEvent)
        filter.reserves = filter.non_reserves = true;
    return player_filter_text(filter);
}

void PlayersFilter::ok()
{
    if (!chosen_source())
        return show_message("select at least 1 source");
    accept();
}

// The dialog outlives exec(), so its controls can still be read after it has closed. An empty
// optional means cancelled, which callers can tell from any filter text.
std::optional<QString> ask_player_filter(QWidget *caller, const QString &filter)
{
    PlayersFilter dialog(caller, filter);
    if (dialog.exec() != QDialog::Accepted)
        return {};
    return dialog.get_filter();
}

FilteredList *make_player_list(const FilteredList::Names &names, QWidget *parent)
{
    return new FilteredList(
        "players", names, {ask_player_filter, player_filter_lines}, filtered_players,
        [](Database &db) { return db.number("select count(*) from players"); }, parent);
}
