/*
 * Sends the user's messages, requests and replies to the mobile API and turns its answers into
 * entities or errors. Each method fills in a request and the same arguments by name, because
 * sendMessagingRequest() may send either form. Most answers then go through refusalIn(), since a
 * refusal arrives as an ordinary response with a status. Declining a charge and cancelling a
 * request go through sendChange() with a change_id instead of being sent directly.
 */
#include "Core/Messaging/Service/P2GXMLNetworkingService.h"

#include "Core/Messaging/Service/P2GRequisition.h"
#include "Core/Networking/Changes/SendChange.h"
#include "Core/Networking/Requests/Messaging/RZKApproveRequestChargeRequestConfig.h"
#include "Core/Networking/Requests/Messaging/RZKCancelRequestRequestConfig.h"
#include "Core/Networking/Requests/Messaging/RZKConciergeRequestConfig.h"
#include "Core/Networking/Requests/Messaging/RZKGetMessengerThreadAuthorizationsRequestConfig.h"
#include "Core/Networking/Requests/Messaging/RZKGetRequestOptionsRequestConfig.h"
#include "Core/Networking/Requests/Messaging/RZKSendRequestRequestConfig.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/EventLog.h"

#include <QJsonDocument>

namespace {

// Anything but the status "success" is a refusal, even a missing status. The text comes from
// "error", or from "message" if that is empty.
Error refusalIn(const QVariantMap &response)
{
    if (stringForKey(response, "status") == "success")
        return {};
    QString message = stringForKey(response, "error");
    if (message.isEmpty())
        message = stringForKey(response, "message");
    return {P2GXMLNetworkingService::errorDomain, MessagingRequestRefused, {{"message", message}}};
}

// Transport errors and faults pass through unchanged, and the status is looked at only when there
// is neither.
auto unlessRefused(P2GXMLNetworkingService::Completion completion)
{
    return [completion = std::move(completion)](const QVariantMap &response, const Error &error) {
        completion(error ? error : refusalIn(response));
    };
}

// As the legacy client reports it, which sendChange() tells from a lost response.
Error asServerFault(const Error &error)
{
    constexpr int refused = 1;
    // A refusal, code -1, becomes code 1 of RPCErrorDomain, and a server fault 7 stays 7 in that
    // domain. Transport errors and invalid responses, code -2, keep their own domain, as they
    // don't show what the server decided.
    if (error.domain() != P2GXMLNetworkingService::errorDomain || error.code() == MessagingResponseInvalid)
        return error;
    return {RPCErrorDomain, error.code() == MessagingRequestRefused ? refused : error.code()};
}

template <std::derived_from<RZKXMLRequestConfig> Request>
void changeRequest(Request request, QVariantMap argumentsByName, const P2GXMLNetworkingService::Completion &completion)
{
    // The lambda is mutable because it writes the id into its own copies of the request and the
    // arguments. Both need it, since either form may be sent.
    const auto attempt = [=](const QString &id, const AnsweredChange &answered) mutable {
        request.setObject(id, "change_id");
        argumentsByName["change_id"] = id;
        // The translated error goes to sendChange(), while the closure beside it keeps the
        // original one, so the caller sees errors of this service's domain.
        return sendMessagingRequest(
            request, argumentsByName, P2GXMLNetworkingService::errorDomain,
            unlessRefused([=](const Error &error) { answered(asServerFault(error), [=] { completion(error); }); }));
    };
    sendChange(attempt).detach();
}

} // namespace

void P2GXMLNetworkingService::send(const RZKRequisition &request, const QVariantMap &argumentsByName,
                                   ResponseCompletion completion)
{
    sendMessagingRequest(request, argumentsByName, errorDomain, std::move(completion)).detach();
}

void P2GXMLNetworkingService::sendMessage(const P2GLocalMessage &message, const QString &resvanaNumber,
                                          Completion completion) const
{
    RZKConciergeRequestConfig request;
    request.action = "send_msg";
    request.sendMsgContent = message.text;
    request.sendMsgHresId = resvanaNumber.toULongLong();
    request.p2g = 1;
    // The UUID belongs to the message and isn't made here, so sending the same message again
    // repeats it and the server can recognise the duplicate.
    request.uuid = message.uuid.toString(QUuid::WithoutBraces);
    const auto received = [completion = std::move(completion)](const QVariantMap &response, const Error &error) {
        // This refusal means that an earlier attempt arrived, so it is reported as success. The
        // test depends on the server's English wording.
        const bool wasReceivedBefore = stringForKey(response, "error").contains("Message with this uuid exists");
        completion(error || wasReceivedBefore ? error : refusalIn(response));
    };
    send(request,
         {{"action", request.action},
          {"send_msg_content", request.sendMsgContent},
          {"send_msg_hres_id", resvanaNumber},
          {"p2g", 1},
          {"uuid", request.uuid}},
         received);
}

