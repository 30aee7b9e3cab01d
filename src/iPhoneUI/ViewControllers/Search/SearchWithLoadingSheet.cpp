/*
 * Runs a search for the current stay while a loading sheet covers the wait. The download is
 * started first, and the sheet is created only if it is really running. After that the
 * prefetcher's callbacks decide the end: results open the results screen, an empty or failed
 * search shows an error, and an interruption just hides the sheet.
 */
#include "iPhoneUI/ViewControllers/Search/SearchWithLoadingSheet.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Loading/RZLoadingSheet.h"

SearchWithLoadingSheet::SearchWithLoadingSheet(UIViewController &screen, SearchReason reason, QString searchTag,
                                               std::function<void()> willLeave)
    : screen_(screen), reason_(reason), searchTag_(std::move(searchTag)), willLeave_(std::move(willLeave)),
      download_(std::make_shared<SearchPrefetcher>(callbacks()))
{
}

// Defined here because the header only forward-declares RZLoadingSheet, and unique_ptr needs the
// complete type to delete it.
SearchWithLoadingSheet::~SearchWithLoadingSheet() = default;

// Called while the members are still being initialised, before loadingSheet_ exists, so it may
// capture this but not use the sheet.
SearchPrefetcher::Callbacks SearchWithLoadingSheet::callbacks()
{
    return {
        .searchOptions = [] { return Resvana::currentResvana()->searchOptions(); },
        .changed = [] {},
        .found = [this] { presentSearchResults(); },
        .foundNothing = [this] { failed(errorWithResvanaCode(kURLErrorNoHotelsFound)); },
        .failed = [this](const Error &error) { failed(error); },
        .interrupted = [this] { loadingSheet_->hide(); },
    };
}

bool SearchWithLoadingSheet::performAndPresentResultsOfSearch(const QString &message, bool showsSellingPoints)
{
    Resvana &stay = *Resvana::currentResvana();
    // Drops a download still running from an earlier call before the new one starts.
    download_->cancelDownload();
    download_->download(reason_, searchTag_);
    if (!download_->isDownloading()) {
        // Calling an empty std::function throws, and willLeave is optional.
        if (willLeave_)
            willLeave_();
        open(screen_, SearchLocationRoute{stay.destination()});
        return false;
    }
    stay.setSearchLocation(stay.destination());
    stay.trackingParameters.currentLocationSearch = stay.searchOptions()->isAroundCurrentLocationSearch();
    stay.trackingParameters.searchViaMap = false;
    loadingSheet_ = std::make_unique<RZLoadingSheet>(message);
    loadingSheet_->setShowUSPs(showsSellingPoints);
    // Cancelling only stops the download; hiding the sheet is the job of the interrupted callback.
    loadingSheet_->setCancelCallback(guarded(&screen_, [this] { download_->cancelDownload(); }));
    loadingSheet_->show();
    return true;
}

void SearchWithLoadingSheet::presentSearchResults()
{
    // Hiding the sheet also marks the search as answered, since failed() ignores errors once it is
    // hidden.
    loadingSheet_->hide();
    if (willLeave_)
        willLeave_();
    open(screen_, HotelResultsRoute{});
}

// The results screen reports the failures of later batches.
void SearchWithLoadingSheet::failed(const Error &error)
{
    if (loadingSheet_->hidden())
        return;
    loadingSheet_->hide();
    showError(error);
}
