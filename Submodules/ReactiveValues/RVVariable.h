#pragma once

#include "ReactiveValues/RVExpression.h"

// A value to be set, at the beginning of a chain. What the filter lets through as unchanged isn't set.
template <class T>
class RVVariable : public RVExpression<T>
{
public:
    explicit RVVariable(T value = {}, RVFilter filter = RVFilter::Identity)
        : RVVariable(std::make_shared<RVVariableNode<T>>(std::move(value), filter))
    {
    }

    void setValue(T value) const
    {
        const auto variable = variable_; // whoever holds it may let go of it on hearing of the change
        variable->setValue(std::move(value));
    }

private:
    explicit RVVariable(std::shared_ptr<RVVariableNode<T>> variable)
        : RVExpression<T>(variable), variable_(std::move(variable))
    {
    }

    std::shared_ptr<RVVariableNode<T>> variable_;
};
