#include "Core/Confirmation/Contact/TravelPurposeUpdate.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"

void markTravelPurpose(const std::shared_ptr<RZCompletedResvana> &resvana, TravelPurpose purpose,
                       ResvanaUpdateCompletion completion)
{
    const auto finish = [resvana, purpose, completion = std::move(completion)](TravelPurpose, const Error &error) {
        if (!error)
            resvana->updateTravelPurpose(purpose);
        completion(error);
    };
    updateTravelPurpose({resvana->resvana_id, resvana->resvana_pincode}, purpose, finish).detach();
}
