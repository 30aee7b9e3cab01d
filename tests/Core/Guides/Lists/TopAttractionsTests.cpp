/*
 * Checks that the top three attractions and the distance texts start from the traveller's property
 * if it lies inside the guide's area, and from the centre otherwise.
 */
#include "Core/Guides/Lists/TopAttractions.h"
#include "Core/Guides/Store/SampleGuide.h"

#include <gtest/gtest.h>

static QStringList topAttractions(const CityGuide &guide)
{
    QStringList names;
    // Drops the first word of the name, which leaves the landmark's number.
    for (const auto &landmark : topThreeAttractionsFromGuide(guide))
        names += landmark->locationName.section(' ', 1);
    return names;
}

TEST(TopAttractionsTests, AreNearWhereTravellerStays)
{
    CityGuide guide = sampleGuide(10);
    EXPECT_EQ(topAttractions(guide), QStringList({"0", "1", "2"}));
    guide.resvana = GuideStay{.hotelLocation = {50.072, 10}}; // at the ninth
    // The stay is at landmark 8, so its neighbours 7 and 9 follow instead of 0 and 1.
    EXPECT_EQ(topAttractions(guide), QStringList({"8", "7", "9"}));
    guide.resvana->hotelLocation = {60, 10};
    EXPECT_EQ(topAttractions(guide), QStringList({"0", "1", "2"})) << "the property lies outside the guide's area";
    // With fewer than three landmarks, the result is simply shorter.
    EXPECT_EQ(topAttractions(sampleGuide(2)), QStringList({"0", "1"}));
}

TEST(TopAttractionsTests, DistanceStartsAtPropertyInsideGuide)
{
    CityGuide guide = sampleGuide(10);
    const RZGuideLocation &place = *guide.content->landmarks[8];
    const QString fromCentre = distanceTextForPlace(guide, place);
    guide.resvana = GuideStay{.hotelLocation = {50.071, 10}};
    EXPECT_NE(distanceTextForPlace(guide, place), fromCentre);
    // Latitude 40 is outside the guide, so the text must equal the one without a stay.
    guide.resvana->hotelLocation = {40, 10};
    EXPECT_EQ(distanceTextForPlace(guide, place), fromCentre);
}
