#include "Core/Confirmation/Contact/TravelPurposeUpdate.h"

#include "Core/Networking/Changes/SendChange.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"

void markTravelPurpose(const std::shared_ptr<RZCompletedResvana> &resvana, TravelPurpose purpose,
                       ResvanaUpdateCompletion completion)
{
    const auto finish = [resvana, purpose, completion = std::move(completion)](const Error &error) {
        if (!error) {
            resvana->updateTravelPurpose(purpose);
            AggregateResvanaCloud::instance()->changeRecord(resvana->resvana_id, [purpose](QVariantMap &record) {
                record["travel_purpose"] = travelPurposeToString(purpose);
            });
        }
        completion(error);
    };
    const auto answered = [=](TravelPurpose, const Error &error) {
        if (!isUnanswered(error))
            return finish(error);
        // It may have been marked all the same.
        AggregateResvanaCloud::instance()->refreshResvana(
            *resvana, [=](const std::shared_ptr<RZCompletedResvana> &refreshed, const Error &) {
                finish(refreshed && refreshed->travelPurpose == purpose ? Error() : error);
            });
    };
    updateTravelPurpose({resvana->resvana_id, resvana->resvana_pincode}, purpose, answered).detach();
}
