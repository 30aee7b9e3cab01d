#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKCityDescriptionRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKCityDescriptionRequestConfig(qint64 ufi);
    QString receiver() const override { return "mobile.cityDescription"; }
    const Fields &fields() const override;

    qint64 ufi = unset;
    QString themeId;
    quint8 includeDestInfo = unset;
    quint8 showReviews = unset;
    qint64 showReviewsCount = unset;
    quint8 showTopAttractions = unset;
    qint64 showTopAttractionsCount = unset;
    QStringList next;
};
