#pragma once

#include "Core/Support/ApplicationServices.h"
#include "Platform/Foundation/Object.h"

// Posted by a Reachability after each change.
inline const QString kNetworkReachabilityChangedNotification =
    QStringLiteral("kNetworkReachabilityChangedNotification");

// Monitors whether a host is reachable, and over which network type. The key "currentReachabilityStatus" is observable.
// Main thread only.
class Reachability : public Object
{
public:
    explicit Reachability(const QString &hostName) : hostName_(hostName) {}
    const Fields &fields() const override;

    // The first status arrives asynchronously and is invalid until then. Stopping keeps the last status.
    void startNotifier();
    void stopNotifier() { changes_.end(); }

    NetworkType currentReachabilityStatus() const { return networkStatusForFlags(flags_.value_or(0)); }
    bool reachabilityStatusValid() const { return flags_.has_value(); }

    // Takes NetworkMonitor's flags.
    static NetworkType networkStatusForFlags(quint32 flags);

private:
    void read();

    const QString hostName_;
    std::optional<quint32> flags_;
    Subscription changes_;
};
