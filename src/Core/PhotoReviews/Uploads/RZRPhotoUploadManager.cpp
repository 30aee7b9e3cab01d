/*
 * Sends the photos of submitted reviews and records the attempts in the photo store.
 * submitPhotoReview() marks and saves the photos, uploadPhoto() passes those still due to
 * startUpload(), and the uploader calls willTakeStep() to open a record and didTakeStep() to close
 * it. The records carry the state between runs: resumePendingPhotos() first settles those left
 * running, then offers the stored photos again.
 */
#include "Core/PhotoReviews/Uploads/RZRPhotoUploadManager.h"

#include "Core/Networking/BackgroundSessions/RZBackgroundURLSessionManager.h"
#include "Core/PhotoReviews/Composer/PhotoReviewTracking.h"
#include "Core/PhotoReviews/Composer/RZPRUploadHandler.h"
#include "Core/PhotoReviews/Composer/RZPhotoReviewsManager.h"
#include "Core/PhotoReviews/Store/PhotoFiles.h"
#include "Core/PhotoReviews/Store/RZRCoreDataController.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Pictures/PictureFiles.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/ImageEncoding.h"

using State = RZRBackgroundTask::State;

static RZRCoreDataController &photoStore()
{
    return RZRCoreDataController::sharedController();
}

static void save()
{
    logIfFailed("Saving the state of a photo upload", photoStore().managedObjectContext()->save());
}

std::shared_ptr<RZRPhotoUploadManager> RZRPhotoUploadManager::instance()
{
    return RZBackgroundURLSessionManager::shared()->handlerInstanceByClass<RZRPhotoUploadManager>();
}

Error RZRPhotoUploadManager::submitPhotoReview(RZRPhotoReview &review)
{
    auto photos = review.photos();
    // Photos submitted earlier are left alone. If nothing is new, the review isn't marked or
    // saved.
    std::erase_if(photos, [](const auto &photo) { return photo->submitted(); });
    if (photos.empty())
        return {};
    const bool wasSubmitted = review.submitted();
    const auto mark = [&](bool reviewIsSubmitted, bool photosAreSubmitted) {
        review.submitted = reviewIsSubmitted;
        for (const auto &photo : photos)
            photo->submitted = photosAreSubmitted;
    };
    for (const auto &photo : photos)
        photo->userID = RequestIdentity::current().userID;
    mark(true, true);
    if (const Error error = photoStore().managedObjectContext()->save()) {
        // The userID of the photos stays set, which has no effect: unsubmitted photos aren't
        // uploaded, and the next submission sets it again.
        mark(wasSubmitted, false);
        return error;
    }
    for (const auto &photo : photos)
        uploadPhoto(photo);
    return {};
}

void RZRPhotoUploadManager::uploadPhoto(const std::shared_ptr<RZRPhoto> &photo)
{
    constexpr int mostRefusals = 3;
    const auto review = photo ? photo->review() : nullptr;
    // A photo that is already on its way passes this test and is held back in startUpload().
    if (!review || !photo->submitted() || photo->uploaded() || photo->refusals() >= mostRefusals)
        return;
    if (review->resvanaID().isEmpty()) // it can't be decrypted yet
        return;
    // The "bn" entry makes startUpload() look up the reservation and add its PIN.
    startUpload(photo->identifier(), photo->userID(),
                {{"for", "mobile_review_photo"}, {"bn", review->resvanaID()}, {"tag", photo->tag()}},
                [path = photo->imagePath()] {
                    // This runs off the main thread, so it captures the path and not the photo,
                    // which belongs to the main thread's context.
                    return jpegData(readPictureFile(path, PhotoFiles::anySide).image, PhotoFiles::uploadQuality);
                });
}

