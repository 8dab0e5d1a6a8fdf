// links: the tournament's public pages, to be opened, copied or printed
#pragma once

#include "platform/controls/line_list.h"
#include "shell/dialog.h"

class Links : public Dialog {
    Q_OBJECT

public:
    explicit Links(QWidget *caller);

private:
    QWidget *make_text_page();
    QWidget *make_list_page();
    bool is_link_chosen() const;
    void open_link();
    void copy_link();

    LineList *list_; // the id is 1 for links
};
