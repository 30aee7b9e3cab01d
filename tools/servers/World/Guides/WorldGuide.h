#pragma once

#include "servers/World/WorldPhoto.h"

#include "Platform/MapServices/MapFeature.h"
#include "Platform/Maps/MapGeometry.h"

#include <QRectF>
#include <QStringList>

class StreetNetwork;

// A place that a city's guide describes, from the streets around the centre.
struct GuidePlace
{
    enum Kind { Landmark = 1, Restaurant, District, Secret };

    Kind kind;
    qint64 id;
    quint64 seed;
    QString subject; // "museum", "seafood", "jazz" and so on; empty for a district
    QString name;    // empty for districts and secrets, whose names depend on the language
    QString street;
    QString address;
    CLLocationCoordinate2D coordinate;
    const AtlasPlace *district = nullptr;
    QList<CLLocationCoordinate2D> outline = {}; // of a district

    // The first is the main photo. Restaurants have none.
    QList<qint64> photoIds() const;
    // Who recommends a secret.
    QString contributorName() const;
    qint64 contributorPhotoId() const;
};

// "museum", "garden" and so on; empty if the map's feature isn't a sight.
QString sightSubjectOf(MapFeature::Kind kind);

struct GuideStation
{
    qint64 id;
    QString name;
    bool isRailway;
    CLLocationCoordinate2D coordinate;
};

// The content of one city's guide, without its texts.
class WorldGuide
{
public:
    // The number tells the IDs of different guides apart.
    WorldGuide(const AtlasPlace &city, int number, const WorldAtlas &atlas, StreetNetwork &streets, quint64 seed);

    // The cities that have a guide.
    static const QList<qint64> &cityIds();
    // The city whose guide has this place or photo, or 0.
    static qint64 cityOfPlace(qint64 placeId);
    static qint64 cityOfPhoto(qint64 photoId);

    const AtlasPlace &city() const { return *city_; }
    // What the offline map covers, in map points.
    QRectF area() const;
    const std::vector<GuidePlace> &places() const { return places_; }
    std::vector<const GuidePlace *> places(GuidePlace::Kind kind) const;
    // Null if there is none.
    const GuidePlace *place(qint64 id) const;
    const std::vector<GuideStation> &stations() const { return stations_; }
    // Null if there is none.
    const GuideStation *nearestStation(const CLLocationCoordinate2D &coordinate) const;

    QList<qint64> cityPhotoIds() const;
    std::optional<WorldPhoto> photo(qint64 id) const;

private:
    qint64 placeId(GuidePlace::Kind kind, int index) const { return firstId_ + kind * 100 + index; }
    void addLandmarks(StreetNetwork &streets);
    void addRestaurants(StreetNetwork &streets);
    void addDistricts(const WorldAtlas &atlas, StreetNetwork &streets);
    void addSecrets(StreetNetwork &streets);
    GuidePlace placeNear(GuidePlace::Kind kind, int index, const CLLocationCoordinate2D &wanted,
                         StreetNetwork &streets) const;
    CLLocationCoordinate2D somewhereCentral(quint64 seed, double kilometres) const;
    CLLocationCoordinate2D centre() const { return {city_->latitude, city_->longitude}; }

    const AtlasPlace *city_;
    qint64 firstId_;
    quint64 seed_;
    std::vector<GuidePlace> places_;
    std::vector<GuideStation> stations_;
};
