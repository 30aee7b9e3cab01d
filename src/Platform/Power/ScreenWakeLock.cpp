/*
 * Asks the desktop's screen saver service over D-Bus to stay off, and ties the release to the end
 * of the subscription. The request is not waited for, so the caller is never blocked.
 */
#include "Platform/Power/ScreenWakeLock.h"

#include "Platform/Storage/AppFolders.h"

#include <QCoreApplication>
#include <QDBusConnection>
#include <QDBusMessage>
#include <QDBusPendingCallWatcher>

static QDBusMessage screenSaverCall(const char *method, const QVariantList &arguments)
{
    const QString service = QStringLiteral("org.freedesktop.ScreenSaver");
    QDBusMessage call = QDBusMessage::createMethodCall(service, "/org/freedesktop/ScreenSaver", service, method);
    call.setArguments(arguments);
    return call;
}

Subscription keepScreenOn(const QString &reason)
{
    // Tests and trial runs must not disturb the user.
    return AppFolders::areTemporary() ? Subscription() : keepScreenOn(reason, QDBusConnection::sessionBus());
}

Subscription keepScreenOn(const QString &reason, const QDBusConnection &bus)
{
    // Without a bus the caller gets an empty subscription and the screen behaves as usual.
    if (!bus.isConnected())
        return {};
    const QDBusPendingCall inhibited =
        bus.asyncCall(screenSaverCall("Inhibit", {QCoreApplication::applicationName(), reason}));
    return Subscription([bus, inhibited] {
        // The reply, which names the lock, may still be on its way.
        auto *const watcher = new QDBusPendingCallWatcher(inhibited);
        // A watcher also signals a reply that came before it was created, so early and late
        // replies take the same path. It lives on the heap to outlast this function and deletes
        // itself. A failed request took no lock, so there is nothing to release.
        QObject::connect(watcher, &QDBusPendingCallWatcher::finished, watcher, [bus, watcher] {
            if (!watcher->isError())
                bus.asyncCall(screenSaverCall("UnInhibit", watcher->reply().arguments()));
            watcher->deleteLater();
        });
    });
}
