// Text boxes of one and of several lines. A maximum length holds for typing and pasting alone: a stored value
// is shown whole, however long it is.
#pragma once

#include <QLineEdit>
#include <QPlainTextEdit>

// What the shared checks need of either box.
class TextField {
public:
    virtual ~TextField() = default;
    virtual QString value() const = 0; // line breaks are CR LF
    virtual void set_value(const QString &value) = 0;
    virtual void select_character(int position) = 0; // the one at fault; takes the focus
    virtual QWidget *widget() = 0;
};

class TextBox : public QLineEdit, public TextField {
    Q_OBJECT

public:
    explicit TextBox(const char *name, int most_characters = 32767, QWidget *parent = nullptr);

    QString value() const override { return text(); }
    void set_value(const QString &value) override;
    void setText(const QString &text) { set_value(text); } // QLineEdit's own would cut
    void select_character(int position) override;
    QWidget *widget() override { return this; }

protected:
    void keyPressEvent(QKeyEvent *event) override;
    void initStyleOption(QStyleOptionFrame *option) const override;

private:
    class Limit;
    Limit *limit_;
};

class TextArea : public QPlainTextEdit, public TextField {
    Q_OBJECT

public:
    explicit TextArea(const char *name, int most_characters = 60000, QWidget *parent = nullptr);

    QString value() const override;
    void set_value(const QString &value) override;
    void select_character(int position) override;
    QWidget *widget() override { return this; }

protected:
    void keyPressEvent(QKeyEvent *event) override;
    void inputMethodEvent(QInputMethodEvent *event) override;
    void insertFromMimeData(const QMimeData *source) override;
    void changeEvent(QEvent *event) override;

private:
    QString what_fits(QString text) const;
    int most_characters_;
};
