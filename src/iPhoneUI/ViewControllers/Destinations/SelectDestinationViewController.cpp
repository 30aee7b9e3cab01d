/*
 * Runs the destination picker, from the default lists and search suggestions to the chosen place
 * that is handed to the delegate. The text in searchString_ decides through isTyped() whether the
 * list shows suggestions or the tab in destinationSearchScope_. Typed text enters through
 * remoteSearchByText, and taps enter through didTapRow. A country leads to a map of its cities
 * first. viewDidLoad creates the objects that the other methods share, so the view must be loaded
 * before a search or a list update.
 */
#include "iPhoneUI/ViewControllers/Destinations/SelectDestinationViewController.h"

#include "Core/DataModel/Locations/Country.h"
#include "Core/DataModel/Locations/RZCitiesInLocation.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/RZCJKMarketsHelper.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "Core/Stores/Destinations/RZLocationHistory.h"
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RKKPITimer.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/Sequences.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/TextInput/Keyboard/UIKeyboardNotifications.h"
#include "Platform/TextInput/UISearchBar.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/ChildViewController.h"
#include "iPhoneUI/ViewControllers/CitiesOnMap/RZCitiesOnMapViewControllerPresenter.h"
#include "iPhoneUI/ViewControllers/Destinations/DefaultDestinations.h"
#include "iPhoneUI/ViewControllers/Destinations/DestinationAnalytics.h"
#include "iPhoneUI/ViewControllers/Destinations/DestinationExperiments.h"
#include "iPhoneUI/ViewControllers/Destinations/DestinationSuggestions.h"
#include "iPhoneUI/ViewControllers/Destinations/DeveloperKeywords.h"
#include "iPhoneUI/ViewControllers/Destinations/LocationAccess/RZLocationPermissionDeniedViewController.h"
#include "iPhoneUI/ViewControllers/Destinations/SelectDestinationView.h"

SelectDestinationViewController::SelectDestinationViewController(Weak<SelectDestinationViewControllerDelegate> delegate)
    : delegate_(std::move(delegate))
{
}

SelectDestinationViewController::~SelectDestinationViewController() = default;

void SelectDestinationViewController::dismissView()
{
    // Still null if the view was never loaded.
    if (suggestions_)
        suggestions_->cancel();
    dismissViewController(true);
}

void SelectDestinationViewController::viewDidLoad()
{
    // Done before the list exists, because its rows read the badge and recent search experiments
    // when they are styled.
    for (RZStableExperiment *experiment :
         {&popularBadgeExperiment(), &removeLowercaseExperiment(), &mergeWithRecentSearchExperiment()})
        experiment->recheck();
    // This callback and the next one use picker_, which is created further down, so neither may
    // run before then.
    defaultDestinations_ =
        std::make_shared<DefaultDestinations>([this](DestinationScope scope) { defaultDestinationsChanged(scope); });
    suggestions_ = std::make_shared<DestinationSuggestions>([this] {
        showSuggestions();
        picker_->list().flashScrollIndicators();
    });

    picker_ = std::make_shared<SelectDestinationView>(view()->bounds(), this);
    picker_->searchBar().setDelegate(this);
    picker_->clearButton().onTap([this] { clearRecents(); });
    addFillingSubview(*view(), picker_);
    // Supplies the top edge that SelectDestinationView leaves open.
    activate({picker_->searchBar().top() == topLayoutGuide()->bottom()});
    // From here on, a non-null destinationsForChina_ tells the other methods that the default
    // lists have a table of their own. It refers to defaultDestinations_, which must therefore
    // exist already.
    if (RZCJKMarketsHelper::showClickableSearch()) {
        picker_->addTableForChina();
        destinationsForChina_ = std::make_shared<RZDefaultSelectDestinationForChinaDataSource>(
            *picker_->tableForChina(), *defaultDestinations_, this);
    }
    // The first state appears at once; later changes are animated by the observer below.
    picker_->showConnectionStatus(false);

    connectionChanges_ = NotificationCenter::observe(
        kConnectionStatusNotification, [this](const Notification &) { picker_->showConnectionStatus(true); });
    keyboardMoves_ =
        NotificationCenter::observe(UIKeyboardWillChangeFrameNotification,
                                    [this](const Notification &change) { picker_->adjustForKeyboard(change.info); });
}

void SelectDestinationViewController::languageDidChange()
{
    picker_->setTexts();
    updateSearchBarScopes();
    // Sets the same content again to refresh the rows' texts. setContent takes its argument by
    // value, so the content is copied before the list replaces it.
    picker_->list().setContent(picker_->list().content());
}

