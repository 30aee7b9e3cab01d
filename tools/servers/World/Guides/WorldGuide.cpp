/*
 * Builds a guide to one city: sights and stations from the street network, invented restaurants
 * and secret places, and districts from the atlas. The constructor creates the places, and the
 * other methods look them up. Choices follow from seeds made of the world's seed, the city and the
 * place, so they can be repeated. Ids are arithmetic: a photo's id leads to its place, and a
 * place's id to its city, without a guide having to exist.
 */
#include "servers/World/Guides/WorldGuide.h"

#include "servers/World/Streets/Shapes.h"
#include "servers/World/Streets/StreetNames.h"
#include "servers/World/Streets/StreetNetwork.h"
#include "servers/World/WorldRandom.h"
#include "servers/World/WorldStyle.h"

#include <algorithm>
#include <map>
#include <numbers>

namespace {

// Guide 2 owns the place ids from 2000 to 2999. Each place owns four photo ids: place 2005 has
// 8020 to 8023, and the last of them shows the contributor. Changing either number changes the ids
// that clients may have stored.
constexpr qint64 idsOfGuide = 1000, photosOfPlace = 4;
constexpr int contributorPhoto = photosOfPlace - 1;

struct Contributor
{
    const char *name;
    quint64 portrait; // the seed of a picture that suits the name
};

const Contributor &contributorOf(const GuidePlace &place)
{
    static constexpr Contributor people[] = {{"Ana", 7},    {"Noor", 55}, {"Mika", 49}, {"Elif", 33},
                                             {"Tomas", 41}, {"Jun", 64},  {"Lea", 21},  {"Sami", 11}};
    // Name and portrait both come from this choice, so they stay together. Reordering the people
    // changes who recommends a place.
    return people[place.seed % std::size(people)];
}

WorldScene sceneOf(const GuidePlace &place, int number, const QString &countryCode)
{
    if (number == contributorPhoto)
        return WorldScene::Portrait;
    // Number 1 is a skyline for each kind of place. Otherwise this is a street, also for the main
    // picture of a district, which has no subject.
    if (number > 0 || place.kind == GuidePlace::District)
        return number == 1 ? WorldScene::Skyline : WorldScene::Street;
    return WorldPhoto::sceneOf(place.subject, countryCode).value_or(WorldScene::Street);
}

// The points that are nearer to this centre than to any other, and not far away.
QList<CLLocationCoordinate2D> outlineAround(const QPointF &centre, const QList<QPointF> &others)
{
    constexpr int corners = 28;
    const double farthest = 1300 * Shapes::metreAt(centre);
    QList<CLLocationCoordinate2D> outline;
    for (int corner = 0; corner < corners; ++corner) {
        const double angle = 2 * std::numbers::pi * corner / corners;
        const QPointF direction(std::cos(angle), std::sin(angle));
        double radius = farthest;
        for (const QPointF &other : others) {
            const QPointF gap = other - centre;
            const double towards = QPointF::dotProduct(gap, direction);
            // The border runs halfway between two centres, where the distance along the direction
            // times `towards` is half the squared gap. For a centre 1000 m away that is 500 m
            // straight ahead and 1000 m at an angle of 60°. Centres behind or at right angles set
            // no limit, and neither does one at the same point, which would otherwise divide by
            // zero.
            if (towards > 0)
                radius = std::min(radius, QPointF::dotProduct(gap, gap) / 2 / towards);
        }
        outline += Shapes::coordinateOf(centre + direction * radius);
    }
    // Repeats the first point to close the ring.
    outline += outline.first();
    return outline;
}

} // namespace

QString sightSubjectOf(MapFeature::Kind kind)
{
    switch (kind) {
    case MapFeature::Museum: return QStringLiteral("museum");
    case MapFeature::PlaceOfWorship: return QStringLiteral("worship");
    case MapFeature::Garden: return QStringLiteral("garden");
    case MapFeature::Theatre: return QStringLiteral("theatre");
    case MapFeature::Market: return QStringLiteral("market");
    // Null tells addLandmarks() that this kind isn't a sight.
    default: return {};
    }
}

QList<qint64> GuidePlace::photoIds() const
{
    if (kind == Restaurant)
        return {};
    constexpr int placesWithSeveral = 6;
    const qint64 first = id * photosOfPlace;
    // Landmarks whose ids end in 00 to 05 have two photos, other places one.
    return kind == Landmark && id % 100 < placesWithSeveral ? QList{first, first + 1} : QList{first};
}

QString GuidePlace::contributorName() const
{
    return QLatin1String(contributorOf(*this).name);
}

qint64 GuidePlace::contributorPhotoId() const
{
    // photoIds() doesn't list this photo, as it shows a person and not the place.
    return id * photosOfPlace + contributorPhoto;
}

