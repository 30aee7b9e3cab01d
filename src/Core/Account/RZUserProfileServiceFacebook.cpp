/*
 * Links the signed-in account to Facebook and unlinks it. Linking first gets a token from
 * FacebookSession and then sends it to the server; unlinking goes straight to the server. Either
 * answer brings a profile that mergeLinkedProfile hands to updateUserProfile. The user may sign
 * out or change while a step is running, so each step remembers the session or auth token it began
 * with and reports Cancelled if that is no longer the current one.
 */
#include "Core/Account/ProfileParsing.h"
#include "Core/Account/RZUserProfileService.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/PluggedIn.h"

// The change takes effect on the server either way, so the request isn't cancelled with its screen or its session.
static void sendLinkChange(const Object *owner, const QString &method, const QVariantMap &query,
                           const QVariantMap &body, const RPCManager::Either &completion)
{
    // Joins the two callbacks into one: success passes an empty Error, and failure passes an empty
    // QVariant.
    const auto finish = guarded(owner, completion);
    RPCManager::call(
        method, query, body, [=](const QVariant &response) { finish(response, Error()); },
        [=](const Error &error) { finish(QVariant(), error); })
        .detach();
}

void RZUserProfileService::connectFacebook(Completion completion)
{
    if (!isAuthenticated())
        return completion(loginError(LoginError::SignedOut));
    PluggedIn<FacebookSession>::get().getAccessToken(guarded(
        this, [=, this, session = AccountSession::current()](const FacebookAccessToken &token, const Error &error) {
            if (!session.isCurrent()) {
                // This Facebook session was opened for an account that is no longer signed in, so
                // it must not be left for the next one.
                PluggedIn<FacebookSession>::get().closeAndClearTokenInformation();
                completion(loginError(LoginError::Cancelled));
            } else if (error || token.text.isEmpty()) {
                // An empty token without an error is a failure too, and gets the general error.
                completion(error ? error : generalFBError());
            } else {
                linkFacebookWithAccessToken(token, completion);
            }
        }));
}

void RZUserProfileService::linkFacebookWithAccessToken(const FacebookAccessToken &token, Completion completion)
{
    const auto finished = [=, this, authToken = authToken_](const QVariant &response, const Error &error) {
        // Signing out empties authToken_ and a new login replaces it, so either makes the tokens
        // differ, even if the same user comes back.
        if (authToken != authToken_)
            return completion(loginError(LoginError::Cancelled));
        // A response without a usable profile falls through to the failure below, where the empty
        // error becomes the general one.
        if (!error && mergeLinkedProfile(response))
            return completion({});
        // An open session would return the refused token at the next attempt.
        const auto fail = [=] {
            PluggedIn<FacebookSession>::get().closeAndClearTokenInformation();
            completion(error ? withFacebookMessage(error) : generalFBError());
        };
        // In this case the completion waits until the deauthorization has called fail. Otherwise
        // fail runs at once.
        if (error.is(RPCErrorDomain, RPCErrorCodeFacebookAuthenticate))
            PluggedIn<FacebookSession>::get().deauthorizeApplication(fail);
        else
            fail();
    };
    EventLog::skrell("facebook_link");
    sendLinkChange(this, "mobile.facebookLink", {{"fb_access_token", token.text}, {"include_profile", "1"}}, {},
                   finished);
}

void RZUserProfileService::disconnectFacebook(const QString &newPassword,
                                              std::function<void(const QString &, const Error &)> completion)
{
    if (!isAuthenticated())
        return completion({}, loginError(LoginError::SignedOut));
    // Decided before sending, because the profile may be replaced before the answer arrives. With
    // no new password and facebookHasResvanaPassword false, the account has no way left to sign
    // in, and success ends in logout().
    const bool keepsPassword = !newPassword.isEmpty() || orEmpty(userProfile_).facebookHasResvanaPassword;
    const QString failure = newPassword.isEmpty() ? "PR - Facebook profile disconnect error"
                                                  : "PR - Unlink Facebook profile with new password failed";
    const auto finished = [=, this, authToken = authToken_](const QVariant &response, const Error &error) {
        if (authToken != authToken_)
            return completion({}, loginError(LoginError::Cancelled));
        if (error) {
            GoogleAnalyticsHelper::trackEvent(failure, "Post Resvana Error", analyticsLabel(error));
            // The completion gets the error at once and doesn't wait for this reload.
            reloadUserProfile(); // the server may have disconnected it
            return completion({}, error);
        }
        if (response.typeId() != QMetaType::QVariantMap)
            return completion({}, generalFBError());

        PluggedIn<FacebookSession>::get().closeAndClearTokenInformation();
        const QString reminded = stringForKey(response.toMap(), "remind_password_email");
        // Must be read before logout(), which clears authEmail_.
        const QString email = reminded.isEmpty() ? authEmail_ : reminded;
        if (!keepsPassword) {
            // The returned profile isn't merged in this case, since logout() removes the account's
            // data anyway.
            logout();
        } else if (!mergeLinkedProfile(response)) {
            GoogleAnalyticsHelper::trackEvent(failure, "Post Resvana Error", "isProfileNameSet == NO");
            return completion({}, generalFBError());
        }
        completion(email, {});
    };
    const QVariantMap query{{"affiliate_id", affiliateIdentifier()},
                            {"languagecode", ResvanaI18N::currentLanguageCode().code()},
                            {"include_profile", "1"}};
    // Without a new password the key is left out, rather than sent with an empty value.
    const QVariantMap body = newPassword.isEmpty() ? QVariantMap() : QVariantMap{{"new_password", newPassword}};
    EventLog::skrell("facebook_unlink");
    sendLinkChange(this, "mobile.facebookUnlink", query, body, finished);
}

bool RZUserProfileService::mergeLinkedProfile(const QVariant &response)
{
    const QVariantMap dictionary = userProfileFrom_GetProfileCall(dictionaryForKey(response.toMap(), "profile"));
    const auto profile = userProfileFromDictionary(dictionary);
    // Merges because these requests don't ask for the optional sections, so cards and preferences
    // would be lost from the stored profile. The name is checked first, so that a profile without
    // one changes nothing.
    return profile && !profile->displayName().isEmpty() && updateUserProfile(dictionary, true);
}
