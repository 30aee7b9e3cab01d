#pragma once

#include <QtGlobal>

#include <functional>

// Which cities have a guide. Set by the guides feature; empty by default.
struct CityGuides
{
    static inline std::function<bool(qint64 city)> isGuideAvailableForCityUFI = [](qint64) { return false; };
};
