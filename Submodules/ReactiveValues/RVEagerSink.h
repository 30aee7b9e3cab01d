#pragma once

#include "ReactiveValues/RVInput.h"
#include "ReactiveValues/RVSink.h"

// Handles the initial value and every change.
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
        const T value =
            static_cast<RVValueNode<T> &>(*input()).value(); // copied, because the handler may change the input
        if (std::exchange(hasPendingChange_, false) || isNewInput)
            handleValue(value);
    }

    bool hasPendingChange_ = false;
};
