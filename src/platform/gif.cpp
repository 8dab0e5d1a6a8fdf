#include "platform/gif.h"

#include "platform/files.h"

#include <gif_lib.h>
#include <memory>

namespace {

int append(GifFileType *gif, const GifByteType *bytes, int length)
{
    static_cast<QByteArray *>(gif->UserData)->append(reinterpret_cast<const char *>(bytes), length);
    return length;
}

struct FreeColours {
    void operator()(ColorMapObject *map) const { GifFreeMapObject(map); }
};
using Colours = std::unique_ptr<ColorMapObject, FreeColours>;

Colours shades_of_grey()
{
    constexpr int shades = 256;
    Colours map(GifMakeMapObject(shades, nullptr));
    for (int i = 0; map && i < shades; ++i) {
        const auto shade = static_cast<GifByteType>(i);
        map->Colors[i] = {shade, shade, shade};
    }
    return map;
}

bool write_lines(GifFileType *gif, QImage &image)
{
    for (int line = 0; line < image.height(); ++line)
        if (EGifPutLine(gif, image.scanLine(line), image.width()) == GIF_ERROR)
            return false;
    return true;
}

} // namespace

bool write_gif(const QString &path, const QImage &image)
{
    QImage grey = image.convertToFormat(QImage::Format_Grayscale8);
    const Colours map = shades_of_grey();
    QByteArray bytes;
    int error = 0;
    GifFileType *gif = EGifOpen(&bytes, append, &error);
    if (!gif)
        return false;
    const int width = grey.width(), height = grey.height();
    const bool is_encoded = map && EGifPutScreenDesc(gif, width, height, 8, 0, map.get()) == GIF_OK &&
                            EGifPutImageDesc(gif, 0, 0, width, height, false, nullptr) == GIF_OK &&
                            write_lines(gif, grey);
    const bool is_closed = EGifCloseFile(gif, &error) == GIF_OK;
    return is_encoded && is_closed && write_file(path, bytes);
}
