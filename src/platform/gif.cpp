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

constexpr int colours = 256; // as many as a file can have

struct FreeColours {
    void operator()(ColorMapObject *map) const { GifFreeMapObject(map); }
};
using Colours = std::unique_ptr<ColorMapObject, FreeColours>;

Colours colours_of(const QImage &image)
{
    Colours map(GifMakeMapObject(colours, nullptr));
    const QList<QRgb> table = image.colorTable();
    for (int i = 0; map && i < table.size(); ++i)
        map->Colors[i] = {static_cast<GifByteType>(qRed(table[i])),
                          static_cast<GifByteType>(qGreen(table[i])),
                          static_cast<GifByteType>(qBlue(table[i]))};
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
    QImage indexed = image.convertToFormat(QImage::Format_Indexed8);
    const Colours map = colours_of(indexed);
    QByteArray bytes;
    int error = 0;
    GifFileType *gif = EGifOpen(&bytes, append, &error);
    if (!gif)
        return false;
    const int width = indexed.width(), height = indexed.height();
    const bool is_encoded = map && EGifPutScreenDesc(gif, width, height, 8, 0, map.get()) == GIF_OK &&
                            EGifPutImageDesc(gif, 0, 0, width, height, false, nullptr) == GIF_OK &&
                            write_lines(gif, indexed);
    const bool is_closed = EGifCloseFile(gif, &error) == GIF_OK;
    return is_encoded && is_closed && write_file(path, bytes);
}
