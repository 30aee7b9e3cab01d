/*
 * Opens the catalogue's map page, picks Japan and checks that the map's centre has moved there and
 * that Paris is out of sight. Drawing must finish before each picture is saved.
 */
#include "Catalogue/AllCataloguePages.h"
#include "Platform/MapView/MKMapView.h"
#include "Support/Driver.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/ComponentCatalogue.h"

#include <gtest/gtest.h>

TEST(MapsPageTests, MapMovesToRequestedRegion)
{
    Driver driver;
    driver.open(componentCatalogue(allCataloguePages()));
    driver.tap("Maps");
    // The element found by name lies directly inside the map view. If that changes, the cast
    // throws and the test fails.
    const auto &map = dynamic_cast<const MKMapView &>(*driver.find("Map").view().superview());
    const auto letItDraw = [&] { driver.waitUntil([&] { return !map.isDrawing(); }); };
    letItDraw();
    driver.saveScreenshot("Maps");
    driver.tap("Japan");
    letItDraw();
    driver.saveScreenshot("Maps, Japan");
    EXPECT_NEAR(map.centerCoordinate().longitude, 137.5, 0.1);
    EXPECT_FALSE(driver.sees("Paris"));
}
