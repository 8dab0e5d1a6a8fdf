// Images as GIF files, in shades of grey.
#pragma once

#include <QImage>

// False: an earlier file is as it was.
[[nodiscard]] bool write_gif(const QString &path, const QImage &image);
