/*
 * Flattens the parameters into a map keyed by the field names. Every key is present even if its
 * field was never set: without a single filter, singleFilterType arrives as an empty string.
 */
#include "Core/Tracking/RZResvanaTrackingParameters.h"

QVariantMap RZResvanaTrackingParameters::asDictionary() const
{
    return {
        {"seenHotels", seenHotels},
        {"hotelIndex", hotelIndex},
        {"currentLocationSearch", currentLocationSearch},
        {"searchViaMap", searchViaMap},
        {"hotelSelectedVia", hotelSelectedVia},
        {"roomSelectedVia", roomSelectedVia},
        {"filtersCount", filtersCount},
        {"singleFilterType", singleFilterType},
        {"sortType", sortType},
        {"platform", platform},
        {"osVersion", osVersion},
        {"appVersion", appVersion},
    };
}
