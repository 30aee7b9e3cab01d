#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Locations/District.h"

// A property's location and its distance from the searched destination.

// Never null: an unknown city is built from the property's data.
std::shared_ptr<const City> city(const Hotel &hotel);
std::shared_ptr<const District> district(const Hotel &hotel); // may be null
std::vector<std::shared_ptr<const District>> districts(const Hotel &hotel);

// The location is zero if it isn't known, as for a reserved property that couldn't be loaded.
bool hasLocation(const Hotel &hotel);

// In one line, with district, city and postal code.
QString fullAddress(const Hotel &hotel);
QString localizedFullAddress(const Hotel &hotel);
// For users of another script, adds a hint to use the address in its original script.
QString modifiedHotelAddressFromString(const QString &address);
// "Neighbourhood: Grachtengordel", or empty.
QString districtString(const Hotel &hotel);

// In kilometres.
double distanceFromSearchLocation(const Hotel &hotel);
double distanceFromCurrentLocation(const Hotel &hotel);
// From the user when searching around the current location, else from the searched place.
double distanceInResults(const Hotel &hotel);

// No screen shows these five yet. "From the centre" means from the place that was searched, which can be anywhere if
// the property was opened without a search.
QString localizedDistanceFromCenterText(const Hotel &hotel);
QString localizedDistanceFromCenterTextWithCityName(const Hotel &hotel, const QString &cityName);
QString localizedDistanceFromUserLocationText(const Hotel &hotel);
// From the centre, or from the user when searching around the current location.
QString distanceText(const Hotel &hotel);
QString distanceFromCityCenterText(const Hotel &hotel);
// The line under a result's name: its most distinguishing detail.
QString subtitleForHotel(const Hotel &hotel);
