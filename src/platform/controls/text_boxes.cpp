#include "platform/controls/text_boxes.h"

#include "platform/blanks.h"

#include <QApplication>
#include <QKeyEvent>
#include <QMenu>
#include <QMetaMethod>
#include <QMimeData>
#include <QRegularExpression>
#include <QStyleOptionFrame>

namespace {

// Of a box that takes no input. A shade between the field's colour and its text's: whatever the two are, the
// text stays legible.
QColor locked_background(const QPalette &palette)
{
    const QColor base = palette.color(QPalette::Base);
    const QColor text = palette.color(QPalette::Text);
    const auto mix = [](int a, int b) { return (a * 9 + b) / 10; };
    return {mix(base.red(), text.red()), mix(base.green(), text.green()), mix(base.blue(), text.blue())};
}

QString one_line(const QString &text)
{
    static const QRegularExpression breaks_at_the_ends("\\A(\\R|\\t)+|(\\R|\\t)+\\z");
    static const QRegularExpression break_within("\\R");
    return without_invisible_marks(text).remove(breaks_at_the_ends).replace(break_within, " ");
}

// Empty when the key is a command.
QString typed_text(const QKeyEvent &event)
{
    // Ctrl alone makes a command of the key; together with Alt it is AltGr, which types.
    const bool is_command = (event.modifiers() & ~Qt::ShiftModifier) == Qt::ControlModifier;
    const QString text = event.text();
    return is_command || text.isEmpty() || text[0].category() == QChar::Other_Control ? QString() : text;
}

// A document parts its lines by marks of its own.
QString outside_text(QString text)
{
    return text.replace(QChar::ParagraphSeparator, "\r\n").replace(QChar::LineSeparator, "\r\n");
}

bool is_by_tab(const QFocusEvent &event)
{
    return event.reason() == Qt::TabFocusReason || event.reason() == Qt::BacktabFocusReason;
}

// As when a tab is chosen: the cursor goes back to a box on its page.
bool is_by_program(const QFocusEvent &event)
{
    return event.reason() == Qt::OtherFocusReason;
}

} // namespace

QString TextField::what_fits(QString typed) const
{
    qsizetype room = most_characters_ - value().size() + selected_value().size();
    QString fitting;
    typed.replace("\r\n", "\n");
    for (const QChar character : std::as_const(typed)) {
        if (dropped_.contains(character) || (!taken_.isEmpty() && !taken_.contains(character)))
            continue;
        room -= character == '\n' ? 2 : 1;
        if (room < 0)
            break;
        fitting += character;
    }
    if (!fitting.isEmpty() && fitting.back().isHighSurrogate()) // half a character
        fitting.chop(1);
    return fitting;
}

void TextField::leave_out_what_does_not_fit(QInputMethodEvent &composed) const
{
    composed.setCommitString(what_fits(composed.commitString()), composed.replacementStart(),
                             composed.replacementLength());
}

TextBox::TextBox(const char *name, int most_characters, QWidget *parent, Holds holds)
    : QLineEdit(parent), TextField(most_characters), holds_(holds)
{
    setObjectName(name);
    setMaxLength(std::numeric_limits<int>::max()); // Qt's own limit would cut a stored value
    is_selected_by_click_ = holds == Holds::Value;
    connect(this, &QLineEdit::textEdited, this, [this] { is_selected_by_click_ = false; });
}

void TextBox::set_value(const QString &value)
{
    const bool is_typed_anew = holds_ == Holds::Value && hasSelectedText();
    setText(value);
    setCursorPosition(0);
    if (is_typed_anew)
        selectAll();
    is_selected_by_click_ = holds_ == Holds::Value;
}

void TextBox::select_refused(int position)
{
    if (holds_ != Holds::Text || echoMode() != Normal) // nobody corrects one character of dots
        return type_anew();
    setFocus();
    if (position >= 0)
        setSelection(position, 1);
}

void TextBox::initStyleOption(QStyleOptionFrame *option) const
{
    QLineEdit::initStyleOption(option);
    if (isReadOnly() || !isEnabled())
        option->palette.setColor(QPalette::Base, locked_background(palette()));
}

