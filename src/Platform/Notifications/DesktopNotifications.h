#pragma once

#include "Platform/Notifications/UIUserNotification.h"

#include <QDBusConnection>

#include <functional>
#include <memory>

class NotificationSignals;

// Shows notifications through the desktop's service, org.freedesktop.Notifications. Without one, nothing is shown.
class DesktopNotifications
{
public:
    struct Banner
    {
        QString identifier; // empty for one that is never replaced or closed
        QString title;
        QString body;
        std::vector<UIUserNotificationAction> actions;
        bool hasSound = false;
    };
    // The action is empty if the user clicked on the notification itself.
    using Responded = std::function<void(const QString &action, const QString &typedText)>;

    static std::shared_ptr<DesktopNotifications> onSessionBus();
    explicit DesktopNotifications(const QDBusConnection &bus);
    ~DesktopNotifications();

    void show(const Banner &banner, Responded responded);
    void close(const QString &identifier);
    void closeAll();
    // On the icon in docks that follow the launcher protocol.
    void showBadge(int number) const;

private:
    friend class NotificationSignals;
    struct Shown
    {
        QString identifier;
        Responded responded;
    };

    void askForCapabilities();
    void send(const Banner &banner, Responded responded);
    // 0 if it isn't shown.
    uint identifierOnBus(const QString &identifier) const;
    void responded(uint id, const QString &action, const QString &typedText);

    QDBusConnection bus_;
    std::unique_ptr<NotificationSignals> signals_;
    std::optional<QStringList> capabilities_;
    std::vector<std::function<void()>> waiting_; // for the capabilities
    QHash<uint, Shown> shown_;
};
