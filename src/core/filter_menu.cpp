/*
 * Keeps one filter and tells it in the menu's entries. A new choice goes through `set_filter`,
 * which stores it, rebuilds the entries and then announces it, so that whoever loads the list on
 * the signal finds the new filter.
 */
#include "core/filter_menu.h"

#include "core/program.h"

QString hidden_by_filter(qint64 hidden)
{
    return hidden > 0 ? QString(" (%1 hidden by filter)").arg(hidden) : QString();
}

FilterMenu::FilterMenu(const char *name, const QString &key, Kind kind, QWidget *parent)
    : CommandMenu(name, "set filter...", parent),
      key_(key),
      kind_(std::move(kind)),
      filter_(program().config.text(key))
{
    // Without an answer from the dialog nothing is stored or announced.
    set_resting_command([this] {
        if (const auto chosen = kind_.ask(window(), filter_))
            set_filter(*chosen);
    });
    show_lines();
}

void FilterMenu::set_filter(const QString &filter)
{
    program().config.set(key_, filter); // one that can't be stored isn't used either
    filter_ = filter;
    show_lines();
    emit filter_changed();
}

void FilterMenu::offer_refresh()
{
    offers_refresh_ = true;
    show_lines();
}

void FilterMenu::show_lines()
{
    // The entries are built anew each time, otherwise those of the former filter would stay.
    clear_entries();
    // Announces the same filter again, without storing it.
    if (offers_refresh_)
        add_command("refresh", [this] { emit filter_changed(); });
    for (const QString &line : kind_.lines(filter_))
        add_text(line);
}
