#pragma once

#include "Core/Support/LanguageCode.h"

struct RZJSONHotelTextPolicy;
struct RZJSONPolicies;
struct RZJSONRoomBlockPolicy;

enum class HotelPolicyType {
    Unknown,
    Cancellation,
    Prepay,
    Preauthorize,
    Children,
    HotelGroups,
    Internet,
    Parking,
    Pets,
    MealPlan,
    ExtraCharges,
    SummaryExcluded,
    SummaryIncluded,
    Title,
    Custom,
};

// A property's or offer's policy on one topic, such as cancellation, children or meals.
class HotelPolicy
{
public:
    HotelPolicy() = default;
    // A custom policy counts as an exposure to the experiments that show them.
    explicit HotelPolicy(const QString &typeString, const QString &text = {}, const QString &customTitle = {});
    explicit HotelPolicy(const RZJSONPolicies &response);
    explicit HotelPolicy(const RZJSONRoomBlockPolicy &response);
    explicit HotelPolicy(const RZJSONHotelTextPolicy &response);
    static HotelPolicy withSavedDictionary(const QVariantMap &saved);

    static HotelPolicyType policyTypeForString(const QString &typeString);

    // The server's type name, which is also the translation tag of the heading.
    const QString &typeString() const { return typeString_; }
    HotelPolicyType policyType() const { return type_; }
    // Uses its own title as the heading, if it has one.
    bool isCustom() const { return isCustom_; }
    QString localizedTypeString() const;
    QString localizedTitleString() const
    {
        return isCustom_ && !customTitle.isEmpty() ? customTitle : localizedTypeString();
    }
    QString textWithExtraBedIfAvailable() const;

    bool hasAnyMealPlanIncluded() const { return mealPlanVector & (breakfast | lunch | dinner | allInclusive); }
    bool isBreakfastIncluded() const { return mealPlanVector & breakfast; }
    bool isHalfBoardIncluded() const { return includesMeals(breakfast | dinner); }
    bool isFullBoardIncluded() const { return includesMeals(breakfast | lunch | dinner); }
    bool isAllInclusive() const { return mealPlanVector & allInclusive; }

    friend bool operator==(const HotelPolicy &, const HotelPolicy &) = default;

    int ID = 0; // 0 when the server gave none
    QString text;
    QString customTitle;
    LanguageCode languageCode; // of the text, where the server says so
    bool isExtraBedAvailable = false;
    bool areBabycotsAvailable = false;
    quint64 mealPlanVector = 0;

private:
    enum Meals : quint64 { breakfast = 1, lunch = 4, dinner = 16, allInclusive = 64 };
    bool includesMeals(quint64 meals) const { return (mealPlanVector & meals) == meals; }

    QString typeString_;
    HotelPolicyType type_ = HotelPolicyType::Unknown;
    bool isCustom_ = false;
};

// Custom policies are behind an experiment.
bool areCustomPoliciesShown();
