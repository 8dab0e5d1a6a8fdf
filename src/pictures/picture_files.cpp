/*
 * Saves the pictures of an event's draw as GIF files and returns the paths written. Names come
 * from the event's name; a RunFileNames shared between calls keeps events with like names from
 * overwriting one another's files.
 */
#include "pictures/picture_files.h"

#include "core/file_names.h"
#include "platform/files.h"
#include "platform/gif.h"

QStringList picture_file_names(const QString &event_name, qsizetype pictures)
{
    const QString name = "draw_" + strip_blanks_and_quotes(event_name);
    // No picture or one gives the plain name. Two are told apart by 1 and 2, the top half first.
    if (pictures < 2)
        return {name + ".gif"};
    return {name + "1.gif", name + "2.gif"};
}

QString RunFileNames::unused(const QString &file_name, qint64 eid)
{
    const qsizetype dot = file_name.lastIndexOf('.');
    QString name = file_name.left(dot);
    const QString extension = file_name.mid(dot);
    // Compared without regard to case, since some file systems take "draw_A.gif" and "draw_a.gif"
    // for one file. If "draw_Open.gif" is taken, event 7 gets "draw_Open_7.gif", and after that
    // "draw_Open_7_7.gif".
    while (used_.contains((name + extension).toCaseFolded()))
        name += "_" + QString::number(eid);
    used_.insert((name + extension).toCaseFolded());
    return name + extension;
}

QStringList save_draw_pictures(const Records &records, qint64 eid, const PictureOptions &options,
                               const QString &folder, RunFileNames &names)
{
    const std::vector<DrawPicture> pictures = make_draw_pictures(records, eid, options);
    const QStringList wanted =
        picture_file_names(read_pictured_event(records, eid, options.tournament_name).event_name,
                           static_cast<qsizetype>(pictures.size()));
    QStringList written;
    for (const DrawPicture &picture : pictures) {
        // One path is added per picture, so the number written so far is the place of the current
        // one.
        const QString name = names.unused(wanted[written.size()], eid);
        // The folder is joined as it is and must end with its separator. A failure stops the run,
        // and files already written stay.
        if (!write_gif(folder + name, picture.image()))
            throw FileError("cannot write " + name);
        written += folder + name;
    }
    return written;
}

QStringList save_draw_pictures(const Records &records, qint64 eid, const PictureOptions &options,
                               const QString &folder)
{
    // A fresh set knows just the names of this call; it does not look at what is already in the
    // folder.
    RunFileNames names;
    return save_draw_pictures(records, eid, options, folder, names);
}
