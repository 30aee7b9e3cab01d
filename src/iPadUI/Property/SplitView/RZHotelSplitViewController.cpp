/*
 * Runs the tablet's property screen: a selected property comes from the tabs, the results list or
 * a download by ID, and ends up in showHotel, which updates the reservation, the page and the
 * marked row. The reservation's dates are shared with other screens, so pageDates_ remembers those
 * the page was loaded for, and openingDates_ those to return to. A change of dates is announced
 * first, then the property is downloaded again. If that is given up, the caller's handler brings
 * dates and page back into agreement.
 */
#include "iPadUI/Property/SplitView/RZHotelSplitViewController.h"

#include "Core/DataModel/Hotel/HotelFacilities.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RZRequestCache.h"
#include "Core/PropertyPage/HotelVisitors.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/SpokenTitle.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/ChildViewController.h"
#include "UI/Presentation/Overlays/NoInternetView.h"
#include "UI/PropertyPage/DatesChange.h"
#include "UI/PropertyPage/PropertyAlerts.h"
#include "UI/PropertyPage/Titles/BlueNotificationView.h"
#include "iPadUI/Property/Page/RZHotelContainerViewController.h"
#include "iPadUI/Property/Page/RZHotelViewSkeletonView.h"
#include "iPadUI/Property/SplitView/HotelSplitView.h"
#include "iPadUI/Property/SplitView/SmallHotelResultsList.h"
#include "iPhoneUI/ViewControllers/Results/List/ResultsListUpdater.h"

// currentDates() reads resvana_, which must therefore stay declared before both pairs of dates.
RZHotelSplitViewController::RZHotelSplitViewController(std::shared_ptr<Resvana> resvana, bool isRecentHotel,
                                                       bool hasMenuButtons)
    : resvana_(std::move(resvana)), isRecentHotel_(isRecentHotel), hasMenuButtons_(hasMenuButtons),
      openingDates_(currentDates()), pageDates_(openingDates_),
      tabs_(std::make_shared<RZHotelTabsViewController>(this, true)), hotelContainerView_(std::make_shared<UIView>()),
      skeletonView_(std::make_shared<RZHotelViewSkeletonView>()), offlineBanner_(std::make_shared<NoInternetView>(0)),
      visitorsBanner_(std::make_shared<BlueNotificationView>())
{
    if (!isRecentHotel) {
        results_ = std::make_shared<SmallHotelResultsList>([this](const std::shared_ptr<Hotel> &hotel) {
            splitView_->collapseList();
            // A press on the property that is already open just closes the list.
            if (!hotel_ || *hotel != *hotel_) {
                setHotel(hotel, "show_hotel");
                HastyTaps::shared().screenChanged(true);
            }
        });
    }
    nightChanges_ = observeEarliestCheckin([this] { leavePastNight(); });
    pageLoads_ = NotificationCenter::observe(RZHotelViewControllerEventFinishedLoading, [this](const auto &) {
        tabs_->reloadData();
        if (results_)
            results_->reloadMarkedHotel(); // rooms and prices may have changed since the search
    });
    // After the tabs have been emptied. The user may have signed out on the reservation form above this page.
    userChange_ = AccountSession::onUserChange([this] {
        // Gives the open property its tab back, so that the tabs still match the page.
        if (hotel_)
            RZHotelTabsViewDataSource::shared().addHotel(hotel_);
    });
}

// The property

void RZHotelSplitViewController::setHotel(const std::shared_ptr<Hotel> &hotel, const QString &reason)
{
    RZHotelTabsViewDataSource::shared().addHotel(hotel);
    showHotel(hotel, reason);
}

void RZHotelSplitViewController::loadHotelWithId(qint64 id)
{
    // With a property already open, the screen stays and shows that one again. Without one there
    // is nothing to show, so it closes.
    const auto abandoned = [this] {
        if (!hotel_)
            dismissViewController(true);
    };
    download(id, [this](const auto &hotel) { setHotel(hotel, "load_with_id"); }, abandoned);
}

