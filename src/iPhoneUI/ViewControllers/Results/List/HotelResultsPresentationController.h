#pragma once

#include "UI/Navigation/SharedScreen.h"
#include "UI/Presentation/Flip/RZFlipController.h"
#include "iPhoneUI/ViewControllers/Results/List/HotelResultsListViewController.h"
#include "iPhoneUI/ViewControllers/Results/Map/RZHotelsMapViewController.h"
#include "iPhoneUI/ViewControllers/Results/Sorting/SortPickerTable.h"

class ResultsFilterBar;
class RZDropDownController;
class RZSearchResultsNavigationTitleView;
class UIBarButtonItem;

// The results screen: the search summary, the list with the map behind it, the sort picker and the filter button.
class HotelResultsPresentationController : public RZFlipController,
                                           public SharedScreen,
                                           public RZHotelsMapViewControllerDelegate,
                                           public HotelResultsListViewControllerDelegate,
                                           public SortPickerTableDelegate
{
public:
    HotelResultsPresentationController();
    ~HotelResultsPresentationController() override;

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void textSizeDidChange() override { measureSortPicker(); }
    void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator) override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    void languageDidChange() override;

private:
    std::shared_ptr<UIViewController> makeMap();
    void hotelsMapViewControllerDidSelectHotel(const std::shared_ptr<Hotel> &hotel) override;
    void hotelResultsListViewControllerWillShowHotelAtIndex(int index) override;
    void hotelResultsListViewControllerDidScroll() override;
    void showSortPicker();
    void fitSortPicker();
    void measureSortPicker();
    void sortPickerTableDidKeepSort(SortPickerTable &table) override;
    void sortPickerTableDidChangeSort(SortPickerTable &table, HotelSortType type) override;

    const std::shared_ptr<HotelResultsListViewController> list_;
    const std::shared_ptr<RZSearchResultsNavigationTitleView> titleView_;
    const std::shared_ptr<UIBarButtonItem> sortItem_;
    const std::shared_ptr<ResultsFilterBar> filterBar_;
    bool hasAppeared_ = false;
    std::shared_ptr<RZDropDownController> sortPicker_;
};
