// Each thing outside the program stands behind one small class; a test puts its own in that place.
#pragma once

template <class T>
class Replaceable {
public:
    static T &get()
    {
        static T real;
        return stand_in_ ? *stand_in_ : real;
    }

    // Stands in for the real one as long as it lives.
    class StandIn {
    public:
        explicit StandIn(T &stand_in) : earlier_(stand_in_) { stand_in_ = &stand_in; }
        ~StandIn() { stand_in_ = earlier_; }
        StandIn(const StandIn &) = delete;
        StandIn &operator=(const StandIn &) = delete;

    private:
        T *earlier_;
    };

private:
    inline static T *stand_in_ = nullptr;
};
