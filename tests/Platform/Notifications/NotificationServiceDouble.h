/*
 * Stands in for the desktop's notification service on a private bus: it answers calls, records the
 * banners and closings it is asked for, and lets a test send back the signals of a user's click or
 * reply. Capabilities can be changed before a banner is requested.
 */
#pragma once

#include <QDBusConnection>
#include <QDBusMessage>
#include <QDBusVirtualObject>
#include <QSet>

// Behaves as a desktop's notification service does.
class NotificationServiceDouble : public QDBusVirtualObject
{
public:
    explicit NotificationServiceDouble(const QDBusConnection &connection) : bus(connection)
    {
        bus.registerVirtualObject(path, this);
        bus.registerService(name);
    }

    QString introspect(const QString &) const override { return {}; }
    bool handleMessage(const QDBusMessage &call, const QDBusConnection &connection) override
    {
        if (call.member() == "GetCapabilities")
            return connection.send(call.createReply(capabilities));
        if (call.member() == "CloseNotification")
            closed << call.arguments().value(0).toUInt();
        if (call.member() != "Notify")
            return connection.send(call.createReply());
        shown.append(call.arguments());
        // The number returned is the count of banners so far, so the first gets 1.
        return connection.send(call.createReply(uint(shown.size())));
    }
    // Reads the sixth argument of the latest call, so at least one banner must have been shown.
    QStringList actions() const { return shown.last()[5].toStringList(); }
    void signal(const char *signal, const QVariant &argument)
    {
        QDBusMessage message = QDBusMessage::createSignal(path, name, signal);
        // Signals refer to the latest banner.
        bus.send(message << uint(shown.size()) << argument);
    }

    const QString name = "org.freedesktop.Notifications", path = "/org/freedesktop/Notifications";
    QDBusConnection bus;
    QStringList capabilities{"actions", "body-markup", "inline-reply"};
    QList<QVariantList> shown;
    QSet<uint> closed;
};
