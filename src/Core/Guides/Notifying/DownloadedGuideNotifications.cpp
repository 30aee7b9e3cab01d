/*
 * Sends the backend an entry whenever a download task reports a completed guide. The observer
 * takes the city's UFI from the notification and starts one POST request for it. The caller has to
 * keep the returned subscription.
 */
#include "Core/Guides/Notifying/DownloadedGuideNotifications.h"

#include "Core/Guides/Download/RZTravelGuideDownloadTask.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Notifications/RZKNotificationsRequestConfig.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"

static void scheduleDownloadSuccessNotificationForGuideWithUFI(qint64 ufi)
{
    RZKNotificationsRequestConfig request;
    request.setHTTPMethod(RZKHTTPMethod::POST);
    request.sendJSONFormattedRequest = true;
    // The time is in seconds with a fraction: 1500 ms become 1.5. Converting to double before the
    // division keeps the milliseconds.
    request.addNotifications = {QVariantMap{{"ufi", ufi},
                                            {"created", double(Calendar::now().toMSecsSinceEpoch()) / 1000},
                                            {"type", "travel_guide_downloaded"}}};
    // The outcome is ignored, so a failed request isn't repeated here.
    backend().send(request, [](const QVariant &, const Error &) {}).detach();
}

Subscription observeDownloadedGuides()
{
    return NotificationCenter::observe(
        RZTravelGuideDownloadTaskCompletedNotification, [](const Notification &notification) {
            scheduleDownloadSuccessNotificationForGuideWithUFI(notification.info["ufi"].toLongLong());
        });
}
