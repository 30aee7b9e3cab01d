/*
 * Checks the page with practical details of a booked property, both online and after the
 * connection is lost, on a phone and on a tablet. The fixture fills the guide's reservation before
 * any page is built from it.
 */
#include "Core/Guides/Places/GuidePhotos.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Property/GuidePracticalsViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/LandingPagesUnderTest.h"

namespace {

class GuidePracticalsTests : public LandingPagesUnderTest
{
protected:
    GuidePracticalsTests()
    {
        const auto *place = servers().world().atlas().find(PlaceKind::City, city);
        // The hotel has to exist in the simulated world, so the most popular one of the guide's
        // city is taken.
        guide.resvana->hotelID = servers().world().city(*place).byPopularity().front()->id;
        guide.resvana->hotelAddress = "1 Quay Street, 1011 AB, Harbour District";
        guide.resvana->hotelPhoneNumber = "+31 20 123 4567";
        guide.resvana->hotelImagePath = guidePhotoURL(city, guide.content->overview.photoPaths.front()).toString();
    }
    void showPage() { show(std::make_shared<GuidePracticalsViewController>(guide)); }
};

} // namespace

TEST_F(GuidePracticalsTests, ShowsStationAlsoOffline)
{
    showPage();
    EXPECT_TRUE(driver.sees(button("Call the property")));
    driver.waitFor("Nearest station");
    driver.settle();

    // From here on every call is dropped. The second page is a new controller, so it can show the
    // station only from what was kept after the first load.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    showPage();
    EXPECT_TRUE(driver.sees("Nearest station"));
}

TEST_F(GuidePracticalsTests, OffersNoCallOnTablet)
{
    useTablet();
    showPage();
    EXPECT_FALSE(driver.sees(button("Call the property")));
}
