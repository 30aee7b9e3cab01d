/*
 * Stands between the map panel and the services behind it, so that the results screen needs just
 * panel() and searchRegion(). It is the delegate of the panel, of the area search and of the
 * drawing screen. A region can arrive from the owner or from the options sheet, and both go
 * through searchRegion().
 */
#pragma once

#include "iPadUI/DrawOnMap/RZDrawOnMapViewController.h"
#include "iPadUI/ResultsMap/RZSearchResultsMapViewController.h"
#include "iPhoneUI/ViewControllers/Results/Map/Destinations/MapAreaSearch.h"

// Carries out what the buttons on the tablet's results map ask for: the options, area searches and the drawn area.
class TabletMapActions : public Object,
                         public RZSearchResultsMapViewControllerDelegate,
                         public MapAreaSearchDelegate,
                         public RZDrawOnMapViewControllerDelegate
{
public:
    TabletMapActions();

    const std::shared_ptr<RZSearchResultsMapViewController> &panel() const { return panel_; }
    void searchRegion(const MKCoordinateRegion &region) { areaSearch_->actionSearchHere(region); }

private:
    void returnToOriginalRegion();
    void switchMapType();

    void searchResultsMapShowOptions(const std::shared_ptr<UIView> &sender) override;
    void searchResultsMapDrawOnMap() override;
    void searchResultsMapClearDrawing() override;
    CLLocationCoordinate2D areaSearchMapCenter() const override;
    // Empty because nothing further is done here when an area search finds hotels.
    void areaSearchDidFindHotelsInView() override {}
    void drawOnMapViewControllerDidSelectArea(RZDrawOnMapViewController &screen,
                                              const std::vector<MKMapPoint> &) override;
    void drawOnMapViewControllerDidCancel(RZDrawOnMapViewController &screen) override;

    // Both objects are made in the constructor with this as their delegate. The panel comes first
    // and is destroyed last, and areaSearchMapCenter() depends on it.
    const std::shared_ptr<RZSearchResultsMapViewController> panel_;
    const std::shared_ptr<MapAreaSearch> areaSearch_;
};
