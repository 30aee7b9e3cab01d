/*
 * Describes the pictures of properties and cities as scenes with seeds; no image is made here. A
 * property's list starts with the main photo, goes on with its rooms and shared areas, and is then
 * filled with repeats of those until its length suits the stars. The random choices come from the
 * property's seed, so a later call can rebuild the list. A city's picture instead starts from a
 * subject word, which a table turns into a scene, in some cases depending on the country.
 */
#include "servers/World/WorldPhoto.h"

#include "servers/World/Destinations/WorldDestination.h"
#include "servers/World/WorldCity.h"
#include "servers/World/WorldRandom.h"
#include "servers/World/WorldRoom.h"

namespace {

// A property's photo IDs are its own ID times this, plus the position in the list. Positions must
// stay below 64, or an ID would fall into the range of the next property. Photo 3 of property 10
// gets 643, and 643 / 64 leads back to 10.
constexpr qint64 mostPhotos = 64;

WorldScene worshipIn(const QString &countryCode)
{
    const QString style = WorldStyle::of(countryCode).key();
    return style == u"tr" || style == u"ar"                    ? WorldScene::Mosque
        : style == u"ja" || style == u"zh" || style == u"asia" ? WorldScene::Temple
                                                               : WorldScene::Church;
}

} // namespace

std::vector<WorldPhoto> WorldPhoto::of(const WorldProperty &property)
{
    std::vector<WorldPhoto> photos;
    const auto add = [&](WorldScene scene, qint64 roomId = -1) {
        const auto number = qint64(photos.size());
        // The position is part of the seed, so two photos of the same room don't come out as the
        // same image.
        photos.push_back({property.id * mostPhotos + number, scene, WorldRandom::seed(property.seed, 100 + number),
                          roomId, property.stars, property.city->isWarm(), property.city->place().isAtSea});
    };

    const QList<int> facilities = property.facilities();
    const bool hasPool = facilities.contains(WorldFacility::pool) || facilities.contains(WorldFacility::outdoorPool);
    const std::vector<WorldRoom> rooms = WorldRoom::of(property);
    WorldRandom rng(WorldRandom::seed(property.seed, 6));
    // The main photo is settled first because later steps look at it to avoid showing the pool or
    // the facade twice. There must be at least one room here.
    if (hasPool && rng.chance(0.5))
        add(WorldScene::Pool);
    else if (rng.chance(0.45))
        add(WorldScene::Room, rooms.front().id);
    else
        add(rng.chance(0.3) ? WorldScene::FacadeAtNight : WorldScene::Facade);
    // A facade at night doesn't count, so such a property also gets one by day.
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

    // Better properties show more, among them upright pictures and a panorama.
    const auto count = std::clamp<size_t>(size_t(6 + property.stars * rng.between(2, 7)), 10, 39);
    // The bound known is fixed before the loop, so repeats are drawn from the basic list alone and
    // not from other repeats. With 3 stars the count is 12 to 26; without stars 6 is raised to 10.
    // A basic list that is already long enough is left as it is.
    for (size_t known = photos.size(); photos.size() < count;) {
        const WorldPhoto subject = photos[size_t(rng.below(int(known)))];
        add(subject.scene, subject.roomId);
        if (rng.chance(0.25))
            photos.back().aspectRatio = 3.0 / 4;
    }
    // Added after the count is reached, so the panorama comes on top of it and is the last photo.
    if (property.stars >= 3) {
        add(WorldScene::Skyline);
        photos.back().aspectRatio = 2.5;
    }
    return photos;
}

std::vector<WorldPhoto> WorldPhoto::published(const WorldProperty &property)
{
    const bool isWaiting = property.reviews == 0 && property.seed % 4 == 0;
    return isWaiting ? std::vector<WorldPhoto>() : of(property);
}

qint64 WorldPhoto::propertyId(qint64 photoId)
{
    // Whole division drops the position. This holds for property photos only, as a city's picture
    // carries the plain city ID.
    return photoId / mostPhotos;
}

std::optional<WorldScene> WorldPhoto::sceneOf(const QString &subject, const QString &countryCode)
{
    // Built on each call because two entries depend on the country. Subjects must match exactly,
    // including case.
    const std::pair<const char *, WorldScene> scenes[] = {{"beach", WorldScene::Beach},
                                                          {"oldtown", WorldScene::Street},
                                                          {"museums", WorldScene::Museum},
                                                          {"food", WorldScene::Market},
                                                          {"nightlife", WorldScene::SkylineAtNight},
                                                          {"shopping", WorldScene::Market},
                                                          {"nature", WorldScene::Mountains},
                                                          {"romance", WorldScene::Street},
                                                          {"family", WorldScene::Garden},
                                                          {"relaxing", WorldScene::Garden},
                                                          {"snow", WorldScene::Mountains},
                                                          {"hiking", WorldScene::Mountains},
                                                          {"history", worshipIn(countryCode)},
                                                          {"architecture", WorldScene::Skyline},
                                                          {"museum", WorldScene::Museum},
                                                          {"worship", worshipIn(countryCode)},
                                                          {"garden", WorldScene::Garden},
                                                          {"theatre", WorldScene::Theatre},
                                                          {"market", WorldScene::Market},
                                                          {"night", WorldScene::SkylineAtNight},
                                                          {"courtyard", WorldScene::Garden},
                                                          {"bookshop", WorldScene::Lounge},
                                                          {"view", WorldScene::Skyline},
                                                          {"bakery", WorldScene::Breakfast},
                                                          {"jazz", WorldScene::Theatre},
                                                          {"cinema", WorldScene::FacadeAtNight}};
    const auto scene = std::ranges::find(scenes, subject, [](const auto &each) { return QString(each.first); });
    return scene == std::end(scenes) ? std::nullopt : std::optional(scene->second);
}

WorldPhoto WorldPhoto::of(const AtlasPlace &city)
{
    // Throws std::bad_optional_access if the destination's subject isn't in the table of
    // sceneOf(), so the two must be kept in step.
    return of(city, WorldDestination::of(city).picturedSubject()).value();
}

std::optional<WorldPhoto> WorldPhoto::of(const AtlasPlace &city, const QString &subject)
{
    const std::optional<WorldScene> scene = sceneOf(subject, city.countryCode);
    if (!scene)
        return std::nullopt;
    // ID and seed depend on the city alone. Subjects with the same scene, such as food and
    // shopping, therefore share one picture within a city. Latitude counts in both hemispheres: 41
    // and -41 are warm, 42 isn't.
    return WorldPhoto{.id = city.id,
                      .scene = *scene,
                      .seed = WorldRandom::seed(quint64(city.id), 7),
                      .isWarm = std::abs(city.latitude) < 42,
                      .isAtSea = city.isAtSea};
}
