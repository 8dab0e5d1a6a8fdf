// A label that is a switch: it has a state, shows it by its colour, and a click turns it over.
#pragma once

#include <QLabel>

class Switch : public QLabel {
    Q_OBJECT

public:
    // What "on" and "off" look like: a light yellow on the window's background, white on the button face, or
    // a full yellow for the winner of a match.
    enum class Look { Flag, Filter, Winner };

    Switch(const char *name, const QString &caption, Look look, QWidget *parent = nullptr);

    bool is_on() const { return on_; }
    void set_on(bool on); // quietly

signals:
    void switched(bool on); // by the user

protected:
    void mousePressEvent(QMouseEvent *event) override;
    void mouseDoubleClickEvent(QMouseEvent *event) override;
    void keyPressEvent(QKeyEvent *event) override;
    void paintEvent(QPaintEvent *event) override;

private:
    void turn_over();
    void show_state();
    Look look_;
    bool on_ = false;
};
