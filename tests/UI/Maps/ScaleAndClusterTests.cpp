/*
 * Checks the labels of the distance scale against the unit and language in the settings, and the
 * notifications of a cluster pin when its members are set.
 */
#include "Core/DataModel/Locations/City.h"
#include "UI/Maps/Annotations/ClusterAnnotation.h"
#include "UI/Maps/Controls/ScaleView.h"
#include "UI/ScreensUnderTest.h"

using ScaleViewTests = ScreensUnderTest;

TEST_F(ScaleViewTests, FollowsDistanceUnitAndLanguageOfSettings)
{
    RZSettings::shared()->setDistanceUnit(DistanceUnit::Kilometres);
    const auto scale = std::make_shared<ScaleView>(QRectF(0, 100, 220, 40));
    // 220 points at 0.01 each cover 2.2, so the last label is the round 2.0.
    scale->setDistancePerPixel(0.01);
    driver.open(scale);
    EXPECT_EQ(driver.names(), (QStringList{"0.0 km", "2.0 km"}));
    speak("de");
    // The labels are read after a layout pass, which is when the new language has to show.
    scale->layoutIfNeeded();
    EXPECT_EQ(driver.names(), (QStringList{"0,0 km", "2,0 km"}));
    speak("en");

    RZSettings::shared()->setDistanceUnit(DistanceUnit::Miles);
    // Here the whole view covers just 0.0022, yet the last label does not drop below 0.1.
    scale->setDistancePerPixel(0.00001);
    scale->layoutIfNeeded();
    EXPECT_EQ(driver.names(), (QStringList{"0.0 mi", "0.1 mi"}));
}

TEST(ClusterAnnotationTests, AnnouncesOnlyChangedMembers)
{
    const auto hotel = std::make_shared<Hotel>();
    hotel->location = {38.7, -9.1};
    const HotelAnnotations members{std::make_shared<HotelAnnotation>(hotel)};
    ClusterAnnotation cluster(std::make_shared<City>(), ClusterPinKind::City);
    int moves = 0;
    const Subscription observation = cluster.observe("coordinate", [&] { ++moves; });
    cluster.setHotelAnnotations(members);
    // Setting the same members again must not announce a move, so the count stays at 1.
    cluster.setHotelAnnotations(members);
    EXPECT_EQ(moves, 1);
    EXPECT_NEAR(cluster.coordinate().latitude, 38.7, 1e-6);
    EXPECT_EQ(cluster.subtitle(), "1 property");
}
