#pragma once

#include "Platform/Foundation/Subscription.h"

#include <QUrl>
#include <QVariantMap>
#include <QWebSocket>

#include <functional>

// Receives pushes while the application runs. Reconnects when the connection is lost or the network changes. The
// service names the device by a token, which stays the same across restarts.
class PushConnection
{
public:
    PushConnection(const QUrl &service, std::function<void(const QByteArray &token)> registered,
                   std::function<void(const QVariantMap &payload)> received);

    // The payload of a message, or nullopt if it isn't a push.
    static std::optional<QVariantMap> payloadOf(const QByteArray &message);

private:
    void connect();
    void reconnectLater();
    void handle(const QByteArray &message);

    const QUrl service_;
    const std::function<void(const QByteArray &)> registered_;
    const std::function<void(const QVariantMap &)> received_;
    double pause_ = 1;
    Subscription reconnection_, networkChanges_;
    QWebSocket socket_; // destroyed first, because disconnecting schedules a reconnection
};
