#pragma once

#include "Core/DataModel/Locations/City.h"
#include "Platform/Foundation/Cancellable.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"

// Cities that the server knows, in its order. They are remembered, so that their identifiers find them later. A search
// that is cancelled never completes.
using CitiesFound = std::function<void(const std::vector<std::shared_ptr<const City>> &cities, const Error &error)>;

// The nearest first.
std::shared_ptr<Cancellable> nearestCitiesForCoordinate(const CLLocationCoordinate2D &coordinate, qint64 ignoredCity,
                                                        DispatchQueue queue, CitiesFound completion);

// The biggest first; of the whole country, or those within a region. Without a country there is nothing to search, and
// nothing is called.
std::shared_ptr<Cancellable> biggestCitiesInCountry(const CountryCode &country, int limit,
                                                    const MKCoordinateRegion &region, DispatchQueue queue,
                                                    CitiesFound completion);
