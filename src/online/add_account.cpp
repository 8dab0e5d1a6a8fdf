#include "core/box_checks.h"
#include "core/text.h"
#include "online/panel_pages.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/dialog.h"

#include <QFormLayout>

namespace {

class AddAccount : public Dialog {
public:
    AddAccount(QWidget *caller, const std::function<void(qint64 idx)> &added);

private:
    QString missing_or_refused(); // what the director is told; the box at fault has the focus
    void save();

    TextBox *make_box(const char *name, Holds holds = Holds::Text)
    {
        auto *box = new TextBox(name, 32767, this, holds);
        box->setMinimumWidth(300);
        return box;
    }

    std::function<void(qint64 idx)> added_;
    TextBox *servlet_ = make_box("Text6"), *custid_ = make_box("Text2", Holds::Value),
            *password_ = make_box("Text3");
};

AddAccount::AddAccount(QWidget *caller, const std::function<void(qint64 idx)> &added)
    : Dialog("controlpanel_addaccount", "add new account", caller), added_(added)
{
    password_->setEchoMode(QLineEdit::Password);
    auto *content = new QFormLayout;
    content->addRow("server", servlet_);
    content->addRow("account handle", custid_);
    content->addRow("password", password_);
    lay_out(content, {make_main_button("Command6", "save", this, [this] { save(); }),
                      make_button("Command1", "close", this, [this] { close(); })});
}

QString AddAccount::missing_or_refused()
{
    const auto at = [](TextBox *box, const QString &text) {
        box->setFocus();
        return text;
    };
    if (servlet_->value().isEmpty())
        return at(servlet_, "need server");
    if (custid_->value().isEmpty())
        return at(custid_, "need login");
    if (custid_->value() == "default")
        return at(custid_, "cannot have login named 'default'");
    if (password_->value().isEmpty())
        return at(password_, "need password");
    if (!validate_chars(CharClass::ServletName, *servlet_))
        return "invalid server url";
    if (!validate_chars(CharClass::CustId, *custid_))
        return "invalid login, alphanumeric only";
    if (!validate_chars(CharClass::AlphaNumeric, *password_))
        return "invalid password, alphanumeric only";
    return {};
}

void AddAccount::save()
{
    for (TextBox *box : {servlet_, custid_})
        box->set_value(trim_blanks(box->value()).toLower());
    password_->set_value(trim_blanks(password_->value())); // the service tells small letters from capitals
    if (const QString fault = missing_or_refused(); !fault.isEmpty())
        return show_message(fault);
    const auto idx = add_account(program(), {servlet_->value(), custid_->value(), password_->value()});
    if (!idx)
        return show_message("already have a login=" + custid_->value());
    added_(*idx);
    type_next_record(*servlet_);
}

} // namespace

void add_new_accounts(QWidget *caller, const std::function<void(qint64 idx)> &added)
{
    AddAccount(caller, added).exec();
}
