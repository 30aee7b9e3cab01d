/*
 * Keeps the monitor's latest flags for one host and derives the network type from them on demand.
 * startNotifier subscribes to changes and queues a first read; each read that finds new flags
 * informs the key's observers first and then posts the notification.
 */
#include "Core/Networking/Reachability.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/URLLoading/NetworkMonitor.h"

const Fields &Reachability::fields() const
{
    static const Fields table = Object::fields().with({
        derived("currentReachabilityStatus", &Reachability::currentReachabilityStatus),
    });
    return table;
}

void Reachability::startNotifier()
{
    const auto readAgain = guarded(this, [this] { read(); });
    changes_ = NotificationCenter::observe(NetworkMonitor::changedNotification(),
                                           [readAgain](const Notification &) { readAgain(); });
    DispatchQueue::main().async(readAgain);
}

void Reachability::read()
{
    const quint32 flags = NetworkMonitor::flags(hostName_);
    // Before the first read `flags_` is empty and differs even from 0, so that read counts as a
    // change. A read that was queued before stopNotifier is dropped.
    if (flags_ == flags || !changes_)
        return;
    willChange("currentReachabilityStatus");
    flags_ = flags;
    didChange("currentReachabilityStatus");
    NotificationCenter::post(kNetworkReachabilityChangedNotification, this);
}

NetworkType Reachability::networkStatusForFlags(quint32 flags)
{
    using Monitor = NetworkMonitor;
    if (!(flags & Monitor::Reachable))
        return NetworkType::None;
    if (flags & Monitor::IsCellular)
        return NetworkType::Cellular;
    // Reachable with ConnectionRequired alone gives None. Adding ConnectionOnDemand gives WiFi,
    // and adding InterventionRequired to that gives None again.
    const bool connectsByItself = (flags & (Monitor::ConnectionOnDemand | Monitor::ConnectionOnTraffic))
        && !(flags & Monitor::InterventionRequired);
    return !(flags & Monitor::ConnectionRequired) || connectsByItself ? NetworkType::WiFi : NetworkType::None;
}
