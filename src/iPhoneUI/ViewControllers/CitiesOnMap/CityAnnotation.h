/*
 * Ties a map pin to its city, so that a tap can be traced back to it.
 */
#pragma once

#include "Core/DataModel/Locations/City.h"
#include "Platform/MapView/MKPointAnnotation.h"

class CityAnnotation : public MKPointAnnotation
{
public:
    /* The base is initialized before city_, so city is read before it is moved. */
    CityAnnotation(std::shared_ptr<const City> city, const QString &subtitle)
        : MKPointAnnotation(city->coordinate(), city->string(), subtitle), city_(std::move(city))
    {
    }

    const std::shared_ptr<const City> &city() const { return city_; }

private:
    const std::shared_ptr<const City> city_;
};
