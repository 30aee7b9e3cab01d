#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/Popovers/RZPopoverPresentationContext.h"

class RZHotelRootDataSource;
class UITableView;

// Shows one popover at a time at a row of the property page, and again after a rotation.
class HotelPagePopovers : public Object, public UIPopoverControllerDelegate
{
public:
    // The page owns this object and the other two.
    HotelPagePopovers(const UIViewController &page, std::shared_ptr<UITableView> table, RZHotelRootDataSource &root);

    // Scrolls to the row first if necessary. Does nothing if the row is gone or the page isn't visible.
    void present(std::shared_ptr<RZPopoverPresentationContext> context);
    void dismiss();
    // Dismisses the popover but keeps it for restore().
    void suspend();
    void restore();

private:
    bool presentAtAnchor();
    void popoverControllerDidDismissPopover(UIPopoverController &) override { context_ = nullptr; }

    const UIViewController &page_;
    const std::shared_ptr<UITableView> table_;
    RZHotelRootDataSource &root_;
    std::shared_ptr<RZPopoverPresentationContext> context_;
};
