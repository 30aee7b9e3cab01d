/*
 * Runs the screen with the list of results. Changes in the shared results arrive through observers
 * and update the header, the search bar and the same-night message, while the updater decides when
 * the rows are rebuilt and calls reloadHotelsTable for it. Taps and swipes come back from the rows
 * through delegate methods, which open routes or change the results. The methods for appearing and
 * disappearing start and end the tracking of what the user has seen, and scrolling collapses or
 * expands the message above the table.
 */
#include "iPhoneUI/ViewControllers/Results/List/HotelResultsListViewController.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Search/RZResvanaSearchSettings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/RZStableExperiment.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/LoyaltyRoutes.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "UI/Navigation/Routes/WishlistRoutes.h"
#include "UI/Presentation/Cells/RZResizableTableHeaderView.h"
#include "UI/Presentation/Overlays/RZUIPlaceholderView.h"
#include "UI/Sharing/RZShareMessagePresenter.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/SearchAdjustments.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZCollapseController.h"
#include "iPhoneUI/ViewControllers/Results/Banners/YellowLowAvailabilityView.h"
#include "iPhoneUI/ViewControllers/Results/Card/HotelSearchResultCell.h"
#include "iPhoneUI/ViewControllers/Results/List/HotelNameFilterBar.h"
#include "iPhoneUI/ViewControllers/Results/List/HotelsTable.h"
#include "iPhoneUI/ViewControllers/Results/List/ResultsListTracking.h"
#include "iPhoneUI/ViewControllers/Results/List/ResultsListUpdater.h"
#include "iPhoneUI/ViewControllers/Results/List/ResultsQuickView.h"
#include "iPhoneUI/ViewControllers/Results/List/SameNightMessage.h"

// Members are built in the order in which the class declares them, and later ones use earlier
// ones: the table takes the search bar, and the rows take the table and the adjustments. Keep the
// declarations in that order.
HotelResultsListViewController::HotelResultsListViewController()
    : adjustments_(std::make_shared<SearchAdjustments>()), searchBar_(std::make_shared<HotelNameFilterBar>()),
      hotelsTable_(std::make_shared<HotelsTable>(searchBar_)),
      lowAvailabilityHeader_(std::make_shared<YellowLowAvailabilityView>()),
      rows_(std::make_shared<HotelResultsRows>(hotelsTable_, adjustments_, this)),
      scrollIndicator_(std::make_shared<RZScrollIndicatorController>(*hotelsTable_)),
      updater_(std::make_shared<ResultsListUpdater>(hotelsTable_, adjustments_,
                                                    [this](bool keepsPosition) { reloadHotelsTable(keepsPosition); }))
{
    recheckStableExperiments();
    rows_->setScrollViewDelegate(this);
    scrollIndicator_->setDataSource(rows_);
}

HotelResultsListViewController::~HotelResultsListViewController() = default;

HotelResults &HotelResultsListViewController::results()
{
    return HotelResults::instance();
}

void HotelResultsListViewController::viewDidLoad()
{
    // This has to come first, since it creates searchBarSpace_, which resultsChanged sets by way
    // of nameFilterChanged. The direct call to resultsChanged shows the state that the results had
    // before anyone observed them.
    arrange();
    observeResults();
    resultsChanged();
    updater_->reloadNow();
    trackResultsLoaded();
    // Hotels opened from the quick view go straight to showHotel, past the tap tracking in
    // hotelCellSelectedAction.
    quickView_ =
        std::make_shared<ResultsQuickView>(*this, *hotelsTable_, [this](const auto &hotel) { showHotel(hotel); });
}

void HotelResultsListViewController::arrange()
{
    view()->setBackgroundColor(resvanaGrayColor05());
    view()->setClipsToBounds(true);
    hotelsTable_->setBackgroundColor(resvanaGrayColor05());
    hotelsTable_->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    hotelsTable_->setKeyboardDismissMode(UIKeyboardDismissMode::OnDrag);
    addConstrainedSubviews(*view(), {hotelsTable_});
    // The tie to the top is weaker than the others. While the same-night message is shown, its own
    // constraint places the table below it and wins; once the message is removed, this one takes
    // over again.
    activate({
        hotelsTable_->leading() == view()->leading(),
        hotelsTable_->trailing() == view()->trailing(),
        hotelsTable_->bottom() == view()->bottom(),
        (hotelsTable_->top() == view()->top()).withPriority(UILayoutPriorityDefaultHigh),
    });

    // The header starts without a height. The chain of constraints from its top through the spacer
    // and the low-availability view to its bottom determines it.
    const auto header = std::make_shared<RZResizableTableHeaderView>(QRectF(0, 0, view()->bounds().width(), 0));
    const auto spacer = std::make_shared<RZUIPlaceholderView>();
    addConstrainedSubviews(*header->contentView(), {spacer, lowAvailabilityHeader_});
    for (const auto &part : header->contentView()->subviews())
        activate({part->leading() == header->leading(), part->trailing() == header->trailing()});
    // The search bar is not part of this header, so the spacer keeps room for it. The constraint
    // is stored because nameFilterChanged adjusts it later.
    searchBarSpace_ = spacer->height() == hotelsTable_->barHeight();
    activate({
        searchBarSpace_,
        spacer->top() == header->contentView()->top(),
        lowAvailabilityHeader_->top() == spacer->bottom(),
        lowAvailabilityHeader_->bottom() == header->contentView()->bottom(),
    });
    hotelsTable_->setTableHeaderView(header);
}

