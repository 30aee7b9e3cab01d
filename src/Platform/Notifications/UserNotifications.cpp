/*
 * Routes pushes and local notifications to the delegate or to a banner on the desktop, depending
 * on whether the application is active. receive() and present() build the notification, and
 * showBanner() gives the desktop a callback that leads through respond() back to deliver(). A push
 * reaches the delegate at once and a second time if the user responds to its banner, while a local
 * notification shown as a banner reaches it only with the response. The granted types are all
 * false until registerUserNotificationSettings() or changeTypes() has run, so no banner appears
 * before that.
 */
#include "Platform/Notifications/UserNotifications.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Notifications/DesktopNotifications.h"
#include "Platform/Notifications/PushConnection.h"
#include "Platform/Views/BringToFront.h"

#include <QGuiApplication>

namespace {

// An alert is a text, or a dictionary with a title and a body.
std::pair<QString, QString> textsOf(const QVariant &alert)
{
    // A plain string converts to an empty map and so becomes the body without a title. A missing
    // alert gives two empty texts, which showBanner() ignores.
    const QVariantMap parts = alert.toMap();
    return parts.isEmpty() ? std::pair(QString(), alert.toString())
                           : std::pair(parts["title"].toString(), parts["body"].toString());
}

} // namespace

UserNotifications &UserNotifications::shared()
{
    return *singleton([] { return std::make_shared<UserNotifications>(); });
}

UserNotifications::UserNotifications() : desktop_(DesktopNotifications::onSessionBus()) {}

UserNotifications::~UserNotifications() = default;

void UserNotifications::setDesktop(std::shared_ptr<DesktopNotifications> desktop)
{
    desktop_ = std::move(desktop);
}

void UserNotifications::registerUserNotificationSettings(std::vector<UIUserNotificationCategory> categories)
{
    categories_ = std::move(categories);
    // The remembered answer starts with everything granted and then follows changeTypes(), so
    // registering again after a denial repeats the denial.
    changeTypes(typesWhenAsked_);
}

void UserNotifications::changeTypes(const UIUserNotificationTypes &types)
{
    types_ = typesWhenAsked_ = types;
    if (delegate_)
        delegate_->didRegisterUserNotificationSettings(types_);
}

void UserNotifications::registerForRemoteNotifications()
{
    if (pushService_.isEmpty()) {
        if (delegate_)
            delegate_->didFailToRegisterForRemoteNotificationsWithError(Error("UserNotificationsError", 3010));
        return;
    }
    // Registering again replaces the previous connection. The token callback runs for each token
    // message, so the delegate must expect it more than once.
    pushes_ = std::make_unique<PushConnection>(
        pushService_,
        [this](const QByteArray &token) {
            if (delegate_)
                delegate_->didRegisterForRemoteNotificationsWithDeviceToken(token);
        },
        [this](const QVariantMap &payload) { receive(payload); });
}

void UserNotifications::receive(const QVariantMap &payload)
{
    // Only a delegate that refuses drops the push. Without a delegate, the badge and the banner
    // still appear.
    if (delegate_ && !delegate_->acceptsPushes())
        return;
    const bool isActive = UIApplication::shared().state() == UIApplicationState::Active;
    // Inactive is kept for notifications that the user opened, so each state other than Active is
    // reported as Background.
    const DeliveredNotification notification{
        .payload = payload, .state = isActive ? UIApplicationState::Active : UIApplicationState::Background};
    if (!isActive) {
        const QVariantMap system = payload["aps"].toMap();
        // A push without a badge leaves the number alone. This must precede the banner: a change
        // to 0 closes all banners, which would include this push's own.
        if (!system["badge"].isNull() && types_.badge)
            setApplicationIconBadgeNumber(system["badge"].toInt());
        const auto [title, body] = textsOf(system["alert"]);
        showBanner(notification, title, body, system["category"].toString());
    }
    deliver(notification);
}

void UserNotifications::present(const UILocalNotification &local)
{
    const bool isActive = UIApplication::shared().state() == UIApplicationState::Active;
    const DeliveredNotification notification{.payload = {}, .local = local};
    if (isActive)
        deliver(notification);
    else
        showBanner(notification, local.title, local.body, local.category);
}

void UserNotifications::cancel(const UILocalNotification &notification)
{
    desktop_->close(notification.identifier);
}

void UserNotifications::removeDeliveredNotifications()
{
    desktop_->closeAll();
}

void UserNotifications::showBanner(const DeliveredNotification &notification, const QString &title, const QString &body,
                                   const QString &category)
{
    if (!types_.alert || (title.isEmpty() && body.isEmpty()))
        return;
    // An unregistered category gives a banner without buttons. The actions are copied, so a banner
    // keeps its buttons' meaning when the categories are registered anew.
    const auto found = std::ranges::find(categories_, category, &UIUserNotificationCategory::identifier);
    const auto actions = found == categories_.end() ? std::vector<UIUserNotificationAction>() : found->actions;
    const auto responded = [this, notification, actions](const QString &action, const QString &typedText) {
        // A click on the banner itself has an empty action, matches no button and opens the
        // application. A reply button with the text "ok" stays in the background unless it opens
        // the application anyway; with no text it opens it.
        const auto chosen = std::ranges::find(actions, action, &UIUserNotificationAction::identifier);
        // Not every desktop takes typed text. The user then writes the reply in the application.
        const bool opensApplication =
            chosen == actions.end() || chosen->opensApplication || (chosen->takesText && typedText.isEmpty());
        respond(notification, action, typedText, opensApplication);
    };
    desktop_->show({.identifier = notification.local ? notification.local->identifier : QString(),
                    .title = title.isEmpty() ? QGuiApplication::applicationDisplayName() : title,
                    .body = body,
                    .actions = actions,
                    .hasSound = types_.sound},
                   guarded(this, responded));
}

void UserNotifications::respond(DeliveredNotification notification, const QString &action, const QString &typedText,
                                bool opensApplication) const
{
    // The notification is a copy, so the one held by the banner's callback stays as it was.
    notification.state = opensApplication ? UIApplicationState::Inactive : UIApplicationState::Background;
    notification.action = action;
    notification.typedText = typedText;
    if (opensApplication) {
        NotificationCenter::post(UserNotificationWillOpenNotification);
        bringToFront();
    }
    deliver(notification);
}

void UserNotifications::deliver(const DeliveredNotification &notification) const
{
    if (delegate_)
        delegate_->didReceiveNotification(notification);
}

void UserNotifications::setApplicationIconBadgeNumber(int number)
{
    number = std::max(0, number);
    // Stores the new number and compares the old one in one step. From 2, a call with -1 is
    // clamped to 0, updates the icon and closes the banners; another call with 0 does nothing.
    if (std::exchange(badgeNumber_, number) == number)
        return;
    desktop_->showBadge(number);
    if (number == 0)
        desktop_->closeAll();
}
