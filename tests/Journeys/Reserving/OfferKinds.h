#pragma once

#include "Core/Confirmation/Details/ConfirmedRooms.h"
#include "Core/Confirmation/Details/PrintedConfirmation.h"
#include "Core/Confirmation/Details/StayCalendarEvent.h"
#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Trips/PriceOrStatus.h"
#include "Platform/Foundation/Calendar.h"

#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/Methods/Rooms/RoomInventory.h"

#include <gtest/gtest.h>

// The kinds of offers that the stand-in servers have, and what the screens say about their payment.
struct OfferKind
{
    const char *name;
    bool (*isWanted)(const WorldProperty &property, const WorldOffer &offer);
    const char *formText;         // null where no card is asked for
    const char *confirmationText; // null where the confirmation has no section about the payment
    int daysAhead = 40;
    int rooms = 1;
    bool isMember = false, hasExtraBed = false;
    const char *userCurrency = "EUR";
    const char *city = "Salzburg";
    bool hasNonRefundableRoomToo = false;

    static constexpr const char *noDeposit = "There is no deposit", *guaranteed = "Your card guarantees this",
                                *charged = "The total price is charged to your card",
                                *chargedPart = "Part of the price is charged to your card";

    const WorldOffer *findIn(const std::vector<WorldOffer> &offers, const WorldProperty &property) const
    {
        const auto offer = std::ranges::find_if(offers, [&](const WorldOffer &each) {
            return each.left >= rooms + int(hasNonRefundableRoomToo) && each.room.persons >= 2
                && isWanted(property, each);
        });
        const auto isNonRefundable = [](const WorldOffer &each) { return !each.refundableUntil; };
        const bool isThere =
            offer != offers.end() && (!hasNonRefundableRoomToo || std::ranges::any_of(offers, isNonRefundable));
        return isThere ? &*offer : nullptr;
    }

    friend void PrintTo(const OfferKind &kind, std::ostream *out) { *out << kind.name; }
};

inline bool takesCVC(const WorldProperty &property)
{
    return requiresCVC(property, CreditCardType::Visa) && !property.isHome();
}

inline bool isPaidAtProperty(const WorldProperty &property, const WorldOffer &offer)
{
    return takesCVC(property) && !takesDirectPayment(property) && offer.refundableUntil;
}

inline bool isPaidWhenReserving(const WorldProperty &property, const WorldOffer &offer)
{
    return takesCVC(property) && !takesDirectPayment(property) && !offer.refundableUntil;
}

template <WorldDeal deal>
bool isReduced(const WorldProperty &property, const WorldOffer &offer)
{
    return isPaidWhenReserving(property, offer) && offer.deal == deal;
}

template <WorldMeals meals>
bool isPaidAtPropertyWith(const WorldProperty &property, const WorldOffer &offer)
{
    return isPaidAtProperty(property, offer) && offer.meals == meals;
}

inline const OfferKind offerKinds[] = {
    {"RefundableRoomOnly", isPaidAtPropertyWith<WorldMeals::None>, OfferKind::noDeposit, OfferKind::guaranteed},
    {.name = "RefundableWithBreakfastAndExtraBed",
     .isWanted =
         [](const WorldProperty &property, const WorldOffer &offer) {
             return isPaidAtPropertyWith<WorldMeals::Breakfast>(property, offer)
                 && std::ranges::count(addonsOf(offer, property), OfferAddon::ExtraBed, &OfferAddon::type);
         },
     .formText = OfferKind::noDeposit,
     .confirmationText = OfferKind::guaranteed,
     .hasExtraBed = true},
    {.name = "NonRefundableInAnotherCurrency",
     .isWanted = isPaidWhenReserving,
     .formText = OfferKind::charged,
     .confirmationText = OfferKind::charged,
     .userCurrency = "GBP"},
    {.name = "SeveralNonRefundableRooms",
     .isWanted = isPaidWhenReserving,
     .formText = OfferKind::charged,
     .confirmationText = OfferKind::charged,
     .rooms = 3},
    {.name = "TwoDifferentOffers",
     .isWanted = isPaidAtProperty,
     .formText = OfferKind::chargedPart,
     .confirmationText = OfferKind::chargedPart,
     .hasNonRefundableRoomToo = true},
    {"DirectPaymentOfTotal",
     [](const WorldProperty &property, const WorldOffer &offer) {
         return takesDirectPayment(property) && !offer.refundableUntil;
     },
     OfferKind::charged, "Your stay is paid in full"},
    {"DirectPaymentInParts",
     [](const WorldProperty &property, const WorldOffer &offer) {
         return takesDirectPayment(property) && offer.refundableUntil.has_value();
     },
     "Payment schedule", "The rest is due later"},
    {.name = "NoCardTonight",
     .isWanted =
         [](const WorldProperty &property, const WorldOffer &) {
             return !property.isHome() && needsNoCard(property, {Calendar::today(), 1}, 0);
         },
     .formText = nullptr,
     .confirmationText = "You pay the total to the property",
     .daysAhead = 0},
    {"HomeWithoutCard", [](const WorldProperty &property, const WorldOffer &) { return property.isHome(); }, nullptr,
     nullptr},
    {.name = "MemberDiscount",
     .isWanted = [](const WorldProperty &property,
                    const WorldOffer &offer) { return isPaidAtProperty(property, offer) && offer.isMemberDeal(); },
     .formText = OfferKind::noDeposit,
     .confirmationText = OfferKind::guaranteed,
     .isMember = true},
    {"SmartDeal", isReduced<WorldDeal::Smart>, OfferKind::charged, OfferKind::charged},
    {"LastMinuteDeal", isReduced<WorldDeal::LastMinute>, OfferKind::charged, OfferKind::charged, 2},
    {.name = "FlashDeal",
     .isWanted = isReduced<WorldDeal::Flash>,
     .formText = OfferKind::charged,
     .confirmationText = OfferKind::charged,
     .city = "Barcelona"},
    {.name = "HalfBoardInResort",
     .isWanted = isPaidAtPropertyWith<WorldMeals::HalfBoard>,
     .formText = OfferKind::noDeposit,
     .confirmationText = OfferKind::guaranteed,
     .city = "Barcelona"},
    {.name = "AllInclusiveInResort",
     .isWanted = isPaidAtPropertyWith<WorldMeals::AllInclusive>,
     .formText = OfferKind::noDeposit,
     .confirmationText = OfferKind::guaranteed,
     .city = "Barcelona"},
};

