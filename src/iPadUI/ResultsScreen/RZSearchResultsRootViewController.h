/*
 * Declares a container that is at once the delegate of the table, the map view and the tabs, which
 * is how an event in one part reaches the others. The delegate overrides are private, so they are
 * reached through those interfaces and not by calls on the class. Two sets of subscriptions carry
 * the rest: one for the results, and one that comes and goes with the screen's visibility.
 */
#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "iPadUI/Results/Table/HotelResultsTableDataSource.h"
#include "iPadUI/ResultsMap/NewHotelMapView.h"
#include "iPadUI/Root/IPadViewController.h"
#include "iPadUI/Tabs/RZHotelTabsViewController.h"

class RZSearchResultsListViewController;
class TabletMapActions;

// The tablet's results: the list beside the map, under the tabs of the properties that were opened. It keeps the list
// and the map in step.
class RZSearchResultsRootViewController : public IPadViewController,
                                          public HotelResultsTableDelegate,
                                          public HotelMapViewDelegate,
                                          public RZHotelTabsViewControllerDelegate
{
public:
    RZSearchResultsRootViewController();
    ~RZSearchResultsRootViewController() override;

    void reloadHotels() override;
    void reloadUnits() override;

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void languageDidChange() override;
    void willDismissModelViewController(IPadModelViewController &) override;

private:
    std::shared_ptr<UIView> navigationItemTitleView() override;
    void arrange();
    void showHotel(const std::shared_ptr<Hotel> &hotel, const QString &selectedVia);

    void didSelectHotel(const std::shared_ptr<Hotel> &hotel) override;
    void didScrollTableView(HotelResultsTableDataSource &) override;
    void actionFavorite(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &) override;
    void actionShareFromSwipe(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &sender) override;
    void actionRemove(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &) override;
    void showLumaroIntroduction() override;

    void hotelMapViewDidSelectHotel(const std::shared_ptr<Hotel> &hotel) override;
    // Shares showHotel() with the list, so opening and tracking stay the same for both and just
    // the source differs.
    void hotelMapViewShouldShowHotel(const std::shared_ptr<Hotel> &hotel) override { showHotel(hotel, "map"); }
    void shouldSearchRegion(const MKCoordinateRegion &region) override;

    void hotelTabsViewControllerSelectedHotel(const std::shared_ptr<Hotel> &hotel) override;

    const std::shared_ptr<RZHotelTabsViewController> tabs_;
    const std::shared_ptr<RZSearchResultsListViewController> list_;
    const std::shared_ptr<TabletMapActions> map_;
    // Declared after the three parts, so it is destroyed before them. Its callbacks capture this
    // and use the list and the map.
    Subscriptions resultsChanges_;
    Subscriptions lifecycleTracking_; // while the screen is visible
};
