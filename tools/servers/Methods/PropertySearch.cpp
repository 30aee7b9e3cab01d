/*
 * Finds the properties that a search call asks for, works out what the stay would cost in each,
 * and filters and orders the results. asked collects candidates from every kind of criterion, and
 * the constructor prices each one, keeping those that isWanted accepts. Results are sorted before
 * nearby properties are added, so these follow the ones asked for. Along the way the constructor
 * counts sold-out properties, including those it doesn't list, for soldOutPercent.
 */
#include "servers/Methods/PropertySearch.h"

#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Rooms/RoomInventory.h"
#include "servers/World/World.h"

#include <algorithm>

namespace {

using Properties = std::vector<const WorldProperty *>;

constexpr size_t few = 15; // results, so that others are added

void add(Properties &properties, std::span<const WorldProperty *const> more)
{
    properties.insert(properties.end(), more.begin(), more.end());
}

// For an area larger than a city, uses its largest cities.
void addCities(Properties &properties, std::span<const AtlasPlace *const> cities, size_t most, World &world)
{
    // Takes the first cities, so they must come in order of size. The limit keeps a large country
    // from bringing in all of its properties.
    for (const AtlasPlace *city : cities.first(std::min(most, cities.size())))
        add(properties, world.city(*city).byPopularity());
}

void addCountry(Properties &properties, const QString &code, World &world)
{
    // The atlas is asked with a lower-case code, so a call may use either case.
    addCities(properties, world.atlas().citiesOf(code.toLower()), 12, world);
}

void addRegion(Properties &properties, qint64 id, World &world)
{
    std::vector<const AtlasPlace *> cities;
    // Going through the atlas in its own order keeps the order that addCities relies on.
    for (const AtlasPlace &city : world.atlas().cities()) {
        if (city.regionId == id)
            cities.push_back(&city);
    }
    addCities(properties, cities, 40, world);
}

// Goes through the properties of the district's city and keeps those in the district. An unknown
// district, or one whose city isn't found, adds nothing.
void addDistrict(Properties &properties, qint64 id, World &world)
{
    const AtlasPlace *district = world.atlas().find(PlaceKind::District, id);
    const AtlasPlace *city = district ? world.atlas().find(PlaceKind::City, district->cityId) : nullptr;
    if (!city)
        return;
    for (const WorldProperty *property : world.city(*city).byPopularity()) {
        // Compares addresses, which works because the atlas holds one object for each district.
        if (property->district == district)
            properties.push_back(property);
    }
}

// The criteria add up rather than narrow each other: a call with a city and a region gets the
// properties of both. Filters are applied later, by isWanted.
Properties asked(const ServerCall &call, World &world)
{
    const WorldAtlas &atlas = world.atlas();
    Properties properties = requestedProperties(call, world);
    for (const qint64 id : call.integers("city_ids")) {
        // An id that is no city is tried as a country, so city_ids may hold either.
        if (const AtlasPlace *city = atlas.find(PlaceKind::City, id))
            add(properties, world.city(*city).byPopularity());
        else if (const AtlasPlace *country = atlas.find(PlaceKind::Country, id))
            addCountry(properties, country->countryCode, world);
    }
    for (const QString &code : call.list("countrycodes"))
        addCountry(properties, code, world);
    for (const qint64 id : call.integers("region_ids"))
        addRegion(properties, id, world);
    for (const qint64 id : call.integers("district_ids"))
        addDistrict(properties, id, world);
    for (const qint64 id : call.integers("airport_ids")) {
        constexpr double nearAirport = 15;
        if (const AtlasPlace *airport = atlas.find(PlaceKind::Airport, id)) {
            // The nearest, about as many as the airport's suggestion says.
            const Properties near = world.around(airport->latitude, airport->longitude, nearAirport);
            // At least 15 if there are that many: with 40 announced and 60 nearby it takes 40,
            // with 5 announced it takes 15. The outer minimum is needed because first() must not
            // be asked for more than there are.
            add(properties, std::span(near).first(std::min(near.size(), std::max(few, size_t(airport->properties)))));
        }
    }
    const QStringList box = call.list("bbox");
    // A complete box takes precedence over a point with a radius, which is 10 km unless the call
    // says otherwise.
    if (box.size() == 4)
        add(properties, world.inside(box[0].toDouble(), box[1].toDouble(), box[2].toDouble(), box[3].toDouble()));
    else if (call.has("latitude") && call.has("longitude"))
        add(properties, world.around(call.number("latitude"), call.number("longitude"), call.number("radius", 10)));
    return properties;
}

// Adds nearby properties when there are few results.
Properties neighbours(const Properties &properties, World &world)
{
    // Without any result there is no point to search around, and with 15 or more there is no need.
    if (properties.empty() || properties.size() >= few)
        return {};
    constexpr double neighbourhood = 30;
    // The centre is the first property asked for, not the first one in the sorted results.
    const WorldProperty &first = *properties.front();
    Properties around = world.around(first.latitude, first.longitude, neighbourhood);
    // Removes what was asked for, including properties that were filtered out, so none is looked
    // at twice.
    std::erase_if(around,
                  [&](const WorldProperty *each) { return std::ranges::find(properties, each) != properties.end(); });
    return around;
}

bool isWanted(const FoundProperty &found, const ServerCall &call)
{
    // Asking for properties by id lifts some limits: test properties are then allowed, and with
    // show_soldout every sold-out one is too.
    const bool isNamed = call.has("hotel_ids");
    if (found.property->isTest() && !isNamed && !call.flag("show_test"))
        return false;
    // In other searches show_soldout lets through only the sold-out properties whose seed is
    // divisible by 4.
    if (!found.rooms && !(call.flag("show_soldout") && (isNamed || found.property->seed % 4 == 0)))
        return false;
    // A property without rooms has no main offer, so it fails each of the filters for flash,
    // last-minute and smart deals.
    const auto isDeal = [&](WorldDeal deal) { return found.rooms && found.rooms->mainOffer().deal == deal; };
    // The filters apply together. The one for members looks at the property, not at the offer.
    return (!call.flag("show_only_flash_deals") || isDeal(WorldDeal::Flash))
        && (!call.flag("show_only_last_minute_deals") || isDeal(WorldDeal::LastMinute))
        && (!call.flag("show_only_smart_deals") || isDeal(WorldDeal::Smart))
        && (!call.flag("show_only_lumaro_deals") || found.property->hasMemberDiscount());
}

void sort(std::span<FoundProperty> found, const ServerCall &call, const WorldAtlas &atlas)
{
    const QString order = call.text("order_by");
    const double latitude = call.number("latitude");
    const double longitude = call.number("longitude");
    // Measured from the point in the call if there is one, otherwise from the centre of each
    // property's own city.
    const auto distance = [&](const FoundProperty &each) {
        return call.has("latitude")
            ? kilometresBetween(latitude, longitude, each.property->latitude, each.property->longitude)
            : each.property->kilometresToCentre();
    };
    const auto euros = [&](const FoundProperty &each) {
        // More than any real price, so sold-out properties come last when sorting by price.
        constexpr double last = 1e9;
        // Results can lie in several countries, so prices are compared in euros and not in their
        // own currencies.
        const double perEuro = atlas.marketOf(each.property->city->place().countryCode).perEuro;
        return each.rooms ? each.rooms->price / perEuro : last;
    };
    // With another order or none, properties asked for by id keep the order of the request, and
    // the rest are sorted by popularity, highest first. The sorts are stable, so equal results
    // don't change places.
    if (order == "distance")
        std::ranges::stable_sort(found, {}, distance);
    else if (order == "price")
        std::ranges::stable_sort(found, {}, euros);
    else if (!call.has("hotel_ids"))
        std::ranges::stable_sort(found, std::ranges::greater(),
                                 [](const FoundProperty &each) { return each.property->popularity; });
    const QList<qint64> known = call.integers("hotels_on_top");
    // Comes after sorting because it moves the given properties to the front without disturbing
    // the order within either group.
    std::ranges::stable_partition(found, [&](const FoundProperty &each) { return known.contains(each.property->id); });
}

} // namespace

