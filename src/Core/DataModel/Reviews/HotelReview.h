#pragma once

#include "Core/DataModel/Reviews/RZReviewPhoto.h"
#include "Core/DataModel/Search/TravelPurpose.h"
#include "Core/Support/CountryCode.h"
#include "Core/Support/LanguageCode.h"

#include <QUrl>

#include <memory>

struct RZJSONHotelReview;

// A guest review.
struct HotelReview
{
    qint64 reviewId = 0; // 0 when unknown
    QString reviewHash;  // stable identifier
    QString title, pros, cons;
    float score = 0; // of 4
    QDateTime date;
    LanguageCode language;
    TravelPurpose travelPurpose = TravelPurpose::NotGiven;
    bool isFeatured = false;
    bool moderated = false;
    std::vector<RZReviewPhoto> photos;
    qint64 helpfulVoteCount = 0;
    QString hotelierResponse;
    QDateTime hotelierResponseDate;

    QString reviewerName, reviewerType;
    CountryCode country;
    QUrl avatarImageURL;
    QString cityExpert; // the city that the reviewer knows best
    qint64 reviewerNumberOfReviews = 0, reviewerNumberOfHelpfulVotes = 0;

    // Null if the response lacks a required field.
    static std::shared_ptr<const HotelReview> withJSON(const RZJSONHotelReview &response);

    float scoreOutOf10() const { return score * 2.5f; }
    bool hasText() const { return !pros.isEmpty() || !cons.isEmpty(); }

    // Negative if this one sorts first: reviews in the user's language, then English ones, then those in other
    // languages, then those with only a score; newest first within each group.
    int compare(const HotelReview &other) const;
    // The same, with the reviews of one reviewer type first.
    int compare(const HotelReview &other, const QString &onType) const;

    // Compares the identifiers if both have one, else the contents. An anonymous review without an identifier is never
    // a duplicate: several guests can give the same score on one day.
    bool isDuplicateOf(const HotelReview &other) const;
};
