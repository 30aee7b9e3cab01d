#pragma once

#include <QtGlobal>

#include <functional>

enum class GuidePlaceKind;

// The landing page of a city's guide, which is downloaded first if necessary. A tablet opens the list of guides instead
// for a guide that isn't stored.
struct CityGuideRoute
{
    qint64 cityUFI = 0;
    bool isModal = false; // presented with a close button instead of pushed
    // On a tablet, only the list of guides may open the page with tabs.
    bool isFromList = false;
    // Called when the landing page is shown, which may be after a download.
    std::function<void()> opened = {};
};

// The user's guides, with their downloads.
struct CityGuidesListRoute
{
    bool isModal = false;
    qint64 scrollToUfi = 0; // the guide that the user has just seen offered
};

// The routes below need a downloaded guide.

// Pushes the map of a guide, with all its places.
struct GuideMapRoute
{
    qint64 cityUFI = 0;
    bool isFocusedOnHotel = true;
};

// Pushes the details of a landmark, restaurant, district or city secret.
struct GuidePlaceRoute
{
    qint64 cityUFI = 0;
    GuidePlaceKind kind = {};
    qint64 identifier = 0; // as in its RZLocationRecord
};

// Pushes what the traveller needs to know about the property reserved in the city.
struct GuidePracticalsRoute
{
    qint64 cityUFI = 0;
};

// Shows one place on the map of its guide. If the user came from that map, this returns to it.
struct GuidePlaceOnMapRoute
{
    qint64 cityUFI = 0;
    GuidePlaceKind kind = {};
    qint64 identifier = 0;
};
