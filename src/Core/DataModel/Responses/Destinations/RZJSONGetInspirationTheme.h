#pragma once

#include "Core/DataModel/Responses/Destinations/RZJSONGetInspirationThemeCity.h"

struct RZJSONGetInspirationTheme : RZJSONWrapper
{
    QString description;
    int destination_count = 0;
    QString id;
    int month = 0; // for which its places are recommended, if it is about one
    int photo_gradient_color = 0;
    QUrl photo_url;
    RZJSONList<RZJSONGetInspirationThemeCity> cities;

    const Fields &fields() const override;
};
