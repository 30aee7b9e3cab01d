/*
 * Decides whether to offer the mail before a trip: the trip must be for business, and the
 * reservation's address or that of a guest must be among the profile's own, whatever its case.
 */
#include "Core/Confirmation/Details/PreTripEmail.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

bool canRequestPreTripEmail(const RZCompletedResvana &resvana)
{
    const auto &profile = RZUserProfileService::instance().userProfile();
    if (!profile || resvana.travelPurpose != TravelPurpose::Business)
        return false;
    const auto isOwnAddress = [&](const QString &address) {
        return profile->allEmails.contains(address, Qt::CaseInsensitive);
    };
    // The variant comes last, so only those who qualify reach the experiment.
    return (isOwnAddress(resvana.guest_email) || std::ranges::any_of(resvana.guestEmails(), isOwnAddress))
        && trackVariant("bbse_pretrip_email_request_pb_iphone") != 0;
}
