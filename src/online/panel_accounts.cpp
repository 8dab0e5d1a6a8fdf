#include "online/panel_pages.h"

#include "platform/controls/line_list.h"
#include "platform/controls/make.h"
#include "platform/controls/text_boxes.h"
#include "shell/text_viewer.h"

#include <QFormLayout>

namespace {

TextBox *make_shown_value(const char *name)
{
    auto *box = new TextBox(name);
    box->setReadOnly(true);
    box->setMinimumWidth(260);
    return box;
}

class AccountsPage : public QWidget {
public:
    explicit AccountsPage(ChosenAccount &account);

private:
    void choose(qint64 idx); // after the list has changed; 0: the first line
    void show_account();
    void toggle_default();
    void remove();

    ChosenAccount &account_;
    LineList *list_ = new LineList("List1");
    TextBox *servlet_ = make_shown_value("Text6"), *custid_ = make_shown_value("Text2"),
            *password_ = make_shown_value("Text3");
    QLabel *last_refresh_ = make_label("Label30", "", this);
};

AccountsPage::AccountsPage(ChosenAccount &account) : account_(account)
{
    list_->set_tab_stops({50});
    list_->set_lines(account_lines(program().init_db));
    password_->setEchoMode(QLineEdit::Password);

    auto *header = new QHBoxLayout;
    header->setSpacing(0);
    header->addWidget(make_label("Label25", "default", this));
    header->itemAt(0)->widget()->setFixedWidth(list_->x_of_stop(50));
    header->addWidget(new QLabel("account handle"));
    auto *accounts = new QVBoxLayout;
    accounts->addLayout(header);
    accounts->addWidget(list_);

    auto *shown = new QFormLayout;
    shown->addRow("server", servlet_);
    shown->addRow("account handle", custid_);
    shown->addRow("password", password_);
    shown->addRow(last_refresh_);

    auto *buttons = new QHBoxLayout;
    buttons->addWidget(make_button("Command12", "add new", this,
                                   [this] { add_new_accounts(this, [this](qint64 idx) { choose(idx); }); }));
    buttons->addWidget(make_button("Command13", "toggle default", this, [this] { toggle_default(); }));
    buttons->addWidget(make_button("Command16", "delete", this, [this] { remove(); }));
    buttons->addWidget(make_button("Command6", "refresh account data", this,
                                   [this] { account_.refresh_data("select account"); }));
    buttons->addStretch();

    auto *columns = new QHBoxLayout;
    columns->addLayout(accounts, 1);
    columns->addLayout(shown, 1);
    auto *rows = new QVBoxLayout(this);
    rows->addLayout(columns);
    rows->addLayout(buttons);

    on(&account_, &ChosenAccount::chosen, this, [this] { show_account(); });
    on(list_, &LineList::line_clicked, this, [this] { account_.choose(list_->current_id()); });
    show_lines_on_right_click(list_, [] { return ListTexts{"accounts", "accounts.txt", "accounts"}; });
    if (const qint64 idx = default_account(program().init_db))
        list_->choose(list_->line_of(idx));
}

void AccountsPage::choose(qint64 idx)
{
    list_->set_lines(account_lines(program().init_db));
    if (list_->count())
        list_->choose(idx ? list_->line_of(idx) : 0);
    else
        account_.choose(0);
}

void AccountsPage::show_account()
{
    const auto account = account_.read();
    servlet_->set_value(account ? account->servlet : "");
    custid_->set_value(account ? account->custid : "");
    password_->set_value(account ? "********" : ""); // whatever it is, and without reading it
    last_refresh_->setText(account ? "last refresh: " + account->last_refresh.toLower() : "");
}

void AccountsPage::toggle_default()
{
    const auto account = account_.require("select account");
    if (!account)
        return;
    toggle_default_account(program(), *account);
    choose(account->idx);
}

void AccountsPage::remove()
{
    const auto account = account_.require("select account");
    if (!account)
        return;
    delete_account(program(), *account);
    choose(0);
}

} // namespace

QWidget *make_accounts_page(ChosenAccount &account)
{
    return new AccountsPage(account);
}
