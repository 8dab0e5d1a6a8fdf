// Who gets recovery e-mails: here, and as the service last confirmed it
#pragma once

#include "online/details/online_settings.h"
#include "platform/controls/text_boxes.h"

#include <QCheckBox>

class EmailsPage : public QWidget {
    Q_OBJECT

public:
    EmailsPage(const RecoveryEmails &local, const RecoveryEmails &online);

private:
    struct Column {
        TextBox *list;
        QCheckBox *send;
        RecoveryEmails value() const { return {list->value(), send->isChecked()}; }
        void set_value(const RecoveryEmails &emails);
    };

    QLayout *lay_out(const QString &heading, const Column &column);
    bool save(); // false: a character is refused
    void upload();
    void refresh();

    Column local_, online_;
};
