/*
 * Keeps the signed-in account consistent across memory, the stores, AccountSession and
 * RequestIdentity, and runs the login and profile requests that change it. A login goes from
 * loginWithParameters to parseLoginResponse, which signs out a different user before it stores and
 * announces the new one. Signing out, for whatever reason, ends in deAuthenticate. login_ and
 * reload_ hold one running request each. A call that is replaced or dropped is first moved out of
 * its member and cancelled last, because its completion may call back into the service and must
 * find the new state.
 */
#include "Core/Account/RZUserProfileService.h"

#include "Core/Account/ProfileParsing.h"
#include "Core/Networking/RPCFaults.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/Attribution/DeepLinkingAnalytic.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Tracking/RZIADSegmentsManager.h"
#include "Core/Tracking/RZOndrevoTracking.h"
#include "Kernio/RZKKeyChain.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/ImageDecoding.h"
#include "Platform/Storage/ImageEncoding.h"
#include "Platform/Storage/Keychain.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/URLLoading/URLError.h"

#include <QFile>
#include <QImage>

static const QString defaultEmailKey = QStringLiteral("RZSignInViewUserMailDefaultKey");

RZUserProfileService &RZUserProfileService::instance()
{
    return *singleton([] { return std::make_shared<RZUserProfileService>(); });
}

// keychainAnswers_ is the last member declared, so the members its callback uses are constructed
// before it and destroyed after it.
RZUserProfileService::RZUserProfileService()
    : keychainAnswers_(NotificationCenter::observe(KeychainAnsweredNotification, [this](const auto &) {
          if (isKeychainUnread_)
              performInitialUserUpdate();
          else if (isAuthenticated())
              storage_.storeCredentials(authToken_, authEmail_); // the keychain may have refused the token
      }))
{
    restore();
}

const Fields &RZUserProfileService::fields() const
{
    using Self = RZUserProfileService;
    // isAuthenticated and isLumaro have no setter of their own, so they name the key whose change
    // they follow. authEmail and userProfile are announced by change() in setCredentials and
    // setProfile.
    static const Fields table = Object::fields().with({
        observable("authToken"),
        derived("authEmail", &Self::authEmail),
        derived("userProfile", &Self::userProfile),
        derived("isAuthenticated", &Self::isAuthenticated, {"authToken"}),
        derived("isLumaro", &Self::isLumaro, {"userProfile"}),
    });
    return table;
}

void RZUserProfileService::Call::finish(const Error &error)
{
    request.cancel();
    // The completion is taken out before it runs, so a second finish() or cancel() can't run it
    // again, even from within the completion itself. A Call without a completion can be finished
    // too.
    if (const Completion finished = std::exchange(completion, nullptr))
        finished(error);
}

// State

void RZUserProfileService::restore()
{
    // No value means that the keychain couldn't be read, and the restore is tried again later. An
    // empty token is a definite answer: nobody is signed in.
    const std::optional<QString> token = storage_.authToken();
    isKeychainUnread_ = !token;
    // Without a stored profile there is no account to wait for, even if the keychain is unread.
    AccountSession::setAwaitingRestore(isKeychainUnread_ && !storage_.profile().isEmpty());
    if (!token || token->isEmpty())
        return;
    AccountSession::begin(*token);
    // The profile is set before the token, so an observer of isAuthenticated already finds it.
    setProfile(userProfileFromDictionary(storage_.profile()));
    setCredentials(*token, storage_.email());
}

void RZUserProfileService::performInitialUserUpdate()
{
    const auto hasStoredAccount = [this] { return !storage_.email().isEmpty() || !storage_.profile().isEmpty(); };
    // restore() may fail again here. The flag then stays set, which skips the sign-out below and
    // leaves the next call to retry.
    if (isKeychainUnread_ && hasStoredAccount()) {
        restore();
        // Until now the user appeared signed out, so both former states are false.
        if (isAuthenticated())
            postUserProfileChanged(false, false);
    }
    // The keychain has answered without a token, yet an email or profile is stored, so the remains
    // are cleared. Doing this while the keychain is unread would sign out a user whose token is
    // merely out of reach.
    if (!isKeychainUnread_ && !isAuthenticated() && hasStoredAccount())
        deAuthenticate(AccountSession::End::TokenExpired); // the token is lost
    // The exchange comes last so that it runs only if the other conditions hold. A call made
    // offline leaves profileUpdated_ false, and a later call can still reload.
    if (isAuthenticated() && ApplicationServices::shared().online() && !std::exchange(profileUpdated_, true))
        reloadUserProfile();
}

