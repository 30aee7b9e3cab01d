/*
 * Holds the room, guest and card of an instant reservation, loads its prices and builds the order.
 * update() takes fresh values from the reservation and the profile service; preProcessResvana()
 * calls it again after pricing and records in priced_ what the prices belong to. order() hands on
 * that recorded selection, which is empty until prices have been loaded.
 */
#include "Core/Reserving/Instant/RZInstantResvanaProcessController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Account/SignedInProfile.h"
#include "Core/Bonus/RZBonusManager.h"
#include "Core/Reserving/Instant/InstantEligibility.h"
#include "Core/Reserving/Prices/RZPriceBreakdownParser.h"
#include "Core/Reserving/ResvanaPayments.h"
#include "Core/Tracking/EventLog.h"
#include "FoundationExtensions/StringUtilities.h"

RZInstantResvanaProcessController::RZInstantResvanaProcessController(
    std::shared_ptr<Resvana> stay, std::shared_ptr<const RZReservationFlowTrackingContext> trackingContext)
    : stay_(std::move(stay)), trackingContext_(std::move(trackingContext))
{
    update();
}

void RZInstantResvanaProcessController::update()
{
    // With no room selected, the room of the previous update stays.
    if (!stay_->roomBlocks().empty())
        room_ = stay_->roomBlocks().front();
    profile_ = RZUserProfileService::instance().userProfile();

    const auto stored = orEmpty(stay_->hotel()).ccRequired ? creditCardForResvana(*stay_) : nullptr;
    const auto previous = std::exchange(card_, stored ? stored->copy() : nullptr);
    // The copy replaces the card that held the typed CVC, so the CVC is carried over if the stored
    // card is the same. isCVCRequired() is true only with a card, so card_ isn't null here.
    if (isCVCRequired() && previous && previous->storedCardId == card_->storedCardId)
        card_->cvc = previous->cvc;
}

bool RZInstantResvanaProcessController::isCVCRequired() const
{
    return card_ && isCVCRequiredForCreditCard(*stay_, *card_);
}

bool RZInstantResvanaProcessController::setCVC(const QString &text)
{
    // For a three-digit CVC, "12" and an empty text are accepted, while "12a" and "1234" are
    // refused.
    if (!card_ || stringByRemovingNonDigits(text) != text || text.size() > card_->type->numberOfCVCDigits())
        return false;
    card_->cvc = text;
    return true;
}

void RZInstantResvanaProcessController::clearCVC()
{
    if (card_)
        card_->cvc.clear();
}

void RZInstantResvanaProcessController::preProcessResvana(PriceInformationLoader::Completion completion)
{
    RZBonusManager::sharedInstance().setup();
    prices_.load(stay_, [this, completion = std::move(completion)](const Error &error) {
        if (!error) {
            priced_ = pricedState();
            update(); // the payment details decide which cards are accepted
        } else if (error.domain() != RZPriceBreakdownParserErrorDomain) {
            // The parser has already logged its own failures.
            EventLog::skrell("instantResvana_bookprocessinfo_network", error);
        }
        completion(error);
    });
}

RZInstantResvanaProcessController::PricedState RZInstantResvanaProcessController::pricedState() const
{
    return {.selection = StaySelection(*stay_),
            .userID = signedInProfile().userId,
            .hasBreakdown = stay_->priceBreakdown() != nullptr};
}

ResvanaOrder RZInstantResvanaProcessController::order() const
{
    // The card is copied, so that clearCVC() or further typing doesn't change an order already
    // made.
    return {.path = ResvanaOrder::Path::Instant,
            .stay = stay_,
            .selection = priced_ ? priced_->selection : StaySelection(),
            .trackingContext = trackingContext_,
            .instantProfile = profile_,
            .instantCard = card_ ? card_->copy() : nullptr};
}
