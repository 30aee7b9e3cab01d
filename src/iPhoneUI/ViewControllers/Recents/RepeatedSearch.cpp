/*
 * Repeats the search of the current stay and opens its results. performAndPresentResultsOfSearch()
 * starts the download and puts up a loading sheet, and the callbacks of the download then lead to
 * presentSearchResults() or failed(). Both take the sheet down, and its hidden state tells
 * failed() whether the user is still waiting.
 */
#include "iPhoneUI/ViewControllers/Recents/RepeatedSearch.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Loading/RZLoadingSheet.h"

RepeatedSearch::RepeatedSearch(UIViewController &screen, SearchReason reason, QString searchTag)
    : screen_(screen), reason_(reason), searchTag_(std::move(searchTag)),
      download_(std::make_shared<SearchPrefetcher>(callbacks()))
{
}

RepeatedSearch::~RepeatedSearch() = default;

SearchPrefetcher::Callbacks RepeatedSearch::callbacks()
{
    // Finding nothing is turned into an error, so that it ends on the same path as a failed
    // download: the sheet goes and an alert appears.
    return {
        .searchOptions = [] { return Resvana::currentResvana()->searchOptions(); },
        .changed = [] {},
        .found = [this] { presentSearchResults(); },
        .foundNothing = [this] { failed(errorWithResvanaCode(kURLErrorNoHotelsFound)); },
        .failed = [this](const Error &error) { failed(error); },
    };
}

void RepeatedSearch::performAndPresentResultsOfSearch(const QString &message, bool showsSellingPoints)
{
    Resvana &stay = *Resvana::currentResvana();
    // Drops a download that an earlier call may have left running.
    download_->cancelDownload();
    download_->download(reason_, searchTag_);
    // The device has to be located first, which the start screen does.
    if (!download_->isDownloading()) {
        open(screen_, SearchLocationRoute{stay.destination()});
        return;
    }
    // Reached only when the download is running, so a search handed over to the start screen isn't
    // stored here.
    stay.setSearchLocation(stay.destination());
    RecentSearchesCloud::instance()->storeSearch(*stay.searchOptions());
    loadingSheet_ = std::make_unique<RZLoadingSheet>(message);
    loadingSheet_->setShowUSPs(showsSellingPoints);
    // Guarded by the screen, because the screen owns this object.
    loadingSheet_->setCancelCallback(guarded(&screen_, [this] { download_->cancelDownload(); }));
    loadingSheet_->show();
}

void RepeatedSearch::presentSearchResults()
{
    loadingSheet_->hide();
    open(screen_, HotelResultsRoute{});
}

// The results screen reports the failures of later batches.
void RepeatedSearch::failed(const Error &error)
{
    if (loadingSheet_->hidden())
        return;
    loadingSheet_->hide();
    showError(error);
}