PropertySearch::PropertySearch(const ServerCall &call, const WorldStay &stay, World &world)
{
    const RoomInventory inventory(world);
    qsizetype looked = 0;
    qsizetype soldOut = 0;
    size_t listedSoldOut = 0;
    // At most every fourth result is sold out, also for long stays, for which few properties have rooms.
    const auto mayList = [&](const FoundProperty &each) {
        // Tests the list as it would be with this one added: the first sold-out result needs three
        // others before it, since 4 * 1 <= 3 + 1, and the second needs seven results. Properties
        // asked for by id are exempt.
        return each.rooms || call.has("hotel_ids") || 4 * (listedSoldOut + 1) <= found.size() + 1;
    };
    // Prices each property and appends those to be listed. It can run twice, and the counts go on
    // from one run to the next.
    const auto look = [&](const Properties &properties, bool isExtended) {
        for (const WorldProperty *property : properties) {
            FoundProperty each{property, inventory.offers(*property, stay), {}, isExtended};
            each.rooms = RoomCombination::cheapest(each.offers, *property, stay);
            // Both counts come before the filters, so the percentage describes all properties
            // looked at and not just the results.
            ++looked;
            soldOut += !each.rooms;
            if (!isWanted(each, call) || !mayList(each))
                continue;
            listedSoldOut += !each.rooms;
            found.push_back(std::move(each));
        }
    };
    const Properties properties = asked(call, world);
    look(properties, false);
    // Must come before the neighbours are added. Sorting them together would mix properties
    // outside the requested area with those inside it.
    sort(found, call, world.atlas());
    if (call.flag("autoextend") && !call.has("hotel_ids"))
        look(neighbours(properties, world), true);
    // Includes the neighbours if they were looked at. The test avoids a division by zero when
    // nothing matched.
    soldOutPercent = looked == 0 ? 0 : 100.0 * double(soldOut) / double(looked);
}
