#pragma once

#include "ReactiveValues/RVVariable.h"

// True while the count isn't zero; only entering and leaving zero is a change. Not used yet.
class RVCounter : public RVExpression<bool>
{
public:
    explicit RVCounter(quint64 count = 0) : RVCounter(RVVariable<bool>(count != 0), count) {}
    RVCounter(const RVCounter &) = delete;
    RVCounter &operator=(const RVCounter &) = delete;

    quint64 counterValue() const { return count_; }
    void setCounterValue(quint64 count)
    {
        count_ = count;
        isCounting_.setValue(count != 0);
    }
    void increment() { setCounterValue(count_ + 1); }
    void decrement() { setCounterValue(count_ > 0 ? count_ - 1 : 0); }

private:
    RVCounter(const RVVariable<bool> &isCounting, quint64 count)
        : RVExpression<bool>(isCounting), isCounting_(isCounting), count_(count)
    {
    }

    const RVVariable<bool> isCounting_;
    quint64 count_;
};
