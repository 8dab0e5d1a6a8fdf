// Who gets recovery e-mails: here, and as the service last confirmed it
#pragma once

#include "online/details/details_page.h"
#include "online/details/online_settings.h"
#include "platform/controls/text_boxes.h"

#include <QCheckBox>

class EmailsPage : public DetailsPage {
    Q_OBJECT

public:
    EmailsPage(const RecoveryEmails &local, const RecoveryEmails &online);

protected:
    // The local column alone, since the online one can't be typed in and a refresh is no typed
    // work. The check box counts as "1" or "0".
    QStringList texts() const override
    {
        return {local_.list->value(), QString::number(local_.send->isChecked())};
    }
    bool store() override;

private:
    // Points to widgets that the page owns as their Qt parent, so a Column may be copied and
    // deletes nothing.
    struct Column {
        TextBox *list;
        QCheckBox *send;
        RecoveryEmails value() const { return {list->value(), send->isChecked()}; }
        void set_value(const RecoveryEmails &emails);
    };

    QLayout *lay_out(const QString &heading, const Column &column);
    void upload();
    void refresh();

    Column local_, online_;
};