void P2GXMLNetworkingService::sendSpecialRequest(const P2GLocalSpecialRequest &request, const QString &resvanaNumber,
                                                 const QString &roomReservationIdentifier, Completion completion) const
{
    const QVariantMap content{{"type", request.type},
                              {"uuid", request.uuid.toString(QUuid::WithoutBraces)},
                              {"parameters", request.arguments}};
    // The content travels as a string of JSON inside the request, not as a nested object.
    const QString data = QJsonDocument::fromVariant(content).toJson(QJsonDocument::Compact);
    RZKSendRequestRequestConfig configuration(resvanaNumber.toULongLong(), data);
    QVariantMap arguments{{"bn", resvanaNumber}, {"request_data", data}};
    // Without a room the argument is left out of both forms. With one, the configuration takes a
    // list and the arguments by name take the plain identifier.
    if (!roomReservationIdentifier.isEmpty()) {
        configuration.roomReservations = {roomReservationIdentifier};
        arguments["room_reservations"] = roomReservationIdentifier;
    }
    const auto received = [completion = std::move(completion)](const QVariantMap &response, const Error &error) {
        const QString message = stringForKey(dictionaryForKey(response, "data"), "message");
        // As with messages, a UUID that is already in use means that the request arrived before.
        // At this point the error is empty in that case, so the caller sees success.
        if (error || message == "uuid already in use")
            return completion(error);
        const Error refusal = refusalIn(response);
        // refusalIn() reads only the top level of the response. The text inside "data" replaces
        // its message when there is one.
        completion(refusal && !message.isEmpty() ? Error(errorDomain, MessagingRequestRefused, {{"message", message}})
                                                 : refusal);
    };
    send(configuration, arguments, received);
}

void P2GXMLNetworkingService::loadReservationRequestsInfoForResvanaWithNumber(const QString &resvanaNumber,
                                                                              OptionsCompletion completion) const
{
    const auto received = [completion = std::move(completion)](const QVariantMap &response, const Error &error) {
        // Checked before the error, so the event is also logged when this text comes with a fault.
        if (stringForKey(response, "message") == "No such transaction")
            EventLog::skrell("p2g_invalid_transaction_error");
        // Looser than refusalIn(): only the status "error" fails, and a response without a status
        // is taken as the options. On failure the completion gets a null pointer.
        if (error || stringForKey(response, "status") == "error")
            return completion(nullptr, error ? error : refusalIn(response));
        completion(P2GReservationRequestsInfo::fromDictionary(response), {});
    };
    send(RZKGetRequestOptionsRequestConfig(resvanaNumber.toULongLong()), {{"bn", resvanaNumber}}, received);
}

// A decline goes out with a change_id, an acceptance without one.
void P2GXMLNetworkingService::sendUserReplyForRequestWithIdentifier(qint64 requestIdentifier, bool userApproved,
                                                                    Completion completion) const
{
    const RZKApproveRequestChargeRequestConfig request(requestIdentifier, userApproved);
    const QVariantMap arguments{{"request_id", requestIdentifier}, {"response", userApproved}};
    // The charge can rise between two attempts, and the user has accepted only the one that they saw.
    if (userApproved)
        send(request, arguments, unlessRefused(std::move(completion)));
    else
        changeRequest(request, arguments, completion);
}

void P2GXMLNetworkingService::cancelRequestWithIdentifier(qint64 requestIdentifier, Completion completion) const
{
    changeRequest(RZKCancelRequestRequestConfig(requestIdentifier), {{"request_id", requestIdentifier}}, completion);
}

void P2GXMLNetworkingService::getMessengerThreadAuthorizations(AuthorizationsCompletion completion) const
{
    const auto received = [completion = std::move(completion)](const QVariantMap &response, const Error &error) {
        // Tells a missing list from an empty one: no "data" list is an error, while an empty list
        // succeeds with no pairs.
        const auto records = objectForKey<QVariantList>(response, "data");
        if (error || !records)
            return completion({}, error ? error : Error(errorDomain, MessagingResponseInvalid));
        std::vector<P2GResvanaNumberPinPair> pairs;
        for (const QVariantMap &record : arrayOfDictsForKey(response, "data")) {
            const P2GResvanaNumberPinPair pair{stringForKey(record, "bn"), stringForKey(record, "pincode")};
            // A thread can't be requested without both values, so an incomplete record is skipped
            // without an error. Three records of which one lacks its PIN give two pairs.
            if (!pair.resvanaNumber.isEmpty() && !pair.pinCode.isEmpty())
                pairs.push_back(pair);
        }
        completion(pairs, {});
    };
    send(RZKGetMessengerThreadAuthorizationsRequestConfig(), {}, received);
}
