/*
 * Declares the review with member names of its own.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONUserReviewReviewerAgreeVotes : RZJSONWrapper
{
    QString agree_percent;
    double agree_percent_raw = 0;
    qint64 negative = 0;
    qint64 positive = 0;
    qint64 total_votes = 0;

    const Fields &fields() const override;
};

// A review that the user wrote, or is invited to write.
struct RZJSONUserReview : RZJSONWrapper
{
    QString resvanaID;
    QString invitationID;
    // An id held as text, so it isn't limited to a numeric range.
    QString hotelID;
    QString hotelCountryCode;
    // Unparsed text, unlike the QDateTime members below.
    QString submissionDateString;
    QString title;
    QString positiveBody;
    QString negativeBody;
    QString guestName;
    QString guestCountryCode;
    QString status;
    QString rating;
    QString scoreWord;
    QUrl reviewURL;
    QUrl hotelThumbnailURL;
    QDateTime checkinDate;
    QDateTime checkoutDate;
    QString propertyResponse;
    QDateTime propertyResponseDate;
    qint64 helpfulVoteCount = 0;
    QString cardType;
    QString hotelName;
    QString hotelCity;
    std::vector<QVariantMap> photos;
    // Null when no votes dictionary arrives, so check it before reading the counts.
    std::shared_ptr<const RZJSONUserReviewReviewerAgreeVotes> reviewer_agree_votes;

    const Fields &fields() const override;
};
