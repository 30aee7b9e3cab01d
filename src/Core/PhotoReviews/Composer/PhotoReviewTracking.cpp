/*
 * Reports the progress of photo uploads to both GoogleAnalyticsHelper and EventLog, and keeps no
 * state of its own. A submission is reported once for the whole batch and then once per photo,
 * while results arrive photo by photo. The photo's ID in the EventLog entries connects the start
 * of an upload with its result.
 */
#include "Core/PhotoReviews/Composer/PhotoReviewTracking.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/PhotoReviews/Composer/PhotoTypes.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/ResvanaEvents.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"

static const QString uploadCategory = QStringLiteral("PhotoReviews");

void trackSubmittedPhotos(const QString &resvanaId, const std::vector<RZPRPhoto> &photos)
{
    // Submitting a review again without new photos passes an empty list, which must not count as
    // another start.
    if (photos.empty())
        return;
    GoogleAnalyticsHelper::trackEvent("review_upload_start", uploadCategory);
    EventLog::skrell("review_upload_start", {{"resvana", resvanaId}, {"count", qlonglong(photos.size())}});
    for (const RZPRPhoto &photo : photos) {
        // Throws if the type isn't an index of photoTypes.
        const QString tag = photoTypes.at(photo.photoType).tag;
        GoogleAnalyticsHelper::trackEvent("photo_type", uploadCategory, tag);
        EventLog::skrell("upload_init", {{"photoID", photo.ID}, {"resvanaID", resvanaId}, {"type", tag}});
    }
}

void trackUploadedPhoto(const QString &resvanaId, const QString &photoID)
{
    const auto resvana = AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(resvanaId);
    // City 0 stands for a reservation that isn't stored or has no hotel, so the event is still
    // sent.
    const int city = resvana && resvana->hotel ? resvana->hotel->city_id : 0;
    GoogleAnalyticsHelper::trackEvent("upload_complete", uploadCategory);
    EventLog::skrell("upcoming_resvana_photo_upload", eventDataOfResvana(resvanaId, city, {{"photoID", photoID}}));
}

void trackFailedUpload(const QString &photoID, const Error &error)
{
    // An error without a "type" in its details is counted as "Other error".
    GoogleAnalyticsHelper::trackEvent("upload_failed", uploadCategory,
                                      error.details().value("type", "Other error").toString());
    EventLog::skrell("upload_failed", error, {{"photoID", photoID}});
}
