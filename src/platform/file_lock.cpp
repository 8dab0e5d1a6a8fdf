#include "platform/file_lock.h"

#include "platform/files.h"

#include <QCoreApplication>
#include <QFile>
#include <QFileInfo>
#include <QSysInfo>

namespace {

// One for all ways that lead to the file, such as links.
QString lock_path(const QString &path)
{
    const QString target = QFileInfo(path).canonicalFilePath(); // empty as long as there is no file
    return (target.isEmpty() ? path : target) + ".lock";
}

} // namespace

FileLock::FileLock(const QString &path) : lock_(lock_path(path)), computer_(QSysInfo::machineHostName())
{
    lock_.setStaleLockTime(0); // a lock of another computer never grows old
    take();
}

FileLock::~FileLock()
{
    release();
}

bool FileLock::is_beside(const QString &path) const
{
    return is_same_file(lock_path(path), lock_.fileName());
}

QString FileLock::held_on() const
{
    const QFileInfo lock(lock_.fileName());
    if (is_ours() || !lock.exists() ||
        !QFileInfo(lock.path()).isWritable()) // none can be removed there either
        return {};
    const QString computer = holder().value_or(Holder()).computer;
    return computer.isEmpty() ? "another computer" : computer;
}

void FileLock::take()
{
    if (lock_.isLocked() && is_ours())
        return;
    release();
    // Ours without being held: it lay on a stick that was pulled out and is back.
    if (std::exchange(insists_, false) || is_ours())
        QFile::remove(lock_.fileName());
    // QLockFile takes computers that were set up from one disk image for the same, and frees their locks.
    if (const auto named = holder(); named && named->computer != QSysInfo::machineHostName())
        return;
    bool taken = lock_.tryLock(0);
    if (!taken && lock_.error() == QLockFile::LockFailedError && !holder()) // cut off by a power cut
        taken = lock_.removeStaleLockFile() && lock_.tryLock(0);
    if (!taken)
        return;
    computer_ = QSysInfo::machineHostName();
    // Other users of this computer read whose it is, and remove what a crash leaves.
    QFile::setPermissions(lock_.fileName(), QFile::ReadOwner | QFile::WriteOwner | QFile::ReadGroup |
                                                QFile::WriteGroup | QFile::ReadOther | QFile::WriteOther);
}

std::optional<FileLock::Holder> FileLock::holder() const
{
    Holder named;
    QString program;
    if (!lock_.getLockInfo(&named.process, &named.computer, &program))
        return {};
    return named;
}

bool FileLock::is_ours() const
{
    const auto named = holder();
    return named && named->process == QCoreApplication::applicationPid() && named->computer == computer_;
}

void FileLock::release()
{
    if (!lock_.isLocked())
        return;
    // QLockFile removes whatever has the lock's name, also the lock of those who took it over.
    const QString kept = unused_path_beside(lock_.fileName());
    const bool is_theirs = !is_ours() && QFile::copy(lock_.fileName(), kept);
    lock_.unlock();
    if (is_theirs)
        QFile::rename(kept, lock_.fileName());
    flush_to_disk(QFileInfo(lock_.fileName()).path()); // whoever closes the file may pull out its stick
}
