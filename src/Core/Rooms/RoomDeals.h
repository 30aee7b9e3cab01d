#pragma once

#include "Core/DataModel/Prices/Deal.h"

#include <vector>

class RZRoomBlock;

// The member deal, then at most one public deal.
std::vector<DealType> dealsArray(const RZRoomBlock &room);
// "15% off"; empty without a discount on the rack rate.
QString discountPercentageLocalizedString(const RZRoomBlock &room);
