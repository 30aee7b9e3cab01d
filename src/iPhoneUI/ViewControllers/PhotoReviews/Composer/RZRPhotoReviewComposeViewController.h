#pragma once

#include "iPhoneUI/ViewControllers/PhotoReviews/Camera/PhotoReviewCameraViewController.h"

class RZCompletedResvana;

// Photographs a property during the stay. It welcomes the guest, and thanks them when the photos are on their way.
class RZRPhotoReviewComposeViewController : public PhotoReviewCameraViewController
{
public:
    explicit RZRPhotoReviewComposeViewController(std::shared_ptr<const RZCompletedResvana> completedResvana);

    // False after the cancel button. The screen doesn't close itself.
    std::function<void(bool isFinished)> didComplete;

    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;

private:
    void confirmPhotos() override;
    void cancel() override { complete(false); }
    bool startsCameraOnAppearing() const override;
    bool canConfirmPhotos() const override;
    void willAddPhoto(size_t photoType) override;

    std::shared_ptr<RZRPopupView> makeWelcomePopupView();
    void askForCamera();
    void openPrivacyPolicy();
    void complete(bool isFinished);

    const std::shared_ptr<const RZCompletedResvana> completedResvana_;
    bool welcomePopupPresented_ = false;
};
