/*
 * Sends the requests for creating an account and resetting a password through one of two clients,
 * and reduces their replies to one result type for each request. The caller picks the client,
 * usually with the clientFor functions, and passes it in. Both clients end in the same local
 * callback, which classifies the response and error before it calls the completion, so the outcome
 * doesn't depend on the route.
 */
#include "Core/Account/AccountRequests.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Account/RZKCreateUserAccountRequestConfig.h"
#include "Core/Networking/Requests/Account/RZKResetPasswordRequestConfig.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

namespace {

// Joins the separate success and failure callbacks into one: success passes an empty error,
// failure an empty response.
RequestHandle callLegacyClient(const QString &method, const QVariantMap &query, const QVariantMap &body,
                               const RPCManager::Either &completion)
{
    return RPCManager::call(
        method, query, body, [=](const QVariant &response) { completion(response, {}); },
        [=](const Error &error) { completion({}, error); });
}

// A refusal can arrive as a failed call or as a "code" inside a successful reply, and the third
// value of the result is true only for the latter. The error is checked first, because the
// response is empty when the call failed. The last value tells the five failing branches apart.
CreateAccountResponse createAccountResult(const QVariantMap &response, const Error &error)
{
    using enum CreateAccountResponse::Outcome;
    constexpr int accountExists = -3;
    if (error.is(RPCErrorDomain, accountExists))
        return {AlreadyExists, error, false, "Failed_4"};
    if (error)
        return {Failed, error, false, "Failed_5"};
    if (response.contains("code")) {
        const Error refusal(RPCErrorDomain, intForKey(response, "code"));
        // A reply with the code -3 thus counts as AlreadyExists, just like a call that failed with
        // -3, but under its own label.
        if (refusal.code() == accountExists)
            return {AlreadyExists, refusal, true, "Failed_1"};
        return {Failed, refusal, true, "Failed_2"};
    }
    if (boolForKey(response, "ok"))
        return {Created, {}, false, "Succeeded"};
    // A reply with neither "code" nor a true "ok" counts as a failure, and so does one that isn't
    // a map, since toMap() makes it empty.
    return {Failed, badResponseError(), false, "Failed_3"};
}

ResetPasswordResponse resetPasswordResult(const QVariant &response, const Error &error)
{
    using enum ResetPasswordResponse::Outcome;
    // Must come before the general error check, which would give this case the ordinary failure
    // message.
    if (error.is(RPCErrorDomain, RPCErrorCodeTooManyParalellRequests))
        return {TooManyCalls, error, "reset_failed_too_many_calls"};
    if (error)
        return {Failed, error, isConnectionProblem(error) ? "no_internet_message" : "reset_failed_message"};
    // Success needs a map whose "error" is absent or null. An empty map passes, while a list, a
    // null reply or a map with an error text is refused.
    if (response.typeId() != QMetaType::QVariantMap || !isNullValue(response.toMap()["error"]))
        return {Refused, badResponseError(), "reset_failed_message"};
    return {Requested};
}

} // namespace

AccountClient clientForCreateAccount()
{
    return trackVariant("modern_create_user_account") ? AccountClient::Configuration : AccountClient::Legacy;
}

AccountClient clientForResetPassword()
{
    return trackVariant("modern_reset_password") ? AccountClient::Configuration : AccountClient::Legacy;
}

RequestHandle createAccount(const QString &email, const QString &password, AccountClient client,
                            std::function<void(const CreateAccountResponse &)> completion)
{
    // Captures by value, because the reply comes after this function's arguments are gone.
    const auto finished = [=](const QVariant &response, const Error &error) {
        const CreateAccountResponse result = createAccountResult(response.toMap(), error);
        // Stored only for a new account, and before the completion runs, so that the completion
        // already finds the email in the profile service.
        if (result.outcome == CreateAccountResponse::Created)
            RZUserProfileService::instance().setDefaultEmail(email);
        completion(result);
    };
    const QString language = ResvanaI18N::currentLanguageCode().code();
    if (client == AccountClient::Configuration)
        return backend().send(RZKCreateUserAccountRequestConfig(email, language, password), finished);
    // Email and password travel in the body and the query stays empty, whereas resetPassword()
    // puts its email in the query.
    return callLegacyClient("mobile.createUserAccount", {},
                            {{"email", email}, {"password", password}, {"language", language}}, finished);
}

RequestHandle resetPassword(const QString &email, AccountClient client,
                            std::function<void(const ResetPasswordResponse &)> completion)
{
    const auto finished = [=](const QVariant &response, const Error &error) {
        completion(resetPasswordResult(response, error));
    };
    if (client == AccountClient::Configuration)
        return backend().send(RZKResetPasswordRequestConfig(email), finished);
    return callLegacyClient("mobile.resetPassword", {{"email", email}}, {}, finished);
}