void SelectDestinationViewController::updateViews()
{
    // The button belongs to the recents tab, and is hidden as soon as suggestions replace that
    // tab.
    const bool showsClearButton =
        !isTyped() && destinationSearchScope_ == DestinationScope::Recents && !destinationsForChina_;
    // The tabs remain for a single typed character and disappear from the second on. This limit is
    // separate from the minimum length that starts a search.
    picker_->searchBar().setShowsScopeBar(searchString_.size() <= 1 && !destinationsForChina_);
    // Exactly one of the two overlapping tables is visible: the separate one for default lists,
    // the usual one for suggestions.
    if (destinationsForChina_) {
        picker_->tableForChina()->setHidden(isTyped());
        picker_->list().setHidden(!isTyped());
        destinationsForChina_->reload();
    }
    picker_->showClearButton(showsClearButton);
}

// Lifecycle

void SelectDestinationViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    trackDestinationScreen();
    defaultDestinations_->reset();
    const auto scopes = defaultDestinations_->availableScopes();
    // Needs at least two available scopes.
    destinationSearchScope_ = scopes[1]; // recent places, or else popular ones
    updateSearchBarScopes();
    // Text may already have been set through performRemoteSearch, and its suggestions must not be
    // replaced by a tab.
    if (!isTyped())
        showScopeTab();
    // Show the keyboard during the transition.
    if (const auto coordinator = transitionCoordinator())
        coordinator->animateAlongsideTransition([this](const auto &) { openKeyboard(); });
}

// For Chinese users, it would cover the destinations that are there to be tapped.
void SelectDestinationViewController::openKeyboard()
{
    if (!destinationsForChina_)
        picker_->searchBar().becomeFirstResponder();
}

void SelectDestinationViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    RKKPITimer::sharedKPITimer().stopTimingKPI("timer_startscreen_disambiguation_open");
    // Covers an appearance without a transition coordinator, for which viewWillAppear does not
    // open the keyboard.
    openKeyboard();
    KnownCities::instance().load(); // asynchronous
    constexpr const char *experiment = "etlib_staged_experiment";
    trackStage(Device::isTablet() ? 3 : 2, experiment);
    trackStage(9, experiment);
}

void SelectDestinationViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // The presenter exists only once a country has been chosen.
    if (mapVCPresenter_)
        mapVCPresenter_->hideMapViewOfCitiesInCountry(false);
    suggestions_->cancel();
}

void SelectDestinationViewController::viewDidDisappear(bool animated)
{
    UIViewController::viewDidDisappear(animated);
    // Cleared after the view has gone, so the text does not vanish during the transition, and the
    // next appearance starts with a tab.
    searchString_.clear();
    picker_->searchBar().setText({});
}

// Default lists

void SelectDestinationViewController::updateSearchBarScopes()
{
    const auto scopes = defaultDestinations_->availableScopes();
    const auto titles = mapped(scopes, [this](DestinationScope scope) { return defaultDestinations_->titleOf(scope); });
    picker_->searchBar().setScopeButtonTitles({titles.begin(), titles.end()});
    // The index is the scope's position among the current scopes, so it is worked out again
    // whenever the titles are set.
    picker_->searchBar().setSelectedScopeButtonIndex(
        int(std::ranges::find(scopes, destinationSearchScope_) - scopes.begin()));
}

void SelectDestinationViewController::searchBarSelectedScopeButtonIndexDidChange(UISearchBar &, int index)
{
    const auto scopes = defaultDestinations_->availableScopes();
    // The scopes are read afresh and may be fewer than the tabs on screen. With two scopes left, a
    // tap on index 2 selects index 1.
    selectScope(scopes[std::clamp<int>(index, 0, int(scopes.size()) - 1)]);
    // Must follow selectScope, which stores the newly chosen scope.
    trackScopeTap(destinationSearchScope_);
}

void SelectDestinationViewController::selectScope(DestinationScope scope)
{
    destinationSearchScope_ = scope;
    // The tab is shown without waiting for the location; places found later arrive through
    // defaultDestinationsChanged.
    if (scope == DestinationScope::AroundMe)
        defaultDestinations_->locate();
    updateSearchBarScopes();
    showScopeTab();
}

void SelectDestinationViewController::showScopeTab()
{
    // The content is replaced before scrolling, so that the new list is the one shown from its
    // top.
    showDefaultDestinations();
    picker_->list().showFromTop();
    updateViews();
}

