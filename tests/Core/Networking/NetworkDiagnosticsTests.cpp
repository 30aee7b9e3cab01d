/*
 * Checks how the state of the network is worked out and reported. Reachability flags are mapped to
 * a network type, and changes of a simulated network must reach both the notification and the
 * property observer. A profile collected after an error has to say which hosts could be resolved,
 * and a response that names another method than the one called has to be counted as an event.
 */
#include "Core/Networking/RZFaultyNetworkProfiler.h"
#include "Core/Networking/RZNetworkResponseMonitor.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Networking/Reachability.h"
#include "Core/Tracking/RZSkrellManager.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/URLLoading/TestServer.h"

TEST(ReachabilityTests, MapsFlagsToNetworkType)
{
    using Monitor = NetworkMonitor;
    // Nothing counts without Reachable, not even IsCellular. With it, a cellular connection counts
    // even if it must first be set up, while others that need setting up count only if that
    // happens on demand or on traffic, and without intervention.
    const struct
    {
        quint32 flags;
        NetworkType expected;
    } cases[] = {
        {0, NetworkType::None},
        {Monitor::IsCellular, NetworkType::None},
        {Monitor::Reachable, NetworkType::WiFi},
        {Monitor::Reachable | Monitor::IsCellular | Monitor::ConnectionRequired, NetworkType::Cellular},
        {Monitor::Reachable | Monitor::ConnectionRequired, NetworkType::None},
        {Monitor::Reachable | Monitor::ConnectionRequired | Monitor::ConnectionOnDemand, NetworkType::WiFi},
        {Monitor::Reachable | Monitor::ConnectionRequired | Monitor::ConnectionOnTraffic
             | Monitor::InterventionRequired,
         NetworkType::None},
    };
    for (const auto &[flags, expected] : cases)
        EXPECT_EQ(Reachability::networkStatusForFlags(flags), expected) << flags;
}

TEST(ReachabilityTests, NotifiesOfChanges)
{
    // Comes first, so that the initial status is the simulated cellular network and not that of
    // the machine.
    const SimulatedNetwork network({.kind = NetworkKind::Cellular4G});
    const auto reachability = std::make_shared<Reachability>("methods.test");
    int posted = 0;
    std::vector<NetworkType> observed;
    const auto posts = NotificationCenter::observe(kNetworkReachabilityChangedNotification, reachability.get(),
                                                   [&](const Notification &) { ++posted; });
    const auto observation = reachability->observe(
        "currentReachabilityStatus", [&] { observed.push_back(reachability->currentReachabilityStatus()); });
    // Until the notifier starts there is no valid status, and the type reads as None.
    EXPECT_FALSE(reachability->reachabilityStatusValid());
    EXPECT_EQ(reachability->currentReachabilityStatus(), NetworkType::None);

    reachability->startNotifier();
    // Waits for the first status before changing the network. Otherwise the two changes might
    // arrive as one, and the count of 2 would not be reached.
    ASSERT_TRUE(waitFor([&] { return reachability->reachabilityStatusValid(); }));
    NetworkMonitor::simulate(NetworkState{.unreachableHosts = {"methods.test"}});
    ASSERT_TRUE(waitFor([&] { return posted == 2; }));
    EXPECT_EQ(observed, (std::vector{NetworkType::Cellular, NetworkType::None}));

    reachability->stopNotifier();
    NetworkMonitor::simulate(NetworkState());
    // Waits for something that must not happen, so this line takes the full time whenever the test
    // passes.
    EXPECT_FALSE(waitFor([&] { return posted > 2; }, 50));
}

TEST(NetworkProfileTests, CollectsNetworkState)
{
    // The name localhost resolves, while names under .invalid are reserved and never do. This is
    // why the profile has a single key for a resolved host.
    RZServerConfigurationManager::instance().setProduction(
        {{"xmlUrl", "https://localhost/json"}, {"xmlSecureUrl", "https://nowhere.invalid/json"}});
    const Error error("NSURLErrorDomain", -1001);
    std::atomic<bool> isDone = false;
    RZNetworkProfile profile;
    RZFaultyNetworkProfiler::startAnalyzingNetworkError(error, [&](const RZNetworkProfile &came) {
        // Stored before the flag is set, so that the waiting thread sees the complete profile.
        profile = came;
        isDone = true;
    });
    ASSERT_TRUE(waitFor([&] { return isDone.load(); }));
    EXPECT_EQ(profile.error, error);
    EXPECT_EQ(profile.skrellInfo().keys(), (QStringList{"network_type", "resolved_iphone_xml"}));
    EXPECT_EQ(RZNetworkProfile().skrellInfo(), QVariantMap());
}

TEST(NetworkResponseMonitorTests, ReportsResponseForWrongMethod)
{
    RZSkrellManager &events = RZSkrellManager::sharedSkrellManager();
    const RZNetworkResponseMonitor monitor("webcall");
    // Returns the running total and not the change, so the order of the three checks matters. A
    // missing method name and the right one add nothing; only another name does.
    const auto inspect = [&](const char *method) {
        monitor.inspectResponse({.headers = {{"Response-Method", method}}}, "mobile.login", {{"password", "hidden"}});
        return events.numberOfSkrells("rpc_mangled_response");
    };
    EXPECT_EQ(inspect(""), 0);
    EXPECT_EQ(inspect("mobile.login"), 0);
    EXPECT_EQ(inspect("mobile.logout"), 1);
}