void RZUserProfileService::setCredentials(const QString &token, const QString &email)
{
    // The identity changes before the observers run, so a request that one of them sends carries
    // the new token. The email goes before the token for a similar reason: whoever sees the new
    // token can read the matching address.
    RequestIdentity::change([&](RequestIdentity &identity) { identity.authToken = token; });
    change("authEmail", authEmail_, email);
    // Signing out changes the token as well, hence the second condition.
    if (change("authToken", authToken_, token) && isAuthenticated())
        trackPredefinedGoal("visitor_logged_in");
}

void RZUserProfileService::setProfile(std::shared_ptr<const RZUserProfile> profile)
{
    // A null profile resets the ID to 0 and both flags to false. The profile must be read here,
    // before it is moved into userProfile_ below.
    RequestIdentity::change([&](RequestIdentity &identity) {
        identity.userID = profile ? profile->userId : 0;
        identity.isLumaro = profile && profile->isLumaro;
        identity.usesBusinessTool = profile && profile->isBusinessToolUser;
    });
    change("userProfile", userProfile_, std::move(profile));
}

// The caller passes the former state, which it has to read before changing anything. The new state
// is read here, so this must run after the setters.
void RZUserProfileService::postUserProfileChanged(bool wasAuthenticated, bool wasLumaro, bool explicitly)
{
    NotificationCenter::post(UserProfileChangedNotification, this,
                             {{UserWasAuthenticatedInfoKey, wasAuthenticated},
                              {UserIsAuthenticatedInfoKey, isAuthenticated()},
                              {UserWasLumaroInfoKey, wasLumaro},
                              {UserIsLumaroInfoKey, isLumaro()},
                              {kUserLoggedOutExplicitlyInfoKey, explicitly}});
}

QString RZUserProfileService::defaultEmail() const
{
    return UserDefaults::standard()->string(defaultEmailKey);
}

void RZUserProfileService::setDefaultEmail(const QString &email)
{
    if (email != defaultEmail())
        UserDefaults::standard()->set(defaultEmailKey, email.isEmpty() ? QVariant() : email);
}

// Signing in

void RZUserProfileService::loginWithEmail(const QString &email, const QString &password, Completion completion)
{
    loginWithParameters({{"email", email}, {"password", password}}, std::move(completion));
}

void RZUserProfileService::loginWithFBAccessToken(const FacebookAccessToken &token, Completion completion)
{
    loginWithParameters({{"fb_access_token", token.text}, {"fb_version", 2}}, std::move(completion));
}

void RZUserProfileService::loginWithFBAccessToken(const FacebookAccessToken &token, const QString &mergeAccountPassword,
                                                  Completion completion)
{
    loginWithParameters({{"fb_access_token", token.text}, {"password", mergeAccountPassword}, {"fb_version", 2}},
                        std::move(completion));
}

void RZUserProfileService::loginWithWechatAccessToken(const QString &code, Completion completion)
{
    loginWithParameters({{"wechat_code", code}}, std::move(completion));
}

void RZUserProfileService::loginWithOneTimePasswordId(const QString &id, const QString &token, Completion completion)
{
    loginWithParameters({{"otp_id", id}, {"otp_token", token}}, std::move(completion));
}

