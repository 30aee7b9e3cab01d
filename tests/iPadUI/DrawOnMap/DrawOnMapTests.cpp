/*
 * Draws on the map with simulated touches and checks the pins, the map area filter and what the
 * delegate is told. The fixture is itself the screen's delegate and records the applied area or
 * the cancelling. The filter belongs to the shared HotelResults and not to the screen, which is
 * why an area can still be there when the screen is opened again.
 */
#include "Core/Stores/Results/Filters/HotelFilterMapArea.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/MapView/MKAnnotationView.h"
#include "UI/ScreensUnderTest.h"
#include "iPadUI/DrawOnMap/RZDrawOnMapViewController.h"

namespace {

class DrawOnMapTests : public ScreensUnderTest, public Object, public RZDrawOnMapViewControllerDelegate
{
protected:
    // Both properties share one latitude, so they differ just in how far east they lie.
    static std::shared_ptr<HotelAnnotation> propertyAt(double longitude)
    {
        const auto hotel = std::make_shared<Hotel>();
        hotel->location = {38.722, longitude};
        return std::make_shared<HotelAnnotation>(hotel);
    }

    DrawOnMapTests()
    {
        driver.openWindow({1024, 768});
        openScreen();
    }

    // Also called in the middle of a test, where it replaces the current screen by a new one. The
    // map is centred on the inside pin; the outside one lies 0.017 degrees further east.
    void openScreen()
    {
        screen = std::make_shared<RZDrawOnMapViewController>(RZDrawOnMapViewController::Mode::Draw,
                                                             HotelAnnotations{inside, outside},
                                                             MKCoordinateRegion{inside->coordinate(), {0.03, 0.03}});
        screen->setDelegate(this);
        driver.open(std::make_shared<UINavigationController>(screen));
        driver.settle();
    }
    void drawAroundCenter()
    {
        // The loop surrounds the window's centre (512, 384), where the map was centred. It ends at
        // (390, 320), about 22 points from its start, so it isn't closed exactly.
        driver.touch({400, 300});
        for (const QPointF &corner : {QPointF(630, 280), QPointF(640, 520), QPointF(390, 540), QPointF(390, 320)})
            driver.moveTo(corner);
        driver.lift();
    }
    double alphaOf(const std::shared_ptr<HotelAnnotation> &pin) const
    {
        // The pin must have a view on the map, as the result is used without a check.
        return screen->mapView()->viewForAnnotation(pin.get())->alpha();
    }
    void drawOnMapViewControllerDidSelectArea(RZDrawOnMapViewController &, const std::vector<MKMapPoint> &area) override
    {
        applied = area;
    }
    void drawOnMapViewControllerDidCancel(RZDrawOnMapViewController &) override { wasCancelled = true; }

    const std::shared_ptr<HotelAnnotation> inside = propertyAt(-9.145), outside = propertyAt(-9.128);
    HotelLocalFilter &filter = HotelResults::instance().filterForType(HotelFilterType::MapArea);
    std::shared_ptr<RZDrawOnMapViewController> screen;
    std::vector<MKMapPoint> applied;
    bool wasCancelled = false;
};

TEST_F(DrawOnMapTests, StrokeDimsPropertiesOutsideAndCanBeApplied)
{
    driver.saveScreenshot("Draw an area, empty");
    EXPECT_FALSE(driver.sees("Apply"));
    drawAroundCenter();
    driver.waitUntil([this] { return !screen->mapView()->isDrawing(); });
    driver.saveScreenshot("Draw an area");
    EXPECT_EQ(alphaOf(inside), 1);
    EXPECT_NEAR(alphaOf(outside), 0.3, 0.01);
    EXPECT_TRUE(filter.isEditing());
    driver.tap(button("Apply"));
    EXPECT_GE(applied.size(), 4u);
}

TEST_F(DrawOnMapTests, KeepsEarlierAreaAfterTinyStrokeAndOnReopening)
{
    drawAroundCenter();
    // A stroke of 18 points is too short for an area, and must not replace the one drawn before.
    driver.drag({200, 200}, {218, 200});
    openScreen();
    EXPECT_TRUE(driver.sees("Apply"));
    EXPECT_EQ(screen->mapView()->overlays().size(), 2u);

    driver.tap(button("Cancel"));
    EXPECT_TRUE(wasCancelled);
    EXPECT_FALSE(filter.isFiltering());
    // The filter's editing is checked after another screen has taken the place of this one.
    driver.open(std::make_shared<UIViewController>());
    driver.settle();
    EXPECT_FALSE(filter.isEditing());
}

TEST_F(DrawOnMapTests, DragPansInMoveMode)
{
    driver.tap("Move");
    // Pulling the map 300 points to the left brings its east to the centre, so the longitude grows
    // from -9.145 to beyond -9.14.
    driver.drag({600, 300}, {300, 300});
    EXPECT_GT(screen->mapView()->centerCoordinate().longitude, -9.14);
    EXPECT_FALSE(filter.isFiltering());
}

} // namespace
