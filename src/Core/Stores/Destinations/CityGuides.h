#pragma once

#include "Platform/Foundation/Singletons.h"

#include <QtGlobal>

#include <functional>

// Which cities have a guide. Set by the guides feature; empty by default.
struct CityGuides
{
    static bool isGuideAvailableForCityUFI(qint64 city) { return availability()(city); }
    static std::function<bool(qint64 city)> &availability()
    {
        return singleton([] { return std::function([](qint64) { return false; }); });
    }
};
