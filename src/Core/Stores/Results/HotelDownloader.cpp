/*
 * Downloads a search as a chain of requests, each starting where the entries of the earlier ones
 * ended. The summary and banners of a response are read first, its properties are parsed in the
 * background, and the finished batch goes back to the main thread, where the parent takes it and
 * decides whether another is needed. The last batch, a failure or a stop sets isFinished_, and
 * batches that arrive after that are dropped. Pending callbacks keep the downloader alive, so a
 * shared pointer has to own it before start().
 */
#include "Core/Stores/Results/HotelDownloader.h"

#include "Core/Bonus/RZBonusManager.h"
#include "Core/Networking/HotelCalls/HotelAvailabilityRequests.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RKKPITimer.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Foundation/Singletons.h"

// All later batches share one name.
static const QString laterBatchTimer = QStringLiteral("kpi_hotel_downloader_chunk__-1");

static QString uniqueTag(const QString &searchTag)
{
    // The counter keeps searches with the same tag apart: "map" becomes "1_map" in the first
    // search and "2_map" in the second.
    int &searches = singleton([] { return 0; });
    return QString("%1_%2").arg(++searches).arg(searchTag);
}

HotelDownloader::HotelDownloader(Weak<HotelDownloaderParent> parent, const RZSearchOptions &options,
                                 const QString &searchTag, const RZHotelDownloadUserData &userData,
                                 Weak<HotelSearchCallDelegate> delegate)
    : parent_(std::move(parent)), options_(options), searchTag_(uniqueTag(searchTag)), userData_(userData),
      delegate_(std::move(delegate))
{
}

void HotelDownloader::start(const std::vector<qint64> &bookedHotelIDs)
{
    bookedHotelIDs_ = bookedHotelIDs;
    RKKPITimer::sharedKPITimer().startTimingKPI("kpi_first_hotel_search");
    RKKPITimer::sharedKPITimer().startTimingKPI("kpi_hotel_availability_search");
    requestBatch();
}

void HotelDownloader::requestBatch()
{
    // The first batch is measured by the timers that start() has started.
    if (batchesDownloaded_ > 0)
        RKKPITimer::sharedKPITimer().startTimingKPI(laterBatchTimer);
    const auto request = requestWithOptions(options_, offset_, bookedHotelIDs_);
    const auto self = sharedPointerTo(*this);
    call_ = RPCManager::sendRequest(request, [self](const QVariant &response, const Error &error) {
        if (error)
            self->failed(error);
        else
            self->received(response);
    });
}

static std::vector<HotelResultsBanner> bannersIn(const QVariantMap &response, TravelPurpose purpose)
{
    std::vector<HotelResultsBanner> banners;
    if (auto &bonus = RZBonusManager::sharedInstance(); bonus.bonusProgramExperimentEnabledForTravelPurpose(purpose)) {
        trackStage(1, bonusProgramExperiment);
        if (bonus.bonusProgramInnerExperimentEnabled())
            banners.push_back(
                {.kind = HotelResultsBanner::Kind::BonusProgram, .position = bonus.program()->bannerPosition});
    }
    if (const int deals = intForKey(response, "flash_deals_count_for_signed_users"); deals != 0) {
        constexpr int usualPosition = 3;
        const qint64 position =
            longLongNumberForKey(response, "flash_deals_signin_banner_position").value_or(usualPosition);
        std::set<qint64> hotels;
        for (const QVariant &id : arrayForKey(response, "flash_deals_hotel_ids_for_signed_users"))
            hotels.insert(id.toLongLong());
        // A negative position would become a huge number as size_t, so it is raised to 0.
        banners.push_back({.kind = HotelResultsBanner::Kind::Login,
                           .position = size_t(std::max<qint64>(0, position)),
                           .dealsCount = deals,
                           .hotelsWithDeals = std::move(hotels),
                           .discountPercent = intForKey(response, "flash_deals_max_percentage_for_signed_users")});
    }
    // Stable, so that at the same position the bonus banner stays before the login banner.
    std::ranges::stable_sort(banners, {}, &HotelResultsBanner::position);
    return banners;
}

static HotelSearchSummary summaryIn(const QVariantMap &response)
{
    HotelSearchSummary summary{
        .lowAvailability = boolForKey(response, "low_availability"),
        .roomBreakdown = arrayOfDictsOrSingleDictForKey(response, "room_distribution").value_or(QList<QVariantMap>()),
        .budgets = budgetsIn(response),
    };
    // Otherwise the defaults stay: 100 percent available, 0 unavailable.
    if (summary.lowAvailability) {
        summary.availablePercentage = doubleForKey(response, "availablity_percent");
        summary.unavailablePercentage = doubleForKey(response, "unavailablity_percent");
    }
    return summary;
}

