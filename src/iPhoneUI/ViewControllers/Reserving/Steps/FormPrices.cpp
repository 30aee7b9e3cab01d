/*
 * Loads prices for the selected rooms and falls back to the last priced state when that fails.
 * rememberPrices() takes a snapshot of the selection, the language and the prices, at construction
 * and after each successful load. A failure or a cancel goes through removeUnpricedRooms(), which
 * sets the room counts back to that snapshot before the completion gets false.
 */
#include "iPhoneUI/ViewControllers/Reserving/Steps/FormPrices.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Prices/RZPriceBreakdownParser.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Weak.h"
#include "UI/Reserving/RZResvanaProcessErrorHandler.h"

FormPrices::FormPrices(std::shared_ptr<Resvana> stay) : stay_(std::move(stay))
{
    rememberPrices();
}

bool FormPrices::reloadsOnSignInAndOut()
{
    return trackVariant("reload_prices_on_sing_in_out") == 1;
}

void FormPrices::load(Dialog dialog, Completion completion)
{
    const auto cancel = guarded(this, [this, completion] {
        loader_.cancel();
        removeUnpricedRooms();
        completion(false);
    });
    if (dialog == Dialog::PleaseWait)
        dialog_ = ApplicationServices::shared().showLoading(translatedStringForTag("please_wait"), cancel);
    loader_.load(stay_, guarded(this, [this, completion](const Error &error) { didLoad(error, completion); }));
}

// The copies are dropped too, or a later failed load could put the old prices back. The selection
// stays remembered, so added rooms can still be taken out.
void FormPrices::discard()
{
    stay_->resetPriceBreakdown();
    breakdown_.reset();
    payment_.reset();
}

void FormPrices::didLoad(const Error &error, const Completion &completion)
{
    dialog_ = {};
    wereRefused_ = isServerRefusal(error);
    if (!error) {
        rememberPrices();
        return completion(true);
    }
    if (error.domain() != RZPriceBreakdownParserErrorDomain)
        EventLog::skrell("bookprocessinfo_network", error);
    removeUnpricedRooms();
    // In this variant the completion is left to the error handler to call; otherwise it runs as
    // soon as the handler returns.
    if (reloadsOnSignInAndOut()) {
        RZResvanaProcessErrorHandler::handleError(error, guarded(this, [completion] { completion(false); }));
    } else {
        RZResvanaProcessErrorHandler::handleError(error);
        completion(false);
    }
}

void FormPrices::rememberPrices()
{
    pricedSelection_ = StaySelection(*stay_);
    language_ = ResvanaI18N::currentLanguageCode();
    breakdown_ = stay_->priceBreakdown() ? std::optional(*stay_->priceBreakdown()) : std::nullopt;
    payment_ = stay_->directPaymentDetails() ? std::optional(*stay_->directPaymentDetails()) : std::nullopt;
}

void FormPrices::removeUnpricedRooms()
{
    if (StaySelection(*stay_) == pricedSelection_)
        return;
    const auto &pricedCounts = pricedSelection_.roomCountsByBlockID;
    // The loop walks a copy of the list, so changing the counts can't disturb it. With one of room
    // A priced, and two of A and one of B selected, A goes back to 1 and B to 0.
    for (const auto &room : RZRoomBlocks(stay_->roomBlocks())) {
        const auto priced = pricedCounts.find(room->blockId);
        stay_->setBookedCount(priced == pricedCounts.end() ? 0 : priced->second, *room);
    }
    // A priced room that the stay no longer lists is not brought back. The selections then still
    // differ, and the old prices, which included that room, are not restored.
    if (StaySelection(*stay_) == pricedSelection_)
        stay_->updatePriceBreakdownResults(breakdown_, payment_);
}
