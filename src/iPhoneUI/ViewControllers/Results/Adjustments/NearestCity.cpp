/*
 * Reduces a nearby location to a city. A district leads to its city by ID, through the cities
 * database; a null location gives null.
 */
#include "iPhoneUI/ViewControllers/Results/Adjustments/NearestCity.h"

#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/DataModel/Locations/District.h"

std::shared_ptr<const City> nearestCity(const std::shared_ptr<const Location> &nearestLocation)
{
    if (const auto district = std::dynamic_pointer_cast<const District>(nearestLocation))
        return CitiesDB::instance().cityForID(orEmpty(district->city()).ID());
    return std::dynamic_pointer_cast<const City>(nearestLocation);
}
