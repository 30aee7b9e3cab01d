/*
 * Runs the property page: it holds the property and the stay in data_, shows them through rows_
 * and table_, and passes taps to actions_. A property arrives through setHotel(), directly or
 * after loadHotelWithId(), and may do so before the view exists, so the view methods return early
 * until then. Changes of data, currency, dates or account end in refreshViews(), which keeps the
 * rows, or rebuildRows(), which makes new ones. The stay is shared with other pages, so this page
 * claims it again when it appears and closes screens above it that would use another property's
 * stay.
 */
#include "iPhoneUI/ViewControllers/Property/HotelViewController.h"

#include "Core/DataModel/Hotel/HotelFacilities.h"
#include "Core/DataModel/Hotel/OutdatedOffers.h"
#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RZRequestCache.h"
#include "Core/PropertyPage/HotelPageTexts.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Stores/ViewingHistory/RZRecentCloudHotelHistory.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/SystemSearch/RZSpotlightSearchApi.h"
#include "Core/Tracking/Funnel/RZUFFunnelTrafficTracking.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RKKPITimer.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/SpokenTitle.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/RZFavoritesIcon.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/WishlistRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/ToastMessage.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/Overlays/NoInternetView.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/Presentation/VisibleViewController.h"
#include "UI/PropertyPage/CallToActionBar.h"
#include "UI/PropertyPage/DatesChange.h"
#include "UI/PropertyPage/Photos/GalleryCell.h"
#include "UI/PropertyPage/PropertyAlerts.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Property/HotelPageSharing.h"
#include "iPhoneUI/ViewControllers/Property/HotelPageTracking.h"

static std::shared_ptr<UIView> makeEmptyViewWithSpinner()
{
    auto view = std::make_shared<UIView>();
    const auto spinner = std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray);
    view->setBackgroundColor(Qt::white);
    addConstrainedSubviews(*view, {spinner});
    activate({spinner->centerX() == view->centerX(), spinner->centerY() == view->centerY()});
    spinner->startAnimating();
    return view;
}

HotelViewController::HotelViewController(std::shared_ptr<Resvana> stay)
    : returnsFromFormAfterSignIn_(trackVariant("reload_prices_on_sing_in_out") == 1),
      data_(std::move(stay), trackVariant("ugc_hp_user_photos_in_gallery_iphone") != 0, this)
{
    RKKPITimer::sharedKPITimer().startTimingKPI(HotelPageData::timerName);
    trackExposure("revc_no_review_score_iphone");
    trackExposure("hotel_view_controller_dont_use_timer_iphone");
    setHidesBottomBarWhenPushed(*this, true);
    setEdgesForExtendedLayout({});
    navigationItem(*this).setBackBarButtonItem(std::make_shared<UIBarButtonItem>(QString()));
}

// The property

void HotelViewController::setHotel(const std::shared_ptr<Hotel> &hotel, const QString &reason)
{
    const std::shared_ptr<Hotel> previous = data_.hotel();
    Resvana &stay = *data_.stay();
    // These fields must be set before trackHotelPageOpened(), which logs them.
    hotel->savedSearchTagsStats = searchTagsStats();
    hotel->savedReason = reason;
    hotel->lastViewed = Calendar::now();
    trackHotelPageOpened(*hotel, listType_);
    // True just for the first property of a presented page whose stay already holds an equal
    // property with loaded rooms. The stay then keeps its own object, and no update is announced
    // below.
    const bool stayKeepsHotel = !previous && isLoadedBelow(*hotel);
    // A page that is covered by another property's page must not take the reservation from it.
    if (!stayKeepsHotel && (!previous || isVisibleOrAppearing() || stay.hotel() == previous))
        stay.setHotel(hotel);
    RZRecentCloudHotelHistory::saveHistoryForHotel(*hotel, stay.searchOptions().get());
    if (RZSpotlightSearchApi::enabled())
        RZSpotlightSearchApi::indexHotel(*hotel, *stay.searchOptions());
    // Setting the same object again counts as another viewing, with history and tracking, but
    // leaves the data and the rows alone.
    if (hotel == previous)
        return;

    data_.setHotel(hotel);
    nearbyPlaces_.fetchNearestLandmarks(hotel);
    updateNavigationItem();
    // Another object for the same property can reuse the rows, which keeps their cells. A
    // different property may need other rows, so they are made anew.
    if (previous && *previous == *hotel)
        refreshViews();
    else
        rebuildRows();
    if (!stayKeepsHotel)
        NotificationCenter::post(HotelWasUpdatedNotification, hotel.get());
}

