/*
 * Sends a property's requests in parallel and passes each response, with its method name, to the
 * delegate. The calls made by sendRequest() are kept in `calls_`, and the first of them to fail
 * cancels the rest, photos included. Photos have handles of their own, so their failure is
 * reported without stopping the load. The two static functions use no delegate: they write their
 * result straight into the property.
 */
#include "Core/PropertyPage/HotelCall.h"

#include "Core/DataModel/Hotel/HotelFillFromJSON.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Responses/Hotels/RZJSONCreditCard.h"
#include "Core/Networking/HotelCalls/HotelPageRequests.h"
#include "Core/Networking/HotelCalls/HotelResponses.h"
#include "Core/Networking/HotelCalls/RZGetHotelDescriptionsPhotosCallHandler.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Reviews/RZKGetHotelReviewsPhotosRequestConfig.h"
#include "Core/Networking/ReviewCalls/ReviewRequests.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Stores/Results/SearchSummaries.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

static RZKGetBlockAvailabilityRequestConfig availabilityRequest(const Hotel &hotel, QDate arrivalDate,
                                                                QDate departureDate, const RZGuestInfo &guests)
{
    const HotelResults &results = HotelResults::instance();
    auto request = requestWithArrivalDate(arrivalDate, departureDate, hotel, roomBreakdownFor(results, guests));
    addPhoneRoomListArguments(request, guests.adultsCount(), orEmpty(results.searchOptions()).travelPurpose());
    return request;
}

void HotelCall::callWithHotel(const Hotel &hotel, QDate arrivalDate, QDate departureDate, const RZGuestInfo &guests,
                              Weak<HotelCallDelegate> delegate, bool fetchUserPhotos)
{
    // cancel() has to come first, because it also clears `delegate_`: set earlier, the new
    // delegate would be lost and no response reported.
    cancel();
    delegate_ = std::move(delegate);
    callForPhotos(hotel.hotel_id);
    if (fetchUserPhotos)
        fetchReviewsPhotos(hotel.hotel_id);

    sendRequest(availabilityRequest(hotel, arrivalDate, departureDate, guests));

    const std::vector<qint64> ids{hotel.hotel_id};
    sendRequest(descriptionsRequest(ids));
    sendRequest(policiesRequest(ids, departureDate));
    sendRequest(creditCardsRequest(ids));
    // HotelPageData counts facilities that are already there as received, so leaving out this
    // request doesn't keep it waiting.
    if (hotel.facilities.empty())
        sendRequest(facilitiesRequest(ids));
    sendRequest(featuredReviewRequest(ids, orEmpty(HotelResults::instance().searchOptions()).inferredTravelPurpose()));
}

void HotelCall::cancel()
{
    calls_.clear();
    descriptionPhotosXMLCall_.cancel();
    descriptionPhotosCall_.cancel();
    // A parsed result may already be queued for the main thread, where cancelling the request no
    // longer stops it. Releasing this object makes the guarded callback drop it.
    awaitingDescriptionPhotos_ = nullptr;
    reviewsPhotosCall_.cancel();
    delegate_ = nullptr;
}

// The callback runs after the cards have been added, and after an error too. The closure shares
// ownership of the property, which therefore lives until the response has been handled.
RequestHandle HotelCall::getCreditCardsForHotel(const std::shared_ptr<Hotel> &hotel, bool withDirectPayment,
                                                std::function<void(const Error &)> callback)
{
    return backend().sendRequestForArray<RZJSONCreditCard>(
        creditCardsRequest({hotel->hotel_id}, withDirectPayment), DispatchQueue::main(),
        [hotel, callback = std::move(callback)](const auto &cards, const Error &error) {
            if (!error)
                addCreditCards(*hotel, cards);
            callback(error);
        });
}

