// The menu that prints a list and saves it to a file.
#pragma once

#include "platform/controls/command_menu.h"
#include "platform/controls/line_list.h"
#include "shell/list_report.h"

#include <QPageLayout>

struct ReportedList {
    const LineList *list;
    ListReport report;
};

void save_list(QWidget *caller, const QString &dialog_title, const ReportedList &reported);

class ListMenu : public CommandMenu {
    Q_OBJECT

public:
    // Hidden until its window shows it, it also offers the text viewer, and goes when a choice was made.
    enum class Use { Standing, Hidden };

    ListMenu(const char *name, Use use, std::function<ReportedList()> list, QWidget *parent);

private:
    void add(const QString &text, std::function<void()> command);
    void print(QPageLayout::Orientation orientation);
    void view();

    const Use use_;
    const std::function<ReportedList()> list_;
};
