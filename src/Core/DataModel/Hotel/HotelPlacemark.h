#pragma once

#include "Platform/Maps/MKPlacemark.h"

class Hotel;

// For maps applications and whoever else shows a point with an address; see PlacemarkSerialization.h.
MKPlacemark placemarkWithHotel(const Hotel &hotel);
