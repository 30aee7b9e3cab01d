#include "Core/Networking/ReservationCalls/StayRequests.h"

#include "Core/Networking/Requests/Attractions/RZKAttractionsGeneratePassWithCCRequestConfig.h"
#include "Core/Networking/Requests/Attractions/RZKAttractionsGeneratePassWithStoredCCRequestConfig.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Kernio/RZKURLEncode.h"

std::optional<RZKSendRequestRequestConfig> sendToPropertyRequest(const QString &resvanaNumber,
                                                                 const PropertyRequest &request)
{
    const auto json = jsonData({{"type", request.type},
                                {"uuid", request.uuid.toString(QUuid::WithoutBraces)},
                                {"parameters", request.parameters}});
    if (!json)
        return std::nullopt;
    RZKSendRequestRequestConfig config(resvanaNumber.toULongLong(), QString::fromUtf8(*json));
    if (!request.roomReservationId.isEmpty())
        config.roomReservations = {request.roomReservationId};
    return config;
}

RZKDestinationOSRequestConfig destinationExtrasRequest(const ResvanaCredentials &resvana)
{
    RZKDestinationOSRequestConfig request(resvana.integerNumber(), resvana.pincode);
    request.locationExtraInfo = 1;
    if (trackVariant("destos_nearest_landmark_iphone") != 0)
        request.nearestLandmark = 1;
    if (trackVariant("destos_ugc_destination_gallery_iphone") != 0)
        request.galleries = 1;
    return request;
}

std::unique_ptr<RZKXMLRequestConfig> attractionPassRequest(const ResvanaCredentials &resvana, const CreditCard &card)
{
    if (card.isStoredCard()) {
        return std::make_unique<RZKAttractionsGeneratePassWithStoredCCRequestConfig>(
            resvana.integerNumber(), card.storedCardId.toULongLong(), resvana.pincode);
    }
    return std::make_unique<RZKAttractionsGeneratePassWithCCRequestConfig>(
        resvana.integerNumber(), card.cardholder, card.cvc, card.expirationDate.toString(u"yyyy-MM"), card.number,
        resvana.pincode);
}
