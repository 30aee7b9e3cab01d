/*
 * Connects the search form to the stay being edited and to the SearchFlow that searches for it.
 * Edits to destination, dates, nights and guests are written to the stay, whose observers refresh
 * the labels, and then a download is requested so that the button can show a result count.
 * SearchFlow calls back to update that button and to open the results. The stay can be replaced at
 * any time, so setResvana() must pass a new one to the flow and observe it again.
 */
#include "iPhoneUI/ViewControllers/Search/SearchOptionsViewController.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/Bonus/RZBonusManager.h"
#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Locating/RZCurrentLocationProvider.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RKKPITimer.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Gestures/UILongPressGestureRecognizer.h"
#include "Platform/Views/UIScreen.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "UI/Presentation/Alerts/ActionSheetButtons.h"
#include "UI/Presentation/Panels/RZModalPresentationViewController.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Destinations/SelectDestinationViewController.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsViewController.h"
#include "iPhoneUI/ViewControllers/Search/Purpose/RZTravelPurposeSelectionViewController.h"
#include "iPhoneUI/ViewControllers/Search/SearchTexts.h"
#include "iPhoneUI/ViewControllers/Search/SearchTracking.h"

// resvana_ has to be initialized before search_, which gets the same stay. The callbacks capture
// this object and may run before the view is loaded, which updateSearchButton() allows for.
SearchOptionsViewController::SearchOptionsViewController()
    : resvana_(Resvana::currentResvana()),
      search_(std::make_shared<SearchFlow>(*this, resvana_,
                                           SearchFlow::Callbacks{.changed = [this] { updateSearchButton(); },
                                                                 .openResults = [this] { openResults(); }})),
      resets_(NotificationCenter::observe(RZResvanaObjectWasResetNotification,
                                          [this](const Notification &) { setResvana(Resvana::currentResvana()); }))
{
}

SearchOptionsViewController::~SearchOptionsViewController() = default;

// Lifecycle

void SearchOptionsViewController::viewDidLoad()
{
    if (signedInProfile().isBusinessBooker)
        resvana_->setTravelPurpose(TravelPurpose::Business);
    // A stay without a destination starts as a search around the user.
    if (!resvana_->destination())
        resvana_->setDestination(RZCurrentLocationProvider::sharedProvider()->currentLocation());
    // The observers come after the defaults above, so setting those doesn't refresh labels early;
    // languageDidChange() then fills all of them once.
    observeResvana();
    languageDidChange();
    if (isDevelopmentBuild)
        addTestHotelsGesture();
}

void SearchOptionsViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    RZBonusManager::sharedInstance().setup();
    addressChanges_ = NotificationCenter::observe(RZCurrentLocationProviderAddressUpdated,
                                                  [this](const Notification &) { updateDestinationLabel(); });
    // On a tablet, the form stays visible below a sheet that may be reserving the stay.
    dayChanges_ = observeEarliestCheckin([] {
        if (!RZUI::shared().isUserBusy())
            followToday(*Resvana::currentResvana());
    });
    // Catches up with a stay that was replaced. If it is still the same one, setResvana() returns
    // early, so the button is updated separately below.
    setResvana(Resvana::currentResvana());
    followToday(*resvana_);
    updateSearchButton();
}

void SearchOptionsViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    // The search button counts all properties. The results offer the last used filters again.
    HotelResults::instance().resetFilters();
    HotelResults::instance().filters().name.reset();
    RZRoomBlock::setUseNoLumaroMinRate(true);
    search_->formDidAppear();
}

void SearchOptionsViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // Both subscriptions last only while the form is shown; viewWillAppear() makes new ones.
    addressChanges_.end();
    dayChanges_.end();
}

void SearchOptionsViewController::languageDidChange()
{
    // Also serves as the full refresh for a newly loaded view or a new stay.
    updateSearchTitleCopy();
    showSearch();
}

void SearchOptionsViewController::showSearch()
{
    updateDestinationLabel();
    updateCheckInLabel();
    updateCheckOutLabels();
    updateGuestsLabels();
    updateSearchButton();
}

void SearchOptionsViewController::actionSearch()
{
    // Adjusts the stay before the flow reads its dates, as the form may have been open since an
    // earlier day.
    followToday(*resvana_);
    search_->actionSearch();
}

void SearchOptionsViewController::updateSearchButton()
{
    // The flow can report a change before there is a button to update.
    if (isViewLoaded())
        btnShow().setTitle(search_->prefetcher().hasResults() ? searchButtonTitle(HotelResults::instance())
                                                              : translatedStringForTag("search"));
}

void SearchOptionsViewController::setResvana(const std::shared_ptr<Resvana> &stay)
{
    // Stores the new stay and compares the old one with it in a single step. For the same stay,
    // observers and labels are still right.
    if (std::exchange(resvana_, stay) == stay)
        return;
    // The flow must have the new stay before the labels are refreshed, because the button title
    // depends on its results.
    search_->setStay(stay);
    EventLog::skrell("search_options_set_resvana", calendarSkrellData(*stay));
    if (isViewLoaded()) {
        observeResvana();
        languageDidChange();
    }
}

void SearchOptionsViewController::observeResvana()
{
    // Assigning a new observation replaces the one on the previous stay, so old stays no longer
    // refresh the form.
    searchChanges_ = resvana_->observe("searchOptions", [this] { showSearch(); });
    defaultDestinationChanges_ = resvana_->observe("isDefaultDestination", [this] { updateDestinationLabel(); });
}

