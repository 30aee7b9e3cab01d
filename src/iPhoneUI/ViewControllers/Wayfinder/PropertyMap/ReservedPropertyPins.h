#pragma once

#include "Platform/Controls/UIImage.h"
#include "UI/Maps/Annotations/RZHotelLocationAnnotation.h"

#include <vector>

class RZCompletedResvana;

// The property, the stations and the airports, as far as their places are known, and the address that the user searched
// for, if it is in the same area.
std::vector<std::shared_ptr<RZHotelLocationAnnotation>> pinsAroundReservedProperty(const RZCompletedResvana &resvana);

UIImage imageForAnnotationType(RZHotelLocationAnnotation::Type type);
