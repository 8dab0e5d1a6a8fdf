// The page as it will be printed, and the buttons that move and resize the picture on it: in small steps, or
// for as long as one is held.
#pragma once

#include "pictures/printing/page_place.h"
#include "platform/controls/guarded.h"

#include <QCheckBox>
#include <QImage>
#include <QPushButton>
#include <QTimer>

class PagePreview : public Guarded<QWidget> {
    Q_OBJECT

public:
    explicit PagePreview(QWidget *parent);

    void show_picture(const QImage &picture); // no image: none
    void show_place(const PagePlace &place, bool as_outline);

protected:
    void paintEvent(QPaintEvent *event) override;

private:
    QImage picture_;
    PagePlace place_;
    bool as_outline_ = false;
};

// Unlike `released`, the end comes when the mouse button is let go, wherever the pointer is then.
class HeldButton : public Guarded<QPushButton> {
    Q_OBJECT

public:
    using Guarded::Guarded;

signals:
    void held();
    void let_go();

protected:
    void mousePressEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
};

class PicturePlacer : public QWidget {
    Q_OBJECT

public:
    explicit PicturePlacer(QWidget *parent);

    void show_picture(const QImage &picture) { preview_->show_picture(picture); }
    void put(const Placement &placement);
    void turn_page(QPageLayout::Orientation orientation); // the picture stays where it is
    void put_in_corner();                                 // at the top left, in its size
    Placement placement() const { return placement_of(place_); }

    int small_step() const { return small_step_; }
    void set_small_step(int step);

signals:
    void changed(); // by a button

protected:
    void hideEvent(QHideEvent *event) override;

private:
    QPushButton *make_nudge_button(const char *name, const QString &caption, Nudge nudge);
    bool change(Nudge nudge, int step); // false: it would leave the page
    void let_go();

    PagePreview *preview_;
    QCheckBox *in_small_steps_;
    PagePlace place_;
    int small_step_ = 0;
    Nudge held_nudge_ = Nudge::Up;
    QTimer repeat_;
};