void TextBox::type_anew()
{
    setFocus();
    selectAll();
    is_selected_by_click_ = holds_ == Holds::Value;
}

QString TextBox::taken_as(const QString &typed) const
{
    return with_blanks(typed);
}

bool TextBox::has_own_enter() const
{
    return isSignalConnected(QMetaMethod::fromSignal(&TextBox::returnPressed));
}

void TextBox::keyPressEvent(QKeyEvent *event)
{
    if (event->matches(QKeySequence::Paste))
        return paste_from(QClipboard::Clipboard);
    const QString text = typed_text(*event), typed = taken_as(text);
    if (!typed.isEmpty() && what_fits(typed).isEmpty())
        return;
    if (typed != text) {
        QKeyEvent taken(event->type(), Qt::Key_unknown, Qt::NoModifier, typed);
        return QLineEdit::keyPressEvent(&taken);
    }
    if (holds_ == Holds::Score && typed == " " && selectedText() == this->text())
        end(false); // "6-4", later " 3-6"
    const bool enter = event->key() == Qt::Key_Return || event->key() == Qt::Key_Enter;
    if (enter && holds_ == Holds::Value)
        type_anew(); // it is taken: "4", Enter and "8" aren't 48
    QLineEdit::keyPressEvent(event);
    // Qt hands Enter on to the window even where the box has just acted on it.
    if (enter && has_own_enter())
        event->accept();
}

void TextBox::inputMethodEvent(QInputMethodEvent *event)
{
    event->setCommitString(taken_as(event->commitString()), event->replacementStart(),
                           event->replacementLength());
    leave_out_what_does_not_fit(*event);
    QLineEdit::inputMethodEvent(event);
}

void TextBox::focusInEvent(QFocusEvent *event)
{
    QLineEdit::focusInEvent(event);
    if (holds_ == Holds::Note && is_by_tab(*event))
        end(false);
    if (is_selected_by_click_ && is_by_program(*event))
        selectAll();
}

// After another window, such as a message, the director goes on where he was.
void TextBox::focusOutEvent(QFocusEvent *event)
{
    QLineEdit::focusOutEvent(event);
    if (event->reason() != Qt::PopupFocusReason && event->reason() != Qt::ActiveWindowFocusReason)
        is_selected_by_click_ |= holds_ == Holds::Value;
}

void TextBox::mouseDoubleClickEvent(QMouseEvent *event)
{
    QLineEdit::mouseDoubleClickEvent(event);
    if (holds_ == Holds::Value) { // "12.5" isn't two words
        selectAll();
        is_selected_by_click_ = true; // also when the button is released
    }
}

// The middle button pastes what is selected anywhere on the screen.
void TextBox::mouseReleaseEvent(QMouseEvent *event)
{
    if (event->button() != Qt::MiddleButton) {
        QLineEdit::mouseReleaseEvent(event);
        const QPointF way = event->globalPosition() - event->point(0).globalPressPosition();
        const bool is_drag = way.manhattanLength() >= QApplication::startDragDistance(); // no hand is still
        if (event->button() == Qt::LeftButton && !is_drag && std::exchange(is_selected_by_click_, false))
            selectAll();
        return;
    }
    deselect();
    paste_from(QClipboard::Selection);
}

void TextBox::contextMenuEvent(QContextMenuEvent *event)
{
    QMenu *menu = createStandardContextMenu();
    menu->setAttribute(Qt::WA_DeleteOnClose);
    for (QAction *action : menu->actions())
        if (action->text().startsWith(QLineEdit::tr("&Paste"))) {
            disconnect(action, &QAction::triggered, this, nullptr); // from Qt's own paste()
            connect(action, &QAction::triggered, this, [this] { paste_from(QClipboard::Clipboard); });
        }
    menu->popup(event->globalPos());
}

