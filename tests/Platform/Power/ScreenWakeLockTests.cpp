#include "Platform/Power/ScreenWakeLock.h"

#include "Support/PrivateBus.h"
#include "Support/WaitFor.h"

#include <QDBusMessage>
#include <QDBusVirtualObject>
#include <gtest/gtest.h>

namespace {

class ScreenSaverDouble : public QDBusVirtualObject
{
public:
    explicit ScreenSaverDouble(QDBusConnection bus)
    {
        bus.registerVirtualObject("/org/freedesktop/ScreenSaver", this);
        bus.registerService("org.freedesktop.ScreenSaver");
    }

    QString introspect(const QString &) const override { return {}; }
    bool handleMessage(const QDBusMessage &call, const QDBusConnection &connection) override
    {
        calls += call.member();
        if (call.member() == "Inhibit")
            return connection.send(call.createReply(lock));
        released = call.arguments().value(0);
        return connection.send(call.createReply());
    }

    // Unsigned, because the D-Bus interface passes this number as a 32-bit unsigned integer.
    const QVariant lock = 42u;
    QVariant released;
    QStringList calls;
};

} // namespace

TEST(ScreenWakeLockTests, ReleasesItsLockEvenBeforeTheServiceHasNamedIt)
{
    PrivateBus bus;
    if (!bus.isRunning())
        GTEST_SKIP() << "dbus-daemon isn't installed";
    ScreenSaverDouble screenSaver(bus.connect("service"));
    // The lock ends at once, before the service's answer with the number has been processed. The
    // release therefore has to wait for that answer, as it must name the same number.
    keepScreenOn("Showing the way", bus.connect("application")).end();
    EXPECT_TRUE(waitFor([&] { return screenSaver.released.isValid(); }));
    EXPECT_EQ(screenSaver.released, screenSaver.lock);
    EXPECT_EQ(screenSaver.calls, QStringList({"Inhibit", "UnInhibit"}));
}

TEST(ScreenWakeLockTests, DoesNothingWithoutBus)
{
    EXPECT_FALSE(keepScreenOn("Showing the way", QDBusConnection("none")));
}
