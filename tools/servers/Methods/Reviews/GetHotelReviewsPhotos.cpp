/*
 * Lists the guest photos of one property, grouped by review. Each review's response is built to
 * learn its author and how many photos it has, and the photos' ids are then derived again from the
 * review's seed. A photo stays with the first review that shows it, and a review without new
 * photos is left out.
 */
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reviews/ReviewResponse.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldReview.h"

#include <QSet>

static QVariantMap guestPhotoSizes(qint64 photoId, const ServerCall &call)
{
    // This key differs from the size it is served from, "max1200". The sizes below are their own
    // keys.
    QVariantMap sizes{{"photo_id", photoId}, {"max1280x900", photoURL(photoId, "max1200", call)}};
    for (const char *size : {"max300", "max600", "square60", "square90", "square150", "square200"})
        sizes.insert(size, photoURL(photoId, size, call));
    return sizes;
}

static QVariantMap guestPhotosOfReview(const QVariantMap &review, const QVariantList &photos)
{
    const QVariantMap author = review["author"].toMap();
    // A review whose number is divisible by 7, such as 14, is marked anonymous although its name
    // is still sent. An author without an avatar gets an empty URL.
    return {{"hotel_id", review["hotel_id"].toString()},
            {"guest_name", author["name"]},
            {"guest_countrycode", author["countrycode"]},
            {"anonymous", author["name"].toString().isEmpty() || review["review_id"].toLongLong() % 7 == 0},
            {"review_avatar_url", author["avatar"].toString()},
            {"review_completed_epoch", review["date"]},
            {"photo", photos}};
}

// The photos of the latest reviews, each once.
static QVariant getHotelReviewsPhotos(const ServerCall &call, World &world)
{
    constexpr size_t mostReviews = 200;
    const WorldProperty *property = world.property(call.integer("hotel_id"));
    if (!property)
        return serverFault(ServerFaultCode::NotFound, call, "There is no such property.");
    // reviewResponse() leaves out photos and avatars unless asked, and the client's call needn't
    // ask for them.
    const ServerCall withDetails(call.method(), {{"include_photos", 1}, {"include_avatar", 1}}, call.webURL({}));
    std::vector<WorldReview> reviews = WorldReview::of(*property);
    // The minimum matters, because resizing to more than there are would append blank reviews.
    reviews.resize(std::min(reviews.size(), mostReviews));

    QVariantList response;
    QSet<qint64> listed;
    for (const WorldReview &each : reviews) {
        const QVariantMap review = reviewResponse(each, *property, withDetails, world.atlas());
        QVariantList photos;
        // The response has only URLs, so the ids are computed again. They match because
        // reviewResponse() also picks the photos by the review's seed.
        for (const qint64 id : reviewPhotoIds(*property, int(review["reviewer_photos"].toList().size()), each.seed)) {
            if (!listed.contains(id))
                photos += guestPhotoSizes(id, call);
            listed.insert(id);
        }
        if (!photos.isEmpty())
            response += guestPhotosOfReview(review, photos);
    }
    return response;
}
SERVER_METHOD("mobile.getHotelReviewsPhotos", getHotelReviewsPhotos);
