#pragma once

#include "Core/Guides/Catalogue/RZTravelGuideCity.h"
#include "Core/Guides/Content/GuideContent.h"
#include "Core/Guides/Places/SavedPlaces.h"
#include "Core/Guides/Stays/GuideStay.h"

// One city's guide, as it was when it was looked up: the catalogue's entry, the stored content and the stay that
// unlocks it. Only the saved places are shared and change. Main thread only.
struct CityGuide
{
    bool isAvailableOffline() const { return content != nullptr; }
    bool isAccessible() const { return resvana.has_value(); }
    bool isPastTrip() const { return resvana && resvana->isPast(); }
    bool isSuburbGuide() const { return resvana && resvana->isInSuburb(); }
    int mapSizeInMB() const { return int(city.mapSize / (1024 * 1024)); }
    // The languages in which it can be downloaded.
    const QStringList &guideLanguages() const;
    // Logs an event if it isn't.
    bool isCurrentLanguageAvailable() const;
    // The reserved property, or else the city's centre.
    CLLocationCoordinate2D startingPoint() const;
    // Of the reserved property: the downloaded file, or else its address on the server. Empty without a stay.
    QUrl hotelPhotoURL() const;

    RZTravelGuideCity city;
    std::shared_ptr<const GuideContent> content;    // null until the guide is stored
    std::optional<GuideStay> resvana;               // the most relevant one
    std::shared_ptr<const SavedPlaces> savedPlaces; // changed through RZTripAssistant
};
