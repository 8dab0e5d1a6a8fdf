#include "platform/message_box.h"

#include "platform/clock.h"
#include "platform/controls/busy_pointer.h"

#include <QAbstractButton>
#include <QApplication>
#include <QGridLayout>
#include <QKeyEvent>
#include <algorithm>

namespace {

// Right after another window has closed none is active yet, and a box that belongs to none can open beneath
// the others.
QWidget *window_in_front()
{
    for (QWidget *window : {QApplication::activeModalWidget(), QApplication::activeWindow()})
        if (window)
            return window;
    for (QWidget *window : QApplication::topLevelWidgets())
        if (window->isVisible() && window->windowType() == Qt::Window)
            return window;
    return nullptr;
}

// The desktop draws the title in a font of its own, beside its buttons.
void make_room_for_title(QMessageBox &box)
{
    auto *grid = static_cast<QGridLayout *>(box.layout());
    const int width = box.fontMetrics().horizontalAdvance(box.windowTitle()) * 5 / 4 + 100;
    grid->addItem(new QSpacerItem(width, 0), grid->rowCount(), 0, 1, grid->columnCount());
}

// Also one that goes on to another answer, or copies the text.
bool answers(const QKeyEvent &key)
{
    const QWidget *box = QApplication::activeModalWidget();
    if (!box)
        return false;
    const auto buttons = box->findChildren<QAbstractButton *>();
    switch (key.key()) {
    case Qt::Key_Return:
    case Qt::Key_Enter:
    case Qt::Key_Escape:
    case Qt::Key_Space:
        return true;
    case Qt::Key_Tab:
    case Qt::Key_Backtab:
    case Qt::Key_Left:
    case Qt::Key_Right:
        return buttons.size() > 1;
    default:
        return key.matches(QKeySequence::Copy) || std::ranges::any_of(buttons, [&](QAbstractButton *button) {
                   const QKeySequence letter = QKeySequence::mnemonic(button->text());
                   return !letter.isEmpty() && letter[0].key() == key.key();
               });
    }
}

// A box can open while the director types on without looking. Until the keys have rested, and one comes that
// answers, they are meant for what lies beneath. Who presses the same key again and again means the box.
class RestBeforeKeys : public QObject {
public:
    RestBeforeKeys() { qApp->installEventFilter(this); }

protected:
    bool eventFilter(QObject *, QEvent *event) override
    {
        if (is_answered_)
            return false;
        switch (event->type()) {
        case QEvent::WindowActivate: // keys pressed until then went to the window beneath
            first_ = last_ = now();
            return false;
        case QEvent::MouseButtonPress: // the director looks up: the name of a file may be typed next
            is_answered_ = true;
            return false;
        case QEvent::ShortcutOverride: // comes before the press; accepted, it is no shortcut
        case QEvent::KeyPress:
            break;
        default:
            return false;
        }
        const auto &key = *static_cast<QKeyEvent *>(event);
        if (key.key() >= Qt::Key_Shift && key.key() <= Qt::Key_Alt) // they only begin a key
            return false;
        // The first repetition of a key held down can come late.
        const bool is_pressed_again = !key.isAutoRepeat() && key.key() == key_;
        const QDateTime &rests_since = is_pressed_again ? first_ : last_;
        is_answered_ = !key.isAutoRepeat() && rests_since.msecsTo(now()) >= 500 && answers(key);
        if (is_answered_)
            return false;
        last_ = now();
        if (!is_pressed_again)
            first_ = last_;
        key_ = key.key();
        event->accept();
        return true;
    }

private:
    int key_ = 0;
    QDateTime first_ = now(), last_ = first_; // press of this key
    bool is_answered_ = false;
};

} // namespace

QMessageBox::StandardButton MessageBox::show(QMessageBox::Icon icon, const QString &title,
                                             const QString &text, QMessageBox::StandardButtons buttons,
                                             QMessageBox::StandardButton start)
{
    QMessageBox box(icon, title, text, buttons, window_in_front());
    box.setDefaultButton(start);
    box.setTextFormat(Qt::PlainText);
    make_room_for_title(box);
    return static_cast<QMessageBox::StandardButton>(box.exec());
}

void MessageBox::beep()
{
    QApplication::beep();
}

namespace {

QMessageBox::StandardButton show(QMessageBox::Icon icon, const QString &title, const QString &text,
                                 QMessageBox::StandardButtons buttons, QMessageBox::StandardButton start)
{
    const NormalPointer pointer;
    return Replaceable<MessageBox>::get().show(icon, title.isEmpty() ? "Vellomark" : title, text, buttons,
                                               start);
}

} // namespace

void show_message(const QString &text, const QString &title)
{
    const RestBeforeKeys rest;
    show(QMessageBox::NoIcon, title, text, QMessageBox::Ok, QMessageBox::Ok);
}

void show_done(const QString &text)
{
    show(QMessageBox::NoIcon, {}, text, QMessageBox::Ok, QMessageBox::Ok);
}

QMessageBox::StandardButton ask(const QString &text, const QString &title, Question kind,
                                QMessageBox::Icon icon, Start start)
{
    auto buttons = QMessageBox::Yes | QMessageBox::No;
    if (kind == Question::YesNoCancel)
        buttons |= QMessageBox::Cancel;
    const RestBeforeKeys rest;
    return show(icon, title, text, buttons, start == Start::Yes ? QMessageBox::Yes : QMessageBox::No);
}

QMessageBox::StandardButton ask(const QString &text, const QString &title, Start start)
{
    return ask(text, title, Question::YesNo, QMessageBox::Question, start);
}

bool confirm(const QString &text, const QString &title, Start start)
{
    return ask(text, title, Question::YesNoCancel, QMessageBox::Critical, start) == QMessageBox::Yes;
}

void rest_before_keys(const std::function<void()> &show)
{
    const RestBeforeKeys rest;
    show();
}

void beep()
{
    Replaceable<MessageBox>::get().beep();
}
