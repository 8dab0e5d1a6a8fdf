// The score box of a group, which stays on the grid: it shows a long score as painted cells do, in smaller
// letters and, while nobody types in it, in two lines.
#pragma once

#include "draw/results/score_box.h"

class FittingScoreBox : public ScoreBox {
public:
    FittingScoreBox(const char *name, QWidget *parent);

protected:
    void resizeEvent(QResizeEvent *event) override;
    void paintEvent(QPaintEvent *event) override;

private:
    QRect room() const;
    void fit_font();
};
