#pragma once

#include <functional>

// For which cities the application has a guide. Whoever keeps guides says so here; until then there are none.
struct CityGuides
{
    static inline std::function<bool(long long city)> isGuideAvailableForCityUFI = [](long long) { return false; };
};
