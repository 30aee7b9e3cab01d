#pragma once

#include "ReactiveValues/RVExpression.h"

// A settable source value. Values that the filter considers unchanged are ignored. Not used yet.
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
        const auto variable = variable_; // an observer may destroy this object
        variable->setValue(std::move(value));
    }

private:
    explicit RVVariable(std::shared_ptr<RVVariableNode<T>> variable)
        : RVExpression<T>(variable), variable_(std::move(variable))
    {
    }

    std::shared_ptr<RVVariableNode<T>> variable_;
};
