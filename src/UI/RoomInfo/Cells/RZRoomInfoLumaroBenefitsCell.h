#pragma once

#include "UI/Loyalty/Benefits/RZBaseLumaroBenefitsCell.h"

class RZRoomBlock;

// A member's perks for one offer: the title beside the badge, and the legend below.
class RZRoomInfoLumaroBenefitsCell : public RZBaseLumaroBenefitsCell
{
public:
    RZRoomInfoLumaroBenefitsCell(const RZRoomBlock &room, const Hotel &hotel);

private:
    void setupBenefitsView(const Hotel &hotel) final;

    const bool hasDiscount_;
};