// What the traveller has chosen, to compare the screens after the reservation with those before it.
struct ChosenOffer
{
    ChosenOffer(Resvana &stay, const OfferKind &kind, const std::shared_ptr<const RZRoomBlock> &room)
        : kind(kind), block(room->blockId), meals(textOf(*room, HotelPolicyType::MealPlan)),
          prepayment(textOf(*room, HotelPolicyType::Prepay)), hotelID(stay.hotel()->hotel_id)
    {
        stay.setBookedCount(kind.rooms, *room);
        if (kind.hasExtraBed)
            stay.activateAddonWithId(room->addonForType(RoomAddon::extraBed)->ID, *room, 0);
        EXPECT_EQ(totalAddonsPrice(stay) > 0, kind.hasExtraBed);
        if (!kind.hasNonRefundableRoomToo)
            return;
        const RZRoomBlocks &rooms = stay.hotel()->rooms();
        const auto other = std::ranges::find_if(rooms, [](const auto &each) { return !each->refundable; });
        stay.setBookedCount(1, **other);
    }

    static QString textOf(const RZRoomBlock &room, HotelPolicyType type)
    {
        const HotelPolicy *policy = room.policyForType(type);
        return policy ? policy->text : QString();
    }

    // Null until the server's record has replaced the application's own.
    std::shared_ptr<RZCompletedResvana> reservation() const
    {
        for (const auto &each : AggregateResvanaCloud::instance()->resvanas()) {
            if (!each->roomReservations.empty() && each->hotel->hotel_id == hotelID
                && each->checkin == Calendar::today().addDays(kind.daysAhead))
                return each;
        }
        return nullptr;
    }

    QString amount(const RZCompletedResvana &reservation) const
    {
        return formatPriceWithDigits(reservation.hotel->currencyCode, 0, total);
    }

    // `total` is that of the form.
    void expectSameIn(const RZCompletedResvana &reservation) const
    {
        EXPECT_NEAR(totalPrice(reservation), total, 0.005);
        double sum = 0;
        for (const ConfirmedRooms &rooms : confirmedRooms(reservation))
            sum += rooms.total.value_or(0);
        bool isReserved = false;
        for (const auto &room : reservation.roomBlocks()) {
            for (const BookedRoomAddon &addon : room->bookedRoomAddons)
                sum += addon.totalPrice;
            if (room->blockId != block)
                continue;
            isReserved = true;
            EXPECT_EQ(textOf(*room, HotelPolicyType::MealPlan), meals);
            EXPECT_EQ(textOf(*room, HotelPolicyType::Prepay), prepayment);
        }
        EXPECT_TRUE(isReserved);
        EXPECT_NEAR(sum, total, 0.005);

        const QString printed = printedConfirmationHtml(reservation);
        EXPECT_TRUE(printed.contains(amount(reservation).toHtmlEscaped()));
        EXPECT_TRUE(printed.contains(meals.toHtmlEscaped()));
        EXPECT_EQ(printed.contains("Extra bed"), kind.hasExtraBed);
        EXPECT_TRUE(calendarEventForResvana(reservation).notes.contains(amount(reservation)));
        EXPECT_EQ(priceOrStatusForResvana(reservation).main.text, amount(reservation));
    }

    const OfferKind &kind;
    const QString block, meals, prepayment;
    const int hotelID;
    double total = 0;
};
