// messages: what players wrote to the director when they entered
#pragma once

#include "core/records.h"
#include "platform/controls/line_list.h"
#include "platform/controls/text_boxes.h"
#include "shell/dialog.h"

#include <QLabel>

class PeekBrowseMessages : public Dialog {
    Q_OBJECT

public:
    explicit PeekBrowseMessages(QWidget *caller);
    bool init(const Records &entries);

private:
    void show_message_of_player();
    void save();

    std::optional<Records> entries_;
    LineList *players_;
    QLabel *count_;
    TextArea *message_;
};