void HotelDownloader::received(const QVariant &content)
{
    const QVariantMap response = content.toMap();
    // A response without the list is an error. An empty list is a valid answer and ends the
    // download in deliver().
    const auto entries = objectForKey<QVariantList>(response, "result");
    if (!entries)
        return failed(errorWithResvanaCode(kURLErrorNoHotelsFound));
    RKKPITimer::sharedKPITimer().stopTimingKPI(laterBatchTimer);

    // The batch is counted here, after the check above, so that a failed response doesn't count as
    // the first one.
    HotelBatch batch{.banners = bannersIn(response, options_.travelPurpose()),
                     .isFirst = ++batchesDownloaded_ == 1,
                     .totalHotels = intForKey(response, "count"),
                     .inferredTravelPurpose = stringForKey(response, "inferred_travel_purpose"),
                     .summary = summaryIn(response)};

    // Counts the entries as they were sent, including those that can't be parsed; otherwise the
    // next request would ask for some of them again.
    offset_ += int(entries->size());
    // The next request waits for deliver(), so the parent's count already includes all earlier
    // batches.
    const HotelListContext context{.rankingBase = parent_ ? parent_->numberOfHotelsDownloaded() : 0,
                                   .serverCopy = arrayForKey(response, "copyright"),
                                   .budgets = batch.summary.budgets,
                                   .stay = PricedStay(options_)};
    const auto self = sharedPointerTo(*this);
    DispatchQueue::background().async([self, entries = *entries, context, batch]() mutable {
        HotelList list = hotelsFrom_HotelListCall(entries, context);
        batch.hotels = std::move(list.hotels);
        const int unreadable = int(entries.size()) - list.count;
        DispatchQueue::main().async([self, batch = std::move(batch), unreadable]() mutable {
            // Added up over all batches, because each response states the full count again. With a
            // count of 300, two unreadable entries in the first batch give 298, and one more in
            // the second gives 297.
            self->unreadable_ += unreadable;
            batch.totalHotels -= self->unreadable_;
            self->deliver(batch);
        });
    });
}

void HotelDownloader::deliver(const HotelBatch &batch)
{
    // The search can end while the background queue is parsing, which cancelling the request
    // doesn't stop.
    if (isFinished_ || !parent_)
        return;
    if (batchesDownloaded_ == 1)
        RKKPITimer::sharedKPITimer().stopTimingKPI("kpi_first_hotel_search");
    parent_->takeBatch(batch, searchTag_);
    if (isFinished_ || !parent_) // an observer of the new results started another search
        return;
    // An empty batch ends the download even if the parent wants more, or the requests could go on
    // without end.
    isComplete_ = batch.hotels.empty() || !parent_->needsMoreHotels();
    if (isComplete_) {
        // Set before the parent is told, so that a cancel() from there has no effect.
        isFinished_ = true;
        parent_->downloadingFinished(*this, userData_, {});
    } else {
        requestBatch();
    }
    if (delegate_)
        delegate_->hotelSearchCallReceivedResults(*this, batch.hotels, isComplete_, userData_);
}

void HotelDownloader::failed(const Error &error)
{
    // Only the first ending counts: an error that arrives after stop() is ignored, and stop() does
    // nothing after an error.
    if (std::exchange(isFinished_, true))
        return;
    RKKPITimer::sharedKPITimer().abortTimingKPI("kpi_first_hotel_search");
    RKKPITimer::sharedKPITimer().abortTimingKPI(laterBatchTimer);
    if (parent_)
        parent_->downloadingFinished(*this, userData_, error);
    if (delegate_)
        delegate_->hotelSearchCallFailed(*this, error, userData_);
}

bool HotelDownloader::stop()
{
    if (std::exchange(isFinished_, true))
        return false;
    call_.cancel();
    RKKPITimer::sharedKPITimer().abortTimingKPI(laterBatchTimer);
    return true;
}

void HotelDownloader::cancel()
{
    // The parent gets no error here. It learns from isComplete(), which stays false, that batches
    // are missing.
    if (stop() && parent_)
        parent_->downloadingFinished(*this, userData_, {});
}

void HotelDownloader::interrupt()
{
    if (stop() && delegate_)
        delegate_->hotelSearchCallInterrupted(*this);
}
