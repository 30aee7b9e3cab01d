/*
 * Joins the hotel tabs, the result list and the map into one screen and passes events between
 * them. Taps and scrolling in one part arrive here through delegate methods and go out to another
 * part or to a route. Notifications about the results refresh the map, while changes of dates,
 * units or sheets ask the list to reload. New searches go through the list's adjustments, the
 * map's area search or the check for outdated results.
 */
#include "iPadUI/ResultsScreen/RZSearchResultsRootViewController.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/LoyaltyRoutes.h"
#include "UI/Navigation/Routes/WishlistRoutes.h"
#include "UI/PropertyPage/DatesChange.h"
#include "UI/Sharing/RZShareMessagePresenter.h"
#include "iPadUI/ResultsScreen/RZSearchResultsListViewController.h"
#include "iPadUI/ResultsScreen/TabletMapActions.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/SearchAdjustments.h"
#include "iPhoneUI/ViewControllers/Results/List/RZSearchResultsNavigationTitleView.h"
#include "iPhoneUI/ViewControllers/Results/List/ResultsListTracking.h"
#include "iPhoneUI/ViewControllers/Results/List/ResultsListUpdater.h"

RZSearchResultsRootViewController::RZSearchResultsRootViewController()
    : tabs_(std::make_shared<RZHotelTabsViewController>(this, false)),
      list_(std::make_shared<RZSearchResultsListViewController>(this)), map_(std::make_shared<TabletMapActions>())
{
    // The list and the tabs get this object as their delegate when they are made, but the map view
    // sits inside the panel that TabletMapActions creates, so it is connected once that exists.
    map_->panel()->mapView().setResvanaDelegate(this);
}

RZSearchResultsRootViewController::~RZSearchResultsRootViewController() = default;

void RZSearchResultsRootViewController::viewDidLoad()
{
    IPadViewController::viewDidLoad();
    const std::initializer_list<std::shared_ptr<UIViewController>> parts{tabs_, list_, map_->panel()};
    // UIKit's containment order: the child is added first, its view enters the hierarchy in
    // arrange(), and didMoveToParentViewController() comes last. Keep arrange() between the two
    // loops.
    for (const auto &part : parts)
        addChildViewController(part);
    arrange();
    for (const auto &part : parts)
        part->didMoveToParentViewController(this);
    // The start of loading, a change in the relevant hotels and the end of parsing all lead to the
    // same call, so the map is refreshed at each stage of a search and not just at its end.
    resultsChanges_.on({RZHotelResultsDidStartLoadingNotification, HotelResultsDidChangeRelevantNotification,
                        HotelResultsDidFinishParsingNotification},
                       [this] { map_->panel()->showResults(); });
    // A property's page above a menu or a conversation puts the dates back when it closes.
    resultsChanges_.on(HotelViewControllerDidChangeDatesNotification, [this] { list_->setNeedsReload(); });
    trackResultsLoaded();
}

void RZSearchResultsRootViewController::arrange()
{
    // Half the width is the weakest wish, the lower bound outranks it, and the upper bound is
    // required. A view 1024 wide gives a list of 512; at 768 the half would be 384, so the list
    // takes 480; at 1366 the half would be 683, so it stops at 600. As the lower bound is just
    // below required, it can still yield in a view that is too narrow for it.
    constexpr double narrowestList = 480, widestList = 600, listShare = 0.5;
    view()->setBackgroundColor(resvanaGrayColor03()); // shows between list and map
    const auto list = list_->view();
    addFillingSubview(*view(), columnOf({tabs_->view(), rowOf({list, map_->panel()->view()}, 1)}));
    activate({
        (list->width() == view()->width() * listShare).withPriority(UILayoutPriorityRequired - 3),
        (list->width() >= narrowestList).withPriority(UILayoutPriorityRequired - 2),
        list->width() <= widestList,
    });
}

// Makes a new title view on each call and has it follow the results, so nothing here needs to
// update it later.
std::shared_ptr<UIView> RZSearchResultsRootViewController::navigationItemTitleView()
{
    const auto title = std::make_shared<RZSearchResultsNavigationTitleView>();
    title->followResults();
    return title;
}

