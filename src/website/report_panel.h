// What the panels with reports share: boxes that each have a "view" beside them, and the text that it shows.
#pragma once

#include "website/site.h"

#include <QCheckBox>
#include <QGridLayout>

SiteContent site_content(); // of the open tournament and the director's options, with nothing chosen yet

struct ViewedReport {
    QCheckBox *box;
    const char *view_button;
    std::function<void()> view;
};
QGridLayout *rows_with_view(const std::vector<ViewedReport> &reports, QWidget *parent);

struct ReportTexts {
    QString caption, save_name; // in the text viewer
};
void view_site_report(QWidget *caller, const ReportTexts &texts, const std::function<QStringList()> &report);
