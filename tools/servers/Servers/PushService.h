#pragma once

#include <QHash>
#include <QSslConfiguration>
#include <QVariantMap>
#include <QWebSocketServer>

class QWebSocket;
class World;

// Delivers pushes over web sockets. A device that connects names its token, or gets a new one. While it is away, its
// pushes are dropped.
class PushService
{
public:
    PushService(const QHostAddress &address, const QSslConfiguration &certificate, World &world);

    // Empty if listening failed.
    QString address() const { return server_.isListening() ? server_.serverUrl().toString() : QString(); }

private:
    void accept();
    void deliver(const QString &deviceToken, const QVariantMap &payload) const;

    QWebSocketServer server_;
    QHash<QString, QWebSocket *> devices_;
};
