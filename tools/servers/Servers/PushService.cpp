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
    devices_.insert(token, socket);
    QObject::connect(socket, &QWebSocket::disconnected, &server_, [this, socket, token] {
        if (devices_.value(token) == socket)
            devices_.remove(token);
        socket->deleteLater();
    });
    send(*socket, {{"token", token}});
}

void PushService::deliver(const QString &deviceToken, const QVariantMap &payload) const
{
    if (QWebSocket *device = devices_.value(deviceToken))
        send(*device, {{"payload", payload}});
}
