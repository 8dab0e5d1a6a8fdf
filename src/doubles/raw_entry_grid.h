// The raw entries of a doubles event as a grid: a mark, the entrant and the partner of each. Colours tell who
// is male or female, free, picked or taken.
#pragma once

#include "doubles/raw_entries.h"
#include "platform/controls/guarded.h"

QColor sex_colour(const RawPlayer &player);

class RawEntryGrid : public Guarded<QWidget> {
    Q_OBJECT

public:
    struct Name {
        int row = -1;
        int player = 0; // 0 the entrant, 1 the partner
        bool operator==(const Name &) const = default;
    };

    explicit RawEntryGrid(QWidget *parent = nullptr);

    void show_entries(std::vector<RawEntry> entries);
    const std::vector<RawEntry> &entries() const { return entries_; }

    void mark_all(); // but for those with somebody taken or picked
    void unmark(const std::function<bool(const RawEntry &)> &which);
    std::vector<qint64> marked() const;

    const RawPlayer &player(const Name &name) const;
    void set_state(const Name &name, RawPlayer::State state);
    void take(const QString &name); // wherever it stands

    void show_as_found(int row); // this one alone; -1: none
    QRect row_area(int row) const;

signals:
    void name_clicked(const RawEntryGrid::Name &name);
    void name_right_clicked(const RawEntryGrid::Name &name);

protected:
    bool handle_event(QEvent *event) override;
    void paintEvent(QPaintEvent *event) override;
    void mousePressEvent(QMouseEvent *event) override;
    void mouseDoubleClickEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;

private:
    struct Cell {
        int row = -1, column = 0; // the mark, the entrant, the partner
        bool operator==(const Cell &) const = default;
    };
    Cell cell_at(const QPoint &point) const; // without a row: beneath the last one
    QRect area(const Cell &cell) const;
    QString text(const Cell &cell) const;
    QColor background(const Cell &cell) const;
    void toggle_mark(int row);

    std::vector<RawEntry> entries_;
    int found_ = -1;
    Cell pressed_;
};
