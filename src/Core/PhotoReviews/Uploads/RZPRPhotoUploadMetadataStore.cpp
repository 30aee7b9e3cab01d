/*
 * Keeps what an upload needs to survive a restart: the request of a photo is one map under its
 * photo ID, in a domain that the constructor has encrypted before this object reads or writes it.
 * save() writes the whole map, so a caller that changes one field reads the record first and
 * passes it all back.
 */
#include "Core/PhotoReviews/Uploads/RZPRPhotoUploadMetadataStore.h"

#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Support/TypedValues.h"

RZPRPhotoUploadMetadataStore::RZPRPhotoUploadMetadataStore(const char *domain) : domain_(domain)
{
    KeyValueStorage::defaultStorage().encryptDomain(domain_); // the arguments name reservations
}

QStringList RZPRPhotoUploadMetadataStore::photoIDs() const
{
    return KeyValueStorage::defaultStorage().allKeysFromDomain(domain_).value_or(QStringList());
}

RZPRPhotoUploadTaskRequest RZPRPhotoUploadMetadataStore::uploadTaskRequestByPhotoID(const QString &photoID) const
{
    const QVariantMap saved = KeyValueStorage::defaultStorage().objectForKey(photoID, domain_).toMap();
    // A map without "userID" gives 0, so any user may send that photo.
    return {.photoPath = stringForKey(saved, "photoPath"),
            .tokenArguments = dictionaryForKey(saved, "tokenArguments"),
            .uploadStatus = RZPRPhotoUploadTaskRequest::Status(intForKey(saved, "uploadStatus")),
            .failedAttempts = intForKey(saved, "failedAttempts"),
            .userID = saved["userID"].toLongLong()};
}

void RZPRPhotoUploadMetadataStore::save(const QString &photoID, const RZPRPhotoUploadTaskRequest &request) const
{
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    // The status is stored as its number, so 0, 1, 3 and 4 must keep their meaning for records
    // already saved.
    storage.storeObject(QVariantMap{{"photoPath", request.photoPath},
                                    {"tokenArguments", request.tokenArguments},
                                    {"uploadStatus", int(request.uploadStatus)},
                                    {"failedAttempts", request.failedAttempts},
                                    {"userID", request.userID}},
                        photoID, domain_);
    storage.synchronizeOnBackground();
}
