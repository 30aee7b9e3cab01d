/*
 * Keeps the saved Facebook token in step with the client's session and turns the client's results
 * into fbUser, alerts and log events. The client owns the live session; when it announces
 * "isOpen", sessionChanged() either requests the user's record or clears the record and the saved
 * token. At launch checkCachedFacebookSession() opens the session from the keychain, which leads
 * through the same path. The check methods report their failures to the user through
 * handleError(), while the token methods hand the error to their caller.
 */
#include "UI/SocialSignIn/FBConnectController.h"

#include "Core/Account/AccountError.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/EventLog.h"
#include "Kernio/RZKKeyChain.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/UserDefaults.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/SocialSignIn/FacebookError.h"

namespace {

const QString tokenKey = QStringLiteral("FBAccessTokenKey");
const QString expirationKey = QStringLiteral("FBExpirationDateKey");

// Clears both stores. A pair left in the user defaults would be moved to the keychain at the next
// launch and open the closed session again.
void deleteSavedToken()
{
    for (const QString &key : {tokenKey, expirationKey}) {
        RZKKeyChain::localKeychain().setObject({}, key);
        UserDefaults::standard()->remove(key);
    }
}

// The date is stored as text in the format that checkCachedFacebookSession() parses. If only one
// side changed, the date would be invalid and the session wouldn't reopen.
void saveToken(const QString &text, const QDateTime &expirationDate)
{
    RZKKeyChain::localKeychain().setObject(text, tokenKey);
    RZKKeyChain::localKeychain().setObject(expirationDate.toString(Qt::ISODateWithMs), expirationKey);
}

// Earlier versions kept the token in the user defaults, which aren't encrypted.
void moveTokenToKeychain()
{
    const auto defaults = UserDefaults::standard();
    const QString text = defaults->string(tokenKey);
    const QDateTime expirationDate = defaults->object(expirationKey).toDateTime();
    // Both halves are needed, so a token without a valid date stays where it is.
    if (text.isEmpty() || !expirationDate.isValid())
        return;
    // The new copy is written before the old one is removed, so that stopping in between can't
    // lose the token.
    saveToken(text, expirationDate);
    defaults->remove(tokenKey);
    defaults->remove(expirationKey);
}

} // namespace

const std::shared_ptr<FBConnectController> &FBConnectController::sharedInstance()
{
    return singleton([] { return std::make_shared<FBConnectController>(); });
}

FBConnectController::FBConnectController()
{
    // Observing starts in the constructor, before checkCachedFacebookSession() can open the
    // session, so a restored session also loads its user.
    sessionChanges_ = client_->observe("isOpen", [this] { sessionChanged(); });
}

const Fields &FBConnectController::fields() const
{
    // The name must stay the same as the one setFbUser() passes to change().
    static const Fields table = Object::fields().with({observable("fbUser")});
    return table;
}

QStringList FBConnectController::defaultReadPermissions()
{
    return {"public_profile", "email", "user_birthday", "user_location"};
}

// The session

void FBConnectController::checkCachedFacebookSession()
{
    const RZKKeyChain &keychain = RZKKeyChain::localKeychain();
    // The old store is consulted only if the keychain has neither half. Otherwise an old copy
    // could overwrite a newer token.
    if (keychain.objectForKey(tokenKey).isEmpty() && keychain.objectForKey(expirationKey).isEmpty())
        moveTokenToKeychain();
    // Read only now, because the move above may just have filled these entries.
    const QString text = keychain.objectForKey(tokenKey);
    const QDateTime expirationDate = QDateTime::fromString(keychain.objectForKey(expirationKey), Qt::ISODateWithMs);
    if (text.isEmpty() || !expirationDate.isValid())
        return;
    // A token that expires at this very moment already counts as expired. The user id isn't saved,
    // so a restored token has none.
    if (expirationDate > Calendar::now())
        client_->openWithToken({text, {}}, expirationDate);
    else
        deleteSavedToken();
}

void FBConnectController::cacheFacebookSession() const
{
    saveToken(client_->accessToken().text, client_->expirationDate());
}

