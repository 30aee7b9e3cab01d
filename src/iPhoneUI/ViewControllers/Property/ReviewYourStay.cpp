/*
 * Searches the user's reviews for an invitation to review the given property, and tells the page
 * through a callback when one is found or when the form reports back. Each load starts from an
 * empty state.
 */
#include "iPhoneUI/ViewControllers/Property/ReviewYourStay.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"

void ReviewYourStay::load(const Hotel &hotel)
{
    // Cleared before the check for a signed-in user, so that nothing of the previous property
    // remains when the method returns early.
    invitation_.reset();
    isReviewed_ = false;
    request_.cancel();
    if (!RZUserProfileService::instance().isAuthenticated())
        return;
    const auto isInvitation = [id = QString::number(hotel.hotel_id)](const RZRUserReview &review) {
        return review.hotelID == id && review.status == RZRUserReviewStatus::Invitation;
    };
    request_ = RZRUserReviewManager::fetchReviews([=, this](const std::vector<RZRUserReview> &reviews, const Error &) {
        const auto invitation = std::ranges::find_if(reviews, isInvitation);
        // The reservation must also be stored on the device's side of AggregateResvanaCloud.
        // Otherwise the page hears nothing, as after a fetch without reviews.
        if (invitation == reviews.end()
            || !AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(invitation->resvanaID))
            return;
        invitation_ = *invitation;
        didChange_();
    });
}

void ReviewYourStay::openReviewForm()
{
    // Call this only when hasInvitation() is true, because the invitation is read without a check.
    open(page_, ReviewComposeRoute{invitation_->resvanaID, invitation_->invitationID, guarded(&page_, [this] {
                                       reviewed();
                                   })});
}

void ReviewYourStay::reviewed()
{
    // The invitation stays set, so hasInvitation() and isReviewed() are both true from here on.
    isReviewed_ = true;
    didChange_();
}
