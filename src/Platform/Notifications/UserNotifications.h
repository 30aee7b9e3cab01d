#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Notifications/UIUserNotification.h"

class DesktopNotifications;
class PushConnection;

// Posted when the user has tapped a notification, before the application comes to the front.
inline const QString UserNotificationWillOpenNotification = QStringLiteral("UserNotificationWillOpenNotification");

class UserNotificationsDelegate
{
public:
    virtual ~UserNotificationsDelegate() = default;
    virtual void didRegisterUserNotificationSettings(const UIUserNotificationTypes &granted) = 0;
    virtual void didRegisterForRemoteNotificationsWithDeviceToken(const QByteArray &token) = 0;
    virtual void didFailToRegisterForRemoteNotificationsWithError(const Error &error) = 0;
    // While false, pushes are dropped.
    virtual bool acceptsPushes() const { return true; }
    virtual void didReceiveNotification(const DeliveredNotification &notification) = 0;
};

// Notifications of the system: permission, pushes, banners on the desktop and the badge of the application's icon.
// While the application is on screen, it shows pushes itself and no banner appears. Main thread only.
class UserNotifications : public Object
{
public:
    static UserNotifications &shared();
    UserNotifications();
    ~UserNotifications() override;

    void setDelegate(Weak<UserNotificationsDelegate> delegate) { delegate_ = delegate; }

    // Asks for permission at the first call.
    void registerUserNotificationSettings(std::vector<UIUserNotificationCategory> categories);
    const UIUserNotificationTypes &currentTypes() const { return types_; }
    // The user has changed the permission in the settings.
    void changeTypes(const UIUserNotificationTypes &types);

    // The service that delivers pushes to this device. Without one, registering fails.
    void setPushService(const QUrl &url) { pushService_ = url; }
    void registerForRemoteNotifications();

    void present(const UILocalNotification &notification);
    void cancel(const UILocalNotification &notification);
    // Closes all that are still on the desktop.
    void removeDeliveredNotifications();

    int applicationIconBadgeNumber() const { return badgeNumber_; }
    // When nothing is unread any more, the notifications on the desktop are closed.
    void setApplicationIconBadgeNumber(int number);

    // The desktop's service, unless a test has set another.
    void setDesktop(std::shared_ptr<DesktopNotifications> desktop);
    // Handles a push as if it had arrived.
    void receive(const QVariantMap &payload);

private:
    void deliver(const DeliveredNotification &notification) const;
    void showBanner(const DeliveredNotification &notification, const QString &title, const QString &body,
                    const QString &category);
    void respond(DeliveredNotification notification, const QString &action, const QString &typedText,
                 bool opensApplication) const;

    Weak<UserNotificationsDelegate> delegate_;
    std::vector<UIUserNotificationCategory> categories_;
    UIUserNotificationTypes types_;
    UIUserNotificationTypes typesWhenAsked_{true, true, true}; // what the user answers
    QUrl pushService_;
    std::unique_ptr<PushConnection> pushes_;
    std::shared_ptr<DesktopNotifications> desktop_;
    int badgeNumber_ = 0;
};
