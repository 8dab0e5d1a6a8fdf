/*
 * Lets the user choose a day, an event and match states, and draws their chart on refresh. Picking
 * a day only reloads the events; the chart stays as it is until refresh() has checked both choices
 * and built a new one. Presses on a box come back as signals of the chart and become shell
 * commands with the match's sid, DrawMatch for a single one and ScheduleMatch for a double one.
 */
#include "schedule/assistant/day_chart_tab.h"

#include "core/program.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "schedule/day_lines.h"
#include "shell/windows.h"

// The state is the position in listed_states, and its word makes both texts: a word w gives w_cnt
// and visual.w.
static std::vector<StateFilterSetting> filters()
{
    std::vector<StateFilterSetting> settings;
    for (int state = 0; const ListedState &listed : listed_states)
        settings.push_back({state++, QString(listed.word) + "_cnt", QString("visual.") + listed.word});
    return settings;
}

static QLabel *make_played_label(const char *name, QWidget *parent)
{
    QLabel *label = make_label(name, {}, parent);
    label->setToolTip("played");
    return label;
}

DayChartTab::DayChartTab(QWidget *parent)
    : Guarded(parent),
      words_(program().config.words()),
      days_(make_narrow_choice("visual_days", 24, this)),
      events_(make_narrow_choice("filterbyevent", 24, this)),
      states_(new StateSwitches(filters(), nullptr, nullptr, this)),
      shown_day_(make_played_label("Label15", this)),
      shown_event_(make_played_label("Label16", this)),
      box_count_(make_label("Label47", {}, this)),
      chart_(new ChartView(words_.court, this))
{
    box_count_->setToolTip("notplayed");
    arrange();
    // Qt sends activated only for a choice by the user, so filling the box from load_days()
    // doesn't read the events.
    on(days_, &QComboBox::activated, this, [this] { load_events(); });
    on(chart_, &ChartView::match_clicked, this,
       [](qint64 sid) { shell().run_command(CommandId::DrawMatch, sid); });
    on(chart_, &ChartView::match_double_clicked, this,
       [](qint64 sid) { shell().run_command(CommandId::ScheduleMatch, sid); });
}

void DayChartTab::arrange()
{
    // The captions must come in the order of filters(), as the running number picks the colour
    // that the boxes of that state have.
    for (int state = 0; QLabel * caption : states_->captions())
        colour_caption(caption, chart_colour(state++));
    shown_event_->setSizePolicy(QSizePolicy::Ignored, QSizePolicy::Preferred); // however long its name is

    auto *last = new QHBoxLayout;
    last->addWidget(make_main_button("Command36", "refresh", this, [this] { refresh(); }));
    last->addWidget(shown_day_);
    last->addWidget(shown_event_, 1);
    last->addWidget(states_);
    last->addWidget(box_count_);

    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins(4, 4, 4, 4);
    rows->setSpacing(3);
    rows->addLayout(
        row_of({make_label("Label31", "day", this), days_, make_label("Label32", "event", this), events_}));
    rows->addLayout(last);
    rows->addWidget(chart_, 1);
}

void DayChartTab::load_days()
{
    fill(days_, days_with_times(program().db));
}

// Times may have been set since the days were listed.
void DayChartTab::showEvent(QShowEvent *event)
{
    Guarded::showEvent(event);
    refill(days_, days_with_times(program().db));
}

QString DayChartTab::day() const
{
    // No choice, -1, gives the same empty text as all days, 0, so refresh() has to tell them apart
    // itself.
    return days_->currentIndex() <= 0 ? "" : day_of_line(days_->currentText());
}

void DayChartTab::load_events()
{
    fill(events_, events_with_times(program().db, day()));
}

void DayChartTab::refresh()
{
    // Asked first, as an empty box has no choice either and would otherwise get the message to
    // select a day.
    if (days_->count() == 0)
        return show_message("no " + words_.matches + " with times,visual display irrelevant");
    if (days_->currentIndex() < 0)
        return show_message("select day");
    if (events_->currentIndex() < 0)
        return show_message("select event");

    const BusyPointer busy;
    DayChart chart =
        make_day_chart(program().db, day(), events_->currentData().toLongLong(), states_->filters());
    // Read now, since the chart is moved away below.
    const bool is_cut = chart.is_cut;
    shown_day_->setText(day().isEmpty() ? "all days" : day());
    shown_event_->setText(events_->currentText());
    states_->show_counts(chart.counts, 0);
    // These are the boxes drawn, while the counts above take in matches hidden by the switches.
    box_count_->setNum(static_cast<int>(chart.boxes.size()));
    chart_->show_chart(std::move(chart));
    if (is_cut) {
        // The busy pointer lasts to the end of the method, so it is set aside for the message.
        const NormalPointer normal;
        show_message("cannot display >1000 matches");
    }
}
