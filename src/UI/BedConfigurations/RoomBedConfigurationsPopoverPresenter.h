#pragma once

#include "Core/Rooms/BedPreference.h"
#include "UI/Presentation/Popovers/IPadPopoverViewController.h"

// Asks for a bed preference in a popover, which closes when the presenter is destroyed.
class RoomBedConfigurationsPopoverPresenter : public Object, public UIPopoverControllerDelegate
{
public:
    explicit RoomBedConfigurationsPopoverPresenter(BedPreference preference) : preference_(std::move(preference)) {}
    ~RoomBedConfigurationsPopoverPresenter() override { dismissPopoverAnimated(false); }

    // Replaces a popover that is already shown. `didDismiss` runs when the user picks a row or closes the popover.
    void presentPopoverFromRect(const QRectF &rect, const std::shared_ptr<UIView> &view,
                                std::function<void()> didDismiss);
    // Doesn't run the callback.
    void dismissPopoverAnimated(bool animated);

private:
    void finish();
    void popoverControllerDidDismissPopover(UIPopoverController &) override { finish(); }

    const BedPreference preference_;
    std::shared_ptr<IPadPopoverViewController> popover_;
    std::function<void()> didDismiss_;
};
