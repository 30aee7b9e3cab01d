/*
 * Supplies the texts of the summary shown before the upload. Its button submits the review and
 * then pushes the closing screen for the same stay.
 */
#include "iPhoneUI/ViewControllers/PhotoReviews/Summary/RZPRConfirmUploadViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/PhotoReviews/Composer/RZPhotoReviewsManager.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "UI/Presentation/NavigationSteps.h"
#include "iPhoneUI/ViewControllers/PhotoReviews/Summary/RZPRDoneViewController.h"

RZPRConfirmUploadViewController::RZPRConfirmUploadViewController(const QString &resvanaId)
    : RZPRSummaryViewController(resvanaId,
                                {.title = translatedStringForTag("photo_upload_looks_good"),
                                 .description = translatedStringForTag("photo_upload_confirmation_preconfirm_text"),
                                 .doneButton = translatedStringForTag("photo_upload_confirmation_done")})
{
}

void RZPRConfirmUploadViewController::done()
{
    // Asked before the upload, so that a tap that can't lead to the next screen doesn't submit the
    // photos either. Without this order, a second tap during the transition could submit them
    // twice.
    if (!canPushViewController(*this))
        return;
    RZPhotoReviewsManager::uploadReview(resvanaID());
    RZCrashlyticsWrapper::setSelector("done", *this);
    safePushViewController(*this, std::make_shared<RZPRDoneViewController>(resvanaID()), true);
}
