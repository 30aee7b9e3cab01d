#pragma once

#include "Core/PhotoReviews/Store/RZRPhotoReview.h"
#include "Platform/Pictures/UIImagePickerController.h"
#include "UI/PhotoReviews/Thumbnails/RZRPhotoThumbnailView.h"

// Lets the user take, choose and delete the photos of a stay, one in each thumbnail. Every change is saved at once.
class RZRPhotoThumbnailController : public Object, public UIImagePickerControllerDelegate
{
public:
    // `screen` presents the choices and the picker, and must outlive the controller.
    RZRPhotoThumbnailController(UIViewController &screen, std::shared_ptr<RZRPhotoReview> photoReview,
                                const RZRPhotoThumbnailViews &thumbnailViews);

    const std::shared_ptr<RZRPhotoReview> &photoReview() const { return photoReview_; }
    // After a photo was saved or deleted.
    std::function<void()> photosDidChange;
    // Runs the action at once or, if a photo is still being saved, after that. Drops it if saving fails.
    void whenSaved(std::function<void()> action);

private:
    void editThumbnailView(size_t index);
    void presentImagePickerController(UIImagePickerControllerSourceType source);
    void imagePickerControllerDidFinishPicking(UIImagePickerController &picker, const PickedImage &image) override;
    void savePhoto(const QImage &picture);
    void didSavePhoto(size_t index, const Error &error);
    void saveToAlbum(const QImage &picture, UIImagePickerController &picker);
    void deletePhoto();
    void updateThumbnailView(size_t index);
    void changed();

    UIViewController &screen_;
    const std::shared_ptr<RZRPhotoReview> photoReview_;
    const RZRPhotoThumbnailViews thumbnailViews_;
    size_t edited_ = 0;
    int photosBeingSaved_ = 0;
    std::function<void()> afterSaving_;
};
