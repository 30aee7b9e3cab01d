#include "iPhoneUI/ViewControllers/Search/SearchOptionsViewController.h"

#include "Core/DataModel/Locations/HotelLocation.h"
#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/Localization/CurrencyManager.h"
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
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/UINavigationController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/URLLoading/URLError.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/Destinations/RZLocationPermissionDeniedViewController.h"
#include "iPhoneUI/ViewControllers/Destinations/SelectDestinationViewController.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsViewController.h"
#include "iPhoneUI/ViewControllers/Search/SearchTexts.h"
#include "iPhoneUI/ViewControllers/Search/SearchTracking.h"

static const QString waitingTimer = QStringLiteral("timer_searchresults_download");

static HotelResults &results()
{
    return HotelResults::instance();
}

static ResvanaLocationManager &locationManager()
{
    return *ResvanaLocationManager::sharedLocationManager();
}

static bool isAroundHere(const Resvana &stay)
{
    return stay.searchOptions()->isAroundCurrentLocationSearch();
}

SearchOptionsViewController::SearchOptionsViewController() : resvana_(Resvana::currentResvana())
{
    const auto observe = [this](const QString &name, NotificationCenter::Callback callback) {
        notifications_.push_back(NotificationCenter::observe(name, std::move(callback)));
    };
    observe(RZResvanaObjectWasResetNotification,
            [this](const Notification &) { setResvana(Resvana::currentResvana()); });
    observe(RZLanguageChange, [this](const Notification &) { reset(); });
    observe(UserProfileChangedNotification, [this](const Notification &change) {
        // Members see other prices.
        if (change.info[UserWasLumaroInfoKey].toBool() != change.info[UserIsLumaroInfoKey].toBool())
            reset();
    });
    // Any other search takes the place of the one that runs.
    observe(RZHotelResultsDidStartLoadingNotification, [this](const Notification &) { hotelSearchCall_ = nullptr; });
    observe(ResvanaLocationManagerDidFinishNotification, [this](const Notification &) {
        if (const auto &position = locationManager().currentLocation())
            locationManagerDidUpdateToLocation(locationManager(), *position);
    });
    observe(ChangeSearchDatesForResvana, [this](const Notification &wish) {
        setDates(wish.info["checkin"].toDate(), wish.info["checkout"].toDate());
        showHotels();
    });
    observe(UIApplicationDidEnterBackgroundNotification, [this](const Notification &) {
        if (searchPressed_)
            EventLog::skrell("went_to_background_during_search", destinationSkrellData(*resvana_));
    });
}

SearchOptionsViewController::~SearchOptionsViewController() = default;

// The screen

void SearchOptionsViewController::viewDidLoad()
{
    if (!resvana_->destination())
        resvana_->setDestination(RZCurrentLocationProvider::sharedProvider()->currentLocation());
    observeResvana();
    languageChange();
}

void SearchOptionsViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    addressChanges_ = NotificationCenter::observe(RZCurrentLocationProviderAddressUpdated,
                                                  [this](const Notification &) { updateDestinationLabel(); });
    setResvana(Resvana::currentResvana());
    updateSearchButton();
}

void SearchOptionsViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    RZRoomBlock::setUseNoLumaroMinRate(true);
    locationManager().setDelegate(this);
    // Whoever has agreed to it before is found by the time they search.
    if (isAroundHere(*resvana_) && isAuthorized(CLLocationManager::authorizationStatus()))
        locationManager().start();
    checkResultsFitDestination();
}

void SearchOptionsViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    addressChanges_.end();
}

void SearchOptionsViewController::languageChange()
{
    if (!isViewLoaded())
        return;
    updateSearchTitleCopy();
    updateDestinationLabel();
    updateCheckInLabel();
    updateCheckOutLabels();
    updateGuestsLabels();
    updateSearchButton();
}

void SearchOptionsViewController::updateSearchButton()
{
    if (isViewLoaded())
        btnShow().setTitle(haveResults_ ? searchButtonTitle(results()) : translatedStringForTag("search"));
}

void SearchOptionsViewController::setResvana(const std::shared_ptr<Resvana> &stay)
{
    if (std::exchange(resvana_, stay) == stay)
        return;
    EventLog::skrell("search_options_set_resvana", calendarSkrellData(*stay));
    if (isViewLoaded()) {
        observeResvana();
        languageChange();
    }
}

