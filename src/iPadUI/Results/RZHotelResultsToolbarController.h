#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/TranslatedScreen.h"
#include "iPhoneUI/ViewControllers/Results/Sorting/SortPickerTable.h"

class IPadPopoverViewController;
class RZHotelResultsToolbarController;
class UIButton;
class UIToolbar;

class RZHotelResultsToolbarControllerDelegate
{
public:
    virtual ~RZHotelResultsToolbarControllerDelegate() = default;
    // Lets the screen finish pending work before the sort order can change.
    virtual void hotelResultsToolbarControllerWhenReadyToChangeSort(RZHotelResultsToolbarController &,
                                                                    const std::function<void()> &change)
    {
        change();
    }
    virtual void hotelResultsToolbarControllerDidChangeSort(RZHotelResultsToolbarController &) {}
};

// The toolbar above the results on tablets. Its button shows the sort order and opens the sort picker.
class RZHotelResultsToolbarController : public UIViewController, public TranslatedScreen, public SortPickerTableDelegate
{
public:
    RZHotelResultsToolbarController();

    void setDelegate(Weak<RZHotelResultsToolbarControllerDelegate> delegate) { delegate_ = std::move(delegate); }
    void reloadData();

    void loadView() override;
    void viewWillAppear(bool animated) override;
    void viewWillLayoutSubviews() override;
    void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator) override;
    void languageChange() override { reloadData(); }
    void sortPickerTableDidChangeSort(SortPickerTable &table, HotelSortType type) override;

private:
    void showSortPicker();
    void presentSortPicker();
    void closePopover(bool animated);

    const std::shared_ptr<UIToolbar> toolbar_;
    const std::shared_ptr<UIButton> sortButton_;
    std::shared_ptr<IPadPopoverViewController> currentPopover_;
    Weak<RZHotelResultsToolbarControllerDelegate> delegate_;
    Subscription resultsChanges_;
};
