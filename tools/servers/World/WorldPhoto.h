#pragma once

#include "servers/World/WorldProperty.h"

#include <optional>

enum class WorldScene {
    Facade,
    FacadeAtNight,
    Room,
    Bathroom,
    Lounge,
    Breakfast,
    Pool,
    Street,
    Skyline,
    Museum,
    Church,
    Mosque,
    Temple,
    Garden,
    Theatre,
    Market,
    Portrait,
    Beach,
    Mountains,
    SkylineAtNight
};

// A photo's description. The same seed renders the same image.
struct WorldPhoto
{
    qint64 id = 0;
    WorldScene scene = WorldScene::Room;
    quint64 seed = 0;
    qint64 roomId = -1;
    double stars = 3;
    bool isWarm = false;
    bool isAtSea = false;
    double aspectRatio = 4.0 / 3;

    // The first is the main photo.
    static std::vector<WorldPhoto> of(const WorldProperty &property);
    // Empty for a new listing whose photos still wait for approval.
    static std::vector<WorldPhoto> published(const WorldProperty &property);
    static qint64 propertyId(qint64 photoId);
    static WorldPhoto of(const AtlasPlace &city);
    // Nullopt for an unknown subject.
    static std::optional<WorldScene> sceneOf(const QString &subject, const QString &countryCode);
    // A picture of one subject in the city: what it is loved for, a kind of sight such as "museum", or "night".
    static std::optional<WorldPhoto> of(const AtlasPlace &city, const QString &subject);
};
