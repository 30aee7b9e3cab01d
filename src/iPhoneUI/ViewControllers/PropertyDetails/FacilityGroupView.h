#pragma once

#include "Platform/Views/UIView.h"

struct FacilityGroup;

// A group's icon and name above its facilities.
class FacilityGroupView : public UIView
{
public:
    explicit FacilityGroupView(const FacilityGroup &group);
};
