/*
 * Puts the arrival and departure dates side by side with a thin line between them. show() fills
 * both halves from one reservation, adding the hotel's check-in and check-out times.
 */
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyCheckinCheckoutCell.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZCheckInOutDateView.h"

RZBookInstantlyCheckinCheckoutCell::RZBookInstantlyCheckinCheckoutCell()
    : checkinDateView_(std::make_shared<RZCheckInOutDateView>("check_in"_tag)),
      checkoutDateView_(std::make_shared<RZCheckInOutDateView>("check_out"_tag))
{
    const auto divider = std::make_shared<UIView>();
    divider->setBackgroundColor(resvanaGrayColor04());
    const auto row = rowOf({checkinDateView_, divider, checkoutDateView_}, 8, UIStackViewAlignment::Top);
    addFillingSubview(*contentView(), row, {margin, margin, margin, margin});
    // Equal widths keep the line in the middle: a 320 wide cell leaves 320 - 32 - 16 - 1 = 271, so
    // 135.5 for each date.
    activate({divider->width() == 1, divider->height() == row->height(),
              checkinDateView_->width() == checkoutDateView_->width()});
}

void RZBookInstantlyCheckinCheckoutCell::show(const Resvana &stay)
{
    // Lets the dates appear even if the reservation has no hotel.
    const Hotel &hotel = orEmpty(stay.hotel());
    checkinDateView_->show(stay.checkin(), hotel.checkInFrom.text());
    checkoutDateView_->show(stay.checkout(), hotel.checkOutUntil.text());
}
