#pragma once

#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Networking/Requests/Search/RZKGetHotelAvailabilityMobileRequestConfig.h"
#include "Platform/Maps/MapGeometry.h"

// The searches that the application makes, with all that its lists show. Main thread.

// One batch of a search; `offset` counts the entries that came before it. Properties that the user reserved before come
// first.
RZKGetHotelAvailabilityMobileRequestConfig requestWithOptions(const RZSearchOptions &options, quint64 offset,
                                                              const std::vector<qint64> &bookedHotels = {});
// Exactly these properties.
RZKGetHotelAvailabilityMobileRequestConfig requestForHotels(const std::vector<qint64> &hotels, QDate arrivalDate,
                                                            QDate departureDate, const RZGuestInfo &guests);
// The most popular ones of an area on the map.
RZKGetHotelAvailabilityMobileRequestConfig requestForRegion(const MKCoordinateRegion &region, QDate arrivalDate,
                                                            QDate departureDate, const RZGuestInfo &guests, int limit,
                                                            TravelPurpose purpose);
