#pragma once

#include "Core/DataModel/Reviews/RZReviewPhoto.h"

#include <QDateTime>

struct RZJSONHotelReservationReviewDetails;
struct RZJSONUserReview;

enum class RZRUserReviewStatus { None = 0, Invitation = 1, PendingApproval = 2, Published = 5 };

// A review that the user wrote, or is invited to write.
struct RZRUserReview
{
    QString resvanaID, invitationID;
    QString hotelID, hotelName, hotelCity, hotelCountryCode;
    QUrl hotelThumbnailURL;
    QDate checkinDate, checkoutDate;

    RZRUserReviewStatus status = RZRUserReviewStatus::None;
    QString submissionDateString, rating, scoreWord; // formatted by the server
    QString title, positiveBody, negativeBody;
    std::vector<RZReviewPhoto> photos;
    QString guestName, guestCountryCode;
    QUrl reviewURL;
    QString propertyResponse;
    QDateTime propertyResponseDate;
    qint64 helpfulVoteCount = 0, agreementVoteCount = 0;

    // A missing name or city of the property is taken from the stored reservation.
    static RZRUserReview withJSON(const RZJSONUserReview &response);
    // This response has no IDs, and less about the property's reply and the votes.
    static RZRUserReview withHotelReservationJSON(const RZJSONHotelReservationReviewDetails &response);

    QString statusString() const;
    QString hotelCountry() const;
    QString hotelLocationName() const; // "Lyon, France"
    QString guestLocationName() const;
};
