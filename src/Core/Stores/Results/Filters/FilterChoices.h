#pragma once

#include "Core/DataModel/Locations/District.h"
#include "Core/Stores/Results/Filters/FilterScale.h"
#include "Core/Support/CurrencyCode.h"

class HotelResults;

// What the filters can offer for the properties that were found.

// The currency in which the results' prices are shown.
CurrencyCode priceFilterCurrency(const HotelResults &results);
// Absent if no property has a price.
std::optional<FilterScale> priceScale(const HotelResults &results);
// In the user's unit. Absent without properties.
std::optional<FilterScale> distanceScale(const HotelResults &results);

struct DistrictChoice
{
    std::shared_ptr<const District> district;
    QString title; // with the town if another district has the same name
    int count = 0; // of its properties that pass the other filters
};
// Sorted by name.
std::vector<DistrictChoice> districtChoices(HotelResults &results);
