#include "Core/Stores/Results/Filters/HotelFilterMeals.h"

#include "Core/Localization/TranslatedStrings.h"
#include "FoundationExtensions/Sequences.h"

namespace {

// As in HotelPolicy::mealPlanVector.
constexpr int breakfast = 1, halfBoard = 17, fullBoard = 21, allInclusive = 64;

} // namespace

QString HotelFilterMeals::title() const
{
    return translatedStringForTag("POLICY_HOTEL_MEALPLAN");
}

std::vector<HotelGroupFilter::Choice> HotelFilterMeals::choices(const std::vector<std::shared_ptr<Hotel>> &found) const
{
    return withTitles(filtered(std::vector<qint64>{breakfast, halfBoard, fullBoard, allInclusive}, [&](qint64 plan) {
        return plan == breakfast
            || std::ranges::any_of(found, [&](const auto &hotel) { return hotelHasChoice(*hotel, plan); });
    }));
}

QString HotelFilterMeals::titleOf(qint64 mealPlan) const
{
    switch (mealPlan) {
    case halfBoard: return translatedStringForTag("filters_meals_half_board");
    case fullBoard: return translatedStringForTag("filters_meals_full_board");
    case allInclusive: return translatedStringForTag("filters_meals_all_inclusive");
    default: return translatedStringForTag("filters_meals_breakfast");
    }
}

OfferTerms HotelFilterMeals::termsFor(qint64 mealPlan) const
{
    switch (mealPlan) {
    case halfBoard: return OfferTerm::HalfBoard;
    case fullBoard: return OfferTerm::FullBoard;
    case allInclusive: return OfferTerm::AllInclusive;
    default: return OfferTerm::Breakfast;
    }
}
