#pragma once

#include "Platform/URLLoading/NetworkState.h"

#include <optional>

// The last network state reported by the system. Never blocks. Thread-safe.
class NetworkMonitor
{
public:
    enum Flag : quint32 {
        Reachable = 1 << 1,
        ConnectionRequired = 1 << 2,
        ConnectionOnTraffic = 1 << 3,
        InterventionRequired = 1 << 4,
        ConnectionOnDemand = 1 << 5,
        IsDirect = 1 << 17,
        IsCellular = 1 << 18,
    };

    // On the main thread. Until then, the device counts as connected to Wi-Fi, so tests don't depend on the machine.
    static void watchDevice();

    static NetworkState state();
    static bool reaches(const QString &host);
    // Zero if the host is unreachable.
    static quint32 flags(const QString &host);

    // Posted on the main queue after each change.
    static QString changedNotification() { return QStringLiteral("NetworkMonitorChangedNotification"); }

    // For tests and the developer menu: overrides the device's state. std::nullopt removes the override.
    static void simulate(std::optional<NetworkState> state);
};
