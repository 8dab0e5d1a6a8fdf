// A text for the players, with the commands that write, keep and publish it
#pragma once

#include "online/details/details_page.h"
#include "online/details/public_texts.h"
#include "platform/controls/command_menu.h"
#include "platform/controls/text_boxes.h"

#include <QStackedWidget>

class TextPage : public DetailsPage {
    Q_OBJECT

public:
    // A name for each page of the text.
    TextPage(const PublicText &text, const QString &label, const std::vector<const char *> &page_names,
             const char *menu_name);

    // A command that puts something above the page on show.
    void add_insertion(const QString &caption, const std::function<QString()> &make_text);

    // A text that was only emptied can be had again.
    bool has_typed_work() const override;

protected:
    QStringList texts() const override;
    bool store() override;

private:
    TextArea *shown() const;
    QWidget *make_page_switch();
    void upload();

    const PublicText text_;
    QStackedWidget *pages_;
    CommandMenu *menu_;
};
