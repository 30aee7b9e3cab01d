/*
 * Declares a search form that fills in the view and picker hooks of SearchOptionsViewController.
 * The base class drives the form through these overrides, and the form adds the controls, the
 * calendar helper and the handling of the guest popover. All values shown come from the base
 * class's stay, so the form keeps no copy of dates or guests itself.
 */
#pragma once

#include "Platform/Views/Presentation/UIPopoverPresentationController.h"
#include "iPhoneUI/ViewControllers/Search/SearchOptionsViewController.h"

class KalViewControllerPresentationHelper;
class RZDestinationSearchView;
class RZSimpleDateView;
class RZTravelPurposeView;

// The search form of the tablet's start screen. Destination, dates and guests are picked in popovers.
class TabletSearchForm : public SearchOptionsViewController, public UIPopoverPresentationControllerDelegate
{
public:
    TabletSearchForm();
    ~TabletSearchForm() override;

    // Opens the destination picker if there is no destination.
    void actionSearch() override;
    // Public because the start screen calls it when it is cancelled.
    void closeCalendar();

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator) override;

private:
    void arrange();
    void connectControls();

    void updateDestinationLabel() override;
    void updateCheckInLabel() override;
    void updateCheckOutLabels() override;
    void updateGuestsLabels() override;
    void updateSearchTitleCopy() override;
    // Can return a reference because the button is made in the constructor and the pointer is
    // const.
    UIButton &btnShow() override { return *btnShow_; }

    // The picker arrives ready made. This only sets its size and the view it points at.
    void prepareDestinationPicker(UIViewController &picker) override;
    void presentCalendar(bool forCheckin) override;
    void presentGuestPicker() override;
    void changeCheckin(QDate checkin);
    void groupSearchOptionsViewControllerDidUpdateOptions(RZGroupSearchOptionsViewController &,
                                                          const RZGuestInfo &guests) override;
    bool popoverPresentationControllerShouldDismissPopover(UIPopoverPresentationController &) override;

    const std::shared_ptr<UILabel> titleLabel_;
    const std::shared_ptr<RZDestinationSearchView> destinationView_;
    const std::shared_ptr<RZSimpleDateView> checkinView_, checkoutView_;
    const std::shared_ptr<RZGroupSearchDetailsView> guestsView_;
    const std::shared_ptr<RZTravelPurposeView> travelPurposeView_;
    const std::shared_ptr<UIButton> btnShow_;

    // Lives as long as the form and is used for both check-in and check-out.
    const std::shared_ptr<KalViewControllerPresentationHelper> calendar_;
    // Empty until the guest picker is first shown, and again once that picker is gone.
    Weak<RZGroupSearchOptionsViewController> guestPicker_;
};
