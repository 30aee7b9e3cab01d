/*
 * Works out the details of a property that its stored fields only imply: name, address, postcode,
 * facilities, distances and prices. Chance comes from seeds, never from kept state, so repeated
 * calls agree. Facilities are drawn in a fixed order from one sequence, which makes that order
 * part of the result. Style and climate come from the city, which must be set before these methods
 * are called.
 */
#include "servers/World/WorldProperty.h"

#include "servers/World/WorldCity.h"
#include "servers/World/WorldRandom.h"
#include "servers/World/WorldRoom.h"

QString WorldProperty::name() const
{
    // Properties of a city with the same surname share this seed; kind and number tell them apart.
    const QString name = city->style().name(kind, number, WorldRandom::seed(city->seed(), qHash(surname)));
    return surname.isEmpty() ? name : name + u' ' + surname;
}

StreetAddress WorldProperty::streetAddress() const
{
    return city->style().address(street, houseNumber);
}

// Also for countries whose postcodes have letters.
static int digitsOfPostcode(const QString &country)
{
    // Codes are compared in lower case, and countries in none of the lists get five digits.
    static const QStringList four{"am", "at", "au", "be", "bg", "ch", "cy", "dk", "ge", "hu", "li", "lu",
                                  "lv", "md", "mk", "nl", "no", "nz", "ph", "pt", "si", "tn", "za"};
    static const QStringList six{"by", "cn", "co", "ec", "in", "kz", "ro", "ru", "sg"};
    static const QStringList seven{"il", "jp"};
    return four.contains(country) ? 4 : six.contains(country) ? 6 : seven.contains(country) ? 7 : 5;
}

QString WorldProperty::postcode() const
{
    // Zero stands for the outskirts. Properties in the same district of a city get the same
    // postcode.
    const auto district = quint64(this->district ? this->district->id : 0);
    const int area = int(WorldRandom(WorldRandom::seed(city->seed(), district)).below(90));
    // Lies between 10000 and 89890, so it has five digits and ends in 0. City part 23 and area 7
    // give 33070, which becomes 3307 with four digits and 330700 with six. Cutting to four loses
    // only that final 0.
    const QString number = QString::number(10000 + int(city->seed() % 80) * 1000 + area * 10);
    return number.leftJustified(digitsOfPostcode(city->place().countryCode), u'0', true);
}

static bool sleepsFour(const WorldRoom &room)
{
    return room.persons >= 4;
}

