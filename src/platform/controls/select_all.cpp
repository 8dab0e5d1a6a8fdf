#include "platform/controls/select_all.h"

#include "platform/controls/handler.h"

#include <QHBoxLayout>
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
        on(label, &QToolButton::clicked, this, [this, select, all] {
            select(all);
            emit selected(all);
        });
        row->addWidget(label);
    };
    add(all_name, "*", "select all", true);
    add(none_name, "-*", "select none", false);
}