// Runs when the session opens or closes, and also when an open one gets another token or other
// permissions.
void FBConnectController::sessionChanged()
{
    // An answer that belongs to the previous session must not set fbUser after the change.
    requestMe_.cancel();
    if (!client_->isOpen()) {
        setFbUser({});
        deleteSavedToken();
        return;
    }
    const QUrlQuery parameters{{"locale", ResvanaI18N::currentLanguageCode().code()}};
    requestMe_ =
        client_->sendGraphRequest("GET", "me", parameters, [this](const QVariantMap &result, const Error &error) {
            if (isConnectionProblem(error))
                return; // the saved session is restored at the next launch
            // Closing makes the client announce "isOpen" again, so sessionChanged() runs once more
            // and clears fbUser and the saved token.
            if (error)
                closeAndClearTokenInformation();
            else
                setFbUser(FacebookUser{result["name"].toString()});
        });
}

void FBConnectController::getAccessToken(TokenCompletion completion)
{
    getAccessTokenForPermissions(defaultReadPermissions(), completion);
}

void FBConnectController::getAccessTokenForPermissions(const QStringList &permissions,
                                                       const TokenCompletion &completion)
{
    // An open session answers at once with its present token, whatever `permissions` lists. To ask
    // for a further permission on an open session, openForCheck() goes to the client directly.
    if (client_->isOpen())
        return completion(client_->accessToken(), {});
    client_->openWithPermissions(permissions, guarded(this, [=, this](const Error &error) {
                                     if (error) {
                                         EventLog::skrell("facebook_login_error", error);
                                         return completion({}, error);
                                     }
                                     cacheFacebookSession();
                                     completion(client_->accessToken(), {});
                                 }));
}

void FBConnectController::deauthorizeApplication(std::function<void()> completion)
{
    // The completion runs after a failure as well, and isn't told of it. The local session stays
    // open; closing it is a separate call.
    client_
        ->sendGraphRequest("DELETE", "me/permissions", {},
                           [completion = std::move(completion)](const QVariantMap &, const Error &) { completion(); })
        .detach();
}

// Permissions

void FBConnectController::checkIfLoggedToPerformRead(const CheckCompletion &completion)
{
    // Any open session will do for reading, whichever permissions it has.
    client_->isOpen() ? completion(true) : openForCheck("basic_info", completion);
}

void FBConnectController::checkIfLoggedToPerformPublish(const CheckCompletion &completion)
{
    const QString permission = "publish_actions";
    // Publishing needs the permission itself. A session restored at launch starts with an empty
    // list, so the user is asked again even if they agreed in an earlier run.
    client_->permissions().contains(permission) ? completion(true) : openForCheck(permission, completion);
}

void FBConnectController::openForCheck(const QString &permission, const CheckCompletion &completion)
{
    // Consent can succeed without the permission being granted, so the granted list decides. After
    // an error the completion waits until handleError() is done, which may mean until the alert is
    // closed.
    client_->openWithPermissions({permission}, guarded(this, [=, this](const Error &error) {
                                     if (error)
                                         handleError(error, [completion] { completion(false); });
                                     else
                                         completion(client_->permissions().contains(permission));
                                 }));
}

// Errors

void FBConnectController::handleError(const Error &error, const std::function<void()> &errorHandled) const
{
    const auto finish = [errorHandled] {
        if (errorHandled)
            errorHandled();
    };
    const QString message =
        isConnectionProblem(error) ? translatedStringForTag("no_internet_message") : error.message();
    // A cancellation without a message ends silently. Any other error without one gets the generic
    // text, and a connection problem has already received its own text above.
    if (message.isEmpty() && facebookErrorCategory(error) == FacebookErrorCategory::UserCancelled)
        finish();
    else
        showMessage(message.isEmpty() ? translatedStringForTag("generic_error_message") : message,
                    translatedStringForTag("facebook_login_error_tile"), translatedStringForTag("OK"), {},
                    [finish](int) { finish(); });
    skrellError(error);
}

void FBConnectController::skrellError(const Error &error) const
{
    const FacebookErrorCategory category = facebookErrorCategory(error);
    QVariantMap data{{"error_type", facebookErrorType(category)}};
    // For a refusal such as code 200 the event also lists what the session was granted, for
    // example "email,user_location".
    if (category == FacebookErrorCategory::Permissions)
        data["permissions"] = client_->permissions().join(',');
    EventLog::skrell("fb_api_error", data);
}
