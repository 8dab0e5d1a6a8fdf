/*
 * Puts new content in a file's place so that the old file stands until the new one is complete.
 * The content gets a temporary name in the target's folder, is flushed to disk and then renamed
 * over the target. `copy_file` goes all this way by itself; whoever fills the file otherwise takes
 * a name from `unused_path_beside` and hands the result to `put_in_place`. Those two raise
 * FileError on failure, while `write_file` and `flush_to_disk` answer false.
 */
#include "platform/files.h"

#include <QDir>
#include <QFile>
#include <QFileInfo>
#include <QRegularExpression>
#include <QSaveFile>
#include <QUuid>
#include <filesystem>
#include <vector>
#ifdef Q_OS_UNIX
#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>
#endif

// Not QFileInfo's comparison, which takes two missing files for one.
bool is_same_file(const QString &one, const QString &other)
{
    std::error_code missing;
    return std::filesystem::equivalent(one.toStdU16String(), other.toStdU16String(), missing);
}

quint64 disk_of([[maybe_unused]] const QString &path)
{
#ifdef Q_OS_UNIX
    struct stat file = {};
    if (::stat(QFile::encodeName(path).constData(), &file) == 0)
        return file.st_dev;
#endif
    // Zero stands for an unknown disk: the path can't be looked up, or the system isn't Unix.
    return 0;
}

QString unused_path_beside(const QString &path)
{
    // "a.db" becomes, say, "a.db.1f3c09ab.part"; `remove_unfinished_beside` looks for exactly this
    // form, so change both together.
    return path + "." + QUuid::createUuid().toString(QUuid::Id128).first(8) + ".part";
}

void remove_unfinished_beside(const QString &path)
{
    const QFileInfo target(path);
    const QRegularExpression left_over(QRegularExpression::anchoredPattern(
        QRegularExpression::escape(target.fileName()) + R"(\.[0-9a-f]{8}\.part(-journal)?)"));
    for (const QString &name : target.dir().entryList(QDir::Files | QDir::Hidden))
        if (left_over.match(name).hasMatch())
            target.dir().remove(name);
}

bool flush_to_disk([[maybe_unused]] const QString &path)
{
#ifdef Q_OS_UNIX
    const int file = ::open(QFile::encodeName(path).constData(), O_RDONLY | O_CLOEXEC);
    if (file < 0)
        return false;
    const bool flushed = ::fsync(file) == 0;
    ::close(file);
    return flushed;
#else
    return true;
#endif
}

void put_in_place(const QString &finished, const QString &target)
{
    if (!flush_to_disk(finished)) // a rename survives a power cut only when what it names is there before it
        throw FileError("cannot write " + target);

    // Until the new file stands, the old one may still need its journal.
    std::vector<std::pair<QString, QString>> set_aside;
    // A journal that doesn't exist fails to be renamed and so isn't noted.
    for (const char *journal : {"-wal", "-shm", "-journal"}) {
        const QString left_over = target + journal;
        const QString aside = finished + journal;
        if (QFile::rename(left_over, aside))
            set_aside.emplace_back(left_over, aside);
    }
    std::error_code error;
    std::filesystem::rename(finished.toStdU16String(), target.toStdU16String(), error);
    // After a failure the old file gets its journals back; after success they go, as they don't
    // belong to the new content.
    for (const auto &[left_over, aside] : set_aside) {
        if (error)
            QFile::rename(aside, left_over);
        else
            QFile::remove(aside);
    }
    if (error)
        throw FileError("cannot write " + target);
    // The rename itself is an entry in the folder, which needs its own flush.
    flush_to_disk(QFileInfo(target).path());
}

bool write_file(const QString &path, const QByteArray &bytes, Readers readers)
{
    QSaveFile file(path);
    if (!file.open(QSaveFile::WriteOnly))
        return false;
    // Set before the first byte is written, so others can't read it meanwhile.
    if (readers == Readers::OwnerAlone && !file.setPermissions(QFile::ReadOwner | QFile::WriteOwner))
        return false;
    // On a full disk `commit` alone would put the cut file in place and answer true.
    return file.write(bytes) == bytes.size() && file.flush() && file.commit();
}

void copy_file(const QString &source, const QString &target)
{
    remove_unfinished_beside(target);
    const QString beside = unused_path_beside(target);
    if (!QFile::copy(source, beside)) {
        QFile::remove(beside);
        throw FileError("cannot write " + target);
    }
    // The copy takes over the source's permissions, and a write-protected source would make a
    // write-protected target.
    QFile::setPermissions(beside, QFile::permissions(beside) | QFile::WriteOwner);
    try {
        put_in_place(beside, target);
    } catch (...) {
        QFile::remove(beside);
        throw;
    }
}
