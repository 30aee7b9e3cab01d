/*
 * Fills the photo slots of a stay, one slot per photo type, from the camera or the photo library.
 * Both sources lead through setIsSaving and savePhoto to didSavePhoto, which shows the thumbnail
 * and moves on to a free slot. A slot number is at once the photo type and the index of the
 * thumbnail in composeView_. photoReview_ is a copy of the stored review and is reloaded after a
 * save or a deletion, while typesInWork_ holds the slots whose picture is still on its way; the
 * confirm button depends on both.
 */
#include "iPhoneUI/ViewControllers/PhotoReviews/Camera/PhotoReviewCameraViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/PhotoReviews/Composer/PhotoTypes.h"
#include "Core/PhotoReviews/Composer/RZPhotoReviewsManager.h"
#include "Core/PhotoReviews/Store/PhotoFiles.h"
#include "Core/PhotoReviews/Store/RZRCoreDataController.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/UIApplication.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Photos/RUIImagePickerController.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

#include <QFile>

// The review is loaded here, before the view exists, because loadView needs it to tell filled
// slots from free ones.
PhotoReviewCameraViewController::PhotoReviewCameraViewController(const QString &resvanaId, const QString &confirmTitle)
    : resvanaID_(resvanaId), photoReview_(RZPhotoReviewsManager::loadReviewForResvana(resvanaId))
{
    showTranslation(*this, "photo_upload_title");
    UINavigationItem &bar = navigationItem(*this);
    // cancel and confirmPhotos are pure virtual in this class. The buttons call them on a tap,
    // when the subclass is complete, and not during construction.
    bar.setLeftBarButtonItem(barButton("cancel", [this] { cancel(); }, UIBarButtonItemStyle::Done));
    bar.setRightBarButtonItem(
        std::make_shared<UIBarButtonItem>(confirmTitle, UIBarButtonItemStyle::Done, [this] { confirmPhotos(); }));
    ignoreHastyTaps(*bar.rightBarButtonItem()->view());
    setEdgesForExtendedLayout({});
}

void PhotoReviewCameraViewController::loadView()
{
    composeView_ = std::make_shared<RZRPhotoReviewComposeView>(stillCameraController_->previewLayer());
    composeView_->cameraButtonTapped = [this] { capturePicture(); };
    composeView_->photoLibraryButtonTapped = [this] { presentImagePickerController(); };
    composeView_->thumbnailViewTapped = [this](size_t photoType) { selectPhotoType(photoType); };
    // Asked again at the tap, because a photo can be sent after its delete button was shown.
    composeView_->deleteViewTapped = [this](size_t photoType) {
        if (!isSent(photoType))
            deletePhoto(photoType);
    };
    for (size_t photoType = 0; photoType < photoTypes.size(); ++photoType)
        showThumbnail(photoType);
    // photoReview_ already tells which slots are taken, so this needn't wait for the thumbnails to
    // load.
    selectNextFreePhotoType(false);
    updateConfirmButton();
    setView(composeView_);
}

void PhotoReviewCameraViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // Asked at each appearance, so the label is right again if the camera became available or
    // unavailable while the screen was hidden.
    composeView_->setShowsPhotoCapabilityUnavailableLabel(!RZStillCameraController::isCameraAvailable());
    if (startsCameraOnAppearing())
        startCamera();
}

void PhotoReviewCameraViewController::viewDidDisappear(bool animated)
{
    UIViewController::viewDidDisappear(animated);
    // The counterpart of startCamera. On the next appearance viewWillAppear starts the camera
    // again, unless a subclass has turned that off.
    stillCameraController_->teardown();
}

void PhotoReviewCameraViewController::startCamera()
{
    stillCameraController_->start();
}

// Taking and picking

