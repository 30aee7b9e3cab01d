/*
 * Keeps recorded calls in one queue behind a mutex and hands out copies of those of one kind.
 */
#include "Core/Tracking/AnalyticsSink.h"

#include "Platform/Foundation/Singletons.h"

AnalyticsSink &AnalyticsSink::shared()
{
    return singleton<AnalyticsSink>();
}

void AnalyticsSink::record(Kind kind, QVariantMap values)
{
    const std::scoped_lock lock(mutex_);
    // All kinds share the limit: the 501st record pushes out the first, whatever its kind.
    if (records_.size() == capacity)
        records_.pop_front();
    records_.emplace_back(kind, std::move(values));
}

std::vector<QVariantMap> AnalyticsSink::recorded(Kind kind) const
{
    const std::scoped_lock lock(mutex_);
    std::vector<QVariantMap> found;
    for (const auto &[recordedKind, values] : records_) {
        if (recordedKind == kind)
            found.push_back(values);
    }
    return found;
}
