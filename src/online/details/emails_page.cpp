/*
 * Edits the tournament's recovery e-mail settings in a local column and shows the service's copy
 * in a second one that can't be changed by hand. Edits reach the database through store().
 * upload() saves first, then sends, and copies the local column to the online one once that has
 * worked. refresh() asks the service and fills the online column alone, so the local settings stay
 * as typed.
 */
#include "online/details/emails_page.h"

#include "core/box_checks.h"
#include "online/check_account.h"
#include "online/wait_for_service.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"

void EmailsPage::Column::set_value(const RecoveryEmails &emails)
{
    list->set_value(emails.ccemails);
    send->setChecked(emails.dosend);
}

EmailsPage::EmailsPage(const RecoveryEmails &local, const RecoveryEmails &online)
    : local_{new TextBox("itext1", 32767, this), make_check_box("Check3", "send recovery emails", this)},
      online_{new TextBox("iText2", 32767, this), make_check_box("iCheck2", "send recovery emails", this)}
{
    local_.set_value(local);
    online_.set_value(online);
    online_.list->setReadOnly(true);
    online_.send->setEnabled(false);

    auto *columns = new QHBoxLayout;
    columns->addLayout(lay_out("local", local_));
    columns->addLayout(lay_out("online", online_));
    auto *rows = new QVBoxLayout(this);
    rows->addLayout(columns);
    rows->addStretch();
    rows->addLayout(
        row_of({make_main_button("iCommand3", "save locally", this, [this] { emit save_wanted(); }),
                make_button("iCommand4", "upload", this, [this] { upload(); }),
                make_button("iCommand5", "refresh", this, [this] { refresh(); })}));
    // Comes after both columns are filled, so that the loaded values are what later typing is
    // compared with.
    note_stored();
}

QLayout *EmailsPage::lay_out(const QString &heading, const Column &column)
{
    auto *rows = new QVBoxLayout;
    rows->addWidget(new QLabel(heading));
    rows->addWidget(new QLabel("send recovery emails to :"));
    rows->addWidget(column.list);
    rows->addWidget(column.send);
    return rows;
}

bool EmailsPage::store()
{
    // Checked before the write, so a refused character leaves the database as it was.
    if (!validate_chars(CharClass::SystemDisallow, *local_.list))
        return false;
    save_emails(program().db, local_.value());
    return true;
}

void EmailsPage::upload()
{
    if (!check_account_settings())
        return;
    // Both characters are looked for before anything is saved: a list such as "x&y" stays in the
    // box, unsaved and unsent, with the focus on it.
    for (const char *refused : {"%", "&"})
        if (local_.list->value().contains(refused)) {
            local_.list->setFocus();
            return show_message(QString(refused) + " Invalid character for email");
        }
    // A refused save stops the upload. A failed upload doesn't undo the save.
    if (!save() || !wait_for_service([this] { return upload_emails(program(), local_.value()); }))
        return;
    online_.set_value(local_.value());
    show_done();
}

void EmailsPage::refresh()
{
    if (!check_account_settings())
        return;
    const auto answer = wait_for_service([] { return ask_for_emails(program()); });
    // Without an answer the online column keeps what it showed.
    if (!answer)
        return;
    online_.set_value(confirm_emails(program(), answer->data));
    show_done();
}
