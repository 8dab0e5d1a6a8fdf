#include "online/panel_pages.h"

#include "platform/controls/make.h"
#include "platform/controls/text_boxes.h"
#include "platform/message_box.h"
#include "shell/controlpanel.h"
#include "shell/print_lines.h"

#include <QFormLayout>

void add_account_pages(ControlPanel &panel)
{
    auto *account = new ChosenAccount(&panel);
    on(account, &ChosenAccount::chosen, &panel, [account, &panel] {
        const auto shown = account->read();
        panel.setWindowTitle(shown ? "Control panel (" + shown->custid + ")" : "Control panel");
    });
    panel.set_page(ControlPanel::Details1, make_handle_page(*account));
    panel.set_page(ControlPanel::Details2, make_account_data_page(*account));
    panel.set_page(ControlPanel::Updates, make_updates_page(*account));
    panel.set_page(ControlPanel::IpAddress, make_address_page(*account));
    panel.set_page(ControlPanel::User, make_feedback_page(*account));
    panel.set_page(ControlPanel::Accounts, make_accounts_page(*account)); // last: it tells the others
    panel.show_page(ControlPanel::Accounts);
}

QWidget *make_handle_page(ChosenAccount &account)
{
    auto *page = new QWidget;
    auto *handle = new TextBox("Text29");
    handle->setReadOnly(true);
    handle->setMinimumWidth(220);
    auto *refresh = make_button("Command5", "refresh account data", page,
                                [&account] { account.refresh_data("select an account on accounts tab"); });
    auto *form = new QFormLayout(page);
    form->setFieldGrowthPolicy(QFormLayout::FieldsStayAtSizeHint);
    form->addRow("account handle", handle);
    form->addRow("", refresh);
    on(&account, &ChosenAccount::chosen, handle, [&account, handle] {
        const auto shown = account.read();
        handle->set_value(shown ? shown->custid : "");
    });
    return page;
}

QWidget *make_account_data_page(ChosenAccount &account)
{
    auto *page = new QWidget;
    auto *data = new TextArea("Text12");
    data->setReadOnly(true);
    const auto print = [data](QPageLayout::Orientation orientation) {
        print_lines("", data->value().split("\r\n"), orientation);
    };
    auto *buttons = new QHBoxLayout;
    buttons->addWidget(make_button("Command9", "refresh account data", page, [&account] {
        account.refresh_data("select an account on accounts tab");
    }));
    buttons->addWidget(make_button("Command25", "print(p)", page, [print] { print(QPageLayout::Portrait); }));
    buttons->addWidget(
        make_button("Command26", "print(l)", page, [print] { print(QPageLayout::Landscape); }));
    buttons->addStretch();
    auto *rows = new QVBoxLayout(page);
    rows->addWidget(data);
    rows->addLayout(buttons);
    on(&account, &ChosenAccount::chosen, data, [&account, data] {
        const auto shown = account.read();
        data->set_value(shown ? account_data(program().init_db, shown->idx) : "");
    });
    return page;
}
