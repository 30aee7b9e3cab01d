/*
 * Keeps a web socket open to the push service and turns its text messages into two callbacks.
 * connect() sends the stored device token along, and handle() either passes on a payload or stores
 * the token that the service sends. A lost connection and a network change both lead to
 * reconnectLater(), which calls connect() again after a pause.
 */
#include "Platform/Notifications/PushConnection.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "Platform/URLLoading/TrustedAuthorities.h"

#include <QJsonDocument>
#include <QNetworkRequest>

static const QString tokenKey = QStringLiteral("PushServiceDeviceToken");

PushConnection::PushConnection(const QUrl &service, std::function<void(const QByteArray &)> registered,
                               std::function<void(const QVariantMap &)> received)
    : service_(service), registered_(std::move(registered)), received_(std::move(received))
{
    constexpr quint64 megabyte = 1 << 20;
    socket_.setMaxAllowedIncomingFrameSize(megabyte);
    socket_.setMaxAllowedIncomingMessageSize(megabyte);
    QObject::connect(&socket_, &QWebSocket::textMessageReceived, &socket_,
                     [this](const QString &message) { handle(message.toUtf8()); });
    QObject::connect(&socket_, &QWebSocket::disconnected, &socket_, [this] { reconnectLater(); });
    networkChanges_ = NotificationCenter::observe(NetworkMonitor::changedNotification(), [this](const Notification &) {
        // The old network's connection is dead, but a socket that only reads doesn't notice.
        socket_.abort();
        // Comes after abort(), whose disconnected signal may already have run reconnectLater() and
        // doubled the pause.
        pause_ = 1;
        reconnectLater();
    });
    connect();
}

void PushConnection::connect()
{
    QNetworkRequest request(service_);
    // Names the device if the service knows it.
    request.setRawHeader("Device-Token", UserDefaults::standard()->string(tokenKey).toUtf8());
    socket_.setSslConfiguration(TrustedAuthorities::configuration());
    socket_.open(request);
}

void PushConnection::reconnectLater()
{
    constexpr double longestPause = 60;
    reconnection_ = Clock::after(pause_, [this] { connect(); });
    // Successive failures wait 1, 2, 4, 8, 16, 32 and then 60, since 64 is cut to the limit.
    pause_ = std::min(2 * pause_, longestPause);
}

std::optional<QVariantMap> PushConnection::payloadOf(const QByteArray &message)
{
    const QVariant payload = QJsonDocument::fromJson(message).toVariant().toMap().value("payload");
    // Text that isn't JSON, a missing payload and one that isn't an object all give nullopt.
    return payload.typeId() == QMetaType::QVariantMap ? std::optional(payload.toMap()) : std::nullopt;
}

void PushConnection::handle(const QByteArray &message)
{
    // A message of whatever kind proves that the connection works, so the next loss starts again
    // with the short pause.
    pause_ = 1;
    if (const auto payload = payloadOf(message))
        return received_(*payload);
    const QString token = QJsonDocument::fromJson(message).toVariant().toMap().value("token").toString();
    if (token.isEmpty())
        return;
    UserDefaults::standard()->set(tokenKey, token);
    // The token is stored as hex text but handed on as bytes: "0aff" becomes the two bytes 0A and
    // FF.
    registered_(QByteArray::fromHex(token.toUtf8()));
}
