/*
 * Requests the prices for a reservation's current rooms, parses the response and stores the result
 * in the reservation. The selection is noted before sending and compared on arrival; if it
 * differs, the load starts over and the completion waits for the later response. One request is
 * held at a time, so a new load replaces the previous one.
 */
#include "Core/Reserving/Prices/PriceInformationLoader.h"

#include "Core/DataModel/Hotel/OutdatedOffers.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/RZRequestCache.h"
#include "Core/Reserving/Prices/RZPriceBreakdownParser.h"
#include "Core/Reserving/ResvanaRequests.h"
#include "Core/Reserving/StaySelection.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/NotificationCenter.h"

static RZKBookProcessInfoRequestConfig priceInformationRequest(const Resvana &stay)
{
    RZKBookProcessInfoRequestConfig request = bookProcessInfoRequest(stay);
    // Variant 0 replaces the request's own parameters with those of bookProcessInfoRequisites().
    if (trackVariant("use_request_config_for_bookprocessinfo") == 0)
        request.setParameters(bookProcessInfoRequisites(stay));
    return request;
}

void PriceInformationLoader::load(const std::shared_ptr<Resvana> &stay, Completion completion)
{
    const auto finish = [this, stay, completion, priced = StaySelection(*stay)](const QVariant &response,
                                                                                const Error &error) {
        // Checked before the error, so that a failure for rooms that are no longer selected isn't
        // reported.
        if (StaySelection(*stay) != priced && stay->hotel())
            return load(stay, completion);
        // The cache is emptied before the notification, so that a receiver that loads the offers
        // again doesn't get the refused ones from it.
        if (isServerRefusal(error)) {
            RZRequestCache::sharedCache()->removeAllContents();
            NotificationCenter::post(HotelOffersAreOutdatedNotification, stay->hotel().get());
        }
        if (error)
            return completion(error);
        const auto results = RZPriceBreakdownParser::parseJSON(response);
        if (!results)
            return completion({RZPriceBreakdownParserErrorDomain, 0});
        stay->updatePriceBreakdownResults(results->breakdown, results->directPaymentDetails);
        completion({});
    };
    request_ = backend().send(priceInformationRequest(*stay), finish);
}
