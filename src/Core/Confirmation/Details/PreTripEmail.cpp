#include "Core/Confirmation/Details/PreTripEmail.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Responses/RZJSONDictionary.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/ReservationChanges/RZKRequestPretripEmailRequestConfig.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

static constexpr std::string_view preTripEmailExperiment = "bbse_pretrip_email_request_pb_iphone";

bool canRequestPreTripEmail(const RZCompletedResvana &resvana)
{
    const auto &profile = RZUserProfileService::instance().userProfile();
    if (!profile || resvana.travelPurpose != TravelPurpose::Business)
        return false;
    const auto isOwnAddress = [&](const QString &address) {
        return profile->allEmails.contains(address, Qt::CaseInsensitive);
    };
    return (isOwnAddress(resvana.guest_email) || std::ranges::any_of(resvana.guestEmails(), isOwnAddress))
        && trackVariant(preTripEmailExperiment) != 0;
}

RequestHandle requestPreTripEmail(const RZCompletedResvana &resvana, std::function<void(const Error &)> completion)
{
    trackCustomGoal(1, preTripEmailExperiment);
    return backend().send<RZJSONDictionary>(
        RZKRequestPretripEmailRequestConfig(resvana.resvana_id),
        [completion = std::move(completion)](const auto &response, const Error &error) {
            const bool isRefused = !error && stringForKey(orEmpty(response).dictionary, "status") != u"success";
            completion(isRefused ? Error("PreTripEmail", 1) : error);
        });
}
