#pragma once

#include "ReactiveValues/RVInput.h"
#include "ReactiveValues/RVSink.h"

#include <functional>

// Runs its action whenever the input becomes clean, even if unchanged, without evaluating it.
template <class T>
class RVLazyActionSink final : public RVSink
{
public:
    explicit RVLazyActionSink(std::function<void(const RVExpression<T> &input)> action) : action_(std::move(action)) {}

    void setInput(const RVExpression<T> &input) { connect(input.node()); }

private:
    void inputSettled(bool) override { action_(RVExpression<T>(std::static_pointer_cast<RVValueNode<T>>(input()))); }

    const std::function<void(const RVExpression<T> &input)> action_;
};
