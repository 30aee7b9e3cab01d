/*
 * Checks which notes of a property are shown: sentences selected by their type number, and key
 * details that depend on an experiment.
 */
#include "Core/DataModel/Hotel/HotelImportantInformation.h"
#include "Core/DataModel/Hotel/ResvanaHome.h"
#include "Core/Tracking/ExperimentVariant.h"

#include <gtest/gtest.h>

TEST(PropertyNotesTests, FiltersSentencesByType)
{
    const std::vector<HotelImportantInformation> sentences{
        {"Ring twice"}, {"The key is next door", 1}, {"No parties", 7}, {"Pay in cash", 8}, {"Pay now", 9}};
    // These flags drop type 1 and keep 8 and 9; the reversed flags do the opposite. The sentence
    // without a type and type 7 appear both times.
    EXPECT_EQ(importantInformation(sentences, true, false), "Ring twice\nNo parties\nPay in cash\nPay now");
    EXPECT_EQ(importantInformation(sentences, false, true), "Ring twice\nThe key is next door\nNo parties");
    // Payment sentences are separated by an empty line here, not just a line break.
    EXPECT_EQ(importantInformationWithPaymentInfoOnly(sentences), "Pay in cash\n\nPay now");
    EXPECT_TRUE(importantInformationWithPaymentInfoOnly({{"Ring twice"}}).isEmpty());
}

TEST(PropertyNotesTests, KeyCollectionInfoFollowsExperiment)
{
    const QVariantMap response{
        {"group", "apartment_like"}, {"segment", 1}, {"keycollection_key_location", "Next door"}};
    EXPECT_EQ(ResvanaHome(response).segment, ResvanaHome::kRegularResvanaHome);
    EXPECT_TRUE(ResvanaHome(response).keyLocation.isEmpty());
    // The location is read only in this variant, so the object is built again from the same
    // response.
    const ExperimentVariant variant("rhpb_ios_add_rh_key_collection_fields", 1);
    EXPECT_EQ(ResvanaHome(response).keyLocation, "Next door");
}
