#pragma once

#include <QtGlobal>

// The landing page of a city's guide.
struct CityGuideRoute
{
    qint64 cityUFI = 0;
};

// The user's guides, with their downloads.
struct CityGuidesListRoute
{
};