void SelectDestinationViewController::showDefaultDestinations()
{
    picker_->list().setContent({.destinations = defaultDestinations_->destinationsIn(destinationSearchScope_),
                                .canDelete = destinationSearchScope_ == DestinationScope::Recents});
}

// The nearby list isn't reloaded while it is shown, even if the user's location changes.
void SelectDestinationViewController::defaultDestinationsChanged(DestinationScope scope)
{
    updateSearchBarScopes();
    if (destinationsForChina_)
        destinationsForChina_->reload();
    // A change in another tab, or while suggestions are shown, needs no update now, because the
    // list is filled again when that tab is opened.
    if (isTyped() || scope != destinationSearchScope_)
        return;
    // A nearby list with at most one row may still be replaced, as it has no further places that
    // could move under the user's finger.
    const bool isBeingRead = scope == DestinationScope::AroundMe && picker_->list().content().destinations.size() > 1;
    // If the same places come in the same order, replacing the content refreshes their details
    // without moving a row.
    if (!isBeingRead || listsPlacesOf(defaultDestinations_->destinationsIn(scope)))
        showDefaultDestinations();
}

bool SelectDestinationViewController::listsPlacesOf(const DestinationRows &rows) const
{
    // Compares identity rather than content, so a plain destination equals a recent search for the
    // same place.
    const auto place = [](const DestinationRow &row) { return locationOf(row)->ufiWithType(); };
    // Different lengths or a different order also count as a difference.
    return std::ranges::equal(picker_->list().content().destinations, rows, {}, place, place);
}

void SelectDestinationViewController::didDeleteRow(int row)
{
    // The row has already left the list, so the stored recents must follow before the two are
    // compared below.
    defaultDestinations_->deleteRecent(row);
    const DestinationRows recent = defaultDestinations_->destinationsIn(DestinationScope::Recents);
    // The last recent is gone, so the picker moves on to the popular destinations instead of
    // showing an empty tab.
    if (recent.empty()) {
        selectScope(DestinationScope::Popular);
        return;
    }
    updateSearchBarScopes();
    // The account's searches may have arrived since the list was shown.
    if (!listsPlacesOf(recent))
        showDefaultDestinations();
}

void SelectDestinationViewController::clearRecents()
{
    // Nothing is cleared until the user confirms.
    showConfirmation(translatedStringForTag("ios_confirm_clear_history_message"),
                     translatedStringForTag("ios_confirm_clear_history_title"),
                     guarded(this, [this] { clearHistory(); }));
}

void SelectDestinationViewController::clearHistory()
{
    trackClearHistory();
    // The separate table is told that clearing is under way; otherwise a loading indicator without
    // a cancel button is shown until the reply.
    if (destinationsForChina_)
        destinationsForChina_->setClearingRecents(true);
    else
        loading_ =
            ApplicationServices::shared().showLoadingWithoutCancel(translatedStringForTag("clearing_search_history"));
    // The local history is cleared at once, while the account's searches are cleared by a request
    // that replies later.
    RZLocationHistory::instance()->clearRecents();
    // The reply may come after the picker has gone, so the callback holds a weak pointer and tests
    // it before each use. It also ends the loading state when the request fails.
    RecentSearchesCloud::instance()->clearSearchHistory(
        [self = Weak<SelectDestinationViewController>(this)](const Error &error) {
            if (self)
                self->loading_.hide();
            // Placed before the check that returns, so the user sees the error even if the picker
            // no longer exists.
            if (error)
                showError(error);
            if (!self)
                return;
            // Repeats the reset made below, as the request has now finished.
            self->defaultDestinations_->reset();
            self->updateSearchBarScopes();
            if (self->destinationsForChina_) {
                self->destinationsForChina_->setClearingRecents(false);
                self->destinationsForChina_->reload();
            }
        });
    // Does not wait for the reply. The reset comes first because selectScope reads the available
    // scopes and their destinations.
    defaultDestinations_->reset();
    selectScope(DestinationScope::Popular);
}

// Typing

bool SelectDestinationViewController::isTyped() const
{
    return searchString_.size() >= DestinationSuggestions::minimumLength();
}

void SelectDestinationViewController::performRemoteSearch(const QString &text)
{
    // Asking for the view loads it if necessary, so that viewDidLoad has created picker_ and
    // suggestions_ before they are used.
    view();
    picker_->searchBar().setText(text);
    remoteSearchByText(text);
}

