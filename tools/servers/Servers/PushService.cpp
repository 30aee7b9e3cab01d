/*
 * Delivers the world's push messages to devices over secure WebSockets. The constructor hooks
 * deliver() into the world, and accept() ties each connection to a device by its token. Both work
 * on the same device entries, whose queue keeps a push until the pong with its id arrives, so
 * pushes survive a lost connection.
 */
#include "servers/Servers/PushService.h"

#include "servers/World/World.h"

#include <QJsonDocument>
#include <QNetworkRequest>
#include <QUuid>
#include <QWebSocket>

static void send(QWebSocket &socket, const QVariantMap &message)
{
    socket.sendTextMessage(QString::fromUtf8(QJsonDocument::fromVariant(message).toJson(QJsonDocument::Compact)));
}

// The device answers the ping once it has read the payload before it.
static void sendPush(QWebSocket &socket, const QByteArray &id, const QVariantMap &payload)
{
    send(socket, {{"payload", payload}});
    socket.ping(id);
}

PushService::PushService(const QHostAddress &address, const QSslConfiguration &certificate, World &world)
    : server_("push", QWebSocketServer::SecureMode)
{
    server_.setSslConfiguration(certificate);
    QObject::connect(&server_, &QWebSocketServer::newConnection, &server_, [this] { accept(); });
    server_.listen(address);
    world.deliverPush = [this](const QString &token, const QVariantMap &payload) { deliver(token, payload); };
}

void PushService::accept()
{
    QWebSocket *socket = server_.nextPendingConnection();
    socket->setParent(&server_); // frees the connections that are open at the end
    QString token = QString::fromUtf8(socket->request().rawHeader("Device-Token"));
    if (token.isEmpty())
        token = QUuid::createUuid().toString(QUuid::Id128);
    Device &device = devices_[token];
    device.socket = socket;
    QObject::connect(socket, &QWebSocket::disconnected, &server_, [this, socket, token] {
        // A device may reconnect before its old socket reports the disconnect. The entry then
        // already points to the new socket, which must stay.
        if (Device &disconnected = devices_[token]; disconnected.socket == socket)
            disconnected.socket = nullptr;
        // The socket is still emitting its signal here, so it can't be deleted directly.
        socket->deleteLater();
    });
    QObject::connect(socket, &QWebSocket::pong, &server_, [this, token](quint64, const QByteArray &id) {
        std::erase_if(devices_[token].notReceived, [&](const Push &push) { return push.id == id; });
    });
    send(*socket, {{"token", token}});
    // Pushes that went out earlier without a pong are sent again, oldest first.
    for (const auto &[id, payload] : device.notReceived)
        sendPush(*socket, id, payload);
}

void PushService::deliver(const QString &deviceToken, const QVariantMap &payload)
{
    // An unknown token gets an entry without a socket, so its pushes wait for the first
    // connection.
    Device &device = devices_[deviceToken];
    device.notReceived.push_back({QByteArray::number(++pushes_), payload});
    if (device.socket)
        sendPush(*device.socket, device.notReceived.back().id, payload);
}
