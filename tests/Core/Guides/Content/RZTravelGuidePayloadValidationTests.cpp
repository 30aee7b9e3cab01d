/*
 * Checks the list of keys that a travel guide record lacks, first on a record from the test
 * servers, where it must be empty, then on one with nearly everything left out.
 */
#include "Core/Guides/Content/RZTravelGuidePayloadValidation.h"
#include "Core/Networking/Requests/Guides/RZKGetTravelGuideContentRequestConfig.h"
#include "Core/Networking/ServersUnderTest.h"
#include "servers/World/Guides/WorldGuide.h"

using RZTravelGuidePayloadValidationTests = ServersUnderTest;

TEST_F(RZTravelGuidePayloadValidationTests, ServersSendCompleteGuides)
{
    const qint64 city = WorldGuide::cityIds().first();
    const QVariantMap record = send(RZKGetTravelGuideContentRequestConfig("en", city)).content.toMap();
    EXPECT_EQ(missingGuideKeys(record), QStringList());
}

TEST_F(RZTravelGuidePayloadValidationTests, NamesMissingKeys)
{
    // Keys inside list entries are named with their list, as in "b_landmarks.b_name". The one key
    // that the landmark has must not be listed.
    const QStringList missing = missingGuideKeys({{"b_landmarks", QVariantList{QVariantMap{{"b_lm_id", 1}}}}});
    EXPECT_TRUE(missing.contains("b_maps"));
    EXPECT_TRUE(missing.contains("b_landmarks.b_name"));
    EXPECT_FALSE(missing.contains("b_landmarks.b_lm_id"));
}
