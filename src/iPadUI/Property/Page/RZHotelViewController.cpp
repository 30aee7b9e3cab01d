/*
 * Runs the loads of the property page and passes requests between its sections, the table, the
 * popovers and the delegate. A load starts in reloadContent(), which empties the sections and puts
 * up the skeleton, and ends in dataSourceDidLoadContentWithError(), which takes it down, returns
 * to the rooms if needed and runs a waiting follow-up. Between the two placeholderVisible_ is set,
 * and scrolling and follow-ups are put off. The sections share one context with the page, so a
 * hotel replaced there is replaced for them too.
 */
#include "iPadUI/Property/Page/RZHotelViewController.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/DataModel/Search/BusinessFunnel.h"
#include "Core/PropertyPage/PageDataRetention.h"
#include "Core/Rooms/Recommendations/RecommendedRooms.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/ViewingHistory/RZRecentCloudHotelHistory.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/SystemSearch/RZSpotlightSearchApi.h"
#include "Core/Tracking/Attribution/DeepLinkingAnalytic.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/Funnel/RZReservationFlowTrackingContext.h"
#include "Core/Tracking/Funnel/RZUFFunnelTrafficTracking.h"
#include "Core/Tracking/Funnel/ResvanaAnalytics.h"
#include "Core/Tracking/RZIADSegmentsManager.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Presentation/UIViewControllerTransitionCoordinator.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/ViewUtilities/TableViewAdditions.h"
#include "iPadUI/Property/Page/HotelPagePopovers.h"
#include "iPadUI/Property/Page/RZHotelViewSkeletonView.h"
#include "iPadUI/Property/Sections/RZHotelDescriptionReviewsDataSource.h"
#include "iPadUI/Property/Sections/RZHotelFacilitiesPoliciesDataSource.h"
#include "iPadUI/Property/Sections/RZHotelHeaderDataSource.h"
#include "iPadUI/Property/Sections/RZHotelInformationDataSource.h"
#include "iPadUI/Property/Sections/RZHotelPhotoGalleryDataSource.h"
#include "iPadUI/Rooms/RZHotelRoomsDataSource.h"

RZHotelViewController::RZHotelViewController(std::shared_ptr<Hotel> hotel, std::shared_ptr<Resvana> resvana,
                                             Weak<RZHotelViewControllerDelegate> delegate)
    : delegate_(std::move(delegate)),
      context_(std::make_shared<HotelPageContext>(HotelPageContext{std::move(hotel), std::move(resvana), *this})),
      trackingContext_(std::make_shared<RZReservationFlowTrackingContext>()),
      skeletonView_(std::make_shared<RZHotelViewSkeletonView>()),
      popovers_(std::make_shared<HotelPagePopovers>(*this, tableView_, *root_))
{
    // Held for the hotel on show; setHotel() replaces it together with the hotel.
    retention_ = retainPageData(context_->hotel);
    addSections();
    root_->setDelegate(this);
    // Changes of the profile that leave the prices alone don't cost the user a reload.
    profileChanges_ = NotificationCenter::observe(UserProfileChangedNotification, [this](const Notification &change) {
        if (UserProfileChange(change.info).changesPrices())
            reloadContent();
    });
    // A hidden page can skip this because viewDidAppear() makes the same check.
    dayChanges_ = observeEarliestCheckin([this] {
        if (isVisible() && !presentedViewController()) // a form keeps its dates
            checkStay();
    });
}

