#include "shell/dialog.h"

#include "core/colours.h"

#include <QBoxLayout>
#include <QKeyEvent>
#include <QPushButton>

Dialog::Dialog(const char *name, const QString &caption, QWidget *parent) : Guarded(parent)
{
    setObjectName(name);
    setWindowTitle(caption);
}

void Dialog::take_colours()
{
    if (!std::exchange(has_colours_, true))
        apply_form_colors(this);
}

int Dialog::exec()
{
    take_colours();
    return QDialog::exec();
}

void Dialog::lay_out(QLayout *content, const QList<QWidget *> &buttons)
{
    auto *row = new QHBoxLayout;
    row->addStretch();
    for (QWidget *button : buttons)
        row->addWidget(button);
    auto *all = new QVBoxLayout(this);
    all->addLayout(content);
    all->addLayout(row);
}

void Dialog::keyPressEvent(QKeyEvent *event)
{
    if (!press_button_by_enter(this, event))
        QDialog::keyPressEvent(event);
}

static QPushButton *button_for_enter(QWidget *window)
{
    if (auto *button = qobject_cast<QPushButton *>(window->focusWidget()))
        return button;
    for (QPushButton *button : window->findChildren<QPushButton *>())
        if (button->isDefault() && button->isVisible())
            return button;
    return nullptr;
}

bool press_button_by_enter(QWidget *window, const QKeyEvent *event)
{
    const bool enter = event->key() == Qt::Key_Return || event->key() == Qt::Key_Enter;
    QPushButton *button = enter ? button_for_enter(window) : nullptr;
    if (!button)
        return false;
    button->click();
    return true;
}
