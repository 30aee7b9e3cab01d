/*
 * Follows two inputs, the outer expression and the one it holds, and replaces the second when the
 * outer one settles on another.
 */
#pragma once

#include "ReactiveValues/RVInput.h"

// Has the value of the expression that its input currently holds.
template <class T>
class RVDerefNode final : public RVValueNode<T>
{
public:
    explicit RVDerefNode(const RVExpression<RVExpression<T>> &pointer)
    {
        pointer_.follow(*this, pointer);
        current_.follow(*this, pointer_.value());
    }

    const T &value() override
    {
        // Read first, because an input can report its change while being read.
        const T &value = current_.value();
        if (this->takeInputChanged())
            this->reportChange();
        return value;
    }

    void didBecomeClean(RVNode &input) override
    {
        // Switches before settling, so dependents see the new expression's value.
        if (&input == pointer_.node())
            setCurrent(pointer_.value());
        this->becomeClean();
    }

private:
    void forEachInput(const std::function<void(const RVNode &input)> &visit) const override
    {
        visit(*pointer_.node());
        visit(*current_.node());
    }

    void setCurrent(const RVExpression<T> &expression)
    {
        if (expression.node().get() == current_.node())
            return;
        // An input that has been left can't settle this node any more, so a pending wait for it is
        // ended here.
        const bool wasWaiting = current_.leave();
        current_.follow(*this, expression);
        if (wasWaiting)
            this->becomeClean();
    }

    RVInput<RVExpression<T>> pointer_;
    RVInput<T> current_;
};
