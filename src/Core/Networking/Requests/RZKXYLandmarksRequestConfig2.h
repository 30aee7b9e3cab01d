#pragma once

#include "Core/Networking/Requests/RZKXYRequestConfig2.h"

// Places of interest around a point.
class RZKXYLandmarksRequestConfig2 : public RZKXYRequestConfig2
{
public:
    QString receiver() const override { return "nearby_places_of_interest"; }
    QVariantMap requisites() const override;

    std::optional<double> latitude;
    std::optional<double> longitude;
    std::optional<double> radiusKm;
    QString queryLanguageCode;
};
