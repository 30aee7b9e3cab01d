/*
 * Runs two requests in sequence. The list request chosen by the collection fills details_ with
 * pairs of ID and date, then a second download gets the hotels behind those IDs. Both steps end in
 * finish(), which hands the pairs over with whatever hotels arrived; an error or an empty list
 * skips the second step.
 */
#include "Core/Stores/Hotels/UpdateHotelsCall.h"

#include "Core/Networking/RPCManager.h"
#include "Core/Networking/Requests/Search/RZKGetSeenHotelsRequestConfig.h"
#include "Core/Networking/Requests/Wishlists/RZKGetFavoriteHotelsRequestConfig.h"
#include "Core/Support/Dates/EpochTime.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/EventLog.h"

std::vector<HotelView> viewsFrom_SeenHotelsCall(const QVariant &response)
{
    std::vector<HotelView> views;
    for (const QVariant &element : response.toList()) {
        const QVariantMap item = element.toMap();
        const qint64 id = longLongForKey(item, "hotel_id");
        const double epoch = doubleForKey(item, "epoch");
        const QDateTime date = dateFromEpochSeconds(epoch);
        if (id != 0 && epoch != 0 && date.isValid())
            views.push_back({id, date});
    }
    return views;
}

UpdateHotelsCall::UpdateHotelsCall(HotelCollection collection, Completion completion)
    : collection_(collection), completion_(std::move(completion))
{
    const auto received = [this](const QVariant &response, const Error &error) {
        details_ = viewsFrom_SeenHotelsCall(response);
        // An empty list without an error is passed on as a success with no hotels.
        if (error || details_.empty())
            finish({}, error);
        else
            downloadHotels();
    };
    call_ = collection == HotelCollection::Viewed
        ? RPCManager::sendRequest(RZKGetSeenHotelsRequestConfig(), received)
        : RPCManager::sendRequest(RZKGetFavoriteHotelsRequestConfig(), received);
}

void UpdateHotelsCall::downloadHotels()
{
    constexpr size_t maximumCount = 50;
    std::vector<qint64> ids;
    // Only the lookup is limited, not details_: of 70 pairs, the first 50 IDs are requested, but
    // the completion gets all 70.
    for (size_t i = 0; i < std::min(details_.size(), maximumCount); ++i)
        ids.push_back(details_[i].hotelID);
    downloader_.getRecentHotels(ids, false, [this](const HotelsByID &hotels, const Error &error) {
        if (error)
            EventLog::skrell(collection_ == HotelCollection::Viewed ? "error_loading_viewed_hotels"
                                                                    : "error_loading_favorite_hotels",
                             error);
        finish(hotels, error);
    });
}

void UpdateHotelsCall::finish(const HotelsByID &hotels, const Error &error)
{
    // Both members are emptied before the call and nothing is read from this object afterwards,
    // because the completion may destroy it.
    std::exchange(completion_, nullptr)(std::exchange(details_, {}), hotels, error);
}
