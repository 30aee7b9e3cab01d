#pragma once

#include "Core/Guides/Content/CityGuide.h"

// The stored guide of a city at 50° N, 10° E, with landmarks on a line to the north, a kilometre from each other.
inline CityGuide sampleGuide(int landmarks)
{
    QVariantList places;
    for (int i = 0; i < landmarks; ++i)
        places += QVariantMap{{"b_id", i},
                              {"b_name", QString("Landmark %1").arg(i)},
                              {"b_lm_type_name", "Museum"},
                              {"b_lm_latitude", 50 + i * 0.009},
                              {"b_lm_longitude", 10}};
    constexpr qint64 city = -1;
    const QVariantMap bounds{{"b_min_lat", 49.9}, {"b_max_lat", 55}, {"b_min_lon", 9.9}, {"b_max_lon", 10.1}};
    return {{.cityUFI = city, .cityName = "Sample City", .location = {50, 10}},
            std::make_shared<GuideContent>(city, QVariantMap{{"b_landmarks", places}, {"b_boundaries", bounds}}),
            std::nullopt,
            SavedPlaces::forUFI(city)};
}
