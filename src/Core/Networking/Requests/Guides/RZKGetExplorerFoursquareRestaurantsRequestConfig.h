#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKGetExplorerFoursquareRestaurantsRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKGetExplorerFoursquareRestaurantsRequestConfig(qint64 ufi);
    QString receiver() const override { return "mobile.getExplorerFoursquareRestaurants"; }
    const Fields &fields() const override;

    qint64 ufi;
    quint8 fullRestaurantList = unset;
    float sortLatitude = unset;
    float sortLongitude = unset;
    QString token;
};
