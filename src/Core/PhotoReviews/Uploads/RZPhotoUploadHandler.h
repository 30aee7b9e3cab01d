#pragma once

#include "Core/PhotoReviews/Uploads/PhotoUploader.h"
#include "Core/PhotoReviews/Uploads/RZPRPhotoUploadMetadataStore.h"

// Uploads JPEG files that aren't in the store of photo reviews, over Wi-Fi only. A photo is tried three times, and
// again later if the server couldn't be reached or the device was full. Main thread only.
class RZPhotoUploadHandler : public PhotoUploader
{
public:
    using Status = RZPRPhotoUploadTaskRequest::Status;

    Status statusOfPhotoWithID(const QString &photoID) const;
    // Returns whether the photo was waiting. An upload that is already running may finish, but isn't repeated.
    bool dropPhoto(const QString &photoID);

protected:
    explicit RZPhotoUploadHandler(const char *storageDomain) : metadata_(storageDomain) {}

    // The file must exist until one of the hooks below is called. For the arguments, see startUpload().
    void enqueuePhoto(const QString &path, const QString &photoID, qint64 userID, const QVariantMap &tokenArguments);
    const RZPRPhotoUploadMetadataStore &metadata() const { return metadata_; }

    virtual void photoUploaderDidCompleteUpload(const QString &photoID) = 0;
    virtual void photoUploaderDidFailToUpload(const QString &photoID, const Error &error) = 0;
    bool allowCellularAccess() const override { return false; }

private:
    void start(const QString &photoID);
    void resumePendingPhotos() override;
    void didTakeStep(const QString &photoID, Step step, const Error &error) override;

    const RZPRPhotoUploadMetadataStore metadata_;
};
