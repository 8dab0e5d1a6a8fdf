// The grid of a round robin in the draw window. Points and scores are typed into boxes, everything else is
// painted.
#pragma once

#include "draw/draw_view.h"
#include "draw/results/points_box.h"
#include "draw/results/score_box.h"
#include "draw/roundrobin/round_robin_painting.h"

class RoundRobinView : public DrawView {
    Q_OBJECT

public:
    RoundRobinView(RoundRobin &draw, const Event &event, const DrawTitles &titles, QWidget *parent);

    void show_titles(const DrawTitles &titles) override;
    bool check_before_saving() override;
    QRect handle_place(int match) const override;
    void mark_handle(int match) override;
    int typed_box() const override;
    int box_after(Qt::Key key) const override;
    void type_in(int box) override;
    bool has_winner(int match) const override { return draw_.match(match + 1).winner.has_value(); }

protected:
    void show_options() override;
    bool handle_event(QEvent *event) override;
    void paintEvent(QPaintEvent *event) override;
    void mousePressEvent(QMouseEvent *event) override;
    void mouseDoubleClickEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;

private:
    void add_boxes(int match);
    bool has_score(int match) const;        // or points, as far as the director types them
    bool goes_on_to_score(int match) const; // from the points, when its winner is marked
    void lay_out();
    void show_result(int match); // in its boxes
    void edit_both_scores(int match);
    void take_result(int number, RoundRobinMatch match); // stored first, as far as the draw was ever saved
    QString tool_tip_at(const QPoint &point) const;

    RoundRobin &draw_;
    const Event event_;
    GridLook look_;
    RoundRobinLayout layout_;
    std::vector<TextBox *> boxes_; // as `typed_box` counts them
    QPoint pressed_;
};
