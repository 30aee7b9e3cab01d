#include "iPhoneUI/ViewControllers/Search/SearchOptionsViewController.h"

#include "Core/Bonus/RZBonusManager.h"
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
#include "Core/Support/Identity/RequestIdentity.h"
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
#include "Platform/Views/UILongPressGestureRecognizer.h"
#include "Platform/Views/UIScreen.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "UI/Presentation/Alerts/ActionSheetButtons.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Panels/RZModalPresentationViewController.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Destinations/RZLocationPermissionDeniedViewController.h"
#include "iPhoneUI/ViewControllers/Destinations/SelectDestinationViewController.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsViewController.h"
#include "iPhoneUI/ViewControllers/Search/Purpose/RZTravelPurposeSelectionViewController.h"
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

SearchOptionsViewController::SearchOptionsViewController()
    : resvana_(Resvana::currentResvana()), prefetcher_(std::make_shared<SearchPrefetcher>(prefetcherCallbacks()))
{
    const auto observe = [this](const QString &name, NotificationCenter::Callback callback) {
        notifications_.push_back(NotificationCenter::observe(name, std::move(callback)));
    };
    observe(RZResvanaObjectWasResetNotification,
            [this](const Notification &) { setResvana(Resvana::currentResvana()); });
    observe(RZLanguageChange, [this](const Notification &) { reset(); });
    observe(UserProfileChangedNotification, [this](const Notification &change) {
        if (!changesPrices(change.info))
            return;
        if (searchPressed_)
            return reset();
        // An open results list reloads itself, and keeps its filters.
        prefetcher_->cancelDownload();
        prefetcher_->invalidate();
    });
    observe(ResvanaLocationManagerDidFinishNotification, [this](const Notification &) {
        if (const auto &position = locationManager().currentLocation())
            locationManagerDidUpdateToLocation(locationManager(), *position);
    });
    observe(UIApplicationDidEnterBackgroundNotification, [this](const Notification &) {
        if (searchPressed_)
            EventLog::skrell("went_to_background_during_search", destinationSkrellData(*resvana_));
    });
}

SearchOptionsViewController::~SearchOptionsViewController() = default;

// Lifecycle

void SearchOptionsViewController::viewDidLoad()
{
    if (RequestIdentity::current().usesBusinessTool)
        resvana_->searchOptions()->setTravelPurpose(TravelPurpose::Business);
    if (!resvana_->destination())
        resvana_->setDestination(RZCurrentLocationProvider::sharedProvider()->currentLocation());
    observeResvana();
    languageChange();
    if (isDevelopmentBuild)
        addTestHotelsGesture();
}

void SearchOptionsViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    RZBonusManager::sharedInstance().setup();
    const bool isLastNightAvailable = resvanaSearchSettings_.checkAndStoreIsResvanaAfterMidnightAvailable();
    Resvana::currentResvana()->searchOptions()->setResvanaAfterMidnightAvailable(isLastNightAvailable);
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
    // If already authorized, start locating now so that the position is ready for the search.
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
        btnShow().setTitle(prefetcher_->hasResults() ? searchButtonTitle(results()) : translatedStringForTag("search"));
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

// Prefetching

void SearchOptionsViewController::reset()
{
    prefetcher_->reset();
    if (searchPressed_)
        prefetcher_->download(SearchReason::SearchPressed);
}

SearchPrefetcher::Callbacks SearchOptionsViewController::prefetcherCallbacks()
{
    return {
        .searchOptions = [this] { return resvana_->searchOptions(); },
        .changed = [this] { updateSearchButton(); },
        .found =
            [this] {
                if (searchPressed_)
                    showHotels();
            },
        .foundNothing = [this] { actionHandleZeroHotels(); },
        .failed = [this](const Error &error) { downloadFailed(error); },
    };
}

void SearchOptionsViewController::downloadFailed(const Error &error)
{
    if (!searchPressed_ && !prefetcher_->hasResults())
        return;
    if (std::exchange(searchPressed_, false))
        loading_.hide();
    updateSearchButton();
    showError(error);
    if (error.domain() != URLError::domain())
        return;
    RZFaultyNetworkProfiler::startAnalyzingNetworkError(error, [](const RZNetworkProfile &profile) {
        EventLog::skrell("hav_network_error_metadata", profile.error, profile.skrellInfo());
    });
}

// Search

