#pragma once

#include "ReactiveValues/RVFilter.h"
#include "ReactiveValues/RVNode.h"

#include <QDebug>

// An expression with a value of type T. The reference is valid until the next read or change.
template <class T>
class RVValueNode : public RVNode
{
public:
    virtual const T &value() = 0;

protected:
    static QString textOf(const T &value)
    {
        QString text;
        if constexpr (requires(QDebug debug) { debug << value; })
            QDebug(&text).nospace() << value;
        return text;
    }
};

// Caches the last computed value and reports changes.
template <class T>
class RVStoringNode : public RVValueNode<T>
{
protected:
    explicit RVStoringNode(RVFilter filter, T value = {}) : filter_(filter), value_(std::move(value)) {}

    void store(T value)
    {
        if (isUnchanged(filter_, value_, value))
            return;
        value_ = std::move(value);
        this->reportChange();
    }

    QString valueText() const override { return this->textOf(value_); }

    const RVFilter filter_;
    T value_;
};
