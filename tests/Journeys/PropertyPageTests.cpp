/*
 * Opens a property from the search results, waits for its details, visits its description and
 * policies and returns to the list. What the page shows is compared with the hotel of the current
 * stay, which shown() reads anew at each call.
 */
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/PriceText.h"
#include "Journeys/PropertyJourney.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "UI/CutOffTexts.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/HotelRoutes.h"

namespace {

class PropertyPageTests : public PropertyJourney
{
protected:
    static std::shared_ptr<Hotel> shown() { return Resvana::currentResvana()->hotel(); }

    void openFirstResult()
    {
        launch();
        driver.tap(searchSalzburg()->name);
        driver.settle();
    }

    void waitForDetails()
    {
        driver.waitUntil([] {
            // The null check comes first because the other conditions dereference the hotel. A
            // single photo is not enough to end the wait.
            return shown() && !shown()->rooms().empty() && !shown()->info.isEmpty() && shown()->picture60URLs.size() > 1
                && !shown()->policyGroups.empty() && !shown()->ccTypesById.empty();
        });
        driver.settle();
    }

    void scrollToEnd()
    {
        driver.drag({180, 560}, {180, 100}, 0.1);
        driver.settle();
    }
};

} // namespace

TEST_F(PropertyPageTests, OpensFromTheListAndReturnsToIt)
{
    openFirstResult();
    // Taken before waitForDetails(), to show the page while details may still be on their way.
    screenshot("property before loading");
    waitForDetails();
    driver.wait(7);
    screenshot("property");
    EXPECT_TRUE(driver.sees(heading(shown()->name)));
    EXPECT_TRUE(driver.sees(formatPriceConverted(shown()->currencyCode, minPriceAmount(*shown()))));
    driver.tap("Learn more");
    screenshot("property description");
    scrollToEnd();
    screenshot("property end");
    driver.tap("Policies");
    screenshot("property policies");
    driver.swipeBack();
    driver.swipeBack();
    driver.settle();
    // The two swipes close the policies and the property; settling first lets both finish closing
    // before memory is checked.
    EXPECT_EQ(driver.closedScreensInMemory(), QStringList());
}