void SearchOptionsViewController::actionSearch()
{
    trackSearchPress(*resvana_);
    const bool isPossible = !isAroundHere(*resvana_) || updateResvanaDestinationWithCurrentDestination();
    // The cached position is only read above, because restarting the location manager clears it.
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

void SearchOptionsViewController::changeSearchDates(QDate checkin, QDate checkout)
{
    setDates(checkin, checkout);
    showHotels();
}

void SearchOptionsViewController::showHotels()
{
    if (std::exchange(searchPressed_, true)) {
        RKKPITimer::sharedKPITimer().stopTimingKPI(waitingTimer);
        EventLog::skrell("search_not_aborted");
    }
    resvana_->trackingParameters.seenHotels = 0;
    // Another screen may have searched for something else meanwhile.
    if (prefetcher_->hasResults() && results().totalHotelsCount() > 0) {
        loading_.hide();
        handoverSearchResults();
        return;
    }
    if (!prefetcher_->isDownloading())
        prefetcher_->download(SearchReason::SearchPressed);
    showProgressBoxWithRelevantMessage();
}

void SearchOptionsViewController::showProgressBoxWithRelevantMessage()
{
    if (!isAroundHere(*resvana_) && !resvana_->searchOptions()->isHotelSearch())
        GoogleAnalyticsHelper::trackEvent("Hotels Downloanding", "Alerts");
    loading_ = ApplicationServices::shared().showLoading(waitingMessage(orEmpty(resvana_->destination())),
                                                         guarded(this, [this] { loadingViewCloseButtonPressed(); }));
}

// The request continues, and the button shows the result count.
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
        loading_.hide();
}

void SearchOptionsViewController::handoverSearchResults()
{
    searchPressed_ = false;
    trackSearchDetails(*resvana_);
    const auto &currencies = CurrencyManager::instance();
    const CurrencyCode currency = results().hotelCurrency();
    if (currency && currencies->useHotelCurrency() && currencies->currency() != currency)
        currencies->loadCurrency(currency, true);
    open(*this, HotelResultsRoute{resvanaSearchSettings_});
}

void SearchOptionsViewController::actionHandleZeroHotels()
{
    if (!std::exchange(searchPressed_, false))
        return;
    loading_.hide();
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
                     translatedStringForTag("not_available"), guarded(this, [this, surroundings] {
                         setDestination(surroundings);
                         prefetcher_->download(SearchReason::DestinationChosen);
                         actionSearch();
                         EventLog::skrell("search_around_hotel");
                     }));
}

// Current location

void SearchOptionsViewController::actionUpdateLocation()
{
    prefetcher_->invalidate();
    locationManager().setDelegate(this);
    locationManager().start();
}

// Results of a nearby search are stale once the user has moved.
static bool isLocationUnchanged(const Resvana &stay)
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
    if (isAround ? isLocationUnchanged(*resvana_) : !searched || *searched == *destination)
        return;
    if (!isAround)
        resvana_->setDestination(searched);
    prefetcher_->reset();
}

void SearchOptionsViewController::searchAroundCurrentLocation()
{
    if (!isLocationUnchanged(*resvana_))
        prefetcher_->reset();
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

// The first time, the permission prompt is still showing.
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
                     translatedStringForTag("location_not_accurate_title"), guarded(this, [this] {
                         searchAroundCurrentLocation();
                         search();
                     }));
    EventLog::skrell("location_not_accurate");
}

