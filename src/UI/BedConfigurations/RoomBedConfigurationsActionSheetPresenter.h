#pragma once

#include "Core/Rooms/BedPreference.h"
#include "Platform/Containers/Alerts/UIActionSheet.h"

// Asks for a bed preference in an action sheet.
class RoomBedConfigurationsActionSheetPresenter : public Object, public UIActionSheetDelegate
{
public:
    // Receives the title of the choice, which is already stored.
    using Completion = std::function<void(const QString &title)>;

    explicit RoomBedConfigurationsActionSheetPresenter(BedPreference preference) : preference_(std::move(preference)) {}

    // Cancels a sheet that is already shown. At most one of the callbacks runs, and only while the presenter exists.
    void presentActionSheet(UIView &sourceView, Completion completion, std::function<void()> cancelled = {});
    // Counts as cancelling.
    void dismissActionSheetAnimated(bool animated);

private:
    void actionSheetDidDismiss(UIActionSheet &sheet, int index) override;

    const BedPreference preference_;
    std::shared_ptr<UIActionSheet> actionSheet_;
    Completion completion_;
    std::function<void()> cancelled_;
};
