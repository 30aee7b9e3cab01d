/*
 * Keeps at most one search call going for the query of a form and translates its outcome into the
 * callbacks. scheduleDownload() leads to download() after a pause; download() clears the shared
 * results, starts the call and holds it in call_ until it completes, fails, is interrupted or is
 * cancelled. The query is fetched anew through the callback whenever it is needed, so the answers
 * follow the form.
 */
#include "Core/Stores/Results/SearchPrefetcher.h"

#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Platform/Foundation/Clock.h"

SearchPrefetcher::SearchPrefetcher(Callbacks callbacks) : callbacks_(std::move(callbacks)) {}

bool SearchPrefetcher::isDownloading() const
{
    return call_ && HotelResults::instance().areFor(*callbacks_.searchOptions());
}

bool SearchPrefetcher::hasResults() const
{
    const HotelResults &results = HotelResults::instance();
    return results.areCompleteFor(*callbacks_.searchOptions()) && results.totalHotelsCount() > 0;
}

void SearchPrefetcher::scheduleDownload(SearchReason reason)
{
    constexpr double debounceSeconds = 1;
    cancelDownload();
    callbacks_.changed();
    // hasResults() is asked when the timer fires, so editing the query back to one whose results
    // are complete costs no new download.
    debounce_ = Clock::after(debounceSeconds, [this, reason] {
        if (!hasResults())
            download(reason);
    });
}

void SearchPrefetcher::download(SearchReason reason, const QString &searchTag)
{
    const auto options = callbacks_.searchOptions();
    const auto destination = options->destination();
    if (!destination || (options->isAroundCurrentLocationSearch() && !destination->hasCoordinate()))
        return;
    // Ends a scheduled download that this one replaces; otherwise its timer could restart the
    // search while this call is still running. The early return above leaves the timer and the
    // running call alone.
    debounce_.end();
    reset();
    call_ = HotelResults::instance().search(options, searchTag, {.reason = int(reason)}, this);
}

void SearchPrefetcher::cancelDownload()
{
    // call_ is already null while cancel() runs, and the local pointer keeps the call alive until
    // it returns.
    if (const auto call = std::exchange(call_, nullptr))
        call->cancel();
}

void SearchPrefetcher::reset()
{
    dropResults();
    HotelResults::instance().resetFilters();
    HotelResults::instance().filters().name.reset();
}

void SearchPrefetcher::dropResults()
{
    cancelDownload();
    HotelResults::instance().clear();
    callbacks_.changed();
}

void SearchPrefetcher::hotelSearchCallReceivedResults(HotelSearchCall &call, const HotelsByID &, bool completed,
                                                      const RZHotelDownloadUserData &)
{
    // Cleared before the callbacks, so that isDownloading() is false inside them once the last
    // batch is in.
    if (completed)
        call_ = nullptr;
    // A first batch with 20 properties leads to found() and changed(), a second one to changed()
    // alone. An empty first batch leads to foundNothing() without changed().
    if (call.batchesDownloaded() == 1) {
        if (HotelResults::instance().totalHotelsCount() == 0)
            return callbacks_.foundNothing();
        callbacks_.found();
    }
    callbacks_.changed();
}

void SearchPrefetcher::hotelSearchCallFailed(HotelSearchCall &call, const Error &error, const RZHotelDownloadUserData &)
{
    call_ = nullptr;
    if (!error.is(ResvanaErrorDomain, kURLErrorNoHotelsFound))
        callbacks_.failed(error);
    else if (call.batchesDownloaded() > 0) // "no properties" contradicts the earlier batches
        callbacks_.failed(badResponseError());
    else
        callbacks_.foundNothing();
}

void SearchPrefetcher::hotelSearchCallInterrupted(HotelSearchCall &)
{
    call_ = nullptr;
    callbacks_.interrupted();
}
