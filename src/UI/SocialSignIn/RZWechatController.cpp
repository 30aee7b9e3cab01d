/*
 * Runs authorization and sharing as WeChat pages, one operation at a time. addOperation() cancels
 * the current operation, stores the new one and opens its page. The page's answer becomes a
 * response, and processFromWechatResponse() takes the operation out and queues its callback.
 * Failures and cancellations go the same way, so a caller hears of them through the same callback.
 */
#include "UI/SocialSignIn/RZWechatController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/ImageEncoding.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Sharing/RZWechatShare.h"

namespace {

// `kind` is used only for an error, when there is no answer to read. addOperation() passes on
// cancellations alone, hence the fixed code. In an answer, anything but "message" counts as an
// authorization.
RZWechatResponse responseIn(const QUrlQuery &answer, const Error &error, RZWechatOperationKind kind)
{
    if (error)
        return {.kind = kind, .errorCode = RZWechatResponse::Cancelled};
    const auto value = [&](const char *name) { return answer.queryItemValue(name, QUrl::FullyDecoded); };
    return {.kind = value("kind") == "message" ? RZWechatOperationKind::Message : RZWechatOperationKind::Authorization,
            .errorCode = value("errcode").toInt(),
            .errorText = value("errstr"),
            .code = value("code"),
            .state = value("state"),
            .language = value("lang"),
            .country = value("country")};
}

// Small enough for the query of a URL.
QString thumbnailOf(const WechatShareActivity &message)
{
    constexpr int side = 80, quality = 60;
    // The explicit thumbnail wins over the full picture.
    const QImage &picture = message.shareImageThumbnail.isNull() ? message.shareImage : message.shareImageThumbnail;
    if (picture.isNull())
        return {};
    // The longer side becomes 80 pixels: 400 x 200 turns into 80 x 40, and a smaller picture is
    // enlarged. Base64 then adds about a third to the size of the JPEG data.
    return jpegData(picture.scaled(side, side, Qt::KeepAspectRatio, Qt::SmoothTransformation), quality).toBase64();
}

} // namespace

const std::shared_ptr<RZWechatController> &RZWechatController::sharedInstance()
{
    return singleton([] { return std::make_shared<RZWechatController>(); });
}

QStringList RZWechatController::defaultPermissions()
{
    return {"snsapi_message", "snsapi_userinfo", "snsapi_friend", "snsapi_contact"};
}

bool RZWechatController::isAvailable() const
{
    // Without this address addOperation() can't open a page and fails at once.
    return !RZServerConfigurationManager::serverConfiguration()->wechatUrl.isEmpty();
}

void RZWechatController::getAuthorizationCode(CodeCompletion completion)
{
    getAccessTokenForPermissions(defaultPermissions(), [=](const QString &code, const Error &error) {
        // Closing the page and refusing consent both become the common cancellation error, so
        // callers needn't know WeChat's codes. Other errors pass through unchanged.
        const bool isCancelled = error.is(RZWechatCallErrorDomain, RZWechatResponse::Cancelled)
            || error.is(RZWechatCallErrorDomain, RZWechatResponse::Denied);
        completion(code, isCancelled ? loginError(LoginError::Cancelled) : error);
    });
}

void RZWechatController::getAccessTokenForPermissions(const QStringList &permissions, const CodeCompletion &completion)
{
    // Despite the method's name, a success delivers the "code" item of the answer and not an
    // access token.
    const auto received = [completion](const RZWechatResponse &response) {
        if (response.errorCode != RZWechatResponse::Success) {
            EventLog::skrell("wechat_login_failed",
                             {{"error_code", response.errorCode},
                              {"error_string", response.errorText},
                              {"type", int(response.kind)}});
            return completion({}, {RZWechatCallErrorDomain, response.errorCode, {{"errStr", response.errorText}}});
        }
        EventLog::skrell("wechat_login_ok",
                         {{"state", response.state}, {"lang", response.language}, {"country", response.country}});
        completion(response.code, {});
    };
    addOperation({RZWechatOperationKind::Authorization, received}, "authorize",
                 {{"appid", RZServerConfigurationManager::serverConfiguration()->wechatApplication},
                  {"scope", permissions.join(',')}});
}

