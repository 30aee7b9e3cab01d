#pragma once

#include "Core/Account/SocialSignIn.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/RequestHandle.h"
#include "UI/SocialSignIn/ConsentClient.h"

#include <QDateTime>

// Facebook's session and Graph requests. Main thread only.
class FacebookClient : public Object
{
public:
    using Completion = std::function<void(const Error &)>;
    using GraphCompletion = std::function<void(const QVariantMap &result, const Error &)>;

    const Fields &fields() const override;

    // Observable.
    bool isOpen() const { return !token_.text.isEmpty(); }
    const FacebookAccessToken &accessToken() const { return token_; }
    const QDateTime &expirationDate() const { return expirationDate_; }
    const QStringList &permissions() const { return permissions_; }

    // Asks the user. An open session gets the permissions in addition, and stays open if the user declines.
    void openWithPermissions(const QStringList &permissions, const Completion &completion);
    // Opens the session of an earlier run.
    void openWithToken(const FacebookAccessToken &token, const QDateTime &expirationDate);
    void closeAndClearTokenInformation() { setSession({}, {}, {}); }

    // `method` is that of HTTP. The completion runs once, unless the request is cancelled.
    RequestHandle sendGraphRequest(const QString &method, const QString &path, const QUrlQuery &parameters,
                                   const GraphCompletion &completion);
    bool handleURL(const QUrl &url) { return consent_.handleURL(url); }

private:
    void setSession(const FacebookAccessToken &token, const QDateTime &expirationDate, const QStringList &permissions);

    ConsentClient consent_{"resvana-facebook"};
    FacebookAccessToken token_;
    QDateTime expirationDate_;
    QStringList permissions_;
};