void HotelViewController::loadHotelWithId(qint64 id)
{
    // A missing property is treated as a failure even when there is no error. Otherwise the
    // property is set first, because the screenshot helper and the follow-up need it.
    const auto downloaded = [this](const std::shared_ptr<Hotel> &loaded, const Error &error) {
        if (!loaded)
            return showLoadingError(error);
        setHotel(loaded, "load_with_id");
        listenForScreenshots();
        // Emptying the member first means that a later load finds no placeholder to fade out
        // again. The completion block holds its own copy of the pointer, so the view lives until
        // the fade ends.
        if (const auto placeholder = std::exchange(emptyViewWithSpinner_, nullptr))
            UIView::animate(0.2, [&] { placeholder->setAlpha(0); }, [=](bool) { placeholder->removeFromSuperview(); });
        performFollowUp();
    };
    downloadById_.getHotel(id, *data_.stay()->searchOptions(), downloaded);
}

void HotelViewController::setFollowUp(const HotelFollowUp &followUp)
{
    followUp_ = followUp;
    performFollowUp();
}

void HotelViewController::performFollowUp()
{
    // Called when the follow-up is set, when the property has loaded and when the page has
    // appeared, since any of these can come last. The exchange clears the follow-up before it is
    // performed, so it runs once.
    if (hotel() && isVisible())
        actions_.perform(std::exchange(followUp_, {}));
}

void HotelViewController::showLoadingError(const Error &error)
{
    // The page may be the first on its stack, or have none, so it goes back just when navigation
    // allows it.
    const auto leave = guarded(this, [this] {
        if (canPushViewController(*this))
            navigationController(*this)->popViewController(true);
    });
    showPropertyUnavailable(leave);
    trackHotelLoadingFailure(error);
}

// The icons in the title have fixed sizes.
void HotelViewController::textSizeDidChange()
{
    rebuildRows();
}

void HotelViewController::languageDidChange()
{
    if (hotel()) {
        // These texts are stored in the property, so making new rows alone would leave them in the
        // old language.
        translateFacilities(*hotel());
        translateJudgements(*hotel());
    }
    updateNavigationItem();
    rebuildRows();
    // Must come before the fetch, or cached responses in the old language could be used for it.
    RZRequestCache::sharedCache()->removeAllContents();
    data_.fetchHotelData();
}

void HotelViewController::hotelPageDataDidChange()
{
    // The views show the new data before the action that waited for it runs, as that action may
    // open another screen.
    refreshViews();
    actions_.performQueuedAction();
}

// A panel leaves the screen below it visible, also when another screen covers both.
static bool isCoveredAbovePanel(const UIViewController &screen)
{
    // Climbs the chain of presented screens until one has a covering view controller. Reaching the
    // end of the chain, or having nothing presented at all, gives false.
    auto above = screen.presentedViewController();
    while (above && !above->coveringViewController())
        above = above->presentedViewController();
    return above != nullptr;
}

void HotelViewController::hotelPageDataDidFail(const Error &error, bool isFirstOfLoad)
{
    // The action waited for data that won't come from this request, so it mustn't run after a
    // later, unrelated load.
    actions_.dropQueuedAction();
    refreshViews();
    // One load can fail in several requests. Each failure refreshes the views, but just the first
    // may show an alert.
    if (!isFirstOfLoad)
        return;
    // Runs once the alert is closed, or at once when no alert is shown, so listeners hear of
    // missing offers either way. Availability is checked at that moment, as it may have arrived
    // while the alert was open.
    const auto closed = guarded(this, [this] {
        if (!data_.has(HotelPageData::Availability))
            NotificationCenter::post(HotelOffersDidFailNotification, hotel().get());
    });
    // An alert would seem to be about the screen above, and this page loads again when it appears. Below a panel, it
    // doesn't appear again.
    if (isCoveredAbovePanel(*this) || (presentedViewController() && !isVisibleOrAppearing()))
        return closed();
    showError(error, closed);
}

