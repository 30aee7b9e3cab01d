#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Currency/CurrencySheet.h"

class FilterSection;
class HotelResults;
class RZInLineFiltersViewController;
class UIBarButtonItem;
class UILabel;

class RZInLineFiltersViewControllerDelegate
{
public:
    virtual ~RZInLineFiltersViewControllerDelegate() = default;
    virtual void filtersViewControllerDidChangeFilters(RZInLineFiltersViewController &) {}
    // The list closes with other filters than it opened with.
    virtual void filtersViewControllerDidApplyFilters(RZInLineFiltersViewController &) {}
};

// The filters of the search results, for a sheet or a popover. Changes apply at once. The presenter adds the button
// that closes it, on the leading side of the bar.
class RZInLineFiltersViewController : public UIViewController
{
public:
    explicit RZInLineFiltersViewController(HotelResults &results);

    void setDelegate(Weak<RZInLineFiltersViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    bool canBecomeFirstResponder() const override { return true; }
    bool keyPressed(const QKeyEvent &event) override;

private:
    void showTitles();
    void showSections();
    void makeSections();
    void arrange();
    void reloadData();
    void resultsDidChange();
    void reset();
    void focusNextHandle(bool backwards);

    HotelResults &results_;
    Weak<RZInLineFiltersViewControllerDelegate> delegate_;
    std::vector<std::shared_ptr<FilterSection>> sections_;
    std::vector<UIView *> handles_; // in tab order
    const std::shared_ptr<UIBarButtonItem> resetItem_;
    const std::shared_ptr<UILabel> countLabel_;
    CurrencySheet currencySheet_;
    QVariantMap appliedFilters_, shownFilters_;
    std::vector<Subscription> changes_;
};
