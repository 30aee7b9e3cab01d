/*
 * Runs uploads from saved records. A photo is marked Uploading before it starts and keeps that
 * status through waits and retries, so resumePendingPhotos() finds it after a restart.
 * didTakeStep() decides whether a photo is tried again, waits or is finished, and calls the hooks.
 */
#include "Core/PhotoReviews/Uploads/RZPhotoUploadHandler.h"

#include "Core/Support/Errors/ResvanaError.h"
#include "Platform/Storage/FileWriting.h"

RZPhotoUploadHandler::Status RZPhotoUploadHandler::statusOfPhotoWithID(const QString &photoID) const
{
    return metadata_.uploadTaskRequestByPhotoID(photoID).uploadStatus;
}

void RZPhotoUploadHandler::enqueuePhoto(const QString &path, const QString &photoID, qint64 userID,
                                        const QVariantMap &tokenArguments)
{
    // Enqueuing an ID again starts over with no failed attempts, whatever status it had before.
    metadata_.save(
        photoID,
        {.photoPath = path, .tokenArguments = tokenArguments, .uploadStatus = Status::Uploading, .userID = userID});
    start(photoID);
}

void RZPhotoUploadHandler::start(const QString &photoID)
{
    const RZPRPhotoUploadTaskRequest request = metadata_.uploadTaskRequestByPhotoID(photoID);
    startUpload(photoID, request.userID, request.tokenArguments, [path = request.photoPath] { return readFile(path); });
}

void RZPhotoUploadHandler::resumePendingPhotos()
{
    for (const QString &photoID : metadata_.photoIDs()) {
        if (statusOfPhotoWithID(photoID) == Status::Uploading)
            start(photoID);
    }
}

bool RZPhotoUploadHandler::dropPhoto(const QString &photoID)
{
    RZPRPhotoUploadTaskRequest request = metadata_.uploadTaskRequestByPhotoID(photoID);
    if (request.uploadStatus != Status::Uploading)
        return false;
    request.uploadStatus = Status::Failed;
    metadata_.save(photoID, request);
    // The running upload still needs its body file, so the file isn't deleted here.
    if (isUploading(photoID))
        return false;
    giveUp(photoID);
    return true;
}

void RZPhotoUploadHandler::didTakeStep(const QString &photoID, Step step, const Error &error)
{
    constexpr int maxRetryCount = 3;
    if (step == Step::Token && !error)
        return;
    RZPRPhotoUploadTaskRequest request = metadata_.uploadTaskRequestByPhotoID(photoID);
    // A photo that was dropped while running has the status Failed here, so an error ends it
    // without a retry.
    if (error && request.uploadStatus == Status::Uploading) {
        // It waits until the user has signed in again, or for space.
        if (isRefusedToken(error) || error.is(fileErrorDomain, int(FileError::CannotWrite)))
            return;
        // Failures of both steps count together. The first two are saved and retried at once. The
        // third isn't saved, so after a network error the record still says 2, and a later
        // resumption lasts until its first failure.
        if (++request.failedAttempts < maxRetryCount) {
            metadata_.save(photoID, request);
            return start(photoID);
        }
        if (isNetworkError(error)) // it waits until uploads are resumed
            return;
    }
    request.uploadStatus = error ? Status::Failed : Status::Uploaded;
    metadata_.save(photoID, request);
    if (!error)
        return photoUploaderDidCompleteUpload(photoID);
    giveUp(photoID);
    photoUploaderDidFailToUpload(photoID, error);
}
