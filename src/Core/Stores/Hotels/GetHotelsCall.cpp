/*
 * Holds the properties already found for a request while HotelCloud feeds it downloaded ones, and
 * finishes once nothing is missing, on an error or on cancel().
 */
#include "Core/Stores/Hotels/GetHotelsCall.h"

#include "Core/Stores/Hotels/HotelCloud.h"

GetHotelsCall::GetHotelsCall(Weak<HotelCloud> parent, HotelsByID hotels, std::set<qint64> missingIDs,
                             Completion completion)
    : parent_(std::move(parent)), hotels_(std::move(hotels)), missingIDs_(std::move(missingIDs)),
      completion_(std::move(completion))
{
}

void GetHotelsCall::addHotel(const std::shared_ptr<Hotel> &hotel)
{
    if (missingIDs_.erase(hotel->hotel_id) == 0)
        return;
    hotels_[hotel->hotel_id] = hotel;
    if (missingIDs_.empty())
        complete(hotels_, {});
}

void GetHotelsCall::cancel()
{
    completion_ = nullptr;
    if (parent_)
        parent_->cancelCall(*this);
}

void GetHotelsCall::complete(const HotelsByID &hotels, const Error &error)
{
    // Emptying completion_ first makes a second finish do nothing, and cancel() takes the call off
    // HotelCloud's list before the completion can start another request.
    if (const Completion completion = std::exchange(completion_, nullptr)) {
        cancel();
        completion(hotels, error);
    }
}
