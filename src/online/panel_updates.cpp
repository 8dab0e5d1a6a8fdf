#include "core/box_checks.h"
#include "core/text.h"
#include "online/account_requests.h"
#include "online/panel_pages.h"
#include "online/wait_for_service.h"
#include "platform/controls/line_list.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/web_pages.h"

#include <QFormLayout>
#include <QGroupBox>

namespace {

class UpdatesPage : public QWidget {
public:
    explicit UpdatesPage(ChosenAccount &account);

private:
    QWidget *make_password_boxes();
    QWidget *make_email_box();
    QWidget *make_links();
    void change_password();
    void change_email();
    void store_link();
    const WebPage &link() const { return web_pages[links_->current()]; }

    ChosenAccount &account_;
    TextBox *old_password_ = new TextBox("txtoldpwd", 25), *new_password_ = new TextBox("txtnewpwd", 25);
    TextBox *email_ = new TextBox("txtaccountemail", 200);
    LineList *links_ = new LineList("List2");
    TextBox *link_address_ = new TextBox("Text22", 200);
};

UpdatesPage::UpdatesPage(ChosenAccount &account) : account_(account)
{
    auto *rows = new QVBoxLayout(this);
    rows->addWidget(make_password_boxes());
    rows->addWidget(make_email_box());
    rows->addWidget(make_links());
    rows->addStretch();
}

QWidget *UpdatesPage::make_password_boxes()
{
    for (TextBox *box : {old_password_, new_password_}) {
        box->setEchoMode(QLineEdit::Password);
        on(box, &QLineEdit::returnPressed, this, [this] { change_password(); });
    }
    auto *group = new QGroupBox("password", this);
    auto *row = new QHBoxLayout(group);
    row->addWidget(new QLabel("old password"));
    row->addWidget(old_password_);
    row->addWidget(new QLabel("new password"));
    row->addWidget(new_password_);
    row->addWidget(make_button("Command4", "update server", this, [this] { change_password(); }));
    return group;
}

QWidget *UpdatesPage::make_email_box()
{
    on(email_, &QLineEdit::returnPressed, this, [this] { change_email(); });
    on(&account_, &ChosenAccount::chosen, this, [this] {
        const auto account = account_.read();
        email_->set_value(account ? account->signupemail : "");
    });
    auto *group = new QGroupBox("account email *", this);
    auto *row = new QHBoxLayout(group);
    row->addWidget(email_);
    row->addWidget(make_button("Command1", "update server", this, [this] { change_email(); }));
    row->addWidget(make_button("Command11", "get *", this,
                               [this] { account_.refresh_data("select account on accounts tab"); }));
    return group;
}

QWidget *UpdatesPage::make_links()
{
    links_->set_lines({{"help"}, {"signup"}, {"homepage"}});
    links_->setFixedHeight(4 * links_->fontMetrics().height() + 8);
    on(links_, &LineList::line_clicked, this,
       [this] { link_address_->set_value(program().config.text(link().key)); });
    links_->choose(0);

    auto *buttons = new QHBoxLayout;
    buttons->addWidget(make_main_button("Command18", "update", this, [this] { store_link(); }));
    buttons->addWidget(
        make_button("Command20", "default", this, [this] { link_address_->set_value(link().address); }));
    buttons->addStretch();
    auto *chosen = new QVBoxLayout;
    chosen->addWidget(link_address_);
    chosen->addLayout(buttons);
    auto *group = new QGroupBox("links", this);
    auto *row = new QHBoxLayout(group);
    row->addWidget(links_, 1);
    row->addLayout(chosen, 3);
    return group;
}

void UpdatesPage::change_password()
{
    const auto account = account_.require("select account on accounts tab");
    if (!account)
        return;
    const QString old_password = trim_blanks(old_password_->value());
    const QString new_password = trim_blanks(new_password_->value());
    if (old_password.isEmpty())
        return show_message("Enter old password");
    if (new_password.isEmpty())
        return show_message("Enter new password");
    for (TextBox *box : {old_password_, new_password_})
        if (!validate_chars(CharClass::SystemDisallow, *box))
            return;
    for (TextBox *box : {old_password_, new_password_})
        if (!validate_chars(CharClass::AlphaNumeric, *box))
            return show_message("invalid password, alphanumeric only");
    if (wait_for_service(
            [&] { return change_account_password(program(), *account, old_password, new_password); }))
        show_done();
}

void UpdatesPage::change_email()
{
    const auto account = account_.require("select account on accounts tab");
    if (!account || !require_value(*email_) || !validate_chars(CharClass::SystemDisallow, *email_))
        return;
    const QString email = trim_blanks(email_->value());
    if (!wait_for_service([&] { return change_account_email(program(), *account, email); }))
        return;
    account_.choose(account->idx);
    show_done();
}

void UpdatesPage::store_link()
{
    const QString address = trim_blanks(link_address_->value());
    if (!require_value(*link_address_))
        return;
    program().change_setting(link().key, address);
    show_done();
}

} // namespace

QWidget *make_updates_page(ChosenAccount &account)
{
    return new UpdatesPage(account);
}
