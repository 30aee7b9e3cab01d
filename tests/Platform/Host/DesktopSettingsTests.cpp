/*
 * Checks that DesktopSettings reads the desktop's text scale and animation setting at the start
 * and follows later changes. A private D-Bus daemon carries two connections: one plays the
 * desktop's settings portal, the other belongs to the application. The portal must be registered
 * before DesktopSettings is created, so that its first questions find an answer.
 */
#include "Platform/Foundation/ReducedMotion.h"
#include "Platform/Host/DesktopSettings.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Support/PrivateBus.h"
#include "Support/WaitFor.h"

#include <gtest/gtest.h>

#include <QDBusMessage>
#include <QDBusVariant>
#include <QDBusVirtualObject>

namespace {

// Answers as the desktop's portal does.
class SettingsPortal : public QDBusVirtualObject
{
public:
    QVariantMap values{{"text-scaling-factor", 1.25}, {"enable-animations", false}};

    QString introspect(const QString &) const override { return {}; }
    bool handleMessage(const QDBusMessage &message, const QDBusConnection &bus) override
    {
        // The second argument of the call is the key; an unknown key yields an invalid value.
        const QVariant value = values.value(message.arguments().value(1).toString());
        // The reply wraps the value in two variants, whereas the change signal below uses one, so
        // the reader must cope with both depths.
        return bus.send(
            message.createReply(QVariant::fromValue(QDBusVariant(QVariant::fromValue(QDBusVariant(value))))));
    }
};

} // namespace

TEST(DesktopSettingsTests, ReadsTextScalingAndReducedMotion)
{
    PrivateBus bus;
    if (!bus.isRunning())
        GTEST_SKIP() << "dbus-daemon isn't installed";
    QDBusConnection desktopSide = bus.connect("desktop");
    SettingsPortal portal;
    desktopSide.registerVirtualObject("/org/freedesktop/portal/desktop", &portal);
    desktopSide.registerService("org.freedesktop.portal.Desktop");

    const DesktopSettings settings(bus.connect("application"));
    // Answers arrive through the event loop, hence the waiting. A scale of 1.25 becomes
    // ExtraExtraLarge and 1.0 becomes Large.
    EXPECT_TRUE(waitFor([] { return preferredContentSizeCategory() == UIContentSizeCategory::ExtraExtraLarge; }));
    // The meaning is inverted: animations switched off mean reduced motion.
    EXPECT_TRUE(waitFor([] { return reducesMotion(); }));

    const auto change = [&](const char *key, const QVariant &value) {
        QDBusMessage signal = QDBusMessage::createSignal("/org/freedesktop/portal/desktop",
                                                         "org.freedesktop.portal.Settings", "SettingChanged");
        signal << "org.gnome.desktop.interface" << key << QVariant::fromValue(QDBusVariant(value));
        desktopSide.send(signal);
    };
    change("text-scaling-factor", 1.0);
    change("enable-animations", true);
    EXPECT_TRUE(waitFor([] { return preferredContentSizeCategory() == UIContentSizeCategory::Large; }));
    EXPECT_TRUE(waitFor([] { return !reducesMotion(); }));
}
