/*
 * Takes a search from the button press to the opened results, using a prefetcher that may have
 * downloaded them already. searchPressed_ links the two: while it is set, arriving results open at
 * once, and otherwise they only change the form. A search around the user first needs a position,
 * so positionWait_ polls for one and then starts actionSearch() again. Positions and failures
 * arrive from the location manager, as delegate calls or as a notification. Each way out of a
 * search has to clear searchPressed_ and hide the loading box, or later results would open
 * unasked.
 */
#include "iPhoneUI/ViewControllers/Search/SearchFlow.h"

#include "Core/DataModel/Locations/HotelLocation.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Locating/RZCurrentLocationProvider.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Networking/RZFaultyNetworkProfiler.h"
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RKKPITimer.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/URLLoading/URLError.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/Destinations/LocationAccess/RZLocationPermissionDeniedViewController.h"
#include "iPhoneUI/ViewControllers/Search/SearchTexts.h"
#include "iPhoneUI/ViewControllers/Search/SearchTracking.h"

// search() starts this timer, and showHotels() stops it when it runs again for a search that is
// still pressed.
static const QString waitingTimer = QStringLiteral("timer_searchresults_download");

static ResvanaLocationManager &locationManager()
{
    return *ResvanaLocationManager::sharedLocationManager();
}

static bool isAroundHere(const Resvana &stay)
{
    return stay.searchOptions()->isAroundCurrentLocationSearch();
}

// prefetcherCallbacks() copies callbacks_.changed, so callbacks_ must stay declared before
// prefetcher_: members are initialized in the order of their declaration.
SearchFlow::SearchFlow(UIViewController &form, std::shared_ptr<Resvana> stay, Callbacks callbacks)
    : form_(form), stay_(std::move(stay)), callbacks_(std::move(callbacks)),
      prefetcher_(std::make_shared<SearchPrefetcher>(prefetcherCallbacks()))
{
    observeApplication();
}

void SearchFlow::observeApplication()
{
    notifications_.on(RZLanguageChange, [this] {
        if (searchPressed_)
            reset();
        else
            prefetcher_->dropResults(); // an open results list loads them in the new language
    });
    notifications_.on(UserProfileChangedNotification, [this](const Notification &change) {
        // Other profile changes leave the downloaded prices valid, so the results can stay.
        if (!UserProfileChange(change.info).changesPrices())
            return;
        if (searchPressed_)
            return reset();
        // An open results list reloads itself, and keeps its filters.
        prefetcher_->cancelDownload();
        callbacks_.changed();
    });
    // The notification also brings positions found while this object isn't the manager's delegate,
    // and leads to the same handler.
    notifications_.on(ResvanaLocationManagerDidFinishNotification, [this] {
        if (const auto &position = locationManager().currentLocation())
            locationManagerDidUpdateToLocation(locationManager(), *position);
    });
    notifications_.on(UIApplicationDidEnterBackgroundNotification, [this] {
        if (searchPressed_)
            EventLog::skrell("went_to_background_during_search", destinationSkrellData(*stay_));
    });
}

SearchPrefetcher::Callbacks SearchFlow::prefetcherCallbacks()
{
    // The options are read from stay_ at each call, so the prefetcher follows a stay replaced by
    // setStay().
    return {
        .searchOptions = [this] { return stay_->searchOptions(); },
        .changed = callbacks_.changed,
        .found =
            [this] {
                // Without a press, these are results of a download made while the form is edited,
                // and nothing opens.
                if (searchPressed_)
                    showHotels();
            },
        .foundNothing = [this] { actionHandleZeroHotels(); },
        .failed = [this](const Error &error) { downloadFailed(error); },
        .interrupted =
            [this] {
                if (std::exchange(searchPressed_, false))
                    loading_.hide();
            },
    };
}

void SearchFlow::reset()
{
    // searchPressed_ is left as it is, so a waiting user gets the new results as soon as they
    // arrive.
    prefetcher_->reset();
    if (searchPressed_)
        prefetcher_->download(SearchReason::SearchPressed);
}

void SearchFlow::setDestination(const std::shared_ptr<const Location> &destination)
{
    // Both places are set together, so checkResultsFitDestination() finds no difference and leaves
    // the new destination alone.
    stay_->setDestination(destination);
    stay_->setSearchLocation(destination);
}

// Search

