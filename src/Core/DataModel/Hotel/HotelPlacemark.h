#pragma once

#include "Platform/Maps/MKPlacemark.h"

class Hotel;

// For map applications and other consumers of placemarks; see PlacemarkSerialization.h. Not used yet.
MKPlacemark placemarkWithHotel(const Hotel &hotel);
