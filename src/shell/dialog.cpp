#include "shell/dialog.h"

#include "core/colours.h"

#include <QBoxLayout>
#include <QKeyEvent>
#include <QPushButton>

Dialog::Dialog(const char *name, const QString &caption, QWidget *parent) : QDialog(parent)
{
    setObjectName(name);
    setWindowTitle(caption);
}

int Dialog::exec()
{
    apply_form_colors(this);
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
    if (!press_button_with_focus(this, event))
        QDialog::keyPressEvent(event);
}

bool press_button_with_focus(QWidget *window, const QKeyEvent *event)
{
    const bool enter = event->key() == Qt::Key_Return || event->key() == Qt::Key_Enter;
    auto *button = qobject_cast<QPushButton *>(window->focusWidget());
    if (!enter || !button)
        return false;
    button->click();
    return true;
}
