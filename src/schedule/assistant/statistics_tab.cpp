/*
 * Shows the match statistics in two forms, a list and a read-only text, stacked so that one of
 * them is visible at a time. refresh() counts once and fills both from the same result, while
 * add_key() and show_text() work on what is already there. The day box is filled by load_days(),
 * not by the constructor, and the data of its entries tell refresh() which days to count.
 */
#include "schedule/assistant/statistics_tab.h"

#include "core/program.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/choices.h"
#include "platform/controls/geometry.h"
#include "platform/controls/key_command.h"
#include "schedule/assistant/reports.h"
#include "schedule/assistant/statistics.h"
#include "schedule/day_lines.h"
#include "shell/list_menu.h"

#include <QTextOption>

constexpr auto line_end = "\r\n";

StatisticsTab::StatisticsTab(QWidget *parent)
    : QWidget(parent),
      words_(program().config.words()),
      days_(make_narrow_choice("Combo1_1", 14, this)),
      grouping_(make_choice("Combo16", {"event", "day", words_.court}, this)),
      list_(new LineList("List2", this)),
      text_(new TextArea("Text3")),
      both_(new QStackedWidget(this))
{
    text_->setReadOnly(true);
    text_->setLineWrapMode(QPlainTextEdit::NoWrap);
    ignore_enter(list_);
    both_->addWidget(list_);
    both_->addWidget(text_);
    arrange();
}

void StatisticsTab::arrange()
{
    // Takes the list, not the text, so an added key isn't part of what the menu works on.
    const auto report = [this] { return ReportedList{list_, statistics_report(grouping_->currentText())}; };
    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins(4, 4, 4, 4);
    rows->setSpacing(3);
    rows->addLayout(row_of({make_label("Label29", "day", this), days_, make_label("Label30", "type", this),
                            grouping_, make_main_button("Command33", "refresh", this, [this] { refresh(); }),
                            make_button("Command27", "add key", this, [this] { add_key(); }),
                            make_button("Command35", "toggle text", this,
                                        [this] { show_text(both_->currentWidget() != text_); }),
                            new ListMenu("Combo10", ListMenu::Use::Standing, report, this)}));
    rows->addWidget(both_, 1);
}

void StatisticsTab::load_days()
{
    days_->clear();
    // Has no data, which refresh() reads as no restriction. The next entry has an empty string as
    // data, which is valid and selects the matches without a day.
    days_->addItem("all days");
    days_->addItem("no day" + program().db.text("select ind from scheduledays where sdate=''"), "");
    for (const Line &day : day_lines(program().db))
        days_->addItem(day.text, day_of_line(day.text));
}

void StatisticsTab::refresh()
{
    const BusyPointer busy;
    list_->clear(); // should the records not be readable
    text_->set_value({});

    const QVariant day = days_->currentData();
    // The index is cast to Grouping, so the entries event, day and court must stay in the order of
    // the enum.
    const Statistics statistics =
        count_matches(program().db, words_, static_cast<Grouping>(grouping_->currentIndex()),
                      day.isValid() ? std::optional(day.toString()) : std::nullopt);
    list_->set_tab_stops(statistics.tab_stops);
    list_->set_texts(statistics.lines);

    QTextOption option = text_->document()->defaultTextOption();
    QList<QTextOption::Tab> stops;
    // QTextOption wants pixels, so each stop is multiplied by the dialog unit of the text's font.
    for (const int stop : statistics.tab_stops)
        stops << QTextOption::Tab(stop * dialog_unit(text_->font()), QTextOption::LeftTab);
    option.setTabs(stops);
    text_->document()->setDefaultTextOption(option);
    text_->set_value(statistics.lines.join(line_end) + line_end);
}

void StatisticsTab::add_key()
{
    // The key goes in front of the text with an empty line between. A second call puts it there
    // twice; refresh() removes it.
    text_->set_value(statistics_key(words_).join(line_end) + line_end + line_end + text_->value());
    show_text(true);
}

void StatisticsTab::show_text(bool shown)
{
    // The two controls have different types, so one is cast to QWidget to give the expression a
    // common type.
    both_->setCurrentWidget(shown ? static_cast<QWidget *>(text_) : list_);
}
