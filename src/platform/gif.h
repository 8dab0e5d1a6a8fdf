// Images as GIF files.
#pragma once

#include <QImage>

// False: an earlier file is as it was.
[[nodiscard]] bool write_gif(const QString &path, const QImage &image);
