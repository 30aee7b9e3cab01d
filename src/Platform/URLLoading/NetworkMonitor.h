#pragma once

#include "Platform/URLLoading/NetworkState.h"

#include <optional>

// The network as the system last described it; asking never waits. May be called from any thread.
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

    static NetworkState state();
    static bool reaches(const QString &host);
    // Zero when nothing leads to the host.
    static quint32 flags(const QString &host);

    // Posted on the main queue after each change.
    static QString changedNotification() { return QStringLiteral("NetworkMonitorChangedNotification"); }

    // For tests and the developer's menu: what holds instead of the device's own state, until it is taken back.
    static void simulate(std::optional<NetworkState> state);
};
