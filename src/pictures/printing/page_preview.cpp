/*
 * Draws a small page with the picture on it and lets buttons move and resize that picture.
 * PicturePlacer keeps the place in twips; a button's nudge goes through change, which asks nudged
 * for the new box, stores it, redraws the preview and emits changed. With small steps checked a
 * click makes one step; otherwise holding a button starts a timer that nudges by one twip until
 * release, a refused nudge or hiding. While that timer runs the picture is only an outline.
 */
#include "pictures/printing/page_preview.h"

#include "platform/controls/geometry.h"
#include "platform/controls/make.h"
#include "platform/controls/second_click.h"

#include <QGridLayout>
#include <QMouseEvent>
#include <QPainter>

PagePreview::PagePreview(QWidget *parent) : Guarded(parent)
{
    setObjectName("viewport");
    // A square with the longer side of the page has room for both orientations, so turning the
    // page does not resize the widget.
    const int longer_side = pixels(page_size(QPageLayout::Portrait).height());
    setFixedSize(longer_side, longer_side);
}

void PagePreview::show_picture(const QImage &picture)
{
    picture_ = picture;
    update();
}

void PagePreview::show_place(const PagePlace &place, bool as_outline)
{
    place_ = place;
    as_outline_ = as_outline;
    update();
}

void PagePreview::paintEvent(QPaintEvent *)
{
    QPainter painter(this);
    painter.fillRect(rect(), palette().mid());
    painter.scale(1 / 15.0, 1 / 15.0); // from here on in twips
    const QRect page(QPoint(), page_size(place_.orientation));
    const auto draw_frame = [&](const QRect &frame, const QColor &colour) {
        // Width 0 makes a cosmetic pen, one pixel wide in spite of the scaling.
        painter.setPen(QPen(colour, 0));
        // Qt draws the right and bottom lines just outside the rectangle's size; taking off 15
        // twips, one pixel, brings them back inside.
        painter.drawRect(frame.adjusted(0, 0, -15, -15));
    };
    painter.fillRect(page, Qt::white);
    draw_frame(page, Qt::gray);
    // After turn_page the box may reach beyond the page; the clip keeps it off the surrounding
    // grey.
    painter.setClipRect(page);
    if (as_outline_) {
        draw_frame(place_.box, Qt::black);
    } else if (!picture_.isNull() && !place_.box.isEmpty()) {
        // Qt paints a picture much smaller than it is with gaps in its letters.
        const QSize on_screen = (QSizeF(place_.box.size()) / 15 * devicePixelRatioF()).toSize();
        // The picture is first scaled to device pixels: a box 1500 twips wide on a screen with
        // ratio 2 needs 1500 / 15 * 2 = 200. At least 1 by 1 is asked for, because scaling to an
        // empty size yields a null image.
        painter.drawImage(place_.box, picture_.scaled(on_screen.expandedTo({1, 1}), Qt::IgnoreAspectRatio,
                                                      Qt::SmoothTransformation));
    }
}

void HeldButton::mousePressEvent(QMouseEvent *event)
{
    Guarded::mousePressEvent(event);
    if (event->button() == Qt::LeftButton)
        emit held();
}

void HeldButton::mouseReleaseEvent(QMouseEvent *event)
{
    Guarded::mouseReleaseEvent(event);
    if (event->button() == Qt::LeftButton)
        emit let_go();
}

