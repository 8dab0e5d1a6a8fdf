// A lock file beside a file that is open here, for programs on other computers and of other users that reach
// it, too. A folder that takes no lock file does without.
#pragma once

#include <QLockFile>
#include <QString>
#include <optional>

class FileLock {
public:
    explicit FileLock(const QString &path); // takes the lock if it's free; a crash on this computer frees it
    ~FileLock();                            // leaves the lock of whoever took it over
    FileLock(const FileLock &) = delete;
    FileLock &operator=(const FileLock &) = delete;

    bool is_beside(const QString &path) const; // whether this is the lock of that file
    QString held_on() const;                   // the computer where others hold it; empty: nobody else does
    void insist() { insists_ = true; }         // the next `take` takes it over from them
    void take();                               // once more, where it isn't ours yet or any more

private:
    struct Holder {
        qint64 process = 0;
        QString computer;
    };
    std::optional<Holder> holder() const; // as the lock file names it
    bool is_ours() const;
    void release();

    QLockFile lock_;
    QString computer_; // its name when it took the lock: some networks give it another one meanwhile
    bool insists_ = false;
};
