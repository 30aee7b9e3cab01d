#include "Core/Stores/Results/SearchPrefetcher.h"

#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"

SearchPrefetcher::SearchPrefetcher(Callbacks callbacks) : callbacks_(std::move(callbacks))
{
    // HotelResults runs one search at a time, so any new search replaces ours.
    otherSearches_ = NotificationCenter::observe(RZHotelResultsDidStartLoadingNotification,
                                                 [this](const Notification &) { call_ = nullptr; });
}

void SearchPrefetcher::scheduleDownload(SearchReason reason)
{
    constexpr double debounceSeconds = 1;
    cancelDownload();
    invalidate();
    debounce_ = Clock::after(debounceSeconds, [this, reason] { download(reason); });
}

void SearchPrefetcher::download(SearchReason reason, const QString &searchTag)
{
    const auto options = callbacks_.searchOptions();
    const auto destination = options->destination();
    if (!destination || (options->isAroundCurrentLocationSearch() && !destination->hasCoordinate()))
        return;
    debounce_.end();
    reset();
    downloaded_.emplace(*options);
    call_ = HotelResults::instance().search(options, searchTag, {.reason = int(reason)}, this);
}

void SearchPrefetcher::cancelDownload()
{
    if (const auto call = std::exchange(call_, nullptr))
        call->cancel();
}

void SearchPrefetcher::invalidate()
{
    hasResults_ = false;
    callbacks_.changed();
}

void SearchPrefetcher::reset()
{
    cancelDownload();
    invalidate();
    HotelResults::instance().clear();
    HotelResults::instance().resetFilters();
}

void SearchPrefetcher::hotelSearchCallReceivedResults(HotelSearchCall &, const HotelsByID &, bool completed,
                                                      const RZHotelDownloadUserData &)
{
    if (completed)
        call_ = nullptr;
    if (!hasResults_ && HotelResults::instance().totalHotelsCount() == 0) {
        callbacks_.foundNothing();
        return;
    }
    if (!std::exchange(hasResults_, true))
        callbacks_.found();
    callbacks_.changed();
}

void SearchPrefetcher::hotelSearchCallFailed(HotelSearchCall &, const Error &error, const RZHotelDownloadUserData &)
{
    call_ = nullptr;
    if (!error.is(ResvanaErrorDomain, kURLErrorNoHotelsFound))
        callbacks_.failed(error);
    else if (hasResults_) // "no properties" contradicts the earlier batches
        callbacks_.failed(badResponseError());
    else
        callbacks_.foundNothing();
}
