/*
 * Answers whether a city has a guide through a replaceable object. The base class says no for each
 * city, so an implementation overrides the query and is set with plugIn().
 */
#pragma once

#include "Platform/Foundation/PluggedIn.h"

#include <QtGlobal>

// Which cities have a guide. Main thread only.
class CityGuides
{
public:
    virtual ~CityGuides() = default;

    virtual bool isGuideAvailableForCityUFI(qint64) const { return false; }

    static void plugIn(std::shared_ptr<const CityGuides> guides)
    {
        PluggedIn<const CityGuides>::set(std::move(guides));
    }
    static const CityGuides &current() { return PluggedIn<const CityGuides>::get(); }
};
