/*
 * Combines the system's network state with an optional simulated one and answers questions about
 * hosts from the result. Signals from Qt update device_, and simulate() sets the override. Both go
 * through change(), which compares the visible state before and after and posts the notification
 * only if it differs.
 */
#include "Platform/URLLoading/NetworkMonitor.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

#include <QHostAddress>
#include <QNetworkInformation>

#include <mutex>

namespace {

struct SimulatedNetwork
{
    std::optional<NetworkState> state;
};

class Monitor
{
public:
    static Monitor &shared()
    {
        static Monitor *monitor = new Monitor;
        return *monitor;
    }

    NetworkState state()
    {
        std::lock_guard guard(mutex_);
        // A simulated state replaces the device's entirely; the two are not merged.
        return deviceSingleton<SimulatedNetwork>().state.value_or(device_);
    }

    bool isSimulated()
    {
        std::lock_guard guard(mutex_);
        return deviceSingleton<SimulatedNetwork>().state.has_value();
    }

    void simulate(std::optional<NetworkState> state)
    {
        change([&] { deviceSingleton<SimulatedNetwork>().state = std::move(state); });
    }

    void watchDevice()
    {
        using Information = QNetworkInformation;
        using Feature = Information::Feature;
        // Without a backend that knows the transport medium, a cellular connection counts as
        // Wi-Fi.
        if (!Information::loadBackendByFeatures(Feature::Reachability | Feature::TransportMedium)
            && !Information::loadBackendByFeatures(Feature::Reachability))
            return; // no backend: assume online
        // A first reading of Wi-Fi equals the default state, so it posts nothing.
        readDevice(0);
        auto *information = Information::instance();
        // The higher count makes the state differ even when one Wi-Fi network replaces another.
        const auto changed = [this] { readDevice(device_.changes + 1); };
        QObject::connect(information, &Information::reachabilityChanged, information, changed);
        QObject::connect(information, &Information::transportMediumChanged, information, changed);
    }

private:
    void readDevice(int changes)
    {
        const auto *information = QNetworkInformation::instance();
        NetworkKind kind = NetworkKind::WiFi;
        // Only a definite disconnection counts as offline; unknown reachability counts as online.
        if (information->reachability() == QNetworkInformation::Reachability::Disconnected)
            kind = NetworkKind::None;
        else if (information->transportMedium() == QNetworkInformation::TransportMedium::Cellular)
            kind = NetworkKind::Cellular4G;
        change([&] { device_ = {.kind = kind, .changes = changes}; });
    }

    void change(const std::function<void()> &change)
    {
        // state() takes the mutex itself, which isn't recursive, so both readings happen outside
        // the lock. For the same reason the function passed in must not call state().
        const NetworkState before = state();
        {
            std::lock_guard guard(mutex_);
            change();
        }
        // While a simulation is active, changes of the device stay hidden and post nothing.
        if (state() != before)
            DispatchQueue::main().async([] { NotificationCenter::post(NetworkMonitor::changedNotification()); });
    }

    std::mutex mutex_;
    NetworkState device_;
};

bool isThisDevice(const QString &host)
{
    // A host name that isn't an IP address gives a null address, which is not loopback.
    return host == u"localhost" || QHostAddress(host).isLoopback();
}

} // namespace

void NetworkMonitor::watchDevice()
{
    Monitor::shared().watchDevice();
}

NetworkState NetworkMonitor::state()
{
    return Monitor::shared().state();
}

bool NetworkMonitor::reaches(const QString &host)
{
    const NetworkState state = NetworkMonitor::state();
    // Listed hosts are unreachable even when online, and this includes localhost.
    if (state.unreachableHosts.contains(host, Qt::CaseInsensitive))
        return false;
    // Without a network the device still reaches itself, but a simulated outage cuts that off too.
    return state.isOnline() || (isThisDevice(host) && !Monitor::shared().isSimulated());
}

quint32 NetworkMonitor::flags(const QString &host)
{
    if (!reaches(host))
        return 0;
    // A remote host over cellular gives 2 + 262144 = 262146.
    return Reachable | (state().isCellular() ? quint32(IsCellular) : 0) | (isThisDevice(host) ? quint32(IsDirect) : 0);
}

void NetworkMonitor::simulate(std::optional<NetworkState> state)
{
    Monitor::shared().simulate(std::move(state));
}
