#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKGetHotelReviewScoresRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKGetHotelReviewScoresRequestConfig(const std::vector<qint64> &hotelIds);
    QString receiver() const override { return "resvanas.getHotelReviewScores"; }
    const Fields &fields() const override;

    std::vector<qint64> hotelIds;
    QString customerType;
};
