/*
 * Sends a messaging request in one of two forms and brings the outcomes into one shape. The
 * experiment variant selects either the given request or a P2GRequisition built from the same
 * method name and the arguments by name, so callers must keep both forms equivalent. Either way
 * the same handler turns the parcel into a dictionary and an error, on the main queue.
 */
#include "Core/Messaging/Service/P2GRequisition.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/RPCFaults.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

// Later entries win: the common parameters replace a caller's arguments of the same name, and the
// three set below replace both.
static QVariantMap withCommonArguments(QVariantMap arguments)
{
    arguments.insert(baseRequestParameters());
    arguments["affiliate_id"] = affiliateIdentifier();
    arguments["languagecode"] = ResvanaI18N::currentLanguageCode().code();
    arguments["auth_token"] = RequestIdentity::current().authToken;
    return arguments;
}

P2GRequisition::P2GRequisition(const QString &method, const QVariantMap &arguments)
    : RZKRequisition(method, withCommonArguments(arguments))
{
    setHTTPMethod(RZKHTTPMethod::POST);
}

// A response without a numeric code counts as no fault, so the caller still has to check its
// status.
static Error errorCreatedFromResultDictionary(const QVariantMap &response, const QString &errorDomain)
{
    const auto code = longLongNumberForKey(response, "code");
    return code ? Error(errorDomain, int(*code), {{"message", stringForKey(response, "message")}}) : Error();
}

RequestHandle sendMessagingRequest(const RZKRequisition &request, const QVariantMap &argumentsByName,
                                   const QString &errorDomain,
                                   std::function<void(const QVariantMap &, const Error &)> completion)
{
    const auto received = [=, method = request.receiver()](const RZKParcel &parcel, const Error &transportError) {
        const QVariantMap response = parcel.content.toMap();
        // A transport error takes precedence over a fault in the content.
        Error error = transportError ? transportError : errorCreatedFromResultDictionary(response, errorDomain);
        // A list or a string becomes an empty map above and so shows no fault code. Without this
        // check it would pass for an empty but valid response.
        if (!error && parcel.content.typeId() != QMetaType::QVariantMap)
            error = Error(errorDomain, MessagingResponseInvalid);
        completion(response, error);
        reportRefusedToken(errorFromResponse(parcel.content, method));
    };
    // The office delivers faults as responses, whose codes the callers distinguish.
    const RZKPostOffice &office = backend().sharedOffice();
    const bool usesConfiguration = trackVariant("use_mobile_backend_for_p2g") != 0;
    return usesConfiguration
        ? office.sendOrder(request, DispatchQueue::main(), received)
        : office.sendOrder(P2GRequisition(request.receiver(), argumentsByName), DispatchQueue::main(), received);
}
