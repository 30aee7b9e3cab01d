#pragma once

// Values of HotelPolicy::mealPlanVector, which has a bit for each included meal.
namespace MealPlan {

inline constexpr int breakfast = 1, halfBoard = 17, fullBoard = 21, allInclusive = 64;

} // namespace MealPlan
