#include "platform/controls/text_boxes.h"

#include <QKeyEvent>
#include <QMetaMethod>
#include <QMimeData>
#include <QStyleOptionFrame>
#include <QValidator>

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

bool is_left_of(const QString &rest, const QString &whole) // by leaving characters out
{
    qsizetype found = 0;
    for (const QChar character : whole)
        if (found < rest.size() && rest[found] == character)
            ++found;
    return found == rest.size();
}

} // namespace

// Qt's own maximum length cuts whatever is loaded. So for a stored value that is too long it is raised to the
// value's length, and until the text fits, characters can only be left out.
class TextBox::Limit : public QValidator {
public:
    Limit(int most, QObject *parent) : QValidator(parent), most_characters(most) {}

    State validate(QString &text, int &cursor) const override
    {
        while (text.size() > most_characters && cursor > 0 && !is_left_of(text, stored))
            text.remove(--cursor, 1);
        return Acceptable;
    }

    const int most_characters;
    QString stored;
};

TextBox::TextBox(const char *name, int most_characters, QWidget *parent)
    : QLineEdit(parent), limit_(new Limit(most_characters, this))
{
    setObjectName(name);
    setMaxLength(most_characters);
    setValidator(limit_);
}

void TextBox::set_value(const QString &value)
{
    const int needed = std::max<int>(limit_->most_characters, value.size());
    setMaxLength(std::max<int>(needed, text().size())); // the old text isn't cut on its way out
    limit_->stored = value;
    QLineEdit::setText(value);
    setMaxLength(needed);
}

void TextBox::select_character(int position)
{
    setFocus();
    setSelection(position, 1);
}

// Qt hands Enter on to the window even where the box has just acted on it.
void TextBox::keyPressEvent(QKeyEvent *event)
{
    const bool enter = event->key() == Qt::Key_Return || event->key() == Qt::Key_Enter;
    QLineEdit::keyPressEvent(event);
    if (enter && isSignalConnected(QMetaMethod::fromSignal(&TextBox::returnPressed)))
        event->accept();
}

void TextBox::initStyleOption(QStyleOptionFrame *option) const
{
    QLineEdit::initStyleOption(option);
    if (isReadOnly() || !isEnabled())
        option->palette.setColor(QPalette::Base, locked_background(palette()));
}

namespace {

QString with_crlf(QString text)
{
    return text.replace(QChar::ParagraphSeparator, "\r\n").replace(QChar::LineSeparator, "\r\n");
}

} // namespace

TextArea::TextArea(const char *name, int most_characters, QWidget *parent)
    : QPlainTextEdit(parent), most_characters_(most_characters)
{
    setObjectName(name);
    setTabChangesFocus(true);
}

// Not toPlainText(), which turns blanks that don't break into ordinary ones.
QString TextArea::value() const
{
    return with_crlf(document()->toRawText());
}

void TextArea::set_value(const QString &value)
{
    setPlainText(value);
}

void TextArea::select_character(int position)
{
    // Inside, a line break is one character.
    position -= value().left(position).count('\r');
    QTextCursor cursor = textCursor();
    cursor.setPosition(position);
    cursor.movePosition(QTextCursor::NextCharacter, QTextCursor::KeepAnchor);
    setTextCursor(cursor);
    setFocus();
}

// The beginning of a text that is about to replace the selection.
QString TextArea::what_fits(QString text) const
{
    text.replace("\r\n", "\n");
    qsizetype room = most_characters_ - value().size() + with_crlf(textCursor().selectedText()).size();
    QString fitting;
    for (const QChar character : std::as_const(text)) {
        room -= character == '\n' ? 2 : 1;
        if (room < 0)
            break;
        fitting += character;
    }
    return fitting;
}

void TextArea::keyPressEvent(QKeyEvent *event)
{
    const bool breaks_line = event->key() == Qt::Key_Return || event->key() == Qt::Key_Enter;
    const QString typed = breaks_line ? "\n" : event->text();
    // Ctrl alone makes a command of the key; together with Alt it is AltGr, which types.
    const bool is_command = (event->modifiers() & ~Qt::ShiftModifier) == Qt::ControlModifier;
    const bool types = breaks_line || (!is_command && !typed.isEmpty() && typed[0].isPrint());
    if (types && what_fits(typed).isEmpty())
        return;
    QPlainTextEdit::keyPressEvent(event);
}

void TextArea::inputMethodEvent(QInputMethodEvent *event)
{
    QInputMethodEvent fitting(event->preeditString(), event->attributes());
    fitting.setCommitString(what_fits(event->commitString()), event->replacementStart(),
                            event->replacementLength());
    QPlainTextEdit::inputMethodEvent(&fitting);
}

void TextArea::insertFromMimeData(const QMimeData *source)
{
    QMimeData fitting;
    fitting.setText(what_fits(source->text()));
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
