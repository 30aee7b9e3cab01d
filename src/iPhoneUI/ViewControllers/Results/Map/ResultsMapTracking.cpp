/*
 * Notes in the current reservation's tracking parameters which kind of map pin a hotel had, judged
 * from the shared results at the time of the call.
 */
#include "iPhoneUI/ViewControllers/Results/Map/ResultsMapTracking.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Stores/Results/HotelResults.h"
#include "UI/Maps/Pins/HotelPins.h"

static QString pinKind(const std::shared_ptr<Hotel> &hotel)
{
    const HotelResults &results = HotelResults::instance();
    // An index equal to numberedPinCount is already too high and falls through to the next check.
    if (const auto index = results.indexOfHotel(*hotel); index && *index < numberedPinCount)
        return "map (numbered hotel)";
    // Compares pointers, so another object for the same hotel counts as plain "map".
    return std::ranges::count(results.mapHotels(), hotel) > 0 ? "map (gray hotel)" : "map";
}

void trackHotelChosenOnMap(const std::shared_ptr<Hotel> &hotel)
{
    Resvana::currentResvana()->trackingParameters.hotelSelectedVia = pinKind(hotel);
}
