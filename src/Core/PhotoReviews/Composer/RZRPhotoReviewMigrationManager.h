#pragma once

#include "Core/PhotoReviews/Composer/RZPhotoReview.h"
#include "Core/PhotoReviews/Store/RZRPhoto.h"

namespace RZRPhotoReviewMigrationManager {

using MigratedPhotos = std::vector<std::shared_ptr<RZRPhoto>>;

// Copies the photos of submitted reviews to the store of photo reviews, ready for upload. Completes on the main thread
// with the new ones; repeating it copies nothing twice. After an error the store has none of them.
void migratePhotoReviews(const std::vector<RZPhotoReview> &reviews,
                         std::function<void(const MigratedPhotos &, const Error &)> completion);

// If the photos can't be migrated, they are uploaded from where they are.
void migrateAndUploadDeprecatedPhotoReviews(const std::vector<RZPhotoReview> &reviews);

} // namespace RZRPhotoReviewMigrationManager
