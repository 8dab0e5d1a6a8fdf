#include "shell/dialog.h"

#include "core/colours.h"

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

void Dialog::keyPressEvent(QKeyEvent *event)
{
    const bool enter = event->key() == Qt::Key_Return || event->key() == Qt::Key_Enter;
    if (auto *button = qobject_cast<QPushButton *>(focusWidget()); enter && button)
        return button->click();
    QDialog::keyPressEvent(event);
}
