#pragma once

#include "Core/PhotoReviews/Composer/RZPhotoReview.h"
#include "Core/PhotoReviews/Store/RZRPhoto.h"

namespace RZRPhotoReviewMigrationManager {

using MigratedPhotos = std::vector<std::shared_ptr<RZRPhoto>>;

// Copies the photos of submitted reviews to the store of photo reviews, ready for upload. Completes on the main thread
// with the new ones; repeating it copies nothing twice. The only error is a store that can't be opened. If there is no
// space for the copies, there are no new ones, and the next start copies them.
void migratePhotoReviews(const std::vector<RZPhotoReview> &reviews,
                         std::function<void(const MigratedPhotos &, const Error &)> completion);

// Without a store, the photos are uploaded from where they are.
void migrateAndUploadDeprecatedPhotoReviews(const std::vector<RZPhotoReview> &reviews);

} // namespace RZRPhotoReviewMigrationManager
