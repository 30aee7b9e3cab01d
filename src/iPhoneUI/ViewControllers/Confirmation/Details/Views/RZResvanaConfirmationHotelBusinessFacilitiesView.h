#pragma once

#include "Platform/Views/UIView.h"

class Hotel;

// The property's facilities below an expandable heading. Collapsed, it shows two lines of those for business trips.
class RZResvanaConfirmationHotelBusinessFacilitiesView : public UIView
{
public:
    RZResvanaConfirmationHotelBusinessFacilitiesView(const Hotel &hotel, bool isExpanded, std::function<void()> toggle);
};
