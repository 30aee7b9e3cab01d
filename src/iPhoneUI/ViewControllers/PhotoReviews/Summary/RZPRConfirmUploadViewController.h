#pragma once

#include "iPhoneUI/ViewControllers/PhotoReviews/Summary/RZPRSummaryViewController.h"

// Shows the photos before they are uploaded. A tapped one can be taken again.
class RZPRConfirmUploadViewController : public RZPRSummaryViewController
{
public:
    explicit RZPRConfirmUploadViewController(const QString &resvanaId);

    std::function<void(size_t photoType)> didCancelToTakePicture;

private:
    void done() override;
    bool showsMissingPhotos() const override { return true; }
    std::function<void(size_t)> photoTapped() override { return didCancelToTakePicture; }
};
