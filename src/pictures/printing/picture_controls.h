// What the windows that print pictures ask for.
#pragma once

#include "platform/controls/text_boxes.h"

#include <QImage>
#include <optional>

// None: the director has read why.
std::optional<int> copies_in(TextBox &box);

struct PictureFile {
    QString path;
    QImage image;
};
std::optional<PictureFile> read_picture_file(const QString &path);
std::optional<PictureFile> choose_picture_file(QWidget *caller); // also none when nothing was chosen
