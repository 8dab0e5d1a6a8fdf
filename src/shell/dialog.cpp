/*
 * Gives modal windows a scrolling pane for their content, fits them to the screen just before they
 * run, and guards unsaved work. Closing by Escape or the title bar ends in reject, which asks
 * through may_leave_work; a subclass takes part by overriding has_unsaved_work and save_work. The
 * layout is made before exec, which fits the pane only if there is one.
 */
#include "shell/dialog.h"

#include "core/colours.h"
#include "platform/controls/line_list.h"
#include "platform/controls/scroll_pane.h"
#include "platform/controls/tab_order.h"
#include "shell/save_changes.h"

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
    // The exchange returns the old flag while setting it, so exec's own call does nothing when a
    // caller has already taken the colours.
    if (!std::exchange(has_colours_, true))
        apply_form_colors(this);
}

int Dialog::exec()
{
    take_colours();
    if (pane_)
        pane_->fit_to_screen();
    // Set by an explicit resize; other windows get their size from the layout.
    if (testAttribute(Qt::WA_Resized))
        resize(size().boundedTo(largest_size(this)));
    set_tab_order(this);
    return QDialog::exec();
}

void Dialog::lay_out(QLayout *content, const QList<QWidget *> &buttons)
{
    QWidget *focus = focusWidget(); // forgotten on the way into the pane
    auto *shown = new QWidget;
    shown->setLayout(content);
    content->setContentsMargins({});
    pane_ = new ScrollPane(shown);
    auto *row = new QHBoxLayout;
    row->addStretch();
    for (QWidget *button : buttons)
        row->addWidget(button);
    auto *all = new QVBoxLayout(this);
    all->addWidget(pane_);
    all->addLayout(row);
    if (focus)
        focus->setFocus();
}

void Dialog::keyPressEvent(QKeyEvent *event)
{
    if (!press_button_by_enter(this, event))
        QDialog::keyPressEvent(event);
}

void Dialog::reject()
{
    if (may_leave_work())
        QDialog::reject();
}

bool Dialog::may_leave_work()
{
    if (!has_unsaved_work())
        return true;
    const auto answer = ask_to_save_changes();
    // Yes leaves only if the saving succeeds, No drops the work, and another answer stays.
    return answer == QMessageBox::Yes ? save_work() : answer == QMessageBox::No;
}

bool Dialog::may_show_chosen(LineList &lines, qint64 shown)
{
    if (!has_unsaved_work())
        return true;
    // The click has already moved the choice. With record 7 shown and 9 clicked, 7 is marked
    // during the question, and 9 again only after consent.
    const qint64 chosen = lines.current_id();
    lines.select_quietly(lines.line_of(shown)); // the question is about this one
    if (!may_leave_work())
        return false;
    lines.select_quietly(lines.line_of(chosen));
    return true;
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
    if (!event->isAutoRepeat()) // a key held down doesn't save again and again
        button->click();
    // A repeat counts as handled too, so it doesn't reach Qt's own Enter handling.
    return true;
}
