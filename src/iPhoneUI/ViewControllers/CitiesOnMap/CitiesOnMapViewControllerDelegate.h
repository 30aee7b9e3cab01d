#pragma once

#include <memory>

class CitiesOnMapViewController;
class City;
class RZCitiesInLocation;

class CitiesOnMapViewControllerDelegate
{
public:
    virtual ~CitiesOnMapViewControllerDelegate() = default;
    virtual void citiesOnMapViewControllerDidSelectCity(CitiesOnMapViewController &,
                                                        const std::shared_ptr<const City> &)
    {
    }
    // The location is all cities of a small country that the map has shown.
    virtual void citiesOnMapViewControllerDidSelectLocation(CitiesOnMapViewController &,
                                                            const std::shared_ptr<const RZCitiesInLocation> &)
    {
    }
    virtual void didCancelCitiesOnMapViewController(CitiesOnMapViewController &) {}
};
