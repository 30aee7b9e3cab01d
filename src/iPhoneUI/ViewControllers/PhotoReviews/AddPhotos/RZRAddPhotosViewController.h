#pragma once

#include "Platform/Views/UIViewController.h"

class RZCompletedResvana;
class RZRAddPhotosView;
class RZRPhotoThumbnailController;

// Adds photos to a stay and submits them. Once submitted, they can only be looked at.
class RZRAddPhotosViewController : public UIViewController
{
public:
    explicit RZRAddPhotosViewController(const RZCompletedResvana &resvana);
    ~RZRAddPhotosViewController() override;

    // True if photos were submitted, false after the cancel button. The screen doesn't close itself.
    std::function<void(bool isSubmitted)> didComplete;

    void loadView() override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    void updateSubmitButtonView(bool animated);
    void submitPhotos();
    void openTermsAndConditions();
    void complete(bool isSubmitted);

    const QString resvanaID_;
    const bool photoUploadFixEnabled_;
    std::shared_ptr<RZRAddPhotosView> addPhotosView_;
    std::shared_ptr<RZRPhotoThumbnailController> photoThumbnailController_;
};