void SearchFlow::actionSearch()
{
    trackSearchPress(*stay_);
    // For a search around the user, this call may start positionWait_, show a prompt or set the
    // destination. It must come before the delegate is chosen below, which depends on
    // positionWait_. When it returns false, the search goes on later, from the wait or a
    // confirmation, or not at all.
    const bool isPossible = !isAroundHere(*stay_) || updateResvanaDestinationWithCurrentDestination();
    // The cached position is only read above, because restarting the location manager clears it.
    locationManager().setDelegate(positionWait_ ? this : nullptr);
    locationManager().start();
    if (isPossible)
        search();
}

void SearchFlow::search()
{
    RKKPITimer::sharedKPITimer().startTimingKPI(waitingTimer);
    // Remembers the place searched for, so that formDidAppear() can restore it if only the
    // destination changes later.
    stay_->setSearchLocation(stay_->destination());
    RecentSearchesCloud::instance()->storeSearch(*stay_->searchOptions());
    showHotels();
    trackSearchStart(*stay_);
}

void SearchFlow::showHotels()
{
    // The first call marks the search as pressed. A call that finds it marked already, such as the
    // one for found results, means that the user has kept waiting, so the timer stops.
    if (std::exchange(searchPressed_, true)) {
        RKKPITimer::sharedKPITimer().stopTimingKPI(waitingTimer);
        EventLog::skrell("search_not_aborted");
    }
    stay_->trackingParameters.seenHotels = 0;
    if (prefetcher_->hasResults()) {
        loading_.hide();
        handoverSearchResults();
        return;
    }
    // A download that is already running is kept, and its results open because searchPressed_ is
    // now set.
    if (!prefetcher_->isDownloading())
        prefetcher_->download(SearchReason::SearchPressed);
    showProgressBoxWithRelevantMessage();
}

void SearchFlow::searchTestHotel(qint64 id)
{
    // Test properties skip search(), so they aren't stored among the recent searches. The ID 1234
    // becomes a location named "Test hotel 1234" with empty coordinates.
    setDestination(std::make_shared<HotelLocation>(id, QString("Test hotel %1").arg(id), nullptr,
                                                   CLLocationCoordinate2D(), CountryCode()));
    searchPressed_ = true;
    loading_ = ApplicationServices::shared().showLoading("Downloading test hotel");
    prefetcher_->download(SearchReason::TestHotel, "test_search");
}

void SearchFlow::cancel()
{
    stopWaiting();
    searchesAtNextPosition_ = false;
    // Only an unfinished download is dropped; finished results stay with the prefetcher.
    if (prefetcher_->isDownloading())
        prefetcher_->reset();
}

// Waiting

void SearchFlow::showProgressBoxWithRelevantMessage()
{
    if (!isAroundHere(*stay_) && !stay_->searchOptions()->isHotelSearch())
        GoogleAnalyticsHelper::trackEvent("Hotels Downloanding", "Alerts");
    loading_ = ApplicationServices::shared().showLoading(waitingMessage(orEmpty(stay_->destination())),
                                                         guarded(this, [this] { loadingViewCloseButtonPressed(); }));
}

// The request continues, and the button shows the result count.
void SearchFlow::loadingViewCloseButtonPressed()
{
    EventLog::skrell("search_aborted", destinationSkrellData(*stay_));
    // Clearing the press keeps the results from opening when the download completes.
    searchPressed_ = false;
    positionWait_.end();
}

void SearchFlow::stopWaiting()
{
    // The old subscription is swapped for an empty one, which ends the wait and also tells whether
    // there was one. The box is hidden only if this search was showing it.
    const bool waitsForPosition = bool(std::exchange(positionWait_, Subscription()));
    if (std::exchange(searchPressed_, false) || waitsForPosition)
        loading_.hide();
}

// Results

void SearchFlow::downloadFailed(const Error &error)
{
    // A failed download in the background stays silent unless there are results on which the user
    // may be relying.
    if (!searchPressed_ && !HotelResults::instance().hasAnyResults())
        return;
    if (std::exchange(searchPressed_, false))
        loading_.hide();
    callbacks_.changed();
    showError(error);
    // Only failures of the connection itself are worth a network analysis.
    if (error.domain() != URLError::domain())
        return;
    RZFaultyNetworkProfiler::startAnalyzingNetworkError(error, [](const RZNetworkProfile &profile) {
        EventLog::skrell("hav_network_error_metadata", profile.error, profile.skrellInfo());
    });
}

