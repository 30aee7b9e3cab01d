/*
 * Takes a user's review from the invitation to the property's page. invitedStay() finds the stay
 * that may be reviewed, storeReview() writes the rating and the texts into it, and publishReview()
 * copies them to the table that publishedReviewsOf() reads. The stay's values tell how far it has
 * come: without "rating" it is still an invitation, with "rating" but no "review" it has a
 * ready-made review, and with both it is the user's own, pending until "review_published" is set.
 */
#include "servers/Methods/Reviews/UserReviews.h"

#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Messaging/PropertyStaff.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/Reviews/ReviewResponse.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldPhoto.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"

namespace {

constexpr double pointsPerStep = 2.5; // guests give up to four points, the property has up to ten

// The texts of a stay that has a rating but no written review. The numbers come from the ids, so
// they don't change between calls: property 12 has 1 + 12 % 5 = 3 helpful votes, and a stay has
// one to three photos.
QVariantMap seededTexts(const StoredRecord &stay, const WorldProperty &property, const ServerCall &call)
{
    return {{"title", phrase("review_title_fine_1", call.language())},
            {"hotel_positive", phrase("review_good_3", call.language())},
            {"hotel_negative", phrase("review_bad_2", call.language())},
            {"helpful_vote_count", 1 + property.id % 5},
            {"reviewer_agree_votes", QVariantMap{{"positive", property.id % 3}}},
            {"hotelier_response", phrase("review_response", call.language())},
            {"hotelier_response_at", checkoutOf(stay).addDays(5).startOfDay(Qt::UTC).toSecsSinceEpoch()},
            {"photos", reviewPhotosResponse(property, 1 + int(stay.id % 3), property.seed, call)}};
}

// Photos refer to the reservation by a value, not by their key, so the whole table is searched.
// Each becomes a map with one entry, whose key is its size, such as "1024_768".
QVariantList uploadedPhotosOf(const QString &reservation, const ServerCall &call, World &world)
{
    QVariantList photos;
    for (const StoredRecord &photo : world.table("uploaded_photos").all()) {
        if (photo.values["bn"] != reservation)
            continue;
        const QString size = photo.values["width"].toString() + u'_' + photo.values["height"].toString();
        photos += QVariantMap{{size, call.webURL(QString("/uploaded/%1.jpg").arg(photo.id))}};
    }
    return photos;
}

QVariantMap userReview(const StoredRecord &stay, const WorldProperty &property, const ServerCall &call, World &world)
{
    const auto epoch = [](QDate day) { return day.startOfDay(Qt::UTC).toSecsSinceEpoch(); };
    // What an invitation and a review have in common. The property must have at least one photo,
    // because the first one is used.
    QVariantMap review{{"hotelreservation_id", stay.key},
                       {"review_invitation_id", reviewInvitationOf(stay)},
                       {"hotel_id", QString::number(property.id)},
                       {"hotel_name", property.name()},
                       {"hotel_city", world.atlas().name(property.city->place(), call.language())},
                       {"hotel_countrycode", property.city->place().countryCode},
                       {"main_photo", photoURL(WorldPhoto::of(property).front().id, "max300", call)},
                       {"checkin_epoch", epoch(stay.values["checkin"].toDate())},
                       {"checkout_epoch", epoch(checkoutOf(stay))},
                       {"card_type", "review_invitation"}};
    // A stay that isn't rated yet ends here, with a link to the form in place of a review.
    if (!stay.values.contains("rating")) {
        review["review_url"] = reviewFormURL(stay, call);
        return review;
    }
    const double rating = stay.values["rating"].toDouble();
    const bool isWritten = stay.values.contains("review");
    // Only a written review has to wait for approval.
    const bool isPublished = !isWritten || stay.values["review_published"].toBool();
    // A ready-made review is dated two days after checkout, which is three days before the
    // property's response in seededTexts().
    const QDate written = isWritten ? stay.values["reviewed"].toDate() : checkoutOf(stay).addDays(2);
    // Replaces the "card_type" that was set above.
    review.insert({{"card_type", isPublished ? "published_review" : "pending_approval"},
                   {"rating", phraseForNumber(rating, 1, call.language())},
                   {"review_score_word", scoreWord(rating, call.language())},
                   {"completed_date", phraseForDay(written, call.language())},
                   {"formatted_submission", phraseForDay(written, call.language())},
                   {"guest_name", profileNameOf(stay, world)},
                   {"guest_countrycode", stay.values["country"]}});
    // Must come before the next step, whose entries replace those with the same key. The
    // ready-made photos take the place of this list, and a stored "guest_name" takes the place of
    // the profile's name, even when it is empty for an anonymous review.
    review["photos"] = uploadedPhotosOf(stay.key, call, world);
    review.insert(isWritten ? stay.values["review"].toMap() : seededTexts(stay, property, call));
    return review;
}

// The call itself succeeds, and the refusal is in its result, unlike a server fault.
QVariantMap refusal(const char *reason)
{
    return {{"success", 0}, {"error", reason}};
}

} // namespace

