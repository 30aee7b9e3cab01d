#pragma once

#include <QVariantMap>

// The record of a photo that an RZPhotoUploadHandler uploads.
struct RZPRPhotoUploadTaskRequest
{
    enum class Status { NotEnqueued = 0, Uploading = 1, Uploaded = 3, Failed = 4 };

    QString photoPath = {};
    QVariantMap tokenArguments = {};
    Status uploadStatus = Status::NotEnqueued;
    int failedAttempts = 0;
    qint64 userID = 0; // 0 if any user may send it
};

// The records of one handler. They are never removed, so that no photo is uploaded twice.
class RZPRPhotoUploadMetadataStore
{
public:
    explicit RZPRPhotoUploadMetadataStore(const char *domain);

    QStringList photoIDs() const;
    RZPRPhotoUploadTaskRequest uploadTaskRequestByPhotoID(const QString &photoID) const;
    void save(const QString &photoID, const RZPRPhotoUploadTaskRequest &request) const;

private:
    const QString domain_;
};
