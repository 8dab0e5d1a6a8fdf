#include "online/account_requests.h"
#include "online/panel_pages.h"
#include "online/wait_for_service.h"
#include "platform/controls/make.h"
#include "platform/controls/text_boxes.h"
#include "platform/message_box.h"

#include <QFormLayout>

QWidget *make_address_page(ChosenAccount &account)
{
    auto *page = new QWidget;
    auto *address = new TextBox("Text1");
    address->setReadOnly(true);
    address->setMinimumWidth(220);
    auto *form = new QFormLayout(page);
    form->setFieldGrowthPolicy(QFormLayout::FieldsStayAtSizeHint);
    form->addRow("ip address", address);
    form->addRow(
        "", make_button("Command15", "get ip address presented to server", page, [&account, address] {
            const auto chosen = account.require("select an account on accounts tab");
            if (!chosen)
                return;
            const auto answer = wait_for_service([&] { return ask_own_address(program(), *chosen); });
            if (!answer)
                return;
            address->set_value(answer->data);
            show_done();
        }));
    return page;
}

QWidget *make_feedback_page(ChosenAccount &account)
{
    auto *page = new QWidget;
    QComboBox *kind = make_choice("Combo3", {}, page);
    for (const FeedbackKind &each : feedback_kinds)
        kind->addItem(each.caption);
    auto *text = new TextArea("Text24", 1000);
    text->set_value(feedback_kinds[0].text);
    on(kind, &QComboBox::activated, text,
       [text](int chosen) { text->set_value(feedback_kinds[chosen].text); });

    auto *send = make_main_button("Command17", "send", page, [&account, kind, text] {
        const auto chosen = account.require("select account on accounts tab");
        if (!chosen)
            return;
        const QString feedback = sendable_feedback(text->value());
        if (feedback.isEmpty())
            return show_message("no text?");
        const FeedbackKind &type = feedback_kinds[kind->currentIndex()];
        if (wait_for_service([&] { return send_feedback(program(), *chosen, type, feedback); }))
            show_done();
    });

    auto *above = new QHBoxLayout;
    above->addWidget(kind);
    above->addWidget(new QLabel("max 1000 chars"));
    above->addStretch();
    auto *rows = new QVBoxLayout(page);
    rows->addLayout(above);
    rows->addWidget(text);
    rows->addWidget(send, 0, Qt::AlignLeft);
    return page;
}