const QList<qint64> &WorldGuide::cityIds()
{
    // The position in this list determines the ids of a guide's places and photos, so new cities
    // belong at the end. Inserting one earlier would shift the ids of those after it.
    static const QList<qint64> ids{20088325, -3414440, -2960561, -2601889, -2140479, -1995499, -1898541,
                                   -1746443, -1603135, -1456928, -1353149, -782831,  -755070,  -666610,
                                   -390625,  -372490,  -126693,  -121726,  -73635};
    return ids;
}

qint64 WorldGuide::cityOfPlace(qint64 placeId)
{
    // Guides are numbered from 1: place 2005 gives 2, and so the second city. An id outside the
    // guides gives 0.
    return cityIds().value(placeId / idsOfGuide - 1);
}

qint64 WorldGuide::cityOfPhoto(qint64 photoId)
{
    return cityOfPlace(photoId / photosOfPlace);
}

// Keeps a pointer to the city, and the districts' places point into the atlas too, so the atlas
// data must outlive the guide.
WorldGuide::WorldGuide(const AtlasPlace &city, int number, const WorldAtlas &atlas, StreetNetwork &streets,
                       quint64 seed)
    : city_(&city), firstId_(number * idsOfGuide), seed_(WorldRandom::seed(seed, quint64(city.id)))
{
    addLandmarks(streets);
    addRestaurants(streets);
    addDistricts(atlas, streets);
    addSecrets(streets);
}

QRectF WorldGuide::area() const
{
    constexpr double radius = 5000; // metres; most of the districts
    const QPointF middle = Shapes::pointFor(centre());
    return Shapes::squareAround(middle, radius * Shapes::metreAt(middle));
}

std::vector<const GuidePlace *> WorldGuide::places(GuidePlace::Kind kind) const
{
    std::vector<const GuidePlace *> found;
    // Iterates by reference, because the result points into places_. Adding places afterwards
    // could invalidate these pointers.
    for (const GuidePlace &place : places_) {
        if (place.kind == kind)
            found.push_back(&place);
    }
    return found;
}

const GuidePlace *WorldGuide::place(qint64 id) const
{
    const auto found = std::ranges::find(places_, id, &GuidePlace::id);
    return found == places_.end() ? nullptr : &*found;
}

const GuideStation *WorldGuide::nearestStation(const CLLocationCoordinate2D &coordinate) const
{
    const auto nearest = std::ranges::min_element(
        stations_, {}, [&](const GuideStation &station) { return metersBetween(station.coordinate, coordinate); });
    return nearest == stations_.end() ? nullptr : &*nearest;
}

// Places

GuidePlace WorldGuide::placeNear(GuidePlace::Kind kind, int index, const CLLocationCoordinate2D &wanted,
                                 StreetNetwork &streets) const
{
    // Finds a plot near the wanted position, which provides the street and the address. The seed
    // depends on the id alone within a guide, so a place keeps it when other kinds get more
    // places. Callers fill in the subject and the name where there is one.
    const Plot plot = streets.plotNear(wanted, centre());
    const qint64 id = placeId(kind, index);
    return {.kind = kind,
            .id = id,
            .seed = WorldRandom::seed(seed_, quint64(id)),
            .subject = {},
            .name = {},
            .street = plot.street,
            .address = WorldStyle::of(city_->countryCode, city_->regionId).address(plot.street, plot.houseNumber).text,
            .coordinate = plot.coordinate};
}

void WorldGuide::addLandmarks(StreetNetwork &streets)
{
    constexpr double farthest = 2600;
    constexpr int mostOfAKind = 5;
    std::map<MapFeature::Kind, int> counts;
    int count = 0;
    for (const Landmark &landmark : streets.landmarksAround(centre(), farthest)) {
        // Stations are kept apart from the places, and don't count towards the limit for each
        // kind.
        if (landmark.kind == MapFeature::RailwayStation || landmark.kind == MapFeature::MetroStation) {
            stations_.push_back({firstId_ + qint64(stations_.size()), landmark.name,
                                 landmark.kind == MapFeature::RailwayStation, landmark.coordinate});
            continue;
        }
        const QString subject = sightSubjectOf(landmark.kind);
        const bool isNameTaken = std::ranges::find(places_, landmark.name, &GuidePlace::name) != places_.end();
        // The count is raised last, so landmarks without a subject or with a name already taken
        // don't use up the five.
        if (subject.isEmpty() || isNameTaken || ++counts[landmark.kind] > mostOfAKind)
            continue;
        GuidePlace place = placeNear(GuidePlace::Landmark, count++, landmark.coordinate, streets);
        place.subject = subject;
        place.name = landmark.name;
        // The plot is only needed for the address; the landmark stays where the map has it.
        place.coordinate = landmark.coordinate;
        places_.push_back(std::move(place));
    }
}

