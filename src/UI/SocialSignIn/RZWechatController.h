#pragma once

#include "Core/Account/SocialSignIn.h"
#include "Platform/Foundation/Object.h"
#include "UI/SocialSignIn/ConsentClient.h"
#include "UI/SocialSignIn/RZWechatOperation.h"

inline const QString RZWechatCallErrorDomain = QStringLiteral("RZWechatCallErrorDomain");

// Signs in with WeChat and shares to it, one operation at a time. Callbacks run later, on the main thread, which is the
// only one to use it from.
class RZWechatController : public Object, public WechatSession
{
public:
    using CodeCompletion = std::function<void(const QString &code, const Error &)>;
    using ResponseCallback = std::function<void(const RZWechatResponse &)>;

    static const std::shared_ptr<RZWechatController> &sharedInstance();
    static QStringList defaultPermissions();

    // Fails with RZWechatCallErrorDomain and the code of the response.
    void getAccessTokenForPermissions(const QStringList &permissions, const CodeCompletion &completion);
    void sendMessageRequest(const WechatShareActivity &message, const ResponseCallback &callback);

    bool isAvailable() const override;
    bool handleOpenURL(const QUrl &url) override { return consent_.handleURL(url); }
    void share(const WechatShareActivity &message) override { sendMessageRequest(message, {}); }
    void getAuthorizationCode(CodeCompletion completion) override;

private:
    void addOperation(RZWechatOperation operation, const QString &page, const ConsentClient::Parameters &parameters);
    void processFromWechatResponse(const RZWechatResponse &response);
    void cancelCurrentOperation();
    // Tells the user that WeChat can't be reached.
    void currentOperationFailed();

    ConsentClient consent_{"resvana-wechat"};
    std::optional<RZWechatOperation> currentOperation_;
    int operations_ = 0;
};
