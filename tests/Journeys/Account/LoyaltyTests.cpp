/*
 * Checks where the loyalty programme shows up: at launch, on the start screen, in the search
 * results and in the profile. An ExperimentVariant switches on the feature under test where one is
 * needed, and is set before the launch that should show it.
 */
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Search/ResultsJourney.h"

using LoyaltyTests = ResultsJourney;

TEST_F(LoyaltyTests, NewMemberIsIntroducedToTheProgrammeAtNextLaunch)
{
    launch();
    signIn("member@example.com");
    // The member signs in during a first run without the variant, so the introduction can appear
    // only at the second launch, with the session kept.
    quit();

    const ExperimentVariant variant("lumaro_show_onboarding_v4", 1);
    launch();
    driver.waitFor(heading("Congratulations!"));
    screenshot("loyalty onboarding");
    driver.tap(button("See your benefits"));
    driver.settle();
    driver.tap(button("What else?"));
    driver.settle();
    driver.tap(button("Start searching"));
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Search")));
}

TEST_F(LoyaltyTests, StartScreenShowsHowCloseMembershipIs)
{
    const ExperimentVariant variant("lumaro_show_aspiring_lumaro_view_v2_iphone", 1);
    launch();
    signIn("four@example.com");
    driver.waitFor("1 more stay and you're a Lumaro member");
    screenshot("nearly a member");
    quit();

    // Sets the variant anew for the second launch, which must show the same message without
    // another sign-in.
    const ExperimentVariant again("lumaro_show_aspiring_lumaro_view_v2_iphone", 1);
    launch();
    driver.waitFor("1 more stay and you're a Lumaro member");
    screenshot("nearly a member, second launch");
    account().logout();
    driver.settle();
    // The message depends on the stays of the account, so it must go at once when the user signs
    // out.
    EXPECT_FALSE(driver.sees("1 more stay and you're a Lumaro member"));
}

TEST_F(LoyaltyTests, DiscountBannerOpensIntroduction)
{
    const ExperimentVariant variant("lumaro_discount_included_banner_iphone", 1);
    launch();
    signIn("member@example.com");
    searchLisbon();
    // Looks the text up by its tag, so a new wording of the translation does not break the test.
    driver.waitFor(translatedStringForTag("lumaro_discount_included_in_price")).tap();
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Free extras")));
    driver.tap(button("Cancel"));
    driver.settle();
    EXPECT_FALSE(driver.sees(heading("Free extras")));
}

TEST_F(LoyaltyTests, ProfileLeadsToIntroductionAndBackToSearch)
{
    launch();
    signIn("member@example.com");
    driver.tap(button("Menu"));
    driver.settle();
    driver.tap(account().userProfile()->displayName());
    driver.settle();
    driver.tap(translatedStringForTag("ios_profile_tab_title_my_profile"));
    driver.settle();
    driver.tap(button(translatedStringForTag("learn_more")));
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Free extras")));
    // Leaves from deep within the profile, and must end on the start screen with its search form.
    driver.tap(button("Search now"));
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Search")));
}