void HotelResultsListViewController::observeResults()
{
    // Loading and relevant changes share one handler, which does not rebuild the rows; that goes
    // through updater_.
    for (const QString &name : {RZHotelResultsDidStartLoadingNotification, HotelResultsDidChangeRelevantNotification})
        changes_.on(name, &results(), [this] { resultsChanged(); });
    changes_ += results().filters().name.observe("isFiltering", [this] { nameFilterChanged(); });
    changes_ += searchBar_->observe("searchBarActive", [this] { searchBarActiveChanged(); });
}

QString HotelResultsListViewController::switchActionTitle() const
{
    return translatedStringForTag("show_as_list");
}

void HotelResultsListViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    trackResultsSeen();
    // Replaced on each appearance and cleared in viewWillDisappear, so going to the background is
    // tracked only while this screen is in front.
    lifecycleTracking_ = trackBackgroundAndForeground();
    adjustments_->setOnScreen(true);
    ResultsListUpdater::searchAgainIfOutdated();
    // The first appearance gets false from the exchange and goes on to scroll to the start. Later
    // ones stop here, so returning from a property does not send the user back to the top.
    if (std::exchange(hasAppeared_, true))
        return updater_->setNeedsReload(); // a property's page may have loaded its latest price
    // The table needs its final size before its start position can be worked out.
    view()->layoutIfNeeded();
    hotelsTable_->scrollToStart();
}

void HotelResultsListViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    Resvana::currentResvana()->clearBookedCountForAllRooms();
    // Each visit gets a new counter, tied to the current sort order. Hotels shown before this
    // point are not counted, because hotelWillBeShown skips a missing counter.
    hotelTableViewCounter_.emplace(results().sortType());
    hotelsTable_->flashScrollIndicators();
    scrollIndicator_->update(true);
    indexCurrentHotelResults();
}

void HotelResultsListViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // Ending the editing also brings back the navigation bar, by way of searchBarActiveChanged.
    searchBar_->resignFirstResponder();
    quickView_->hideTutorial();
    lifecycleTracking_.clear();
    // This also empties the counter, so a visit is reported once.
    reportDepth();
}

void HotelResultsListViewController::viewDidDisappear(bool animated)
{
    UIViewController::viewDidDisappear(animated);
    adjustments_->setOnScreen(false);
}

bool HotelResultsListViewController::prefersStatusBarHidden() const
{
    // Read again when searchBarActiveChanged asks for an update of the status bar.
    return searchBar_->isSearchBarActive();
}

// The search bar and the header outlive a reload, so their texts are set again directly. The rows
// get theirs from the reload.
void HotelResultsListViewController::languageDidChange()
{
    HotelSearchResultCell::purge();
    searchBar_->showTexts();
    lowAvailabilityHeader_->showTexts();
    updater_->setNeedsReload();
}

void HotelResultsListViewController::reloadDiscardedResults()
{
    // Results that are still there are kept; only an empty list is refreshed.
    if (!results().hasAnyResults())
        adjustments_->refreshResults();
}

// Results

void HotelResultsListViewController::resultsChanged()
{
    // A dismissed low-availability view stays dismissed as long as there are results. It may show
    // again once they are gone, as when another search starts.
    if (!results().hasAnyResults())
        lowAvailabilityHeader_->setDismissed(false);
    const RZUserProfile &user = signedInProfile();
    // Users without the business tool get an empty name, which also replaces one left from an
    // earlier profile.
    lowAvailabilityHeader_->setCompanyName(user.isBusinessToolUser ? user.companyName : QString());
    lowAvailabilityHeader_->setDestination(results().place());
    lowAvailabilityHeader_->setHasLowAvailability(results().summary().lowAvailability);
    lowAvailabilityHeader_->setAvailabilityPercentage(results().summary().availablePercentage);
    nameFilterChanged();
    updateSameNightMessage();
    // If the order changes during a visit, the depth reached so far is reported under the old
    // order and counting starts again under the new one. Without a counter the list is not on
    // screen, and there is nothing to report.
    if (hotelTableViewCounter_ && hotelTableViewCounter_->sortOrder() != results().sortType()) {
        reportDepth();
        hotelTableViewCounter_.emplace(results().sortType());
    }
}

