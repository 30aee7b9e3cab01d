#include "servers/World/WorldProperty.h"

#include "servers/World/WorldCity.h"
#include "servers/World/WorldDice.h"

QString WorldProperty::name() const
{
    const QString name = city->style().name(kind, number, WorldDice::seed(city->seed(), qHash(surname)));
    return surname.isEmpty() ? name : name + u' ' + surname;
}

StreetAddress WorldProperty::streetAddress() const
{
    return city->style().address(WorldDice::seed(seed, 1));
}

QString WorldProperty::postcode() const
{
    const auto district = quint64(this->district ? this->district->id : 0);
    const int area = int(WorldDice(WorldDice::seed(city->seed(), district)).below(90));
    return QStringLiteral("%1").arg(10000 + int(city->seed() % 80) * 1000 + area * 10);
}

QList<int> WorldProperty::facilities() const
{
    WorldDice dice(WorldDice::seed(seed, 2));
    QList<int> facilities;
    const auto perhaps = [&](int facility, double probability) {
        if (dice.chance(probability))
            facilities += facility;
    };
    const bool isLarge = kind == PropertyKind::Hotel || kind == PropertyKind::Resort;
    const double comfort = isLarge ? std::clamp((stars - 1.5) / 3, 0.0, 1.0) : 0;

    facilities += dice.chance(0.86) ? WorldFacility::freeWifi : WorldFacility::paidWifi;
    facilities += WorldFacility::internet;
    if (city->isCrowded())
        perhaps(WorldFacility::paidParking, 0.55);
    else
        perhaps(WorldFacility::freeParking, 0.7);
    perhaps(WorldFacility::restaurant, isLarge ? 0.3 + comfort * 0.65 : kind == PropertyKind::Traditional ? 0.5 : 0.04);
    perhaps(WorldFacility::bar, isLarge ? 0.35 + comfort * 0.6 : kind == PropertyKind::Hostel ? 0.5 : 0.05);
    perhaps(WorldFacility::frontDeskAllDay, isHome() ? 0.02 : isLarge ? 0.6 + comfort * 0.4 : 0.3);
    perhaps(WorldFacility::pets, isHome() ? 0.35 : 0.25);
    perhaps(WorldFacility::lift, isLarge ? 0.5 + comfort * 0.5 : 0.2);
    perhaps(WorldFacility::roomService, comfort * 0.8);
    perhaps(WorldFacility::meetingRooms, comfort * 0.6);
    perhaps(WorldFacility::garden, city->isCrowded() ? 0.12 : 0.45);
    perhaps(WorldFacility::terrace, 0.35);
    perhaps(WorldFacility::airConditioning, city->isWarm() ? 0.85 : comfort * 0.7);
    perhaps(WorldFacility::heating, city->isWarm() ? 0.3 : 0.95);
    perhaps(WorldFacility::fitness, comfort * 0.75);
    perhaps(WorldFacility::spa, kind == PropertyKind::Resort ? 0.9 : comfort * comfort * 0.7);
    perhaps(WorldFacility::pool, kind == PropertyKind::Resort ? 0.5 : comfort * comfort * 0.45);
    perhaps(WorldFacility::outdoorPool, kind == PropertyKind::Resort ? 0.95 : city->isWarm() ? comfort * 0.6 : 0.02);
    perhaps(WorldFacility::accessible, 0.15 + comfort * 0.6);
    perhaps(WorldFacility::familyRooms, 0.45);
    perhaps(dice.chance(0.3) ? WorldFacility::freeShuttle : WorldFacility::paidShuttle, comfort * 0.5);
    perhaps(dice.chance(0.6) ? WorldFacility::noSmokingAnywhere : WorldFacility::nonSmokingRooms, 0.9);
    return facilities;
}

double WorldProperty::kilometresToCentre() const
{
    return kilometresBetween(latitude, longitude, city->place().latitude, city->place().longitude);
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
    case PropertyKind::Traditional: return city->style().traditionalType();
    }
    return 0;
}
