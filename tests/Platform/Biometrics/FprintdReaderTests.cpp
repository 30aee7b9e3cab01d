#include "Platform/Biometrics/FprintdReader.h"
#include "Support/PrivateBus.h"
#include "Support/WaitFor.h"

#include <QDBusConnectionInterface>
#include <QDBusMessage>
#include <QDBusObjectPath>
#include <QDBusVirtualObject>
#include <gtest/gtest.h>

namespace {

// Answers as fprintd does.
class FprintdDouble : public QDBusVirtualObject
{
public:
    explicit FprintdDouble(const QDBusConnection &connection) : bus(connection)
    {
        // SubPath also brings in calls to the objects below, such as the device. The object is
        // registered before the name, so that whoever finds the service gets answers.
        bus.registerVirtualObject("/net/reactivated/Fprint", this, QDBusConnection::SubPath);
        bus.registerService("net.reactivated.Fprint");
    }

    QString introspect(const QString &) const override { return {}; }
    bool handleMessage(const QDBusMessage &call, const QDBusConnection &connection) override
    {
        // Logged before the method may fail, so failing calls are seen too.
        calls += call.member();
        if (call.member() == failingMethod)
            return connection.send(call.createErrorReply("net.reactivated.Fprint.Error.Internal", "failed"));
        if (call.member() == "GetDefaultDevice")
            return connection.send(call.createReply(QVariant::fromValue(QDBusObjectPath(device))));
        if (call.member() == "ListEnrolledFingers")
            return connection.send(call.createReply(QStringList{"right-index-finger"}));
        return connection.send(call.createReply());
    }

    QDBusMessage status(const QString &result, bool isDone) const
    {
        return QDBusMessage::createSignal(device, "net.reactivated.Fprint.Device", "VerifyStatus") << result << isDone;
    }
    void report(const QString &result, bool isDone) { bus.send(status(result, isDone)); }

    const QString device = "/net/reactivated/Fprint/Device/0";
    QDBusConnection bus;
    QString failingMethod;
    QStringList calls;
};

} // namespace

class FprintdReaderTests : public testing::Test
{
protected:
    void SetUp() override
    {
        if (!bus.isRunning())
            GTEST_SKIP() << "dbus-daemon isn't installed";
    }

    // Also forgets the result and calls of the former round. It runs while the arguments for the
    // reader are evaluated, hence before the new operation can make a call.
    FingerprintReader::Completion keepResult()
    {
        result.reset();
        service.calls.clear();
        return [this](bool value) { result = value; };
    }
    void expectCall(const QString &method)
    {
        EXPECT_TRUE(waitFor([&] { return service.calls.contains(method); }));
    }
    void expectResult(bool expected)
    {
        EXPECT_TRUE(waitFor([&] { return result.has_value(); }));
        EXPECT_EQ(result, expected);
    }

    // The order matters: the bus has to exist before the two connections to it are made.
    PrivateBus bus;
    FprintdDouble service{bus.connect("fprintd")};
    FprintdReader reader{bus.connect("application")};
    std::optional<bool> result;
};

TEST_F(FprintdReaderTests, IsAvailableOnlyWithDeviceAndEnrolledFinger)
{
    // Either call failing is enough to make the reader unavailable.
    for (const QString method : {"", "GetDefaultDevice", "ListEnrolledFingers"}) {
        service.failingMethod = method;
        const Subscription check = reader.checkAvailability(keepResult());
        expectResult(method.isEmpty());
    }
    // No connection has this name, so it isn't connected. The reader is gone at the end of the
    // statement, yet the result must still arrive.
    const Subscription withoutBus = FprintdReader(QDBusConnection("none")).checkAvailability(keepResult());
    expectResult(false);
}

TEST_F(FprintdReaderTests, AcceptsOnlyFinalMatchAndReleasesDevice)
{
    for (const QString status : {"verify-match", "verify-no-match", "verify-disconnected"}) {
        const Subscription verification = reader.verify(keepResult());
        expectCall("VerifyStart");
        // This one isn't final, so the verification must go on and take its result from the next
        // signal.
        service.report("verify-retry-scan", false);
        service.report(status, true);
        expectResult(status == "verify-match");
        expectCall("Release");
    }
}

TEST_F(FprintdReaderTests, ReleasesDeviceWhenCancelled)
{
    Subscription verification = reader.verify(keepResult());
    expectCall("VerifyStart");
    verification.end();
    // Sent after the end, so this match must not reach the completion.
    service.report("verify-match", true);
    expectCall("Release");
    EXPECT_FALSE(result.has_value());
}

TEST_F(FprintdReaderTests, IgnoresMatchFromAnotherProgram)
{
    const Subscription verification = reader.verify(keepResult());
    expectCall("VerifyStart");
    const QDBusConnection other = bus.connect("other");
    other.send(service.status("verify-match", true));
    ASSERT_TRUE(other.interface()->isServiceRegistered("net.reactivated.Fprint")); // the bus has handled the signal
    // If the foreign match had been accepted, the result would be true.
    service.report("verify-no-match", true);
    expectResult(false);
}
