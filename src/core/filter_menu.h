// The menu beside a filtered list. It rests on "set filter...", which asks for another filter; its other
// entries tell what the present one is. The filter is kept in a setting.
#pragma once

#include "platform/controls/command_menu.h"

#include <optional>

// Follows the count of a filtered list: " (3 hidden by filter)". Empty: none is.
QString hidden_by_filter(qint64 hidden);

class FilterMenu : public CommandMenu {
    Q_OBJECT

public:
    // What one kind of filter has of its own: the dialog that asks for it (none: the director closed it), and
    // the lines that tell it.
    struct Kind {
        std::function<std::optional<QString>(QWidget *caller, const QString &filter)> ask;
        std::function<QStringList(const QString &filter)> lines;
    };

    FilterMenu(const char *name, const QString &key, Kind kind, QWidget *parent = nullptr);

    const QString &filter() const { return filter_; }
    void set_filter(const QString &filter); // stores it and announces it
    void offer_refresh();                   // a second entry, "refresh", that has the list loaded again

signals:
    void filter_changed(); // the list is to be loaded

private:
    void show_lines();

    QString key_;
    Kind kind_;
    QString filter_;
    bool offers_refresh_ = false;
};
