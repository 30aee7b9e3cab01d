#pragma once

#include "Core/Confirmation/Details/ConfirmedRooms.h"
#include "Core/Confirmation/Details/PrintedConfirmation.h"
#include "Core/Confirmation/Details/StayCalendarEvent.h"
#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Trips/PriceOrStatus.h"
#include "Journeys/VariantsOfRun.h"
#include "Platform/Foundation/Calendar.h"

#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/Methods/Rooms/RoomInventory.h"

// The kinds of offers that the stand-in servers have, and what the screens say about their payment.
struct OfferKind
{
    const char *name;
    bool (*isWanted)(const WorldProperty &property, const WorldOffer &offer);
    const char *formText;         // null where no card is asked for
    const char *confirmationText; // null where the confirmation has no section about the payment
    // A row that leaves these out means one room for one night, 40 days from today. Rows without
    // designators fill the fields by position, so the 2 that ends LastMinuteDeal is daysAhead.
    int daysAhead = 40, nights = 1, rooms = 1;
    bool isMember = false, hasNonRefundableRoomToo = false;
    std::vector<int> addons = {}; // types
    const char *userCurrency = "EUR";
    const char *city = "Salzburg";

    // Neither of the two sentences about charging contains the other, so a search for one can't be
    // satisfied by the other. Both contain "charged to your card", which the tests use to count
    // them.
    static constexpr const char *noDeposit = "There is no deposit", *guaranteed = "Your card guarantees this",
                                *charged = "The total price is charged to your card",
                                *chargedPart = "Part of the price is charged to your card";

    // The result points into `offers` and lasts no longer than that vector. It is null if no offer
    // fits, or if the row also wants a non-refundable offer and there is none.
    const WorldOffer *findIn(const std::vector<WorldOffer> &offers, const WorldProperty &property) const
    {
        const auto hasAddon = [](const WorldOffer &offer, const WorldProperty &property, int type) {
            return std::ranges::count(addonsOf(offer, property), type, &OfferAddon::type) > 0;
        };
        const auto offer = std::ranges::find_if(offers, [&](const WorldOffer &each) {
            // The bool adds one to the rooms that must be left: three rooms need 3 + 0, two
            // different offers need 1 + 1. Offers for a single person are passed over.
            return each.left >= rooms + int(hasNonRefundableRoomToo) && each.room.persons >= 2
                && isWanted(property, each)
                && std::ranges::all_of(addons, [&](int type) { return hasAddon(each, property, type); });
        });
        const auto isNonRefundable = [](const WorldOffer &each) { return !each.refundableUntil; };
        // end() is ruled out before the iterator is dereferenced below. The second offer is a
        // different one because the row that asks for it wants a refundable first offer.
        const bool isThere =
            offer != offers.end() && (!hasNonRefundableRoomToo || std::ranges::any_of(offers, isNonRefundable));
        return isThere ? &*offer : nullptr;
    }

    // The first of the results that has such an offer, and the offer's ID.
    std::pair<std::shared_ptr<Hotel>, QString> findInResults(const auto &results, World &world) const
    {
        // The dates must equal those that OfferKindsJourney sets on the application's stay, since
        // the block ID found here is looked up later in the application's own room list.
        const WorldStay stay{.arrival = Calendar::today().addDays(daysAhead),
                             .nights = nights,
                             .adults = 1,
                             .isSignedIn = isMember,
                             .isForMember = isMember};
        for (const auto &hotel : results) {
            const WorldProperty &property = *world.property(hotel->hotel_id);
            const std::vector<WorldOffer> offers = RoomInventory(world).offers(property, stay);
            if (const WorldOffer *offer = findIn(offers, property); offer && !hotel->soldout)
                return {hotel, blockId(*offer)};
        }
        return {};
    }

    // googletest finds this by argument-dependent lookup and prints the name of the row in its
    // messages instead of the object's bytes.
    friend void PrintTo(const OfferKind &kind, std::ostream *out) { *out << kind.name; }
};

inline bool takesCVC(const WorldProperty &property)
{
    return requiresCVC(property, CreditCardType::Visa) && !property.isHome();
}