void PhotoReviewCameraViewController::capturePicture()
{
    if (!RZStillCameraController::isCameraAvailable()) {
        return showMessage(translatedStringForTag("photo_upload_camera_unavailable_msg"),
                           translatedStringForTag("photo_upload_camera_unavailable_title"),
                           translatedStringForTag("OK"), {translatedStringForTag("photo_upload_settings")},
                           [](int button) {
                               // Index 1 is the extra button, which opens the settings of the app.
                               // After any other button nothing happens.
                               if (button == 1)
                                   UIApplication::shared().openURL(QUrl(UIApplicationOpenSettingsURLString));
                           });
    }
    // The slot is fixed at the moment of the tap and travels with the callback. The user may
    // select another one before the picture arrives, and it must still be saved where it was meant
    // to go.
    const size_t photoType = composeView_->selectedThumbnailIndex();
    if (typesInWork_.contains(photoType) || isSent(photoType))
        return;
    willAddPhoto(photoType);
    // Marked before the asynchronous call, so a second tap in the meantime finds the slot in
    // typesInWork_ and is ignored.
    setIsSaving(true, photoType);
    const auto captured = [this, photoType](const RZStillCameraController::Photo &photo, const Error &error) {
        if (!error)
            return savePhoto(photo, photoType);
        // Nothing was saved, so the slot only stops being busy and keeps the photo it had, if any.
        setIsSaving(false, photoType);
        if (isVisible()) // leaving the screen stops the camera
            reportFailedCapture();
    };
    stillCameraController_->capturePictureAsync(guarded(this, captured));
}

void PhotoReviewCameraViewController::reportFailedCapture()
{
    const UIApplication &application = UIApplication::shared();
    showMessage(application.systemText("Please try again"), application.systemText("Cannot take the photo"));
}

void PhotoReviewCameraViewController::presentImagePickerController()
{
    // A new picture would replace the one in the selected slot, and a sent photo can't be
    // replaced.
    if (isSent(composeView_->selectedThumbnailIndex()))
        return;
    RZCrashlyticsWrapper::setSelector("presentImagePickerController", *this);
    const auto picker = std::make_shared<RUIImagePickerController>();
    picker->setImagePickerDelegate(this);
    presentViewController(picker, true);
}

void PhotoReviewCameraViewController::imagePickerControllerDidFinishPicking(UIImagePickerController &picker,
                                                                            const PickedImage &image)
{
    picker.dismissViewController(true);
    // The slot is the one selected when the picker finishes. From here a picked image takes the
    // same way as a captured one: the slot is marked, and the processed photo goes to savePhoto.
    const size_t photoType = composeView_->selectedThumbnailIndex();
    willAddPhoto(photoType);
    setIsSaving(true, photoType);
    stillCameraController_->processImage(
        image.originalImage.bitmap(),
        guarded(this, [this, photoType](const RZStillCameraController::Photo &photo, const Error &) {
            savePhoto(photo, photoType);
        }));
}

// The photos

bool PhotoReviewCameraViewController::canConfirmPhotos() const
{
    // With one photo saved and another still in work the answer is false; it becomes true once the
    // second has ended, even if that one failed.
    return !photoReview_.photos.empty() && typesInWork_.empty();
}

void PhotoReviewCameraViewController::updateConfirmButton()
{
    navigationItem(*this).rightBarButtonItem()->setEnabled(canConfirmPhotos());
}

// Keeps the set, the activity indicator and the confirm button in step, so typesInWork_ should be
// changed only through this method. Calls don't nest: one false ends the work on a slot, however
// often true was passed.
void PhotoReviewCameraViewController::setIsSaving(bool isSaving, size_t photoType)
{
    if (isSaving)
        typesInWork_.insert(photoType);
    else
        typesInWork_.erase(photoType);
    composeView_->thumbnailViewAtIndex(photoType).setShowsActivityIndicator(isSaving);
    updateConfirmButton();
}

void PhotoReviewCameraViewController::savePhoto(const RZStillCameraController::Photo &photo, size_t photoType)
{
    // The weak pointer lets an error be shown even if the screen is gone by then, while the slot
    // is updated only if it still exists. The thumbnail is captured by value because the reference
    // to the photo needn't outlive this call.
    const auto saved = [self = Weak<PhotoReviewCameraViewController>(this), photoType,
                        thumbnail = photo.thumbnail](const Error &error) {
        if (error)
            showError(error);
        if (self)
            self->didSavePhoto(error ? QImage() : thumbnail, photoType);
    };
    RZPhotoReviewsManager::savePhoto(resvanaID_, photoType, photo.image, photo.thumbnail, saved);
}

