/*
 * Creates the cities, properties, guides and files of an invented world from a seed, as they are
 * asked for, and opens the database for what is stored. Cities and guides are cached behind
 * pointers, so the properties handed out stay in place while more cities are made. The ID of a
 * property encodes its city's position in the atlas, which lets property() find it without a
 * search.
 */
#include "servers/World/World.h"

#include "FoundationExtensions/StringUtilities.h"
#include "servers/World/Guides/WorldGuide.h"
#include "servers/World/Streets/StreetNetwork.h"
#include "servers/World/WorldFiles.h"
#include "servers/World/WorldRandom.h"

#include <algorithm>

namespace {

// A city's property IDs are contiguous; photo and room IDs are derived from the property's.
constexpr qint64 idsPerCity = 4096;

} // namespace

// The network keeps a reference to the atlas, which therefore has to outlive it.
World::World(quint64 seed) : seed_(seed), streets_(std::make_unique<StreetNetwork>(*atlas_, seed))
{
    resetState();
}

// Defined here because a unique_ptr can only delete a type that is complete, and the headers above
// make these so.
World::~World() = default;

Error World::openDatabase(const QString &path)
{
    return database_.open(path, SqliteDatabase::ReadWrite);
}

void World::resetState()
{
    // Cities and guides stay, since they follow from the seed alone. The constructor comes through
    // here too, so a world works in memory until openDatabase() gives it a file.
    states_.clear();
    logIfFailed("Opening the world's database", database_.openInMemory());
}

StoredTable World::table(const char *name, Seed *seed)
{
    StoredTable table(database_, QString::fromLatin1(name));
    const Error error = database_.transaction([&] {
        // The seed runs only when create() reports true. Both share a transaction, so a table is
        // not left behind without its first rows. A failure is logged, and the table is returned
        // all the same.
        if (table.create() && seed)
            seed(table, *this);
        return Error();
    });
    logIfFailed("Creating a table", error);
    return table;
}

const WorldCity &World::city(const AtlasPlace &place)
{
    // The address of the place is the key, so callers must pass the atlas's own entry and not a
    // copy.
    auto &city = cities_[&place];
    if (!city)
        city = makeCity(place, streets_.get());
    return *city;
}

std::unique_ptr<WorldCity> World::makeCity(const AtlasPlace &place, StreetNetwork *streets) const
{
    // The subtraction is valid only for an element of the atlas's list. The first city gets the
    // IDs from 4096, so smaller ones belong to no city.
    const qint64 position = &place - atlas_->cities().data();
    return std::make_unique<WorldCity>(*atlas_, streets, place, WorldRandom::seed(seed_, quint64(place.id)),
                                       (position + 1) * idsPerCity);
}

const WorldProperty *World::property(qint64 id)
{
    // ID 8195 gives 8195 / 4096 - 1 = 1, the second city, and the remainder 3, its fourth
    // property. IDs beyond the last city or its last property give null.
    const qint64 position = id / idsPerCity - 1;
    if (position < 0 || position >= qint64(atlas_->cities().size()))
        return nullptr;
    const auto properties = city(atlas_->cities()[position]).properties();
    const qint64 index = id % idsPerCity;
    return index < qint64(properties.size()) ? &properties[index] : nullptr;
}

std::vector<const WorldProperty *> World::around(double latitude, double longitude, double kilometres)
{
    constexpr double widestCity = 25;
    std::vector<std::pair<double, const WorldProperty *>> near;
    // Properties lie some way from the centre of their city, so cities are searched farther out
    // than the properties themselves may be.
    for (const AtlasPlace *place : atlas_->citiesWithin(latitude, longitude, kilometres + widestCity)) {
        for (const WorldProperty &property : city(*place).properties()) {
            const double distance = kilometresBetween(latitude, longitude, property.latitude, property.longitude);
            if (distance <= kilometres)
                near.emplace_back(distance, &property);
        }
    }
    // Pairs are compared by distance first, so the nearest property leads.
    std::ranges::sort(near);
    std::vector<const WorldProperty *> found;
    found.reserve(near.size());
    for (const auto &[distance, property] : near)
        found.push_back(property);
    return found;
}

