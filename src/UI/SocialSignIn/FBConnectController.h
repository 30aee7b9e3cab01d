#pragma once

#include "UI/SocialSignIn/FacebookClient.h"

// The signed-in user's record at Facebook.
struct FacebookUser
{
    QString name;

    friend bool operator==(const FacebookUser &, const FacebookUser &) = default;
};

// The application's Facebook session. Its token is kept in the keychain, so that the session opens again at the next
// start. Main thread only.
class FBConnectController : public Object, public FacebookSession
{
public:
    using TokenCompletion = std::function<void(const FacebookAccessToken &, const Error &)>;
    using CheckCompletion = std::function<void(bool isPermitted)>;

    FBConnectController();
    static const std::shared_ptr<FBConnectController> &sharedInstance();
    static QStringList defaultReadPermissions();

    const Fields &fields() const override;

    // Null until Facebook has sent it, and after the session has closed. Observable.
    const std::optional<FacebookUser> &fbUser() const { return fbUser_; }

    void getAccessTokenForPermissions(const QStringList &permissions, const TokenCompletion &completion);
    // Both ask the user if necessary, and complete once. A failure has been shown by then.
    void checkIfLoggedToPerformRead(const CheckCompletion &completion);
    void checkIfLoggedToPerformPublish(const CheckCompletion &completion);
    // Shows and records a Facebook error. The callback runs when the user has closed the alert.
    void handleError(const Error &error, const std::function<void()> &errorHandled = {}) const;
    // Opens the session of the last run, unless its token has expired.
    void checkCachedFacebookSession();

    void getAccessToken(TokenCompletion completion) override;
    bool handleOpenURL(const QUrl &url) override { return client_->handleURL(url); }
    void closeAndClearTokenInformation() override { client_->closeAndClearTokenInformation(); }
    void deauthorizeApplication(std::function<void()> completion) override;

private:
    void sessionChanged();
    void cacheFacebookSession() const;
    void openForCheck(const QString &permission, const CheckCompletion &completion);
    void skrellError(const Error &error) const;
    void setFbUser(const std::optional<FacebookUser> &user) { change("fbUser", fbUser_, user); }

    const std::shared_ptr<FacebookClient> client_ = std::make_shared<FacebookClient>();
    std::optional<FacebookUser> fbUser_;
    RequestHandle requestMe_;
    Subscription sessionChanges_;
};