void SelectDestinationViewController::remoteSearchByText(const QString &text)
{
    const QString trimmed = trim(text);
    // Compares trimmed texts, so going from "Rome" to "Rome " does not restart the search.
    if (trimmed == searchString_)
        return;
    // Stored before the check below, because isTyped() measures searchString_.
    searchString_ = trimmed;
    if (!isTyped()) {
        // Forgets the last announced name, so that a new search can announce the same place again.
        announced_.clear();
        suggestions_->cancel();
        showScopeTab();
        return;
    }
    // Handled before the search starts, so such a name never reaches the suggestions.
    if (const auto testHotel = testHotelNamed(trimmed)) {
        if (delegate_)
            delegate_->selectDestinationViewControllerDidSelectTestHotel(*this, *testHotel);
        dismissView();
        return;
    }
    // A recognised keyword closes the picker in place of a search.
    if (runDeveloperKeyword(trimmed)) {
        dismissView();
        return;
    }
    // Started first, so that showSuggestions sees the state of the new search and can add the
    // loading row. Later results arrive through the callback set in viewDidLoad, which does not
    // scroll, so the user keeps their place.
    suggestions_->find(trimmed);
    showSuggestions();
    picker_->list().showFromTop();
}

void SelectDestinationViewController::showSuggestions()
{
    const auto &found = suggestions_->destinations();
    picker_->list().setContent({.destinations = {found.begin(), found.end()},
                                .showLoading = suggestions_->isSearching(),
                                .showSuggestion = suggestions_->showsNotFoundRow()});
    updateViews();
    // Waits for the search to finish, since the first row may change until then.
    if (!suggestions_->isSearching())
        announceFirstSuggestion();
}

// Unless the focus has already moved to another suggestion, which could be mistaken for the first.
void SelectDestinationViewController::announceFirstSuggestion()
{
    UITableView &list = picker_->list();
    // A table returns cells just for rows it has laid out, so the new content needs its layout
    // before the first cell is requested.
    list.layoutIfNeeded();
    const auto first = list.cellForRowAtIndexPath({0, 0});
    const UIView *const focused = PluggedIn<FocusNavigation>::get().focusedView();
    if (!first || (focused && focused->isDescendantOf(&list)))
        return;
    const QString name = first->accessibilityLabel();
    if (std::exchange(announced_, name) != name) // not again with each letter
        announceToAccessibility(name);
}

void SelectDestinationViewController::searchBarSearchButtonClicked(UISearchBar &)
{
    // Starts no search; the button just closes the keyboard to uncover the list.
    picker_->searchBar().resignFirstResponder();
}

void SelectDestinationViewController::willBeginDragging()
{
    picker_->searchBar().resignFirstResponder();
}

// Selection

void SelectDestinationViewController::didTapRow(int row, const DestinationRow *destination)
{
    // Tracked before the null check, so taps on the loading and "not found" rows are counted too.
    if (isTyped())
        trackSuggestionTap(row);
    else
        trackRowTap(destinationSearchScope_, row);
    if (!destination)
        return;
    // The shared pointer from searchOptionsOf lasts until the end of this statement, which keeps
    // the raw pointer valid during the call.
    didSelectLocation(locationOf(*destination), searchOptionsOf(*destination).get());
    trackCustomGoal(1, tagForDevice("ios_disambiguation_merge_with_recents_search"));
}

void SelectDestinationViewController::didSelectLocation(const std::shared_ptr<const Location> &location,
                                                        const RZSearchOptions *searchOptions)
{
    const bool isCurrentLocation = location->isCurrentLocation();
    // Returns before the stay, the sort order or the history is changed, so a refused location
    // leaves no trace there.
    if (isCurrentLocation && RZLocationPermissionDeniedViewController::shouldShow()) {
        presentLocationDeniedViewController();
        return;
    }
    // A country is not a final choice. The place picked on the map reaches the delegate through
    // the map's own callbacks.
    if (location->locationType() == LocationType::Country) {
        showMapViewOfCitiesInCountry(location);
        return;
    }
    const auto &stay = Resvana::currentResvana();
    stay->searchTerm = searchString_;
    if (searchOptions)
        stay->restoreSearch(*searchOptions);
    const bool isAddress = location->locationType() == LocationType::ReverseGeocoded;
    // An address on a tablet sorts by distance without asking the experiment, which is tracked
    // just for the current location.
    const bool byDistance = (isAddress && Device::isTablet())
        || (isCurrentLocation && sortByDistanceAroundMeExperiment().trackVariant() != 0);
    HotelResults::instance().setSortTypeOfNextSearch(
        byDistance ? HotelSortType::DistanceFromCurrentLocation : HotelSortType::Popularity, *location);
    // Runs after restoreSearch, so the logged dates are the restored ones, and before
    // saveLocation, so that this choice does not count as recent because of itself.
    trackChoice(*location);
    RZLocationHistory::instance()->saveLocation(*location);
    // Comes last, so the delegate finds the stay, sort order and history already updated.
    notifyDelegate(location);
}

