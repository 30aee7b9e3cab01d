#include "Platform/Notifications/PushConnection.h"
#include "Platform/URLLoading/TestServer.h"
#include "Platform/URLLoading/TrustedAuthorities.h"
#include "servers/Servers/StandInServers.h"
#include "servers/World/World.h"

#include <QTemporaryDir>

#include <gtest/gtest.h>

TEST(PushServiceTests, DeliversOnceAfterDeviceHasConnectedAgain)
{
    const QTemporaryDir certificates;
    StandInServers servers({.certificates = certificates.path()});
    ASSERT_TRUE(TrustedAuthorities::add(servers.description()["certificateAuthority"].toString()));
    QString token;
    QStringList received;
    const auto connect = [&] {
        // Cleared so that the wait below ends with the new registration and not with the token of
        // the former connection.
        token.clear();
        auto connection = std::make_unique<PushConnection>(
            QUrl(servers.description()["pushUrl"].toString()),
            [&](const QByteArray &registered) { token = registered.toHex(); },
            [&](const QVariantMap &payload) { received << payload["text"].toString(); });
        EXPECT_TRUE(waitFor([&] { return !token.isEmpty(); }));
        return connection;
    };
    const auto push = [&](const QString &text) { servers.world().deliverPush(token, {{"text", text}}); };

    auto connection = connect();
    push("first");
    EXPECT_TRUE(waitFor([&] { return received.size() == 1; }));
    // Lets the connection handle what follows the delivery before it is dropped, as "first" must
    // not come again later.
    processEventsFor(50);
    connection.reset();
    push("second"); // the service hasn't noticed yet
    processEventsFor(50);
    push("third");
    connection = connect();
    EXPECT_TRUE(waitFor([&] { return received.size() == 3; }));
    EXPECT_EQ(received, QStringList({"first", "second", "third"}));
}
