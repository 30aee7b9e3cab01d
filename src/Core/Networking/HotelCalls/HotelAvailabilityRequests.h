#pragma once

#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Networking/Requests/Search/RZKGetHotelAvailabilityMobileRequestConfig.h"
#include "Platform/Maps/MapGeometry.h"

// Builds search requests with all the fields that lists need. Main thread only.

// One batch of a search, starting at `offset`. Properties that the user reserved before come first.
RZKGetHotelAvailabilityMobileRequestConfig requestWithOptions(const RZSearchOptions &options, quint64 offset,
                                                              const std::vector<qint64> &bookedHotels = {});
// Exactly these properties.
RZKGetHotelAvailabilityMobileRequestConfig requestForHotels(const std::vector<qint64> &hotels, QDate arrivalDate,
                                                            QDate departureDate, const RZGuestInfo &guests,
                                                            TravelPurpose purpose = TravelPurpose::NotGiven);
// The most popular ones of an area on the map.
RZKGetHotelAvailabilityMobileRequestConfig requestForRegion(const MKCoordinateRegion &region, QDate arrivalDate,
                                                            QDate departureDate, const RZGuestInfo &guests, int limit,
                                                            TravelPurpose purpose);
// The "show_if_no_cc_allowed" argument: by which rule the server says that no card is required.
QString cardRuleArgument();
