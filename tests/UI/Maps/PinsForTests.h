/*
 * Builds map pins for tests and benchmarks from just a number and a coordinate, each around a new
 * hotel whose other fields keep their defaults.
 */
#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "UI/Maps/Clustering/RZHotelsMapAnnotation.h"

inline std::shared_ptr<Hotel> hotelAt(int id, const CLLocationCoordinate2D &coordinate)
{
    const auto hotel = std::make_shared<Hotel>();
    hotel->hotel_id = id;
    hotel->location = coordinate;
    return hotel;
}

inline MapAnnotation pinAt(int id, const CLLocationCoordinate2D &coordinate)
{
    return std::make_shared<RZHotelsMapAnnotation>(hotelAt(id, coordinate));
}