void RZSearchResultsRootViewController::viewWillAppear(bool animated)
{
    IPadViewController::viewWillAppear(animated);
    trackResultsSeen();
    // Held from here until viewWillDisappear() clears it, so going to the background is tracked
    // just while this screen is showing. Each appearance needs a new one.
    lifecycleTracking_ = trackBackgroundAndForeground();
}

void RZSearchResultsRootViewController::viewWillDisappear(bool animated)
{
    IPadViewController::viewWillDisappear(animated);
    lifecycleTracking_.clear();
}

void RZSearchResultsRootViewController::languageDidChange()
{
    IPadViewController::languageDidChange();
    // The search form discards results that are in the previous language.
    const HotelResults &results = HotelResults::instance();
    // Both checks are needed: results that are still there need no new search, and a search that
    // is already running would be started twice.
    if (!results.hasAnyResults() && !results.isLoading())
        list_->adjustments().refreshResults();
}

// A sheet leaves this screen visible, so it gets no appearance call.
void RZSearchResultsRootViewController::willDismissModelViewController(IPadModelViewController &)
{
    // The counts are cleared before the tabs and the list are told to reload, so that both are
    // drawn from the cleared state. The list is reloaded even when the results are not outdated.
    Resvana::currentResvana()->clearBookedCountForAllRooms();
    tabs_->reloadData();
    ResultsListUpdater::searchAgainIfOutdated();
    list_->setNeedsReload();
}

void RZSearchResultsRootViewController::reloadHotels()
{
    IPadViewController::reloadHotels();
    list_->adjustments().refreshResults();
}

void RZSearchResultsRootViewController::reloadUnits()
{
    IPadViewController::reloadUnits();
    // A change of units asks for the rows again without a new search, unlike reloadHotels(), which
    // refreshes the results themselves.
    list_->setNeedsReload();
}

void RZSearchResultsRootViewController::showHotel(const std::shared_ptr<Hotel> &hotel, const QString &selectedVia)
{
    // The view is tracked only if the route opened, so a failed opening isn't counted. The list
    // and the map both come through here and differ in selectedVia, "list" or "map".
    if (open(*this, HotelRoute{.hotel = hotel, .reason = "show_hotel"}))
        trackHotelView(*hotel, selectedVia);
}

// List

void RZSearchResultsRootViewController::didSelectHotel(const std::shared_ptr<Hotel> &hotel)
{
    showHotel(hotel, "list");
}

// Keeps the map in step with the list: each scroll callback hands over the hotels visible at that
// moment, replacing nothing in the list itself.
void RZSearchResultsRootViewController::didScrollTableView(HotelResultsTableDataSource &)
{
    map_->panel()->mapView().setHotelsInTableView(list_->visibleHotels());
}

void RZSearchResultsRootViewController::actionFavorite(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &)
{
    trackHotelSaveTapped();
    open(*this, SaveHotelRoute{hotel});
}

void RZSearchResultsRootViewController::actionShareFromSwipe(const std::shared_ptr<Hotel> &hotel,
                                                             SwipeableHotelCell &sender)
{
    // The swiped cell is passed on as the view from which the share message is shown, since a
    // popover on a tablet needs an anchor.
    RZShareMessagePresenter(shareMessageForHotel(*hotel, ShareSourcePage::SearchResults), *this)
        .showShareMessageFromView(&sender);
}

void RZSearchResultsRootViewController::actionRemove(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &)
{
    list_->tableDataSource().removeHotel(*hotel);
}

void RZSearchResultsRootViewController::showLumaroIntroduction()
{
    open(*this, LumaroIntroductionRoute{.forAspiringLumaro = true});
}

// Map and tabs

void RZSearchResultsRootViewController::hotelMapViewDidSelectHotel(const std::shared_ptr<Hotel> &hotel)
{
    // Selecting on the map just selects the hotel in the list. Its page opens through the separate
    // hotelMapViewShouldShowHotel(), which calls showHotel().
    list_->tableDataSource().selectHotel(hotel);
}

void RZSearchResultsRootViewController::shouldSearchRegion(const MKCoordinateRegion &region)
{
    map_->searchRegion(region);
}

void RZSearchResultsRootViewController::hotelTabsViewControllerSelectedHotel(const std::shared_ptr<Hotel> &hotel)
{
    // Opens the page directly and not through showHotel(), so a return to a tab is not tracked as
    // a hotel view from the list or the map.
    open(*this, HotelRoute{.hotel = hotel, .reason = "from_tab"});
}
