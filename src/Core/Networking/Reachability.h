#pragma once

#include "Core/Support/ApplicationServices.h"
#include "Platform/Foundation/Object.h"

// Posted by a Reachability about itself after each change.
inline const QString kNetworkReachabilityChangedNotification =
    QStringLiteral("kNetworkReachabilityChangedNotification");

// Watches whether a host can be reached, and over what. Its key "currentReachabilityStatus" can be observed. Main
// thread.
class Reachability : public Object
{
public:
    explicit Reachability(const QString &hostName) : hostName_(hostName) {}
    const Fields &fields() const override;

    // The first state is told soon afterwards; until then nothing is valid. When stopped, the last one stays.
    void startNotifier();
    void stopNotifier() { changes_.end(); }

    NetworkType currentReachabilityStatus() const { return networkStatusForFlags(flags_.value_or(0)); }
    bool reachabilityStatusValid() const { return flags_.has_value(); }

    // Of NetworkMonitor's flags.
    static NetworkType networkStatusForFlags(quint32 flags);

private:
    void read();

    const QString hostName_;
    std::optional<quint32> flags_;
    Subscription changes_;
};