QString profileNameOf(const StoredRecord &stay, World &world)
{
    // The account's current profile comes first, and the stay's own values are used if there is no
    // account. The first name is used only if there is no nickname entry at all.
    const std::optional<Account> account = Accounts(world).find(stay.owner);
    const QVariantMap &names = account ? account->profile : stay.values;
    return names.value("nickname", names["first_name"]).toString();
}

std::optional<StoredRecord> invitedStay(const QString &invitation, World &world)
{
    // The part after the first dash is the reservation, so "abc-410000001" finds "410000001". The
    // comparison below then checks the whole invitation, because the number alone must not be
    // enough.
    auto stay = Reservations(world).find(invitation.section(u'-', 1));
    const WorldProperty *property = stay ? propertyOf(*stay, world) : nullptr;
    // A stored rating closes the invitation, so each stay can be reviewed once.
    const bool isOpen = property && reviewInvitationOf(*stay) == invitation && canBeReviewed(*stay, world)
        && !stay->values.contains("rating");
    return isOpen ? stay : std::nullopt;
}

static QVariant publishReview(const ServerCall &call, World &world);

// Expects a stay from invitedStay() and at least one rated aspect, which both callers check.
void storeReview(StoredRecord stay, const ServerCall &review, World &world)
{
    double sum = 0;
    int count = 0;
    for (const char *aspect : ratedAspects) {
        if (review.has(aspect)) {
            // Only the rated aspects count. Points of 4, 3 and 3 become 10, 7.5 and 7.5, with an
            // average of 8.33. A value outside 1 to 4 is moved to the nearer end.
            sum += std::clamp(review.number(aspect), 1.0, 4.0) * pointsPerStep;
            ++count;
        }
    }
    QVariantMap texts;
    for (const char *text : {"title", "hotel_positive", "hotel_negative", "stay_purpose", "stay_customer_type"})
        texts.insert(text, review.text(text));
    // The web form sends an empty name for an anonymous review, and phones send the flag.
    if (review.value("custom_name").isValid() || review.flag("anonymous"))
        texts["guest_name"] = review.text("custom_name");
    // From here on the invitation is used up, and userReview() shows the review as pending.
    stay.values.insert({{"rating", count > 0 ? sum / count : 0},
                        {"reviewed", Calendar::today().toString(Qt::ISODate)},
                        {"review", texts}});
    Reservations(world).save(stay);
    // Under ./run, a review is approved as quickly as a property answers.
    if (const double delay = PropertyStaff::replyDelay(world); delay > 0) {
        // Approval looks the stay up again by its number, so the stay had to be saved before. The
        // language is passed on because publishReview() stores that of its call as the review's.
        // Without a delay, the review waits until the control is called.
        const ServerCall approval({}, {{"bn", stay.key}, {"languagecode", review.language()}}, {});
        // The approval is copied because it is gone when this function returns. The world is only
        // referred to, so it must outlive the delay.
        Clock::after(delay, [approval, &world] { publishReview(approval, world); }).release();
    }
}

QVariantList publishedReviewsOf(qint64 propertyId, const ServerCall &call, World &world)
{
    QVariantList reviews;
    // publishReview() makes the property the owner of the record and the reservation number its
    // key, by which the photos are found.
    for (const StoredRecord &review : world.table("published_reviews").ownedBy(propertyId)) {
        QVariantMap response = review.values;
        if (call.flag("include_photos"))
            response["reviewer_photos"] = uploadedPhotosOf(review.key, call, world);
        // Reverses the order of the table.
        reviews.prepend(response);
    }
    return reviews;
}

static QVariant getUserReviews(const ServerCall &call, World &world)
{
    const std::optional<Account> account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    QVariantList reviews;
    for (const StoredRecord &stay : Reservations(world).ofAccount(account->id)) {
        const WorldProperty *property = propertyOf(stay, world);
        // Includes stays that wait for a review as well as reviewed ones. "card_type" tells them
        // apart.
        if (property && canBeReviewed(stay, world))
            reviews += userReview(stay, *property, call, world);
    }
    return reviews;
}
SERVER_METHOD("mobile.getUserReviews", getUserReviews);