// Three sections are kept in members because other methods need them later: to open the reviews,
// to find the rows of the rooms and to scroll to the facilities.
void RZHotelViewController::addSections()
{
    descriptionReviewsDataSource_ = std::make_shared<RZHotelDescriptionReviewsDataSource>(context_);
    roomsDataSource_ = std::make_shared<RZHotelRoomsDataSource>(context_, trackingContext_);
    facilitiesPoliciesDataSource_ = std::make_shared<RZHotelFacilitiesPoliciesDataSource>(context_);

    const auto details = std::make_shared<RZHotelComposedDataSource>();
    details->addDataSource(std::make_shared<RZHotelInformationDataSource>(context_));
    details->addDataSource(std::make_shared<RZHotelPhotoGalleryDataSource>(context_));
    details->addDataSource(descriptionReviewsDataSource_);
    details->addDataSource(roomsDataSource_);
    details->addDataSource(facilitiesPoliciesDataSource_);
    // The header has to be added first: placePlaceholder() measures row 0 of section 0 and leaves
    // that part uncovered.
    root_->addDataSource(std::make_shared<RZHotelHeaderDataSource>(context_));
    root_->addDataSource(details);
}

// Loading

void RZHotelViewController::setHotel(const std::shared_ptr<Hotel> &hotel)
{
    // Compares pointers, so only the very same object is ignored. Another object for the same
    // property goes on and is loaded.
    if (hotel == context_->hotel)
        return;
    // Compares the hotels themselves, and must do so before the old one is replaced below.
    const bool isSameProperty = *hotel == *context_->hotel;
    // reloadContent() cleans only the hotel that is then in the context, so the old one is cleaned
    // here.
    context_->hotel->clean();
    context_->hotel = hotel;
    retention_ = retainPageData(hotel);
    // A waiting follow-up was meant for the previous hotel. A caller who wants one for the new
    // hotel must call perform() after this method.
    pendingFollowUp_ = {};
    reloadContent();
    // Has to follow reloadContent(), which may just have set the flag because the old hotel's
    // rooms were on screen. For another property that is undone, and the page stays at its top.
    returnsToRooms_ &= isSameProperty;
    // If the page isn't visible, viewDidAppear() records the visit later.
    if (isVisible())
        recordVisit();
}

void RZHotelViewController::reloadContent()
{
    // Nothing is lost by returning here, since viewDidLoad() calls this method again.
    if (!isViewLoaded())
        return;
    // Lets checkStay() find out later whether the offers on the page still fit the reservation.
    loadedStay_ = resvana()->pricedStay();
    popovers_->dismiss();
    // Must come before the placeholder goes up, which scrolls the table to its top and makes
    // showsRooms() false. For the same reason the flag is only added to: if a second reload cuts
    // into the first, showsRooms() is false, but the wish to return to the rooms survives.
    returnsToRooms_ |= showsRooms();
    // An error of a load that was cut short must not be reported for this one.
    firstError_ = {};
    hotel()->clean(); // its offers may be for other dates or another account
    root_->resetContent();
    setPlaceholderVisible(true);
    root_->setNeedsLoadContent();
    delegate_->hotelViewControllerWillLoadContent();
}

void RZHotelViewController::checkStay()
{
    // Has to run before the comparison, so that a check-in dropped here counts as a changed stay
    // and leads to a reload.
    dropPastCheckin(*resvana());
    if (resvana()->pricedStay() != loadedStay_)
        reloadContent();
}

void RZHotelViewController::dataSourceDidLoadContentWithError(RZDataSource &, const Error &error)
{
    // Can be called while other sections are still loading; such a call does no more than note its
    // error. If the rooms fail first and the photos fail later, the delegate gets the error of the
    // rooms.
    if (!firstError_)
        firstError_ = error;
    if (root_->shouldDisplayPlaceholder())
        return;
    resvana()->setRecommendedRoomsForTracking(roomRecommendationsGroupedByBlockId(*hotel()));
    tableView_->reloadData();
    HotelCloud::instance()->saveHotel(*hotel(), HotelCollection::Viewed);
    setPlaceholderVisible(false);
    // Needs the reloaded table and the placeholder already down: while it is up, scrollToRoom()
    // would just set the flag again and not move.
    if (std::exchange(returnsToRooms_, false))
        scrollToRoom(nullptr, false, {});
    performPendingDeeplinkAction();
    // After a failure the state is a different one and nothing is posted, but the delegate below
    // is told in both cases.
    if (root_->loadingState() == RZLoadStateLoaded)
        NotificationCenter::post(RZHotelViewControllerEventFinishedLoading);
    delegate_->hotelViewControllerDidLoadContent(std::exchange(firstError_, {}));
}

