/*
 * Turns a method name and untyped arguments into a request on the shared post office, and its
 * answer into a payload or an error. The call forms and GET-style requests pass their arguments
 * through withCommonParameters, while body-only requests skip it. All of them meet in send, which
 * checks the response, maps the errors and runs the completion on the main queue. The two-callback
 * forms are first folded into one completion by either.
 */
#include "Core/Networking/RPCManager.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RPCFaults.h"
#include "Core/Networking/RPCRequisition.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/RZNetworkResponseMonitor.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/TestHotels.h"
#include "Kernio/RZKURLEncode.h"
#include "Platform/URLLoading/URLError.h"

namespace {

// Both the single and the plural argument are flattened into one comma-separated text, so one test
// hotel among several IDs is enough. A missing argument or a text that isn't a number becomes ID
// 0.
bool namesTestHotel(const QVariantMap &params)
{
    const QStringList ids = stringRepresentation(QVariantList{params["hotel_id"], params["hotel_ids"]}).split(u',');
    return std::ranges::any_of(ids, [](const QString &id) { return isATestHotel(id.toLongLong()); });
}

// The order matters. The base parameters go in first and replace the caller's values of the same
// name, so the checks below see the merged map and add only what is still absent.
QVariantMap withCommonParameters(const QString &method, QVariantMap params)
{
    const RequestIdentity identity = RequestIdentity::current();
    params.insert(baseRequestParameters());
    if (!params.contains("show_test") && (identity.showTestHotels || namesTestHotel(params)))
        params["show_test"] = "1";
    // A sign-out that brings its own token keeps it, so it ends the session the caller means even
    // if the current identity holds another token. In other calls the token of a signed-in user
    // replaces the caller's.
    const bool isSigningOut = method == "mobile.logout" && params.contains("auth_token");
    if (identity.isSignedIn() && !isSigningOut)
        params["auth_token"] = identity.authToken;
    // For these two methods the language is left out when the caller asks for the hotel's, as a
    // languagecode would contradict that request. A languagecode from the caller is kept in either
    // case.
    const bool isInHotelLanguage = params.contains("use_hotel_language")
        && (method == "resvanas.getMyResvana" || method == "mobile.getMyResvanas");
    if (!params.contains("languagecode") && !isInHotelLanguage)
        params["languagecode"] = ResvanaI18N::currentLanguageCode().code();
    return params;
}

// Maps to the errors that callers of the legacy client expect.
Error errorOf(const RZKParcel &parcel, const Error &failure)
{
    constexpr int refusals[] = {URLError::AuthenticationCancelled, URLError::CertificateHasBadDate,
                                URLError::CertificateUntrusted, URLError::CertificateHasUnknownRoot,
                                URLError::CertificateNotYetValid};
    // Tested before the failure's own code, so an empty response is reported as such whatever the
    // failure says.
    if (parcel.isEmpty)
        return {RPCErrorDomain,
                -1,
                {{"message", translatedStringForTag("rpc_empty_response")}, {RPCErrorIsEmptyResponseKey, true}}};
    if (failure.domain() == URLError::domain() && std::ranges::find(refusals, failure.code()) != std::end(refusals))
        return errorWithResvanaCode(kURLAuthenticationError, "failed to authenticate");
    return failure;
}

// The completion must not be empty, since it is called unchecked; either takes care of that for
// optional callbacks.
RequestHandle send(const QString &method, const QVariantMap &params, const QVariantMap &postParams,
                   RPCManager::Either completion)
{
    const auto unpack = [=, completion = std::move(completion)](const RZKParcel &parcel, const Error &failure) {
        RZNetworkResponseMonitor("webcall").inspectResponse(parcel.response, method, params);
        // The shared office delivers server faults as ordinary responses, so a request without a
        // failure still has to be searched for one.
        const Error error = failure ? errorOf(parcel, failure) : errorFromResponse(parcel.content, method);
        // The token is reported after the completion, which may end the session itself. On an
        // error the payload is null, so a fault's content never reaches the caller as a result.
        return [=, payload = error ? QVariant() : parcel.content] {
            completion(payload, error);
            reportRefusedToken(error);
        };
    };
    const RPCRequisition requisition(method, params, postParams);
    const RZKPostOffice &office = backend().sharedOffice();
    return office.sendOrderWithParser(requisition, DispatchQueue::main(), unpack);
}

// An error without a failure callback is dropped silently, as is a success without a completion.
RPCManager::Either either(RPCManager::Completion completion, RPCManager::Failure failure)
{
    return [=](const QVariant &payload, const Error &error) {
        if (error && failure)
            failure(error);
        else if (!error && completion)
            completion(payload);
    };
}

} // namespace

RequestHandle RPCManager::call(const QString &method, const QVariantMap &params, Completion completion, Failure failure)
{
    return call(method, params, {}, std::move(completion), std::move(failure));
}

RequestHandle RPCManager::call(const QString &method, const QVariantMap &params, const QVariantMap &postParams,
                               Completion completion, Failure failure)
{
    return send(method, withCommonParameters(method, params), postParams, either(completion, failure));
}

RequestHandle RPCManager::callWithPostParams(const QString &method, const QVariantMap &postParams,
                                             Completion completion, Failure failure)
{
    return send(method, {}, postParams, either(completion, failure));
}

RequestHandle RPCManager::sendRequest(const RZKXMLRequestConfig &request, Either completion)
{
    const QString method = request.receiver();
    // A POST sends all its arguments in the body, without the token, language or other common
    // parameters. Other requests are split, and only the GET part is extended.
    if (request.HTTPMethod() == RZKHTTPMethod::POST)
        return send(method, {}, request.requisites(), std::move(completion));
    return send(method, withCommonParameters(method, request.requisitesForGet()), request.requisitesForPost(),
                std::move(completion));
}
