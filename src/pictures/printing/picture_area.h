// The picture of a draw in a window: where it is larger than its place, it scrolls.
#pragma once

#include <QLabel>
#include <QScrollArea>

class PictureArea : public QScrollArea {
    Q_OBJECT

public:
    explicit PictureArea(QWidget *parent);

    void show_picture(const QImage &image); // from its top left corner on
    void clear_picture();

private:
    QLabel *picture_;
};
