/*
 * Serves one page of a property's reviews. The published reviews of users come first and the
 * generated ones follow, and the offset and the number of rows run across both as if they were one
 * list. A reviewer type filters both parts before the page is cut.
 */
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reviews/ReviewResponse.h"
#include "servers/Methods/Reviews/UserReviews.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldReview.h"

#include <algorithm>

static bool isOfReviewerType(const WorldReview &review, const QString &type)
{
    // Business is a flag beside the guest type, so a business review is found under this type and
    // under its guest type.
    return type == u"review category business travellers" ? review.isBusiness : review.guestType == type;
}

static std::vector<WorldReview> requestedReviews(const WorldProperty &property, const ServerCall &call,
                                                 const WorldAtlas &atlas)
{
    std::vector<WorldReview> reviews = WorldReview::of(property);
    // Filtering comes before the search below, so a linked review of another type is not found and
    // the order stays as it is.
    if (const QString type = call.text("reviewer_type"); !type.isEmpty())
        std::erase_if(reviews, [&](const WorldReview &review) { return !isOfReviewerType(review, type); });

    // A linked review moves to the top.
    auto first = std::ranges::find(reviews, call.integer("review_id_for_apple_map"), &WorldReview::id);
    // A single review is for a quotation.
    if (call.integer("rows") == 1 && call.flag("mark_good_review")) {
        // Takes the place of the linked review found above. The whole response is built because
        // "good_review" depends on the generated texts. A review in "en" suits a call in "en-gb".
        first = std::ranges::find_if(reviews, [&](const WorldReview &review) {
            const QVariantMap response = reviewResponse(review, property, call, atlas);
            return response["good_review"].toBool() && call.language().startsWith(response["languagecode"].toString());
        });
    }
    // The others keep their order: with C chosen, A B C D becomes C A B D. Without a match there
    // is nothing to rotate.
    if (first != reviews.end())
        std::rotate(reviews.begin(), first, first + 1);
    return reviews;
}

static QVariant getHotelReviews(const ServerCall &call, World &world)
{
    const std::vector<const WorldProperty *> properties = requestedProperties(call, world);
    if (properties.empty())
        return serverFault(ServerFaultCode::NotFound, call, "there is no such property");
    const WorldProperty &property = *properties.front();
    const std::vector<WorldReview> reviews = requestedReviews(property, call, world.atlas());
    // The users' reviews would stand before the linked one, so they are left out.
    QVariantList own =
        call.has("review_id_for_apple_map") ? QVariantList() : publishedReviewsOf(property.id, call, world);
    const qint64 count = property.reviews + own.size(); // ignores the filter
    if (const QString type = call.text("reviewer_type"); !type.isEmpty()) {
        // The published record has only the response's fields, so the two that the check reads are
        // put into a temporary review.
        own.removeIf([&](const QVariant &each) {
            const QVariantMap review = each.toMap();
            return !isOfReviewerType({.guestType = review["author"].toMap()["type"].toString(),
                                      .isBusiness = review["travel_purpose"] == "business"},
                                     type);
        });
    }
    const qint64 first = std::max(qint64(0), call.integer("offset"));
    const qint64 rows = std::clamp(call.integer("rows", 25), qint64(0), qint64(100));
    QVariantList page;
    // With 3 reviews by users, an offset of 2 and 4 rows, the page has own[2] and then the
    // generated reviews 0 to 2. An offset past the end gives an empty page.
    for (qint64 i = first; i < std::min(own.size() + qint64(reviews.size()), first + rows); ++i)
        page +=
            i < own.size() ? own[i] : reviewResponse(reviews[size_t(i - own.size())], property, call, world.atlas());
    return QVariantMap{{"count", count}, {"result", page}};
}
SERVER_METHOD("resvanas.getHotelReviews", getHotelReviews);
