#include "Core/Messaging/Service/P2GXMLNetworkingService.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Messaging/RZKApproveRequestChargeRequestConfig.h"
#include "Core/Networking/Requests/Messaging/RZKCancelRequestRequestConfig.h"
#include "Core/Networking/Requests/Messaging/RZKConciergeRequestConfig.h"
#include "Core/Networking/Requests/Messaging/RZKGetMessengerThreadAuthorizationsRequestConfig.h"
#include "Core/Networking/Requests/Messaging/RZKGetRequestOptionsRequestConfig.h"
#include "Core/Networking/Requests/Messaging/RZKSendRequestRequestConfig.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

#include <QJsonDocument>

namespace {

// A request by method name, as the base variant sends it.
class P2GRequisition : public RZKRequisition
{
public:
    P2GRequisition(const QString &method, QVariantMap arguments) : RZKRequisition(method, completed(arguments))
    {
        setHTTPMethod(RZKHTTPMethod::POST);
    }

private:
    static QVariantMap completed(QVariantMap arguments)
    {
        arguments.insert(baseRequestParameters());
        arguments["affiliate_id"] = affiliateIdentifier();
        arguments["languagecode"] = ResvanaI18N::currentLanguageCode().code();
        arguments["auth_token"] = RequestIdentity::current().authToken;
        return arguments;
    }
};

Error faultIn(const QVariantMap &response)
{
    const auto code = longLongNumberForKey(response, "code");
    if (!code)
        return {};
    return {P2GXMLNetworkingService::errorDomain, int(*code), {{"message", stringForKey(response, "message")}}};
}

Error refusalIn(const QVariantMap &response)
{
    if (stringForKey(response, "status") == "success")
        return {};
    QString message = stringForKey(response, "error");
    if (message.isEmpty())
        message = stringForKey(response, "message");
    return {P2GXMLNetworkingService::errorDomain, P2GXMLNetworkingService::Refused, {{"message", message}}};
}

auto unlessRefused(P2GXMLNetworkingService::Completion completion)
{
    return [completion = std::move(completion)](const QVariantMap &response, const Error &error) {
        completion(error ? error : refusalIn(response));
    };
}

} // namespace

void P2GXMLNetworkingService::send(const RZKRequisition &request, const QVariantMap &argumentsByName,
                                   ResponseCompletion completion) const
{
    const auto received = [completion = std::move(completion)](const RZKParcel &parcel, const Error &transportError) {
        const QVariantMap response = parcel.content.toMap();
        Error error = transportError ? transportError : faultIn(response);
        if (!error && parcel.content.typeId() != QMetaType::QVariantMap)
            error = Error(errorDomain, InvalidResponse);
        completion(response, error);
    };
    // The office delivers faults as responses, whose codes the callers distinguish.
    const RZKPostOffice &office = backend().sharedOffice();
    const bool usesConfiguration = trackVariant("use_mobile_backend_for_p2g") != 0;
    (usesConfiguration
         ? office.sendOrder(request, DispatchQueue::main(), received)
         : office.sendOrder(P2GRequisition(request.receiver(), argumentsByName), DispatchQueue::main(), received))
        .detach();
}

void P2GXMLNetworkingService::sendMessage(const P2GLocalMessage &message, const QString &resvanaNumber,
                                          Completion completion) const
{
    RZKConciergeRequestConfig request;
    request.action = "send_msg";
    request.sendMsgContent = message.text;
    request.sendMsgHresId = resvanaNumber.toULongLong();
    request.p2g = 1;
    request.uuid = message.uuid.toString(QUuid::WithoutBraces);
    const auto received = [completion = std::move(completion)](const QVariantMap &response, const Error &error) {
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
    const QString data = QJsonDocument::fromVariant(content).toJson(QJsonDocument::Compact);
    RZKSendRequestRequestConfig configuration(resvanaNumber.toULongLong(), data);
    QVariantMap arguments{{"bn", resvanaNumber}, {"request_data", data}};
    if (!roomReservationIdentifier.isEmpty()) {
        configuration.roomReservations = {roomReservationIdentifier};
        arguments["room_reservations"] = roomReservationIdentifier;
    }
    const auto received = [completion = std::move(completion)](const QVariantMap &response, const Error &error) {
        const QString message = stringForKey(dictionaryForKey(response, "data"), "message");
        if (error || message == "uuid already in use")
            return completion(error);
        const Error refusal = refusalIn(response);
        completion(refusal && !message.isEmpty() ? Error(errorDomain, Refused, {{"message", message}}) : refusal);
    };
    send(configuration, arguments, received);
}

void P2GXMLNetworkingService::loadReservationRequestsInfoForResvanaWithNumber(const QString &resvanaNumber,
                                                                              OptionsCompletion completion) const
{
    const auto received = [completion = std::move(completion)](const QVariantMap &response, const Error &error) {
        if (stringForKey(response, "message") == "No such transaction")
            EventLog::skrell("p2g_invalid_transaction_error");
        if (error || stringForKey(response, "status") == "error")
            return completion(nullptr, error ? error : refusalIn(response));
        completion(P2GReservationRequestsInfo::fromDictionary(response), {});
    };
    send(RZKGetRequestOptionsRequestConfig(resvanaNumber.toULongLong()), {{"bn", resvanaNumber}}, received);
}

void P2GXMLNetworkingService::sendUserReplyForRequestWithIdentifier(qint64 requestIdentifier, bool userApproved,
                                                                    Completion completion) const
{
    send(RZKApproveRequestChargeRequestConfig(requestIdentifier, userApproved),
         {{"request_id", requestIdentifier}, {"response", int(userApproved)}}, unlessRefused(std::move(completion)));
}

void P2GXMLNetworkingService::cancelRequestWithIdentifier(qint64 requestIdentifier, Completion completion) const
{
    send(RZKCancelRequestRequestConfig(requestIdentifier), {{"request_id", requestIdentifier}},
         unlessRefused(std::move(completion)));
}

void P2GXMLNetworkingService::getMessengerThreadAuthorizations(AuthorizationsCompletion completion) const
{
    const auto received = [completion = std::move(completion)](const QVariantMap &response, const Error &error) {
        const auto records = objectForKey<QVariantList>(response, "data");
        if (error || !records)
            return completion({}, error ? error : Error(errorDomain, InvalidResponse));
        std::vector<P2GResvanaNumberPinPair> pairs;
        for (const QVariantMap &record : arrayOfDictsForKey(response, "data")) {
            const P2GResvanaNumberPinPair pair{stringForKey(record, "bn"), stringForKey(record, "pincode")};
            if (!pair.resvanaNumber.isEmpty() && !pair.pinCode.isEmpty())
                pairs.push_back(pair);
        }
        completion(pairs, {});
    };
    send(RZKGetMessengerThreadAuthorizationsRequestConfig(), {}, received);
}
