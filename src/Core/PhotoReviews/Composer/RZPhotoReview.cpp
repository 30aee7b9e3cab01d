/*
 * Derives the file paths of a photo, finds and removes photos by type, and converts a review to
 * and from the map in which it is stored. The map holds no paths, because they follow from the
 * photo's ID. Encoding and decoding must therefore keep the same keys, and an ID must not change
 * once its files are written.
 */
#include "Core/PhotoReviews/Composer/RZPhotoReview.h"

#include "Core/PhotoReviews/Composer/PhotoTypes.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Storage/AppFolders.h"

QString RZPRPhoto::pathWithBaseName(const QString &baseName) const
{
    // The ID "A1" gives RZPRPhotos/A1/photo.jpg and RZPRPhotos/A1/thumb.jpg.
    return AppFolders::applicationSupport() + "/RZPRPhotos/" + ID + u'/' + baseName + ".jpg";
}

std::optional<RZPRPhoto> RZPhotoReview::photoWithType(size_t photoType) const
{
    const auto found = std::ranges::find(photos, photoType, &RZPRPhoto::photoType);
    return found == photos.end() ? std::nullopt : std::optional(*found);
}

std::optional<RZPRPhoto> RZPhotoReview::takePhoto(size_t photoType)
{
    // This is a copy, so it stays valid after the erasure. Without a photo of that type nothing is
    // erased.
    const std::optional<RZPRPhoto> taken = photoWithType(photoType);
    std::erase_if(photos, [&](const RZPRPhoto &photo) { return taken && photo.ID == taken->ID; });
    return taken;
}

QVariantMap RZPhotoReview::encodeToDictionary() const
{
    QVariantList saved;
    for (const RZPRPhoto &photo : photos)
        saved << QVariantMap{{"_ID", photo.ID},
                             {"photoType", int(photo.photoType)},
                             {"isSubmitted", photo.isSubmitted},
                             {"userID", photo.userID}};
    // Status and type are stored as numbers, so renumbering Status or reordering photoTypes would
    // change the meaning of saved reviews.
    return {{"resvanaId", resvanaId}, {"reviewStatus", int(reviewStatus)}, {"photos", saved}};
}

RZPhotoReview RZPhotoReview::decodeFromDictionary(const QVariantMap &saved)
{
    RZPhotoReview review{stringForKey(saved, "resvanaId"), Status(intForKey(saved, "reviewStatus")), {}};
    for (const QVariantMap &photo : arrayOfDictsForKey(saved, "photos")) {
        const QString identifier = stringForKey(photo, "_ID");
        // A negative number turns into a huge size_t, so the one comparison with the size below
        // rejects it too.
        const auto type = size_t(intForKey(photo, "photoType"));
        // Earlier versions didn't tell the photos apart.
        const bool isSubmitted = photo.value("isSubmitted", review.reviewStatus == Status::Submitted).toBool();
        // Dropping unknown types here keeps later calls of photoTypes.at() from throwing.
        if (!identifier.isEmpty() && type < photoTypes.size())
            review.photos.push_back({identifier, type, isSubmitted, photo["userID"].toLongLong()});
    }
    return review;
}