// Ends in one of three ways: a property goes to `loaded`, an error offers a retry with the same
// arguments, and neither of them means that the property is unavailable. Giving up calls
// `abandoned`.
void RZHotelSplitViewController::download(qint64 id, const HotelHandler &loaded, const std::function<void()> &abandoned)
{
    const auto retry = guarded(this, [=, this] { download(id, loaded, abandoned); });
    const auto giveUp = guarded(this, [=, this] {
        // Uncovers the previous page if there is one, and otherwise leaves the skeleton in place.
        setDownloading(!hotel_);
        abandoned();
    });
    const auto finished = [=](const std::shared_ptr<Hotel> &hotel, const Error &error) {
        if (hotel)
            loaded(hotel);
        else if (error)
            showErrorWithRetry(error, retry, giveUp);
        else
            showPropertyUnavailable(giveUp);
    };
    setDownloading(true);
    downloader_.getHotel(id, *resvana_->searchOptions(), finished);
}

void RZHotelSplitViewController::setDownloading(bool isDownloading)
{
    skeletonView_->setHidden(!isDownloading);
    hotelContainerView_->setHidden(isDownloading);
}

void RZHotelSplitViewController::showHotel(const std::shared_ptr<Hotel> &hotel, const QString &reason)
{
    // A download that is still running would later replace the property chosen now.
    downloader_.cancel();
    setDownloading(false);
    // Must be copied before hotel_ changes: loadForNewDates passes the reason held by the old
    // property, which may be destroyed with that assignment.
    hotel->savedReason = reason;
    hotel->lastViewed = Calendar::now();
    hotel_ = hotel;
    setSpokenTitle(*this, hotel->localizedName());
    resvana_->setHotel(hotel);
    // Stores the new dates and compares the old ones in one step. If the page was loaded for 3 to
    // 5 May and the reservation now says 4 to 6 May, this is true and pageDates_ becomes 4 to 6
    // May.
    const bool datesHaveChanged = std::exchange(pageDates_, currentDates()) != currentDates();
    // The container is built from hotel_, so this can't come before hotel_ is set.
    if (!container_)
        makeContainer();
    RZHotelViewController &page = container_->hotelViewController();
    page.setHotel(hotel);
    if (datesHaveChanged)
        page.reloadContent();
    // Emptied before it is performed, so that the next property doesn't repeat it.
    if (pendingFollowUp_ != HotelFollowUp())
        page.perform(std::exchange(pendingFollowUp_, {}));
    if (results_)
        results_->markHotelWithId(hotel->hotel_id);
    countVisitors();
}

void RZHotelSplitViewController::countVisitors()
{
    // Hidden until the new count arrives, because the old one belongs to another property or
    // language.
    visitorsBanner_->setHidden(true);
    // The leading colons reach the free function, which this method's name would otherwise hide.
    visitorsRequest_ = ::countVisitors(hotel_->hotel_id, [this](int count) {
        visitorsBanner_->contentLabel()->setText(pluralizedStringForTag("ios_hp_n_viewed_hotel", count));
        visitorsBanner_->setHidden(false);
    });
}

// Builds the page anew for hotel_, which must be set. An earlier container is detached first, so
// that two pages never share the area.
void RZHotelSplitViewController::makeContainer()
{
    if (container_)
        detachChildViewController(*container_);
    container_ = std::make_shared<RZHotelContainerViewController>(hotel_, resvana_,
                                                                  guarded(this, [this] { doneWithDatesChange(); }));
    attachChildViewController(*this, container_, *hotelContainerView_);
}

void RZHotelSplitViewController::perform(const HotelFollowUp &followUp)
{
    // During a download the container still shows the previous property, so the follow-up waits
    // for showHotel. A second one replaces the first.
    if (container_ && !downloader_.inProgress())
        container_->hotelViewController().perform(followUp);
    else
        pendingFollowUp_ = followUp;
}

void RZHotelSplitViewController::scrollToRoom(const RZRoomBlock *room)
{
    if (container_)
        container_->hotelViewController().scrollToRoom(room, true, {});
}

void RZHotelSplitViewController::reloadHotels()
{
    // Must come before the reload, which could otherwise be answered from the cache.
    RZRequestCache::sharedCache()->removeAllContents();
    if (container_)
        container_->hotelViewController().reloadContent();
}

// Dates

RZHotelSplitViewController::Dates RZHotelSplitViewController::currentDates() const
{
    return {resvana_->checkin(), resvana_->checkout()};
}