void HotelViewController::hotelPageDataDidCountVisitors(int count)
{
    // The count arrives at any time, and a message about this property would be out of place over
    // another screen.
    if (!isVisible())
        return;
    const QString text = pluralizedStringForTag("ios_hp_n_viewed_hotel", count);
    const auto closed = [text] {
        GoogleAnalyticsHelper::trackEvent("urgency_message_closed_by_user", "hotel_view", text);
    };
    // Above the footer it would cover the dates and the price.
    if (const auto photos = subviewOfClass<GalleryCell>(*view(), true))
        showToastMessage(*photos->contentView(), {.text = text, .onCloseByTap = closed});
    else
        showToastMessage(*view(), {.text = text, .belowSubview = footer_, .onCloseByTap = closed});
}

// Lifecycle

void HotelViewController::viewDidLoad()
{
    // The views must exist before the rows are built, because rebuildRows() uses the footer. A
    // property set before this point gets its rows here.
    arrange();
    rebuildRows();
    registerForNotifications();
    trackHotelPageLoaded();
}

void HotelViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    trackHotelPageWillAppear();
    showConnectionStatus(false);
    if (!hotel())
        return;

    // The stay is settled first, because it decides what has to be loaded; the views are refreshed
    // after both steps and so show their outcome.
    takeStay();
    loadIfInterrupted();
    refreshViews();
    listenForScreenshots();
}

void HotelViewController::checkStay()
{
    // A check-in that has passed is dropped before the data compares itself with the stay, so that
    // it sees the corrected dates.
    dropPastCheckin(*Resvana::currentResvana());
    data_.checkStay(Resvana::currentResvana());
}

// Another page may have given it another property, or replaced it.
void HotelViewController::takeStay()
{
    checkStay();
    // Skipped when the stay already holds an equal property with loaded rooms below this page,
    // since replacing it would take the object away from the screens there.
    if (!isLoadedBelow(*hotel()))
        data_.stay()->setHotel(hotel());
}

// Screens below a conversation go on with the object whose details are being loaded.
bool HotelViewController::isLoadedBelow(const Hotel &hotel) const
{
    const auto &known = data_.stay()->hotel();
    // The rooms are asked for last, after the comparison, in which orEmpty() stands in for a stay
    // without a property.
    return presentingViewController() && orEmpty(known) == hotel && known->hasLoadedRooms();
}

void HotelViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    RZUFFunnelTrafficTracking::trackUserArriveToHotelPage(*data_.stay()->searchOptions());
    table_.view()->flashScrollIndicators();
    performFollowUp();
}

void HotelViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // An action still waiting for data would otherwise open its screen after the user has left.
    actions_.dropQueuedAction();
    if (screenshotSharer_)
        screenshotSharer_->deactivateListener();
}

void HotelViewController::willMoveToParentViewController(UIViewController *parent)
{
    hideBackButtonTitle(*this, parent);
    // The old parent is still set at this point, so the observer can be taken off it before the
    // new one gets it. Both casts give null when there is no parent or it is another kind of
    // controller, for instance when the page is removed.
    if (auto *previous = dynamic_cast<ResvanaNavigationController *>(parentViewController()))
        previous->removeNavigationObserver(&returnAfterSignIn_);
    auto *navigation = dynamic_cast<ResvanaNavigationController *>(parent);
    if (navigation && returnsFromFormAfterSignIn_)
        navigation->addNavigationObserver(&returnAfterSignIn_);
}