void SearchFlow::handoverSearchResults()
{
    // Cleared before the list opens, so that results arriving later don't open it a second time.
    searchPressed_ = false;
    trackSearchDetails(*stay_);
    const auto &currencies = CurrencyManager::instance();
    const CurrencyCode currency = HotelResults::instance().hotelCurrency();
    // Until the rates have loaded, useHotelCurrency() isn't the user's choice.
    const bool hasRates = currencies->exchangeRates().base && !currencies->isLoading();
    // If the user wants the hotel's currency, the current one is USD and the results are in EUR,
    // EUR is loaded.
    if (currency && hasRates && currencies->useHotelCurrency() && currencies->currency() != currency)
        currencies->loadCurrency(currency, true);
    callbacks_.openResults();
}

void SearchFlow::actionHandleZeroHotels()
{
    // An empty result matters only to a user who is waiting for it. Clearing the press here also
    // lets a confirmed search around the hotel count as a new press.
    if (!std::exchange(searchPressed_, false))
        return;
    loading_.hide();
    const Location &destination = orEmpty(stay_->destination());
    if (destination.locationType() == LocationType::Hotel)
        offerSearchAround(destination);
    else
        showError({ResvanaErrorDomain, kURLErrorNoHotelsFound});
}

void SearchFlow::offerSearchAround(const Location &hotel)
{
    // If the location isn't a part of a city, an empty city supplies the name and country, while
    // the coordinate still comes from the hotel.
    const auto *place = dynamic_cast<const CityPart *>(&hotel);
    const City &city = orEmpty(place ? place->city() : nullptr);
    // Built now and captured by value, because the hotel is only a reference and the user may
    // answer much later.
    const auto surroundings =
        std::make_shared<City>(Location::pointOnMap, city.string(), city.countryCode(), hotel.coordinate());
    showConfirmation(translatedStringForTag("not_available_message", hotel.string()),
                     translatedStringForTag("not_available"), guarded(this, [this, surroundings] {
                         setDestination(surroundings);
                         // Started before actionSearch(), so that showHotels() can wait for this
                         // download instead of requesting its own.
                         prefetcher_->download(SearchReason::DestinationChosen);
                         actionSearch();
                         EventLog::skrell("search_around_hotel");
                     }));
}

// Current location

void SearchFlow::formDidAppear()
{
    locationManager().setDelegate(this);
    // If already authorized, start locating now so that the position is ready for the search.
    if (isAroundHere(*stay_) && isAuthorized(CLLocationManager::authorizationStatus()))
        locationManager().start();
    checkResultsFitDestination();
}

void SearchFlow::actionUpdateLocation()
{
    locationManager().setDelegate(this);
    locationManager().start();
}

void SearchFlow::searchAroundNextPosition()
{
    // The handler for the next position clears this flag, so one choice leads to one download.
    searchesAtNextPosition_ = true;
    actionUpdateLocation();
}

// Results of a nearby search are stale once the user has moved.
void SearchFlow::resetIfUserHasMoved()
{
    constexpr double samePlace = 100; // in metres
    const auto place = stay_->destination();
    const auto here = RZCurrentLocationProvider::sharedProvider()->currentLocationCoordinate();
    // Results are kept at 60 metres from the searched place and dropped at 100 or more. They are
    // also dropped if there is no destination or nothing has been searched yet.
    const bool isSamePlace = place && stay_->searchLocation() && metersBetween(place->coordinate(), here) < samePlace;
    if (!isSamePlace)
        prefetcher_->reset();
}

// Some searches from the results screen, such as one with a wider radius, change only the destination. The form shows
// the place that was searched before.
void SearchFlow::checkResultsFitDestination()
{
    if (isAroundHere(*stay_))
        return resetIfUserHasMoved();
    const auto searched = stay_->searchLocation();
    if (!searched || *searched == orEmpty(stay_->destination()))
        return;
    stay_->setDestination(searched);
}

void SearchFlow::searchAroundCurrentLocation()
{
    resetIfUserHasMoved();
    // The destination is replaced even if the results are kept, so the stay has the latest
    // position.
    setDestination(RZCurrentLocationProvider::sharedProvider()->currentLocation());
}

