#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Currency/CurrencySheet.h"

#include <map>

class FilterSection;
class GroupFilterSection;
class HotelResults;
class RZCallToActionButton;
class RZInLineFiltersViewController;
class RangeFilterSection;
class UIBarButtonItem;
enum class HotelFilterType;

class RZInLineFiltersViewControllerDelegate
{
public:
    virtual ~RZInLineFiltersViewControllerDelegate() = default;
    virtual void filtersViewControllerDidChangeFilters(RZInLineFiltersViewController &) {}
    // The list closes with other filters than it opened with.
    virtual void filtersViewControllerDidApplyFilters(RZInLineFiltersViewController &) {}
};

// The filters of the search results, for a sheet or a popover. Changes apply at once.
class RZInLineFiltersViewController : public UIViewController
{
public:
    explicit RZInLineFiltersViewController(HotelResults &results);

    void setDelegate(Weak<RZInLineFiltersViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }
    // Closes this screen, when the user wants to see the properties.
    void setClose(std::function<void()> close) { close_ = std::move(close); }

    void viewDidLoad() override;
    void viewWillDisappear(bool animated) override;
    void languageDidChange() override;

private:
    void showSections();
    void makeSections();
    std::shared_ptr<RangeFilterSection> makeRangeSection(HotelFilterType type);
    void arrange();
    void reloadData();
    void resultsDidChange();
    void reset();

    HotelResults &results_;
    Weak<RZInLineFiltersViewControllerDelegate> delegate_;
    std::function<void()> close_;
    std::vector<std::shared_ptr<FilterSection>> sections_;
    std::map<HotelFilterType, std::shared_ptr<GroupFilterSection>> groups_;
    const std::shared_ptr<UIBarButtonItem> resetItem_;
    const std::shared_ptr<RZCallToActionButton> showButton_;
    CurrencySheet currencySheet_;
    QVariantMap appliedFilters_, shownFilters_;
    Subscriptions changes_;
};
