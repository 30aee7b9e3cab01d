/*
 * Opens the review that belongs to a reservation, identified by the reservation's id and that of
 * its review invitation.
 */
#include "UI/ReservationActions/Kinds/Reviews/RZResvanaActionViewReview.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/ReservationActions/ReviewEligibility.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"

RZResvanaActionViewReview::RZResvanaActionViewReview(std::shared_ptr<RZCompletedResvana> resvana,
                                                     Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("past_resvana_view_review");
}

// The factory asks this before it makes the action. The handler doesn't ask again, unlike the one
// for writing a review.
bool RZResvanaActionViewReview::isOfferedFor(const RZCompletedResvana &resvana)
{
    return resvanaEligibleForViewingReview(resvana);
}

void RZResvanaActionViewReview::handle()
{
    openRoute(UserReviewRoute{resvana()->resvana_id, resvana()->reviewInvitationID});
}
