/*
 * Checks how policies built from server-shaped maps or plain strings choose their text, title and
 * heading, how a group filters them, and how a meal plan mask is read. The two helpers send maps
 * through the JSON wrapper, so parsing is exercised together with the policy class. The
 * application language is an outside input that is not set here: the expected English strings hold
 * while it is English.
 */
#include "Core/DataModel/Policies/HotelPolicyGroup.h"
#include "Core/DataModel/Responses/Hotels/RZJSONPoliciesGroup.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Tracking/ExperimentVariant.h"

#include <gtest/gtest.h>

// The title is a fixed word so that a heading taken from the server can be told apart from a
// built-in one such as Pets.
static QVariantMap content(const QString &language, const QString &text)
{
    return {{"languagecode", language}, {"text", text}, {"title", "Title"}};
}

static HotelPolicy policy(const QVariantList &contents, const QString &type = "POLICY_HOTEL_PETS")
{
    return HotelPolicy(*RZJSONWrapper::fromJSON<RZJSONPolicies>(QVariantMap{{"type", type}, {"content", contents}}));
}

TEST(PolicyTests, PicksTextInApplicationLanguage)
{
    // With English present its text wins wherever it stands in the list. Without it the last entry
    // that has a language code is used, so German followed by French gives Chiens. An entry with
    // an empty code is passed over even when it is the sole one, which leaves the text null.
    const QVariantMap german = content("de", "Hunde"), french = content("fr", "Chiens");
    const QVariantMap english = content("en", "Dogs");
    EXPECT_EQ(policy({german, english, french}).text, "Dogs");
    EXPECT_EQ(policy({german, french, content("", "?")}).text, "Chiens");
    EXPECT_EQ(policy({german, french}).languageCode, LanguageCode("fr"));
    EXPECT_TRUE(policy({content("", "?")}).text.isNull());
}

TEST(PolicyTests, CustomPolicyTitlesFollowExperiment)
{
    const QVariantMap group{{"hotel_id", 7},
                            {"policy",
                             QVariantList{QVariantMap{{"policy_id", 0}, {"type", "POLICY_CUSTOM"}},
                                          QVariantMap{{"policy_id", 4}, {"type", "POLICY_HOTEL_PETS"}}}}};
    const auto response = RZJSONWrapper::fromJSON<RZJSONPoliciesGroup>(group);
    // One of these tags is enough to switch custom policies on, so the loop tries them one at a
    // time.
    const char *tags[] = {"payment_transfer_by_resvana_clarity_p2_iphone",
                          "rmp_properties_payment_schedule_clarity_iphone", "room_custom_policy_support"};
    EXPECT_EQ(policy({content("en", "Text")}, "POLICY_CUSTOM").localizedTitleString(), "Good to know");
    // Two policies go in and one comes out while no variant is set.
    EXPECT_EQ(HotelPolicyGroup(*response).policies.size(), 1);
    for (const char *tag : tags) {
        // Declared inside the loop so that its lifetime ends with the pass and the next tag starts
        // without it.
        const ExperimentVariant variant(tag, 1);
        EXPECT_EQ(policy({content("en", "Text")}, "POLICY_CUSTOM").localizedTitleString(), "Title") << tag;
        // Built without server content, so there is no title to show and the general heading
        // remains.
        EXPECT_EQ(HotelPolicy("POLICY_CUSTOM", "Text").localizedTitleString(), "Good to know") << tag;
        // The server title is used for custom policies; a pets policy keeps its own heading
        // although its content carries a title too.
        EXPECT_EQ(policy({content("en", "Text")}).localizedTitleString(), "Pets") << tag;
        EXPECT_EQ(HotelPolicyGroup(*response).policies.size(), 2);
    }
}

TEST(PolicyTests, MentionsExtraBedsWhenAvailable)
{
    HotelPolicy children("POLICY_CHILDREN", "Welcome");
    EXPECT_EQ(children.textWithExtraBedIfAvailable(), "Welcome");
    children.areBabycotsAvailable = true;
    EXPECT_TRUE(children.textWithExtraBedIfAvailable().startsWith("Welcome\n\nExtra beds"));
}

TEST(PolicyTests, ParsesMealPlanBitmask)
{
    // Breakfast is bit 1. Half board needs 16 and 1 together, so 16 alone counts as some meal plan
    // but not as half board. Adding 4 gives full board: 21 is 16 + 4 + 1, and half board stays
    // true as well. 64 means all inclusive and does not imply the other boards.
    const struct
    {
        quint64 meals;
        bool any, breakfast, half, full, all;
    } cases[] = {
        {0, false, false, false, false, false}, {1, true, true, false, false, false},
        {16, true, false, false, false, false}, {17, true, true, true, false, false},
        {21, true, true, true, true, false},    {64, true, false, false, false, true},
    };
    for (const auto &expected : cases) {
        HotelPolicy policy("POLICY_HOTEL_MEALPLAN");
        policy.mealPlanVector = expected.meals;
        EXPECT_EQ(policy.hasAnyMealPlanIncluded(), expected.any) << expected.meals;
        EXPECT_EQ(policy.isBreakfastIncluded(), expected.breakfast) << expected.meals;
        EXPECT_EQ(policy.isHalfBoardIncluded(), expected.half) << expected.meals;
        EXPECT_EQ(policy.isFullBoardIncluded(), expected.full) << expected.meals;
        EXPECT_EQ(policy.isAllInclusive(), expected.all) << expected.meals;
    }
}

TEST(PolicyTests, EveryTypeHasAHeading)
{
    for (const char *kind : {"CANCELLATION", "PREPAY", "PREAUTHORIZE", "CHILDREN", "HOTEL_GROUPS", "HOTEL_INTERNET",
                             "HOTEL_PARKING", "HOTEL_PETS", "HOTEL_MEALPLAN", "HOTEL_EXTRACHARGES", "SUMMARY_EXCLUDED",
                             "SUMMARY_INCLUDED", "TITLE", "CUSTOM"}) {
        const HotelPolicy policy(QStringLiteral("POLICY_") + kind);
        EXPECT_NE(policy.policyType(), HotelPolicyType::Unknown) << kind;
        // A heading equal to the raw type string would mean that the type has no text of its own.
        EXPECT_NE(policy.localizedTypeString(), policy.typeString());
    }
    EXPECT_EQ(HotelPolicy("POLICY_WEATHER").policyType(), HotelPolicyType::Unknown);
}
