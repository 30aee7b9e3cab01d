/*
 * Fans each notification or background fetch out to the handlers and merges their answers into one
 * result. System events arrive through the delegate methods: a notification goes to
 * executeHandlers() with a step that picks the handler function for the application's state, while
 * registration answers go on to PushNotificationsAndFetchConfiguration. Handlers may answer on any
 * thread, but the answers are counted on the main queue, so the shared progress needs no lock.
 */
#include "Core/Notifications/Dispatch/PushNotificationAndFetchManager.h"

#include "Core/Notifications/Dispatch/PushNotificationsAndFetchConfiguration.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Singletons.h"

using enum UIBackgroundFetchResult;

PushNotificationAndFetchManager &PushNotificationAndFetchManager::sharedManager()
{
    return *singleton([] { return std::make_shared<PushNotificationAndFetchManager>(); });
}

bool PushNotificationAndFetchManager::addHandler(const Handler &handler)
{
    // Handlers are compared by pointer, so two objects of the same class both count as new.
    const bool isNew = std::ranges::find(handlers_, handler) == handlers_.end();
    if (isNew)
        handlers_.push_back(handler);
    return isNew;
}

void PushNotificationAndFetchManager::start()
{
    // The delegate comes first, so that it's in place for the answers to the two registrations
    // below.
    UserNotifications::shared().setDelegate(this);
    registerCategories();
    UserNotifications::shared().registerForRemoteNotifications();
    // The application may have ended before the server knew of a sign-out.
    if (!acceptsPushes())
        PushNotificationsAndFetchConfiguration::uploadDeviceToken();
}

void PushNotificationAndFetchManager::registerCategories() const
{
    std::vector<UIUserNotificationCategory> all;
    for (const Categories &categories : categories_) {
        for (UIUserNotificationCategory &category : categories())
            all.push_back(std::move(category));
    }
    UserNotifications::shared().registerUserNotificationSettings(std::move(all));
}

// A handler that doesn't call its completion leaves pending above 0 and the caller without a
// result, and a second call from one handler would count for another.
void PushNotificationAndFetchManager::executeHandlers(const Step &step, const Completion &completion)
{
    struct Progress
    {
        size_t pending = 0;
        UIBackgroundFetchResult result = Failed;
        bool hasResult = false;
    };
    const auto progress = std::make_shared<Progress>();
    const auto finish = [progress, completion] {
        if (progress->pending == 0 && completion)
            completion(progress->hasResult ? progress->result : NoData);
    };
    const std::vector<Handler> handlers = handlers_; // a handler may add another one
    progress->pending = handlers.size();
    for (const Handler &handler : handlers) {
        step(*handler, [progress, finish](UIBackgroundFetchResult result) {
            DispatchQueue::main().async([=] {
                // NewData is 0, NoData 1 and Failed 2, so the smaller value is the better result.
                // Failed, NoData and NewData arriving in turn give Failed, NoData and NewData; the
                // first answer is taken as it is.
                progress->result = progress->hasResult ? std::min(progress->result, result) : result;
                progress->hasResult = true;
                --progress->pending;
                finish();
            });
        });
    }
    // No answer will arrive to call finish(), so it's called here, and hasResult being false turns
    // the result into NoData instead of the initial Failed.
    if (handlers.empty())
        finish();
}

void PushNotificationAndFetchManager::executeHandlersForNotification(const DeliveredNotification &notification,
                                                                     const Completion &completion)
{
    if (notification.state == UIApplicationState::Active)
        trackPredefinedGoal("notification_opened_from_phone");
    // Capturing by reference is enough because executeHandlers() runs the steps before it returns;
    // only done may be called later.
    const auto step = [&](PushNotificationAndFetchHandler &handler, const Completion &done) {
        if (notification.state == UIApplicationState::Background)
            return handler.handleBackgroundNotification(notification, done);
        if (notification.state == UIApplicationState::Active)
            handler.handleForegroundNotification(notification);
        else
            handler.handleInactiveNotification(notification);
        // These two handler functions take no completion, so the step answers for them.
        done(NoData);
    };
    executeHandlers(step, completion);
}

void PushNotificationAndFetchManager::executeHandlersForBackgroundFetch(const Completion &completion)
{
    executeHandlers(
        [](PushNotificationAndFetchHandler &handler, const Completion &done) { handler.handleBackgroundFetch(done); },
        completion);
}

// Until the server knows that a user has signed out, it sends pushes for them.
bool PushNotificationAndFetchManager::acceptsPushes() const
{
    return PushNotificationsAndFetchConfiguration::isDeviceRegisteredForUser();
}

void PushNotificationAndFetchManager::didReceiveNotification(const DeliveredNotification &notification)
{
    // The banner may be older than the sign-out.
    if (!notification.local && !acceptsPushes())
        return;
    executeHandlersForNotification(notification);
}

void PushNotificationAndFetchManager::didRegisterUserNotificationSettings(const UIUserNotificationTypes &granted)
{
    PushNotificationsAndFetchConfiguration::didRegisterUserNotificationSettings(granted);
}

void PushNotificationAndFetchManager::didRegisterForRemoteNotificationsWithDeviceToken(const QByteArray &token)
{
    PushNotificationsAndFetchConfiguration::didRegisterForRemoteNotificationsWithDeviceToken(token);
}

void PushNotificationAndFetchManager::didFailToRegisterForRemoteNotificationsWithError(const Error &)
{
    PushNotificationsAndFetchConfiguration::didFailToRegisterForRemoteNotifications();
}
