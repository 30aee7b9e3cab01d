/*
 * Turns server responses and saved dictionaries into policies with a type, a text and an optional
 * title of their own. The constructors delegate to the one that takes strings, which derives the
 * type and decides whether the policy counts as custom. That decision is stored, so a later change
 * of an experiment's variant doesn't affect existing policies.
 */
#include "Core/DataModel/Policies/HotelPolicy.h"

#include "Core/DataModel/Responses/Hotels/RZJSONHotelText.h"
#include "Core/DataModel/Responses/Hotels/RZJSONPoliciesGroup.h"
#include "Core/DataModel/Responses/Rooms/RZJSONRoomBlockText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

// Evaluation stops at the first variant other than 0, so the experiments after it aren't evaluated
// in that call.
bool areCustomPoliciesShown()
{
    return trackVariant(tagForDevice("payment_transfer_by_resvana_clarity_p2")) != 0
        || trackVariant(tagForDevice("rmp_properties_payment_schedule_clarity")) != 0
        || trackVariant("room_custom_policy_support") != 0;
}

HotelPolicyType HotelPolicy::policyTypeForString(const QString &typeString)
{
    static const QHash<QString, HotelPolicyType> types{
        {"POLICY_CANCELLATION", HotelPolicyType::Cancellation},
        {"POLICY_PREPAY", HotelPolicyType::Prepay},
        {"POLICY_PREAUTHORIZE", HotelPolicyType::Preauthorize},
        {"POLICY_CHILDREN", HotelPolicyType::Children},
        {"POLICY_HOTEL_GROUPS", HotelPolicyType::HotelGroups},
        {"POLICY_HOTEL_INTERNET", HotelPolicyType::Internet},
        {"POLICY_HOTEL_PARKING", HotelPolicyType::Parking},
        {"POLICY_HOTEL_PETS", HotelPolicyType::Pets},
        {"POLICY_HOTEL_MEALPLAN", HotelPolicyType::MealPlan},
        {"POLICY_HOTEL_EXTRACHARGES", HotelPolicyType::ExtraCharges},
        {"POLICY_SUMMARY_EXCLUDED", HotelPolicyType::SummaryExcluded},
        {"POLICY_SUMMARY_INCLUDED", HotelPolicyType::SummaryIncluded},
        {"POLICY_TITLE", HotelPolicyType::Title},
        {"POLICY_CUSTOM", HotelPolicyType::Custom},
    };
    // The match is exact and case-sensitive; other names become Unknown, while the policy still
    // keeps the original string.
    return types.value(typeString, HotelPolicyType::Unknown);
}

// Members are initialized in the order of their declaration, and isCustom_ reads type_, so type_
// must stay declared before it. The experiments are consulted only for policies of the custom
// type.
HotelPolicy::HotelPolicy(const QString &typeString, const QString &text, const QString &customTitle)
    : text(text), customTitle(customTitle), typeString_(typeString), type_(policyTypeForString(typeString)),
      isCustom_(type_ == HotelPolicyType::Custom && areCustomPoliciesShown())
{
}

HotelPolicy::HotelPolicy(const RZJSONPolicies &response) : HotelPolicy(response.type)
{
    ID = response.policy_id;
    isExtraBedAvailable = response.extrabed_available;
    areBabycotsAvailable = response.babycots_available;
    // In the application's language, else in the last that is known.
    const LanguageCode wanted = ResvanaI18N::currentLanguageCode();
    for (const auto &content : response.content) {
        const LanguageCode language(content->languagecode);
        if (!language)
            continue;
        // Each known language overwrites the one before until the wanted one ends the loop. With
        // German and then French content, a German user gets German and an English user gets
        // French. If no language is known, the text and title stay empty.
        languageCode = language;
        text = content->text;
        customTitle = content->title;
        if (language == wanted)
            break;
    }
}

HotelPolicy::HotelPolicy(const RZJSONRoomBlockPolicy &response)
    : HotelPolicy(response._class, response.content, response.title)
{
    // A bit set: 17 = 1 + 16 means breakfast and dinner, which is half board but not full board,
    // as that also needs the 4 for lunch.
    mealPlanVector = quint64(response.mealplan_vector);
}

HotelPolicy::HotelPolicy(const RZJSONHotelTextPolicy &response)
    : HotelPolicy(response._class, response.content, response.title)
{
}

// Restores only the type, text and title; the ID, language, bed flags and meal bits keep their
// defaults. Whether the policy is custom is decided anew.
HotelPolicy HotelPolicy::withSavedDictionary(const QVariantMap &saved)
{
    return HotelPolicy(stringForKey(saved, "type"), stringForKey(saved, "description"), stringForKey(saved, "title"));
}

QString HotelPolicy::localizedTypeString() const
{
    return ResvanaI18N::instance()->translationForTag(typeString_);
}

QString HotelPolicy::textWithExtraBedIfAvailable() const
{
    // Either flag is enough, for extra beds or for baby cots, and both lead to the same sentence
    // after a blank line.
    if (!isExtraBedAvailable && !areBabycotsAvailable)
        return text;
    return text + "\n\n" + translatedStringForTag("extra_beds_addition");
}
