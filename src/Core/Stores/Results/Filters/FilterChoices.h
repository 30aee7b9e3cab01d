#pragma once

#include "Core/Stores/Results/Filters/FilterScale.h"
#include "Core/Support/CurrencyCode.h"

#include <memory>

class Hotel;
class HotelFilters;
class HotelGroupFilter;
class HotelResults;

// What the filters can offer for the properties that were found.

// The currency in which the results' prices are shown.
CurrencyCode priceFilterCurrency(const HotelResults &results);
// Of a night. Absent if no property has a price.
std::optional<FilterScale> priceScale(const HotelResults &results);
// How many properties that pass the other filters have a price between each two positions of the scale.
std::vector<int> priceHistogram(HotelResults &results, const FilterScale &scale);
// In the user's unit. Absent without properties.
std::optional<FilterScale> distanceScale(const HotelResults &results);

struct CountedChoice
{
    qint64 id = 0;
    QString title;
    int count = 0; // of its properties that pass the other filters, and have what its group needs already
};
struct GroupChoices
{
    HotelGroupFilter *filter = nullptr;
    std::vector<CountedChoice> choices = {};
};
// Those of all groups, in the order of the filters. Counts everything in one pass over the properties.
std::vector<GroupChoices> groupChoices(const HotelFilters &filters, const std::vector<std::shared_ptr<Hotel>> &found);
// The few that most travellers want, for the list itself.
std::vector<GroupChoices> popularChoices(const HotelFilters &filters, const std::vector<std::shared_ptr<Hotel>> &found);

// The two of them that most travellers combine, as one choice. Absent as soon as one of their groups is used.
std::optional<CountedChoice> popularPair(const HotelFilters &filters, const std::vector<std::shared_ptr<Hotel>> &found);
void choosePopularPair(HotelFilters &filters);
