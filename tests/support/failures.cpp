/*
 * Brings about failures by means of the system itself: a limit on file sizes, exchanged file
 * handles and child processes. What cannot be taken back, such as being killed or giving up root,
 * happens in a forked child, and only its exit status comes back.
 */
#include "support/failures.h"

#include <csignal>
#include <exception>
#include <fcntl.h>
#include <filesystem>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>
#include <vector>

namespace {

unsigned long limit_file_size(unsigned long bytes)
{
    // Only the soft limit changes; the hard one stays, so the earlier value can be set again.
    rlimit limit{};
    getrlimit(RLIMIT_FSIZE, &limit);
    const unsigned long earlier = limit.rlim_cur;
    limit.rlim_cur = bytes;
    setrlimit(RLIMIT_FSIZE, &limit);
    return earlier;
}

// The child's own end, without what a test program does at its end.
int status_of_child(const std::function<bool()> &steps)
{
    // The child has a copy of the memory, so what the steps change in variables is lost to the
    // test.
    const pid_t child = fork();
    if (child == 0) {
        bool good = false;
        try {
            good = steps();
        } catch (const std::exception &) {
            good = false;
        }
        _exit(good ? 0 : 1);
    }
    int status = 0;
    waitpid(child, &status, 0);
    return status;
}

} // namespace

FullDisk::FullDisk(long long bytes)
    : earlier_limit_(limit_file_size(static_cast<unsigned long>(bytes))),
      earlier_handler_(std::signal(SIGXFSZ, SIG_IGN))
{
}

FullDisk::~FullDisk()
{
    limit_file_size(earlier_limit_);
    std::signal(SIGXFSZ, earlier_handler_);
}

void pull_out(const std::string &path)
{
    const int unreadable = open("/proc/self/mem", O_RDONLY); // nothing lies at its start
    std::vector<int> handles;
    for (const auto &entry : std::filesystem::directory_iterator("/proc/self/fd")) {
        std::error_code closed;
        if (std::filesystem::read_symlink(entry.path(), closed) == path)
            handles.push_back(std::stoi(entry.path().filename()));
    }
    // Done after the listing, since dup2 changes the folder being read. The numbers stay the same,
    // so whoever holds one notices only when reading fails.
    for (const int handle : handles)
        dup2(unreadable, handle);
    close(unreadable);
}

bool killed_at(long long bytes, const std::function<void()> &steps)
{
    const int status = status_of_child([&] {
        std::signal(SIGXFSZ, [](int) { kill(getpid(), SIGKILL); });
        limit_file_size(static_cast<unsigned long>(bytes));
        steps();
        return true;
    });
    // Steps that stay below the size exit normally, which gives false.
    return WIFSIGNALED(status) && WTERMSIG(status) == SIGKILL;
}

bool as_plain_user(const std::function<bool()> &steps)
{
    constexpr uid_t nobody = 65534;
    const int status = status_of_child([&] { return (geteuid() != 0 || setuid(nobody) == 0) && steps(); });
    return WIFEXITED(status) && WEXITSTATUS(status) == 0;
}
