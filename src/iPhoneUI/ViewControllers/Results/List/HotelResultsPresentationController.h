#pragma once

#include "Core/DataModel/Search/RZResvanaSearchSettings.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/TranslatedScreen.h"
#include "iPhoneUI/ViewControllers/Results/Sorting/SortPickerTable.h"

class HotelResultsListViewController;
class RZDropDownController;
class RZSearchResultsNavigationTitleView;
class UIBarButtonItem;

// The results screen: the search summary, the list and the sort picker.
class HotelResultsPresentationController : public UIViewController,
                                           public TranslatedScreen,
                                           public SortPickerTableDelegate
{
public:
    explicit HotelResultsPresentationController(const RZResvanaSearchSettings &settings = {});
    ~HotelResultsPresentationController() override;

    void viewDidLoad() override;
    void viewWillDisappear(bool animated) override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    UIViewController *childViewControllerForStatusBarHidden() const override;
    void languageChange() override;

private:
    void showTitles();
    void followSearch();
    void showSearch();
    void showSortPicker();
    void sortPickerTableDidChangeSort(SortPickerTable &table, HotelSortType type) override;

    const std::shared_ptr<HotelResultsListViewController> list_;
    const std::shared_ptr<RZSearchResultsNavigationTitleView> titleView_;
    const std::shared_ptr<UIBarButtonItem> sortItem_;
    std::shared_ptr<RZDropDownController> sortPicker_;
    Subscription otherSearches_;
    std::vector<Subscription> searchChanges_;
};
