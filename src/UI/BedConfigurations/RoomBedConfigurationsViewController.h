#pragma once

#include "Core/Rooms/BedPreference.h"
#include "Platform/Views/UIViewController.h"

class RoomBedConfigurationsView;

// The list of bed configurations as a popover's content.
class RoomBedConfigurationsViewController : public UIViewController
{
public:
    RoomBedConfigurationsViewController(BedPreference preference, std::function<void()> didPickBedConfiguration);

    void loadView() override;

private:
    const std::shared_ptr<RoomBedConfigurationsView> bedConfigurationsView_;
};