std::vector<const WorldProperty *> World::inside(double south, double north, double west, double east)
{
    const auto isInside = [&](double latitude, double longitude, double margin) {
        if (latitude < south - margin || latitude > north + margin)
            return false;
        // A box over the date line ends west of where it begins.
        return west <= east ? longitude >= west - margin && longitude <= east + margin
                            : longitude >= west - margin || longitude <= east + margin;
    };
    // In degrees: a city whose centre is just outside the box may still have properties in it.
    constexpr double widestCity = 0.25;
    constexpr int mostCities = 60; // limits very large boxes to the largest cities
    std::vector<const WorldProperty *> found;
    int cities = 0;
    for (const AtlasPlace &place : atlas_->cities()) {
        if (!isInside(place.latitude, place.longitude, widestCity))
            continue;
        if (++cities > mostCities)
            break;
        for (const WorldProperty &property : city(place).properties()) {
            if (isInside(property.latitude, property.longitude, 0))
                found.push_back(&property);
        }
    }
    std::ranges::sort(found, std::ranges::greater(), &WorldProperty::popularity);
    return found;
}

std::vector<const WorldProperty *> World::named(const QString &typed, int limit)
{
    constexpr qsizetype shortest = 4;
    const QString text = folded(typed);
    std::vector<const WorldProperty *> found;
    // The length is checked after folding, as that may change it. Shorter texts find nothing.
    if (text.size() < shortest)
        return found;
    const auto isNamed = [&](const WorldProperty &property) { return folded(property.name()).contains(text); };
    // Many cities may share a style, so each style is asked only once whether its names can
    // contain the text.
    std::map<const WorldStyle *, bool> styles;
    for (const AtlasPlace &place : atlas_->cities()) {
        if (int(found.size()) >= limit)
            break;
        // Making every city would be slow and fill the cache. One that is not cached yet is ruled
        // out by its style, or else by a temporary city without streets, and only a match makes
        // the lasting one. The names must therefore not depend on the streets.
        if (!cities_.contains(&place)) {
            const WorldStyle &style = WorldStyle::of(place.countryCode, place.regionId);
            const auto [hasNames, isNew] = styles.try_emplace(&style);
            if (isNew)
                hasNames->second = style.hasNames(text);
            if (!hasNames->second || std::ranges::none_of(makeCity(place, nullptr)->properties(), isNamed))
                continue;
        }
        for (const WorldProperty *property : city(place).byPopularity()) {
            // The limit may be reached in the middle of a city; the check above then ends the
            // search before the next one.
            if (int(found.size()) < limit && isNamed(*property))
                found.push_back(property);
        }
    }
    return found;
}

const WorldGuide *World::guide(qint64 cityId)
{
    const qsizetype index = WorldGuide::cityIds().indexOf(cityId);
    const AtlasPlace *city = atlas_->find(PlaceKind::City, cityId);
    // Checked before the cache is touched, so that an unknown ID does not leave an empty entry
    // there.
    if (index < 0 || !city)
        return nullptr;
    auto &guide = guides_[cityId];
    if (!guide)
        guide = std::make_unique<WorldGuide>(*city, int(index) + 1, *atlas_, *streets_, seed_);
    return guide.get();
}

std::optional<WorldPhoto> World::guidePhoto(qint64 id)
{
    // The photo's ID tells the city, whose guide is made now if need be. A city without a guide
    // has no photos.
    const WorldGuide *owner = guide(WorldGuide::cityOfPhoto(id));
    return owner ? owner->photo(id) : std::nullopt;
}

WorldFiles &World::files()
{
    if (!files_)
        files_ = std::make_unique<WorldFiles>(atlas_, seed_);
    return *files_;
}