void HotelResultsListViewController::nameFilterChanged()
{
    // Also called when editing starts or ends and when the results change, because the bar's state
    // depends on all three.
    const bool isFiltering = results().filters().name.isFiltering();
    // The bar is hidden only if nothing is filtered, nobody is typing and there are no primary
    // results. With a name that matches nothing it stays visible, so the user can still change or
    // clear the name.
    searchBar_->setHidden(!isFiltering && !searchBar_->isSearchBarActive() && results().primaryRelevant().empty());
    // Read after the bar is shown or hidden, so that the space in the header fits its new state.
    searchBarSpace_->setConstant(hotelsTable_->barHeight());
    hotelsTable_->setBarPinned(isFiltering || searchBar_->isSearchBarActive());
}

void HotelResultsListViewController::reloadHotelsTable(bool keepsPosition)
{
    // The rows are rebuilt inside this call, so that it can act both before and after the change.
    reloadKeepingSwipe(*hotelsTable_, [&] { rows_->regenerateTableData(keepsPosition); });
    // Comes after the rebuild, since the indicator takes its data from rows_.
    scrollIndicator_->update(false);
}

void HotelResultsListViewController::reportDepth()
{
    // The exchange empties the counter before it is tracked, so a second call reports nothing
    // until another counter is made.
    if (const auto counter = std::exchange(hotelTableViewCounter_, std::nullopt))
        trackHotelTableViewCounter(*counter);
}

void HotelResultsListViewController::searchAgain()
{
    ResultsListUpdater::searchAgain();
}

// Name filter

void HotelResultsListViewController::searchBarActiveChanged()
{
    // Typing gets the whole screen: the status bar and the navigation bar go away and the search
    // bar is pinned. All of it is undone by the same path when editing ends.
    const bool isActive = searchBar_->isSearchBarActive();
    setNeedsStatusBarAppearanceUpdate();
    if (UINavigationController *const navigation = navigationController(*this))
        navigation->setNavigationBarHidden(isActive, true);
    nameFilterChanged();
}

// Rows

void HotelResultsListViewController::hotelCellSelectedAction(const std::shared_ptr<Hotel> &hotel)
{
    searchBar_->resignFirstResponder();
    // Records whether the hotel was found with a name in the search bar.
    trackHotelTapped(!searchBar_->text().isEmpty());
    showHotel(hotel);
}

void HotelResultsListViewController::showHotel(const std::shared_ptr<Hotel> &hotel)
{
    // An opened hotel is tracked only if the route really opened.
    if (open(*this, HotelRoute{.hotel = hotel, .reason = "show_hotel"}))
        trackHotelOpened(*hotel);
}

void HotelResultsListViewController::actionFavorite(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &)
{
    trackHotelSaveTapped();
    open(*this, SaveHotelRoute{hotel});
}

void HotelResultsListViewController::actionShareFromSwipe(const std::shared_ptr<Hotel> &hotel,
                                                          SwipeableHotelCell &sender)
{
    RZShareMessagePresenter(shareMessageForHotel(*hotel, ShareSourcePage::SearchResults), *this)
        .showShareMessageFromView(&sender);
}

void HotelResultsListViewController::actionRemove(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &)
{
    // Only the results are changed here; the table is not touched directly.
    results().hideHotel(*hotel);
}

void HotelResultsListViewController::swipeableCellDidChangeIsSwiped(SwipeableHotelCell &cell, bool isSwiped)
{
    // Opening one cell closes the others, so at most one stays open. A cell that closes needs no
    // further work.
    if (isSwiped)
        unswipeTableExceptForSender(*hotelsTable_, &cell);
}

void HotelResultsListViewController::hotelWillBeShown(int number)
{
    // Numbers start at 1 and the delegate's indexes at 0, so the first hotel arrives as 1 and is
    // passed on as 0. The counter takes the number itself, as a count of hotels reached.
    if (delegate_)
        delegate_->hotelResultsListViewControllerWillShowHotelAtIndex(number - 1);
    if (hotelTableViewCounter_)
        hotelTableViewCounter_->updateMaxCount(number);
}

