/*
 * Gives the panels with reports their common parts: the content to report on, a grid of boxes with
 * a "view" button each, and the way from a report to the text viewer.
 */
#include "website/report_panel.h"

#include "core/program.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "shell/text_viewer.h"

SiteContent site_content()
{
    const Config &config = program().config;
    // The database is held by reference and has to outlive the content. Words and options are
    // taken as they are now, so a later change of settings needs a new call.
    return {program().db, config.words(), website_options(config)};
}

QGridLayout *rows_with_view(const std::vector<ViewedReport> &reports, QWidget *parent)
{
    auto *rows = new QGridLayout;
    rows->setVerticalSpacing(2);
    // Column 2 stays empty and takes all spare width, which keeps boxes and buttons together on
    // the left.
    rows->setColumnStretch(2, 1);
    for (const auto &[box, view_button, view] : reports) {
        const int row = rows->rowCount();
        rows->addWidget(box, row, 0);
        rows->addWidget(make_button(view_button, "view", parent, view), row, 1);
    }
    return rows;
}

void view_site_report(QWidget *caller, const ReportTexts &texts, const std::function<QStringList()> &report)
{
    QStringList lines;
    {
        // The inner block ends the busy pointer before the viewer opens; it is meant for the
        // making of the report, not for the reading.
        const BusyPointer busy;
        lines = report();
    }
    view_lines(caller, lines, texts.caption, texts.save_name);
}