void SelectDestinationViewController::didSelectLocation(const std::shared_ptr<const Location> &location)
{
    // Null options leave the stay's dates and guests as they are.
    didSelectLocation(location, nullptr);
}

void SelectDestinationViewController::notifyDelegate(const std::shared_ptr<const Location> &location)
{
    // The delegate is held weakly and may be gone. The picker does not close itself here, unlike
    // after a test hotel.
    if (delegate_)
        delegate_->selectDestinationViewControllerDidSelectDestination(*this, location);
}

void SelectDestinationViewController::trackChoice(const Location &location) const
{
    const bool isCurrentLocation = location.isCurrentLocation();
    // The current location is logged as such even if it is also among the recents.
    if (isCurrentLocation)
        EventLog::skrell("destination_set_to_current_location");
    else if (defaultDestinations_->isRecent(location))
        EventLog::skrell("destination_set_to_recent");
    if (location.isPopular() && picker_->list().content().showSuggestion)
        trackCustomGoal(1, tagForDevice("ios_uf_disambiguation_popular_badge"));
    const auto &stay = Resvana::currentResvana();
    // The current location is logged with an empty ID.
    EventLog::skrell("destination_search",
                     {{"full_search_query", searchString_},
                      {"checkin", stay->checkin().toString(Qt::ISODate)},
                      {"checkout", stay->checkout().toString(Qt::ISODate)},
                      {"ufi", isCurrentLocation ? QString() : QString::number(location.ID())}});
}

// A country is too large to search, so show its cities on a map.

void SelectDestinationViewController::showMapViewOfCitiesInCountry(const std::shared_ptr<const Location> &location)
{
    auto country = std::dynamic_pointer_cast<const Country>(location);
    // A location may have the country type without being a Country object, so one is built from
    // its code and name.
    if (!country)
        country = std::make_shared<const Country>(location->countryCode(), location->string());
    if (!mapVCPresenter_)
        mapVCPresenter_ = std::make_shared<RZCitiesOnMapViewControllerPresenter>(*this);
    picker_->searchBar().resignFirstResponder();
    mapVCPresenter_->showMapViewOfCitiesInCountry(country);
}

void SelectDestinationViewController::citiesOnMapViewControllerDidSelectCity(CitiesOnMapViewController &,
                                                                             const std::shared_ptr<const City> &city)
{
    // Goes straight to the delegate and skips didSelectLocation, so the steps there, such as
    // saving to the history, do not run for map choices.
    notifyDelegate(city);
}

void SelectDestinationViewController::citiesOnMapViewControllerDidSelectLocation(
    CitiesOnMapViewController &, const std::shared_ptr<const RZCitiesInLocation> &cities)
{
    notifyDelegate(cities);
}

void SelectDestinationViewController::didCancelCitiesOnMapViewController(CitiesOnMapViewController &)
{
    // Not null here, because the presenter created the map that is being cancelled. The keyboard
    // was closed when the map opened, so it returns now.
    mapVCPresenter_->hideMapViewOfCitiesInCountry(true);
    picker_->searchBar().becomeFirstResponder();
}

// Current location

void SelectDestinationViewController::presentLocationDeniedViewController()
{
    const auto prompt = std::make_shared<RZLocationPermissionDeniedViewController>();
    // Takes the current location to be the list's first row. Its rectangle is converted to the
    // view's coordinates so that the prompt starts at its lower edge: a row at 100 with a height
    // of 44 puts the prompt at 144.
    const QRectF currentLocation = picker_->list().rectForRowAtIndexPath({0, 0});
    prompt->setModalTopYPosition(picker_->list().convertRectTo(currentLocation, view().get()).bottom());
    picker_->searchBar().resignFirstResponder();
    // On a tablet the prompt becomes a child inside this controller's view; on a phone it is
    // presented over it.
    if (Device::isTablet()) {
        setPreferredContentSize({320, 640});
        attachChildViewController(*this, prompt, *view());
    } else {
        presentViewController(prompt, true);
    }
}
