#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKGetTravelGuideContentRequestConfig : public RZKRequestConfig2
{
public:
    RZKGetTravelGuideContentRequestConfig(const QString &language, qint64 ufi);
    QString receiver() const override { return "mobile.getTravelGuideContent"; }
    const Fields &fields() const override;

    QString language;
    qint64 ufi;
    quint8 fullRestaurantList = unset;
    quint8 includeCitySecretsPhotos = unset;
    qint64 mapVersion = unset;
    quint8 shoppingAreas = unset;
};
