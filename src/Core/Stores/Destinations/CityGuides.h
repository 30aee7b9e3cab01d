#pragma once

#include <QtGlobal>

#include <functional>

// For which cities the application has a guide. Whoever keeps guides says so here; until then there are none.
struct CityGuides
{
    static inline std::function<bool(qint64 city)> isGuideAvailableForCityUFI = [](qint64) { return false; };
};
