/*
 * Sends a command as JSON and reports the answer to a weakly held delegate. callMethod() cancels
 * the previous command, builds body and headers from one copy of the identity and gives the
 * request to the department, whose completion moves to the main queue before reporting. The
 * Running object ties an answer to its command: the report holds it weakly, so once cancel() has
 * released it, a late answer is dropped.
 */
#include "Core/Networking/XYCall.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/RZSecurityConsultant.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/RequestIdentity.h"

#include <QJsonDocument>

namespace {

// The department sends the API key to this agent's host only, also after a redirect or a challenge.
std::vector<RZKAgent> mobileAPIAgent()
{
    const auto servers = RZServerConfigurationManager::serverConfiguration();
    return {{RZKHost::MobileAPI, servers->xyUrl, servers->apiUserKey, servers->apiSecret}};
}

QVariantList commandList(const QString &command, const QVariantMap &input)
{
    return {QVariantMap{{"command", command}, {"input", input}}};
}

QByteArray commandBody(const QString &method, const QVariantMap &input, const RequestIdentity &identity)
{
    QVariantMap body{{"mythread", commandList(method, input)}};
    // Signed out, the body has no "context" at all. Signed in, it carries a second command list
    // that authenticates the request.
    if (identity.isSignedIn())
        body.insert("context",
                    commandList("user_mobile_token_authenticate",
                                {{"device_id", identity.deviceID}, {"token", identity.authToken}}));
    return QJsonDocument::fromVariant(body).toJson(QJsonDocument::Compact);
}

} // namespace

XYCall::XYCall(Weak<XYDelegate> delegate)
    : callDelegate_(std::move(delegate)),
      department_(mobileAPIAgent, std::make_shared<RZSecurityConsultant>(), userAgentString())
{
}

void XYCall::callMethod(const QString &method, const QVariantMap &parameters, int version, const QString &language)
{
    cancel();
    QVariantMap input = parameters;
    // insert() overwrites, so a "language" entry in the caller's parameters gives way to this one.
    input.insert("language", language.isEmpty() ? ResvanaI18N::currentLanguageCode().code() : language);
    const RequestIdentity identity = RequestIdentity::current();
    URLRequest request{.url = department_.address(RZKHost::MobileAPI, QStringLiteral("v%1/execute").arg(version)),
                       .method = "POST",
                       .body = commandBody(method, input, identity)};
    if (!identity.deviceID.isEmpty())
        request.headers.set("X-Resvana-DeviceID", identity.deviceID);

    running_ = std::make_shared<Running>(Running{callDelegate_});
    // Needs running_ to be set already, as the weak pointer is taken here. A strong one would let
    // the answer of a cancelled command through.
    const auto report = [running = std::weak_ptr(running_), method](const URLSessionTask::Outcome &outcome) {
        const auto call = running.lock();
        const auto delegate = call ? call->delegate.lock() : nullptr;
        if (!delegate)
            return;
        // A transport error takes precedence; a status of 400 or more without one is reported as
        // badResponseError().
        if (outcome.error || outcome.response.status >= 400)
            delegate->methodDidFail(method, outcome.error ? outcome.error : badResponseError());
        else
            delegate->callDidFinish(outcome.body);
    };
    constexpr double normalPriority = 0.5;
    running_->task =
        department_.send(std::move(request), normalPriority, [report](const URLSessionTask::Outcome &outcome) {
            // As callMethod() itself runs on the main thread, the report can't run before it has
            // returned.
            DispatchQueue::main().async([report, outcome] { report(outcome); });
        });
}

void XYCall::cancel()
{
    // The exchange empties running_ first, so a repeated cancel() does nothing.
    if (const auto running = std::exchange(running_, nullptr))
        running->task->cancel();
}
