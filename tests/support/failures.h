// What can go wrong outside the program: a disk that is full, a process that dies while it writes.
#pragma once

#include <functional>
#include <string>

// As long as it lives, no file of this process grows beyond the size: writing more fails as on a full disk.
class FullDisk {
public:
    explicit FullDisk(long long bytes);
    ~FullDisk();
    FullDisk(const FullDisk &) = delete;
    FullDisk &operator=(const FullDisk &) = delete;

private:
    unsigned long earlier_limit_;
    void (*earlier_handler_)(int);
};

// From now on the open file answers as one on a stick that was pulled out.
void pull_out(const std::string &path);

// Runs the steps in a process of its own, which is killed in the middle of the write that would make a file
// larger than the size. Answers whether it came to that.
bool killed_at(long long bytes, const std::function<void()> &steps);

// Runs the steps as a user who may do no more than the files' permissions say. Answers what they answered.
bool as_plain_user(const std::function<bool()> &steps);
