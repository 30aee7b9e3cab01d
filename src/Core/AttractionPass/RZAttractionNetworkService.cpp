#include "Core/AttractionPass/RZAttractionNetworkService.h"

#include "Core/AttractionPass/AttractionPassState.h"
#include "Core/DataModel/Responses/Attractions/RZJSONCreatedAttractionPass.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/ReservationCalls/StayRequests.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Stores/Reservations/ResvanaCloudError.h"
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
    purchase_ = Purchase{resvana, card, std::move(completion),
                         ApplicationServices::shared().showLoadingWithoutCancel(translatedStringForTag("loading"))};
    refreshPass([this](const Error &error) {
        if (error && !error.is(ResvanaCloudErrorDomain, ResvanaNotFound))
            finish(nullptr, error);
        else if (attractionPassState(*purchase_->resvana) == AttractionPassState::Bought)
            finish(attractionPassInfo(*purchase_->resvana), {});
        else
            buy();
    });
    return true;
}

// The store replaces the reservation when it downloads it again.
void RZAttractionNetworkService::refreshPass(std::function<void(const Error &)> next)
{
    AggregateResvanaCloud::instance()->refreshResvana(
        *purchase_->resvana, [this, next](const std::shared_ptr<RZCompletedResvana> &refreshed, const Error &error) {
            if (refreshed)
                purchase_->resvana->updateAttractionPass(refreshed->attractionPass);
            next(error);
        });
}

void RZAttractionNetworkService::buy()
{
    const RZCompletedResvana &resvana = *purchase_->resvana;
    request_ = backend().send<RZJSONCreatedAttractionPass>(
        *attractionPassRequest({resvana.resvana_id, resvana.resvana_pincode}, *purchase_->card),
        [this](const std::shared_ptr<const RZJSONCreatedAttractionPass> &answer, const Error &error) {
            if (error)
                return finish(nullptr, error);
            if (!answer->isBought())
                return finish(nullptr, Error("AttractionPassError", 1, {{"message", answer->display_message}}));
            if (answer->data && !attractionPassCodes(*answer->data).empty()) {
                const QVariantMap pass = answer->data->asDictionary();
                purchase_->resvana->updateAttractionPass(pass);
                AggregateResvanaCloud::instance()->storeAttractionPass(purchase_->resvana->resvana_id, pass);
                return finish(answer->data, {});
            }
            // The codes are only in the reservation.
            refreshPass([this](const Error &error) {
                finish(error ? nullptr : attractionPassInfo(*purchase_->resvana), error);
            });
        });
}

void RZAttractionNetworkService::finish(const std::shared_ptr<const RZJSONAttractionPassInfo> &pass, const Error &error)
{
    Purchase purchase = std::move(*purchase_);
    purchase_.reset();
    purchase.loading = {};
    purchase.completion(pass, error);
}