void SearchOptionsViewController::observeResvana()
{
    resvanaChanges_.clear();
    const auto observe = [this](std::string_view key, void (SearchOptionsViewController::*show)()) {
        resvanaChanges_.push_back(resvana_->observe(key, [this, show] { (this->*show)(); }));
    };
    observe("destination", &SearchOptionsViewController::updateDestinationLabel);
    observe("isDefaultDestination", &SearchOptionsViewController::updateDestinationLabel);
    observe("checkin", &SearchOptionsViewController::updateCheckInLabel);
    observe("checkout", &SearchOptionsViewController::updateCheckOutLabels);
    observe("searchOptions.guestInfo", &SearchOptionsViewController::updateGuestsLabels);
}

// Results on their way

void SearchOptionsViewController::reset()
{
    forgetResults();
    if (searchPressed_)
        downloadHotelsForReason(SearchReason::SearchPressed);
}

void SearchOptionsViewController::forgetResults()
{
    cancelDownload();
    haveResults_ = false;
    results().clear();
    results().resetFilters();
    updateSearchButton();
}

void SearchOptionsViewController::cancelDownload()
{
    if (const auto call = std::exchange(hotelSearchCall_, nullptr))
        call->cancel();
}

void SearchOptionsViewController::downloadHotelsTimedForReason(SearchReason reason)
{
    constexpr double untilNoOtherChangeFollows = 1;
    haveResults_ = false;
    cancelDownload();
    updateSearchButton();
    downloadTimer_ = Clock::after(untilNoOtherChangeFollows, [this, reason] { downloadHotelsForReason(reason); });
}

void SearchOptionsViewController::downloadHotelsForReason(SearchReason reason, const QString &searchTag)
{
    const auto destination = resvana_->destination();
    // Without a position there is nothing around it.
    if (!destination || (isAroundHere(*resvana_) && !destination->hasCoordinate()))
        return;
    downloadTimer_.end();
    forgetResults();
    searched_.emplace(*resvana_->searchOptions());
    hotelSearchCall_ = results().search(resvana_->searchOptions(), searchTag, {.reason = int(reason)}, this);
}

void SearchOptionsViewController::hotelSearchCallReceivedResults(HotelSearchCall &, const HotelsByID &, bool completed,
                                                                 const RZHotelDownloadUserData &)
{
    if (completed)
        hotelSearchCall_ = nullptr;
    if (!haveResults_ && results().totalHotelsCount() == 0) {
        actionHandleZeroHotels();
        return;
    }
    if (!std::exchange(haveResults_, true) && searchPressed_)
        showHotels();
    updateSearchButton();
}

void SearchOptionsViewController::hotelSearchCallFailed(HotelSearchCall &, const Error &error,
                                                        const RZHotelDownloadUserData &)
{
    const bool isEmpty = error.is(ResvanaErrorDomain, kURLErrorNoHotelsFound);
    hotelSearchCall_ = nullptr;
    if (isEmpty && !haveResults_) {
        actionHandleZeroHotels();
        return;
    }
    if (!searchPressed_ && !haveResults_)
        return;
    if (std::exchange(searchPressed_, false))
        ApplicationServices::shared().hideLoading();
    updateSearchButton();
    // Where something has been found already, an empty answer is a broken one.
    showError(isEmpty ? badResponseError() : error);
    if (error.domain() != URLError::domain())
        return;
    RZFaultyNetworkProfiler::startAnalyzingNetworkError(error, [](const RZNetworkProfile &profile) {
        EventLog::skrell("hav_network_error_metadata", profile.error, profile.skrellInfo());
    });
}

// The search

void SearchOptionsViewController::actionSearch()
{
    trackSearchPress(*resvana_);
    const bool isPossible = !isAroundHere(*resvana_) || updateResvanaDestinationWithCurrentDestination();
    // What is known of the position is only asked for above: looking anew begins with nothing.
    locationManager().setDelegate(positionWait_ ? this : nullptr);
    locationManager().start();
    if (isPossible)
        search();
}

void SearchOptionsViewController::search()
{
    RKKPITimer::sharedKPITimer().startTimingKPI(waitingTimer);
    resvana_->setSearchLocation(resvana_->destination());
    RecentSearchesCloud::instance()->storeSearch(*resvana_->searchOptions());
    showHotels();
    trackSearchStart(*resvana_);
}