inline bool isPaidAtProperty(const WorldProperty &property, const WorldOffer &offer)
{
    return takesCVC(property) && !takesDirectPayment(property) && !takesDeposit(property) && offer.refundableUntil;
}

inline bool isPaidWhenReserving(const WorldProperty &property, const WorldOffer &offer)
{
    // A deposit isn't asked about here, unlike above, so a property that takes one still qualifies
    // with an offer that can't be refunded. No offer satisfies both functions, as they need
    // opposite values of refundableUntil.
    return takesCVC(property) && !takesDirectPayment(property) && !offer.refundableUntil;
}

// The deal is a template parameter so that each instance is a plain function with the signature of
// OfferKind::isWanted, which can't hold a capturing lambda. isPaidAtPropertyWith() does the same
// for meals.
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

// Each name becomes part of a test's name, so names must be unique and consist of letters, digits
// or underscores.
inline const OfferKind offerKinds[] = {
    {"RefundableRoomOnly", isPaidAtPropertyWith<WorldMeals::None>, OfferKind::noDeposit, OfferKind::guaranteed},
    {.name = "RefundableWithBreakfastAndExtras",
     .isWanted = isPaidAtPropertyWith<WorldMeals::Breakfast>,
     .formText = OfferKind::noDeposit,
     .confirmationText = OfferKind::guaranteed,
     .nights = 3,
     .addons = {RoomAddon::extraBed, RoomAddon::babyCot}},
    {.name = "NonRefundableInAnotherCurrency",
     .isWanted = isPaidWhenReserving,
     .formText = OfferKind::charged,
     .confirmationText = OfferKind::charged,
     .nights = 2,
     .userCurrency = "GBP"},
    {.name = "ExtraBedInYenForTravellerWithDollars",
     .isWanted = isPaidAtProperty,
     .formText = OfferKind::noDeposit,
     .confirmationText = OfferKind::guaranteed,
     .nights = 2,
     .addons = {RoomAddon::extraBed},
     .userCurrency = "USD",
     .city = "Tokyo"},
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
     "First payment (30%)", "The rest is due later"},
    {"RefundableWithDeposit",
     [](const WorldProperty &property, const WorldOffer &offer) {
         return takesCVC(property) && takesDeposit(property) && offer.refundableUntil.has_value();
     },
     OfferKind::chargedPart, OfferKind::chargedPart},
    {.name = "NoCardTonight",
     .isWanted =
         [](const WorldProperty &property, const WorldOffer &) {
             // Asks about tonight for one night, which has to agree with daysAhead = 0 and the
             // default nights = 1 of this row.
             return !property.isHome() && needsNoCard(property, {Calendar::today(), 1}, 0);
         },
     .formText = nullptr,
     .confirmationText = "You pay the total to the property",
     .daysAhead = 0},
    {"HomeWithoutCard",
     [](const WorldProperty &property, const WorldOffer &) { return property.isHome() && !usesTransfer(property); },
     nullptr, nullptr},
    {"HomePaidByTransfer", [](const WorldProperty &property, const WorldOffer &) { return usesTransfer(property); },
     nullptr, nullptr},
    {.name = "MemberDiscount",
     .isWanted = [](const WorldProperty &property,
                    const WorldOffer &offer) { return isPaidAtProperty(property, offer) && offer.isMemberDeal(); },
     .formText = OfferKind::noDeposit,
     .confirmationText = OfferKind::guaranteed,
     .isMember = true},
    {.name = "SeveralRoomsWithMemberDiscount",
     .isWanted = [](const WorldProperty &property,
                    const WorldOffer &offer) { return isPaidWhenReserving(property, offer) && offer.isMemberDeal(); },
     .formText = OfferKind::charged,
     .confirmationText = OfferKind::charged,
     .nights = 2,
     .rooms = 2,
     .isMember = true},
    {"SmartDeal", isReduced<WorldDeal::Smart>, OfferKind::charged, OfferKind::charged},
    {"LastMinuteDeal", isReduced<WorldDeal::LastMinute>, OfferKind::charged, OfferKind::charged, 2},
    {.name = "FlashDeal",
     .isWanted = isReduced<WorldDeal::Flash>,
     .formText = OfferKind::charged,
     .confirmationText = OfferKind::charged,
     .isMember = true,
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
          prepayment(textOf(*room, HotelPolicyType::Prepay)), hotelID(stay.hotel()->hotel_id), checkin(stay.checkin())
    {
        stay.setBookedCount(kind.rooms, *room);
        // findIn() accepted this offer because it has an addon of each of these types, and the
        // lookup by type depends on that.
        for (const int type : kind.addons)
            stay.activateAddonWithId(room->addonForType(type)->ID, *room, 0);
        // Works in both directions: a row without addons must cost nothing extra, and one with
        // addons must cost something in sum, though a single addon may be free.
        EXPECT_EQ(totalAddonsPrice(stay) > 0, !kind.addons.empty());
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
            // Hotel and check-in identify the record, as its number isn't known beforehand; with
            // two reservations for the same hotel and day the first in the list is taken.
            if (!each->roomReservations.empty() && each->hotel->hotel_id == hotelID && each->checkin == checkin)
                return each;
        }
        return nullptr;
    }

    QString amount(const RZCompletedResvana &reservation) const
    {
        // Built from the form's total rather than the record's, so finding this text on a later
        // screen confirms the figure that the form had.
        return formatPriceWithDigits(reservation.hotel->currencyCode, 0, total);
    }
    QString convertedAmount(const RZCompletedResvana &reservation) const
    {
        return formatPriceConverted(reservation.hotel->currencyCode, total);
    }

    // `total` is that of the form.
    void expectSameIn(const RZCompletedResvana &reservation) const
    {
        // Half a hundredth absorbs the rounding of doubles but not a cent: 120.00 against 120.01
        // fails.
        EXPECT_NEAR(totalPrice(reservation), total, 0.005);
        double sum = 0;
        // Adds up the parts separately from totalPrice(). A room without a total counts as 0,
        // which leaves the sum short and makes the comparison below fail.
        for (const ConfirmedRooms &rooms : confirmedRooms(reservation))
            sum += rooms.total.value_or(0);
        bool isReserved = false;
        for (const auto &room : reservation.roomBlocks()) {
            for (const BookedRoomAddon &addon : room->bookedRoomAddons)
                sum += addon.totalPrice;
            // Stands after the loop over the addons, so a second offer's addons still count
            // towards the sum while its texts aren't compared.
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
        EXPECT_EQ(printed.contains("Extra bed"), std::ranges::count(kind.addons, RoomAddon::extraBed) > 0);
        EXPECT_EQ(printed.contains("Baby cot"), std::ranges::count(kind.addons, RoomAddon::babyCot) > 0);
        EXPECT_TRUE(calendarEventForResvana(reservation).notes.contains(amount(reservation)));
        const PriceOrStatus listed = priceOrStatusForResvana(reservation);
        // With two prices the secondary one is in the hotel's currency and the main one is
        // converted; with one price the main text itself must be the hotel's amount.
        EXPECT_EQ(listed.secondary.text.isEmpty() ? listed.main.text : listed.secondary.text, amount(reservation));
        EXPECT_TRUE(listed.secondary.text.isEmpty() || listed.main.text == convertedAmount(reservation));
    }

    const OfferKind &kind;
    const QString block, meals, prepayment;
    const qint64 hotelID;
    const QDate checkin;
    // Stays 0 until the test sets it from the open form, which must happen before amount(),
    // convertedAmount() or expectSameIn() is called.
    double total = 0;
};

// Goes through one of the forms, with the variants of ./run and the kind's dates and currency.
template <class FormJourney>
class OfferKindsJourney : public FormJourney, public testing::WithParamInterface<OfferKind>
{
protected:
    OfferKindsJourney()
    {
        this->launch();
        CurrencyManager::instance()->loadCurrency(CurrencyCode(kind.userCurrency), false);
        // Loading takes time; prices compared as text before it ends could still be in the former
        // currency.
        this->driver.waitUntil([] { return !CurrencyManager::instance()->isLoading(); });
        const QDate checkin = Calendar::today().addDays(kind.daysAhead);
        this->stay().setDates(checkin, checkin.addDays(kind.nights));
    }

    const OfferKind &kind = GetParam();
    const VariantsOfRun variants{this->servers().world()};
};
