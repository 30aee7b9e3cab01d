#pragma once

#include "UI/Loyalty/Benefits/RZBaseLumaroBenefitsCell.h"

// A member's perks on a property's page: the title, the badge and the legend below each other.
class RZHotelLumaroBenefitsCell : public RZBaseLumaroBenefitsCell
{
public:
    RZHotelLumaroBenefitsCell();
};
