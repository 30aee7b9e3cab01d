#pragma once

#include <QStringList>

enum class NetworkKind { None, Cellular2G, Cellular3G, Cellular4G, WiFi };

struct NetworkState
{
    NetworkKind kind = NetworkKind::WiFi; // any non-cellular network counts as Wi-Fi
    int changes = 0;                      // of the device's network, also to another one of the same kind
    QStringList unreachableHosts = {};

    // Of the SIM card; empty without one.
    QString carrierName = {};
    QString mobileCountryCode = {};
    QString mobileNetworkCode = {};

    bool isOnline() const { return kind != NetworkKind::None; }
    bool isCellular() const { return isOnline() && kind != NetworkKind::WiFi; }
    friend bool operator==(const NetworkState &, const NetworkState &) = default;
};
