#pragma once

#include "Core/DataModel/Prices/Deal.h"
#include "Platform/Views/UIView.h"

class Resvana;

// The banner of a secret or late deal above the reservation's details. Sizes itself.
class ResvanaProcessDealHeaderView : public UIView
{
public:
    // Null unless the selection is a deal with a discount.
    static std::shared_ptr<ResvanaProcessDealHeaderView> forResvana(const Resvana &stay);

    ResvanaProcessDealHeaderView(const Deal &deal, size_t roomsCount);
};
