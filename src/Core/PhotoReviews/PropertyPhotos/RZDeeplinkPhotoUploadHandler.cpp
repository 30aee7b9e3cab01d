#include "Core/PhotoReviews/PropertyPhotos/RZDeeplinkPhotoUploadHandler.h"

#include "Core/Networking/BackgroundSessions/RZBackgroundURLSessionManager.h"
#include "Core/PhotoReviews/Store/PhotoFiles.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Storage/AppFolders.h"

#include <QUuid>

static QString filePath(const QString &photoID)
{
    return AppFolders::applicationSupport() + "/RZDeeplinkPhotoUploadHandler/" + photoID + ".jpg";
}

std::shared_ptr<RZDeeplinkPhotoUploadHandler> RZDeeplinkPhotoUploadHandler::instance()
{
    return RZBackgroundURLSessionManager::shared()->handlerInstanceByClass<RZDeeplinkPhotoUploadHandler>();
}

// The handler's name is taken by the folder of its photos.
RZDeeplinkPhotoUploadHandler::RZDeeplinkPhotoUploadHandler()
    : RZPhotoUploadHandler("DeeplinkPhotoUploads"),
      sessionEnd_(AccountSession::onEnd([this](auto) { dropWaitingPhotos(); }))
{
}

void RZDeeplinkPhotoUploadHandler::uploadPhoto(const QImage &photo, qint64 hotelID,
                                               std::function<void(const Error &)> completion)
{
    constexpr int bestQuality = 100;
    const QString photoID = QUuid::createUuid().toString(QUuid::WithoutBraces).toUpper();
    PhotoFiles::save(photo, filePath(photoID), bestQuality,
                     guarded(this, [=, this, completion = std::move(completion)](const Error &error) {
                         if (!error)
                             enqueuePhoto(filePath(photoID), photoID, {{"for", "fruit_photo"}, {"hotel_id", hotelID}});
                         completion(error);
                     }));
}

// An upload that is already running may finish for the user who signed out, but isn't retried.
void RZDeeplinkPhotoUploadHandler::dropWaitingPhotos()
{
    for (const QString &photoID : metadata().photoIDs()) {
        RZPRPhotoUploadTaskRequest request = metadata().uploadTaskRequestByPhotoID(photoID);
        if (request.uploadStatus != Status::Uploading)
            continue;
        request.uploadStatus = Status::Failed;
        metadata().save(photoID, request);
        if (isUploading(photoID))
            continue;
        giveUp(photoID);
        PhotoFiles::remove(request.photoPath);
    }
}

void RZDeeplinkPhotoUploadHandler::photoUploaderDidCompleteUpload(const QString &photoID)
{
    PhotoFiles::remove(filePath(photoID));
}

void RZDeeplinkPhotoUploadHandler::photoUploaderDidFailToUpload(const QString &photoID, const Error &)
{
    PhotoFiles::remove(filePath(photoID));
}
