/*
 * Answers a search for places to stay: it gathers properties by the criteria of the call, sorts
 * them, prices them for the stay and describes one page of them. Found carries the properties from
 * find to sort and on to the main loop, along with the index at which the ones added from the
 * neighbourhood begin. That index must stay valid, so sorting touches only what lies before it.
 * Offers are worked out for the whole find, as the total and the share of sold-out properties
 * depend on them, but only the requested page is described.
 */
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyAnswers.h"
#include "servers/Methods/StayArguments.h"
#include "servers/World/WorldDice.h"
#include "servers/World/World.h"
#include "servers/World/WorldPhoto.h"

#include "Platform/Foundation/Calendar.h"

#include <algorithm>

namespace {

using Properties = std::vector<const WorldProperty *>;

// Both parts share one list, so that paging runs on from the properties asked for into the added
// ones.
struct Found
{
    Properties properties;
    qsizetype extendedFrom = 0; // from here on they lie beyond what was asked for
};

void add(Properties &properties, std::span<const WorldProperty *const> more)
{
    properties.insert(properties.end(), more.begin(), more.end());
}

// The id may also be that of a country, which is tried when no city has it. Then the first 12
// cities of the country contribute, each with its properties by popularity. An id that is neither
// adds nothing.
void addCity(Properties &properties, qint64 id, World &world)
{
    if (const AtlasPlace *city = world.atlas().find(PlaceKind::City, id)) {
        add(properties, world.city(*city).byPopularity());
    } else if (const AtlasPlace *country = world.atlas().find(PlaceKind::Country, id)) {
        constexpr size_t mostCities = 12;
        const auto cities = world.atlas().citiesOf(country->countryCode);
        // The minimum is needed because a span must not be asked for more elements than it has.
        for (const AtlasPlace *each : std::span(cities).first(std::min(mostCities, cities.size())))
            add(properties, world.city(*each).byPopularity());
    }
}

void addRegion(Properties &properties, qint64 id, World &world)
{
    constexpr int mostCities = 40;
    int cities = 0;
    for (const AtlasPlace &city : world.atlas().cities()) {
        // The counter rises only for cities of this region, since the second condition is not
        // evaluated for others. From the 41st on they are passed over.
        if (city.regionId == id && ++cities <= mostCities)
            add(properties, world.city(city).byPopularity());
    }
}

// Goes by way of the district's city and keeps those of its properties that point to the very same
// atlas entry. Their order by popularity is preserved.
void addDistrict(Properties &properties, qint64 id, World &world)
{
    const AtlasPlace *district = world.atlas().find(PlaceKind::District, id);
    const AtlasPlace *city = district ? world.atlas().find(PlaceKind::City, district->cityId) : nullptr;
    if (!city)
        return;
    for (const WorldProperty *property : world.city(*city).byPopularity()) {
        if (property->district == district)
            properties.push_back(property);
    }
}

// The criteria add up: ids of hotels, cities, regions, districts and airports may come in one
// call, and each contributes its properties. Only the box and the point exclude each other.
Found find(const ServerCall &call, World &world)
{
    Found found{askedProperties(call, world)};
    Properties &properties = found.properties;
    for (const qint64 id : call.integers("city_ids"))
        addCity(properties, id, world);
    for (const qint64 id : call.integers("region_ids"))
        addRegion(properties, id, world);
    for (const qint64 id : call.integers("district_ids"))
        addDistrict(properties, id, world);
    for (const qint64 id : call.integers("airport_ids")) {
        constexpr double nearAirport = 15;
        if (const AtlasPlace *airport = world.atlas().find(PlaceKind::Airport, id))
            add(properties, world.around(airport->latitude, airport->longitude, nearAirport));
    }
    // A box needs exactly four values and takes precedence over a point. With any other number of
    // values the point is used, if both its coordinates are given.
    const QStringList box = call.list("bbox");
    if (box.size() == 4)
        add(properties, world.inside(box[0].toDouble(), box[1].toDouble(), box[2].toDouble(), box[3].toDouble()));
    else if (call.has("latitude") && call.has("longitude"))
        add(properties, world.around(call.number("latitude"), call.number("longitude"), call.number("radius", 10)));

    // Few properties: the neighbourhood helps out, unless certain ones were asked for.
    constexpr qsizetype few = 15;
    // Must be taken before the neighbourhood is added, as it marks where the added properties
    // begin.
    found.extendedFrom = qsizetype(properties.size());
    // This applies to 1 to 14 properties. With none there would be no place to search around.
    if (call.flag("autoextend") && !call.has("hotel_ids") && !properties.empty() && found.extendedFrom < few) {
        constexpr double neighbourhood = 30;
        // Refers to the property itself and not to the list's element, so it stays valid when
        // push_back moves the list's storage.
        const WorldProperty &first = *properties.front();
        for (const WorldProperty *property : world.around(first.latitude, first.longitude, neighbourhood)) {
            // The neighbourhood contains properties found already, the first one among them, and
            // these must not appear twice.
            if (std::ranges::find(properties, property) == properties.end())
                properties.push_back(property);
        }
    }
    return found;
}

void sort(Found &found, const ServerCall &call)
{
    // The added properties stay behind the ones asked for, in the order in which they came.
    const auto own = std::span(found.properties).first(found.extendedFrom);
    const QString order = call.text("order_by");
    if (order == "distance") {
        const double latitude = call.number("latitude");
        const double longitude = call.number("longitude");
        // Without a latitude in the call, each property is measured from the centre of its own
        // city.
        std::ranges::stable_sort(own, {}, [&](const WorldProperty *property) {
            return call.has("latitude")
                       ? kilometresBetween(latitude, longitude, property->latitude, property->longitude)
                       : property->kilometresToCentre();
        });
    } else if (!call.has("hotel_ids")) {
        // Hotels asked for by id skip this and keep the order in which find got them, unless
        // sorting by distance was requested.
        std::ranges::stable_sort(own, std::ranges::greater(), &WorldProperty::popularity);
    }
    const QList<qint64> known = call.integers("hotels_on_top");
    // Moves the wanted hotels to the front after sorting; both groups keep their order. Ids that
    // were not found have no effect.
    std::ranges::stable_partition(own, [&](const WorldProperty *property) { return known.contains(property->id); });
}

void describePlace(QVariantMap &entry, const WorldProperty &property, const ServerCall &call, World &world)
{
    const WorldAtlas &atlas = world.atlas();
    const AtlasPlace &city = property.city->place();
    const QString language = call.language();
    const AtlasPlace *country = atlas.country(city.countryCode);
    const double fromCentre = property.kilometresToCentre();
    entry.insert({{"address", property.address()},
                  {"zip", property.postcode()},
                  {"city", atlas.name(city, language)},
                  {"ufi", city.id},
                  {"countrycode", city.countryCode},
                  {"country_trans", country ? atlas.name(*country, language) : QString()},
                  {"latitude", property.latitude},
                  {"longitude", property.longitude},
                  {"timezone", city.timeZone},
                  {"is_city_center", fromCentre < 1.5}});
    // A property outside any district gets none of these keys. The best district is the one that
    // the atlas lists first for the city.
    if (property.district) {
        entry.insert({{"district_id", property.district->id},
                      {"district", atlas.name(*property.district, language)},
                      {"districts", QString::number(property.district->id)},
                      {"in_best_district", property.district == atlas.districtsOf(city.id).data()}});
    }
    // The score loses a quarter of a point per kilometre: 2 km from the centre gives 9.2, and from
    // 14.8 km on it stays at 6.0. The word is chosen from the unrounded score.
    const double locationScore = std::clamp(9.7 - fromCentre * 0.25, 6.0, 9.7);
    entry.insert({{"location_score", std::round(locationScore * 10) / 10},
                  {"location_score_reviews_nr", property.reviews * 2 / 3},
                  {"location_score_word", scoreWord(locationScore, language)}});
}

void describeProperty(QVariantMap &entry, const WorldProperty &property, const ServerCall &call)
{
    const QString language = call.language();
    const QList<int> facilities = property.facilities();
    // One condition governs all the business fields, so they agree with each other. A property
    // with 200 reviews that meets it reports 50 business reviews, one that fails it reports 0.
    const bool likedForWork = property.business > 0.5 && property.reviews > 40;
    entry.insert({{"hotel_id", property.id},
                  {"hotel_name", property.name()},
                  {"hotel_name_trans", property.name()},
                  {"accommodation_type", property.accommodationType()},
                  {"class", property.stars},
                  {"class_is_estimated", !property.isClassified()},
                  {"currencycode", property.city->currency()},
                  {"review_nr", property.reviews},
                  {"review_score", numberOrNull(property.score)},
                  {"review_score_word", scoreWord(property.score, language)},
                  {"business_review_nr", likedForWork ? property.reviews / 4 : 0},
                  {"business_review_score", numberOrNull(likedForWork ? property.score : 0)},
                  {"business_review_score_word", likedForWork ? scoreWord(property.score, language) : QString()},
                  {"has_business_badge", likedForWork && property.score >= 8.5},
                  {"preferred", property.isPreferred()},
                  {"checkin", checkinWindow(property)},
                  {"checkout", checkoutWindow(property)},
                  {"cc_required", !property.isHome()},
                  {"cvc_required", property.seed % 4 == 0},
                  {"badge", property.score >= 9.5 && property.reviews > 500 ? "hoy" : ""},
                  {"url", call.webAddress(QStringLiteral("/hotel/%1/%2.html").arg(property.city->place().countryCode)
                                                .arg(property.id))}});
    QStringList ids;
    for (const int facility : facilities)
        ids += QString::number(facility);
    entry.insert("hotel_facilities", ids.join(u','));
    if (call.flag("show_top_facilities")) {
        // Free facilities add the general word as well as the free one, whereas paid parking adds
        // only "parking". Free parking wins if a property has both kinds.
        QStringList words;
        if (facilities.contains(WorldFacility::freeWifi))
            words += {"wifi", "wifi_free"};
        if (facilities.contains(WorldFacility::freeParking))
            words += {"parking", "parking_free"};
        else if (facilities.contains(WorldFacility::paidParking))
            words += "parking";
        entry.insert("top_facilities", words.join(u','));
    }
    if (call.flag("add_rh_info") && property.isHome())
        entry.insert("resvana_home", QVariantMap{{"group", "apartment_like"}, {"segment", 1}});
    if (call.flag("lumaro_freebies"))
        entry.insert("lumaro_freebies", memberPerks(property));
    entry.insert("is_lumaro_deal", isForMembers(property));

    // Expects at least two photos, one of which shows the facade. The entrance photo may be the
    // same as the main or the secondary one.
    const std::vector<WorldPhoto> photos = WorldPhoto::of(property);
    const auto entrance = std::ranges::find(photos, WorldScene::Facade, &WorldPhoto::scene);
    entry.insert({{"main_photo_id", photos.front().id},
                  {"main_photo_url", photoAddress(photos.front().id, "square60", call)},
                  {"secondary_photo_id", photos[1].id},
                  {"secondary_photo_url", photoAddress(photos[1].id, "square60", call)},
                  {"entrance_photo_id", entrance->id},
                  {"entrance_photo_url", photoAddress(entrance->id, "square60", call)}});
}

// Expects the cheapest offer together with the full list it was chosen from: the price comes from
// the one, while a refundable offer anywhere in the list sets has_refundable_blocks.
void describePrice(QVariantMap &entry, const WorldOffer &offer, const std::vector<WorldOffer> &offers,
                   const WorldStay &stay, const ServerCall &call)
{
    // Prices cover all the rooms the party needs: an offer at 80 of which two are needed is shown
    // as 160.
    const int rooms = offer.neededFor(stay);
    const double price = offer.price * rooms;
    const double usualPrice = offer.usualPrice * rooms;
    // Without a deal the saving fields are 0, even if the usual price differs. The plain
    // "percentage" is narrower still and is filled for flash deals only.
    const bool isReduced = offer.deal != WorldDeal::None;
    entry.insert(dealFlags(offer));
    entry.insert(
        {{"min_total_price", price},
         {"available_rooms", offer.left},
         {"has_refundable_blocks",
          std::ranges::any_of(offers, [](const WorldOffer &each) { return each.refundableUntil.has_value(); })},
         {"percentage", offer.deal == WorldDeal::Flash ? offer.savedPercent() : 0},
         {"saving_full_price", isReduced ? usualPrice : 0},
         {"saving_percentage", isReduced ? offer.savedPercent() : 0},
         {"qualifies_for_no_cc_reservation", offer.room.id % 5 == 0 && stay.arrival == Calendar::today()}});
    if (isReduced && call.flag("include_rack_rate_savings")) {
        entry.insert("rack_rate_savings", QVariantMap{{"saving_price", usualPrice - price},
                                                      {"saving_full_price", usualPrice},
                                                      {"saving_percentage", offer.savedPercent()}});
    }
    if (offer.meals != WorldMeals::None)
        entry.insert("mealplans", QVariantList{"1"});
    QVariantList beds;
    // Each way of making up the room yields one word, judged by its first bed; whatever is not a
    // single counts as double.
    for (const auto &made : offer.room.beds)
        beds += made.front().first == WorldBed::Single ? "twin" : "double";
    entry.insert("offered_bed_types", beds);
}

// Spreads the guests over the rooms in turn. For 5 adults and 2 rooms the first room gets 2 + 1
// and the second 2; children aged 4, 7 and 9 are dealt out as 4 and 9, then 7. With no rooms the
// loop does not run, so nothing is divided by zero.
QVariantList distributionOf(const WorldStay &stay)
{
    QVariantList rooms;
    for (int room = 0; room < stay.rooms; ++room) {
        QVariantList children;
        for (int child = room; child < stay.childAges.size(); child += stay.rooms)
            children += stay.childAges[child];
        rooms += QVariantMap{{"adults", stay.adults / stay.rooms + (room < stay.adults % stay.rooms)},
                             {"children", children}};
    }
    return rooms;
}

} // namespace

