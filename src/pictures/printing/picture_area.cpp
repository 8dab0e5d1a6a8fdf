/*
 * Shows a picture in a label inside a scroll area, starting each new one at its top left corner.
 * Clearing is showing a null image.
 */
#include "pictures/printing/picture_area.h"

#include <QScrollBar>

PictureArea::PictureArea(QWidget *parent) : QScrollArea(parent), picture_(new QLabel)
{
    picture_->setObjectName("pic");
    setObjectName("base");
    setWidget(picture_);
    setMinimumHeight(200); // it scrolls by itself, the window need not
}

void PictureArea::show_picture(const QImage &image)
{
    picture_->setPixmap(QPixmap::fromImage(image));
    // The scroll area leaves the label's size alone, so the label must take on that of the new
    // picture.
    picture_->adjustSize();
    verticalScrollBar()->setValue(0);
    horizontalScrollBar()->setValue(0);
}

void PictureArea::clear_picture()
{
    show_picture({});
}
