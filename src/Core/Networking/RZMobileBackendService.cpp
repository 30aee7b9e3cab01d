/*
 * Sets up the post office with the servers, the security consultant and the rules for invalid
 * responses and read-only methods, and sends requests through it. Every send form ends in
 * sendWithParser, which finds the error, lets the reader parse the content off the main thread,
 * and delivers the result on the caller's queue.
 */
#include "Core/Networking/RZMobileBackendService.h"

#include "Core/Networking/RPCFaults.h"
#include "Core/Networking/RZSecurityConsultant.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Networking/RZTokenManager.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Foundation/Singletons.h"

#include <QRegularExpression>

// Takes the configuration in force when it is called. The constructor passes the function itself,
// not its result. Only the first two entries carry the token manager, and the mobile API has its
// own key and secret.
static std::vector<RZKAgent> agents()
{
    const auto servers = RZServerConfigurationManager::serverConfiguration();
    const auto &tokens = RZTokenManager::instance();
    return {
        {RZKHost::JSON, servers->xmlUrl, servers->clientIdentifier, servers->clientSecret, tokens},
        {RZKHost::SecureJSON, servers->xmlSecureUrl, servers->clientIdentifier, servers->clientSecret, tokens},
        {RZKHost::JSON, servers->rpcRedirectUrl, servers->clientIdentifier, servers->clientSecret},
        {RZKHost::MobileAPI, servers->xyUrl, servers->apiUserKey, servers->apiSecret},
    };
}

// Many methods that change data are sent as GET, so the name decides. An unknown method counts as a change.
static bool isReadOnlyMethod(const QString &method)
{
    // The letter after the prefix keeps similar words apart: "mobile.getProfile" matches, but in a
    // name like "mobile.cancelOrder" the "can" is followed by a small "c", so it counts as a
    // change. The names in the second group must match up to the end.
    static const QRegularExpression readOnly(
        R"(\.(get|can|count|is)[A-Zi]|\.(autocomplete|bookProcessInfo|cityDescription|decodeUniversalLink|)"
        R"(destinationOS|FAQRequest|myTripGetSavedPOIs|publicTransportNearHotel)$)");
    return method.contains(readOnly);
}

RZMobileBackendService::RZMobileBackendService()
    : office_(std::make_shared<RZKURLDepartment>(agents, std::make_shared<RZSecurityConsultant>(), userAgentString()),
              errorForInvalidResponse, isReadOnlyMethod)
{
}

RZMobileBackendService &RZMobileBackendService::instance()
{
    return singleton([] { return RZMobileBackendService(); });
}

RequestHandle RZMobileBackendService::send(const RZKRequisition &request, DispatchQueue queue,
                                           Completion<QVariant> completion) const
{
    return sendWithParser(request, std::move(queue),
                          [completion = std::move(completion)](const QVariant &content, const Error &error) {
                              // Nothing is parsed here; the content is only held until the
                              // completion runs on the queue.
                              return [=] { completion(content, error); };
                          });
}

RequestHandle RZMobileBackendService::sendWithParser(const RZKRequisition &request, DispatchQueue queue,
                                                     Reading read) const
{
    return office_.sendOrderWithParser(
        request, std::move(queue),
        [method = request.receiver(), read = std::move(read)](const RZKParcel &parcel, const Error &failure) {
            // A failure of the request takes precedence, and the content is searched for a fault
            // only without one. The reader gets null content with an error, so it never has to
            // parse a fault.
            const Error error = failure ? failure : errorFromResponse(parcel.content, method);
            return [error, deliver = read(error ? QVariant() : parcel.content, error)] {
                // The result goes first, because the completion may itself end the session that
                // reportRefusedToken is concerned with.
                deliver();
                reportRefusedToken(error);
            };
        });
}