void SearchOptionsViewController::showHotels()
{
    if (std::exchange(searchPressed_, true)) {
        RKKPITimer::sharedKPITimer().stopTimingKPI(waitingTimer);
        EventLog::skrell("search_not_aborted");
    }
    resvana_->trackingParameters.seenHotels = 0;
    // Another screen may have searched for something else meanwhile.
    if (haveResults_ && results().totalHotelsCount() > 0) {
        ApplicationServices::shared().hideLoading();
        handoverSearchResults();
        return;
    }
    if (!hotelSearchCall_)
        downloadHotelsForReason(SearchReason::SearchPressed);
    showProgressBoxWithRelevantMessage();
}

void SearchOptionsViewController::showProgressBoxWithRelevantMessage()
{
    if (!isAroundHere(*resvana_) && !resvana_->searchOptions()->isHotelSearch())
        GoogleAnalyticsHelper::trackEvent("Hotels Downloanding", "Alerts");
    ApplicationServices::shared().showLoading(waitingMessage(orEmpty(resvana_->destination())),
                                              [self = Weak<SearchOptionsViewController>(this)] {
                                                  if (self)
                                                      self->loadingViewCloseButtonPressed();
                                              });
}

// The download goes on: the button says what it finds.
void SearchOptionsViewController::loadingViewCloseButtonPressed()
{
    EventLog::skrell("search_aborted", destinationSkrellData(*resvana_));
    searchPressed_ = false;
    positionWait_.end();
}

void SearchOptionsViewController::stopWaiting()
{
    const bool waitsForPosition = bool(std::exchange(positionWait_, Subscription()));
    if (std::exchange(searchPressed_, false) || waitsForPosition)
        ApplicationServices::shared().hideLoading();
}

void SearchOptionsViewController::handoverSearchResults()
{
    searchPressed_ = false;
    trackSearchDetails(*resvana_);
    const auto &currencies = CurrencyManager::instance();
    const CurrencyCode currency = results().hotelCurrency();
    if (currency && currencies->useHotelCurrency() && currencies->currency() != currency)
        currencies->loadCurrency(currency, true);
    if (delegate_)
        delegate_->showHotels(*this);
}

void SearchOptionsViewController::actionHandleZeroHotels()
{
    haveResults_ = false;
    updateSearchButton();
    if (!std::exchange(searchPressed_, false))
        return;
    ApplicationServices::shared().hideLoading();
    const Location &destination = orEmpty(resvana_->destination());
    if (destination.locationType() == LocationType::Hotel)
        offerSearchAround(destination);
    else
        showError({ResvanaErrorDomain, kURLErrorNoHotelsFound});
}

void SearchOptionsViewController::offerSearchAround(const Location &hotel)
{
    const auto *place = dynamic_cast<const CityPart *>(&hotel);
    const City &city = orEmpty(place ? place->city() : nullptr);
    const auto surroundings =
        std::make_shared<City>(Location::pointOnMap, city.string(), city.countryCode(), hotel.coordinate());
    showConfirmation(translatedStringForTag("not_available_message", hotel.string()),
                     translatedStringForTag("not_available"),
                     [self = Weak<SearchOptionsViewController>(this), surroundings] {
                         if (!self)
                             return;
                         self->setDestination(surroundings);
                         self->downloadHotelsForReason(SearchReason::DestinationChosen);
                         self->actionSearch();
                         EventLog::skrell("search_around_hotel");
                     });
}

// Where the traveller is

void SearchOptionsViewController::actionUpdateLocation()
{
    haveResults_ = false;
    updateSearchButton();
    locationManager().setDelegate(this);
    locationManager().start();
}

// The results of a search around the traveller are of no use any more once they have gone somewhere else.
static bool isWhereItWas(const Resvana &stay)
{
    constexpr double samePlace = 100;
    const auto place = stay.destination();
    const auto here = RZCurrentLocationProvider::sharedProvider()->currentLocationCoordinate();
    return place && stay.searchLocation() && metersBetween(place->coordinate(), here) < samePlace;
}

void SearchOptionsViewController::checkResultsFitDestination()
{
    const auto destination = resvana_->destination(), searched = resvana_->searchLocation();
    const bool isAround = isAroundHere(*resvana_);
    if (isAround ? isWhereItWas(*resvana_) : !searched || *searched == *destination)
        return;
    if (!isAround)
        resvana_->setDestination(searched);
    forgetResults();
}

