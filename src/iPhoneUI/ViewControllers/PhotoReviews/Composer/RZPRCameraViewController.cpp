/*
 * Leads from the camera to the confirmation screen and back. Both screens work on the review with
 * the same stay id, so no photos are passed between them.
 */
#include "iPhoneUI/ViewControllers/PhotoReviews/Composer/RZPRCameraViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "UI/Presentation/NavigationSteps.h"
#include "iPhoneUI/ViewControllers/PhotoReviews/Summary/RZPRConfirmUploadViewController.h"

RZPRCameraViewController::RZPRCameraViewController(const QString &resvanaId)
    : PhotoReviewCameraViewController(resvanaId, translatedStringForTag("photo_upload_menu_upload"))
{
}

void RZPRCameraViewController::confirmPhotos()
{
    const auto confirmation = std::make_shared<RZPRConfirmUploadViewController>(resvanaID());
    // Has to be set before the confirmation loads its view, as the thumbnails copy the callback
    // then and ignore taps without one.
    confirmation->didCancelToTakePicture = guarded(this, [this](size_t photoType) {
        navigationController(*this)->popViewController(true);
        selectPhotoType(photoType);
    });
    RZCrashlyticsWrapper::setSelector("confirmPhotos", *this);
    safePushViewController(*this, confirmation, true);
}
