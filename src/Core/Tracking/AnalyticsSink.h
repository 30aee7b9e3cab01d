#pragma once

#include <QVariantMap>

#include <deque>
#include <mutex>
#include <vector>

// Receives the calls meant for outside analytics, crash-reporting and advertising services. It keeps the latest ones in
// memory and sends nothing. Thread-safe.
class AnalyticsSink
{
public:
    enum class Kind { Screen, Event, Timing, Transaction, Dimension, Purchase, LastAction, CrashLog, Segment };
    static constexpr size_t capacity = 500;

    static AnalyticsSink &shared();

    void record(Kind kind, QVariantMap values);
    // Oldest first.
    std::vector<QVariantMap> recorded(Kind kind) const;

private:
    mutable std::mutex mutex_;
    std::deque<std::pair<Kind, QVariantMap>> records_;
};
