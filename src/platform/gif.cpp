/*
 * Writes an image as a GIF whose pixel bytes are indices into a table of 256 greys. The image is
 * first turned into 8-bit grey, then giflib encodes it line by line into a byte array in memory.
 * Only when encoding and closing have both succeeded does write_file touch the target.
 */
#include "platform/gif.h"

#include "platform/files.h"

#include <QHash>
#include <gif_lib.h>
#include <memory>

namespace {

// giflib takes a return value other than the length for a failed write.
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
        // Entry i is grey i, so a pixel byte of 200 serves unchanged as index 200 and shows as
        // 200, 200, 200.
        map->Colors[i] = {shade, shade, shade};
    }
    return map;
}

// Qt takes each colour through its colour spaces, which is slow; a picture has few colours, but many pixels.
QImage in_grey(const QImage &image)
{
    const QImage pixels = image.convertToFormat(QImage::Format_RGB32);
    QImage grey(pixels.size(), QImage::Format_Grayscale8);
    QHash<QRgb, uchar> shades;
    const auto shade_of = [&](QRgb colour) {
        const auto known = shades.constFind(colour);
        if (known != shades.constEnd())
            return *known;
        QImage pixel(1, 1, QImage::Format_RGB32);
        pixel.setPixel(0, 0, colour);
        return *shades.insert(colour, *pixel.convertToFormat(QImage::Format_Grayscale8).constScanLine(0));
    };
    // White only gives the first comparison a valid shade; within a run of one colour even the
    // hash lookup is skipped.
    QRgb last = qRgb(255, 255, 255);
    uchar shade = shade_of(last);
    for (int y = 0; y < pixels.height(); ++y) {
        const auto *from = reinterpret_cast<const QRgb *>(pixels.constScanLine(y));
        uchar *to = grey.scanLine(y);
        for (int x = 0; x < pixels.width(); ++x) {
            if (from[x] != last)
                shade = shade_of(last = from[x]);
            to[x] = shade;
        }
    }
    return grey;
}

bool write_lines(GifFileType *gif, QImage &image)
{
    // Qt pads rows to multiples of four bytes, so one 5 pixels wide takes 8: the lines must go
    // singly.
    for (int line = 0; line < image.height(); ++line)
        if (EGifPutLine(gif, image.scanLine(line), image.width()) == GIF_ERROR)
            return false;
    return true;
}

} // namespace

bool write_gif(const QString &path, const QImage &image)
{
    QImage grey = in_grey(image);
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
    // Also after a failed step, since closing releases gif; it writes the end of the file too, so
    // bytes are whole only afterwards.
    const bool is_closed = EGifCloseFile(gif, &error) == GIF_OK;
    return is_encoded && is_closed && write_file(path, bytes);
}