// Takes the stay with its invitation, which only the guest knows, or "review_id", a mere number that only the review's
// owner may use.
static QVariant getHotelReservationReview(const ServerCall &call, World &world)
{
    const bool isByNumber = call.has("review_id");
    // A review has the number of its reservation, so both arguments lead to the same search.
    const auto stay = Reservations(world).find(call.text(isByNumber ? "review_id" : "hotelreservation_id"));
    if (isByNumber) {
        const std::optional<Account> account = accountOf(call, world);
        if (!account)
            return invalidTokenFault(call);
        // A missing review and one of another account get the same answer, so it doesn't reveal
        // which numbers exist.
        if (!stay || stay->owner != account->id)
            return refusal("the account has no such review");
    } else if (!stay || call.text("review_invitation_id") != reviewInvitationOf(*stay)) {
        return refusal("the invitation is unknown");
    }
    const WorldProperty *property = propertyOf(*stay, world);
    // Holds for pending and ready-made reviews too, not only for published ones.
    if (!property || !stay->values.contains("rating"))
        return refusal("the stay has no review");
    return QVariantMap{{"success", 1}, {"review", userReview(*stay, *property, call, world)}};
}
SERVER_METHOD("mobile.getHotelReservationReview", getHotelReservationReview);

// Does for the app what the web form does for the browser, with the same checks before
// storeReview(). A refusal is only a different "message".
static QVariant submitReview(const ServerCall &call, World &world)
{
    const auto stay = invitedStay(call.text("review_invitation_id"), world);
    if (!stay)
        return QVariantMap{{"message", "the invitation is unknown or has been used"}};
    if (std::ranges::none_of(ratedAspects, [&](const char *aspect) { return call.has(aspect); }))
        return QVariantMap{{"message", "the review has no score"}};
    storeReview(*stay, call, world);
    return QVariantMap{{"message", "ok"}};
}
SERVER_METHOD("mobile.submitReview", submitReview);

// {"bn": "410000001"} approves the review that the user wrote of this stay. It then appears on the property's page.
static QVariant publishReview(const ServerCall &call, World &world)
{
    auto stay = Reservations(world).find(call.text("bn"));
    // A review is published once, even if both the delayed approval and the control ask for it.
    // Ready-made reviews have no "review" and are refused too.
    if (!stay || !stay->values.contains("review") || stay->values["review_published"].toBool())
        return serverFault(ServerFaultCode::NotFound, call, "no review of this stay waits for approval");
    // Kept with the stay, where userReview() reads it. The property's page uses the separate
    // record below.
    stay->values["review_published"] = true;
    Reservations(world).save(*stay);

    const QVariantMap texts = stay->values["review"].toMap();
    const QString guestType = texts["stay_customer_type"].toString();
    // Both names become the type that the reviewer filter knows. Other types are stored as they
    // came.
    const bool isGroup = guestType == "group" || guestType == "with friends";
    // The profile's name is used only if no name was stored. An empty one stays empty, which keeps
    // an anonymous review anonymous.
    const QVariantMap author{{"name", texts.value("guest_name", profileNameOf(*stay, world))},
                             {"type", isGroup ? "review category group of friends" : guestType},
                             {"countrycode", stay->values["country"]},
                             {"nr_reviews", 1}};
    const qint64 propertyId = stay->values["hotel_id"].toLongLong();
    // Has the fields of reviewResponse(), so that getHotelReviews can put both kinds on one page.
    // A rating of 7.5 goes back to 3 points, the date is that of the approval, and the purpose is
    // cut at the first colon, because the business filter compares it with "business".
    world.table("published_reviews")
        .save({.owner = propertyId,
               .key = stay->key,
               .values = {{"hotel_id", propertyId},
                          {"review_id", stay->key.toLongLong()},
                          {"review_hash", "user-" + stay->key},
                          {"average_score", stay->values["rating"].toDouble() / pointsPerStep},
                          {"languagecode", call.language()},
                          {"date", Calendar::now().toSecsSinceEpoch()},
                          {"travel_purpose", texts["stay_purpose"].toString().section(u':', 0, 0)},
                          {"title", texts["title"]},
                          {"pros", texts["hotel_positive"]},
                          {"cons", texts["hotel_negative"]},
                          {"author", author}}});
    return QVariantMap{{"message", "ok"}};
}
SERVER_CONTROL("publishReview", publishReview);
