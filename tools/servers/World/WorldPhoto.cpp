#include "servers/World/WorldPhoto.h"

#include "servers/World/WorldCity.h"
#include "servers/World/WorldRandom.h"
#include "servers/World/WorldRoom.h"

namespace {

constexpr qint64 mostPhotos = 64;

} // namespace

std::vector<WorldPhoto> WorldPhoto::of(const WorldProperty &property)
{
    std::vector<WorldPhoto> photos;
    const auto add = [&](WorldScene scene, qint64 roomId = -1) {
        const auto number = qint64(photos.size());
        photos.push_back({property.id * mostPhotos + number, scene, WorldRandom::seed(property.seed, 100 + number),
                          roomId, property.stars, property.city->isWarm(), property.city->place().isAtSea});
    };

    const QList<int> facilities = property.facilities();
    const bool hasPool = facilities.contains(WorldFacility::pool) || facilities.contains(WorldFacility::outdoorPool);
    const std::vector<WorldRoom> rooms = WorldRoom::of(property);
    WorldRandom rng(WorldRandom::seed(property.seed, 6));
    if (hasPool && rng.chance(0.5))
        add(WorldScene::Pool);
    else if (rng.chance(0.45))
        add(WorldScene::Room, rooms.front().id);
    else
        add(rng.chance(0.3) ? WorldScene::FacadeAtNight : WorldScene::Facade);
    if (photos.front().scene != WorldScene::Facade)
        add(WorldScene::Facade);
    for (const WorldRoom &room : rooms) {
        add(WorldScene::Room, room.id);
        if (rng.chance(0.5))
            add(WorldScene::Room, room.id);
    }
    add(WorldScene::Bathroom);
    if (facilities.contains(WorldFacility::restaurant) || property.kind == PropertyKind::BedAndBreakfast)
        add(WorldScene::Breakfast);
    if (hasPool && photos.front().scene != WorldScene::Pool)
        add(WorldScene::Pool);
    add(WorldScene::Lounge);
    add(WorldScene::Street);
    return photos;
}

qint64 WorldPhoto::propertyId(qint64 photoId)
{
    return photoId / mostPhotos;
}

WorldPhoto WorldPhoto::of(const AtlasPlace &city)
{
    return {
        city.id,     WorldScene::Skyline, WorldRandom::seed(quint64(city.id), 7), -1, 3, std::abs(city.latitude) < 42,
        city.isAtSea};
}
