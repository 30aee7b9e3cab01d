/*
 * Resolves a hotel's city and district, composes its address lines and words its distance from the
 * searched place or from the user. City and district come from the databases if their ID is found
 * there, else from the names stored with the hotel. The distance functions read the current
 * reservation and the user's position at each call, so the same hotel can give another text after
 * a new search. The text functions share searchDistance(), which measures from the user if the
 * destination is the current location.
 */
#include "Core/DataModel/Hotel/HotelPlace.h"

#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/DataModel/Locations/Databases/DistrictsDB.h"
#include "Core/DataModel/Rooms/ReservationInProgress.h"
#include "Core/Localization/AddressText.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/Strings/DestinationsStrings.h"
#include "Core/Localization/Strings/UnitsStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Support/GeographicHelpers.h"
#include "Core/Support/Identity/RequestIdentity.h"

bool hasLocation(const Hotel &hotel)
{
    // Zero coordinates are valid on a map, so the validity check alone would accept a hotel whose
    // location is unknown.
    return hotel.location != CLLocationCoordinate2D() && CLLocationCoordinate2DIsValid(hotel.location);
}

std::shared_ptr<const City> city(const Hotel &hotel)
{
    if (const auto known = namesServerPlace(hotel.city_id) ? CitiesDB::instance().cityForID(hotel.city_id) : nullptr)
        return known;
    // The substitute has the ID -1, the hotel's own city name, no country, and the hotel's
    // location as its position. Callers can therefore dereference the result without a check.
    return std::make_shared<City>(-1, hotel.cityName, CountryCode(), hotel.location);
}

static std::shared_ptr<const District> knownDistrict(qint64 id)
{
    return namesServerPlace(id) ? DistrictsDB::instance().districtForID(id) : nullptr;
}

std::shared_ptr<const District> district(const Hotel &hotel)
{
    if (const auto known = knownDistrict(hotel.district_id))
        return known;
    // A district that the database doesn't know needs at least a name; an ID alone gives null.
    if (hotel.district_name.isEmpty())
        return nullptr;
    const auto around = city(hotel);
    // The country code is taken from the city, so it is empty if the city had to be built from the
    // hotel's data too.
    return std::make_shared<District>(hotel.district_id, hotel.district_name, around, CLLocationCoordinate2D(),
                                      around->countryCode());
}

std::vector<std::shared_ptr<const District>> districts(const Hotel &hotel)
{
    std::vector<std::shared_ptr<const District>> districts;
    if (auto main = district(hotel))
        districts.push_back(std::move(main));
    for (const qint64 id : hotel.districtIDs) {
        // Skips districts that are already listed, usually the main one, and those the database
        // doesn't know, as an ID has no name to show. With main district 5 and the IDs 5, 7 and 7,
        // the result is 5 and 7 if 7 is known.
        const bool isThere = std::ranges::any_of(districts, [id](const auto &known) { return known->ID() == id; });
        if (auto other = isThere ? nullptr : knownDistrict(id))
            districts.push_back(std::move(other));
    }
    return districts;
}

QString modifiedHotelAddressFromString(const QString &address)
{
    const bool isReadable = ResvanaI18N::currentLanguageCode().isAlphabetic();
    // An empty address is returned as it is, so that the hint never stands alone.
    return address.isEmpty() || isReadable ? address : localizedAddressNonAlphabetic(address);
}

static QString addressLine(const Hotel &hotel, const QString &address, const QString &cityName)
{
    // Joins the parts first and adds the hint afterwards, so it appears once for the whole line. A
    // missing district counts as an empty part.
    return modifiedHotelAddressFromString(
        joinedAddress({address, orEmpty(district(hotel)).string(), cityName, hotel.zip}));
}

QString fullAddress(const Hotel &hotel)
{
    // Some properties enter a dot or a dash.
    return addressLine(hotel, hotel.address.size() > 1 ? hotel.address : QString(), city(hotel)->string());
}

QString localizedFullAddress(const Hotel &hotel)
{
    const QString &cityName = hotel.localizedCityName();
    // Uses the resolved city only if the hotel has neither a translated nor an original city name.
    return addressLine(hotel, hotel.localizedAddress(), cityName.isEmpty() ? city(hotel)->string() : cityName);
}