QVariant getHotelAvailabilityMobile(const ServerCall &call, World &world)
{
    const std::optional<WorldStay> stay = stayOf(call);
    if (!stay)
        return serverFault(ServerFaultCode::MissingArgument, call, "arrival_date and departure_date name no stay");
    Found found = find(call, world);
    sort(found, call);

    // Keeps what the main loop worked out until the entries are written. The whole list of offers
    // is needed again by describePrice.
    struct Shown
    {
        const WorldProperty *property;
        std::vector<WorldOffer> offers;
        std::optional<WorldOffer> best;
        bool isExtended;
    };
    // Taken once, so that the offers and the last reservation go by the same day throughout the
    // answer.
    const QDate today = Calendar::today();
    const qsizetype offset = call.integer("offset");
    // The first properties come quickly, the rest in larger pieces.
    const qsizetype rows = call.integer("rows", offset == 0 ? 25 : 100);
    std::vector<Shown> shown;
    qsizetype count = 0;
    int soldOut = 0;
    for (qsizetype i = 0; i < qsizetype(found.properties.size()); ++i) {
        const WorldProperty &property = *found.properties[i];
        std::vector<WorldOffer> offers = WorldOffer::of(property, *stay, today);
        std::optional<WorldOffer> best = WorldOffer::cheapest(offers, *stay);
        // Counted before the filter below, so that hidden properties also enter the percentage.
        soldOut += !best;
        // Of those sold out a few show what one missed.
        if (!best && !(call.flag("show_soldout") && (call.has("hotel_ids") || property.seed % 4 == 0)))
            continue;
        // The position counts only properties that passed the filter. An offset of 25 with 100
        // rows thus takes positions 25 to 124, however many sold-out ones were left out between
        // them.
        if (count >= offset && count < offset + rows)
            shown.push_back({&property, std::move(offers), std::move(best), i >= found.extendedFrom});
        // Goes on past the end of the page, so that the caller learns the total.
        ++count;
    }

    QVariantList result;
    for (const Shown &each : shown) {
        QVariantMap entry;
        describeProperty(entry, *each.property, call);
        describePlace(entry, *each.property, call, world);
        entry.insert({{"soldout", !each.best}, {"extended", each.isExtended}});
        // A sold-out property has no best offer and therefore no price fields at all.
        if (each.best)
            describePrice(entry, *each.best, each.offers, *stay, call);
        // The seed combines the property with the day, so repeated searches on one day show the
        // same number. Only values from 1 to 23 lead to a text.
        const int hours = WorldDice(WorldDice::seed(each.property->seed, quint64(today.toJulianDay()))).below(60);
        if (call.has("show_last_reservation_text") && hours > 0 && hours < 24)
            entry.insert("last_reservation_text",
                         phrase("last_reservation", call.language(), {{"hours", QString::number(hours)}}));
        result += entry;
    }

    // With 15 of 40 properties sold out this is 37.5, which is above the limit for low
    // availability and leaves 62.5 available. An empty find counts as 0 unavailable, which also
    // avoids dividing by zero.
    const double unavailable = found.properties.empty() ? 0 : 100.0 * soldOut / double(found.properties.size());
    constexpr double scarce = 35;
    return QVariantMap{{"result", result},
                       {"count", count},
                       {"low_availability", unavailable > scarce},
                       {"availablity_percent", 100 - unavailable},
                       {"unavailablity_percent", unavailable},
                       {"room_distribution", distributionOf(*stay)}};
}
