#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Travellers' tips, paged by `offset` and `howMany`.
class RZKGetDestinationReviewsRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKGetDestinationReviewsRequestConfig(const std::vector<qint64> &ufi);
    QString receiver() const override { return "mobile.getDestinationReviews"; }
    const Fields &fields() const override;

    std::vector<qint64> ufi;
    std::vector<qint64> attractionId;
    qint64 howMany = unset;
    qint64 minLen = unset;
    qint64 maxLen = unset;
    quint8 listAttractions = unset;
    QString reviewLanguage;
};
