/*
 * Decides whether a reservation can be made with one tap, and picks the stored card for it.
 * canBookInstantly() first checks the signed-in user through isBookInstantlyAvailableForResvana(),
 * which gathers the failed conditions in a map, and only then reads the experiment. An empty map
 * means eligible, so a condition that fails must leave an entry. The payment check judges the same
 * card that creditCardForResvana() gives to its other callers.
 */
#include "Core/Reserving/Instant/InstantEligibility.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Account/SignedInProfile.h"
#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Core/Reserving/ResvanaPayments.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Device.h"

namespace {

QString yesOrNo(bool value)
{
    return value ? "YES" : "NO";
}

bool isRefundableForThreeMoreDays(const Resvana &stay)
{
    if (stay.roomBlocks().empty())
        return false;
    const RZRoomBlock &room = *stay.roomBlocks().front();
    // Days are added in the calendar's time zone, so that three days keep the same time of day
    // across a clock change. At 10:00 on the 1st, the refund must still be possible at 10:00 on
    // the 4th, and that exact moment counts.
    const QDateTime inThreeDays = Calendar::now().toTimeZone(Calendar::zone()).addDays(3);
    return room.refundable && room.refundableUntil.isValid() && room.refundableUntil >= inThreeDays;
}

// Empty if the payment is in order.
QVariantMap paymentProblems(const Resvana &stay)
{
    if (!orEmpty(stay.hotel()).ccRequired)
        return {};
    const auto card = creditCardForResvana(stay);
    const bool isAccepted = card && isCardAcceptedForResvana(*card, stay);
    // Without a card, the answers are NO for available, NO for usable and YES for expired. The
    // card has to be valid at checkout, not just today.
    const bool isExpired = !card || !card->isValidOn(stay.checkout());
    if (isAccepted && !isExpired)
        return {};
    return {{"isCreditCardAvailable", yesOrNo(card != nullptr)},
            {"canCreditCardBeUsed", yesOrNo(isAccepted)},
            {"isCreditCardExpired", yesOrNo(isExpired)}};
}

QVariantMap unmetConditions(const Resvana &stay, const RZUserProfile &profile)
{
    const std::pair<const char *, bool> conditions[] = {
        {"isNonBusinessBooker", !profile.isBusinessBooker},
        {"isRoomCountOK", totalNumberOfRooms(stay) == 1},
        {"isRoomRefundableForThreeMoreDays", isRefundableForThreeMoreDays(stay)},
        {"isCheckinDateAllowed", isCheckinDateAllowed(stay)},
        {"isGuestEmailAddressAvailable", !profile.email().isEmpty()},
        {"isGuestCountryAvailable", bool(profile.country)},
        {"isGuestPhoneNumberAvailable", !profile.phone.isEmpty()},
        {"isNameAvailable", !profile.fullName().isEmpty()},
    };
    QVariantMap unmet;
    for (const auto &[name, isMet] : conditions) {
        if (!isMet)
            unmet.insert(name, yesOrNo(false));
    }
    // This entry is itself a map, so the log shows the state of all three card checks.
    if (const QVariantMap problems = paymentProblems(stay); !problems.isEmpty())
        unmet.insert("isPaymentInfoInOrder", problems);
    return unmet;
}

} // namespace

std::shared_ptr<const CreditCard> creditCardForResvana(const Resvana &stay)
{
    const CreditCards cards = bookableStoredCreditCards(stay);
    if (cards.empty())
        return nullptr;
    // The list isn't empty here, so back() is valid when no card is marked as used last.
    const auto usedLast = std::ranges::find_if(cards, &CreditCard::isMostRecentlyUsedCard);
    return usedLast != cards.end() ? *usedLast : cards.back();
}

bool isBookInstantlyAvailableForResvana(const Resvana &stay, const RZUserProfile &profile)
{
    const bool isMember = RZUserProfileService::instance().isAuthenticated() && profile.lumaroInfo.isLumaro;
    // Tablets and non-members leave before the conditions are checked, so nothing is logged for
    // them.
    if (Device::isTablet() || !isMember)
        return false;
    const QVariantMap unmet = unmetConditions(stay, profile);
    if (!unmet.isEmpty())
        EventLog::skrell("instantResvanaUnavailableForLumaroUser", SkrellType::Event, unmet);
    return unmet.isEmpty();
}

static bool isBookInstantlyActive()
{
    return trackVariant(bookInstantlyExperiment) > 0;
}

bool canBookInstantly(const Resvana &stay)
{
    const RZUserProfile &profile = signedInProfile();
    // The && stops at an ineligible user. With the operands swapped, reading the variant would
    // expose that user too.
    return isBookInstantlyAvailableForResvana(stay, profile) && isBookInstantlyActive();
}

void trackRegularResvanaForInstantBookEligablesIfNeeded(const Resvana &stay)
{
    if (canBookInstantly(stay))
        trackCustomGoal(2, bookInstantlyExperiment);
}