void RZHotelViewController::setPlaceholderVisible(bool visible)
{
    placeholderVisible_ = visible;
    // The skeleton is placed for an unscrolled table, with its top just below the header. The
    // table is therefore moved to its top and held there until the load ends.
    tableView_->setScrollEnabled(!visible);
    if (visible) {
        tableView_->setContentOffset({0, 0});
        placePlaceholder();
    }
    // Appears at once, so that the emptied sections are never seen, and fades out in 0.3 seconds.
    UIView::animate(visible ? 0 : 0.3, [&] { skeletonView_->setAlpha(visible ? 1 : 0); });
}

// The dates are changed there, and the new offers appear there. A page at its top stays there.
bool RZHotelViewController::showsRooms() const
{
    if (placeholderVisible_ || tableView_->contentOffset().y() <= 0)
        return false;
    const int section = root_->firstIndexPathForDataSource(*roomsDataSource_).section;
    const auto visible = tableView_->indexPathsForVisibleRows();
    // One row is enough: if the rooms are section 3 and the rows 2/5 and 3/0 are on screen, the
    // result is true.
    return std::ranges::any_of(visible, [&](const IndexPath &path) { return path.section == section; });
}

void RZHotelViewController::placePlaceholder()
{
    // The width is 0 until the first layout, and rows can't be measured without it;
    // viewDidLayoutSubviews() calls this again. A header row of 120 points puts the top of the
    // skeleton at 120. The page's own height method is used so that the minimum row height counts
    // here too.
    if (tableWidth_ > 0)
        placeholderTop_->setConstant(tableViewHeightForRowAtIndexPath(*tableView_, {0, 0}));
}

void RZHotelViewController::perform(const HotelFollowUp &followUp)
{
    pendingFollowUp_ = followUp;
    performPendingDeeplinkAction();
}

void RZHotelViewController::performPendingDeeplinkAction()
{
    // The follow-up stays in its member. The end of the load and viewDidAppear() both call this
    // method, and whichever comes last carries it out.
    if (!isVisible() || placeholderVisible_)
        return;
    using enum HotelFollowUp::Kind;
    // Taken out before it is performed, so that it runs once although several places call this
    // method.
    const HotelFollowUp followUp = std::exchange(pendingFollowUp_, {});
    switch (followUp.kind) {
    case None:
    case Photos: break; // this page already shows them
    case Reviews: descriptionReviewsDataSource_->openReviews(followUp.reviews); break;
    case PostPicture: open(*this, HotelPostRoute{hotel(), HotelPostRoute::Kind::Picture}); break;
    case WriteReview: open(*this, HotelPostRoute{hotel(), HotelPostRoute::Kind::Review}); break;
    case CheckIn: open(*this, HotelPostRoute{hotel(), HotelPostRoute::Kind::CheckIn}); break;
    }
}

// Lifecycle

void RZHotelViewController::viewDidLoad()
{
    tableView_->setBackgroundColor(Qt::white);
    // An empty footer keeps the table from drawing separators for blank rows below the last one.
    tableView_->setTableFooterView(std::make_shared<UIView>());
    tableView_->setDataSource(root_.get());
    tableView_->setDelegate(this);
    root_->registerReusableViewsWithTableView(*tableView_);

    view()->setAccessibilityIdentifier("hotel_page");
    addFillingSubview(*view(), tableView_);
    // Added after the table and therefore lying above it.
    addConstrainedSubviews(*view(), {skeletonView_});
    // Has to exist before reloadContent() below, which leads to placePlaceholder().
    placeholderTop_ = skeletonView_->top() == view()->top();
    activate({
        placeholderTop_,
        skeletonView_->leading() == view()->leading(),
        skeletonView_->trailing() == view()->trailing(),
        skeletonView_->bottom() == view()->bottom(),
    });
    reloadContent();
}

