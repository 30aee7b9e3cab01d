#pragma once

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/Filters/HotelGroupFilter.h"

// The meals that the price includes.
class HotelFilterMeals : public HotelGroupFilter
{
public:
    HotelFilterType filterType() const override { return HotelFilterType::Meals; }
    QString title() const override { return translatedStringForTag("filters_meals_breakfast"); }
    std::vector<Choice> choices(const std::vector<std::shared_ptr<Hotel>> &) const override { return withTitles({1}); }
    QString titleOf(qint64) const override { return title(); }
    bool hotelHasChoice(const Hotel &hotel, qint64) const override { return hotel.breakfastIncluded; }
};
