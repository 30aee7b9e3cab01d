/*
 * Passes each handled value to an action that can be set late: values arriving while none is set
 * are dropped.
 */
#pragma once

#include "ReactiveValues/RVEagerSink.h"

#include <functional>

template <class T>
class RVActionSink final : public RVEagerSink<T>
{
public:
    void setAction(std::function<void(const T &value)> action) { action_ = std::move(action); }

private:
    void handleValue(const T &value) override
    {
        if (action_)
            action_(value);
    }

    std::function<void(const T &value)> action_;
};
