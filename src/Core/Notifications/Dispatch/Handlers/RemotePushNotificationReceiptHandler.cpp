/*
 * Tells the server that a remote push has arrived, and whether the user opened it. All three
 * handlers lead to one report, whose outcome is written to the event log. In the background, done
 * is held back until that outcome is known; the other two handlers wait for nothing.
 */
#include "Core/Notifications/Dispatch/Handlers/RemotePushNotificationReceiptHandler.h"

#include "Core/Networking/RPCManager.h"
#include "Core/Tracking/EventLog.h"
#include "FoundationExtensions/DynamicValue.h"

void RemotePushNotificationReceiptHandler::handleForegroundNotification(const DeliveredNotification &notification)
{
    reportReceiptOfRemoteNotification(notification);
}

void RemotePushNotificationReceiptHandler::handleInactiveNotification(const DeliveredNotification &notification)
{
    reportReceiptOfRemoteNotification(notification);
}

void RemotePushNotificationReceiptHandler::handleBackgroundNotification(const DeliveredNotification &notification,
                                                                        const Completion &done)
{
    const auto finish = [done] { done(UIBackgroundFetchResult::NoData); };
    if (notification.typedText.isEmpty())
        reportReceiptOfRemoteNotification(notification, finish);
    else
        finish(); // a reply isn't another push
}

void RemotePushNotificationReceiptHandler::reportReceiptOfRemoteNotification(const DeliveredNotification &notification,
                                                                             const std::function<void()> &completion)
{
    const QVariant identifier = notification.payload["data"].toMap()["id"];
    // Without an identifier there is nothing to report, as with a payload that has no "data". The
    // completion still has to run, or the background handler would never call done.
    if (isNullValue(identifier)) {
        if (completion)
            completion();
        return;
    }
    // Inactive means that the application is coming to the foreground through the notification,
    // which counts as a click. Any other state is reported as "received".
    const bool wasClicked = notification.state == UIApplicationState::Inactive;
    const QVariantMap report{{"id", identifier}, {"update_status", wasClicked ? "user_clicked" : "received"}};
    // The common end of each outcome: log, then complete. It captures copies, because the answer
    // may come after this method has returned.
    const auto finish = [=](const char *event) {
        EventLog::skrell(event, report);
        if (completion)
            completion();
    };
    // An answer alone isn't success: any message but "ok" is logged as "nok", apart from "failure"
    // for a call that ended in an error.
    const auto received = [finish](const QVariant &response) {
        finish(response.toMap()["message"] == "ok" ? "push_notification_reliability_sent_ok"
                                                   : "push_notification_reliability_sent_nok");
    };
    const auto failed = [finish](const Error &) { finish("push_notification_reliability_sent_failure"); };
    RPCManager::call("mobile.pushReception", report, report, received, failed).detach();
}
