/*
 * Declares what the discovery screens can load: content types for the two responses that are plain
 * lists, and functions that make a source for DiscoveryLoader.
 */
#pragma once

#include "Core/DataModel/Responses/Destinations/RZJSONDestinationDetails.h"
#include "Core/DataModel/Responses/Destinations/RZJSONGetInspirationTheme.h"
#include "Core/DataModel/Responses/Destinations/RZJSONThemeDetails.h"
#include "Core/Deals/RZContinent.h"
#include "Core/Discovery/DiscoveryLoader.h"

// DiscoveryLoader accepts only types derived from RZJSONWrapper and stores them as a dictionary,
// so the list needs this object around it.
struct InspirationThemes : RZJSONWrapper
{
    RZJSONList<RZJSONGetInspirationTheme> themes;

    const Fields &fields() const override;
};

struct Continents : RZJSONWrapper
{
    RZJSONList<RZContinent> continents;

    const Fields &fields() const override;
};

DiscoveryLoader<InspirationThemes>::Source inspirationThemes();
// With their largest cities.
DiscoveryLoader<Continents>::Source continentsToVisit();
DiscoveryLoader<RZJSONThemeDetails>::Source destinationsOfTheme(const QString &themeId);
// The theme may be empty.
DiscoveryLoader<RZJSONDestinationDetails>::Source cityPage(qint64 ufi, const QString &themeId);
