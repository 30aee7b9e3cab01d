/*
 * Provides a card's urgency texts and tells whether a booking needs a credit card. Each function
 * handles sold-out properties first, with an empty text or the strictest rule.
 */
#include "iPhoneUI/ViewControllers/Results/Card/UrgencyTexts.h"

#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

AttributedString latestResvanaStringWithHotel(const Hotel &hotel)
{
    if (hotel.soldout)
        return {};
    return {hotel.lastReservationText, {.font = resvanaBody(), .color = resvanaNavyBlueColor()}};
}

AttributedString checkinOrHotelUrgencyForHotel(const Hotel &hotel)
{
    if (hotel.soldout)
        return {};
    return {urgencyMessage(hotel), {.font = resvanaBodySmallerLight(), .color = resvanaRedColor()}};
}

CreditCardRule creditCardRuleForHotel(const Hotel &hotel)
{
    // Applies even if ccRequired is false, so no exemption is announced for a property that can't
    // be booked.
    if (hotel.soldout)
        return CreditCardRule::Needed;
    if (!hotel.ccRequired)
        return CreditCardRule::NeverNeeded;
    // Both conditions must hold: with check-in tomorrow, the same property yields Needed.
    const bool isForTonight = Resvana::currentResvana()->checkin() == Calendar::today();
    return isForTonight && hotel.noCCAfterFour() ? CreditCardRule::NotNeededForTonight : CreditCardRule::Needed;
}
