#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/References/HotelFacility.h"

bool hasFacilities(const Hotel &hotel, const HotelFacility::Facilities &facilities);
bool hasWifi(const Hotel &hotel);
bool smokingAllowed(const Hotel &hotel);
QString facilityStringForID(const Hotel &hotel, qint64 id); // empty when it isn't there

// All of them, with commas between.
QString facilitiesDescription(const Hotel &hotel);
// For web views, by type: with a heading for each type, and as the kind of device shows them.
QString groupedFacilitiesDescription(const Hotel &hotel);
QString orderedFacilitiesDescription(const Hotel &hotel);
