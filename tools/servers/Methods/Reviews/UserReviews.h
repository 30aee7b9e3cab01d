#pragma once

#include "servers/Methods/ServerCall.h"
#include "servers/World/StoredTable.h"

// The user's review of a stay is kept in the reservation: "rating" (out of ten), and "review" with the texts if the
// user wrote it. Such a review waits for approval until it is "review_published"; the seeded ones are published.

inline constexpr const char *ratedAspects[] = {"hotel_clean",    "hotel_comfort", "hotel_location",
                                               "hotel_services", "hotel_staff",   "hotel_value"};

// The name of a reviewer who gave no other one. The forms show the same, so it isn't that of the reservation.
QString profileNameOf(const StoredRecord &stay, World &world);

// Only while the stay can still be reviewed.
std::optional<StoredRecord> invitedStay(const QString &invitation, World &world);
// Takes the arguments of mobile.submitReview.
void storeReview(StoredRecord stay, const ServerCall &review, World &world);

// The entries of resvanas.getHotelReviews for the reviews that users wrote, the newest first.
QVariantList publishedReviewsOf(qint64 propertyId, const ServerCall &call, World &world);