bool SearchFlow::updateResvanaDestinationWithCurrentDestination()
{
    using Prompt = RZLocationPermissionDeniedViewController;
    // The order matters: permission comes first, then whether there is a position, then its
    // accuracy. Only the last branch sets the destination and lets the caller search at once.
    if (Prompt::shouldShow() || !ResvanaLocationManager::locationServicesAllowed())
        askForPermissionToAccessLocationInformation();
    else if (!locationManager().hasLocation())
        waitForPosition();
    else if (!locationManager().isAccurate())
        showInaccurateLocationInformationError();
    else {
        searchAroundCurrentLocation();
        return true;
    }
    return false;
}

static void showNoLocationInformationError()
{
    showMessage(translatedStringForTag("no_location_message"), translatedStringForTag("no_location_title"));
    EventLog::skrell("no_location_fix");
}

// The first time, the permission prompt is still showing.
void SearchFlow::waitForPosition()
{
    constexpr double longEnough = 10;
    showProgressBoxWithRelevantMessage();
    // Checks five times a second for up to ten seconds. Once a position is found, actionSearch()
    // runs from the start and tests its accuracy too. The wait is stopped first, as otherwise the
    // next check would start yet another search.
    positionWait_ = Clock::every(0.2, [this, end = Clock::now() + longEnough] {
        const bool isFound = locationManager().hasLocation();
        if (!isFound && Clock::now() < end)
            return;
        stopWaiting();
        if (isFound)
            actionSearch();
        else
            showNoLocationInformationError();
    });
}

static void showLocationServicesDisabled()
{
    showMessage(translatedStringForTag("location_services_disabled_message_os6"),
                translatedStringForTag("location_services_disabled_title"));
}

void SearchFlow::presentLocationDeniedViewController()
{
    const auto prompt = std::make_shared<RZLocationPermissionDeniedViewController>();
    // Places the prompt just below the navigation bar, if the form has one.
    if (const UINavigationController *navigation = navigationController(form_))
        prompt->setModalTopYPosition(navigation->navigationBar()->frame().bottom());
    form_.presentViewController(prompt, true);
}

void SearchFlow::askForPermissionToAccessLocationInformation()
{
    if (RZLocationPermissionDeniedViewController::shouldShow())
        presentLocationDeniedViewController();
    else
        showLocationServicesDisabled();
    EventLog::skrell("location_services_disabled");
    GoogleAnalyticsHelper::trackEvent("Location services disabled", "Search destination");
}

void SearchFlow::showInaccurateLocationInformationError()
{
    showConfirmation(inaccurateLocationMessage(RZCurrentLocationProvider::sharedProvider()->currentLocationAddress()),
                     translatedStringForTag("location_not_accurate_title"), guarded(this, [this] {
                         // The user has accepted the inaccurate position, so this calls search()
                         // directly; actionSearch() would ask again.
                         searchAroundCurrentLocation();
                         search();
                     }));
    EventLog::skrell("location_not_accurate");
}

void SearchFlow::locationManagerDidUpdateToLocation(ResvanaLocationManager &manager, const CLLocation &position)
{
    const auto &provider = RZCurrentLocationProvider::sharedProvider();
    // Stored even if the stay is for another destination, because the provider also serves later
    // searches around the user.
    provider->setCurrentLocationPosition(position);
    if (!isAroundHere(*stay_))
        return;
    // The flag is on the left so that it is cleared even when searchPressed_ alone would be
    // enough.
    if (std::exchange(searchesAtNextPosition_, false) || searchPressed_) {
        setDestination(provider->currentLocation());
        prefetcher_->scheduleDownload(SearchReason::PositionFound);
    }
    // One position is enough. If someone else is the delegate by now, the manager is left running
    // for them.
    if (manager.delegate() == this) {
        manager.setDelegate(nullptr);
        manager.stop();
    }
}

void SearchFlow::locationManagerDidFailWithError(ResvanaLocationManager &manager, const Error &)
{
    manager.setDelegate(nullptr);
    manager.stop();
    // The wait ends whatever the destination is. In the condition below, searchPressed_ is cleared
    // only for a search around the user, so a search for another place keeps waiting for its
    // results.
    const bool waited = bool(std::exchange(positionWait_, Subscription()));
    // A search for another destination needs no position.
    if (!isAroundHere(*stay_) || (!std::exchange(searchPressed_, false) && !waited))
        return;
    loading_.hide();
    if (ResvanaLocationManager::locationServicesAllowed()) {
        if (waited)
            showNoLocationInformationError();
        return;
    }
    showLocationServicesDisabled();
    EventLog::skrell("location_services_disabled");
}
