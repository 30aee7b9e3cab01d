#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/References/HotelFacility.h"

// Takes the facilities' names in the current language.
void translateFacilities(Hotel &hotel);

bool hasFacilities(const Hotel &hotel, const HotelFacility::Facilities &facilities);
bool hasWifi(const Hotel &hotel);
bool smokingAllowed(const Hotel &hotel);
QString facilityStringForID(const Hotel &hotel, qint64 id); // empty if not found

// Comma-separated.
QString facilitiesDescription(const Hotel &hotel);

struct FacilityGroup
{
    std::shared_ptr<const FacilityType> type;
    QString policy = {}; // of internet and parking
    QStringList facilities = {};
};
// The groups that have a policy or facilities, by ID.
std::vector<FacilityGroup> facilityGroups(const Hotel &hotel);

// HTML for web views, grouped by type under headings. Differs between phone and tablet.
QString groupedFacilitiesDescription(const Hotel &hotel);
QString orderedFacilitiesDescription(const Hotel &hotel);
