/*
 * Downloads a list of properties in two stages, a request and then parsing on a background queue,
 * and completes on the main queue. Each stage has its own member that marks it as running, and
 * cancelling clears both. A single property is loaded as a list of one.
 */
#include "Core/Networking/HotelCalls/AvailabilityHotelDownloader.h"

#include "Core/Networking/HotelCalls/HotelAvailabilityRequests.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Weak.h"

void AvailabilityHotelDownloader::getHotels(const std::vector<qint64> &ids, QDate startDate, QDate endDate,
                                            const RZGuestInfo &guests, Completion completion, TravelPurpose purpose)
{
    // Also drops a parse that is still under way, whose result would otherwise arrive during the
    // new download.
    cancel();
    request_ =
        RPCManager::sendRequest(requestForHotels(ids, startDate, endDate, guests, purpose),
                                [this, stay = PricedStay(startDate, endDate, guests),
                                 completion = std::move(completion)](const QVariant &response, const Error &error) {
                                    const QVariantMap content = response.toMap();
                                    if (error || content.isEmpty())
                                        completion({}, error ? error : errorWithResvanaCode(kURLErrorNoHotelsFound));
                                    else
                                        parse(content, stay, completion);
                                });
}

void AvailabilityHotelDownloader::getHotel(qint64 id, const RZSearchOptions &search, HotelCompletion completion)
{
    const auto finish = [id, completion = std::move(completion)](const HotelsByID &hotels, const Error &error) {
        // If the list lacks the property, the list's own error is passed on; it is empty when the
        // list was parsed successfully.
        const auto found = hotels.find(id);
        if (found == hotels.end())
            completion(nullptr, error);
        else
            completion(found->second, {});
    };
    getHotels({id}, search.checkin(), search.checkout(), search.guestInfo(), finish, search.travelPurpose());
}

void AvailabilityHotelDownloader::cancel()
{
    request_.cancel();
    parsing_ = nullptr;
}

void AvailabilityHotelDownloader::parse(const QVariantMap &response, const PricedStay &stay,
                                        const Completion &completion)
{
    // A new token for each parse. Background work can't be stopped, but `deliver` does nothing
    // once its token is gone.
    parsing_ = std::make_shared<Object>();
    const auto deliver = guarded(parsing_.get(), [this, completion](const HotelsByID &hotels) {
        // Must precede the completion, which may start another download: clearing it afterwards
        // would drop that download's token.
        parsing_ = nullptr;
        completion(hotels, {});
    });
    // Works on copies and doesn't touch the downloader, which may be destroyed meanwhile.
    DispatchQueue::background().async([response, stay, deliver] {
        const HotelListContext context{
            .serverCopy = arrayForKey(response, "copyright"), .budgets = budgetsIn(response), .stay = stay};
        const HotelList list = hotelsFrom_HotelListCall(arrayForKey(response, "result"), context);
        DispatchQueue::main().async([deliver, hotels = list.hotels] { deliver(hotels); });
    });
}
