#pragma once

#include <QtGlobal>

// The landing page of a city's guide.
struct CityGuideRoute
{
    qint64 cityUFI = 0;
    bool isModal = false; // presented with a close button instead of pushed
};

// The user's guides, with their downloads.
struct CityGuidesListRoute
{
    bool isModal = false;
};
