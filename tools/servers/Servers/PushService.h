#pragma once

#include <QHash>
#include <QSslConfiguration>
#include <QVariantMap>
#include <QWebSocketServer>

class QWebSocket;
class World;

// Delivers pushes over web sockets. A device that connects names its token, or gets a new one. A push that it hasn't
// received, for example because it was about to connect, is sent again with its next connection.
class PushService
{
public:
    PushService(const QHostAddress &address, const QSslConfiguration &certificate, World &world);

    // Empty if listening failed.
    QString address() const { return server_.isListening() ? server_.serverUrl().toString() : QString(); }

private:
    struct Push
    {
        QByteArray id;
        QVariantMap payload;
    };
    struct Device
    {
        QWebSocket *socket = nullptr; // null while it is away
        std::vector<Push> notReceived;
    };

    void accept();
    void deliver(const QString &deviceToken, const QVariantMap &payload);

    QWebSocketServer server_;
    QHash<QString, Device> devices_; // by token
    int pushes_ = 0;
};
