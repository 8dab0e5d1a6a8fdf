// The dialog that sets which events a list shows, and in what order.
#pragma once

#include "events/event_filter.h"
#include "shell/dialog.h"

#include <QComboBox>
#include <optional>

class AdminEventsSetfilter : public Dialog {
    Q_OBJECT

public:
    AdminEventsSetfilter(QWidget *caller, const QString &filter);
    QString get_filter() const;

private:
    struct Choice {
        QString EventFilter::*field;
        QComboBox *box;
    };

    void set_everything();

    std::vector<Choice> choices_;
};

// None: closed without "ok".
std::optional<QString> ask_event_filter(QWidget *caller, const QString &filter);