CLLocationCoordinate2D WorldGuide::somewhereCentral(quint64 seed, double kilometres) const
{
    // A generator of its own for each call makes the position independent of the calls before it.
    // Restaurants use the seeds 500 to 523 and secrets 700 to 705; overlapping ranges would put
    // places at related positions.
    WorldRandom rng(WorldRandom::seed(seed_, seed));
    const QPointF middle = Shapes::pointFor(centre());
    return Shapes::coordinateOf(middle
                                + QPointF(rng.spread(), rng.spread()) * 1000 * kilometres * Shapes::metreAt(middle));
}

void WorldGuide::addRestaurants(StreetNetwork &streets)
{
    constexpr int count = 24;
    constexpr quint64 stride = 101; // neighbouring names are of one pattern
    const QStringList cuisines{"local", "seafood", "grill", "vegetarian", "italian", "japanese", "indian", "bistro"};
    const StreetNames &names = StreetNames::of(*city_);
    for (int index = 0; index < count; ++index) {
        GuidePlace place =
            placeNear(GuidePlace::Restaurant, index, somewhereCentral(500 + quint64(index), 1.4), streets);
        // Every third restaurant is local, which makes at least 8 of 24. The 8 in the remainder
        // has to match the length of the list.
        place.subject = index % 3 == 0 ? cuisines.first() : cuisines[qsizetype(place.seed % 8)];
        // Neighbouring restaurants are 101 apart: if the seed leaves 7, they pick 707, 808 and so
        // on.
        place.name = names.pick(StreetNames::Restaurant, (seed_ % 1000 + quint64(index)) * stride);
        places_.push_back(std::move(place));
    }
}

void WorldGuide::addDistricts(const WorldAtlas &atlas, StreetNetwork &streets)
{
    const std::span<const AtlasPlace> districts = atlas.districtsOf(city_->id);
    const auto pointOf = [](const AtlasPlace &place) { return Shapes::pointFor({place.latitude, place.longitude}); };
    int index = 0;
    for (const AtlasPlace &district : districts) {
        QList<QPointF> others;
        for (const AtlasPlace &other : districts) {
            // Compares addresses, which works because both loops refer to the elements of the same
            // span.
            if (&other != &district)
                others += pointOf(other);
        }
        const CLLocationCoordinate2D middle{district.latitude, district.longitude};
        GuidePlace place = placeNear(GuidePlace::District, index++, middle, streets);
        // The outline is built around the district's centre, so the place must lie there and not
        // at the plot that was found.
        place.coordinate = middle;
        place.district = &district;
        place.outline = outlineAround(pointOf(district), others);
        places_.push_back(std::move(place));
    }
}

void WorldGuide::addSecrets(StreetNetwork &streets)
{
    int index = 0;
    for (const char *subject : {"courtyard", "bookshop", "view", "bakery", "jazz", "cinema"}) {
        // The index determines the id and the position, so reordering the subjects moves them to
        // other places.
        GuidePlace place = placeNear(GuidePlace::Secret, index, somewhereCentral(700 + quint64(index), 1.2), streets);
        place.subject = QLatin1String(subject);
        places_.push_back(std::move(place));
        ++index;
    }
}

// Photos

QList<qint64> WorldGuide::cityPhotoIds() const
{
    // These are the photo ids that a place with the id firstId_ would have, so no place may use
    // that id.
    const qint64 first = firstId_ * photosOfPlace;
    return {first, first + 1, first + 2};
}

std::optional<WorldPhoto> WorldGuide::photo(qint64 id) const
{
    const int number = int(id % photosOfPlace);
    const auto described = [&](WorldScene scene) {
        WorldPhoto photo = WorldPhoto::of(*city_);
        photo.id = id;
        photo.scene = scene;
        photo.seed = WorldRandom::seed(seed_, 5000 + quint64(id));
        photo.aspectRatio = 2;
        return photo;
    };
    // Has to come before the search for a place, since no place belongs to these ids.
    if (cityPhotoIds().contains(id))
        return number == 0 ? WorldPhoto::of(*city_) : described(number == 1 ? WorldScene::Street : WorldScene::Garden);
    const GuidePlace *pictured = place(id / photosOfPlace);
    if (!pictured)
        return std::nullopt;
    WorldPhoto photo = described(sceneOf(*pictured, number, city_->countryCode));
    // The portrait's seed replaces the one made from the id, so that the face suits the
    // contributor's name.
    if (photo.scene == WorldScene::Portrait)
        photo.seed = contributorOf(*pictured).portrait;
    return photo;
}
