/*
 * Offers a user who has just signed in a password or fingerprint check for reservations. A profile
 * change starts a check of the fingerprint reader, its result decides which buttons
 * showProtectionOffer() lists, and chooseProtection() tracks and stores the choice.
 */
#include "UI/Reserving/Secure/SecureResvanaOffer.h"

#include "Core/Account/SecureResvanas.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Platform/Biometrics/FingerprintReader.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Reserving/Secure/SecureResvanaEvents.h"

static void chooseProtection(int button)
{
    using enum SecureResvanas::Method;
    // The order must match the buttons of showProtectionOffer(): 0 is "not now", 1 the password, 2
    // the fingerprint. Without a reader only 0 and 1 are offered, which is why the fingerprint
    // comes last.
    constexpr std::pair<SecureResvanas::Method, const char *> choices[] = {
        {None, "secure_resvanas_enable_not_now"},
        {Password, "secure_resvanas_enable_password"},
        {TouchID, "secure_resvanas_enable_touchid"},
    };
    const auto &[method, event] = choices[button];
    trackSecureResvanaEvent(event);
    SecureResvanas::setMethod(method);
}

static void showProtectionOffer(bool isTouchIdAvailable)
{
    trackSecureResvanaEvent("show_secure_resvanas_enable_prompt", isTouchIdAvailable);
    QStringList methods{translatedStringForTag("ios_secure_resvanas_enable_password")};
    if (isTouchIdAvailable)
        methods += translatedStringForTag("ios_secure_resvanas_enable_touchid");
    showMessage(translatedStringForTag("ios_secure_resvanas_enable_message"),
                translatedStringForTag("ios_secure_resvanas_enable_title"),
                translatedStringForTag("ios_secure_resvanas_not_now"), methods, chooseProtection);
}

Subscription offerSecureResvanasAfterLogin()
{
    // Shared with the observer, so that a check lasts beyond the notification that started it and
    // a later one can end or replace it.
    const auto readerCheck = std::make_shared<Subscription>();
    return NotificationCenter::observe(UserProfileChangedNotification, [readerCheck](const Notification &notice) {
        const UserProfileChange change(notice.info);
        // Signing out ends a check that is still running, so that its answer doesn't bring up the
        // offer for nobody.
        if (!change.isSignedIn)
            readerCheck->end();
        else if (change.hasSignedIn() && SecureResvanas::canUseSecureResvanas())
            *readerCheck = FingerprintReader::shared().checkAvailability(showProtectionOffer);
    });
}
