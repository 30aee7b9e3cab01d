/*
 * Tests the catalogue's page of places against the test servers. One test types the start of a
 * name and waits for the place, the other switches the device's location and waits for the list to
 * follow.
 */
#include "Catalogue/AllCataloguePages.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Platform/Positioning/CLGeocoder.h"
#include "Support/Driver.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/ComponentCatalogue.h"

namespace {

class PlacesPageTests : public ServersUnderTest
{
protected:
    PlacesPageTests()
    {
        // Must come before the page opens, so that its first lookups already go to the test
        // server.
        CLGeocoder::setService(QUrl(servers().description()["geocoderUrl"].toString()));
        driver.open(componentCatalogue(allCataloguePages()));
        driver.tap("Places");
    }

    Driver driver;
};

} // namespace

TEST_F(PlacesPageTests, FindsPlaceByPrefix)
{
    driver.find(field()).type("par");
    driver.waitFor("Paris");
    driver.saveScreenshot("Places, typing");
}

TEST_F(PlacesPageTests, NearbyPlacesFollowDeviceLocation)
{
    driver.waitFor("Lisbon – ");
    driver.tap("Vienna");
    driver.waitFor("Vienna – ");
    driver.saveScreenshot("Places, in Vienna");
    // Without permission the page has to say so instead of keeping the places near Vienna.
    driver.tap("Denied");
    driver.waitFor("The location is unknown.");
}