void RZWechatController::sendMessageRequest(const WechatShareActivity &message, const ResponseCallback &callback)
{
    // The link is encoded here as a URL, and ConsentClient::ask() encodes it once more as a query
    // value, so its own "&" and "=" can't break up the query. Without a picture the thumbnail is
    // empty.
    addOperation({RZWechatOperationKind::Message, callback}, "share",
                 {{"appid", RZServerConfigurationManager::serverConfiguration()->wechatApplication},
                  {"title", message.shareTitle},
                  {"description", message.shareDescription},
                  {"link", message.shareLink.toString(QUrl::FullyEncoded)},
                  {"thumbnail", thumbnailOf(message)}});
}

// Operations

void RZWechatController::addOperation(RZWechatOperation operation, const QString &page,
                                      const ConsentClient::Parameters &parameters)
{
    // Has to come before the new operation is stored, or the new one would be cancelled. The old
    // callback is only queued, so it can't run in the middle of this method.
    cancelCurrentOperation();
    // Copied before the operation is moved away, because the answer needs it later.
    const RZWechatOperationKind kind = operation.kind;
    currentOperation_ = std::move(operation);
    QUrl address = RZServerConfigurationManager::serverConfiguration()->wechatUrl;
    if (!address.isEmpty())
        address = address.resolved(QUrl(page));
    // Opening page 2 closes page 1, whose cancellation then arrives with number 1 while
    // operations_ is 2. Without the comparison it would end operation 2.
    const auto answered = [this, kind, number = ++operations_](const QUrlQuery &answer, const Error &error) {
        if (number != operations_) // the page of an earlier operation may close later
            return;
        // The user closing the page is an ordinary result and shows no alert, unlike a page that
        // failed to load.
        if (error && !isLoginError(error, LoginError::Cancelled))
            currentOperationFailed();
        else
            processFromWechatResponse(responseIn(answer, error, kind));
    };
    // After false the page's completion never runs, so the operation has to be ended here.
    if (!consent_.ask(address, parameters, guarded(this, answered)))
        currentOperationFailed();
}

// Needs a current operation, which it reads without checking. The operation is removed only at the
// end, since the log needs its kind.
void RZWechatController::currentOperationFailed()
{
    const bool isMessage = currentOperation_->kind == RZWechatOperationKind::Message;
    EventLog::skrell("wechat_op_failed", {{"request_class", isMessage ? "message" : "authorization"}});
    showMessage({}, translatedStringForTag("ios_wechat_failed_api_call"));
    // The user has been told by the alert, and the caller gets the same Cancelled response as if
    // the page had been closed.
    cancelCurrentOperation();
}

void RZWechatController::cancelCurrentOperation()
{
    if (currentOperation_)
        processFromWechatResponse({.kind = currentOperation_->kind, .errorCode = RZWechatResponse::Cancelled});
}

void RZWechatController::processFromWechatResponse(const RZWechatResponse &response)
{
    // Taking the operation out first means that it can be answered only once; a further response
    // finds nothing and is ignored.
    const auto operation = std::exchange(currentOperation_, std::nullopt);
    if (!operation || !operation->callback)
        return;
    // A response of another kind has no result for the caller, whose callback must still run.
    const RZWechatResponse delivered = response.kind == operation->kind
        ? response
        : RZWechatResponse{.kind = operation->kind, .errorCode = RZWechatResponse::Cancelled};
    // Queued so that the callback runs after the present call has finished. It may then start
    // another operation, even if this one was cancelled from within addOperation().
    DispatchQueue::main().async([callback = operation->callback, delivered] { callback(delivered); });
}
