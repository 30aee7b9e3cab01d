#pragma once

#include "Core/Rooms/BedPreference.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

class RoomBedConfigurationsPopoverPresenter;

// The row of the tablet's form that shows one room's preferred beds.
class RoomBedConfigurationSummaryCell : public UITableViewCell
{
public:
    explicit RoomBedConfigurationSummaryCell(BedPreference preference);

    // Call it when the row is selected.
    void presentBedConfigurationsPopover();

private:
    void updateDetail();

    const BedPreference preference_;
    const std::shared_ptr<RoomBedConfigurationsPopoverPresenter> popoverPresenter_;
};
