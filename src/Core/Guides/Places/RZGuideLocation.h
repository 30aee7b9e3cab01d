#pragma once

#include "Core/Guides/Places/RZLocationRecord.h"
#include "Core/Guides/Places/WeeklyHours.h"
#include "Platform/Maps/MapGeometry.h"

#include <QStringList>
#include <QUrl>

#include <memory>

// A place of a city's guide. Immutable once the provider has built it. Texts that the guide lacks are empty.
struct RZGuideLocation
{
    virtual ~RZGuideLocation() = default;

    // The first photo: the downloaded file, or else its address on the server.
    QUrl headerPhotoURL() const;
    // The photos that were downloaded.
    QList<QUrl> offlineImages() const;

    RZLocationRecord locationRecord;
    qint64 cityUFI = 0; // of the guide
    QString locationId;
    QString locationName;
    // What kind of place it is, for a line under the name: "Museum", "Seafood".
    QString locationType;
    QString locationDescription, locationShortDescription, locationMediumDescription;
    CLLocationCoordinate2D location;
    QString address, linkURLString, phoneString;
    QString openingHoursString;
    // For whether the place is open now, and for the list of days.
    std::optional<WeeklyHours> denormalizedOpeningHours, numericOpeningHours;
    QStringList photoPaths, thumbnailPaths;
};

struct GuideTheme
{
    QString id; // "food", "romance" and so on
    QString name;
};

struct RZGuideLandmark : RZGuideLocation
{
    std::vector<GuideTheme> themes;
    int typeID = 0;
};

enum class GuidePriceRange { Unknown, CheapEat, MidRange, MidRangeHigh, Pricey };

struct RZGuideRestaurant : RZGuideLocation
{
    std::vector<GuideTheme> themes;
    QStringList cuisines;
    GuidePriceRange priceRange = GuidePriceRange::Unknown;
};

struct RZGuideFoursquareRestaurant : RZGuideRestaurant
{
    QVariantList openingHoursSchedule, tipsArray;
    QStringList photoURLStrings;
    float ratingScore = 0, ratingVotes = 0;
    QString topReasonString;
    QString fourSquareURLString; // the place's page there
};

struct RZGuideDistrict : RZGuideLocation
{
    std::vector<CLLocationCoordinate2D> districtPolygonPoints;
};

// A tip by someone who lives in the city.
struct RZGuideCitySecret : RZGuideLocation
{
    QUrl contributorPhotoURL() const;

    QString contributorName, contributorDescription;
    QString contributorPhotoPath;
};

template <class Place>
using GuidePlaces = std::vector<std::shared_ptr<const Place>>;
