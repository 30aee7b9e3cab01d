/*
 * Checks when a secret counts as missing and when as refused, using a private session bus on which
 * a double plays both the wallet and the secret service. The wallet is there from the start; the
 * test registers the service's name later and then changes the double's answers between reads.
 */
#include "Platform/Storage/SecretService.h"

#include "Support/PrivateBus.h"
#include "Support/WaitFor.h"

#include <gtest/gtest.h>

#include <QDBusMessage>
#include <QDBusObjectPath>
#include <QDBusVirtualObject>

#include <future>

namespace {

// A desktop with an empty wallet and a secret service.
class SecretsDouble : public QDBusVirtualObject
{
public:
    explicit SecretsDouble(const QDBusConnection &connection) : bus(connection)
    {
        // SubPath lets this one object answer for every path below the root.
        bus.registerVirtualObject("/", this, QDBusConnection::SubPath);
        bus.registerService("org.kde.kwalletd5");
    }

    QString introspect(const QString &) const override { return {}; }
    bool handleMessage(const QDBusMessage &call, const QDBusConnection &connection) override
    {
        if (call.member() == "networkWallet")
            return connection.send(call.createReply(QStringLiteral("wallet")));
        // Wallet calls need just a number: 1 as the handle for open, 0 for the rest.
        if (call.member() != "SearchItems")
            return connection.send(call.createReply(call.member() == "open" ? 1 : 0));
        // SearchItems answers with two lists, unlocked items first and locked ones second. The
        // first is always empty here.
        const auto items = [](const QList<QDBusObjectPath> &paths) { return QVariant::fromValue(paths); };
        return connection.send(isFailing ? call.createErrorReply(QDBusError::InternalError, "failed")
                                         : call.createReply({items({}), items(locked)}));
    }

    QDBusConnection bus;
    QList<QDBusObjectPath> locked;
    bool isFailing = false;
};

} // namespace

TEST(SecretServiceTests, TakesEntryForMissingOnlyIfServiceSaysSo)
{
    PrivateBus bus;
    if (!bus.isRunning())
        GTEST_SKIP() << "dbus-daemon isn't installed";
    qputenv("DBUS_SESSION_BUS_ADDRESS", bus.address().toUtf8());
    qputenv("XDG_CURRENT_DESKTOP", "KDE");
    qputenv("KDE_SESSION_VERSION", "5");
    SecretsDouble desktop(bus.connect("desktop"));
    const auto read = [] {
        // The read waits for replies from the double, which lives in the test's thread, so it runs
        // in another one. Without the async policy the task could be deferred and never become
        // ready.
        auto status = std::async(std::launch::async, [] {
            QByteArray data;
            return SecretService::desktop("resvana")->read(data);
        });
        EXPECT_TRUE(waitFor([&] { return status.wait_for(std::chrono::seconds(0)) == std::future_status::ready; }));
        return status.get();
    };
    using enum SecretService::Status;
    EXPECT_EQ(read(), Success) << "without a secret service";
    desktop.bus.registerService("org.freedesktop.secrets");
    EXPECT_EQ(read(), Success);
    desktop.locked = {QDBusObjectPath("/resvana")};
    // A locked item proves that an entry may exist, so the empty wallet no longer decides.
    EXPECT_EQ(read(), Refused);
    // Cleared so that the next refusal can come only from the error reply.
    desktop.locked = {};
    desktop.isFailing = true;
    EXPECT_EQ(read(), Refused);
}
