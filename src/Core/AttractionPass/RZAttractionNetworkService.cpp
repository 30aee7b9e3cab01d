/*
 * Runs one purchase at a time, held in purchase_ from activatePassForResvana() until finish(). The
 * reservation is refreshed first, and its pass state then decides whether to end with the existing
 * pass, to buy one or to refuse. After buying, didAnswer() takes the pass from the answer or from
 * another refresh. The callbacks in between read purchase_ unchecked, so it must stay set until
 * finish() clears it and reports the result.
 */
#include "Core/AttractionPass/RZAttractionNetworkService.h"

#include "Core/AttractionPass/AttractionPassState.h"
#include "Core/DataModel/Responses/Attractions/RZJSONCreatedAttractionPass.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/Changes/SendChange.h"
#include "Core/Networking/ReservationCalls/ResvanaUpdates.h"
#include "Core/Networking/ReservationCalls/StayRequests.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/ApplicationServices.h"
#include "Platform/Foundation/Singletons.h"

RZAttractionNetworkService &RZAttractionNetworkService::instance()
{
    return singleton<RZAttractionNetworkService>();
}

bool RZAttractionNetworkService::activatePassForResvana(const std::shared_ptr<RZCompletedResvana> &resvana,
                                                        const std::shared_ptr<const CreditCard> &card,
                                                        Completion completion)
{
    if (purchase_)
        return false;
    // Filled in before the refresh, which already reads the reservation from it.
    purchase_ = Purchase{resvana, card, std::move(completion),
                         ApplicationServices::shared().showLoadingWithoutCancel(translatedStringForTag("loading"))};
    refreshPass([this](const Error &error) {
        if (error)
            return finish(nullptr, error);
        switch (attractionPassState(*purchase_->resvana)) {
        case AttractionPassState::Bought: return finish(attractionPassInfo(*purchase_->resvana), {});
        case AttractionPassState::CanBeBought: return buy();
        case AttractionPassState::NotOffered: return finish(nullptr, refusalError());
        }
    });
    return true;
}

// The store replaces the reservation when it downloads it again.
void RZAttractionNetworkService::refreshPass(std::function<void(const Error &)> next)
{
    AggregateResvanaCloud::instance()->refreshResvana(
        *purchase_->resvana, [this, next](const std::shared_ptr<RZCompletedResvana> &refreshed, const Error &error) {
            // The caller's object isn't the downloaded one, so the pass is copied into it.
            // Otherwise the state checks after a refresh would read the old pass.
            if (refreshed)
                purchase_->resvana->updateAttractionPass(refreshed->attractionPass);
            next(error);
        });
}

void RZAttractionNetworkService::buy()
{
    const RZCompletedResvana &resvana = *purchase_->resvana;
    const std::shared_ptr request =
        attractionPassRequest({resvana.resvana_id, resvana.resvana_pincode}, *purchase_->card);
    const auto attempt = [this, request](const QString &id, const AnsweredChange &answered) {
        request->setObject(id, "change_id");
        return backend().send<RZJSONCreatedAttractionPass>(*request,
                                                           [=, this](const Answer &answer, const Error &error) {
                                                               // The answer and the error are captured by value, so
                                                               // they can still be handled after this callback has
                                                               // returned.
                                                               answered(error, [=, this] { didAnswer(answer, error); });
                                                           });
    };
    request_ = sendChange({.name = "attraction pass of reservation " + resvana.resvana_id}, attempt,
                          [this](const Error &error) { finish(nullptr, error); });
}

void RZAttractionNetworkService::didAnswer(const Answer &answer, const Error &error)
{
    // Without an answer, the purchase may still have gone through, so the reservation is asked. If
    // it now shows Bought, that counts as success. Otherwise the first error is reported, and an
    // error of the refresh itself is ignored.
    if (isUnanswered(error)) {
        return refreshPass([this, error](const Error &) {
            const bool isBought = attractionPassState(*purchase_->resvana) == AttractionPassState::Bought;
            finish(isBought ? attractionPassInfo(*purchase_->resvana) : nullptr, isBought ? Error() : error);
        });
    }
    if (error)
        return finish(nullptr, error);
    // A request without an error can still bring a refusal, whose message is passed on in the
    // error.
    if (!answer->isBought())
        return finish(nullptr, Error("AttractionPassError", 1, {{"message", answer->display_message}}));
    // Codes in the answer save a second download. The pass then has to be written to both the
    // caller's reservation and the store's record, or the two would differ.
    if (answer->data && !attractionPassCodes(*answer->data).empty()) {
        const QVariantMap pass = answer->data->asDictionary();
        purchase_->resvana->updateAttractionPass(pass);
        AggregateResvanaCloud::instance()->changeRecord(
            purchase_->resvana->resvana_id, [pass](QVariantMap &record) { record.insert("attractions_info", pass); });
        return finish(answer->data, {});
    }
    // The codes are only in the reservation.
    refreshPass(
        [this](const Error &error) { finish(error ? nullptr : attractionPassInfo(*purchase_->resvana), error); });
}

void RZAttractionNetworkService::finish(const std::shared_ptr<const RZJSONAttractionPassInfo> &pass, const Error &error)
{
    // Moved out and cleared before the completion runs, so that the completion can start another
    // purchase without being turned away. The loading token is let go first as well.
    Purchase purchase = std::move(*purchase_);
    purchase_.reset();
    purchase.loading = {};
    purchase.completion(pass, error);
}
