#pragma once

#include "Core/PhotoReviews/Composer/RZPhotoReview.h"
#include "Platform/Pictures/UIImagePickerController.h"
#include "iPhoneUI/ViewControllers/PhotoReviews/Camera/RZRPhotoReviewComposeView.h"
#include "iPhoneUI/ViewControllers/PhotoReviews/Camera/RZStillCameraController.h"

// Takes or picks the photos of a stay, one of each type. Each is saved at once. Subclasses add what happens to them.
class PhotoReviewCameraViewController : public UIViewController, public UIImagePickerControllerDelegate
{
public:
    void loadView() override;
    void viewWillAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

protected:
    // The right bar button confirms the photos. It is disabled while there are none, and while one is being saved.
    PhotoReviewCameraViewController(const QString &resvanaId, const QString &confirmTitle);

    const QString &resvanaID() const { return resvanaID_; }
    virtual void confirmPhotos() = 0;
    virtual void cancel() = 0;
    virtual bool startsCameraOnAppearing() const { return true; }
    virtual bool canConfirmPhotos() const;
    virtual void willAddPhoto(size_t /*photoType*/) {}

    const std::shared_ptr<RZRPhotoReviewComposeView> &photoReviewComposeView() const { return composeView_; }
    void startCamera();
    void selectPhotoType(size_t photoType);
    void updateConfirmButton();

private:
    void capturePicture();
    void presentImagePickerController();
    void imagePickerControllerDidFinishPicking(UIImagePickerController &picker, const PickedImage &image) override;
    static void reportFailedCapture();

    void setIsSaving(bool isSaving, size_t photoType);
    void savePhoto(const RZStillCameraController::Photo &photo, size_t photoType);
    // A null thumbnail after a failure.
    void didSavePhoto(const QImage &thumbnail, size_t photoType);
    void deletePhoto(size_t photoType);
    // Then it can't be deleted or replaced any more.
    bool isSent(size_t photoType) const;
    void showThumbnail(size_t photoType);
    void selectNextFreePhotoType(bool animated);

    const QString resvanaID_;
    RZPhotoReview photoReview_;
    const std::shared_ptr<RZStillCameraController> stillCameraController_ = std::make_shared<RZStillCameraController>();
    std::shared_ptr<RZRPhotoReviewComposeView> composeView_;
    std::set<size_t> typesInWork_;
};
