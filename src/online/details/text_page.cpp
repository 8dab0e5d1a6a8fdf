/*
 * Edits one text for players, on one page or two, with a menu of commands below. The areas in
 * pages_ stand in the order of the text's columns. Commands that clean, clear or insert work on
 * the area that shown() returns, whereas saving and uploading take every page through texts(). An
 * upload stores the text first and then sends it.
 */
#include "online/details/text_page.h"

#include "core/text.h"
#include "online/check_account.h"
#include "online/service_page.h"
#include "online/text_upload.h"
#include "online/wait_for_service.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"

#include <QBoxLayout>

TextPage::TextPage(const PublicText &text, const QString &label, const std::vector<const char *> &page_names,
                   const char *menu_name)
    : text_(text), pages_(new QStackedWidget(this)), menu_(new CommandMenu(menu_name))
{
    // page_names must have as many entries as the text has columns, since pages and columns are
    // matched by index here and in save_pages().
    const QStringList stored = read_pages(program().db, text_);
    for (size_t page = 0; page < page_names.size(); ++page) {
        auto *area = new TextArea(page_names[page]);
        area->setLineWrapMode(QPlainTextEdit::NoWrap); // lines are seen as "clean text" breaks them
        area->set_value(stored[page]);
        pages_->addWidget(area);
    }

    menu_->add_command("save locally", [this] { emit save_wanted(); });
    menu_->add_command("upload", [this] { upload(); });
    // Built from the first column's name, such as "get_tdetails"; the second page has no view of
    // its own, as it is uploaded as part of the first.
    menu_->add_command("view", [this] { open_service_page(QString("get_") + text_.field); });
    menu_->add_command("clean text", [this] { shown()->set_value(wrap_text(shown()->value())); });
    menu_->add_command("clear text", [this] { shown()->set_value({}); });

    auto *beneath = new QHBoxLayout;
    beneath->addWidget(menu_);
    beneath->addStretch();
    if (pages_->count() > 1)
        beneath->addWidget(make_page_switch());
    auto *rows = new QVBoxLayout(this);
    rows->addWidget(new QLabel(label));
    rows->addWidget(pages_, 1);
    rows->addLayout(beneath);
    note_stored();
}

QWidget *TextPage::make_page_switch()
{
    QPushButton *other_page = make_button("Command7", "page 2", this);
    on(other_page, &QPushButton::clicked, this, [this, other_page] {
        // 1 - 0 is 1 and 1 - 1 is 0, which works for exactly two pages. The button names the page
        // it leads to, not the one on show.
        const int page = 1 - pages_->currentIndex();
        pages_->setCurrentIndex(page);
        other_page->setText(page == 0 ? "page 2" : "page 1");
    });
    return other_page;
}

void TextPage::add_insertion(const QString &caption, const std::function<QString()> &make_text)
{
    // make_text is copied into the command, because the reference would not outlive this call. It
    // runs anew each time the command is chosen.
    menu_->add_command(caption,
                       [this, make_text] { shown()->set_value(make_text() + "\r\n" + shown()->value()); });
}

TextArea *TextPage::shown() const
{
    // pages_ must hold nothing but TextAreas: callers use the result of this cast without testing
    // it.
    return qobject_cast<TextArea *>(pages_->currentWidget());
}

QStringList TextPage::texts() const
{
    QStringList texts;
    for (int page = 0; page < pages_->count(); ++page)
        texts += qobject_cast<TextArea *>(pages_->widget(page))->value();
    return texts;
}

bool TextPage::has_typed_work() const
{
    const QStringList now = texts();
    // With "A" and "B" stored, "" and "B" is no typed work, but "" and "C" is, because of the
    // second page.
    for (qsizetype page = 0; page < now.size(); ++page)
        if (!now[page].isEmpty() && now[page] != stored_texts()[page])
            return true;
    return false;
}

bool TextPage::store()
{
    // Writes all pages, the emptied and the unchanged ones, too. No character is refused here.
    save_pages(program().db, text_, texts());
    return true;
}

void TextPage::upload()
{
    if (!check_account_settings())
        return;
    // store() can't refuse a text, so the upload goes on without looking at the result.
    save();
    if (wait_for_service([this] { return upload_pages(program(), text_, texts()); }))
        tell_uploaded(lost_characters(texts().join(""), left_out_of_texts));
}
