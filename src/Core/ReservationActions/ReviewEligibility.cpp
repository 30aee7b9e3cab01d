/*
 * Answers, from a reservation's state and from experiments, which feedback the user can give now.
 * Writing and viewing a review exclude each other, because they read reviewAlreadySubmitted in
 * opposite ways, and both need an invitation ID. The photo rule also asks the plugged-in
 * PhotoReviewStore, so its answer changes once photos of the stay are submitted.
 */
#include "Core/ReservationActions/ReviewEligibility.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/PluggedIn.h"

bool isDuringOrAfterStay(const RZCompletedResvana &resvana)
{
    return resvana.isCurrent() || resvana.isPast();
}

bool resvanaEligibleForWritingReview(const RZCompletedResvana &resvana)
{
    return !resvana.cancelled && !resvana.noShow && !resvana.reviewInvitationID.isEmpty()
        && !resvana.reviewAlreadySubmitted;
}

bool resvanaEligibleForViewingReview(const RZCompletedResvana &resvana)
{
    return !resvana.reviewInvitationID.isEmpty() && !resvana.resvana_id.isEmpty() && resvana.reviewAlreadySubmitted;
}

bool resvanaEligibleForCheckinReview(const RZCompletedResvana &resvana)
{
    return resvana.isCurrent() && !resvana.noShow;
}

bool resvanaEligibleForPhotoUpload(const RZCompletedResvana &resvana)
{
    const bool isInTime =
        resvana.isCurrent() || (resvana.isPast() && trackVariant("ugc_enable_photo_upload_after_stay") != 0);
    // A no-show blocks the upload on phones only. On a tablet the decision passes to the
    // experiment and the store.
    if (!isInTime || (!Device::isTablet() && resvana.noShow))
        return false;
    return trackVariant("in_stay_photo_review") > 0
        && !PluggedIn<PhotoReviewStore>::get().hasSubmittedPhotos(resvana.resvana_id);
}
