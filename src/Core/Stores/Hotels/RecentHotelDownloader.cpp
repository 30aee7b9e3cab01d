/*
 * Requests properties by ID, parses the response on a background queue and delivers the result on
 * the main one.
 */
#include "Core/Stores/Hotels/RecentHotelDownloader.h"

#include "Core/Networking/RPCManager.h"
#include "Core/Networking/Requests/Property/RZKGetHotelsRequestConfig.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Weak.h"

void RecentHotelDownloader::getRecentHotels(const std::vector<qint64> &ids, bool includingDescriptions,
                                            Completion completion)
{
    cancel();
    completion_ = std::move(completion);
    const auto request = RZKGetHotelsRequestConfig::requestForHotels(ids, includingDescriptions);
    call_ = RPCManager::sendRequest(request, [this](const QVariant &response, const Error &error) {
        // The properties may come as a list or as the values of a map, whose keys aren't needed.
        const QVariantList entries =
            response.typeId() == QMetaType::QVariantMap ? response.toMap().values() : response.toList();
        if (error)
            notifyRecentHotels({}, error);
        else if (entries.isEmpty())
            notifyRecentHotels({}, errorWithResvanaCode(kURLErrorNoHotelsFound));
        else
            parseRecentHotels(entries);
    });
}

void RecentHotelDownloader::cancel()
{
    call_.cancel();
    completion_ = nullptr;
    // Parsing isn't stopped once it runs, so its result carries the generation it started with:
    // one parsed under 1 is dropped when a new request has raised the number to 2.
    ++generation_;
}

void RecentHotelDownloader::parseRecentHotels(const QVariantList &entries)
{
    const auto deliver = guarded(this, [this, generation = generation_](const HotelsByID &hotels) {
        if (generation == generation_)
            notifyRecentHotels(hotels, {});
    });
    DispatchQueue::background().async([entries, deliver] {
        DispatchQueue::main().async([deliver, hotels = hotelsFrom_Getviewed(entries)] { deliver(hotels); });
    });
}

void RecentHotelDownloader::notifyRecentHotels(const HotelsByID &hotels, const Error &error)
{
    // Cleared before the call, so the completion can start another request without destroying
    // itself while it runs.
    std::exchange(completion_, nullptr)(hotels, error);
}