void PhotoReviewCameraViewController::didSavePhoto(const QImage &thumbnail, size_t photoType)
{
    // Reloaded before setIsSaving, which updates the confirm button. After the first photo the old
    // copy would still be empty, and the button would stay disabled.
    photoReview_ = RZPhotoReviewsManager::loadReviewForResvana(resvanaID_);
    setIsSaving(false, photoType);
    // After a failure the thumbnail and the selection stay as they were.
    if (thumbnail.isNull())
        return;
    composeView_->thumbnailViewAtIndex(photoType).setImage(thumbnail, true);
    composeView_->setShowsDeleteView(true, photoType, true);
    // If the user has selected another slot during the save, that choice is kept.
    if (photoType == composeView_->selectedThumbnailIndex())
        selectNextFreePhotoType(true);
}

void PhotoReviewCameraViewController::deletePhoto(size_t photoType)
{
    // A picture on its way would still be saved into this slot after the deletion.
    if (typesInWork_.contains(photoType))
        return;
    // First the store, then the copy, then the views: a copy loaded too early would still list the
    // photo, and the confirm button would count it. The emptied slot is selected at the end, so
    // the next picture goes there.
    RZPhotoReviewsManager::deletePhoto(resvanaID_, photoType);
    photoReview_ = RZPhotoReviewsManager::loadReviewForResvana(resvanaID_);
    composeView_->thumbnailViewAtIndex(photoType).setImage({}, true);
    composeView_->setShowsDeleteView(false, photoType, true);
    selectPhotoType(photoType);
    updateConfirmButton();
}

bool PhotoReviewCameraViewController::isSent(size_t photoType) const
{
    // Looks up the photo of the slot in the review, then its stored copy by ID. An empty slot or a
    // photo without such a copy counts as not sent.
    const auto photo = photoReview_.photoWithType(photoType);
    const auto copy = photo ? RZRCoreDataController::sharedController().photoWithIdentifier(photo->ID) : nullptr;
    return copy && copy->mayHaveArrived();
}

// Deletes a photo whose files are missing or damaged.
void PhotoReviewCameraViewController::showThumbnail(size_t photoType)
{
    const auto photo = photoReview_.photoWithType(photoType);
    if (!photo)
        return;
    composeView_->setShowsDeleteView(!isSent(photoType), photoType, false);
    PhotoFiles::load(photo->thumbnailPath(), PhotoFiles::anySide,
                     guarded(this, [this, photoType, ID = photo->ID](const QImage &thumbnail) {
                         // The slot may have been emptied or filled anew while the file was
                         // loading. Comparing the ID keeps the old thumbnail from appearing on the
                         // new photo, and keeps a new photo from being deleted because the old one
                         // was damaged.
                         const auto current = photoReview_.photoWithType(photoType);
                         if (!current || current->ID != ID)
                             return;
                         // A submitted photo can still have the copy that is sent.
                         const bool isLost = !current->isSubmitted && !QFile::exists(current->photoPath());
                         // A null thumbnail condemns any photo, a missing photo file only one that
                         // isn't submitted.
                         if (thumbnail.isNull() || isLost)
                             deletePhoto(photoType);
                         else
                             composeView_->thumbnailViewAtIndex(photoType).setImage(thumbnail, false);
                     }));
}

void PhotoReviewCameraViewController::selectPhotoType(size_t photoType)
{
    composeView_->selectThumbnailAtIndex(photoType, true);
}

void PhotoReviewCameraViewController::selectNextFreePhotoType(bool animated)
{
    const size_t selected = composeView_->selectedThumbnailIndex();
    // Starts with the selected slot itself and wraps around at the end. With four types, slot 2
    // selected and slots 2 and 3 filled, it tries 2, 3 and 0, and takes 0 if that is free. If no
    // slot is free, the selection doesn't change.
    for (size_t step = 0; step < photoTypes.size(); ++step) {
        const size_t candidate = (selected + step) % photoTypes.size();
        if (!photoReview_.photoWithType(candidate) && !typesInWork_.contains(candidate))
            return composeView_->selectThumbnailAtIndex(candidate, animated);
    }
}
