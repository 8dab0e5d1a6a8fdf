// While a guard lives, handlers that honour it do nothing: code is changing the controls, not the director.
#pragma once

class IgnoreEvents {
public:
    IgnoreEvents() : earlier_(ignoring_) { ignoring_ = true; }
    ~IgnoreEvents() { ignoring_ = earlier_; }
    IgnoreEvents(const IgnoreEvents &) = delete;
    IgnoreEvents &operator=(const IgnoreEvents &) = delete;

    static bool active() { return ignoring_; }

private:
    bool earlier_;
    inline static bool ignoring_ = false;
};
