#pragma once

#include "Core/Notifications/Dispatch/PushNotificationAndFetchHandler.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Notifications/UserNotifications.h"

// Passes each notification to the handlers of all features, in no particular order. Main thread only.
class PushNotificationAndFetchManager : public Object, public UserNotificationsDelegate
{
public:
    using Handler = std::shared_ptr<PushNotificationAndFetchHandler>;
    using Completion = PushNotificationAndFetchHandler::Completion;

    static PushNotificationAndFetchManager &sharedManager();

    // Returns false if it has been added before.
    bool addHandler(const Handler &handler);
    void removeHandler(const Handler &handler) { std::erase(handlers_, handler); }
    // The buttons of a feature's notifications. Called again when the language changes.
    using Categories = std::function<std::vector<UIUserNotificationCategory>()>;
    void addCategories(Categories categories) { categories_.push_back(std::move(categories)); }

    // Asks for the user's permission and registers the device for pushes.
    void start();
    void registerCategories() const;
    // Completes once all handlers have, on the main thread. New data outweighs no data, which outweighs a failure.
    void executeHandlersForNotification(const DeliveredNotification &notification, const Completion &completion = {});
    void executeHandlersForBackgroundFetch(const Completion &completion = {});

    void didRegisterUserNotificationSettings(const UIUserNotificationTypes &granted) override;
    void didRegisterForRemoteNotificationsWithDeviceToken(const QByteArray &token) override;
    void didFailToRegisterForRemoteNotificationsWithError(const Error &error) override;
    bool acceptsPushes() const override;
    void didReceiveNotification(const DeliveredNotification &notification) override;

private:
    using Step = std::function<void(PushNotificationAndFetchHandler &, const Completion &)>;
    void executeHandlers(const Step &step, const Completion &completion);

    std::vector<Handler> handlers_;
    std::vector<Categories> categories_;
    const Subscription sessionEnd_ =
        AccountSession::onEnd([](auto) { UserNotifications::shared().removeDeliveredNotifications(); });
};