void HotelViewController::listenForScreenshots()
{
    // Made on first need and then kept. While the result is null, each call asks again.
    // viewWillDisappear() stops the listening, and the next appearance starts it anew.
    if (!screenshotSharer_)
        screenshotSharer_ = makeScreenshotSharer(*this, data_);
    if (screenshotSharer_ && isVisibleOrAppearing())
        screenshotSharer_->activateListener();
}

// Views

void HotelViewController::arrange()
{
    const auto &table = table_.view();
    footer_ = std::make_shared<CallToActionBar>([this] { actions_.actionAvailability(); });
    footer_->button()->setAccessibilityIdentifier("select_rooms");
    noInternetView_ = std::make_shared<NoInternetView>(view()->bounds().width());

    view()->setAccessibilityIdentifier("hotel_page");
    view()->setClipsToBounds(true);
    addConstrainedSubviews(*view(), {table, footer_});
    view()->addSubview(noInternetView_);
    // Kept in a member because showConnectionStatus() moves the table down through its constant.
    tableTop_ = table->top() == view()->top();
    activate({
        tableTop_,
        table->leading() == view()->leading(),
        table->trailing() == view()->trailing(),
        table->bottom() == footer_->top(),
        footer_->leading() == view()->leading(),
        footer_->trailing() == view()->trailing(),
        footer_->bottom() == view()->bottom(),
    });
    // The placeholder is added last, so it lies over the table and the footer until
    // loadHotelWithId() removes it. The button stays disabled until rows are built for a property.
    if (!hotel()) {
        footer_->button()->setEnabled(false);
        emptyViewWithSpinner_ = makeEmptyViewWithSpinner();
        addFillingSubview(*view(), emptyViewWithSpinner_);
    }
}

void HotelViewController::rebuildRows()
{
    if (!isViewLoaded())
        return;
    // Comes before the check for a property, so the button has its text even while one is being
    // loaded.
    showTranslation(*footer_->button(), "hotel_view_CTA");
    if (!hotel())
        return;
    table_.setRows(rows_.makeRows());
    footer_->button()->setEnabled(data_.hasRoomsToSelect());
}

void HotelViewController::refreshViews()
{
    if (!isViewLoaded() || !hotel())
        return;
    // Without a view or a property there is nothing to update; viewDidLoad() or setHotel() builds
    // the rows later.
    table_.refresh();
    footer_->button()->setEnabled(data_.hasRoomsToSelect());
}

void HotelViewController::updateNavigationItem()
{
    if (!hotel())
        return;
    setTitle(hotelPageTitle(*hotel()));
    setSpokenTitle(*this, hotel()->localizedName());
    const auto share = [this] { showShareSheet(*this, *hotel()); };
    // The property is looked up at the tap, so the buttons don't hold on to one that has been
    // replaced.
    const auto save = [this] { open(*this, SaveHotelRoute{hotel()}); };
    navigationItem(*this).setRightBarButtonItems({
        std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::Action, share),
        RZFavoritesIcon::barButtonItemForStatus(LovedHotels::current().hotelIsLoved(*hotel()), save),
    });
}

void HotelViewController::showConnectionStatus(bool animated)
{
    const bool isOffline = !ApplicationServices::shared().online();
    // Makes room for the banner while offline and gives the space back when online. The new
    // constant shows just after a layout pass, which the callback forces when the change is
    // animated.
    tableTop_->setConstant(isOffline ? NoInternetView::usualHeight : 0);
    noInternetView_->show(isOffline, animated, [this, animated] {
        if (animated)
            view()->layoutIfNeeded();
    });
}

// Observation

