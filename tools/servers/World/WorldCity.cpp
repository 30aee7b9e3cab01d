/*
 * Generates a city's properties from a seed and rounds prices in its currency. The constructor
 * draws each property, moves it to a street if it has streets, then names all of them and finally
 * ranks them by popularity. A property takes its values from one sequence of random numbers, so
 * adding, removing or reordering a draw changes everything drawn after it. Properties point back
 * to their city, and the ranking points into the vector of properties, so neither may be moved or
 * copied.
 */
#include "servers/World/WorldCity.h"

#include "servers/World/Streets/StreetNetwork.h"
#include "servers/World/WorldRandom.h"

#include <algorithm>

namespace {

// Subtracts one share after another until the number turns negative: 0.35 leaves 0.07 after
// apartments and falls below zero at guest houses. The shares add up to 0.6, so the rest, 40 %,
// are hotels. In smaller cities the draw ends at 0.85, which leaves hotels about 29 %.
PropertyKind drawKind(WorldRandom &rng, bool isCrowded)
{
    constexpr std::pair<PropertyKind, double> shares[] = {
        {PropertyKind::Apartment, 0.28}, {PropertyKind::GuestHouse, 0.09}, {PropertyKind::BedAndBreakfast, 0.08},
        {PropertyKind::Hostel, 0.05},    {PropertyKind::Home, 0.05},       {PropertyKind::Traditional, 0.03},
        {PropertyKind::Resort, 0.02},
    };
    double drawn = rng.fraction() * (isCrowded ? 1 : 0.85);
    for (const auto &[kind, share] : shares) {
        if ((drawn -= share) < 0)
            return kind;
    }
    return PropertyKind::Hotel;
}

// The limits are cumulative: 6 % of hotels get one star, 18 % two, 38 % three, 30 % four and 8 %
// five. Every kind uses exactly one draw.
double drawStars(WorldRandom &rng, PropertyKind kind)
{
    const double drawn = rng.fraction();
    switch (kind) {
    case PropertyKind::Hotel: return drawn < 0.06 ? 1 : drawn < 0.24 ? 2 : drawn < 0.62 ? 3 : drawn < 0.92 ? 4 : 5;
    case PropertyKind::Resort: return drawn < 0.2 ? 3 : drawn < 0.7 ? 4 : 5;
    case PropertyKind::Hostel: return drawn < 0.6 ? 1 : 2;
    case PropertyKind::BedAndBreakfast:
    case PropertyKind::GuestHouse: return drawn < 0.4 ? 2 : drawn < 0.9 ? 3 : 4;
    default: return drawn < 0.15 ? 2 : drawn < 0.65 ? 3 : drawn < 0.95 ? 4 : 5;
    }
}

// A factor on the price, relative to a hotel with the same stars.
double kindLevel(PropertyKind kind)
{
    switch (kind) {
    case PropertyKind::Hostel: return 0.62;
    case PropertyKind::BedAndBreakfast: return 0.85;
    case PropertyKind::GuestHouse: return 0.78;
    case PropertyKind::Home: return 1.7;
    case PropertyKind::Resort: return 1.3;
    case PropertyKind::Traditional: return 1.35;
    default: return 1;
    }
}

} // namespace

WorldCity::WorldCity(const WorldAtlas &atlas, StreetNetwork *streets, const AtlasPlace &place, quint64 seed,
                     qint64 firstPropertyId)
    : place_(place), districts_(atlas.districtsOf(place.id)), seed_(seed),
      style_(WorldStyle::of(place.countryCode, place.regionId)), market_(atlas.marketOf(place.countryCode))
{
    properties_.reserve(place.properties);
    for (int index = 0; index < place.properties; ++index) {
        // Seeded by its index, so a property comes out the same whatever the others draw.
        properties_.push_back(makeProperty(WorldRandom::seed(seed, index)));
        properties_.back().id = firstPropertyId + index;
        if (streets)
            moveToStreet(properties_.back(), *streets);
    }
    assignNames();
    // Pointers are taken only now that the vector has its final size.
    byPopularity_.reserve(properties_.size());
    for (const WorldProperty &property : properties_)
        byPopularity_.push_back(&property);
    std::ranges::sort(byPopularity_, std::ranges::greater(), &WorldProperty::popularity);
}

// Price level and popularity were set from the generated position before this, so they are the
// same with and without streets.
void WorldCity::moveToStreet(WorldProperty &property, StreetNetwork &streets) const
{
    CLLocationCoordinate2D centre{place_.latitude, place_.longitude};
    // A district can be on another shore than the city's centre. Its own centre can be in the water.
    if (property.district)
        centre = streets.plotNear({property.district->latitude, property.district->longitude}, centre).coordinate;
    const Plot plot = streets.plotNear({property.latitude, property.longitude}, centre);
    property.latitude = plot.coordinate.latitude;
    property.longitude = plot.coordinate.longitude;
    property.street = plot.street;
    property.houseNumber = plot.houseNumber;
}

