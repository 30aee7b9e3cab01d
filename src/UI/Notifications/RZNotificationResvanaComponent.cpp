/*
 * Handles pushes about reservations by refreshing the stored reservation and, where fitting,
 * opening its confirmation. Each handler first checks supportsNotification, because the helpers
 * read the first push argument without checking that it exists. A foreground push asks in an
 * alert, a tapped one goes straight to process, and a background one depends on whether the user
 * is busy. process is the shared end of these paths: it refreshes, validates number and PIN, and
 * opens through the function it is given.
 */
#include "UI/Notifications/RZNotificationResvanaComponent.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "FoundationExtensions/DynamicValue.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Links/OpenReservation.h"
#include "UI/Navigation/ConfirmationScreen.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

// An action chosen on the notification itself rules it out here, and so does an empty argument
// list, on which the [0] in the helpers relies.
static bool supportsNotification(const DeliveredNotification &notification)
{
    static const QStringList actions{"rsv-confirm", "rsv-confirmation", "rsv-modification", "rsv-cancellation"};
    return notification.action.isEmpty() && actions.contains(pushAction(notification.payload))
        && !pushArguments(notification.payload).isEmpty();
}

static void refreshReservation(const QVariantMap &payload)
{
    // value(0) gives an invalid variant for an empty list, where operator[] would read past the
    // end.
    const QVariantList reservation = pushArguments(payload)[0].toList();
    AggregateResvanaCloud::instance()->refreshResvanaWithIdentifier(stringValue(reservation.value(0)));
}

static void process(const QVariantMap &payload, void (*openConfirmation)(const QString &number, const QString &pin))
{
    // Comes before the checks, so a push with a number but no PIN still refreshes the reservation.
    refreshReservation(payload);
    const QVariantList reservation = pushArguments(payload)[0].toList();
    if (reservation.size() != 2)
        return;
    const QString number = stringValue(reservation[0]), pin = stringValue(reservation[1]);
    if (number.isEmpty() || pin.isEmpty())
        return;
    const auto track = [](const QString &action) {
        GoogleAnalyticsHelper::trackEvent(action, "Resvana confirmation push");
    };
    const auto visible = RZUI::shared().visibleScreen();
    const auto *const confirmation = dynamic_cast<const ConfirmationScreen *>(visible.get());
    // Opening it again would stack a second copy of the same confirmation.
    if (confirmation && confirmation->resvanaIdentifier() == number)
        return track("resvanaNumber same as viewed");
    openConfirmation(number, pin);
    // Tells what was visible before the opening, since the lookup was made earlier.
    track(confirmation ? "resvanaNumber different than viewed" : "currentVC not Resvana confirmation");
}

static void requestPermission(const QVariantMap &payload)
{
    const QVariantMap alert = payload["aps"].toMap()["alert"].toMap();
    const QString action = pushAction(payload);
    // A push without a localized alert, or an "rsv-confirmation", brings no question; the caller
    // still refreshes.
    if (alert["loc-key"].isNull() || action == "rsv-confirmation")
        return;
    const QVariantList names = alert["loc-args"].toList();
    // An empty argument list gives an empty name.
    const QString property = names.value(0).toString();
    QString title = translatedStringForTag("remote_resvana_notification_title"), message;
    if (action == "rsv-confirm") {
        title = translatedStringForTag("push_not_ios_open_1");
        message = translatedStringForTag("push_not_ios_open_2");
    } else if (action == "rsv-modification") {
        message = translatedStringForTag("remote_resvana_modified_notification_message", property);
    } else {
        message = translatedStringForTag("remote_resvana_cancelled_notification_message", property);
    }
    // The payload is copied because the answer comes after this function has returned. Button 0 is
    // cancel, and the view button is the other one.
    const auto answered = [payload](int button) {
        if (button != 0)
            process(payload, openConfirmationAboveVisibleScreen);
        EventLog::skrell(button == 0 ? "push_notification_alert_cancel" : "push_notification_alert_ok");
    };
    showNotice(alertWithMessage(message, stringWithSSFormat(title, names), translatedStringForTag("cancel"),
                                {translatedStringForTag("action_view")}, answered));
}

void RZNotificationResvanaComponent::handleForegroundNotification(const DeliveredNotification &notification)
{
    if (!supportsNotification(notification))
        return;
    // Does not wait for the answer, so the refresh also happens when the user cancels.
    requestPermission(notification.payload);
    refreshReservation(notification.payload);
}

void RZNotificationResvanaComponent::handleInactiveNotification(const DeliveredNotification &notification)
{
    // The user has already acted on the notification, so no alert comes in between.
    if (supportsNotification(notification))
        process(notification.payload, openConfirmationAboveVisibleScreen);
}

void RZNotificationResvanaComponent::handleBackgroundNotification(const DeliveredNotification &notification,
                                                                  const Completion &done)
{
    if (supportsNotification(notification)) {
        // The push has only arrived. A tap on its banner still opens the confirmation.
        if (RZUI::shared().isUserBusy())
            refreshReservation(notification.payload);
        else
            process(notification.payload, openResvanaConfirmation);
    }
    // Runs for unsupported pushes too, as iOS expects the completion to be called for every
    // background push.
    done(UIBackgroundFetchResult::NoData);
}
