#pragma once

#include "Core/Rooms/BedPreference.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

class RoomBedConfigurationsView;

// The titled list of bed configurations as one row of another table. Self-sizing.
class RoomBedConfigurationsCell : public UITableViewCell
{
public:
    explicit RoomBedConfigurationsCell(BedPreference preference);

    double desiredHeight() const;

private:
    bool isElementByDefault() const override { return false; }

    const std::shared_ptr<RoomBedConfigurationsView> bedConfigurationsView_;
};
