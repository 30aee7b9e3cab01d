#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Locations/District.h"

// Where a property is, and how far from what the user looks for.

// Always one: of a city that nobody knows, it has what the property tells.
std::shared_ptr<const City> city(const Hotel &hotel);
std::shared_ptr<const District> district(const Hotel &hotel); // null without one
std::vector<std::shared_ptr<const District>> districts(const Hotel &hotel);

// In one line, with district, city and postal code.
QString fullAddress(const Hotel &hotel);
QString localizedFullAddress(const Hotel &hotel);
// Tells users who read another script that the address is better left in the one it has.
QString modifiedHotelAddressFromString(const QString &address);
// "Neighbourhood: Grachtengordel", or empty.
QString districtString(const Hotel &hotel);

// In kilometres.
double distanceFromSearchLocation(const Hotel &hotel);
double distanceFromCurrentLocation(const Hotel &hotel);

QString localizedDistanceFromCenterText(const Hotel &hotel);
QString localizedDistanceFromCenterTextWithCityName(const Hotel &hotel, const QString &cityName);
QString localizedDistanceFromUserLocationText(const Hotel &hotel);
// From the centre or, where the user is the destination, from the user.
QString distanceText(const Hotel &hotel);
QString distanceFromCityCenterText(const Hotel &hotel);
// The line under the name of a result: what tells it best from others.
QString subtitleForHotel(const Hotel &hotel);