QString districtString(const Hotel &hotel)
{
    // The check also protects the dereference: with a name, district() returns either the known
    // district or one built from that name, never null.
    return hotel.district_name.isEmpty() ? QString()
                                         : translatedStringForTag("ios_hp_neighbourhood", district(hotel)->string());
}

double distanceFromSearchLocation(const Hotel &hotel)
{
    const ReservationInProgress &reservation = ReservationInProgress::current();
    const auto searched = reservation.searchLocation();
    // A searched place without coordinates can't serve as the centre, so the centre of the results
    // replaces it.
    const bool hasCenter = searched && searched->hasCoordinate();
    return haversineDistanceKm(hasCenter ? searched->coordinate() : reservation.centerOfResults(), hotel.location);
}

double distanceFromCurrentLocation(const Hotel &hotel)
{
    const RequestIdentity user = RequestIdentity::current();
    return haversineDistanceKm({user.latitude, user.longitude}, hotel.location);
}

static bool isUserTheDestination()
{
    return orEmpty(ReservationInProgress::current().destination()).isCurrentLocation();
}

double distanceInResults(const Hotel &hotel)
{
    return isUserTheDestination() ? distanceFromCurrentLocation(hotel) : distanceFromSearchLocation(hotel);
}

static QString searchDistance(const Hotel &hotel, bool withUnit)
{
    return distanceString(withUnit, distanceInResults(hotel));
}

QString localizedDistanceFromCenterText(const Hotel &hotel)
{
    const bool useMiles = RZSettings::shared()->useMiles();
    // The tag decides the unit, so the distance is inserted without one. The two texts below use
    // one tag for both units and insert the distance with its unit.
    return translatedStringForTag(useMiles ? "distance_from_center_miles"_tag : "distance_from_center_km"_tag,
                                  searchDistance(hotel, false));
}

QString localizedDistanceFromCenterTextWithCityName(const Hotel &hotel, const QString &cityName)
{
    return translatedStringForTag("ios_sr_distance_from_centre_named", searchDistance(hotel, true), cityName);
}

QString localizedDistanceFromUserLocationText(const Hotel &hotel)
{
    return translatedStringForTag("distance_from_you", searchDistance(hotel, true));
}

QString distanceText(const Hotel &hotel)
{
    return isUserTheDestination() ? localizedDistanceFromUserLocationText(hotel)
                                  : localizedDistanceFromCenterText(hotel);
}

QString distanceFromCityCenterText(const Hotel &hotel)
{
    if (isUserTheDestination())
        return localizedDistanceFromUserLocationText(hotel);
    return localizedDistanceFromCenterTextWithCityName(hotel,
                                                       ReservationInProgress::current().destination()->displayName());
}

// Tries the cases in order and returns the first that applies: the city for a search in a region,
// the district if it was searched by name, the city if that was searched or contains the searched
// hotel or district, and otherwise the distance. Changing the order changes the result, as a hotel
// in the searched district would show its city if the district were tested later.
QString subtitleForHotel(const Hotel &hotel)
{
    const auto chosen = ReservationInProgress::current().destination();
    const auto searchLocation = ReservationInProgress::current().searchLocation();
    const Location &destination = orEmpty(chosen), &searched = orEmpty(searchLocation);
    // Without the check for an empty name, a hotel without a district would match a search without
    // a named place.
    const auto isSearched = [&](const QString &name) { return !name.isEmpty() && name == searched.string(); };

    const QString cityName = city(hotel)->string();
    if (destination.locationType() == LocationType::Region || destination.ID() == Location::regionOnMap)
        return cityName;
    if (const QString districtName = orEmpty(district(hotel)).string(); isSearched(districtName))
        return districtName;
    const bool isPartOfCity =
        searched.locationType() == LocationType::Hotel || searched.locationType() == LocationType::District;
    // A point chosen on the map leads on to the distance even if the searched place is a hotel or
    // district, unless its name is that of the city.
    if (isSearched(cityName) || (isPartOfCity && destination.ID() != Location::pointOnMap))
        return cityName;

    const QString place = destination.isCurrentLocation() ? destination.displayName() : searched.string();
    const QString distance = searchDistance(hotel, false);
    // The text for miles takes the translated word for the unit as an argument, the one for
    // kilometres doesn't.
    return RZSettings::shared()->useMiles() ? localizedMilesFrom(distance, translatedStringForTag("miles"), place)
                                            : localizedKmFrom(distance, place);
}
