#pragma once

#include "Core/Account/AccountStorage.h"
#include "Core/Account/PendingLogout.h"
#include "Core/Account/SocialSignIn.h"
#include "Core/DataModel/Profile/RZUserProfile.h"
#include "Core/Support/Identity/AccountSession.h"

class QImage;

// Signs the user in and out, and holds the profile. Each change updates AccountSession and RequestIdentity and then
// posts UserProfileChangedNotification. The keys "authToken", "authEmail", "isAuthenticated" and "userProfile" are
// observable. Every completion runs exactly once, with LoginError::Cancelled if a newer request or a change of account
// made the response useless. Main thread only.
class RZUserProfileService : public Object
{
public:
    using Completion = std::function<void(const Error &)>;

    // The first call restores the stored sign-in, without a notification.
    static RZUserProfileService &instance();
    RZUserProfileService();
    const Fields &fields() const override;

    bool isAuthenticated() const { return !authToken_.isEmpty(); }
    bool isLumaro() const { return userProfile_ && userProfile_->isLumaro; }
    // Whether the start screen tells the user how close membership is. Exposes only those it concerns to the
    // experiment.
    bool seesAspiringLumaroView() const;
    const QString &authToken() const { return authToken_; }
    const QString &authEmail() const { return authEmail_; }
    // Null while signed out, and until the next reload if the stored profile was unreadable.
    const std::shared_ptr<const RZUserProfile> &userProfile() const { return userProfile_; }
    // The address that the sign-in form offers.
    QString defaultEmail() const;
    void setDefaultEmail(const QString &email);

    // Signing in. Failures are in RZLoginErrorDomain. Only the latest attempt counts.
    void loginWithEmail(const QString &email, const QString &password, Completion completion);
    void loginWithFBAccessToken(const FacebookAccessToken &token, Completion completion);
    void loginWithFBAccessToken(const FacebookAccessToken &token, const QString &mergeAccountPassword,
                                Completion completion);
    void loginWithWechatAccessToken(const QString &code, Completion completion);
    void loginWithOneTimePasswordId(const QString &id, const QString &token, Completion completion);

    // Signs out at once. The server is told in the background.
    void logout();
    // Signs out because the server has rejected the current token.
    void invalidateAuthToken();
    // Whether the server has rejected this token, and no user has signed in since.
    bool hasJustExpired(const QString &token) const { return !token.isEmpty() && token == expiredToken_; }

    // Also removes the account's password from the keychain afterwards.
    void reloadUserProfile(Completion completion = {});
    void reloadUserProfileKeepingPassword(Completion completion);
    // Takes the stored form of a profile. Returns false and changes nothing unless it is the signed-in user's.
    // With `merge`, cards, preferences and other optional sections that it lacks are kept.
    bool updateUserProfile(QVariantMap dictionary, bool merge);
    // The optional sections that profile requests ask for.
    QStringList dataFieldsToRequest() const;

    void connectFacebook(Completion completion);
    // An account that is left without a password is signed out. `email` is where its reset link goes.
    void disconnectFacebook(const QString &newPassword,
                            std::function<void(const QString &email, const Error &)> completion);

    // A new picture, kept until the server has processed the upload.
    void saveProfilePictureToDisk(const QImage &picture);
    QImage loadProfilePictureFromDisk() const;
    void deleteProfilePictureFromDisk();

    // Call once the stores are running, and whenever the network may have become available. Completes an interrupted
    // restore, and reloads the profile once for each launch.
    void performInitialUserUpdate();

private:
    // A request whose completion also runs when it is cancelled.
    struct Call
    {
        RequestHandle request;
        Completion completion;

        void finish(const Error &error);
        void cancel() { finish(loginError(LoginError::Cancelled)); }
    };

    void restore();
    QVariantMap profileArgs() const;
    void loginWithParameters(const QVariantMap &parameters, Completion completion);
    bool parseLoginResponse(const QVariant &response, const QString &email);
    Error loginFailed(const Error &cause) const;
    void setCredentials(const QString &token, const QString &email);
    void setProfile(std::shared_ptr<const RZUserProfile> profile);
    void postUserProfileChanged(bool wasAuthenticated, bool wasLumaro, bool explicitly = false);
    void deAuthenticate(AccountSession::End reason);
    void removeLocalSecrets() const;
    void linkFacebookWithAccessToken(const FacebookAccessToken &token, Completion completion);
    bool mergeLinkedProfile(const QVariant &response);

    AccountStorage storage_;
    PendingLogout pendingLogout_;
    QString authToken_;
    QString authEmail_;
    QString expiredToken_;
    std::shared_ptr<const RZUserProfile> userProfile_;
    Call login_;
    Call reload_;
    bool profileUpdated_ = false;
    bool isKeychainUnread_ = false;
    Subscription keychainAnswers_;
};
