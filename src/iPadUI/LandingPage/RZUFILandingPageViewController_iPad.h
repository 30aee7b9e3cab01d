/*
 * Declares a page that is the delegate of its guest view, its guest picker and its popovers at
 * once. The stay itself comes from the base class, and the overrides here show it or feed edits
 * back into it.
 */
#pragma once

#include "iPadUI/Root/IPadViewController.h"
#include "iPhoneUI/ViewControllers/LandingPage/DestinationPage.h"

class KalViewControllerPresentationHelper;
class RZUFILandingPageSearchIpadView;

// The tablet's page. Unless another screen pushes it, it lies directly above the start screen.
class RZUFILandingPageViewController_iPad : public DestinationPage<IPadViewController>
{
public:
    explicit RZUFILandingPageViewController_iPad(const LandingPageRoute &route);
    ~RZUFILandingPageViewController_iPad() override;

    void viewDidLoad() override;

private:
    void arrange();
    // Also called by arrange, before the title has been added to the view.
    void showLocation() override;
    void showStay() override;
    void presentCalendar(bool forCheckin);
    void actionSearch();

    void groupSearchDetailsViewEdit(RZGroupSearchDetailsView &view) override;
    // Cancelling only closes the popover and leaves the stay as it was.
    void groupSearchOptionsViewControllerDidCancel(RZGroupSearchOptionsViewController &) override { hidePopover(); }
    void groupSearchOptionsViewControllerDidUpdateOptions(RZGroupSearchOptionsViewController &,
                                                          const RZGuestInfo &guests) override;
    bool popoverControllerShouldDismissPopover(UIPopoverController &popover) override;

    const std::shared_ptr<UILabel> ufiTitle_;
    const std::shared_ptr<RZUFILandingPageSearchIpadView> searchView_;
    const std::shared_ptr<KalViewControllerPresentationHelper> calendar_;
};
