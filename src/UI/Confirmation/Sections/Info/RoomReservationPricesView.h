#pragma once

#include "Platform/Views/UIStackView.h"

class RZCompletedResvana;

// The prices of the rooms and extras, the charges and the total.
class RoomReservationPricesView : public UIStackView
{
public:
    explicit RoomReservationPricesView(const RZCompletedResvana &resvana);
};