void SearchOptionsViewController::locationManagerDidUpdateToLocation(ResvanaLocationManager &manager,
                                                                     const CLLocation &position)
{
    const auto &provider = RZCurrentLocationProvider::sharedProvider();
    provider->setCurrentLocationPosition(position);
    if (!isAroundHere(*resvana_))
        return;
    const bool isChosen = !resvana_->isDefaultDestination() && !prefetcher_->hasResults();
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
    // A search for another destination needs no position.
    if (!isAroundHere(*resvana_) || (!std::exchange(searchPressed_, false) && !waited))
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

// Destination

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
    if (prefetcher_->isDownloading())
        prefetcher_->reset();
    const auto picker =
        std::make_shared<SelectDestinationViewController>(Weak<SelectDestinationViewControllerDelegate>(this));
    prepareDestinationPicker(*picker);
    const auto present = guarded(this, [this, picker, text] {
        presentViewController(picker, true, [picker, text] {
            if (!text.isEmpty())
                picker->performRemoteSearch(text);
        });
    });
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

void SearchOptionsViewController::prepareDestinationPicker(UIViewController &picker)
{
    picker.setModalTransitionStyle(UIModalTransitionStyle::CrossDissolve);
}

void SearchOptionsViewController::selectDestinationViewControllerDidSelectDestination(
    SelectDestinationViewController &picker, const std::shared_ptr<const Location> &chosen)
{
    picker.dismissViewController(true);
    resvana_->setIsDefaultDestination(false);
    trackDestination(*chosen);
    setDestination(chosen);
    const bool isOtherLocation = !chosen->isCurrentLocation();
    if (isOtherLocation && prefetcher_->hasResultsFor(*resvana_->searchOptions()))
        return;
    resvana_->searchOptions()->setRadius(0);
    prefetcher_->reset();
    if (datesAfterDestination_.take())
        showCheckinCalendar();
    if (isOtherLocation || locationManager().isAccurate())
        downloadHotelsTimedForReason(SearchReason::DestinationChosen);
    else
        actionUpdateLocation();
}

// Test properties

// In development builds, holding the search button lists them.
void SearchOptionsViewController::addTestHotelsGesture()
{
    const auto hold = std::make_shared<UILongPressGestureRecognizer>();
    hold->setMinimumPressDuration(1.5);
    hold->addAction(guarded(this, [this, hold = hold.get()] {
        if (hold->state() == UIGestureState::Began)
            showTestHotelIDInput();
    }));
    btnShow().addGestureRecognizer(hold);
}

void SearchOptionsViewController::showTestHotelIDInput()
{
    const auto list = std::make_shared<RZTestHotelsViewController>();
    list->setDelegate(this);
    presentViewController(std::make_shared<ResvanaNavigationController>(list), true);
}

void SearchOptionsViewController::testHotelsViewControllerDidSelectHotelWithId(RZTestHotelsViewController &list,
                                                                               const QString &id)
{
    list.dismissViewController(true);
    if (id.toLongLong() > 0)
        actionTestHotel(id.toLongLong());
}

void SearchOptionsViewController::selectDestinationViewControllerDidSelectTestHotel(SelectDestinationViewController &,
                                                                                    qint64 id)
{
    actionTestHotel(id);
}

void SearchOptionsViewController::actionTestHotel(qint64 id)
{
    setDestination(std::make_shared<HotelLocation>(id, QString("Test hotel %1").arg(id), QString(), nullptr,
                                                   CLLocationCoordinate2D(), CountryCode()));
    searchPressed_ = true;
    loading_ = ApplicationServices::shared().showLoading("Downloading test hotel");
    prefetcher_->download(SearchReason::TestHotel, "test_search");
}

// Dates

void SearchOptionsViewController::showCalendar(bool forCheckin)
{
    EventLog::skrell(forCheckin ? "show_checkin" : "show_checkout", calendarSkrellData(*resvana_));
    prefetcher_->cancelDownload();
    presentCalendar(forCheckin);
    trackCustomGoal(3, tagForDevice("ios_disambiguation_merge_with_recents_search"));
}

void SearchOptionsViewController::presentCalendar(bool forCheckin)
{
    const auto picker = std::make_shared<RZCalendarDatePickerViewController>(*resvana_);
    picker->setResvanaSearchSettings(resvanaSearchSettings_);
    picker->setDelegate(this);
    picker->setPickStartDate(forCheckin);
    picker->presentFrom(*this);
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

// Guests

void SearchOptionsViewController::presentGuestPicker()
{
    presentGroupSearchOptions(*this, resvana_->searchOptions()->guestInfo(), resvana_->checkout(), this);
}

void SearchOptionsViewController::groupSearchDetailsViewEdit(RZGroupSearchDetailsView &)
{
    presentGuestPicker();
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

// Prompts

void SearchOptionsViewController::presentLocationDeniedViewController()
{
    const auto prompt = std::make_shared<RZLocationPermissionDeniedViewController>();
    if (const UINavigationController *navigation = navigationController(*this))
        prompt->setModalTopYPosition(navigation->navigationBar()->frame().bottom());
    presentViewController(prompt, true);
}

void SearchOptionsViewController::selectTravelPurposeButtonTapped(std::function<void()> completion)
{
    const auto choose = [completion](TravelPurpose purpose) {
        return [completion, purpose] {
            Resvana::currentResvana()->searchOptions()->setTravelPurpose(purpose);
            completion();
        };
    };
    const auto sheet = std::make_shared<UIActionSheet>(translatedStringForTag("ios_bb_search_purpose_picker_header"));
    addButtons(*sheet,
               {
                   {translatedStringForTag("ios_business_booker"), choose(TravelPurpose::Business)},
                   {translatedStringForTag("ios_leisure_booker"), choose(TravelPurpose::Leisure)},
                   {translatedStringForTag("ios_bb_search_purpose_notsure"), choose(TravelPurpose::NotGiven)},
                   {translatedStringForTag("cancel"), completion, ActionSheetButtonKind::Cancel},
               });
    sheet->showInView(*view());
}

void SearchOptionsViewController::whatIsTravelPurposeButtonTapped(TravelPurpose current,
                                                                  std::function<void(TravelPurpose)> changed)
{
    const auto purposes = std::make_shared<RZTravelPurposeSelectionViewController>(current);
    purposes->setTravelPurposeChanged(std::move(changed));
    const auto screen = std::make_shared<RZModalPresentationViewController>(purposes);
    constexpr double margin = 20, widest = 480;
    const double screenWidth = UIScreen::main().bounds().width();
    const double width = std::min(screenWidth - 2 * margin, widest);
    purposes->fitWidth(width);
    screen->setAutoAdjustMarginHeightForPresentedController(true);
    screen->setMarginSize({(screenWidth - width) / 2, margin});
    presentViewController(screen, true);
}
