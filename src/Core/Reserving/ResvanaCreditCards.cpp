/*
 * Chooses, creates and checks the card held in the reservation's creditCard, and picks the texts
 * that explain its use. The pointer may be null: readers treat that as no card, and
 * editableCreditCard fills it on demand. Stored cards come from the signed-in profile, filtered by
 * status and by what ResvanaPayments accepts for the stay.
 */
#include "Core/Reserving/ResvanaCreditCards.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Rooms/CardCharge.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/ResvanaPayments.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Foundation/Device.h"

void initializeCreditCards(Resvana &stay, bool useStoredCard)
{
    const CreditCards stored = useStoredCard ? bookableStoredCreditCards(stay) : CreditCards();
    // The copy keeps later edits, such as those of setSaveCC, away from the profile's own card.
    stay.creditCard = stored.empty() ? std::make_shared<CreditCard>() : stored.front()->copy();
}

CreditCards bookableStoredCreditCards(const Resvana &stay)
{
    const CreditCards &stored = signedInProfile().creditCards;
    CreditCards bookable;
    // Walks the profile's list from the back: if A, B and C all pass, the result is C, B, A and
    // initializeCreditCards takes C.
    std::copy_if(stored.rbegin(), stored.rend(), std::back_inserter(bookable), [&](const auto &card) {
        return card->status == CreditCardStatus::Active && isCardAcceptedForResvana(*card, stay);
    });
    return bookable;
}

std::shared_ptr<CreditCard> newPrefilledCreditCard(const Resvana &stay)
{
    const auto card = std::make_shared<CreditCard>();
    card->cardholder = firstAvailableGuestName(stay);
    return card;
}

// The booker's name wins; otherwise the first named guest in the order of the blocks and their
// rooms.
QString firstAvailableGuestName(const Resvana &stay)
{
    if (const QString booker = stay.guestDetails.fullName(); !booker.isEmpty())
        return booker;
    for (const auto &block : stay.roomBlocks()) {
        for (const BookedRoomInstance &room : stay.bookedRoomInstancesForRoom(*block)) {
            if (!room.guestName.isEmpty())
                return room.guestName;
        }
    }
    return {};
}

CreditCard &editableCreditCard(Resvana &stay)
{
    if (!stay.creditCard)
        stay.creditCard = newPrefilledCreditCard(stay);
    return *stay.creditCard;
}

bool saveCC(const Resvana &stay)
{
    return stay.creditCard && stay.creditCard->saveCreditCard;
}

void setSaveCC(Resvana &stay, bool save)
{
    // Without a card the choice is dropped, and saveCC goes on returning false.
    if (stay.creditCard)
        stay.creditCard->saveCreditCard = save;
}

Error validateCreditCard(const Resvana &stay)
{
    // A missing card fails with the same message as one that doesn't last until the check-out.
    if (stay.creditCard && stay.creditCard->isValidOn(stay.checkout()))
        return {};
    return incompleteCardError(translatedStringForTag("form_expirydate_message"));
}

bool shouldDisplayNoCVCMessage(const Resvana &stay)
{
    return !orEmpty(stay.hotel()).cvcRequired && !RequestIdentity::current().isSignedIn();
}

QString creditcardUseMessage(const Resvana &stay)
{
    const bool paysAtProperty = !isRMPHotel(orEmpty(stay.hotel()));
    // A payment schedule suppresses the charge text, so a property that is paid directly then gets
    // the flexible or payment statement instead.
    const QString charge = stay.shouldDisplayPaymentSchedule() ? QString() : cardChargeText(stay.roomBlocks());
    if (Device::isTablet())
        return paysAtProperty && charge.isEmpty() ? translatedStringForTag("payment_flexible") : charge;

    QStringList paragraphs;
    if (shouldDisplayNoCVCMessage(stay))
        paragraphs += translatedStringForTag("ios_no_cvc_explanation");
    paragraphs += translatedStringForTag("cc_storage_statement");
    // The notice above the fields says what is charged.
    if (paysAtProperty && charge.isEmpty())
        paragraphs += translatedStringForTag("payment_statement");
    return paragraphs.join("\n\n");
}
