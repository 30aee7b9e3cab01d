#pragma once

#include "Core/Messaging/Entities/P2GLocalMessage.h"
#include "Core/Messaging/Entities/P2GLocalSpecialRequest.h"
#include "Core/Messaging/Entities/P2GReservationRequestsInfo.h"
#include "Core/Messaging/Entities/P2GResvanaNumberPinPair.h"

class RZKRequisition;

// The mobile API's messaging methods, which act for the signed-in user. A completion runs exactly once, on the main
// thread. A refusal by the server is an error.
class P2GXMLNetworkingService
{
public:
    using Completion = std::function<void(const Error &)>;
    using OptionsCompletion =
        std::function<void(const std::shared_ptr<const P2GReservationRequestsInfo> &, const Error &)>;
    using AuthorizationsCompletion = std::function<void(const std::vector<P2GResvanaNumberPinPair> &, const Error &)>;

    // The server accepts each UUID once, so sending again after a lost response is safe.
    void sendMessage(const P2GLocalMessage &message, const QString &resvanaNumber, Completion completion) const;
    void sendSpecialRequest(const P2GLocalSpecialRequest &request, const QString &resvanaNumber,
                            const QString &roomReservationIdentifier, Completion completion) const;

    void loadReservationRequestsInfoForResvanaWithNumber(const QString &resvanaNumber,
                                                         OptionsCompletion completion) const;
    // Accepts or declines a charge that the property asks for.
    void sendUserReplyForRequestWithIdentifier(qint64 requestIdentifier, bool userApproved,
                                               Completion completion) const;
    void cancelRequestWithIdentifier(qint64 requestIdentifier, Completion completion) const;
    // The threads that the user may read.
    void getMessengerThreadAuthorizations(AuthorizationsCompletion completion) const;

    static inline const QString errorDomain = QStringLiteral("P2GXMLNetworkingServiceErrorDomain");

private:
    using ResponseCompletion = std::function<void(const QVariantMap &response, const Error &error)>;
    static void send(const RZKRequisition &request, const QVariantMap &argumentsByName, ResponseCompletion completion);
};
