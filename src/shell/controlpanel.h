// The settings of the installation, a tab for each kind. Tabs without a page are disabled.
#pragma once

#include "shell/dialog.h"
#include "shell/shell.h"

#include <QTabWidget>

class ControlPanel : public Dialog {
    Q_OBJECT

public:
    enum Tab { Accounts, Details1, Details2, Options, GenericTerms, Updates, IpAddress, User };

    explicit ControlPanel(QWidget *parent);
    void set_page(Tab tab, QWidget *page); // once for each tab
    void show_page(Tab tab) { tabs_->setCurrentIndex(tab); }

private:
    QTabWidget *tabs_;
};

void register_control_panel(Shell &shell); // registers the command

QWidget *make_options_page();
QWidget *make_generic_terms_page();
