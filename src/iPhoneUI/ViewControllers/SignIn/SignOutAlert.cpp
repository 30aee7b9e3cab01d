/*
 * Asks for confirmation before signing out, and tracks the question and its answer in both Google
 * Analytics and the event log.
 */
#include "iPhoneUI/ViewControllers/SignIn/SignOutAlert.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

static void trackSignOut(const QString &action, const QString &event)
{
    GoogleAnalyticsHelper::trackEvent(action, "logout");
    EventLog::skrell(event);
}

// The handler copies the callback, since the answer comes after this function has returned and the
// reference may be gone by then.
void askToSignOut(const std::function<void()> &signedOut)
{
    trackSignOut("alert", "logoutAlert");
    showMessage(translatedStringForTag("ios_logout_message"), translatedStringForTag("ios_logout_title"),
                translatedStringForTag("cancel"), {translatedStringForTag("proceed")},
                AccountSession::current().guard([signedOut](int button) {
                    // Button 0 is cancel; any other index signs out. The callback runs last, after
                    // logout has been called.
                    if (button == 0)
                        return trackSignOut("cancel", "logoutCancelled");
                    trackSignOut("confirmed", "logoutConfirmed");
                    RZUserProfileService::instance().logout();
                    if (signedOut)
                        signedOut();
                }));
}
