/*
 * Declares the observable fields of the distance filter and checks hotels against its range.
 * Because isFiltering is derived from the range, it names that field as its dependency.
 */
#include "Core/Stores/Results/Filters/HotelFilterDistance.h"

#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Platform/Foundation/Fields.h"

const Fields &HotelFilterDistance::fields() const
{
    static const Fields table = HotelLocalFilter::fields().with({
        observable("range"),
        derived("isFiltering", &HotelFilterDistance::isFiltering, {"range"}),
    });
    return table;
}

bool HotelFilterDistance::hotelIsRelevant(const Hotel &hotel) const
{
    return range_.contains(distanceFromSearchLocation(hotel));
}
