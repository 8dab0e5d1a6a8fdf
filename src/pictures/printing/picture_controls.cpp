/*
 * Reads a number of copies and picture files for the printing windows. A failed check or read
 * shows its message here, so callers can simply stop on an empty answer.
 */
#include "pictures/printing/picture_controls.h"

#include "core/box_checks.h"
#include "core/numbers.h"
#include "platform/message_box.h"
#include "shell/file_dialogs.h"

#include <QImageReader>

std::optional<int> copies_in(TextBox &box)
{
    constexpr int most = 32767;
    if (!validate_integer(box))
        return std::nullopt;
    // Kept in 64 bits until compared with the limit, so 32768 is refused before the cast to int.
    const qint64 copies = whole_number(box.value());
    if (copies <= most)
        return static_cast<int>(copies);
    box.type_anew();
    show_message(QString("max %1 copies").arg(most));
    return std::nullopt;
}

std::optional<PictureFile> read_picture_file(const QString &path)
{
    const QImage image = QImageReader(path).read();
    // A null image stands for a missing file as well as for contents that Qt cannot decode.
    if (!image.isNull())
        return PictureFile{path, image};
    show_message("cannot read " + path);
    return std::nullopt;
}

std::optional<PictureFile> choose_picture_file(QWidget *caller)
{
    const auto answer = file_dialogs().open(caller, {"open gif draw", {"gif"}, "loaddrawgif"});
    return answer ? read_picture_file(answer->path) : std::nullopt;
}
