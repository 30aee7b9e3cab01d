/*
 * Brings submitted photos from the composer's reviews into the store of photo reviews. Once the
 * store is open, the photos it needs are chosen, their files are copied on the queue of
 * PhotoFiles, and their records are inserted on the main thread. Reviews can change while the
 * files are copied, so the insertion checks again what was checked at the start. The new records
 * then go to RZRPhotoUploadManager; if the store can't be opened, RZPRUploadHandler sends the
 * photos instead.
 */
#include "Core/PhotoReviews/Composer/RZRPhotoReviewMigrationManager.h"

#include "Core/PhotoReviews/Composer/PhotoTypes.h"
#include "Core/PhotoReviews/Composer/RZPRUploadHandler.h"
#include "Core/PhotoReviews/Composer/RZPhotoReviewsManager.h"
#include "Core/PhotoReviews/Store/PhotoFiles.h"
#include "Core/PhotoReviews/Store/RZRCoreDataController.h"
#include "Core/PhotoReviews/Uploads/RZRPhotoUploadManager.h"
#include "Platform/Storage/FileWriting.h"

namespace {

using RZRPhotoReviewMigrationManager::MigratedPhotos;

// A photo doesn't know its reservation, so the number has to travel with it.
struct PhotoOfReview
{
    QString resvanaId;
    RZPRPhoto photo;
};
using PhotosOfReviews = std::vector<PhotoOfReview>;

PhotosOfReviews photosToMigrate(const std::vector<RZPhotoReview> &reviews)
{
    PhotosOfReviews photos;
    for (const RZPhotoReview &review : reviews) {
        for (const RZPRPhoto &photo : review.photos) {
            // The handler is asked as well, because a photo that it took while the store couldn't
            // be opened would otherwise be uploaded twice.
            const bool isKnown = RZRCoreDataController::sharedController().photoWithIdentifier(photo.ID)
                || RZPRUploadHandler::instance()->statusOfPhotoWithID(photo.ID)
                    != RZPRUploadHandler::Status::NotEnqueued;
            if (photo.isSubmitted && !isKnown)
                photos.push_back({review.resvanaId, photo});
        }
    }
    return photos;
}

// Drops photos whose file is missing.
Error copyFiles(PhotosOfReviews &photos)
{
    // The caller's list is replaced only when the loop has finished, so after an error it is
    // unchanged.
    PhotosOfReviews copied;
    for (const PhotoOfReview &each : photos) {
        Error error;
        const QByteArray jpeg = readFile(each.photo.photoPath(), &error);
        if (error)
            continue;
        // A failed write, as on a full disk, ends the copying instead of skipping one photo.
        // Copies made so far stay, and a repeated migration writes over them.
        if ((error = PhotoFiles::write(RZRPhoto::imagePathFor(each.photo.ID), jpeg)))
            return error;
        copied.push_back(each);
    }
    photos = copied;
    return {};
}

// Runs on the main thread, which loading the reviews requires.
Error insert(const PhotosOfReviews &photos, MigratedPhotos &migrated)
{
    RZRCoreDataController &store = RZRCoreDataController::sharedController();
    const auto context = store.managedObjectContext();
    for (const auto &[resvanaId, older] : photos) {
        if (store.photoWithIdentifier(older.ID)) // by a migration that ran at the same time
            continue;
        // The review is read again, since the one passed in may be outdated. The IDs are compared
        // because a replacement has the same type but another ID.
        const auto current = RZPhotoReviewsManager::loadReviewForResvana(resvanaId).photoWithType(older.photoType);
        if (!current || current->ID != older.ID) { // it was deleted meanwhile
            PhotoFiles::remove(RZRPhoto::imagePathFor(older.ID));
            continue;
        }
        const auto photo = context->make<RZRPhoto>();
        photo->identifier = older.ID;
        photo->tag = photoTypes.at(older.photoType).tag;
        photo->submitted = true;
        photo->userID = older.userID;
        photo->review = store.photoReviewWithResvanaID(resvanaId, true);
        migrated.push_back(photo);
    }
    const Error error = context->save();
    // One save covers the new records together. If it fails, they are taken out of the context
    // again and `migrated` is emptied, so the caller doesn't upload photos that weren't stored.
    if (error) {
        for (const auto &photo : std::exchange(migrated, {}))
            context->remove(photo);
    }
    return error;
}

} // namespace

void RZRPhotoReviewMigrationManager::migratePhotoReviews(
    const std::vector<RZPhotoReview> &reviews, std::function<void(const MigratedPhotos &, const Error &)> completion)
{
    RZRCoreDataController::sharedController().open([=](const Error &error) {
        if (error)
            return completion({}, error);
        // The photos are chosen before the block is queued, not when it runs. The block is mutable
        // because copyFiles() shortens its list.
        PhotoFiles::queue().async([=, photos = photosToMigrate(reviews)]() mutable {
            const Error error = copyFiles(photos);
            DispatchQueue::main().async([=] {
                MigratedPhotos migrated;
                // A direct upload would need the same disk.
                logIfFailed("Copying submitted photos", error ? error : insert(photos, migrated));
                // Passing on a copying error here would make the function below start direct
                // uploads.
                completion(migrated, {});
            });
        });
    });
}

void RZRPhotoReviewMigrationManager::migrateAndUploadDeprecatedPhotoReviews(const std::vector<RZPhotoReview> &reviews)
{
    migratePhotoReviews(reviews, [reviews](const MigratedPhotos &photos, const Error &error) {
        // With an error `photos` is empty, so the loop after this block does nothing.
        if (error) {
            for (const RZPhotoReview &review : reviews)
                RZPRUploadHandler::instance()->uploadReview(review);
        }
        for (const auto &photo : photos)
            RZRPhotoUploadManager::instance()->uploadPhoto(photo);
    });
}
