/*
 * Opens a screen from which the guest can rate the check-in, add photos or write a review. Whether
 * the action is enabled is settled when it is made, but what the screen allows is worked out at
 * the tap. A disabled action can explain itself.
 */
#include "UI/ReservationActions/Kinds/Reviews/RZResvanaActionOpenReviewLaunchpad.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/ReservationActions/ReviewEligibility.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Foundation/Device.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

RZResvanaActionOpenReviewLaunchpad::RZResvanaActionOpenReviewLaunchpad(std::shared_ptr<RZCompletedResvana> resvana,
                                                                       Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = Device::isTablet() ? translatedStringForTag("in_stay_ratings_rate_header")
                               : translatedStringForTag("ios_reviews_button_review_stay");
    iconString = IconGlyph::check;
    iconColor = resvanaRedColor02();
    enabled = isDuringOrAfterStay(*this->resvana());
}

void RZResvanaActionOpenReviewLaunchpad::handle()
{
    trackEventWithName("Open reivew lanuchpad"); // the reports use this spelling
    // The three checks are independent, so the launchpad may open with some or all of them false.
    openRoute(ReviewLaunchpadRoute{.resvana = resvana(),
                                   .canRateCheckIn = resvanaEligibleForCheckinReview(*resvana()),
                                   .canAddPhotos = resvanaEligibleForPhotoUpload(*resvana()),
                                   .canWriteReview = resvanaEligibleForWritingReview(*resvana())});
}

// executeHandlerBlock doesn't lead here for a disabled action; the list has to call this itself.
void RZResvanaActionOpenReviewLaunchpad::executeDisabledHandler()
{
    trackEventWithName("Review_disabled");
    showMessage(translatedStringForTag("reviews_ios_review_after_stay"));
}
