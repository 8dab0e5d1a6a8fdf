// The back office: the tournament on the online entry service, and its website
#pragma once

#include "shell/shell.h"

#include <QTabWidget>

class ConfigAdmin : public FeatureWindow {
    Q_OBJECT

public:
    explicit ConfigAdmin(QWidget *parent);

    void prepare() override;
    void about_to_show() override;

private:
    QTabWidget *tabs_;
    FeatureWindow *online_, *website_; // neither knows the other
};
