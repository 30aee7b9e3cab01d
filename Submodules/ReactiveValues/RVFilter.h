#pragma once

#include <QTypeInfo>

#include <memory>

// Decides when a recomputed value counts as unchanged. For value types, identity is equality.
enum class RVFilter { None, Identity, Equality };

template <class T>
bool isUnchanged(RVFilter filter, const T &held, const T &now)
{
    if constexpr (QTypeTraits::has_operator_equal_v<T>)
        return filter != RVFilter::None && held == now;
    else
        return false;
}

template <class T>
bool isUnchanged(RVFilter filter, const std::shared_ptr<T> &held, const std::shared_ptr<T> &now)
{
    if constexpr (QTypeTraits::has_operator_equal_v<T>) {
        if (filter == RVFilter::Equality && held && now)
            return *held == *now;
    }
    return filter != RVFilter::None && held == now;
}
