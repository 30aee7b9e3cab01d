#pragma once

#include "Core/DataModel/Locations/City.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

// Cities from the server, in its order. They are cached for later lookup by ID. A cancelled search never completes.
using CitiesFound = std::function<void(const std::vector<std::shared_ptr<const City>> &cities, const Error &error)>;

// The nearest first.
RequestHandle nearestCitiesForCoordinate(const CLLocationCoordinate2D &coordinate, qint64 ignoredCity,
                                         DispatchQueue queue, CitiesFound completion);

// Largest first, in the whole country or within a region. With an empty country, sends no request and never calls the
// completion.
RequestHandle biggestCitiesInCountry(const CountryCode &country, int limit, const MKCoordinateRegion &region,
                                     DispatchQueue queue, CitiesFound completion);