void RZHotelViewController::viewDidLayoutSubviews()
{
    const double width = tableView_->bounds().width();
    // Layout passes are frequent, but the row heights depend on the width alone. Going from 1024
    // to 768 points measures the rows again; a second pass at 768 returns here.
    if (std::exchange(tableWidth_, width) == width)
        return;
    // The old measurements must go before the table is reloaded and asks for the heights again.
    root_->invalidateLayout();
    tableView_->reloadData();
    placePlaceholder();
}

void RZHotelViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    // Comes before the follow-up: if the stay has changed, the placeholder goes up and the
    // follow-up waits for the new offers.
    checkStay();
    recordVisit();
    performPendingDeeplinkAction();
}

// Runs at each appearance, so coming back from another screen records the visit again.
void RZHotelViewController::recordVisit()
{
    RZUFFunnelTrafficTracking::trackUserArriveToHotelPage(*resvana()->searchOptions());
    RZRecentCloudHotelHistory::saveHistoryForHotel(*hotel(), resvana()->searchOptions().get());
    if (RZSpotlightSearchApi::enabled())
        RZSpotlightSearchApi::indexHotel(*hotel(), *resvana()->searchOptions());
}

void RZHotelViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    popovers_->dismiss();
}

void RZHotelViewController::viewWillTransitionToSize(const QSizeF &size,
                                                     UIViewControllerTransitionCoordinator &coordinator)
{
    UIViewController::viewWillTransitionToSize(size, coordinator);
    // The views that popovers point to move during the change of size, so popovers are suspended
    // before it and restored in its completion.
    popovers_->suspend();
    coordinator.animateAlongsideTransition({}, guarded(this, [this](auto &) { popovers_->restore(); }));
}

// Requests of the sections

void RZHotelViewController::presentPopoverWithContext(const std::shared_ptr<RZPopoverPresentationContext> &context)
{
    popovers_->present(context);
}

bool RZHotelViewController::checkInternetConnection(bool isSilent)
{
    const bool isOnline = ApplicationServices::shared().online();
    // Silence affects only the message; the result is the same.
    if (!isOnline && !isSilent)
        showNoInternetMessage();
    return isOnline;
}

void RZHotelViewController::scrollToRoom(const RZRoomBlock *room, bool animated, std::function<void()> completion)
{
    constexpr double scrollDuration = 0.35;
    // The completion is called without waiting for the load. The room asked for isn't remembered
    // either: when the load ends, the page goes to the first row of the rooms.
    if (placeholderVisible_) { // the rooms are still loading
        returnsToRooms_ = true;
        return completion ? completion() : void();
    }
    IndexPath target = root_->firstIndexPathForDataSource(*roomsDataSource_);
    if (room)
        target.row = roomsDataSource_->rowForRoom(*room);
    const std::vector<IndexPath> visible = tableView_->indexPathsForVisibleRows();
    // A missing row is left alone, as the table can't scroll to it. So is one already on top: with
    // 3/2 as the target, visible rows from 3/2 on need no scroll, but rows from 3/0 on do, even if
    // 3/2 is among them.
    const bool scrolls = containsIndexPath(*tableView_, target) && (visible.empty() || visible.front() != target);
    if (scrolls)
        tableView_->scrollToRowAtIndexPath(target, UITableViewScrollPosition::Top, animated);
    // Only an animated scroll takes time, so only then is the completion delayed, by about the
    // length of the animation.
    if (completion && scrolls && animated)
        Clock::after(scrollDuration, guarded(this, std::move(completion))).release();
    else if (completion)
        completion();
}

void RZHotelViewController::scrollToFacilitiesSection()
{
    tableView_->scrollToRowAtIndexPath(root_->firstIndexPathForDataSource(*facilitiesPoliciesDataSource_),
                                       UITableViewScrollPosition::Top, true);
}

void RZHotelViewController::actionChangeCheckInDate(const std::shared_ptr<UIView> &source)
{
    delegate_->actionChangeCheckInDate(source);
}

