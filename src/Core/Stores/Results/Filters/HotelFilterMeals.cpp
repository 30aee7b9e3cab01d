/*
 * Offers meal plans as choices, and maps each to a title and to the term that its offers must
 * meet. The plan constants serve as the IDs of the choices.
 */
#include "Core/Stores/Results/Filters/HotelFilterMeals.h"

#include "Core/DataModel/Policies/MealPlan.h"
#include "Core/Localization/TranslatedStrings.h"
#include "FoundationExtensions/Sequences.h"

QString HotelFilterMeals::title() const
{
    return translatedStringForTag("POLICY_HOTEL_MEALPLAN");
}

std::vector<HotelGroupFilter::Choice> HotelFilterMeals::choices(const std::vector<std::shared_ptr<Hotel>> &found) const
{
    return withTitles(filtered(
        std::vector<qint64>{MealPlan::breakfast, MealPlan::halfBoard, MealPlan::fullBoard, MealPlan::allInclusive},
        [&](qint64 plan) {
            // Breakfast is offered even if no hotel has it. The others need a match, so without
            // any hotel with full board that choice is missing.
            return plan == MealPlan::breakfast
                || std::ranges::any_of(found, [&](const auto &hotel) { return hotelHasChoice(*hotel, plan); });
        }));
}

QString HotelFilterMeals::titleOf(qint64 mealPlan) const
{
    switch (mealPlan) {
    case MealPlan::halfBoard: return translatedStringForTag("filters_meals_half_board");
    case MealPlan::fullBoard: return translatedStringForTag("filters_meals_full_board");
    case MealPlan::allInclusive: return translatedStringForTag("filters_meals_all_inclusive");
    // Covers breakfast, and any ID that isn't listed above.
    default: return translatedStringForTag("filters_meals_breakfast");
    }
}

OfferTerms HotelFilterMeals::termsFor(qint64 mealPlan) const
{
    switch (mealPlan) {
    case MealPlan::halfBoard: return OfferTerm::HalfBoard;
    case MealPlan::fullBoard: return OfferTerm::FullBoard;
    case MealPlan::allInclusive: return OfferTerm::AllInclusive;
    // Has to fall back to the same plan as titleOf, so that title and term agree.
    default: return OfferTerm::Breakfast;
    }
}
