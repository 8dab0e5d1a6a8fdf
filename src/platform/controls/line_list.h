// A list of text lines with columns at tab stops and an id behind each line. Tens of thousands of lines fill
// and scroll without delay. In a list of several selected lines the current line is something else than the
// selected ones.
#pragma once

#include "platform/line.h"

#include <QListView>
#include <memory>
#include <vector>

class LineList : public QListView {
    Q_OBJECT

public:
    enum class Selection { Single, Multiple };

    explicit LineList(const char *name, QWidget *parent = nullptr, Selection selection = Selection::Single);
    ~LineList() override;

    // In dialog units, a quarter of the average character width each. None: a stop every 32 units.
    void set_tab_stops(const std::vector<int> &stops);
    const std::vector<int> &tab_stops() const;
    int x_of_stop(int dialog_units) const; // from the list's left edge, as it is scrolled now

    // Typed letters choose the next line that begins with them, else one with a column that does. With a
    // column given here, they are looked for in it alone.
    void set_searched_column(int column);

    // Filling announces no click. A single selection is then empty, without a current line; in a multiple
    // selection the first line is current and none is selected.
    void set_lines(std::vector<Line> lines);
    void set_texts(const QStringList &texts); // lines without a record behind them
    // Filling it again. The selected lines, the current one and the topmost one in view stay so, known by
    // their ids. Quietly.
    void reload(std::vector<Line> lines);
    void clear();
    void disable_line(int line); // until the list is filled again
    void add_line(const Line &line);
    void insert_line(int at, const Line &line);
    void replace_line(int at, const Line &line); // selection and scrolling stay
    void remove_line(int at);                    // no click, and no other line gets selected

    int count() const;
    const std::vector<Line> &lines() const;
    const QString &text(int line) const;
    qint64 id(int line) const;
    QStringList texts() const;
    int line_of(qint64 id) const;            // -1: none
    int line_of_text(const QString &) const; // exactly this text; -1: none

    int current() const;       // -1: none. In a single selection: the selected line
    qint64 current_id() const; // 0: none
    bool is_selected(int line) const;
    std::vector<int> selected() const; // ascending
    std::vector<qint64> selected_ids() const;
    int first_selected() const; // -1: none
    // While line_clicked tells of a key: it may only pass over the line on the way to another.
    bool is_moved_by_key() const { return is_moved_by_key_; }

    // As the user's click: the line is selected, current and scrolled to, and line_clicked follows; also when
    // it was chosen already.
    void choose(int line);
    // The same without a click. -1 leaves no line selected.
    void select_quietly(int line);
    void set_selected(int line, bool selected);      // one line of a multiple selection, quietly
    void select_ids(const std::vector<qint64> &ids); // these alone, however many; quietly
    void select_all(bool selected);                  // the labels "*" and "-*"; quietly

signals:
    void line_clicked(int line); // mouse, keyboard and code alike
    void line_double_clicked(int line);
    void double_clicked_anywhere(); // on a line or beneath them
    void right_clicked();           // or the menu key
    void nothing_found();           // no line has what was typed; the one chosen before still is

protected:
    QItemSelectionModel::SelectionFlags selectionCommand(const QModelIndex &index,
                                                         const QEvent *event) const override;
    void mousePressEvent(QMouseEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void mouseDoubleClickEvent(QMouseEvent *event) override;
    void contextMenuEvent(QContextMenuEvent *event) override;
    bool event(QEvent *event) override;
    void keyboardSearch(const QString &letter) override;
    void keyPressEvent(QKeyEvent *event) override;
    void changeEvent(QEvent *event) override;

private:
    class Model;
    class Delegate;
    std::unique_ptr<Model> model_;
    std::unique_ptr<Delegate> delegate_;
    bool is_pressed_ = false; // on a line, by the left button
    bool is_moved_by_key_ = false;

    void make_current(int line); // of a multiple selection
};