void HotelViewController::registerForNotifications()
{
    notifications_.on(HotelViewControllerDidChangeDatesNotification, [this] {
        // The data goes first, so that the refresh already shows the state for the new dates.
        data_.handleDatesChange();
        refreshViews();
    });
    notifications_.on(PricesNeedReloadingNotification, [this] {
        data_.fetchHotelData();
        refreshViews();
    });
    notifications_.on(RZResvanaObjectHotelChangedNotification, [this] { closeScreensOfOtherProperty(); });
    notifications_.on(RZCurrencyUniChange, [this] { refreshViews(); });
    notifications_.on(RZWishListDidChange, [this] { updateNavigationItem(); });
    notifications_.on(HotelResultsDidFinishParsingNotification, [this] { refreshViews(); });
    notifications_.on(kConnectionStatusNotification, [this] { connectionStatusChanged(); });
    notifications_.on(UIApplicationDidEnterBackgroundNotification, [this] {
        // Pages deeper in the stack get this notification too, so without the check one exit would
        // be counted several times.
        if (currentlyVisibleViewController().get() == this)
            trackExitFromHotelPage();
    });
    notifications_ += observeEarliestCheckin([this] {
        // A page that isn't visible can skip this, because viewWillAppear() checks the stay
        // anyway.
        if (!isVisible() || !hotel())
            return;
        checkStay();
        refreshViews();
    });
    notifications_.on(UserProfileChangedNotification,
                      [this](const Notification &change) { userProfileChanged(change.info); });
}

// After another property's page in a conversation has taken over the stay, the screens above this one would reserve
// there.
void HotelViewController::closeScreensOfOtherProperty(bool wasCoveredAbovePanel)
{
    UINavigationController *navigation = navigationController(*this);
    // Also ends the repeated checks below: once the stay is back at this property, no new one is
    // scheduled.
    if (!navigation || !hotel() || orEmpty(data_.stay()->hotel()) == *hotel())
        return;
    const auto &screens = navigation->viewControllers();
    // Searching from the top finds the nearest property page. With page A, page B and a form on
    // the stack, A finds B and leaves the work to it, while B finds itself and closes the form.
    const auto lastPage = std::find_if(screens.rbegin(), screens.rend(), [](const auto &screen) {
        return dynamic_cast<const HotelViewController *>(screen.get());
    });
    if (lastPage == screens.rend() || lastPage->get() != this)
        return;
    if (screens.back()->isVisible()) {
        if (isCoveredAbovePanel(*navigation)) {
            // The panel can be closed only after the conversation.
            constexpr double secondsBetweenChecks = 0.3;
            // Looks again every 0.3 seconds until the cover is gone, passing true so that the next
            // call knows it was there.
            panelCheck_ = Clock::after(secondsBetweenChecks, [this] { closeScreensOfOtherProperty(true); });
            return;
        }
        if (!wasCoveredAbovePanel)
            return; // a visible form has its own check
        // With no form above there is nothing to close, so the page just claims the stay for its
        // own property.
        if (screens.back().get() == this)
            return takeStay(); // below the panel, it doesn't appear again
        // The panel belongs to the stack, and must go before the screens it was opened from.
        if (navigation->presentedViewController())
            navigation->dismissViewController(false);
    }
    navigation->popToViewController(*lastPage, false);
}

void HotelViewController::connectionStatusChanged()
{
    if (!isVisibleOrAppearing())
        return;
    showConnectionStatus(true);
    loadIfInterrupted();
    refreshViews();
}

void HotelViewController::loadIfInterrupted()
{
    // Loads just when the download is incomplete and none is running, so repeated calls from
    // appearing and reconnecting don't start a second one.
    if (!data_.hotelDownloaded() && !data_.isLoading())
        data_.fetchHotelData();
}

void HotelViewController::userProfileChanged(const QVariantMap &info)
{
    if (!UserProfileChange(info).changesPrices())
        return;
    rebuildRows(); // some rows belong to the account
    // Marked before the stay is checked, so that the check can take it into account. A page that
    // isn't visible makes the same check when it next appears.
    data_.markPricesStale();
    if (isVisible())
        data_.checkStay(Resvana::currentResvana());
}

std::shared_ptr<UIViewController> makeHotelPage(const HotelRoute &route)
{
    auto page = std::make_shared<HotelViewController>(Resvana::currentResvana());
    // Set before the property, because setHotel() logs the list type; a route without one counts
    // as 0. The route must have a property, which setHotel() uses without testing for null.
    page->setListType(route.listType.value_or(0));
    page->setHotel(route.hotel, route.reason);
    return page;
}
