#pragma once

#include "Core/Stores/Results/Filters/HotelGroupFilter.h"

// The meals that the price of some offer includes.
class HotelFilterMeals : public HotelGroupFilter
{
public:
    HotelFilterType filterType() const override { return HotelFilterType::Meals; }
    QString title() const override;
    // Breakfast, and the other plans that were found.
    std::vector<Choice> choices(const std::vector<std::shared_ptr<Hotel>> &found) const override;
    QString titleOf(qint64 mealPlan) const override;
    bool hotelHasChoice(const Hotel &hotel, qint64 mealPlan) const override
    {
        return std::ranges::count(hotel.mealPlans, int(mealPlan)) > 0;
    }
    OfferTerms termsFor(qint64 mealPlan) const override;
};
