#pragma once

#include "Core/Account/AccountError.h"

#include <functional>

class QUrl;
struct WechatShareActivity;

struct FacebookAccessToken
{
    QString text;
    QString userID;
};

// The Facebook client, plugged in with PluggedIn<FacebookSession>. The default has no client. Main thread only.
class FacebookSession
{
public:
    virtual ~FacebookSession() = default;

    // With the default read permissions. LoginError::Cancelled if the user declines.
    virtual void getAccessToken(std::function<void(const FacebookAccessToken &, const Error &)> completion)
    {
        completion({}, loginError(LoginError::MethodUnavailable));
    }
    // Returns false for a link that isn't the client's.
    virtual bool handleOpenURL(const QUrl & /*url*/) { return false; }
    virtual void closeAndClearTokenInformation() {}
    virtual void deauthorizeApplication(std::function<void()> completion) { completion(); }
};

// Asks for the password of the account that has the same email address as the Facebook user.
class FacebookMergePrompt
{
public:
    enum class Choice { Closed, RestorePassword, Continue };

    virtual ~FacebookMergePrompt() = default;
    // Completes once, and closes its screen.
    virtual void ask(const QString & /*email*/, const QString & /*facebookUserID*/,
                     std::function<void(Choice, const QString &password)> completion)
    {
        completion(Choice::Closed, {});
    }
};

// The Google client, plugged in like the Facebook client.
class GoogleSession
{
public:
    virtual ~GoogleSession() = default;
    virtual bool handleURL(const QUrl & /*url*/) { return false; }
};

// The WeChat client, plugged in like the Facebook client.
class WechatSession
{
public:
    virtual ~WechatSession() = default;

    virtual bool isAvailable() const { return false; }
    virtual bool handleOpenURL(const QUrl & /*url*/) { return false; }
    // Hands the content to the client, in which the user chooses the recipient.
    virtual void share(const WechatShareActivity &) {}
    // LoginError::Cancelled if the user cancels or refuses.
    virtual void getAuthorizationCode(std::function<void(const QString &code, const Error &)> completion)
    {
        completion({}, loginError(LoginError::MethodUnavailable));
    }
};
