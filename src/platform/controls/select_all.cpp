/*
 * Two flat buttons hand true or false to a function that selects, and the widget then signals the
 * same value. Apart from them, a list is filled anew, and what was unselected is found again by
 * its key.
 */
#include "platform/controls/select_all.h"

#include "platform/controls/handler.h"

#include <QHBoxLayout>
#include <QSet>
#include <QToolButton>

SelectAll::SelectAll(LineList *list, QWidget *parent, const char *all_name, const char *none_name)
    : SelectAll([list](bool all) { list->select_all(all); }, parent, all_name, none_name)
{
}

SelectAll::SelectAll(const std::function<void(bool)> &select, QWidget *parent, const char *all_name,
                     const char *none_name)
    : QWidget(parent)
{
    auto *row = new QHBoxLayout(this);
    row->setContentsMargins({});
    row->setSpacing(0);
    const auto add = [&](const char *name, const QString &caption, const QString &tip, bool all) {
        auto *label = new QToolButton(this);
        label->setObjectName(name);
        label->setText(caption);
        label->setToolTip(tip);
        label->setAutoRaise(true);
        // Copies `select` and `all`, as a click comes after the constructor's arguments are gone.
        on(label, &QToolButton::clicked, this, [this, select, all] {
            select(all);
            emit selected(all);
        });
        row->addWidget(label);
    };
    add(all_name, "*", "select all", true);
    add(none_name, "-*", "select none", false);
}

void refill_selected(LineList &list, std::vector<Line> lines,
                     const std::function<QString(const Line &line)> &key)
{
    // Notes the unselected keys, not the selected ones, so that a new line comes selected: A and B
    // with B off, refilled with B and C, gives B off and C on. This must run before set_lines()
    // replaces the lines.
    QSet<QString> left_out;
    for (int line = 0; line < list.count(); ++line)
        if (!list.is_selected(line))
            left_out.insert(key(list.lines()[line]));
    list.set_lines(std::move(lines));
    list.select_all(true);
    for (int line = 0; line < list.count(); ++line)
        if (left_out.contains(key(list.lines()[line])))
            list.set_selected(line, false);
}
