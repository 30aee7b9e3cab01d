/*
 * Writes a photo to a file, enqueues it together with the user who took it, and deletes the file
 * when the upload has succeeded or failed. The ID created for the photo names both the file and
 * the request. When the session ends or the user changes, the waiting photos are checked against
 * their owners, so that one user's photos aren't sent during another's session.
 */
#include "Core/PhotoReviews/PropertyPhotos/RZDeeplinkPhotoUploadHandler.h"

#include "Core/Networking/BackgroundSessions/RZBackgroundURLSessionManager.h"
#include "Core/PhotoReviews/Store/PhotoFiles.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/AppFolders.h"

#include <QUuid>

// The path depends on the ID alone, so callbacks that get nothing else can find the file.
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
      sessionEnd_(AccountSession::onEnd([this](AccountSession::End reason) {
          // After an expired token the photos wait for their user. Any other end passes no user to
          // keep, so even photos without an owner are dropped.
          if (reason != AccountSession::End::TokenExpired)
              dropWaitingPhotos({});
      })),
      profileChange_(
          NotificationCenter::observe(UserProfileChangedNotification, [this](const auto &) { userChanged(); }))
{
}

void RZDeeplinkPhotoUploadHandler::uploadPhoto(const QImage &photo, qint64 hotelID,
                                               std::function<void(const Error &)> completion)
{
    constexpr int bestQuality = 100;
    // Read now and not in the callback, because the user may change while the file is being
    // written.
    const qint64 userID = RequestIdentity::current().userID;
    const QString photoID = QUuid::createUuid().toString(QUuid::WithoutBraces).toUpper();
    PhotoFiles::save(photo, filePath(photoID), bestQuality,
                     guarded(this, [=, this, completion = std::move(completion)](const Error &error) {
                         // Success means that the photo was written and enqueued, not that it has
                         // arrived. After a failed write nothing is enqueued.
                         if (!error)
                             enqueuePhoto(filePath(photoID), photoID, userID,
                                          {{"for", "fruit_photo"}, {"hotel_id", hotelID}});
                         completion(error);
                     }));
}

void RZDeeplinkPhotoUploadHandler::userChanged()
{
    const RequestIdentity identity = RequestIdentity::current();
    // While nobody is signed in there is no user to compare with, and photos waiting after an
    // expired session must stay.
    if (!identity.isSignedIn())
        return;
    // Must come before resuming, or the uploads of another user could start again.
    dropWaitingPhotos(identity.userID);
    resumeUploads();
}

void RZDeeplinkPhotoUploadHandler::dropWaitingPhotos(std::optional<qint64> exceptOfUser)
{
    for (const QString &photoID : metadata().photoIDs()) {
        const qint64 owner = metadata().uploadTaskRequestByPhotoID(photoID).userID;
        // For user 7, photos of owners 7 and 0 are kept and one of owner 9 is dropped. Without a
        // user none is kept.
        const bool isKept = exceptOfUser && (owner == 0 || owner == *exceptOfUser);
        // If the photo isn't dropped its upload still needs the file, which the callbacks below
        // remove at the end.
        if (!isKept && dropPhoto(photoID))
            PhotoFiles::remove(filePath(photoID));
    }
}

void RZDeeplinkPhotoUploadHandler::photoUploaderDidCompleteUpload(const QString &photoID)
{
    PhotoFiles::remove(filePath(photoID));
}

// The file goes after a failure too, so the photo can't be sent again from it.
void RZDeeplinkPhotoUploadHandler::photoUploaderDidFailToUpload(const QString &photoID, const Error &)
{
    PhotoFiles::remove(filePath(photoID));
}
