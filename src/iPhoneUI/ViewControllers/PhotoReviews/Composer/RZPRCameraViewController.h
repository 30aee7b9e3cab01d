#pragma once

#include "iPhoneUI/ViewControllers/PhotoReviews/Camera/PhotoReviewCameraViewController.h"

// Photographs a property after a notification has asked for it. The next screen shows the photos and uploads them.
class RZPRCameraViewController : public PhotoReviewCameraViewController
{
public:
    explicit RZPRCameraViewController(const QString &resvanaId);

private:
    void confirmPhotos() override;
    void cancel() override { dismissViewController(true); }
};
