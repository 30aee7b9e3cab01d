/*
 * Checks the landing page with tabs: how its header moves along with the list below, and what its
 * tabs and overview open. The constructor already shows the page, so a test starts with the
 * overview in view. Positions are read from the frames of labels after settle(), because the
 * header may still be moving when a drag ends.
 */
#include "iPhoneUI/ViewControllers/Guides/Landing/LandingPagesUnderTest.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Tabs/RZGuideLandingPageVariantViewController.h"

namespace {

class RZGuideLandingPageVariantTests : public LandingPagesUnderTest
{
protected:
    RZGuideLandingPageVariantTests() { show(std::make_shared<RZGuideLandingPageVariantViewController>(guide)); }

    // Serves as the measure of the header's position: the smaller the value, the more of the
    // header is hidden. It needs the Overview label on the screen.
    double bottomOfTabs() { return driver.find("Overview").frame().bottom(); }
    // Negative distances move the finger up and scroll forward, positive ones pull the content
    // down. The default start is in the list, and {180, 200} is on the header while that is shown.
    void dragBy(double distance, const QPointF &from = {180, 500}) { driver.drag(from, from + QPointF(0, distance)); }
};

} // namespace

TEST_F(RZGuideLandingPageVariantTests, HeaderFollowsListAndComesBackWhenPulled)
{
    const double shown = bottomOfTabs();
    dragBy(-100, {180, 200}); // on the header
    driver.settle();
    EXPECT_LT(bottomOfTabs(), shown);

    driver.tap("Sights");
    dragBy(-300);
    driver.settle();
    const double hidden = bottomOfTabs();
    // The header gives way by 256 points and then stops, so the tabs stay in view.
    EXPECT_NEAR(hidden, shown - 256, 1);
    // Scrolls the first list further, so that a position carried over to the other list would show
    // in the next check.
    dragBy(-300);
    driver.settle();
    driver.tap("City secrets");
    EXPECT_EQ(driver.find("Row 0").frame().top(), 116) << "the other list starts at its top";

    dragBy(80);
    driver.settle();
    EXPECT_NEAR(driver.find("City secrets").frame().bottom(), hidden, 1) << "a short pull isn't enough";
    // Pulls from y = 200 to 550, far enough to bring the whole header back to where it began.
    dragBy(350, {180, 200});
    driver.settle();
    EXPECT_NEAR(driver.find("City secrets").frame().bottom(), shown, 1);
}

TEST_F(RZGuideLandingPageVariantTests, OpensEveryTab)
{
    for (const char *tab :
         {"Sights", "City secrets", "Practical tips", "Restaurants", "Districts", "Transport", "Saved places"}) {
        driver.tap(tab);
        EXPECT_TRUE(driver.find(tab).isSelected()) << tab;
    }
    // One entry for each of the seven tabs. The overview isn't among them, as it was open from the
    // start.
    EXPECT_EQ(opened.size(), 7);
    driver.tap("Transport");
    EXPECT_EQ(opened.size(), 7) << "a tab is kept";
}

TEST_F(RZGuideLandingPageVariantTests, OverviewOpensPlacesAndMap)
{
    driver.tap("Harbour Hotel");
    driver.tap(button("Map"));
    // With a stay, the Map button focuses on the hotel too, just like a tap on its name.
    EXPECT_EQ(opened, QStringList({"map of hotel", "map of hotel"}));
    const auto &landmarks = guide.content->landmarks;
    // The expected place is worked out from the guide itself: the landmark with the smallest
    // distance to the city's location.
    const auto nearest = std::ranges::min_element(
        landmarks, {}, [&](const auto &place) { return metersBetween(guide.city.location, place->location); });
    driver.tap((*nearest)->locationName);
    EXPECT_EQ(opened.last(), QString("place %1").arg((*nearest)->locationRecord.identifier));
}
