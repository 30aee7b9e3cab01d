#pragma once

#include "Platform/Views/UIViewController.h"

class NewHotelMapView;
class RZBlackButton;
class UILabel;

class RZSearchResultsMapViewControllerDelegate
{
public:
    virtual ~RZSearchResultsMapViewControllerDelegate() = default;
    virtual void searchResultsMapShowOptions(const std::shared_ptr<UIView> &sender) = 0;
    virtual void searchResultsMapDrawOnMap() = 0;
    virtual void searchResultsMapClearDrawing() = 0;
};

// The map side of the tablet's results: the map, its buttons and a loading badge.
class RZSearchResultsMapViewController : public UIViewController
{
public:
    explicit RZSearchResultsMapViewController(Weak<RZSearchResultsMapViewControllerDelegate> delegate);

    NewHotelMapView &mapView() const { return *mapView_; }
    // Updates the pins, the drawn area, the buttons and the badge.
    void showResults();

    void viewDidLoad() override;
    void languageDidChange() override;

private:
    void arrange();
    void configureButtons();

    const Weak<RZSearchResultsMapViewControllerDelegate> delegate_;
    const std::shared_ptr<NewHotelMapView> mapView_;
    const std::shared_ptr<UIView> loadingView_;
    const std::shared_ptr<UILabel> downloadingAllHotelsLabel_;
    const std::shared_ptr<RZBlackButton> btnMapOptions_, mapDrawButton_, mapClearDrawingButton_;
};