void RZUserProfileService::loginWithParameters(const QVariantMap &parameters, Completion completion)
{
    // The next link to Facebook would use an open session without asking.
    if (!parameters.contains("fb_access_token"))
        PluggedIn<FacebookSession>::get().closeAndClearTokenInformation();
    // The login asks for the same optional sections as a reload, so its profile can be stored as a
    // complete one. The parameters are inserted last and win over an equal key.
    QVariantMap body = profileArgs();
    body["device_id"] = ApplicationServices::shared().deviceID();
    body.insert(parameters);
    // Only a login by email has this parameter. For the others the address is empty, and
    // parseLoginResponse takes the one in the profile.
    const auto received = [this, email = parameters["email"].toString()](const QVariant &response) {
        Call call = std::exchange(login_, {}); // an observer may start another one
        // An unusable response goes through loginFailed like a failed request, so the caller gets
        // a login error either way.
        call.finish(parseLoginResponse(response, email) ? Error() : loginFailed(badResponseError()));
    };
    const auto failed = [this](const Error &error) { login_.finish(loginFailed(error)); };
    EventLog::skrell("login_attempt");
    // The new call is in place before the old one is cancelled. If the old completion starts yet
    // another login, that one replaces this call properly.
    std::exchange(login_,
                  {RPCManager::callWithPostParams("mobile.login", body, received, failed), std::move(completion)})
        .cancel();
}

static void trackLogin(qint64 userID)
{
    EventLog::skrell("login_succeeded");
    trackPredefinedGoal("profile_login");
    RZIADSegmentsManager::addClientToSegment("58f63d");
    EventLog::skrell("logged_in",
                     DeepLinkingAnalytic::dictionaryByAppendingParameters({{"uid", QString::number(userID)}}));
}

bool RZUserProfileService::parseLoginResponse(const QVariant &response, const QString &email)
{
    const QString token = response.toMap()["auth_token"].toString();
    const QVariantMap dictionary = userProfileFrom_GetProfileCall(response.toMap()["profile"].toMap());
    const auto profile = userProfileFromDictionary(dictionary);
    // Nothing has been changed up to here, so a response without a token or a readable profile
    // leaves the current sign-in as it was.
    if (token.isEmpty() || !profile)
        return false;

    // The stores may hold the data of an account that a locked keychain kept from being restored.
    const QVariantMap stored = storage_.profile();
    // With uid 7 stored, a login as 7 goes on with the same account, while a login as 9 signs 7
    // out first. If the user is signed in but the stored profile is empty, the uid reads as 0,
    // which also counts as another user.
    if ((isAuthenticated() || !stored.isEmpty()) && stored["uid"].toLongLong() != profile->userId)
        deAuthenticate(AccountSession::End::UserChanged);
    // If this reload stayed in reload_ and its old token were refused, its failure handler would
    // sign out the new login.
    Call reloadWithOldToken = std::exchange(reload_, {});
    expiredToken_.clear();
    isKeychainUnread_ = false;
    // The response has just brought a fresh profile, so performInitialUserUpdate needn't reload
    // it.
    profileUpdated_ = true;

    // Read after the possible deAuthenticate. A switch from 7 to 9 is therefore posted as two
    // changes, a sign-out and then a sign-in with a former state of false.
    const bool wasAuthenticated = isAuthenticated();
    const bool wasLumaro = isLumaro();
    const QString address = email.isEmpty() ? profile->email() : email;
    storage_.storeCredentials(token, address);
    storage_.storeProfile(dictionary);
    // The same user signing in again keeps the running session, so work that checks for the
    // current session isn't dropped.
    if (!wasAuthenticated)
        AccountSession::begin(token);
    setCredentials(token, address);
    EventLog::skrell("user_login", {{"auth_email", address}});
    setProfile(profile);
    postUserProfileChanged(wasAuthenticated, wasLumaro);
    reloadWithOldToken.cancel();
    trackLogin(profile->userId);
    return true;
}

Error RZUserProfileService::loginFailed(const Error &cause) const
{
    // Happens on every failure that gets here, including a lost connection, and also while a user
    // is signed in.
    removeLocalSecrets();
    const Error error = loginErrorForFailure(cause);
    if (isLoginError(error, LoginError::TooManyAttempts))
        trackPredefinedGoal("profile_login_too_many_tries");
    // Logs the cause next to the login error made from it, so that different causes with the same
    // login error can be told apart.
    EventLog::skrell("login_error",
                     {{"domain", cause.domain()},
                      {"code", cause.code()},
                      {"code_name", englishDescription(cause)},
                      {"login_error_code", error.code()}});
    return error;
}

// Signing out

