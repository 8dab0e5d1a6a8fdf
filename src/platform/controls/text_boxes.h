// Text boxes of one and of several lines. What they refuse holds for typing and pasting alone: a stored value
// is shown whole, however long it is.
#pragma once

#include <QClipboard>
#include <QLineEdit>
#include <QPlainTextEdit>

// What the shared checks need of either box, and what may be typed into it.
class TextField {
public:
    explicit TextField(int most_characters) : most_characters_(most_characters) {}
    virtual ~TextField() = default;

    virtual QString value() const = 0; // line breaks are CR LF
    virtual void set_value(const QString &value) = 0;
    // Where a check refused it; takes the focus. The character at fault, -1: the text as a whole.
    virtual void select_refused(int position) = 0;
    virtual QWidget *widget() = 0;

    // Typing and pasting leave these characters out, or all but these.
    void drop(const QString &characters) { dropped_ = characters; }
    void take_only(const QString &characters) { taken_ = characters; }

    // Or by Tab, or when its page is shown, unless something is typed before.
    void select_by_next_click() { is_selected_by_click_ = true; }

protected:
    virtual QString selected_value() const = 0;
    QString what_fits(QString typed) const; // in place of the selection
    void leave_out_what_does_not_fit(QInputMethodEvent &composed) const;

    bool is_selected_by_click_ = false;

private:
    int most_characters_;
    QString dropped_, taken_;
};

// How a box is typed in. Of a text, one character is at fault; anything else that was refused is typed anew.
// A click sets the cursor, but a value (a number, an amount or an id) is selected by the first one, by a
// double click and by Enter. Tab selects all, but leads behind a note. A blank typed over a selected score
// goes on behind it.
enum class Holds { Text, Note, Name, Score, Value };

// A pasted text becomes one line: TABs and line breaks at its ends fall away, others become blanks, as do all
// control characters. So does each other kind of space, typed or pasted: "Ann Lee" with one at its end would
// be a second player.
class TextBox : public QLineEdit, public TextField {
    Q_OBJECT

public:
    explicit TextBox(const char *name, int most_characters = 32767, QWidget *parent = nullptr,
                     Holds holds = Holds::Text);

    QString value() const override { return text(); }
    void set_value(const QString &value) override; // of a long text the beginning is seen
    void select_refused(int position) override;
    QWidget *widget() override { return this; }
    void type_anew();           // takes the focus; the next text typed takes the place of this one
    bool has_own_enter() const; // else it presses the window's main button

protected:
    QString selected_value() const override { return selectedText(); }
    void keyPressEvent(QKeyEvent *event) override;
    void inputMethodEvent(QInputMethodEvent *event) override;
    void focusInEvent(QFocusEvent *event) override;
    void focusOutEvent(QFocusEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void mouseDoubleClickEvent(QMouseEvent *event) override;
    void contextMenuEvent(QContextMenuEvent *event) override;
    void dropEvent(QDropEvent *event) override;
    void initStyleOption(QStyleOptionFrame *option) const override;
    virtual QString taken_as(const QString &typed) const; // what is typed or pasted, as the box stores it

private:
    void paste_from(QClipboard::Mode source);
    QString taken_from(const QString &pasted) const;
    void end_undo_step();

    const Holds holds_;
};

class TextArea : public QPlainTextEdit, public TextField {
    Q_OBJECT

public:
    explicit TextArea(const char *name, int most_characters = 60000, QWidget *parent = nullptr);

    QString value() const override;
    void set_value(const QString &value) override;
    void select_refused(int position) override;
    QWidget *widget() override { return this; }

protected:
    QString selected_value() const override;
    void focusInEvent(QFocusEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void keyPressEvent(QKeyEvent *event) override;
    void inputMethodEvent(QInputMethodEvent *event) override;
    void insertFromMimeData(const QMimeData *source) override;
    void changeEvent(QEvent *event) override;
};

// In a window that adds one record after the other: the next one's texts take the place of those just added,
// from this box on.
void type_next_record(TextBox &first);
