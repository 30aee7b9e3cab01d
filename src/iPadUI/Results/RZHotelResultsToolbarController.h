/*
 * Declares the toolbar controller and the interface through which the results screen takes part.
 * The screen implements the delegate, which also serves the filters. It is asked before a sort or
 * filter popover opens and told after a sort order or currency is chosen. The controller is itself
 * the delegate of the pickers and popovers it presents, so their callbacks are private overrides.
 */
#pragma once

#include "Platform/Containers/UIPopoverController.h"
#include "iPadUI/Results/RZToolbarController.h"
#include "iPhoneUI/ViewControllers/Results/Filters/RZInLineFiltersViewController.h"
#include "iPhoneUI/ViewControllers/Results/Sorting/SortPickerTable.h"

class IPadPopoverViewController;
class RZHotelResultsToolbarController;

class RZHotelResultsToolbarControllerDelegate : public RZInLineFiltersViewControllerDelegate
{
public:
    // Lets the screen finish pending work before the sort order or the filters can change.
    virtual void hotelResultsToolbarControllerWhenReadyToChangeSort(RZHotelResultsToolbarController &,
                                                                    const std::function<void()> &change)
    {
        // An override must call change itself, now or later, or the popover doesn't open.
        change();
    }
    // Called when the new order is applied and the popover closed, but not if the user keeps the
    // order.
    virtual void hotelResultsToolbarControllerDidChangeSort(RZHotelResultsToolbarController &) {}
    virtual void hotelResultsToolbarControllerDidChangeCurrency(RZHotelResultsToolbarController &) {}
};

// The toolbar of the results on tablets. Its buttons open the currencies, the filters and the sort orders in popovers.
class RZHotelResultsToolbarController : public RZToolbarController,
                                        public SortPickerTableDelegate,
                                        public CurrencyPickerDelegate,
                                        public UIPopoverControllerDelegate
{
public:
    RZHotelResultsToolbarController();

    void setDelegate(Weak<RZHotelResultsToolbarControllerDelegate> delegate) { delegate_ = std::move(delegate); }
    const std::shared_ptr<UIButton> &filterButton() const { return filterButton_; }
    void reloadData();
    // Goes through whenReady(), like a tap on the filter button.
    void showFilters();

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewWillLayoutSubviews() override;
    void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator) override;
    void languageDidChange() override { reloadData(); }

private:
    // New results can change the titles and so the widths, just as a new language can.
    void didChangeRelevant() override { reloadData(); }
    void sizeSortButton(double room);
    void updateCurrencyButton();

    void whenReady(std::function<void()> action);
    void presentPopover(const std::shared_ptr<UIViewController> &content, const QSizeF &size,
                        const std::shared_ptr<UIView> &anchor);
    void closePopover(bool animated);
    void popoverControllerDidDismissPopover(UIPopoverController &) override;

    void presentSortPicker();
    void sortPickerTableDidKeepSort(SortPickerTable &table) override;
    void sortPickerTableDidChangeSort(SortPickerTable &table, HotelSortType type) override;
    void presentFilters();
    void presentCurrencyPicker();
    void currencyDidChange() override;

    const std::shared_ptr<UIButton> currencyButton_ = makeBlueButton();
    // Clear at first; viewDidLoad() may turn both blue, depending on the variant.
    const std::shared_ptr<UIButton> filterButton_ = makeClearToolbarButton(), sortButton_ = makeClearToolbarButton();
    // Null when no popover is open. A new one replaces it, so there is at most one.
    std::shared_ptr<IPadPopoverViewController> currentPopover_;
    Weak<RZHotelResultsToolbarControllerDelegate> delegate_;
    Subscription currencyChanges_;
};