PicturePlacer::PicturePlacer(QWidget *parent)
    : QWidget(parent), preview_(new PagePreview(this)), in_small_steps_(make_check_box("Check1", {}, this))
{
    // Also gives the check box its caption, which was created empty.
    set_small_step(10);
    constexpr int ms_for_a_twip = 3;
    repeat_.setTimerType(Qt::PreciseTimer);
    repeat_.setInterval(ms_for_a_twip);
    // An interval of 3 ms allows about 333 twips, or 22 pixels, a second. The timer stops itself
    // at the first nudge that is refused.
    on(&repeat_, &QTimer::timeout, this, [this] {
        if (!change(held_nudge_, 1))
            repeat_.stop();
    });

    auto *buttons = new QGridLayout;
    buttons->addWidget(make_nudge_button("Command1", "up", Nudge::Up), 0, 0, 1, 2, Qt::AlignHCenter);
    buttons->addWidget(make_nudge_button("Command11", "height+", Nudge::Higher), 0, 2, 1, 2,
                       Qt::AlignHCenter);
    buttons->addWidget(make_nudge_button("Command8", "left", Nudge::Left), 1, 0);
    buttons->addWidget(make_nudge_button("Command10", "right", Nudge::Right), 1, 1);
    buttons->addWidget(make_nudge_button("Command13", "width-", Nudge::Narrower), 1, 2);
    buttons->addWidget(make_nudge_button("Command14", "width+", Nudge::Wider), 1, 3);
    buttons->addWidget(make_nudge_button("Command7", "down", Nudge::Down), 2, 0, 1, 2, Qt::AlignHCenter);
    buttons->addWidget(make_nudge_button("Command12", "height-", Nudge::Lower), 2, 2, 1, 2, Qt::AlignHCenter);

    auto *content = new QVBoxLayout(this);
    content->setContentsMargins({});
    content->addWidget(in_small_steps_, 0, Qt::AlignLeft);
    content->addLayout(buttons);
    content->addWidget(preview_, 0, Qt::AlignHCenter);
}

QPushButton *PicturePlacer::make_nudge_button(const char *name, const QString &caption, Nudge nudge)
{
    auto *button = new HeldButton(caption, this);
    button->setObjectName(name);
    // Otherwise Enter in a surrounding dialog could press one of these buttons.
    button->setAutoDefault(false);
    take_each_press(button);
    // A click counts only in small steps; without them the press has already moved the picture,
    // and acting here would add a further step.
    on(button, &QPushButton::clicked, this, [this, nudge] {
        if (in_small_steps_->isChecked())
            change(nudge, small_step_);
    });
    on(button, &HeldButton::held, this, [this, nudge] {
        if (in_small_steps_->isChecked())
            return;
        held_nudge_ = nudge;
        // Started before the first change, because change draws an outline only while the timer is
        // active.
        repeat_.start();
        // Drawn here too, since a nudge that is refused at once does not redraw the preview.
        preview_->show_place(place_, true);
        if (!change(nudge, 1))
            repeat_.stop();
    });
    on(button, &HeldButton::let_go, this, [this] { let_go(); });
    return button;
}

bool PicturePlacer::change(Nudge nudge, int step)
{
    // A refused nudge leaves the place as it was and emits nothing, and the false result stops the
    // repeating.
    const auto box = nudged(place_, nudge, step);
    if (!box)
        return false;
    place_.box = *box;
    preview_->show_place(place_, repeat_.isActive());
    emit changed();
    return true;
}

void PicturePlacer::let_go()
{
    // Comes after every release of the left button, also in small steps, where stopping an idle
    // timer does nothing. The redraw replaces the outline with the picture.
    repeat_.stop();
    preview_->show_place(place_, false);
}

void PicturePlacer::hideEvent(QHideEvent *)
{
    // A button may still be held when the widget is hidden; without this the timer could go on
    // changing the place unseen.
    let_go();
}

void PicturePlacer::put(const Placement &placement)
{
    // changed is not emitted here, so code that answers that signal can call put without setting
    // off a loop.
    place_ = place_of(placement);
    preview_->show_place(place_, false);
}

void PicturePlacer::turn_page(QPageLayout::Orientation orientation)
{
    // The box is not fitted to the new page: one that ends at 2805 in portrait hangs over a
    // landscape page 2025 high, and Down and Higher are refused until it fits.
    place_.orientation = orientation;
    preview_->show_place(place_, false);
}

void PicturePlacer::put_in_corner()
{
    place_.box.moveTo(0, 0);
    preview_->show_place(place_, false);
}

void PicturePlacer::set_small_step(int step)
{
    small_step_ = step;
    in_small_steps_->setText(QString("small steps(%1)").arg(step));
}
