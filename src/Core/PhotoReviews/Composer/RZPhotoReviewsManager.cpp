/*
 * Keeps one stored map for each reservation number, next to the JPEG files of its photos. A change
 * loads the review, edits that copy and stores it again. Files are written before a review refers
 * to them and removed after the saved review has let go of them. Submitting only marks the photos
 * and posts a notification, whose observer starts the upload.
 */
#include "Core/PhotoReviews/Composer/RZPhotoReviewsManager.h"

#include "Core/PhotoReviews/Composer/PhotoReviewTracking.h"
#include "Core/PhotoReviews/Composer/RZPRUploadHandler.h"
#include "Core/PhotoReviews/Store/PhotoFiles.h"
#include "Core/PhotoReviews/Store/RZRCoreDataController.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/NotificationCenter.h"

static void saveReview(const RZPhotoReview &review)
{
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    storage.encryptDomain(RZPhotoReviewStorageDomain);
    storage.storeObject(review.encodeToDictionary(), review.resvanaId, RZPhotoReviewStorageDomain);
    storage.synchronizeOnBackground();
}

static void removeFiles(const RZPRPhoto &photo)
{
    PhotoFiles::remove(photo.photoPath());
    PhotoFiles::remove(photo.thumbnailPath());
}

// It isn't uploaded any more, unless it is already on its way.
static void remove(const RZPRPhoto &photo)
{
    removeFiles(photo);
    // The photo may be known to the direct upload handler, to the store or to neither, so both are
    // asked.
    RZPRUploadHandler::instance()->dropPhoto(photo.ID);
    const auto copy = RZRCoreDataController::sharedController().photoWithIdentifier(photo.ID);
    // The pointer is null if there is no copy, if the copy was already uploaded or if it belongs
    // to no review. An uploaded copy stays in the store.
    if (const auto review = copy && !copy->uploaded() ? copy->review() : nullptr)
        logIfFailed("Removing a deleted photo", review->removePhoto(copy));
}

RZPhotoReview RZPhotoReviewsManager::loadReviewForResvana(const QString &resvanaId)
{
    const QVariant saved = KeyValueStorage::defaultStorage().objectForKey(resvanaId, RZPhotoReviewStorageDomain);
    RZPhotoReview review = RZPhotoReview::decodeFromDictionary(saved.toMap());
    // With nothing stored the decoded review has no number, but saveReview() uses the number as
    // the key.
    review.resvanaId = resvanaId;
    return review;
}

std::vector<RZPhotoReview> RZPhotoReviewsManager::reviewsWithReviewStatus(RZPhotoReview::Status status)
{
    std::vector<RZPhotoReview> reviews;
    const auto numbers = KeyValueStorage::defaultStorage().allKeysFromDomain(RZPhotoReviewStorageDomain);
    for (const QString &number : numbers.value_or(QStringList()))
        reviews.push_back(loadReviewForResvana(number));
    std::erase_if(reviews, [status](const RZPhotoReview &review) { return review.reviewStatus != status; });
    return reviews;
}

void RZPhotoReviewsManager::savePhoto(const QString &resvanaId, size_t photoType, const QImage &photoImage,
                                      const QImage &thumbnailImage, Completion completion)
{
    // The new ID is created here and copied into the callbacks, so the files and the stored entry
    // share it. A replacement gets its own folder and leaves the older photo's files alone until
    // the review is saved.
    const RZPRPhoto photo{.photoType = photoType};
    const auto add = [=](const Error &error) {
        if (error) {
            // The picture may already be written when the thumbnail fails, so both paths are
            // cleared.
            removeFiles(photo);
            return completion(error);
        }
        // Loaded after the files are written, not before: a copy from before the asynchronous
        // writing would undo changes made to the review meanwhile.
        RZPhotoReview review = loadReviewForResvana(resvanaId);
        const std::optional<RZPRPhoto> replaced = review.takePhoto(photoType);
        // Appending keeps the photos oldest first, so a replacement moves to the end.
        review.photos.push_back(photo);
        saveReview(review);
        if (replaced)
            remove(*replaced);
        completion({});
    };
    PhotoFiles::save(photoImage, photo.photoPath(), PhotoFiles::uploadQuality, [=](const Error &error) {
        if (error)
            return add(error);
        PhotoFiles::save(thumbnailImage, photo.thumbnailPath(), PhotoFiles::thumbnailQuality, add);
    });
}

void RZPhotoReviewsManager::deletePhoto(const QString &resvanaId, size_t photoType)
{
    RZPhotoReview review = loadReviewForResvana(resvanaId);
    const std::optional<RZPRPhoto> deleted = review.takePhoto(photoType);
    if (!deleted)
        return;
    // Otherwise a review without photos would still be listed and reported as submitted.
    if (review.photos.empty())
        review.reviewStatus = RZPhotoReview::Status::New;
    saveReview(review);
    remove(*deleted);
}

void RZPhotoReviewsManager::uploadReview(const QString &resvanaId)
{
    RZPhotoReview review = loadReviewForResvana(resvanaId);
    if (review.photos.empty())
        return;
    review.reviewStatus = RZPhotoReview::Status::Submitted;
    std::vector<RZPRPhoto> submitted;
    for (RZPRPhoto &photo : review.photos) {
        // Photos submitted earlier keep their user and aren't tracked again. With two submitted
        // photos and one added later, `submitted` holds one.
        if (photo.isSubmitted)
            continue;
        photo.isSubmitted = true;
        photo.userID = RequestIdentity::current().userID;
        submitted.push_back(photo);
    }
    saveReview(review);
    trackSubmittedPhotos(resvanaId, submitted);
    // The observer gets only the number and loads the review from the storage, so this must come
    // after saveReview().
    NotificationCenter::post(RZPhotoReviewsManagerPhotoReviewStatusChangedNotification, nullptr,
                             {{RZPhotoReviewsManagerPhotoReviewResvanaIdKey, resvanaId}});
}
