#pragma once

#include "Core/DataModel/Locations/City.h"
#include "Platform/MapView/MKPointAnnotation.h"

class CityAnnotation : public MKPointAnnotation
{
public:
    using MKPointAnnotation::MKPointAnnotation;

    const std::shared_ptr<const City> &city() const { return city_; }
    void setCity(std::shared_ptr<const City> city) { city_ = std::move(city); }

private:
    std::shared_ptr<const City> city_;
};