QList<int> WorldProperty::facilities() const
{
    // Both sides of each choice below take equally many draws, so changing a probability affects
    // just its own facility. A draw inserted in the middle would change those after it for
    // existing properties.
    WorldRandom rng(WorldRandom::seed(seed, 2));
    QList<int> facilities;
    const auto addWithProbability = [&](int facility, double probability) {
        if (rng.chance(probability))
            facilities += facility;
    };
    const bool isLarge = kind == PropertyKind::Hotel || kind == PropertyKind::Resort;
    // Rises from 0 at 1.5 stars to 1 at 4.5, so 3 stars give 0.5. It stays 0 for small properties,
    // which rules out facilities whose probability is only a multiple of it, such as room service.
    const double comfort = isLarge ? std::clamp((stars - 1.5) / 3, 0.0, 1.0) : 0;

    facilities += rng.chance(0.86) ? WorldFacility::freeWifi : WorldFacility::paidWifi;
    facilities += WorldFacility::internet;
    if (city->isCrowded())
        addWithProbability(WorldFacility::parking, 0.55);
    else
        addWithProbability(WorldFacility::freeParking, 0.7);
    addWithProbability(WorldFacility::restaurant,
                       isLarge                                 ? 0.3 + comfort * 0.65
                           : kind == PropertyKind::Traditional ? 0.5
                                                               : 0.04);
    addWithProbability(WorldFacility::bar, isLarge ? 0.35 + comfort * 0.6 : kind == PropertyKind::Hostel ? 0.5 : 0.05);
    addWithProbability(WorldFacility::frontDeskAllDay, isHome() ? 0.02 : isLarge ? 0.6 + comfort * 0.4 : 0.3);
    addWithProbability(WorldFacility::pets, isHome() ? 0.35 : 0.25);
    addWithProbability(WorldFacility::lift, isLarge ? 0.5 + comfort * 0.5 : 0.2);
    addWithProbability(WorldFacility::roomService, comfort * 0.8);
    addWithProbability(WorldFacility::meetingRooms, comfort * 0.6);
    addWithProbability(WorldFacility::garden, city->isCrowded() ? 0.12 : 0.45);
    addWithProbability(WorldFacility::terrace, 0.35);
    addWithProbability(WorldFacility::airConditioning, city->isWarm() ? 0.85 : comfort * 0.7);
    addWithProbability(WorldFacility::heating, city->isWarm() ? 0.3 : 0.95);
    addWithProbability(WorldFacility::fitness, comfort * 0.75);
    // Squaring keeps spas rare in the middle range: a hotel with 3 stars has a chance of 0.175,
    // one with 4.5 stars 0.7.
    addWithProbability(WorldFacility::spa, kind == PropertyKind::Resort ? 0.9 : comfort * comfort * 0.7);
    addWithProbability(WorldFacility::pool, kind == PropertyKind::Resort ? 0.5 : comfort * comfort * 0.45);
    addWithProbability(WorldFacility::outdoorPool,
                       kind == PropertyKind::Resort ? 0.95
                           : city->isWarm()         ? comfort * 0.6
                                                    : 0.02);
    addWithProbability(WorldFacility::accessible, 0.15 + comfort * 0.6);
    // Most homes sleep four, but not all welcome families.
    const bool welcomesFamilies = rng.chance(0.45) || !isHome();
    if (welcomesFamilies && std::ranges::any_of(WorldRoom::of(*this), sleepsFour))
        facilities += WorldFacility::familyRooms;
    addWithProbability(rng.chance(0.3) ? WorldFacility::freeShuttle : WorldFacility::shuttle, comfort * 0.5);
    addWithProbability(rng.chance(0.6) ? WorldFacility::noSmokingAnywhere : WorldFacility::nonSmokingRooms, 0.9);
    // Filters and the guests' preferences name only the general one.
    for (const auto &[special, general] : {std::pair(WorldFacility::freeParking, WorldFacility::parking),
                                           {WorldFacility::outdoorPool, WorldFacility::pool},
                                           {WorldFacility::freeShuttle, WorldFacility::shuttle},
                                           {WorldFacility::noSmokingAnywhere, WorldFacility::nonSmokingRooms}}) {
        // The pool is also drawn on its own, so the general facility may be there already and must
        // not be listed twice.
        if (facilities.contains(special) && !facilities.contains(general))
            facilities += general;
    }
    return facilities;
}

double WorldProperty::kilometresToCentre() const
{
    return kilometresBetween(latitude, longitude, city->place().latitude, city->place().longitude);
}

double WorldProperty::locationScore() const
{
    // Loses a quarter point per kilometre: 9.7 in the centre, 8.7 at 4 km, and 6.0 from 14.8 km
    // on.
    return std::clamp(9.7 - kilometresToCentre() * 0.25, 6.0, 9.7);
}

double WorldProperty::breakfastPrice() const
{
    constexpr double averageLevel = 110;
    // Grows with both the stars and the property's price level. With 3 stars it is 16.5 at level
    // 110 and 33 at level 220.
    return (6 + stars * 3.5) * level / averageLevel;
}

int WorldProperty::accommodationType() const
{
    // Numbers of the application's table.
    switch (kind) {
    case PropertyKind::Hotel: return 204;
    case PropertyKind::Apartment: return 201;
    case PropertyKind::GuestHouse: return 202;
    case PropertyKind::BedAndBreakfast: return 207;
    case PropertyKind::Hostel: return 203;
    case PropertyKind::Home: return 209;
    case PropertyKind::Resort: return 206;
    // The only kind whose number depends on the city's style.
    case PropertyKind::Traditional: return city->style().traditionalType();
    }
    // Reached only by a value outside the enum. Without a default case, compilers can warn when a
    // new kind isn't handled.
    return 0;
}
