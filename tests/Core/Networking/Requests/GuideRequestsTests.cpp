/*
 * Builds guide and discovery requests without sending them and compares their arguments as text.
 * Language, experiment and sign-in state are read when a request is built, so each change has to
 * precede it.
 */
#include "Core/Networking/Requests/Discovery/DiscoveryRequests.h"
#include "Core/Networking/Requests/Guides/GuideRequests.h"
#include "Core/Networking/Requests/OwnArguments.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/ExperimentVariant.h"

#include <gtest/gtest.h>

TEST(GuideRequestsTests, ForecastListsItsDays)
{
    // Two days from 28 February 2026 run into March.
    EXPECT_EQ(ownArguments(weatherRequest(-5, {2026, 2, 28}, 2)), "dates=2026-02-28,2026-03-01 ufi=-5");
}

TEST(GuideRequestsTests, AlternativeLanguagesSendAnEmptyLanguage)
{
    EXPECT_TRUE(availableGuidesRequest().requisites()["languagecode"].toString().startsWith("en"));
    const ExperimentVariant variant("guides_alternative_languages", 1);
    // The key is sent without a value, not left out.
    EXPECT_TRUE(queryData(availableGuidesRequest().requisites()).contains("&languagecode=&"));
}

TEST(GuideRequestsTests, TipsUseTheLanguageWithoutItsRegion)
{
    // 20 is the offset and 10 the number of tips.
    EXPECT_EQ(ownArguments(placeTipsRequest(-5, 9, 20, 10)),
              "attraction_id=9 how_many=10 list_attractions=0 offset=20 review_language=en ufi=-5");
}

TEST(DiscoveryRequestsTests, MarksFavouritesOnlyWhileSignedIn)
{
    EXPECT_EQ(ownArguments(themeDestinationsRequest("ski", LanguageCode("de"))), "id=ski output_format_version=1");
    // Before this change the favourites argument was absent altogether.
    RequestIdentity::change([](RequestIdentity &identity) { identity.authToken = "token"; });
    EXPECT_EQ(themeDestinationsRequest("ski", LanguageCode("de")).markUserFavourites, 1);
}