// The first properties get unique names; later ones get a location suffix.
void WorldCity::assignNames()
{
    const QStringList elsewhere{QStringLiteral("Central"), QStringLiteral("Park"),    QStringLiteral("Garden"),
                                QStringLiteral("Station"), QStringLiteral("Terrace"), QStringLiteral("Plaza")};
    std::map<std::pair<PropertyKind, QString>, int> named;
    for (WorldProperty &property : properties_) {
        const int names = style_.nameCount(property.kind);
        QStringList surnames{QString()};
        if (property.district)
            surnames += property.district->name;
        surnames += elsewhere;
        for (const QString &surname : surnames) {
            // Counts the names used for each kind and suffix. If a kind has 10 names, its first 10
            // properties get the numbers 0 to 9 without a suffix; the next ones start again at 0
            // with their district's name, then with "Central".
            int &taken = named[{property.kind, surname}];
            if (taken < names) {
                property.surname = surname;
                property.number = taken++;
                break;
            }
        }
    }
}

// The id, name and address are left to the constructor. The order of steps matters: stars depend
// on the kind, the price level on stars and position, and popularity on the price level and
// reviews.
WorldProperty WorldCity::makeProperty(quint64 seed) const
{
    WorldRandom rng(seed);
    WorldProperty property;
    property.seed = seed;
    property.city = this;
    property.kind = drawKind(rng, isCrowded());
    property.stars = drawStars(rng, property.kind);

    if (!districts_.empty() && rng.chance(0.85))
        property.district = &rng.of(districts_);
    const AtlasPlace &around = property.district ? *property.district : place_;
    // Outside districts the area grows with the city: 100 properties spread over a scale of 0.9
    // kilometres, 10,000 over 5.4.
    const double kilometres = property.district ? 0.55 : 0.4 + 0.05 * std::sqrt(place_.properties);
    property.latitude = around.latitude + rng.spread() * kilometres / 111;
    // Degrees of longitude get shorter away from the equator, so the offset is divided by the
    // cosine. The last factor converts degrees to radians.
    property.longitude = around.longitude + rng.spread() * kilometres / 111 / std::cos(place_.latitude * 0.01745);

    // A property that is well kept for its class scores higher and costs slightly more.
    const double care = rng.spread();
    if (rng.chance(0.96)) {
        // The exponential makes small counts common and large ones rare, from about 7 to 2,000.
        property.reviews = int(std::exp(rng.between(2, 5.2) + rng.fraction() * 2.4));
        // Three stars and average care give 7.35 + 0.66, rounded to 8.0.
        property.score = std::round(std::clamp(7.35 + property.stars * 0.22 + care * 1.1, 4.6, 9.8) * 10) / 10;
    }
    property.business = property.isHome() ? 0.1 : std::clamp(rng.between(0, 0.9), 0.05, 0.8);
    constexpr double starLevel[] = {0.45, 0.5, 0.68, 0.95, 1.4, 2.8};
    // Ten times as many properties add 0.13: 99 give 0.98 and 9,999 give 1.24.
    const double demand = 0.72 + 0.13 * std::log10(place_.properties + 1.0);
    // 1 in the centre, falling to 0.37 at 18 kilometres.
    const double centre = std::exp(-property.kilometresToCentre() / 18);
    property.level = starLevel[int(property.stars)] * kindLevel(property.kind) * market_.eurosANight * demand
        * (0.75 + 0.4 * centre) * (1 + 0.12 * care) * rng.between(0.82, 1.2);
    // The conditions count as 0 or 1, so a hostel loses 1.5 and a preferred property gains 1.
    property.popularity = property.score * 1.2 + std::log(property.reviews + 1.0) + centre * 2 + rng.fraction()
        - std::log(property.level) * 0.4 - (property.kind == PropertyKind::Hostel) * 1.5 + property.isPreferred();
    // New properties have a few reviews. They keep their places in the results.
    if (property.reviews > 0 && property.reviews < 12)
        property.reviews = 1 + property.reviews % 4;
    return property;
}

double WorldCity::priceTag(double euros) const
{
    // Whole units of about a euro: 1, 5, 100, 10,000.
    const double magnitude = std::max(1.0, std::pow(10, std::floor(std::log10(market_.perEuro))));
    // At a rate of 7.5 the step is 5, so 21 euros, or 157.5, become 160. At 160 the step is 100,
    // and 3,360 become 3,400. The result is at least one step, so no price is rounded down to
    // zero.
    const double step = magnitude * (market_.perEuro >= 5 * magnitude ? 5 : 1);
    return std::max(1.0, std::round(euros * market_.perEuro / step)) * step;
}
