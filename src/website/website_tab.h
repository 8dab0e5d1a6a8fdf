// The back office's tab for the tournament's website
#pragma once

#include "shell/shell.h"

class WebsiteTab : public FeatureWindow {
    Q_OBJECT

public:
    explicit WebsiteTab(QWidget *parent);

    void prepare() override;
};
