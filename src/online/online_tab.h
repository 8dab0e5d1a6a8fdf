// The back office's tab for the online entry service
#pragma once

#include "shell/shell.h"

class OnlineTab : public FeatureWindow {
    Q_OBJECT

public:
    explicit OnlineTab(QWidget *parent);

    void prepare() override;
};
