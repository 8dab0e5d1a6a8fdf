// forgot password: a player's login details, to be copied or printed for him
#pragma once

#include "platform/controls/text_boxes.h"
#include "shell/dialog.h"

#include <QPageLayout>

class ForgotPassword : public Dialog {
    Q_OBJECT

public:
    explicit ForgotPassword(QWidget *caller);
    bool init(const QString &details);

private:
    void print(QPageLayout::Orientation orientation);

    TextArea *text_;
};
