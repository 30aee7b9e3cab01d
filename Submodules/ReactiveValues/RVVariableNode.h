/*
 * Stores a value set from outside and reports the change on the next read, so several sets between
 * reads give one report.
 */
#pragma once

#include "ReactiveValues/RVValueNode.h"

template <class T>
class RVVariableNode : public RVValueNode<T>
{
public:
    RVVariableNode(T value, RVFilter filter) : filter_(filter), value_(std::move(value)) {}

    const T &value() override
    {
        if (this->takeInputChanged())
            this->reportChange();
        return value_;
    }

    void setValue(T value)
    {
        if (isUnchanged(filter_, value_, value))
            return;
        /* Observers hear of the change while the old value is still held. */
        this->becomeDirty();
        value_ = std::move(value);
        this->inputChanged_ = true;
        this->becomeClean();
    }

private:
    QString valueText() const override { return this->textOf(value_); }

    const RVFilter filter_;
    T value_;
};
