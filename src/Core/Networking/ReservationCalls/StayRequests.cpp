/*
 * Builds the requests for destination extras and for an attraction pass, without sending them.
 * Both identify the stay by its number as an integer and its PIN. Experiment variants decide which
 * extras are asked for, and the kind of card decides the request class.
 */
#include "Core/Networking/ReservationCalls/StayRequests.h"

#include "Core/Networking/Requests/Attractions/RZKAttractionsGeneratePassWithCCRequestConfig.h"
#include "Core/Networking/Requests/Attractions/RZKAttractionsGeneratePassWithStoredCCRequestConfig.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

RZKDestinationOSRequestConfig destinationExtrasRequest(const ResvanaCredentials &resvana)
{
    RZKDestinationOSRequestConfig request(resvana.integerNumber(), resvana.pincode);
    request.locationExtraInfo = 1;
    // Variant 0 leaves the argument untouched; any other asks for it.
    if (trackVariant("destos_nearest_landmark_iphone") != 0)
        request.nearestLandmark = 1;
    if (trackVariant("destos_ugc_destination_gallery_iphone") != 0)
        request.galleries = 1;
    return request;
}

// Returns the base type because the two kinds of card need different classes. The caller owns the
// result.
std::unique_ptr<RZKXMLRequestConfig> attractionPassRequest(const ResvanaCredentials &resvana, const CreditCard &card)
{
    if (card.isStoredCard()) {
        // A stored card is identified by its ID, so its number and cvc stay out of the request.
        return std::make_unique<RZKAttractionsGeneratePassWithStoredCCRequestConfig>(
            resvana.integerNumber(), card.storedCardId.toULongLong(), resvana.pincode);
    }
    // The expiration date is cut to year and month: March 2030 becomes "2030-03".
    return std::make_unique<RZKAttractionsGeneratePassWithCCRequestConfig>(
        resvana.integerNumber(), card.cardholder, card.cvc, card.expirationDate.toString(u"yyyy-MM"), card.number,
        resvana.pincode);
}
