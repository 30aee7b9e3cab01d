#pragma once

#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Stores/Results/HotelSearchCall.h"
#include "Core/Stores/Results/SearchReason.h"
#include "Platform/Foundation/Subscription.h"

// Downloads results into the shared HotelResults while a search form is being edited, so that they are usually there
// when the search button is pressed. Main thread only.
class SearchPrefetcher : public Object, public HotelSearchCallDelegate
{
public:
    // All are required. None is called after the prefetcher is destroyed.
    struct Callbacks
    {
        // The form's current query.
        std::function<std::shared_ptr<const RZSearchOptions>()> searchOptions;
        // hasResults() or the number of results may have changed.
        std::function<void()> changed;
        // The first batch with properties has arrived.
        std::function<void()> found;
        std::function<void()> foundNothing;
        // If HotelResults has any, a later batch has failed and the earlier ones stay.
        std::function<void(const Error &)> failed;
        // HotelResults has ended the download, for another search or because its results were cleared.
        std::function<void()> interrupted;
    };

    explicit SearchPrefetcher(Callbacks callbacks);

    // Debounced: cancels the running download and starts another one second after the last call, unless the results are
    // already complete.
    void scheduleDownload(SearchReason reason);
    // Does nothing without a destination, or for the current location while the position is unknown.
    void download(SearchReason reason, const QString &searchTag = "normal_search");
    void cancelDownload();
    // Cancels the download and clears HotelResults, filters included.
    void reset();
    // The same, but keeps the filters.
    void dropResults();

    // Both are about the current query, and false for a download or results of another one.
    bool isDownloading() const;
    bool hasResults() const;

private:
    void hotelSearchCallReceivedResults(HotelSearchCall &call, const HotelsByID &hotels, bool completed,
                                        const RZHotelDownloadUserData &userData) override;
    void hotelSearchCallFailed(HotelSearchCall &call, const Error &error,
                               const RZHotelDownloadUserData &userData) override;
    void hotelSearchCallInterrupted(HotelSearchCall &call) override;

    const Callbacks callbacks_;
    std::shared_ptr<HotelSearchCall> call_;
    Subscription debounce_;
};