void RZHotelSplitViewController::doneWithDatesChange()
{
    if (currentDates() == pageDates_)
        return;
    EventLog::skrell(isRecentHotel_ ? "changed_dates_on_recent_hotel_page" : "changed_dates_on_hotel_page");
    if (!isRecentHotel_)
        trackPredefinedGoal("hp_changed_dates");
    // pageDates_ changes only when a property is shown, so until then it still holds the dates to
    // go back to.
    loadForNewDates([this] { restoreDates(pageDates_); });
}

// The page may stay open overnight, also below a form, which keeps its dates. Another screen may have changed them
// then.
void RZHotelSplitViewController::leavePastNight()
{
    constexpr double soon = 60;
    // A check-in today is still valid. For one on 3 May, this goes on from 4 May.
    if (!hotel_ || pageDates_.first >= Calendar::today())
        return;
    // Dates aren't changed while the page is hidden, covered or loading. The check is repeated
    // every 60 seconds until it can go through.
    if (!isVisible() || presentedViewController() || downloader_.inProgress()) {
        nextNightCheck_ = Clock::after(soon, [this] { leavePastNight(); });
        return;
    }
    dropPastCheckin(*resvana_);
    if (currentDates() == pageDates_)
        return; // last night may still be searched
    // The old dates have passed and can't be restored. If the download is given up, the page takes
    // the new ones and reloads its content.
    loadForNewDates([this] {
        pageDates_ = currentDates();
        reloadHotels();
    });
}

void RZHotelSplitViewController::loadForNewDates(const std::function<void()> &abandoned)
{
    announceDatesChange();

    // The property is searched again, because it may be sold out on one set of dates only.
    const auto loaded = [this](const std::shared_ptr<Hotel> &hotel) {
        // Puts the new object into the existing tab. setHotel would add the property instead.
        RZHotelTabsViewDataSource::shared().replaceSelectedHotel(hotel);
        showHotel(hotel, hotel_->savedReason);
    };
    download(hotel_->hotel_id, loaded, abandoned);
}

void RZHotelSplitViewController::announceDatesChange()
{
    // The counts were made for the old dates, so they are cleared before anyone hears of the new
    // ones.
    resvana_->clearBookedCountForAllRooms();
    if (isRecentHotel_)
        RZUI::shared().reloadHotels();
    else
        reloadResults(*resvana_);
    NotificationCenter::post(HotelViewControllerDidChangeDatesNotification, this);
}

void RZHotelSplitViewController::resetDates()
{
    // A download for the dates being left would otherwise still arrive and be shown.
    downloader_.cancel();
    restoreDates(openingDates_);
}

// Does nothing if the dates are already in place. dropPastCheckin may move the restored ones, so
// they are compared again before the change is announced.
void RZHotelSplitViewController::restoreDates(const Dates &dates)
{
    const Dates previous = currentDates();
    if (dates == previous)
        return;
    resvana_->setDates(dates.first, dates.second);
    dropPastCheckin(*resvana_); // the page may have been open overnight
    if (currentDates() == previous)
        return;
    announceDatesChange();
    if (dates == openingDates_) // a sign-in may have loaded the results for the previous dates
        ResultsListUpdater::searchAgainIfOutdated();
}

// Views

void RZHotelSplitViewController::viewDidLoad()
{
    IPadViewController::viewDidLoad();
    const auto pageArea = std::make_shared<UIView>();
    pageArea->setBackgroundColor(Qt::white);
    addFillingSubview(*pageArea, hotelContainerView_);
    addFillingSubview(*pageArea, skeletonView_);
    // A recent property has no results, and its page then fills the split view.
    splitView_ = std::make_shared<HotelSplitView>(results_ ? results_->view() : nullptr, pageArea);

    view()->setBackgroundColor(Qt::white);
    addChildViewController(tabs_);
    addFillingSubview(*view(), columnOf({offlineBanner_, tabs_->view(), visitorsBanner_, splitView_}));
    activate({offlineBanner_->height() == NoInternetView::usualHeight, visitorsBanner_->height() == 30});
    const auto showConnection = [this] { offlineBanner_->setHidden(ApplicationServices::shared().online()); };
    // Sets the banner's first state, since the notification reports later changes.
    showConnection();
    connectionChanges_ =
        NotificationCenter::observe(kConnectionStatusNotification, [=](const auto &) { showConnection(); });
    tabs_->didMoveToParentViewController(this);
    updateListButton();
}