void RZUserProfileService::logout()
{
    if (!isAuthenticated())
        return;
    // Needs the token, which deAuthenticate clears.
    pendingLogout_.start(authToken_);
    // Taken out before the observers run, so that a login started by one of them isn't the one
    // cancelled below.
    Call login = std::exchange(login_, {});
    deAuthenticate(AccountSession::End::SignedOut);
    EventLog::skrell("logout");
    trackPredefinedGoal("profile_logout");
    login.cancel();
}

void RZUserProfileService::invalidateAuthToken()
{
    // Several requests may report the same refused token. After the first, this return keeps
    // expiredToken_ from being overwritten with an empty one.
    if (!isAuthenticated())
        return;
    expiredToken_ = authToken_;
    deAuthenticate(AccountSession::End::TokenExpired);
}

// Leaves login_ running, so a refused token doesn't stop a sign-in that is under way. logout()
// drops it itself.
void RZUserProfileService::deAuthenticate(AccountSession::End reason)
{
    EventLog::skrell("user_logout", {{"auth_email", authEmail_.isEmpty() ? "(nil)" : authEmail_}});
    const bool wasAuthenticated = isAuthenticated();
    const bool wasLumaro = isLumaro();
    Call reload = std::exchange(reload_, {});
    PluggedIn<FacebookSession>::get().closeAndClearTokenInformation();
    // Must come before storage_.clear() and setProfile(nullptr), because it finds the password
    // entries by the stored email and the profile's email.
    removeLocalSecrets();
    deleteProfilePictureFromDisk();
    storage_.clear();
    setCredentials({}, {});
    setProfile(nullptr);
    AccountSession::end(reason);
    KeyValueStorage::defaultStorage().synchronize();
    postUserProfileChanged(wasAuthenticated, wasLumaro, reason == AccountSession::End::SignedOut);
    reload.cancel();
}

// Not the whole keychain, because the API token in it belongs to the device.
void RZUserProfileService::removeLocalSecrets() const
{
    // The two addresses can differ, since parseLoginResponse stores the one the user typed. The
    // set removes the duplicate if they are equal.
    const QSet<QString> keys{storage_.email(), orEmpty(userProfile_).email(), "SecureResvanaAuthenticationType",
                             "FBAccessTokenKey", "FBExpirationDateKey"};
    for (const QString &key : keys)
        RZKKeyChain::localKeychain().setObject({}, key);
}

// The profile

bool RZUserProfileService::seesAspiringLumaroView() const
{
    // The order matters: trackVariant runs only for aspiring members, which keeps others out of
    // the experiment.
    return orEmpty(userProfile_).lumaroInfo.isAspiringMember()
        && trackVariant("lumaro_show_aspiring_lumaro_view_v2_iphone") > 0;
}

QStringList RZUserProfileService::dataFieldsToRequest() const
{
    QStringList names{"include_cc_details",       "include_all_ccs",          "include_preferred",
                      "cc_detail_level",          "detailed_lumaro_status",   "include_business_data",
                      "preferred_travel_purpose", "include_business_cc_info", "include_bbtool_info"};
    if (seesAspiringLumaroView())
        names << "include_last_stayed_resvanas";
    if (profileHasMultipleEmails())
        names << "include_email_info";
    names << "include_traveller_party"
          << "preferred_version";
    if (RZOndrevoTracking::profileEstimatedBudgetRangeExperimentEnabled())
        names << "include_price_buckets";
    return names;
}

QVariantMap RZUserProfileService::profileArgs() const
{
    // The result looks like {"dwim": 1, "include_preferred": "1", ...}, with one "1" for each
    // requested section.
    QVariantMap arguments{{"dwim", 1}};
    for (const QString &name : dataFieldsToRequest())
        arguments[name] = "1";
    return arguments;
}

void RZUserProfileService::reloadUserProfile(Completion completion)
{
    // Recorded now because the request itself may change the answer: a refused token signs the
    // user out before the completion runs.
    const bool isSent = isAuthenticated() && ApplicationServices::shared().online();
    reloadUserProfileKeepingPassword([this, isSent, completion = std::move(completion)](const Error &error) {
        if (completion)
            completion(error);
        const RZKKeyChain &keychain = RZKKeyChain::localKeychain();
        const QString email = orEmpty(userProfile_).email();
        // After a refused token the profile is gone and the email is empty, but deAuthenticate has
        // already removed the password. Other errors, such as a timeout, don't keep the password
        // from being removed.
        if (!isSent || isLoginError(error, LoginError::Cancelled) || email.isEmpty())
            return;
        if (!keychain.objectForKey(email).isEmpty() && keychain.setObject({}, email))
            EventLog::skrell("local_keychain_password_removed__to_graphite");
    });
}

