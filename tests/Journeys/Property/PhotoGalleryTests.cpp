/*
 * Follows the photo gallery from a property's page to a photo with room information, then to a
 * guest photo and back to the page. Screenshots wait until no placeholder is left in the window,
 * so that they don't depend on how fast pictures load.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Gallery/Cells/RZGPlaceholderView.h"
#include "Journeys/Property/PropertyJourney.h"

namespace {

class PhotoGalleryTests : public PropertyJourney
{
protected:
    void screenshotWhenLoaded(const QString &step)
    {
        // The whole window is searched again at each poll, because cells come and go while the
        // gallery loads.
        driver.waitUntil([this] {
            bool isLoading = false;
            enumerateSubviews(*resvana->window(),
                              [&](UIView &view) { isLoading |= dynamic_cast<RZGPlaceholderView *>(&view) != nullptr; });
            return !isLoading;
        });
        screenshot(step);
    }
};

} // namespace

TEST_F(PhotoGalleryTests, OpensFromPropertyPageAndReturnsToIt)
{
    const ExperimentVariant guests("ugc_hp_user_photos_in_gallery_iphone", 1);
    const ExperimentVariant rooms("hp_gallery_show_room_info_iphone", 1);
    launch();
    const QString name = searchSalzburg()->name;
    driver.tap(name);
    // Later steps need all of this: a second photo to tap, rooms for "View room" and review
    // pictures for "Guests".
    driver.waitUntil([] {
        const auto hotel = Resvana::currentResvana()->hotel();
        return hotel && !hotel->rooms().empty() && hotel->pictureHighResURLs.size() > 1
            && !hotel->reviewPictureFullURLs.empty();
    });
    driver.settle();
    driver.tap("Photo 1 of");
    driver.waitFor("Guests");
    screenshotWhenLoaded("gallery");

    driver.tap("Photo 2 of");
    // Not every photo belongs to a room, so it pages on until one does, at most 20 times.
    for (int page = 0; page < 20 && !driver.sees("View room"); ++page)
        driver.tap(button("Next"));
    EXPECT_TRUE(driver.sees(button("View room")));
    screenshotWhenLoaded("gallery with room");
    driver.tap(button("Close"));

    driver.tap("Guests");
    driver.tap("Photo 1 of");
    screenshotWhenLoaded("guest photo");
    driver.drag({180, 300}, {180, 560});
    driver.settle();
    driver.swipeBack();
    EXPECT_TRUE(driver.sees(heading(name)));
    screenshot("property after gallery");
    EXPECT_EQ(driver.closedScreensInMemory(), QStringList());
}
