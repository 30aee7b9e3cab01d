/*
 * Decides which stored cards a reservation can use and keeps the reservation's own card in step
 * with that. storedCardRefusal() is the shared test: an empty error means that the card can be
 * used, and the list for choosing is sorted by it. All of this reads the profile or identity of
 * the moment, so a result can change when the user signs in or out.
 */
#include "Core/Reserving/StoredCardChoice.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Core/Reserving/ResvanaPayments.h"
#include "Core/Support/Identity/RequestIdentity.h"

static Error cardRefusal(TranslationTag title, const QString &reason)
{
    return {CreditCardErrorDomain, 0, {{"message", translatedStringForTag(title)}, {"reason", reason}}};
}

Error storedCardRefusal(const CreditCard &card, const Resvana &stay)
{
    // Acceptance is tested first, so an expired card of a type that the property doesn't take is
    // refused for its type.
    if (!isCardAcceptedForResvana(card, stay)) {
        const QString name = card.type ? card.type->string() : card.maskedNumber();
        return cardRefusal("hotel_doesnt_accept_card_title"_tag,
                           translatedStringForTag("hotel_doesnt_accept_card_message", name));
    }
    if (card.status == CreditCardStatus::Expired)
        return cardRefusal("credit_card_expired_title"_tag, translatedStringForTag("credit_card_expired_message"));
    // Expired cards have returned above, so this covers the other statuses that aren't active.
    if (card.status != CreditCardStatus::Active)
        return cardRefusal("credit_card_inactive_title"_tag, translatedStringForTag("credit_card_inactive_message"));
    return {};
}

CreditCards storedCardsToChooseFrom(const Resvana &stay, bool forBusiness)
{
    CreditCards cards = signedInProfile().creditCards;
    std::erase_if(cards, [&](const auto &card) { return card->businessCreditCard != forBusiness; });
    // Stable, so that both the usable cards and the refused ones after them keep the profile's
    // order.
    std::ranges::stable_partition(cards, [&](const auto &card) { return !storedCardRefusal(*card, stay); });
    return cards;
}

bool replaceOutdatedStoredCard(Resvana &stay, const AccountSession &chosenIn)
{
    const CreditCard &chosen = orEmpty(stay.creditCard);
    const auto isChosen = [&](const auto &card) { return card->storedCardId == chosen.storedCardId; };
    // A card typed in by hand is left alone. A stored one stays only if its session is current and
    // its ID is still among the bookable ones.
    if (!chosen.isStoredCard()
        || (chosenIn.isCurrent() && std::ranges::any_of(bookableStoredCreditCards(stay), isChosen)))
        return false;
    initializeCreditCards(stay, true);
    return true;
}

bool canSaveNewCard(const Resvana &stay)
{
    return RequestIdentity::current().isSignedIn() && !isRMPHotel(orEmpty(stay.hotel()));
}
