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

protected:
    virtual QString selected_value() const = 0;
    QString what_fits(QString typed) const; // in place of the selection
    void leave_out_what_does_not_fit(QInputMethodEvent &composed) const;

private:
    int most_characters_;
    QString dropped_, taken_;
};

// How a box is typed in. Of a text, one character is at fault, and a click sets the cursor. A name that was
// refused is typed anew. So is a value (a number, an amount, an id or a score), which the first click
// selects.
enum class Holds { Text, Name, Value };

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
    void type_anew(); // takes the focus; the next text typed takes the place of this one
    void select_by_first_click() { is_selected_by_click_ = is_click_first_ = true; }
    void continue_by_first_click(bool on) { is_continued_ = on; } // it sets the cursor to the end
    void click_first();         // takes the focus as that click does, which the box itself has not seen
    bool has_own_enter() const; // else it presses the window's main button

protected:
    QString selected_value() const override { return selectedText(); }
    void keyPressEvent(QKeyEvent *event) override;
    void inputMethodEvent(QInputMethodEvent *event) override;
    void focusOutEvent(QFocusEvent *event) override;
    void mousePressEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void contextMenuEvent(QContextMenuEvent *event) override;
    void dropEvent(QDropEvent *event) override;
    void initStyleOption(QStyleOptionFrame *option) const override;
    virtual QString taken_as(const QString &typed) const; // what is typed or pasted, as the box stores it

private:
    void begin_typing(); // takes the focus, and selects or continues the text as the first click does
    bool is_all_selected() const;
    void paste_from(QClipboard::Mode source);
    QString taken_from(const QString &pasted) const;
    void end_undo_step();

    const Holds holds_;
    bool is_selected_by_click_;
    bool is_click_first_; // the next one is
    bool is_continued_ = false;
};

class TextArea : public QPlainTextEdit, public TextField {
    Q_OBJECT

public:
    explicit TextArea(const char *name, int most_characters = 60000, QWidget *parent = nullptr);

    QString value() const override;
    void set_value(const QString &value) override;
    void select_refused(int position) override;
    QWidget *widget() override { return this; }
    void select_by_tab() { is_selected_by_tab_ = true; } // as a line is; a click sets the cursor

protected:
    QString selected_value() const override;
    void focusInEvent(QFocusEvent *event) override;
    void keyPressEvent(QKeyEvent *event) override;
    void inputMethodEvent(QInputMethodEvent *event) override;
    void insertFromMimeData(const QMimeData *source) override;
    void changeEvent(QEvent *event) override;

private:
    bool is_selected_by_tab_ = false;
};

// For windows that add one record after the other, where the next one's texts take the place of the last
// one's: the first click selects the text of each one-line box, and Tab that of any box.
void select_by_first_click(QWidget &window);
