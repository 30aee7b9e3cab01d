/*
 * Decides whether a reservation needs a card or its CVC, and which cards can be used for booking
 * or for paying at the property. The card functions filter ccTypesById, which addCreditCards
 * fills, through cardsThat. Booking alone extends that list, with cards that are accepted
 * everywhere.
 */
#include "Core/DataModel/Hotel/HotelPayment.h"

#include "Core/DataModel/Rooms/ReservationInProgress.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"

bool isCreditCardRequiredForTonight(const Hotel &hotel)
{
    if (hotel.noCCAfterFour())
        return false;
    // The experiment is tracked only for hotels to which the extended rule applies; variant 0
    // still asks for the card.
    return !hotel.noCCExtended()
        || trackVariant(Device::isTablet() ? "no_cc_day_before_ipad_inner" : "no_cc_day_before_iphone_inner") == 0;
}

bool shouldBookWithCCDetails(const Hotel &hotel)
{
    // The order matters: with ccRequired tested first, the experiment would go untracked for
    // hotels that need no card.
    return isCreditCardRequiredForTonight(hotel) && hotel.ccRequired;
}

bool isCVCRequiredForCreditCardType(const Hotel &hotel, const CreditCardType &type)
{
    const auto &cards = hotel.creditCardIdsThatRequireCVC;
    // Once a single card is listed, the list alone decides and the hotel's general flag no longer
    // counts.
    return cards.empty() ? hotel.cvcRequired : cards.contains(type.ID());
}

template <class Test>
static CreditCardTypes cardsThat(const std::map<qint64, std::shared_ptr<const CreditCardType>> &cards, Test test)
{
    CreditCardTypes passing;
    for (const auto &[id, card] : cards) {
        if (test(*card))
            passing.push_back(card);
    }
    return passing;
}

CreditCardTypes ccTypesBookable(const Hotel &hotel)
{
    constexpr qint64 everywhere[] = {CreditCardType::AmericanExpress, CreditCardType::Visa, CreditCardType::Mastercard};
    constexpr qint64 britishOnly = 14;

    // A copy, so that the cards added below don't become part of the hotel's own record.
    auto cards = hotel.ccTypesById;
    if (!hotel.excludeHardcodedCreditCardsExperimentRunning) {
        for (const qint64 id : everywhere) {
            // The property's own record stays, because only it has the direct payment flag.
            if (auto card = CreditCardTypesCache::instance().forID(id))
                cards.try_emplace(id, std::move(card));
        }
    }
    const bool isBritish = ReservationInProgress::current().guestCountry() == CountryCode("gb");
    return cardsThat(cards, [&](const CreditCardType &card) {
        // The cards accepted everywhere pass even if the property's record doesn't mark them as
        // bookable.
        return (card.isBookable() && (card.ID() != britishOnly || isBritish))
            || std::ranges::find(everywhere, card.ID()) != std::end(everywhere);
    });
}

CreditCardTypes payableCreditCards(const Hotel &hotel)
{
    return cardsThat(hotel.ccTypesById, [](const CreditCardType &card) { return card.isPayable(); });
}

// Also true before any cards have been added to the hotel.
bool isCashOnly(const Hotel &hotel)
{
    // A property that takes no other card counts too.
    return std::ranges::all_of(payableCreditCards(hotel),
                               [](const auto &card) { return card->ID() == CreditCardType::UnionPayDebit; });
}

bool allBookableCreditCardsAreForDirectPaymentOnly(const Hotel &hotel)
{
    const auto bookable = cardsThat(hotel.ccTypesById, [](const CreditCardType &card) { return card.isBookable(); });
    // The check for an empty list is needed because all_of is true for one.
    return !bookable.empty() && std::ranges::all_of(bookable, [](const auto &card) { return card->isDirectPayment(); });
}

// A single such card is enough, bookable or not, unlike in the function above.
bool isRMPHotel(const Hotel &hotel)
{
    return std::ranges::any_of(hotel.ccTypesById, [](const auto &card) { return card.second->isDirectPayment(); });
}
