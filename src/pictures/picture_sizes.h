// Every kind of draw has a picture size of its own: by its size alone a saved picture says what it shows.
#pragma once

#include <QSize>
#include <QString>
#include <optional>

struct DrawKind {
    QString drawtype; // "ko" or "rr"
    int drawsize = 0; // -64: one half of a draw of 128
    bool operator==(const DrawKind &) const = default;

    QString name() const { return drawtype + QString::number(drawsize); } // "ko-64"
};

struct PictureSize {
    DrawKind kind;
    QSize size; // in pixels
};
const std::vector<PictureSize> &picture_sizes(); // of all kinds there are

std::optional<QSize> size_of_kind(const DrawKind &kind);
std::optional<DrawKind> kind_of_size(const QSize &size);
