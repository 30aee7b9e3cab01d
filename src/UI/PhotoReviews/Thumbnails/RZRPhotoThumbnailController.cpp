/*
 * Connects the thumbnails to a photo review. A tap offers the possible actions, the picker returns
 * a picture, the picture is stored under the tapped thumbnail's tag, and the thumbnail is redrawn
 * from the review. A thumbnail and its tag share an index, and edited_ holds that index from the
 * tap until the picture is saved or deleted. A save ends in a callback, so photosBeingSaved_
 * counts the open ones and whenSaved can hold an action back until none is left.
 */
#include "UI/PhotoReviews/Thumbnails/RZRPhotoThumbnailController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Photos/Saving/RZPhotoSaver.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/Photos/RUIImagePickerController.h"
#include "UI/Presentation/Alerts/ActionSheetButtons.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"

using Source = UIImagePickerControllerSourceType;

static constexpr auto albumExperiment = "ugc_save_review_photo_to_album";
static constexpr int thumbnailPixels = 400;

// In the thumbnails' order.
static constexpr std::array photoTags{"RZRPhotoReviewTagRoom", "RZRPhotoReviewTagBathroom", "RZRPhotoReviewTagLobby",
                                      "RZRPhotoReviewTagOutside"};

RZRPhotoThumbnailController::RZRPhotoThumbnailController(UIViewController &screen,
                                                         std::shared_ptr<RZRPhotoReview> photoReview,
                                                         const RZRPhotoThumbnailViews &thumbnailViews)
    : screen_(screen), photoReview_(std::move(photoReview)), thumbnailViews_(thumbnailViews)
{
    for (size_t index = 0; index < thumbnailViews_.size(); ++index) {
        thumbnailViews_[index]->onTap(guarded(this, [this, index] { editThumbnailView(index); }));
        updateThumbnailView(index);
    }
}

void RZRPhotoThumbnailController::editThumbnailView(size_t index)
{
    // A tap does nothing once the photo reports mayHaveArrived(), so such a photo can be neither
    // replaced nor deleted here.
    const auto photo = photoReview_->photoWithTag(photoTags[index]);
    if (photo && photo->mayHaveArrived())
        return;
    edited_ = index;
    std::vector<ActionSheetButton> actions;
    if (UIImagePickerController::isSourceTypeAvailable(Source::Camera)) {
        actions.push_back({translatedStringForTag("ios_take_photo"),
                           guarded(this, [this] { presentImagePickerController(Source::Camera); })});
    }
    actions.push_back({translatedStringForTag("ios_choose_photo"),
                       guarded(this, [this] { presentImagePickerController(Source::PhotoLibrary); })});
    if (photo)
        actions.push_back(
            {translatedStringForTag("ios_pb_rc_delete_photos"), guarded(this, [this] { deletePhoto(); })});
    // Without a camera and without a photo the library is the only choice, so it opens with no
    // sheet in between. The test has to come before Cancel is added, which would make the count 2.
    if (actions.size() == 1)
        return actions.front().action();

    actions.push_back({translatedStringForTag("ios_cancel_cta"), {}, ActionSheetButtonKind::Cancel});
    const auto sheet = std::make_shared<UIActionSheet>();
    addButtons(*sheet, actions, true);
    sheet->showFromRect(thumbnailViews_[index]->bounds(), *thumbnailViews_[index], true);
}

void RZRPhotoThumbnailController::presentImagePickerController(Source source)
{
    const auto picker = std::make_shared<RUIImagePickerController>(source);
    picker->setCropStep(PictureCropShape::Square);
    picker->setImagePickerDelegate(this);
    screen_.presentViewController(picker, true);
}

