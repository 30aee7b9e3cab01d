/*
 * Declares the summary row for a stay's dates, which remains without dates until show() is called.
 */
#pragma once

#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyCell.h"

class Resvana;
class RZCheckInOutDateView;

class RZBookInstantlyCheckinCheckoutCell : public RZBookInstantlyCell
{
public:
    RZBookInstantlyCheckinCheckoutCell();

    void show(const Resvana &stay);

private:
    const std::shared_ptr<RZCheckInOutDateView> checkinDateView_, checkoutDateView_;
};
