#pragma once

#include "Core/Account/SocialSignIn.h"
#include "Platform/Foundation/Object.h"
#include "UI/SocialSignIn/ConsentClient.h"

// Asks for a Google account, with the experiment "ios_google_sign_in". Our servers take no Google token yet, so this
// doesn't sign the user in. Main thread only.
class GoogleSignInService : public Object, public GoogleSession
{
public:
    // Empty if the user has declined or Google has failed.
    using AccessTokenReceived = std::function<void(const QString &accessToken)>;

    static const std::shared_ptr<GoogleSignInService> &sharedInstance();
    static bool isGoogleSignInEnabled();

    // Does nothing without the experiment. May be called again when that has changed.
    void setup();
    // A newer call replaces the callback.
    void signInUsingViewController(UIViewController &presenter, AccessTokenReceived onAccessToken);
    bool handleURL(const QUrl &url) override { return consent_.handleURL(url); }

    const QStringList &scopes() const { return scopes_; }

private:
    ConsentClient consent_{"resvana-google"};
    QString clientIdentifier_, language_;
    QStringList scopes_;
    AccessTokenReceived onAccessToken_;
    int attempts_ = 0;
};
