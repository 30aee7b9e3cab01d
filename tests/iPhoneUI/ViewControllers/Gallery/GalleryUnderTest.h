/*
 * Sets up a navigation stack and a hotel with pictures from the simulated world, and gives tests
 * the steps to open, wait for and inspect the gallery. openGrid() pushes the grid above a plain
 * page, and openPhoto() the pager above that. The helpers then find the current screen through the
 * top of the stack, so they need a gallery to be there.
 */
#pragma once

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Images/PhotosUnderTest.h"
#include "Gallery/Cells/RZGFullScreenImageCell.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Gallery/GalleryOpening.h"
#include "iPhoneUI/ViewControllers/Gallery/RZFullScreenGalleryViewController.h"

// A page from which the gallery of a property with ten photos opens.
class GalleryUnderTest : public ServersUnderTest, public ScreensUnderTest
{
protected:
    GalleryUnderTest()
    {
        hotel->hotel_id = property.id;
        for (const WorldPhoto &photo : WorldPhoto::of(property)) {
            hotel->pictureFullURLs.push_back(photoURL(photo.id, "original"));
            hotel->pictureHighResURLs.push_back(photoURL(photo.id, "max1024"));
        }
        // The tests count on exactly ten photos, as in "4 / 10". Both lists are filled from the
        // same photos in the same order, so an index means one picture in either size.
        hotel->pictureFullURLs.resize(10);
        hotel->pictureHighResURLs.resize(10);
    }

    static PhotoURL photoURL(qint64 id, const QString &size)
    {
        return {.ID = id,
                .URL = ServerURLFunctions::staticAssetURL(QString("/images/hotel/%1/%2.jpg").arg(size).arg(id))};
    }
    void showPage() { driver.open(navigation); }
    void openGrid(bool showsGuestPhotos = false)
    {
        showPage();
        // A failed ASSERT only leaves this helper. The test itself carries on, without the wait
        // below.
        ASSERT_TRUE(openHotelGallery(*page, {hotel, stay, showsGuestPhotos}));
        waitForPictures();
    }
    void openPhoto(int number)
    {
        driver.tap(QString("Photo %1 of").arg(number));
        waitForPictures();
    }
    void waitForPictures()
    {
        const auto isLoading = [](const auto &image) {
            return image->isLoadingThumbnailImage() || image->isLoadingFullScreenImage();
        };
        // Loading starts only once the screen has appeared and laid out its cells. Without this
        // pause and layout, the check below could pass before any picture had begun to load.
        driver.wait(0.5);
        driver.window()->layoutIfNeeded();
        driver.waitUntil([&] { return std::ranges::none_of(top().images(), isLoading); });
        driver.settle();
    }

    RZGGalleryViewController &top()
    {
        return dynamic_cast<RZGGalleryViewController &>(*navigation->topViewController());
    }
    RZFullScreenGalleryViewController &pager() { return dynamic_cast<RZFullScreenGalleryViewController &>(top()); }
    // Three controllers are the page, the grid and the pager.
    bool showsPager() const { return navigation->viewControllers().size() == 3; }
    template <class Cell = RZGImageCell>
    Cell &cell(int item)
    {
        top().view()->layoutIfNeeded();
        const auto shown = top().collectionView().cellForItemAtIndexPath({0, item});
        if (!shown)
            fail("The cell isn't visible.");
        return dynamic_cast<Cell &>(*shown);
    }
    double barAlpha() const { return navigation->navigationBar()->alpha(); }

    // The order matters: property is looked up through world, and navigation is built around page.
    World &world = servers().world();
    const WorldProperty &property = *world.city(*world.atlas().matching("vienna", 1).at(0)).byPopularity().front();
    const std::shared_ptr<Hotel> hotel = std::make_shared<Hotel>();
    const std::shared_ptr<Resvana> stay = std::make_shared<Resvana>();
    const std::shared_ptr<UIViewController> page = std::make_shared<UIViewController>();
    const std::shared_ptr<UINavigationController> navigation = std::make_shared<ResvanaNavigationController>(page);
};
