#pragma once

#include "UI/Navigation/SideMenuItem.h"

// The side menu's entry for the guides. Its badge counts those for the user's stays that are new.
class CityGuidesMenuItem : public SideMenuItem
{
public:
    CityGuidesMenuItem();

    void updateBadgeCount();
    void markAsSeen();

private:
    Subscription guideChanges_;
};
