#pragma once

#include "ReactiveValues/RVInput.h"
#include "ReactiveValues/RVSink.h"

// Handles the value that it finds, and then every new one.
template <class T>
class RVEagerSink : public RVSink
{
public:
    void setInput(const RVExpression<T> &input) { connect(input.node()); }

    void didChange(RVNode &) override { hasPendingChange_ = true; }

protected:
    virtual void handleValue(const T &value) = 0;

private:
    void inputSettled(bool isNewInput) override
    {
        const T value = static_cast<RVValueNode<T> &>(*input()).value(); // handling it may change the input
        if (std::exchange(hasPendingChange_, false) || isNewInput)
            handleValue(value);
    }

    bool hasPendingChange_ = false;
};