void TextBox::dropEvent(QDropEvent *event)
{
    deselect(); // what is dropped doesn't replace it
    QMimeData fitting;
    fitting.setText(what_fits(taken_from(event->mimeData()->text())));
    if (fitting.text().isEmpty())
        return event->ignore(); // so that it isn't moved out of where it was
    QDropEvent drop(event->position(), event->possibleActions(), &fitting, event->buttons(),
                    event->modifiers());
    drop.setDropAction(event->dropAction());
    QLineEdit::dropEvent(&drop);
    event->setDropAction(drop.dropAction());
    event->setAccepted(drop.isAccepted());
}

void TextBox::paste_from(QClipboard::Mode source)
{
    const QString text = what_fits(taken_from(QApplication::clipboard()->text(source)));
    if (isReadOnly() || text.isEmpty())
        return;
    end_undo_step();
    insert(text);
    end_undo_step();
}

QString TextBox::taken_from(const QString &pasted) const
{
    return taken_as(one_line(pasted));
}

// What is pasted is taken back by itself. Qt begins a new step where the cursor has moved.
void TextBox::end_undo_step()
{
    if (hasSelectedText()) // replacing it is a step anyway
        return;
    const int here = cursorPosition();
    setCursorPosition(here == 0 ? 1 : 0);
    setCursorPosition(here);
}

TextArea::TextArea(const char *name, int most_characters, QWidget *parent)
    : QPlainTextEdit(parent), TextField(most_characters)
{
    setObjectName(name);
    setTabChangesFocus(true);
    connect(this, &QPlainTextEdit::textChanged, this, [this] { is_selected_by_click_ = false; });
}

// Not toPlainText(), which turns blanks that don't break into ordinary ones.
QString TextArea::value() const
{
    return outside_text(document()->toRawText());
}

QString TextArea::selected_value() const
{
    return outside_text(textCursor().selectedText());
}

void TextArea::set_value(const QString &value)
{
    setPlainText(value);
}

void TextArea::select_refused(int position)
{
    setFocus();
    if (position < 0)
        return;
    // Inside, a line break is one character.
    position -= value().left(position).count('\r');
    QTextCursor cursor = textCursor();
    cursor.setPosition(position);
    cursor.movePosition(QTextCursor::NextCharacter, QTextCursor::KeepAnchor);
    setTextCursor(cursor);
}

void TextArea::focusInEvent(QFocusEvent *event)
{
    QPlainTextEdit::focusInEvent(event);
    if (is_selected_by_click_ && (is_by_tab(*event) || is_by_program(*event)))
        selectAll();
}

void TextArea::mouseReleaseEvent(QMouseEvent *event)
{
    QPlainTextEdit::mouseReleaseEvent(event);
    const bool is_click = event->button() == Qt::LeftButton && !textCursor().hasSelection(); // not dragged
    if (is_click && std::exchange(is_selected_by_click_, false))
        selectAll();
}

void TextArea::keyPressEvent(QKeyEvent *event)
{
    const bool breaks_line = event->key() == Qt::Key_Return || event->key() == Qt::Key_Enter;
    const QString typed = breaks_line ? "\n" : typed_text(*event);
    if (typed.isEmpty() || !what_fits(typed).isEmpty())
        QPlainTextEdit::keyPressEvent(event);
}

void TextArea::inputMethodEvent(QInputMethodEvent *event)
{
    leave_out_what_does_not_fit(*event);
    QPlainTextEdit::inputMethodEvent(event);
}

void TextArea::insertFromMimeData(const QMimeData *source)
{
    QMimeData fitting;
    fitting.setText(what_fits(source->text()));
    if (!fitting.text().isEmpty()) // it would still delete the selection
        QPlainTextEdit::insertFromMimeData(&fitting);
}

void TextArea::changeEvent(QEvent *event)
{
    QPlainTextEdit::changeEvent(event);
    if (event->type() != QEvent::ReadOnlyChange && event->type() != QEvent::PaletteChange)
        return;
    QPalette colours;
    if (isReadOnly())
        colours.setColor(QPalette::Base, locked_background(palette()));
    viewport()->setPalette(colours);
}

void type_next_record(TextBox &first)
{
    first.type_anew();
    for (TextBox *box : first.window()->findChildren<TextBox *>())
        box->select_by_next_click();
    for (TextArea *area : first.window()->findChildren<TextArea *>())
        area->select_by_next_click();
}