void SearchOptionsViewController::searchAroundCurrentLocation()
{
    if (!isWhereItWas(*resvana_))
        forgetResults();
    setDestination(RZCurrentLocationProvider::sharedProvider()->currentLocation());
}

bool SearchOptionsViewController::updateResvanaDestinationWithCurrentDestination()
{
    using Prompt = RZLocationPermissionDeniedViewController;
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

// The first time, the traveller is still being asked whether they may be found.
void SearchOptionsViewController::waitForPosition()
{
    constexpr double longEnough = 10;
    showProgressBoxWithRelevantMessage();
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

void SearchOptionsViewController::askForPermissionToAccessLocationInformation()
{
    if (RZLocationPermissionDeniedViewController::shouldShow())
        presentLocationDeniedViewController();
    else
        showLocationServicesDisabled();
    EventLog::skrell("location_services_disabled");
    GoogleAnalyticsHelper::trackEvent("Location services disabled", "Search destination");
}

void SearchOptionsViewController::showNoLocationInformationError()
{
    showMessage(translatedStringForTag("no_location_message"), translatedStringForTag("no_location_title"));
    EventLog::skrell("no_location_fix");
}

void SearchOptionsViewController::showInaccurateLocationInformationError()
{
    showConfirmation(inaccurateLocationMessage(RZCurrentLocationProvider::sharedProvider()->currentLocationAddress()),
                     translatedStringForTag("location_not_accurate_title"),
                     [self = Weak<SearchOptionsViewController>(this)] {
                         if (!self)
                             return;
                         self->searchAroundCurrentLocation();
                         self->search();
                     });
    EventLog::skrell("location_not_accurate");
}

void SearchOptionsViewController::locationManagerDidUpdateToLocation(ResvanaLocationManager &manager,
                                                                     const CLLocation &position)
{
    const auto &provider = RZCurrentLocationProvider::sharedProvider();
    provider->setCurrentLocationPosition(position);
    if (!isAroundHere(*resvana_))
        return;
    const bool isChosen = !resvana_->isDefaultDestination() && !haveResults_;
    if (searchPressed_ || isChosen) {
        setDestination(provider->currentLocation());
        downloadHotelsTimedForReason(SearchReason::PositionFound);
    }
    if (manager.delegate() == this) {
        manager.setDelegate(nullptr);
        manager.stop();
    }
}

void SearchOptionsViewController::locationManagerDidFailWithError(ResvanaLocationManager &manager, const Error &)
{
    manager.setDelegate(nullptr);
    manager.stop();
    const bool waited = bool(std::exchange(positionWait_, Subscription()));
    // Who searches somewhere else needs no position.
    if (!isAroundHere(*resvana_) || (!std::exchange(searchPressed_, false) && !waited))
        return;
    ApplicationServices::shared().hideLoading();
    if (ResvanaLocationManager::locationServicesAllowed()) {
        if (waited)
            showNoLocationInformationError();
        return;
    }
    showLocationServicesDisabled();
    EventLog::skrell("location_services_disabled");
}

// The destination

void SearchOptionsViewController::setDestination(const std::shared_ptr<const Location> &destination)
{
    resvana_->setDestination(destination);
    resvana_->setSearchLocation(destination);
}

void SearchOptionsViewController::actionSelectDestination()
{
    presentSelectDestination({});
}

void SearchOptionsViewController::searchDestination(const QString &text)
{
    presentSelectDestination(text);
}

void SearchOptionsViewController::presentSelectDestination(const QString &text)
{
    RKKPITimer::sharedKPITimer().startTimingKPI("timer_startscreen_disambiguation_open");
    stopWaiting();
    if (hotelSearchCall_)
        forgetResults();
    const auto picker =
        std::make_shared<SelectDestinationViewController>(Weak<SelectDestinationViewControllerDelegate>(this));
    picker->setModalTransitionStyle(UIModalTransitionStyle::CrossDissolve);
    const auto present = [self = Weak<SearchOptionsViewController>(this), picker, text] {
        if (!self)
            return;
        self->presentViewController(picker, true, [picker, text] {
            if (!text.isEmpty())
                picker->performRemoteSearch(text);
        });
    };
    if (!presentedViewController()) {
        present();
        return;
    }
    dismissViewController(false, [self = Weak<SearchOptionsViewController>(this), present] {
        if (auto *navigation = self ? navigationController(*self.get()) : nullptr)
            navigation->popToRootViewController(false);
        present();
    });
}

void SearchOptionsViewController::selectDestinationViewControllerDidSelectDestination(
    SelectDestinationViewController &picker, const std::shared_ptr<const Location> &chosen)
{
    picker.dismissViewController(true);
    resvana_->setIsDefaultDestination(false);
    trackDestination(*chosen);
    setDestination(chosen);
    const bool isSomewhereElse = !chosen->isCurrentLocation();
    if (isSomewhereElse && haveResults_ && *searched_ == *resvana_->searchOptions())
        return;
    resvana_->searchOptions()->setRadius(0);
    forgetResults();
    if (datesAfterDestination_.take())
        showCheckinCalendar();
    if (isSomewhereElse || locationManager().isAccurate())
        downloadHotelsTimedForReason(SearchReason::DestinationChosen);
    else
        actionUpdateLocation();
}

void SearchOptionsViewController::selectDestinationViewControllerDidSelectTestHotel(SelectDestinationViewController &,
                                                                                    qint64 id)
{
    setDestination(std::make_shared<HotelLocation>(id, QString("Test hotel %1").arg(id), QString(), nullptr,
                                                   CLLocationCoordinate2D(), CountryCode()));
    searchPressed_ = true;
    ApplicationServices::shared().showLoading("Downloading test hotel");
    downloadHotelsForReason(SearchReason::TestHotel, "test_search");
}

// The dates

void SearchOptionsViewController::showCalendar(bool forCheckin)
{
    EventLog::skrell(forCheckin ? "show_checkin" : "show_checkout", calendarSkrellData(*resvana_));
    cancelDownload();
    const auto picker = std::make_shared<RZCalendarDatePickerViewController>(*resvana_);
    picker->setResvanaSearchSettings(resvanaSearchSettings_);
    picker->setDelegate(this);
    picker->setPickStartDate(forCheckin);
    picker->presentFrom(*this);
    trackCustomGoal(3, tagForDevice("ios_disambiguation_merge_with_recents_search"));
}

void SearchOptionsViewController::resetDatePicker()
{
    const auto presented = presentedViewController();
    if (presented && !dynamic_cast<RZCalendarDatePickerViewController *>(presented.get()))
        dismissViewController(true);
}

void SearchOptionsViewController::setDates(QDate checkin, QDate checkout)
{
    resvana_->setCheckin(checkin);
    resvana_->setCheckout(checkout);
    downloadHotelsTimedForReason(SearchReason::DatesPicked);
}

void SearchOptionsViewController::calendarDatePickerViewController(RZCalendarDatePickerViewController &, QDate checkin,
                                                                   QDate checkout)
{
    setDates(checkin, checkout);
}

void SearchOptionsViewController::actionPlusNights()
{
    if (possibleToAddNight(*resvana_))
        resvana_->setNumberOfNights(resvana_->numberOfNights() + 1);
    downloadHotelsTimedForReason(SearchReason::NightsChanged);
}

void SearchOptionsViewController::actionMinNights()
{
    if (possibleToSubstractNight(*resvana_))
        resvana_->setNumberOfNights(resvana_->numberOfNights() - 1);
    downloadHotelsTimedForReason(SearchReason::NightsChanged);
}

// The guests

void SearchOptionsViewController::groupSearchDetailsViewEdit(RZGroupSearchDetailsView &view)
{
    presentGroupSearchOptions(*this, view.groupSearchOptions(), resvana_->checkout(), this);
    GoogleAnalyticsHelper::trackEvent("Opened group options for edit", "GroupSearch");
    EventLog::skrell("opened_group_options");
    trackCustomGoal(2, tagForDevice("ios_disambiguation_merge_with_recents_search"));
}

void SearchOptionsViewController::groupSearchOptionsViewControllerDidCancel(RZGroupSearchOptionsViewController &editor)
{
    editor.dismissViewController(true);
}

void SearchOptionsViewController::groupSearchOptionsViewControllerDidSelectOptions(
    RZGroupSearchOptionsViewController &editor, const RZGuestInfo &guests)
{
    editor.dismissViewController(true);
    resvana_->searchOptions()->setGuestInfo(guests);
    downloadHotelsTimedForReason(SearchReason::GuestsChanged);
}
