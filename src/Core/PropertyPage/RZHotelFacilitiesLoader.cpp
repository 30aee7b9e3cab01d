/*
 * Chains three requests through one request_: each success fills the same property and starts the
 * next step, and the last step completes with an empty error.
 */
#include "Core/PropertyPage/RZHotelFacilitiesLoader.h"

#include "Core/Networking/HotelCalls/HotelPageRequests.h"
#include "Core/Networking/HotelCalls/HotelResponses.h"

template <class Request>
void RZHotelFacilitiesLoader::load(const Request &request, std::function<void()> next)
{
    request_.send(request, [this, next, method = request.receiver()](const QVariant &content, const Error &error) {
        if (error)
            return std::exchange(completion_, nullptr)(error);
        fillHotel(*hotel_, content, method);
        next();
    });
}

void RZHotelFacilitiesLoader::loadFacilities(std::shared_ptr<Hotel> hotel, QDate checkout, Completion completion)
{
    hotel_ = std::move(hotel);
    // A completion still waiting from an earlier load is dropped here without being called.
    completion_ = std::move(completion);
    load(policiesRequest({hotel_->hotel_id}, checkout), [this] { loadCreditCardContent(); });
}

void RZHotelFacilitiesLoader::loadCreditCardContent()
{
    load(creditCardsRequest({hotel_->hotel_id}), [this] { loadFacilitiesContent(); });
}

void RZHotelFacilitiesLoader::loadFacilitiesContent()
{
    load(facilitiesRequest({hotel_->hotel_id}), [this] { std::exchange(completion_, nullptr)({}); });
}
