/*
 * Handles an "open-screen" push by closing the open screens and then opening the one it
 * identifies.
 */
#include "UI/Notifications/RZOpenScreenPushNotificationHandler.h"

#include "Core/Tracking/EventLog.h"
#include "UI/Navigation/RZUI.h"

void RZOpenScreenPushNotificationHandler::handleInactiveNotification(const DeliveredNotification &notification)
{
    if (pushAction(notification.payload) != "open-screen" || !notification.action.isEmpty())
        return;
    const QString identifier = pushParameter(notification.payload, "identifier");
    if (identifier.isEmpty())
        return EventLog::skrell("open-scree-no-param-identifer-provided");
    // Opening waits in the callback, so it follows the closing. "user-profile" becomes "profile";
    // other identifiers pass unchanged.
    RZUI::shared().closeScreens(
        [identifier] { RZUI::shared().openScreen(identifier == "user-profile" ? "profile" : identifier); });
}
