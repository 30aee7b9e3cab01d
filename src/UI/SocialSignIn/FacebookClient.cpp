/*
 * Holds the token, expiration date and permissions of one Facebook session and sends Graph
 * requests with that token. Consent answers, tokens of an earlier run and closing all end in
 * setSession(), which changes the state and announces "isOpen". Failures of the connection, the
 * HTTP status and Facebook itself reach callers as one Error.
 */
#include "UI/SocialSignIn/FacebookClient.h"

#include "Core/Networking/RZServerConfigurationManager.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/URLLoading/URLSession.h"
#include "UI/SocialSignIn/FacebookError.h"

#include <QJsonDocument>

// An empty result means that no service is configured, which both callers rely on to fail early.
// By the rules for relative URLs, "me" is appended to a base ending in "/v2/", but replaces the
// last part of one ending in "/v2".
static QUrl facebookAddress(const QString &path)
{
    const QUrl service = RZServerConfigurationManager::serverConfiguration()->facebookUrl;
    return service.isEmpty() ? QUrl() : service.resolved(QUrl(path));
}

// {"error": {"code": 190, "error_user_msg": "…"}}
static Error graphError(const URLSessionTask::Outcome &outcome, const QVariantMap &response)
{
    if (outcome.error)
        return outcome.error;
    // Success takes status 200 and a JSON object that isn't empty and has no "error". Any other
    // body counts as a failure, even with status 200.
    if (outcome.response.status == 200 && !response.isEmpty() && !response.contains("error"))
        return {};
    constexpr int serverFailure = 2;
    const QVariantMap error = response["error"].toMap();
    // Without a code the error gets 2, which facebookErrorCategory() sorts under Server.
    return {FacebookErrorDomain, error.value("code", serverFailure).toInt(), {{"message", error["error_user_msg"]}}};
}

const Fields &FacebookClient::fields() const
{
    static const Fields table = Object::fields().with({observable("isOpen")});
    return table;
}

void FacebookClient::openWithPermissions(const QStringList &permissions, const Completion &completion)
{
    const auto answered = guarded(this, [=, this](const QUrlQuery &answer, const Error &error) {
        const auto value = [&](const char *name) { return answer.queryItemValue(name, QUrl::FullyDecoded); };
        if (error || value("error") == "access_denied")
            return completion(error ? error : loginError(LoginError::Cancelled));
        // The page has answered, but with neither a refusal nor a token.
        if (value("access_token").isEmpty())
            return completion(generalFBError());
        // The lifetime is in seconds, so "3600" means an hour from now. A missing or unreadable
        // value becomes 0, and the saved session then won't reopen at the next launch. The
        // permissions are those granted, which may be fewer than those requested.
        setSession({value("access_token"), value("user_id")}, Calendar::now().addSecs(value("expires_in").toLongLong()),
                   value("granted_scopes").split(',', Qt::SkipEmptyParts));
        completion({});
    });
    const bool isShown =
        consent_.ask(facebookAddress("dialog/oauth"),
                     {{"client_id", RZServerConfigurationManager::serverConfiguration()->facebookApplication},
                      {"response_type", "token"},
                      {"default_audience", "friends"},
                      {"scope", permissions.join(',')}},
                     answered);
    // ask() hasn't run the completion if it returns false, so it has to run here.
    if (!isShown)
        completion(loginError(LoginError::MethodUnavailable));
}

void FacebookClient::openWithToken(const FacebookAccessToken &token, const QDateTime &expirationDate)
{
    setSession(token, expirationDate, {});
}

void FacebookClient::setSession(const FacebookAccessToken &token, const QDateTime &expirationDate,
                                const QStringList &permissions)
{
    // Setting the same token and permissions again announces nothing, so closing a session that is
    // already closed doesn't call observers.
    if (token.text == token_.text && permissions == permissions_)
        return;
    // The members change together between the two announcements, so an observer told of the change
    // sees a consistent session.
    willChange("isOpen");
    token_ = token;
    expirationDate_ = expirationDate;
    permissions_ = permissions;
    didChange("isOpen");
}

RequestHandle FacebookClient::sendGraphRequest(const QString &method, const QString &path, const QUrlQuery &parameters,
                                               const GraphCompletion &completion)
{
    URLRequest request{.url = facebookAddress(path), .method = method, .timeout = 15};
    if (request.url.isEmpty()) {
        // Here the completion runs before the method returns, so the caller doesn't have its
        // handle yet.
        completion({}, loginError(LoginError::MethodUnavailable));
        return {};
    }
    request.url.setQuery(parameters);
    request.headers.set("Authorization", "Bearer " + token_.text);
    const auto task = URLSession(URLSessionConfiguration::ephemeral()).dataTask(request);
    task->resume(DispatchQueue::main(), [completion](const URLSessionTask::Outcome &outcome) {
        const QVariantMap response = QJsonDocument::fromJson(outcome.body).toVariant().toMap();
        const Error error = graphError(outcome, response);
        completion(error ? QVariantMap() : response, error);
    });
    return RequestHandle(task);
}
