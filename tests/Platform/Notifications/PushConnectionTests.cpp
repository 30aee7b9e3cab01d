/*
 * Checks that a push connection connects again when the kind of network changes, and that payloads
 * then arrive over the new socket.
 */
#include "Platform/Notifications/PushConnection.h"
#include "Platform/URLLoading/TestServer.h"

#include <QWebSocketServer>

#include <gtest/gtest.h>

TEST(PushConnectionTests, ReconnectsWhenNetworkChanges)
{
    QWebSocketServer service("push", QWebSocketServer::NonSecureMode);
    ASSERT_TRUE(service.listen(QHostAddress::LocalHost));
    QList<QVariantMap> received;
    const PushConnection connection(
        service.serverUrl(), [](const QByteArray &) {}, [&](const QVariantMap &payload) { received << payload; });
    ASSERT_TRUE(waitFor([&] { return service.hasPendingConnections(); }));
    const std::unique_ptr<QWebSocket> first(service.nextPendingConnection());

    // The first socket is still held open, so the second connection results from the change of
    // network and not from a lost one.
    const SimulatedNetwork mobile({.kind = NetworkKind::Cellular4G});
    ASSERT_TRUE(waitFor([&] { return service.hasPendingConnections(); }));
    const std::unique_ptr<QWebSocket> second(service.nextPendingConnection());
    second->sendTextMessage(R"({"payload": {"aps": {}}})");
    EXPECT_TRUE(waitFor([&] { return !received.isEmpty(); }));
}
