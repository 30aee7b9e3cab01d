/*
 * Shows the list of beds in a popover. A picked row and a popover closed by the user both end in
 * finish(), which runs the caller's callback, while a dismissal from code drops that callback
 * first.
 */
#include "UI/BedConfigurations/RoomBedConfigurationsPopoverPresenter.h"

#include "UI/BedConfigurations/RoomBedConfigurationsViewController.h"

void RoomBedConfigurationsPopoverPresenter::presentPopoverFromRect(const QRectF &rect,
                                                                   const std::shared_ptr<UIView> &view,
                                                                   std::function<void()> didDismiss)
{
    dismissPopoverAnimated(false);
    didDismiss_ = std::move(didDismiss);
    const auto list =
        std::make_shared<RoomBedConfigurationsViewController>(preference_, guarded(this, [this] { finish(); }));
    popover_ = std::make_shared<IPadPopoverViewController>(list);
    popover_->setDelegate(this);
    popover_->presentPopoverFromRect(rect, view, UIPopoverArrowDirectionAny, true);
}

void RoomBedConfigurationsPopoverPresenter::dismissPopoverAnimated(bool animated)
{
    didDismiss_ = nullptr;
    // The member is emptied before the popover is told to close, so a nested call finds nothing
    // left to dismiss. One that has already closed is just released.
    if (const auto popover = std::exchange(popover_, nullptr); popover && popover->isPopoverVisible())
        popover->dismissPopoverAnimated(animated);
}

void RoomBedConfigurationsPopoverPresenter::finish()
{
    // Copied first, because the dismissal on the next line clears the member.
    const auto didDismiss = didDismiss_;
    dismissPopoverAnimated(true);
    if (didDismiss)
        didDismiss();
}