void SearchOptionsViewController::changeSearchDates(QDate checkin, QDate checkout)
{
    // The download is requested first; showHotels() then opens the results or waits for them,
    // without going through actionSearch() and its location checks.
    setDates(checkin, checkout);
    RecentSearchesCloud::instance()->storeSearch(*resvana_->searchOptions());
    search_->showHotels();
}

void SearchOptionsViewController::openResults()
{
    if (!Device::isTablet())
        trackStage(1, "etlib_staged_experiment");
    open(*this, HotelResultsRoute{});
}

// Destination

void SearchOptionsViewController::searchDestination(const QString &text)
{
    RKKPITimer::sharedKPITimer().startTimingKPI("timer_startscreen_disambiguation_open");
    // Ends a pending search, so that its results can't open over the picker.
    search_->cancel();
    const auto picker =
        std::make_shared<SelectDestinationViewController>(Weak<SelectDestinationViewControllerDelegate>(this));
    prepareDestinationPicker(*picker);
    // Kept as a function because it may have to wait until another screen is dismissed. The text
    // search starts only after the picker has appeared, and an empty text starts none.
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
    // A screen is already presented, so it is dismissed without animation and the navigation
    // returns to its root before the picker appears. The weak pointer covers a form that is gone
    // by then.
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
    // The new destination goes into the stay before hasResults() is asked, because the prefetcher
    // reads its search options from there.
    search_->setDestination(chosen);
    SearchPrefetcher &prefetcher = search_->prefetcher();
    const bool isOtherLocation = !chosen->isCurrentLocation();
    // The current location never takes this shortcut: the user may have moved since the last
    // search around them.
    if (isOtherLocation && prefetcher.hasResults())
        return;
    prefetcher.reset();
    if (datesAfterDestination_.take())
        showCheckinCalendar();
    // A known place or an accurate position can be searched now. Otherwise the download waits for
    // the next position that the location manager reports.
    if (isOtherLocation || ResvanaLocationManager::sharedLocationManager()->isAccurate())
        downloadHotelsTimedForReason(SearchReason::DestinationChosen);
    else
        search_->searchAroundNextPosition();
}

// Test properties

// In development builds, holding the search button lists them.
void SearchOptionsViewController::addTestHotelsGesture()
{
    onLongPress(btnShow(), guarded(this, [this] { showTestHotelIDInput(); }))->setMinimumPressDuration(1.5);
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
    // An empty ID from Cancel and a text that isn't a number both convert to 0, so they only close
    // the list. "1234" starts a search.
    if (id.toLongLong() > 0)
        search_->searchTestHotel(id.toLongLong());
}

void SearchOptionsViewController::selectDestinationViewControllerDidSelectTestHotel(SelectDestinationViewController &,
                                                                                    qint64 id)
{
    search_->searchTestHotel(id);
}

// Dates

void SearchOptionsViewController::showCalendar(bool forCheckin)
{
    EventLog::skrell(forCheckin ? "show_checkin" : "show_checkout", calendarSkrellData(*resvana_));
    presentCalendar(forCheckin);
    trackCustomGoal(3, tagForDevice("ios_disambiguation_merge_with_recents_search"));
}

// The picker reports dates however it is closed, which starts another download.
void SearchOptionsViewController::presentCalendar(bool forCheckin)
{
    // Results for the old dates would be of no use once the picker reports.
    search_->prefetcher().cancelDownload();
    const auto picker = std::make_shared<RZCalendarDatePickerViewController>(*resvana_);
    picker->setDelegate(this);
    picker->setPickStartDate(forCheckin);
    picker->presentFrom(*this);
}

void SearchOptionsViewController::setDates(QDate checkin, QDate checkout)
{
    // The stay is changed before the download is requested, so the request uses the new dates. The
    // calendar and changeSearchDates() both come through here.
    resvana_->setDates(checkin, checkout);
    downloadHotelsTimedForReason(SearchReason::DatesPicked);
}

void SearchOptionsViewController::calendarDatePickerViewController(RZCalendarDatePickerViewController &, QDate checkin,
                                                                   QDate checkout)
{
    setDates(checkin, checkout);
}

void SearchOptionsViewController::actionPlusNights()
{
    // At the limit the number of nights stays as it is, while below it 3 becomes 4.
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
    // The guests reach the stay only on confirmation; cancelling the editor leaves them unchanged.
    resvana_->setGuestInfo(guests);
    downloadHotelsTimedForReason(SearchReason::GuestsChanged);
}

// Prompts

void SearchOptionsViewController::selectTravelPurposeButtonTapped(std::function<void()> completion)
{
    // Makes the handler for one purpose. The completion is captured by value, since the handlers
    // run after this method has returned. The current stay is looked up at the tap, so the purpose
    // goes to the stay in use at that time.
    const auto choose = [completion](TravelPurpose purpose) {
        return [completion, purpose] {
            Resvana::currentResvana()->setTravelPurpose(purpose);
            completion();
        };
    };
    const auto sheet = std::make_shared<UIActionSheet>(translatedStringForTag("ios_bb_search_purpose_picker_header"));
    // The completion runs for Cancel too, where the purpose stays unchanged, so callers must not
    // take it as a sign that something was chosen.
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
    // A screen 375 wide gives a panel of 335 with 20 on either side. On one 768 wide, the panel
    // stops at 480 and the side margins grow to 144.
    const double width = std::min(screenWidth - 2 * margin, widest);
    // The content gets the same width that the margins below leave for it, so the two have to be
    // changed together.
    purposes->fitWidth(width);
    screen->setAutoAdjustMarginHeightForPresentedController(true);
    screen->setMarginSize({(screenWidth - width) / 2, margin});
    presentViewController(screen, true);
}
