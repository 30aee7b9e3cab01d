#pragma once

#include "Core/Guides/Places/RZGuideCityOverview.h"
#include "Core/Guides/Places/RZGuideLocation.h"

#include <QHash>

class RZGuideObjectProvider;

struct GuideBounds
{
    CLLocationCoordinate2D southWest, northEast;

    // The border doesn't belong to them.
    bool contains(const CLLocationCoordinate2D &coordinate) const;
};

// A way to get around a city.
struct GuideTransport
{
    struct Provider
    {
        QString name, url;
    };

    QString type; // "metro", "taxi" and so on
    QString name, description;
    std::vector<Provider> providers;
};

// What a downloaded guide says. Immutable, and shared by all screens of the city.
class GuideContent
{
public:
    GuideContent(qint64 ufi, const QVariantMap &record);

    // Null if the guide has no such place.
    std::shared_ptr<const RZGuideLocation> locationForRecord(const RZLocationRecord &record) const
    {
        return places_.value(record);
    }

    RZGuideCityOverview overview;
    GuidePlaces<RZGuideLandmark> landmarks;
    GuidePlaces<RZGuideRestaurant> restaurants;
    GuidePlaces<RZGuideFoursquareRestaurant> foursquareRestaurants;
    GuidePlaces<RZGuideDistrict> districts;
    GuidePlaces<RZGuideCitySecret> citySecrets;
    std::optional<GuideBounds> bounds;
    std::vector<GuideTransport> cityTransportation;
    QString electricalSocket; // "type_c_plug" and so on
    QString language;         // in which it was downloaded

private:
    template <class Place>
    GuidePlaces<Place> read(const QVariantMap &record, const QString &key,
                            std::shared_ptr<const Place> (RZGuideObjectProvider::*build)(const QVariantMap &) const);

    const qint64 ufi_;
    QHash<RZLocationRecord, std::shared_ptr<const RZGuideLocation>> places_;
};
