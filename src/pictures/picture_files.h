// Pictures of draws as GIF files.
#pragma once

#include "pictures/draw_picture.h"

#include <QSet>
#include <QStringList>

// "draw_menssingles.gif"; of a draw in two halves "...1.gif" and "...2.gif".
QStringList picture_file_names(const QString &event_name, qsizetype pictures);

// The names of one run over many events into one folder. A name that the run has used already, in any letter
// case, gets the event's id: "draw_MensA_7.gif".
class RunFileNames {
public:
    QString unused(const QString &file_name, qint64 eid);

private:
    QSet<QString> used_;
};

// The paths that were written; none: there is no picture of the event. Raises FileError, "cannot write " and
// the file's name. The folder ends in a separator.
QStringList save_draw_pictures(const Records &records, qint64 eid, const PictureOptions &options,
                               const QString &folder, RunFileNames &names);
QStringList save_draw_pictures(const Records &records, qint64 eid, const PictureOptions &options,
                               const QString &folder);
