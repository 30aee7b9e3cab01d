#pragma once

#include "Platform/Views/UIView.h"

// Says that the list shows only the rooms of one photo, and offers to show all.
class RZHotelAvailabilityFooterView : public UIView
{
public:
    RZHotelAvailabilityFooterView(int filterCount, int totalCount, double width, std::function<void()> removeFilter);
};