void RZHotelViewController::actionChangeCheckOutDate(const std::shared_ptr<UIView> &source)
{
    delegate_->actionChangeCheckOutDate(source);
}

void RZHotelViewController::confirmActionBook()
{
    // If the form doesn't open, none of the tracking below may count a booking step.
    if (!open(*this, ReservationFormRoute{resvana(), trackingContext_}))
        return;
    RZIADSegmentsManager::addClientToSegment("2187ed");
    trackBusinessFunnelStep("bbse_aa_book_process", *resvana()->searchOptions());
    const QVariantMap rooms = trackingParametersForCurrentBlock(*resvana());
    EventLog::skrell("room_selection", DeepLinkingAnalytic::dictionaryByAppendingParameters(rooms));
}

void RZHotelViewController::bookRecommended()
{
    const bool isComplete = bookRecommendedRooms(*resvana());
    // The selection has changed even if it is incomplete, so the rooms are refreshed before the
    // choice between the form and the delegate.
    roomsDataSource_->notifyDidReloadData();
    if (isComplete)
        confirmActionBook();
    else
        delegate_->actionBook();
}

void RZHotelViewController::roomInfoViewControllerWantsProceedToResvana(const RZRoomBlock &room)
{
    using Origin = RZReservationFlowTrackingContext::Origin;
    // Popovers and a presented screen are closed first, the latter without animation, because the
    // form is opened from this controller right afterwards.
    popovers_->dismiss();
    if (presentedViewController())
        presentedViewController()->dismissViewController(false);
    hotelDataSourceDidChangeResvana();
    trackingContext_->setReservedFrom(Origin::RoomPage);
    // A room selected earlier keeps the origin recorded for it at that time.
    if (!trackingContext_->isRoomSelected(room))
        trackingContext_->markRoomSelected(room, Origin::RoomPage);
    confirmActionBook();
}

// Table

void RZHotelViewController::dataSourceDidInsertItemsAtIndexPaths(RZDataSource &, const std::vector<IndexPath> &paths)
{
    tableView_->insertRowsAtIndexPaths(paths, UITableViewRowAnimation::Fade);
}

void RZHotelViewController::dataSourceDidRefreshItemsAtIndexPaths(RZDataSource &, const std::vector<IndexPath> &paths)
{
    // Unlike inserted rows, which fade in, refreshed ones are swapped without an animation.
    tableView_->reloadRowsAtIndexPaths(paths, UITableViewRowAnimation::None);
}

void RZHotelViewController::dataSourceDidRefreshSections(RZDataSource &, const std::vector<int> &sections)
{
    tableView_->reloadSections(sections, UITableViewRowAnimation::None);
}

double RZHotelViewController::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    constexpr double minimumHeight = 44.5;
    // A section that reports 30 points gets 44.5; one that reports 80 keeps them.
    return std::max(minimumHeight, root_->tableViewHeightForRowAtIndexPath(table, path));
}

void RZHotelViewController::tableViewWillDisplayCell(UITableView &table, UITableViewCell &cell, const IndexPath &path)
{
    cell.setLayoutMargins({});
    cell.setSeparatorInset({});
    // Rows under the skeleton are hidden from assistive technology, while the header in section 0
    // stays readable. Cells are reused, so the value has to be set in both cases.
    cell.setAccessibilityElementsHidden(placeholderVisible_ && path.section > 0);
    // Called last, so that a section can override the settings above for its own cells.
    root_->tableViewWillDisplayCell(table, cell, path);
}

void RZHotelViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    root_->tableViewDidSelectRowAtIndexPath(table, path);
}

std::shared_ptr<UIView> RZHotelViewController::tableViewViewForHeaderInSection(UITableView &table, int section)
{
    return root_->tableViewViewForHeaderInSection(table, section);
}

double RZHotelViewController::tableViewHeightForHeaderInSection(UITableView &table, int section)
{
    return root_->tableViewHeightForHeaderInSection(table, section);
}
