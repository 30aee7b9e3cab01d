/*
 * Declares the price cell. show() takes the amounts from the stay and the meal plan from the room.
 */
#pragma once

#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyCell.h"

class Resvana;
class RZRoomBlock;

class RZBookInstantlyPriceCell : public RZBookInstantlyCell
{
public:
    RZBookInstantlyPriceCell();

    void show(const Resvana &stay, const RZRoomBlock &room);

private:
    const std::shared_ptr<UILabel> priceLabel_, priceInUserCurrencyLabel_, policiesLabel_;
};