// Both fit if the view is wider than high and at least 1024 wide: 1180 by 820 shows them side by
// side, while 820 by 1180 and 1000 by 700 don't. The button is updated only when the answer
// changes, as layout runs often.
void RZHotelSplitViewController::viewWillLayoutSubviews()
{
    constexpr double leastWidthForBoth = 1024;
    const QSizeF size = view()->bounds().size();
    const bool couldToggle = splitView_->canToggleList();
    splitView_->setWide(size.width() > size.height() && size.width() >= leastWidthForBoth);
    if (splitView_->canToggleList() != couldToggle)
        updateListButton();
}

void RZHotelSplitViewController::updateListButton()
{
    // Starting again from the one item keeps repeated calls from adding more list buttons.
    UINavigationItem::Items items{navigationItem(*this).leftBarButtonItem()}; // the sheet's back button
    if (splitView_->canToggleList()) {
        const auto space = std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::FixedSpace);
        space->setWidth(8);
        const auto toggleList = guarded(this, [this] { splitView_->toggleList(); });
        items.insert(items.end(), {space, barButton("hotel_split_view_results", toggleList)});
    }
    navigationItem(*this).setLeftBarButtonItems(items);
}

void RZHotelSplitViewController::viewWillAppear(bool animated)
{
    IPadViewController::viewWillAppear(animated);
    // Another screen may have put a different property into the shared reservation in the
    // meantime.
    if (hotel_)
        resvana_->setHotel(hotel_);
}

void RZHotelSplitViewController::viewDidAppear(bool animated)
{
    IPadViewController::viewDidAppear(animated);
    if (results_)
        results_->scrollToMarkedHotel();
}

void RZHotelSplitViewController::languageDidChange()
{
    IPadViewController::languageDidChange();
    updateListButton();
    // Cached responses may hold texts in the previous language, so they go before anything is
    // loaded again.
    RZRequestCache::sharedCache()->removeAllContents();
    if (results_)
        results_->reloadData();
    if (container_) {
        translateFacilities(*hotel_);
        translateJudgements(*hotel_);
        // The page is rebuilt, not reloaded, and the visitors are counted again to word the banner
        // in the new language.
        makeContainer();
        countVisitors();
    }
}

// Escape closes only screens, and the list is a view.
bool RZHotelSplitViewController::accessibilityPerformEscape()
{
    // The first Escape closes an open list. It is passed on only if there was none.
    return splitView_->collapseList() || IPadViewController::accessibilityPerformEscape();
}

void RZHotelSplitViewController::willDismissModelViewController(IPadModelViewController &sheet)
{
    // A form that has another screen above it isn't the one going away, so the counts stay.
    if (dynamic_cast<ReservationFormScreen *>(sheet.rootViewController().get()) && !sheet.presentedViewController())
        resvana_->clearBookedCountForAllRooms();
    // The sheet still covers the page at this moment, which would make leavePastNight wait a full
    // minute. This also replaces a check that is already pending.
    nextNightCheck_ = Clock::after(1, [this] { leavePastNight(); });
}

// Tabs

void RZHotelSplitViewController::hotelTabsViewControllerSelectedHotel(const std::shared_ptr<Hotel> &hotel)
{
    // The property has its tab already, so showHotel is called without adding it.
    if (!hotel_ || *hotel != *hotel_)
        showHotel(hotel, "from_tab");
}

// Closing the last tab restores the opening dates and closes the screen. Closing the selected one
// shows the tab that is selected next, and closing any other leaves the page alone.
void RZHotelSplitViewController::hotelTabsViewControllerRemovedHotel(bool wasSelected)
{
    const RZHotelTabsViewDataSource &tabs = RZHotelTabsViewDataSource::shared();
    if (tabs.isEmpty()) {
        resetDates();
        dismissViewController(true);
    } else if (wasSelected) {
        hotelTabsViewControllerSelectedHotel(tabs.hotelAt(*tabs.selection()));
    }
}
