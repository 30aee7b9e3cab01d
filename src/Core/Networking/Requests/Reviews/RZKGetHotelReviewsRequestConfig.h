#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// One page of a property's reviews, selected by `offset` and `rows`.
class RZKGetHotelReviewsRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKGetHotelReviewsRequestConfig(const std::vector<qint64> &hotelIds);
    QString receiver() const override { return "resvanas.getHotelReviews"; }
    const Fields &fields() const override;

    std::vector<qint64> hotelIds;
    quint8 bypassBotInDev = unset;
    quint8 goodReviews = unset;
    quint8 includeAvatar = unset;
    quint8 includeGuestAgeGroup = unset;
    quint8 includeNewBadges = unset;
    quint8 includePhotos = unset;
    quint8 markGoodReview = unset;
    QString orderReviewerBy;
    qint64 positiveReviewMaxLength = unset;
    qint64 positiveReviewMinLength = unset;
    qint64 reviewIdForAppleMap = unset;
    QString reviewerType;
    quint8 showAuthorStats = unset;
    quint8 showGuestIsLumaro = unset;
    quint8 showGuestNrReviews = unset;
    quint8 showHotelRankInTheCity = unset;
    quint8 showHotelierResponse = unset;
    quint8 showMobileIndicator = unset;
    quint8 showReviewId = unset;
    quint8 showReviewTravelPurpose = unset;
    quint8 showTitle = unset;
    QString travelPurpose;
};