// Replaces the rooms only if every chosen room is still offered in the booked number: a room
// booked twice needs at least 2 entries in `incrementalPrice`, so with 1 entry the old rooms stay.
// If no room is chosen, the new ones are taken.
RequestHandle HotelCall::getOffersForStay(const std::shared_ptr<Resvana> &stay)
{
    const auto hotel = stay->hotel();
    const auto request =
        availabilityRequest(*hotel, stay->checkin(), stay->checkout(), stay->searchOptions()->guestInfo());
    return RPCManager::sendRequest(
        request, [stay, hotel, asked = stay->pricedStay()](const QVariant &response, const Error &error) {
            // `asked` is the priced stay as it was when the request was made. If it has changed
            // since, these offers are for another one.
            if (error || stay->pricedStay() != asked)
                return;
            // Filling a copy leaves the property as it is until the chosen rooms have been
            // checked.
            const auto offered = hotel->copy();
            fillHotel(*offered, response, "resvanas.getBlockAvailability");
            const auto isOffered = [&](const auto &chosen) {
                const auto room = roomBlockWithId(*offered, chosen->blockId);
                return room && int(room->incrementalPrice.size()) >= stay->bookedCountForRoom(*chosen);
            };
            // The form keeps a chosen room that has been taken meanwhile, until the server refuses it.
            if (std::ranges::all_of(stay->roomBlocks(), isOffered))
                hotel->setRooms(offered->rooms());
        });
}

void HotelCall::sendRequest(const RZKXMLRequestConfig &request)
{
    const QString method = request.receiver();
    calls_[method] = RPCManager::sendRequest(request, [this, method](const QVariant &response, const Error &error) {
        callCompleted(method, response, error);
    });
}

void HotelCall::callCompleted(const QString &method, const QVariant &response, const Error &error)
{
    // cancel() clears `delegate_`, so a copy is needed to report the error. `calls_` is updated
    // before the delegate is told, so that inProgress() is already false when the last response is
    // handled.
    const Weak<HotelCallDelegate> delegate = delegate_;
    if (error)
        cancel();
    else
        calls_.erase(method);

    if (delegate && error)
        delegate->hotelCallDidFail(*this, error);
    else if (delegate)
        delegate->hotelCallFinished(*this, response, method);
}

void HotelCall::callForPhotos(qint64 hotelId)
{
    awaitingDescriptionPhotos_ = std::make_shared<Object>();
    const auto report = guarded(awaitingDescriptionPhotos_.get(), std::bind_front(&HotelCall::photosArrived, this));
    // Both ways of loading end here. The result is passed on to the main thread, and `report` runs
    // only there, because it reaches members of this object.
    const auto parsed = [report](const DescriptionPhotosByHotel &photos, const Error &error) {
        DispatchQueue::main().async([=] { report(photos, error); });
    };
    if (trackVariant("modern_gethoteldescriptionphotos") <= 0)
        return descriptionPhotosXMLCall_.loadHotelDescriptionPhotosForHotelIds({hotelId}, parsed);

    const auto request = descriptionPhotosRequest({hotelId});
    descriptionPhotosCall_ = backend().sendRequestWithConfiguration<RZJSONHotelDescriptionPhotos>(
        request, GetHotelDescriptionPhotosXMLCall::deliveryQueue(),
        [handler = RZGetHotelDescriptionsPhotosCallHandler(request.requiredFields, parsed),
         request](const auto &response, const Error &error) { handler.handleResponse(response, request, error); });
}

void HotelCall::photosArrived(const DescriptionPhotosByHotel &photos, const Error &error)
{
    awaitingDescriptionPhotos_ = nullptr;
    if (delegate_ && error)
        delegate_->didFailParsingHotelDescriptionPhotos(error);
    else if (delegate_)
        delegate_->didFinishParsingHotelDescriptionPhotos(photos);
}

void HotelCall::fetchReviewsPhotos(qint64 hotelId)
{
    RZKGetHotelReviewsPhotosRequestConfig request;
    request.hotelId = hotelId;
    // Unlike the description photos, this response is delivered on the main thread directly, so it
    // needs no further hop.
    reviewsPhotosCall_ = backend().sendRequestForArray<RZJSONHotelReviewsPhotosDescription>(
        request, DispatchQueue::main(), [this](const auto &reviews, const Error &error) {
            if (delegate_ && error)
                delegate_->didFailParsingHotelReviewsPhotos(error);
            else if (delegate_)
                delegate_->didFinishParsingHotelReviewsPhotos(reviews);
        });
}