// The completion must not be empty, because the two early returns call it unchecked. They do so
// before this method returns.
void RZUserProfileService::reloadUserProfileKeepingPassword(Completion completion)
{
    if (!isAuthenticated())
        return completion(loginError(LoginError::SignedOut));
    if (!ApplicationServices::shared().online())
        return completion(URLError::make(URLError::NotConnectedToInternet, {}));

    const auto received = [this](const QVariant &response) {
        // Moved out first because updateUserProfile cancels whatever is in reload_. This caller
        // would otherwise get Cancelled for a reload that worked.
        Call call = std::exchange(reload_, {});
        // No merge, because the request asked for the optional sections, and one that is absent
        // now must not survive from the old profile.
        const bool isUsable = updateUserProfile(userProfileFrom_GetProfileCall(response.toMap()), false);
        call.finish(isUsable ? Error() : badResponseError());
    };
    const auto failed = [this](const Error &error) {
        // Moved out so that deAuthenticate can't cancel it, and the caller gets the real error.
        Call call = std::exchange(reload_, {});
        if (isRefusedToken(error)) {
            GoogleAnalyticsHelper::trackEvent("Profile - AuthTokenInvalid", "Client Logout Implicitly");
            // The explanation is requested with the token. The client posts this too late for that.
            NotificationCenter::post(AuthTokenRefusedNotification);
            invalidateAuthToken();
        }
        call.finish(error);
    };
    std::exchange(reload_,
                  {RPCManager::call("mobile.getProfile", profileArgs(), received, failed), std::move(completion)})
        .cancel();
}

bool RZUserProfileService::updateUserProfile(QVariantMap dictionary, bool merge)
{
    // Without merge this is empty and the loop copies nothing. With it, a stored "cc_details" is
    // kept only if the new dictionary lacks that key; an empty value in the new one still wins.
    const QVariantMap stored = merge ? storage_.profile() : QVariantMap();
    for (const char *key : {"cc_details", "detailed_lumaro_status", "preferred", "preferred_travel_purpose",
                            "company_credit_cards", "business_address"}) {
        if (stored.contains(key) && !dictionary.contains(key))
            dictionary[key] = stored[key];
    }
    const auto profile = userProfileFromDictionary(dictionary);
    // If the stored profile was unreadable, userProfile_ is null and there is no ID to compare, so
    // a readable profile is accepted as it is.
    if (!isAuthenticated() || !profile || (userProfile_ && userProfile_->userId != profile->userId))
        return false;
    const bool wasLumaro = isLumaro();
    // The server may have answered a running reload before this change.
    Call outdated = std::exchange(reload_, {});
    storage_.storeProfile(dictionary);
    setProfile(profile);
    postUserProfileChanged(true, wasLumaro);
    // The waiting completion moves to a new request. The cancel() below then only stops the old
    // one, and the caller isn't told that its reload was cancelled.
    if (merge && outdated.completion) // it was to bring the sections that are missing here
        reloadUserProfileKeepingPassword(std::exchange(outdated.completion, nullptr));
    outdated.cancel();
    return true;
}

static QString profilePicturePath()
{
    // The path is the same for every account, so deAuthenticate has to delete the file, or the
    // next user would see the picture.
    return AppFolders::temporary() + "/kProfilePictureTemporaryFilename.jpg";
}

void RZUserProfileService::saveProfilePictureToDisk(const QImage &picture)
{
    // An empty result means that encoding failed, and an earlier picture is then left in place.
    if (const QByteArray jpeg = jpegData(picture, 100); !jpeg.isEmpty())
        logIfFailed("Saving the profile picture", replaceFile(profilePicturePath(), jpeg));
}

QImage RZUserProfileService::loadProfilePictureFromDisk() const
{
    return decodedImage(readFile(profilePicturePath()));
}

void RZUserProfileService::deleteProfilePictureFromDisk()
{
    QFile::remove(profilePicturePath());
}