void HotelResultsListViewController::presentLoginDialog()
{
    if (RequestIdentity::current().isSignedIn())
        return;
    // The callback uses this controller when signing in finishes, so it is guarded by it. The
    // dialog is closed whether or not the user signed in; only success is tracked.
    open(*this, SignInRoute{.finished = guarded(this, [this](bool isSignedIn) {
                                if (isSignedIn)
                                    trackSignIn();
                                dismissViewController(true);
                            })});
}

void HotelResultsListViewController::showLumaroIntroduction()
{
    open(*this, LumaroIntroductionRoute{.forAspiringLumaro = true});
}

void HotelResultsListViewController::scrollViewWillBeginDragging(UIScrollView &)
{
    if (delegate_)
        delegate_->hotelResultsListViewControllerDidScroll();
}

// Distance from the top, in points, within which the message above the table expands again.
static constexpr double nearTheTop = 100;

void HotelResultsListViewController::scrollViewDidScroll(UIScrollView &table)
{
    // Runs for every movement, whatever caused it, so the stored offset below is always the latest
    // one.
    scrollIndicator_->update(true);
    const bool followsFinger = table.isDragging() || table.isDecelerating();
    // A wheel or the keyboard returns to the top without a drag that ends.
    const double offset = table.contentOffset().y(), before = std::exchange(scrollOffset_, offset);
    // Expands the message only on a move upwards that ends near the top. From 150 to 60 the limit
    // is min(150, 100) = 100 and 60 is below it, so it expands. From 150 to 120 it does not, nor
    // from 40 down to 70, where the limit is 40.
    if (collapseController_ && !followsFinger && offset < std::min(before, nearTheTop))
        collapseController_->setCollapsed(false, true);
}

void HotelResultsListViewController::scrollViewWillEndDragging(UIScrollView &, const QPointF &velocity, QPointF &target)
{
    if (!collapseController_)
        return;
    // A positive velocity means moving on down the list, which collapses the message wherever the
    // table stops. Otherwise the resting place decides: a target of 40 expands it, and a target of
    // 300 leaves it as it is.
    if (velocity.y() > 0)
        collapseController_->setCollapsed(true, true);
    else if (target.y() < nearTheTop)
        collapseController_->setCollapsed(false, true);
}

// Same-night prompt

// Asks once about each night.
void HotelResultsListViewController::updateSameNightMessage()
{
    // There may be no search options yet, in which case empty ones supply the date.
    const QDate checkin = orEmpty(results().searchOptions()).checkin();
    const bool isUseful = isResvanaAfterMidnightAvailable() && SameNightMessage::isUsefulFor(checkin);
    // A null date stands for having nothing to ask.
    const QDate night = isUseful ? checkin : QDate();
    // This runs on every change of the results, so an unchanged night has to stop here; otherwise
    // a message that the user closed would come back with the next change. Two null dates are
    // equal too, so nothing happens while there is no question.
    if (std::exchange(askedAboutNight_, night) == night)
        return;
    // A message about another night has to go first, whether or not a new one follows.
    hideSameNightMessage();
    if (isUseful)
        showSameNightMessage(checkin);
}

void HotelResultsListViewController::hideSameNightMessage()
{
    // Without a controller the scroll methods leave the message alone. Removing the view also
    // drops its constraints, and the table moves back up to the top of the screen.
    collapseController_ = nullptr;
    if (const auto message = std::exchange(sameNightMessage_, nullptr))
        message->removeFromSuperview();
}

void HotelResultsListViewController::showSameNightMessage(QDate checkin)
{
    // The message asks about the night of this check-in, and its two callbacks lead back here: one
    // searches for the other night and one closes it.
    const auto message = std::make_shared<SameNightMessage>(checkin);
    sameNightMessage_ = message;
    message->setSearchOtherNight([this](QDate otherCheckin) { searchOtherNight(otherCheckin); });
    message->setClose([this] { hideSameNightMessage(); });
    // The message has to be in the view before it can be constrained to the table, as the two need
    // a common ancestor.
    addConstrainedSubviews(*view(), {message});
    collapseController_ = std::make_shared<RZCollapseController>(message);
    // The last of these overrides the table's weaker tie to the top. A message 60 high ends at 8 +
    // 60 = 68, so the table starts at 76.
    activate({
        message->top() == view()->top() + 8,
        message->leading() == view()->leading(),
        message->trailing() == view()->trailing(),
        hotelsTable_->top() == message->bottom() + 8,
    });
}

void HotelResultsListViewController::searchOtherNight(QDate checkin)
{
    const std::shared_ptr<Object> self = shared_from_this(); // keep alive: this view is being removed
    if (UINavigationController *const navigation = navigationController(*this))
        navigation->popViewController(true);
    // Always a stay of one night: a check-in on 2 January gives a check-out on 3 January.
    open(*this, ChangeSearchDatesRoute{checkin, checkin.addDays(1)});
}