void RZRPhotoThumbnailController::imagePickerControllerDidFinishPicking(UIImagePickerController &picker,
                                                                        const PickedImage &image)
{
    const QImage &picture = image.editedImage.bitmap();
    savePhoto(picture);
    // A picture from the library is already stored on the device, so only one from the camera is
    // considered for the album.
    if (picker.sourceType() == Source::Camera) {
        trackStage(1, albumExperiment);
        // saveToAlbum closes the picker itself when it is done, hence the return before the
        // dismissal below.
        if (trackVariant(albumExperiment) != 0)
            return saveToAlbum(picture, picker);
    }
    picker.dismissViewController(true);
}

void RZRPhotoThumbnailController::savePhoto(const QImage &picture)
{
    // Raised before the call, so the count is right even if the callback runs before setImage
    // returns.
    ++photosBeingSaved_;
    // The index is copied because another thumbnail may be edited before the save ends. An error
    // is shown even if the controller is gone by then; the rest needs the controller and is
    // skipped.
    photoReview_->setImage(picture, photoTags[edited_],
                           [self = Weak<RZRPhotoThumbnailController>(this), index = edited_](const Error &error) {
                               if (error)
                                   showError(error);
                               if (self)
                                   self->didSavePhoto(index, error);
                           });
}

void RZRPhotoThumbnailController::didSavePhoto(size_t index, const Error &error)
{
    --photosBeingSaved_;
    updateThumbnailView(index);
    changed();
    // One failure drops the waiting action even while other saves are open: if the first of two
    // fails and the second succeeds, the count reaches 0 with nothing to run.
    if (error)
        afterSaving_ = nullptr;
    if (photosBeingSaved_ > 0)
        return;
    // The action is taken out of the member before it runs, so it can call whenSaved again without
    // its new action being overwritten.
    if (const auto action = std::exchange(afterSaving_, nullptr))
        action();
}

// Only one action is kept: a second call during a save replaces the first.
void RZRPhotoThumbnailController::whenSaved(std::function<void()> action)
{
    if (photosBeingSaved_ > 0)
        afterSaving_ = std::move(action);
    else
        action();
}

void RZRPhotoThumbnailController::saveToAlbum(const QImage &picture, UIImagePickerController &picker)
{
    const auto close = guarded(&picker, [&picker] { picker.dismissViewController(true); });
    // Shared because the callback below captures by copy, and its copies must all refer to the
    // same loading sheet.
    const auto sheet = std::make_shared<LoadingToken>(
        ApplicationServices::shared().showLoading(translatedStringForTag("saving"), close));
    // Captures nothing of the controller, so the sheet and the picker are closed even if the
    // controller is gone when the album has answered.
    RZPhotoSaver::saveImage(picture, [=](const Error &error) {
        if (!error)
            sheet->setMessage(translatedStringForTag("done"));
        sheet->hide();
        close();
        // Reported after the sheet and the picker have been told to close, which happens on
        // success and failure alike.
        if (error) {
            EventLog::skrell("ios_photo_saver_error", error);
            showError(error);
        }
    });
}

// Looks the photo up again by tag, as the one seen at the tap may have changed while the sheet was
// open. After an error the thumbnail is still redrawn, so it shows what the review really holds.
void RZRPhotoThumbnailController::deletePhoto()
{
    if (const Error error = photoReview_->removePhoto(photoReview_->photoWithTag(photoTags[edited_])))
        showError(error);
    updateThumbnailView(edited_);
    changed();
}

void RZRPhotoThumbnailController::updateThumbnailView(size_t index)
{
    const auto photo = photoReview_->photoWithTag(photoTags[index]);
    if (!photo)
        return thumbnailViews_[index]->setImage({});
    photo->loadImage(thumbnailPixels, guarded(this, [this, index, photo](const QImage &image) {
                         // The photo may have been replaced or deleted while its image was
                         // loading; without this test the old picture would cover the new state.
                         if (photoReview_->photoWithTag(photoTags[index]) == photo)
                             thumbnailViews_[index]->setImage(image);
                     }));
}

void RZRPhotoThumbnailController::changed()
{
    // Calling an empty std::function throws, so the test lets the owner leave the callback unset.
    if (photosDidChange)
        photosDidChange();
}
