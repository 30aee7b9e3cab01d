/*
 * Copies two desktop settings into the application's global state: the text scaling becomes a
 * content size category, and the animation switch becomes the reduced motion flag. The constructor
 * subscribes to changes and then requests the current values. Replies and change signals both end
 * in apply(), which unwraps the value and picks the setting by its key. Without a bus connection,
 * nothing is read or changed.
 */
#include "Platform/Host/DesktopSettings.h"

#include "Platform/Foundation/ReducedMotion.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Text/UIContentSizeCategory.h"

#include <QDBusMessage>
#include <QDBusPendingCallWatcher>
#include <QGuiApplication>

namespace {

const QString service = QStringLiteral("org.freedesktop.portal.Desktop");
const QString path = QStringLiteral("/org/freedesktop/portal/desktop");
const QString settings = QStringLiteral("org.freedesktop.portal.Settings");

const QString desktop = QStringLiteral("org.gnome.desktop.interface");

// The nearest category. The factors are those of the text of 17 points.
UIContentSizeCategory categoryForScaling(double factor)
{
    using enum UIContentSizeCategory;
    static constexpr std::pair<UIContentSizeCategory, double> points[] = {
        {ExtraSmall, 14},
        {Small, 15},
        {Medium, 16},
        {Large, 17},
        {ExtraLarge, 19},
        {ExtraExtraLarge, 21},
        {ExtraExtraExtraLarge, 23},
        {AccessibilityMedium, 28},
        {AccessibilityLarge, 33},
        {AccessibilityExtraLarge, 40},
        {AccessibilityExtraExtraLarge, 47},
        {AccessibilityExtraExtraExtraLarge, 53},
    };
    // For a factor of 1.25 the target is 21.25 points, and 21 is nearest, which gives
    // ExtraExtraLarge. A factor beyond the table gets the entry at its end: 4 asks for 68 points
    // and gets the one with 53.
    return std::ranges::min_element(points, {}, [&](const auto &entry) { return std::abs(entry.second - 17 * factor); })
        ->first;
}

} // namespace

std::unique_ptr<DesktopSettings> DesktopSettings::onSessionBus()
{
    // Tests must not depend on the user's desktop.
    return std::make_unique<DesktopSettings>(AppFolders::areTemporary() ? QDBusConnection("none")
                                                                        : QDBusConnection::sessionBus());
}

DesktopSettings::DesktopSettings(const QDBusConnection &bus) : bus_(bus)
{
    if (!bus_.isConnected())
        return;
    // connect() finds a slot's parameter types by name, and fails if one isn't registered yet.
    qRegisterMetaType<QDBusVariant>();
    // Subscribed before the first read, so that a change in between isn't missed.
    bus_.connect({}, path, settings, "SettingChanged", this, SLOT(settingChanged(QString, QString, QDBusVariant)));
    read(desktop, "text-scaling-factor");
    read(desktop, "enable-animations");
}

void DesktopSettings::read(const QString &group, const QString &key)
{
    QDBusMessage call = QDBusMessage::createMethodCall(service, path, settings, "Read");
    call << group << key;
    // Doesn't block while the portal answers. The watcher is a child of this object, so it is gone
    // if the object is destroyed before the reply.
    auto *watcher = new QDBusPendingCallWatcher(bus_.asyncCall(call), this);
    connect(watcher, &QDBusPendingCallWatcher::finished, this, [this, watcher, group, key] {
        watcher->deleteLater();
        if (!watcher->isError()) // not every desktop has the setting
            apply(group, key, watcher->reply().arguments().value(0));
    });
}

void DesktopSettings::settingChanged(const QString &group, const QString &key, const QDBusVariant &value)
{
    apply(group, key, value.variant());
}

// Calls itself once for each layer of QDBusVariant, so values from a reply and from the signal can
// be wrapped to different depths.
void DesktopSettings::apply(const QString &group, const QString &key, const QVariant &value)
{
    // The portal wraps the value twice.
    if (value.canConvert<QDBusVariant>())
        return apply(group, key, value.value<QDBusVariant>().variant());
    // The signal is also sent for other groups, which end here.
    if (group != desktop)
        return;
    if (const double factor = value.toDouble(); key == "text-scaling-factor" && factor > 0) {
        // On X11, Qt enlarges the whole window by the factor.
        if (QGuiApplication::platformName() != "xcb")
            setPreferredContentSizeCategory(categoryForScaling(factor));
    } else if (key == "enable-animations") {
        setReducesMotion(!value.toBool());
    }
}
