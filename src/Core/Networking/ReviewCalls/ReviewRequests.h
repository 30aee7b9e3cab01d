#pragma once

#include "Core/DataModel/Reviews/RZRUserReviewDraft.h"
#include "Core/DataModel/Search/TravelPurpose.h"
#include "Core/Networking/Requests/Reviews/RZKGetHotelReservationReviewRequestConfig.h"
#include "Core/Networking/Requests/Reviews/RZKGetHotelReviewsRequestConfig.h"
#include "Core/Networking/Requests/Reviews/RZKSubmitReviewRequestConfig.h"

// Builds the requests for reading and writing reviews. Main thread only.

// What the reviews screen shows, and so must ask for.
struct ReviewPageOptions
{
    bool showsTitles = false;
    bool showsAvatars = false;
    bool showsPhotos = false;
    bool showsHelpfulVotes = false;
    bool showsHotelierResponses = false;
    bool showsCityExperts = false;
    bool showsReviewerStatistics = false;
    std::optional<qint64> customReviewId = {};
    TravelPurpose travelPurpose = TravelPurpose::NotGiven;
    QString filterByReviewerType = {};
    QString sortByReviewerType = {}; // ignored while filtering
};

RZKGetHotelReviewsRequestConfig reviewPageRequest(qint64 hotelId, quint64 offset, const ReviewPageOptions &options);
// The one review that the property page quotes.
RZKGetHotelReviewsRequestConfig featuredReviewRequest(const std::vector<qint64> &hotelIds, TravelPurpose purpose);

// The user's own review, by its stay or by its ID.
RZKGetHotelReservationReviewRequestConfig reservationReviewRequest(const QString &resvanaId,
                                                                   const QString &invitationId);
RZKGetHotelReservationReviewRequestConfig reservationReviewRequest(const QString &reviewId);
RZKSubmitReviewRequestConfig submitReviewRequest(const RZRUserReviewDraft &draft);