void RZRPhotoUploadManager::resumePendingPhotos()
{
    photoStore().open(guarded(this, [this](const Error &error) {
        if (error)
            return;
        // Transfers that ended with an earlier run without reporting it.
        for (const auto &task : photoStore().backgroundTasksWithStartDateBeforeDate(Calendar::now(), State::Running)) {
            // A session that outlived the restart is already in uploads_, so its record stays
            // running. The others become failures and count in endAttempt().
            if (const auto photo = task->photo(); !photo || !isUploading(photo->identifier()))
                task->state = State::Failed;
        }
        save();
        for (const auto &review : photoStore().allPhotoReviews()) {
            for (const auto &photo : review->photos())
                uploadPhoto(photo);
        }
    }));
}

template <class Task>
static Error addRecord(const std::shared_ptr<RZRPhoto> &photo)
{
    const auto context = photoStore().managedObjectContext();
    const auto task = context->make<Task>();
    task->photo = photo;
    task->startDate = Calendar::now();
    const Error error = context->save();
    // Otherwise a running record would remain for a step that isn't taken.
    if (error)
        context->remove(task);
    return error;
}

Error RZRPhotoUploadManager::willTakeStep(const QString &photoID, Step step)
{
    const auto photo = photoStore().photoWithIdentifier(photoID);
    if (!photo) { // it was replaced
        giveUp(photoID);
        return {fileErrorDomain, int(FileError::NotFound)};
    }
    // The record is saved before anything is sent, so mayHaveArrived() counts an upload even if
    // the app ends before the answer.
    return step == Step::Token ? addRecord<RZRTokenDownloadTask>(photo) : addRecord<RZRPhotoUploadTask>(photo);
}

// Tells whether the review that RZPhotoReviewsManager loads for the same reservation lists this
// photo by its identifier.
static bool isOfOlderReview(const RZRPhoto &photo)
{
    const auto review = photo.review();
    return review
        && std::ranges::count(RZPhotoReviewsManager::loadReviewForResvana(review->resvanaID()).photos,
                              photo.identifier(), &RZPRPhoto::ID)
        > 0;
}

// Returns how many of the attempts have failed.
static int endAttempt(const auto &attempts, const Error &error)
{
    // Just the running records are closed, so earlier results stay. The count below covers the
    // photo's whole history of this step.
    for (const auto &task : attempts) {
        if (task->state() == State::Running)
            task->state = error ? State::Failed : State::Completed;
    }
    return int(std::ranges::count_if(attempts, [](const auto &task) { return task->state() == State::Failed; }));
}

void RZRPhotoUploadManager::didTakeStep(const QString &photoID, Step step, const Error &error)
{
    constexpr int attemptsInARow = 2;
    const QString category = "Photo Reviews";
    const auto photo = photoStore().photoWithIdentifier(photoID);
    // The photo was removed during the step, so its body file has no further use.
    if (!photo)
        return giveUp(photoID);
    int failures = 0;
    if (step == Step::Token) {
        GoogleAnalyticsHelper::trackEvent(error ? "Token Download Failed" : "Token Download Complete", category);
        failures = endAttempt(photo->tokenDownloadTasks(), error);
    } else {
        GoogleAnalyticsHelper::trackEvent(error ? "Photo Upload Failed" : "Photo Upload Complete", category);
        failures = endAttempt(photo->photoUploadTasks(), error);
        if (isRefusal(error)) {
            // mayHaveArrived() compares this with the number of upload records: with 2 records and
            // 2 refusals the photo can still be taken back, with 2 and 1 it can't.
            photo->refusals = photo->refusals() + 1;
        } else if (!error && isOfOlderReview(*photo)) {
            RZPRUploadHandler::instance()->photoWasUploaded(photoID);
            trackUploadedPhoto(photo->review()->resvanaID(), photoID);
        }
    }
    save();
    // The first failure of a step gives 1, which is below 2, so the photo is tried again at once.
    // From the second on it waits for resumeUploads(), and after three refusals uploadPhoto() no
    // longer sends it.
    if (error && failures < attemptsInARow)
        uploadPhoto(photo);
    else if (error && isOfOlderReview(*photo))
        trackFailedUpload(photoID, error);
}
