/*
 * Checks what the network monitor reports for simulated network states, both as flags for one host
 * and as notifications of changes.
 */
#include "Platform/Foundation/NotificationCenter.h"
#include "TestServer.h"

TEST(NetworkMonitorTests, FlagsDescribeHostReachability)
{
    using Monitor = NetworkMonitor;
    const struct
    {
        NetworkState state;
        quint32 flags;
    } cases[] = {
        {{.kind = NetworkKind::None}, 0},
        {{.kind = NetworkKind::WiFi}, Monitor::Reachable},
        {{.kind = NetworkKind::Cellular2G}, Monitor::Reachable | Monitor::IsCellular},
        {{.kind = NetworkKind::WiFi, .unreachableHosts = {"json.resvana.test"}}, 0},
    };
    for (const auto &[state, flags] : cases) {
        const SimulatedNetwork network(state);
        EXPECT_EQ(Monitor::flags("json.resvana.test"), flags);
    }
    EXPECT_TRUE(Monitor::reaches("127.0.0.1")); // regardless of the device's network
}

TEST(NetworkMonitorTests, PostsChangesOnMainQueue)
{
    const SimulatedNetwork network({.kind = NetworkKind::WiFi});
    // Lets the change to WiFi be announced before the observer exists, so that it is not counted.
    processEventsFor(20);
    QList<NetworkKind> events;
    const auto changed = NotificationCenter::observe(NetworkMonitor::changedNotification(), [&](const Notification &) {
        EXPECT_TRUE(DispatchQueue::main().isCurrent());
        events << NetworkMonitor::state().kind;
    });
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::Cellular3G});
    // The observer reads the current state, not one from the notification, so 3G has to be seen
    // before the next change.
    ASSERT_TRUE(waitFor([&] { return !events.isEmpty(); }));
    // Repeating the same state posts nothing, as the two events at the end show.
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::Cellular3G});
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::None});
    ASSERT_TRUE(waitFor([&] { return events.size() == 2; }));
    EXPECT_EQ(events, (QList{NetworkKind::Cellular3G, NetworkKind::None}));
}
