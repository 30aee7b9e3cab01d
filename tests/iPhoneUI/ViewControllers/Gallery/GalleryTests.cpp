/*
 * Drives the gallery through taps, drags, rotation and failed downloads, and checks what a user
 * would see. A test first prepares the hotel, faults or application, then opens the grid and from
 * there the pager, because both screens read that state as they open. Photo numbers in texts such
 * as "4 / 10" count from 1, while cell(), zoomOf() and images() count from 0. Whichever screen is
 * on top answers those calls, so the same cell(0) means a grid cell before openPhoto() and a
 * full-screen page after it.
 */
#include "Core/DataModel/Reviews/ReviewPhotoURLs.h"
#include "Core/Networking/Requests/Reviews/RZKGetHotelReviewsPhotosRequestConfig.h"
#include "Core/Support/ApplicationDouble.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIScreen.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/Photos/RZReviewPhotoImage.h"
#include "iPhoneUI/ViewControllers/Gallery/GalleryUnderTest.h"

namespace {

class GalleryTests : public GalleryUnderTest
{
protected:
    // Fetches the guest photos from the test servers and appends both sizes to the hotel. It has
    // to run before openGrid(), which hands the hotel to the gallery.
    void loadGuestPhotos()
    {
        RZKGetHotelReviewsPhotosRequestConfig request;
        request.hotelId = property.id;
        const auto reviews = RZJSONWrapper::fromJSONArray<RZJSONHotelReviewsPhotosDescription>(send(request).content);
        for (const auto &review : reviews.value()) {
            std::ranges::copy(fullPhotoURLs(*review), std::back_inserter(hotel->reviewPictureFullURLs));
            std::ranges::copy(hiresPhotoURLs(*review), std::back_inserter(hotel->reviewPictureHighResURLs));
        }
    }
    // An offer for two people that matches the filters. The photo is an index from 0, so 1 puts
    // the offer on the picture shown as "2 / 10".
    std::shared_ptr<const RZRoomBlock> offer(const QString &name, double price, int photo)
    {
        const auto room = std::make_shared<RZRoomBlock>();
        room->roomId = room->nameWithoutPolicies = name;
        room->maxPersons = 2;
        room->matchesFilters = true;
        room->incrementalPrice = {{price, CurrencyCode("EUR")}};
        room->pictureFullURLs = {hotel->pictureFullURLs[photo]};
        return room;
    }
    void swipeToNextPhoto()
    {
        driver.drag({320, 330}, {40, 330});
        waitForPictures();
    }
    void doubleTap()
    {
        // The two taps are 0.05 seconds apart, close enough to count as one double tap and not as
        // two single ones.
        for (int tap = 0; tap < 2; ++tap) {
            driver.touch({100, 300});
            driver.lift();
            driver.wait(0.05);
        }
        driver.settle();
    }
    UIScrollView &zoomOf(int item) { return cell<RZGFullScreenImageCell>(item).imageView().scrollView(); }
};

} // namespace

TEST_F(GalleryTests, OpensPagesAndReturnsToLastPhoto)
{
    openGrid();
    EXPECT_EQ(cell(0).frame(), QRectF(10, 10, 172, 172));
    Driver::saveScreenshot("Gallery, grid");

    // Touch and lift are sent separately with a short wait, so that the screenshot catches the
    // transition halfway. openPhoto() would only return once it had ended.
    driver.touch(driver.find("Photo 4 of").frame().center());
    driver.lift();
    driver.wait(0.08);
    Driver::saveScreenshot("Gallery, opening");
    waitForPictures();
    EXPECT_TRUE(driver.sees("4 / 10"));
    EXPECT_EQ(barAlpha(), 0);
    Driver::saveScreenshot("Gallery, full screen");

    swipeToNextPhoto();
    EXPECT_TRUE(driver.sees("5 / 10"));
    // Five taps lead from photo 5 to photo 10. The sixth checks that the last page stays where it
    // is.
    for (int tap = 0; tap < 6; ++tap)
        driver.tap(button("Next"));
    waitForPictures();
    EXPECT_TRUE(driver.sees("10 / 10"));
    EXPECT_TRUE(top().images()[3]->loadedFullScreen().isNull()) << "pages that were left are unloaded";

    driver.tap(button("Close"));
    ASSERT_FALSE(showsPager());
    // Photo 10 was never tapped in the grid. cell() fails for a cell that isn't visible, so this
    // also checks that the grid has scrolled to the last photo seen.
    EXPECT_FALSE(cell(9).isHidden());
    EXPECT_EQ(barAlpha(), 1);
    EXPECT_TRUE(driver.closedScreensInMemory().isEmpty());
}

// Leaves in three ways: Escape from the pager to the grid, a pop from the pager straight to the
// root, and a swipe back from the grid. The bar must be opaque again after the first two, and the
// pop must also give the navigation controller its earlier delegate back.
TEST_F(GalleryTests, RestoresNavigationOnEveryWayOut)
{
    struct Delegate : Object, UINavigationControllerDelegate
    {
    } original;
    navigation->setDelegate(&original);
    openGrid();
    openPhoto(1);
    driver.press(Qt::Key_Escape);
    driver.settle();
    EXPECT_FALSE(showsPager());
    EXPECT_EQ(barAlpha(), 1);

    openPhoto(1);
    navigation->popToRootViewController(true);
    driver.settle();
    EXPECT_EQ(barAlpha(), 1);
    EXPECT_EQ(navigation->delegate(), &original);

    // The window is already open, so the gallery is pushed directly instead of through openGrid().
    ASSERT_TRUE(openHotelGallery(*page, {hotel, stay}));
    waitForPictures();
    driver.swipeBack();
    EXPECT_EQ(navigation->topViewController(), page);
}

TEST_F(GalleryTests, DismissesOnlyAfterLongOrFastVerticalDrag)
{
    openGrid();
    openPhoto(2);
    // A slow pull of 35 points is too short to dismiss. The bar stays hidden, the overlay is
    // opaque again and the picture returns to the top edge.
    driver.drag({180, 300}, {180, 335}, 1);
    driver.settle();
    ASSERT_TRUE(showsPager());
    EXPECT_EQ(barAlpha(), 0);
    EXPECT_EQ(pager().auxiliaryView()->alpha(), 1);
    EXPECT_EQ(driver.find("Photo 2 of").frame().top(), 0);

    // The finger stays down after 220 points, so that the screenshot shows the dragged state. The
    // dismissal follows the lift.
    driver.touch({180, 300});
    driver.moveTo({180, 520}, 1);
    Driver::saveScreenshot("Gallery, dragged");
    driver.lift();
    driver.settle();
    EXPECT_FALSE(showsPager());
    EXPECT_EQ(barAlpha(), 1);
    EXPECT_TRUE(driver.closedScreensInMemory().isEmpty());
}

TEST_F(GalleryTests, HidesOverlayByTapAndWhileZoomed)
{
    openGrid();
    openPhoto(1);
    for (const bool isHidden : {true, false}) {
        driver.tap(QPointF(100, 300));
        driver.wait(1);
        EXPECT_EQ(pager().isAuxiliaryViewHidden(), isHidden);
    }
    // Zooms in, out and in again, so the picture is left at scale 4 for the checks after the loop.
    for (const double scale : {4, 1, 4}) {
        doubleTap();
        driver.wait(1);
        EXPECT_EQ(zoomOf(0).zoomScale(), scale);
        EXPECT_EQ(pager().isAuxiliaryViewHidden(), scale > 1);
    }
    // doubleTap() touches x = 100, and at scale 4 that point of the picture lies at 400, which
    // must be the middle of the visible part.
    EXPECT_NEAR(zoomOf(0).bounds().center().x(), 4 * 100, 2) << "centred on the tap";
    Driver::saveScreenshot("Gallery, zoomed");

    // The offset is clamped to the right end of the picture. Elsewhere in a zoomed picture, a drag
    // to the left would move the picture instead of turning the page.
    zoomOf(0).setContentOffset(zoomOf(0).clamped({9999, 0}));
    swipeToNextPhoto();
    EXPECT_TRUE(driver.sees("2 / 10"));
    EXPECT_FALSE(pager().isAuxiliaryViewHidden());
}

TEST_F(GalleryTests, WheelTurnsPageAndDoesNotMovePictureVertically)
{
    openGrid();
    openPhoto(1);
    // The vertical scroll must be refused, as the false result shows, while 60 points sideways are
    // enough to turn a whole page.
    EXPECT_FALSE(top().collectionView().superview()->scrollBy({0, 60}, true));
    top().collectionView().scrollBy({60, 0}, true);
    waitForPictures();
    EXPECT_EQ(top().parentGalleryViewController()->indexPathForSelectedImage().item(), 1);
}

TEST_F(GalleryTests, KeepsPhotoAndChangesColumnsWhenRotated)
{
    openGrid();
    openPhoto(4);
    UIScreen::main().setDeviceOrientation(UIInterfaceOrientation::LandscapeLeft);
    waitForPictures();
    EXPECT_TRUE(driver.sees("4 / 10"));
    // The page reaches 20 points past both sides of the screen: 20 + 667 + 20 = 707.
    EXPECT_EQ(driver.find("Photo 4 of").frame(), QRectF(-20, 0, 707, 375));
    driver.tap(button("Close"));
    // Four cells of 154 points and five gaps of 10 take 666 of the 667 points in landscape.
    EXPECT_EQ(cell(3).frame().size(), QSizeF(154, 154));
}

TEST_F(GalleryTests, StopsSpinningAfterFailedLoadAndFadesToPager)
{
    // The pattern matches the /images/hotel/ paths built by photoURL(). The fault must be in place
    // before the grid opens, since the grid starts loading at once.
    injectFault({{"fault", "drop"}, {"calls", "*images*"}});
    openGrid();
    EXPECT_FALSE(cell(0).placeholderView()->isSpinning());
    Driver::saveScreenshot("Gallery, failed");
    openPhoto(1);
    EXPECT_FALSE(cell(0).placeholderView()->isSpinning());
    driver.tap(button("Close"));
    EXPECT_FALSE(showsPager());
}

// With tap to download, the first tap on a grid cell fetches its picture and only a later tap
// opens the pager. Here the first download is dropped, the second succeeds and the third tap opens
// the page.
TEST_F(GalleryTests, DownloadsOnTapWhenRoaming)
{
    struct Abroad : ApplicationDouble
    {
        bool modestMode() const override { return true; }
        bool shouldTapToDownloadImage() const override { return true; }
    };
    ApplicationServices::plugIn(std::make_shared<Abroad>());
    openGrid();
    EXPECT_FALSE(cell(0).placeholderView()->isSpinning());
    injectFault({{"fault", "drop"}, {"calls", "*images*"}});
    openPhoto(1);
    EXPECT_FALSE(cell(0).placeholderView()->isSpinning());
    servers().faults().clear();
    openPhoto(1);
    EXPECT_FALSE(showsPager());
    EXPECT_FALSE(cell(0).placeholderView());
    Driver::saveScreenshot("Gallery, roaming");

    // The full-screen picture is a separate download, so the page starts with its own placeholder.
    // The tap that fetches it must not hide the overlay as well.
    openPhoto(1);
    EXPECT_TRUE(cell(0).placeholderView());
    driver.tap(QPointF(100, 300));
    waitForPictures();
    EXPECT_FALSE(cell(0).placeholderView());
    EXPECT_FALSE(pager().isAuxiliaryViewHidden());
}

TEST_F(GalleryTests, SwitchesToGuestPhotosAndNamesTheirAuthors)
{
    loadGuestPhotos();
    ASSERT_GT(hotel->reviewPictureHighResURLs.size(), 1);
    // The first author gets known values. The timestamp is noon in UTC on the expected day, so the
    // date reads the same in nearly every time zone.
    hotel->reviewPictureHighResURLs[0].info = {.username = "anna", .countryCode = "pt", .timestamp = 1457179200};
    const QString secondAuthor = hotel->reviewPictureHighResURLs[1].info->username;
    openGrid(true);
    driver.tap("Guests");
    waitForPictures();
    EXPECT_EQ(top().images().size(), hotel->reviewPictureFullURLs.size());
    Driver::saveScreenshot("Gallery, guests");

    openPhoto(1);
    EXPECT_TRUE(driver.sees("anna"));
    EXPECT_TRUE(driver.sees(", 05 Mar 2016"));
    Driver::saveScreenshot("Gallery, author");
    swipeToNextPhoto();
    EXPECT_FALSE(driver.sees("anna"));
    EXPECT_TRUE(driver.sees(secondAuthor));
}

// A view is set up for Anna and, before her avatar arrives, again for Ben, who has none. The late
// picture must not end up beside Ben's name.
TEST_F(GalleryTests, DropsAvatarOfPreviousAuthor)
{
    const auto view = std::make_shared<RZGUserPhotoDataView>();
    const QUrl avatar = hotel->pictureFullURLs[0].URL;
    RZGUserPhotoDataViewConfigurator configurator, other;
    configurator.setupView(view, {.username = "Anna", .userAvatarURL = avatar.toString()});
    configurator.setupView(view, {.username = "Ben"});
    // A second view loads the same avatar and serves as the signal that the first request has had
    // its time too. Checking at once would pass even if the picture came late.
    const auto otherView = std::make_shared<RZGUserPhotoDataView>();
    other.setupView(otherView, {.username = "Anna", .userAvatarURL = avatar.toString()});
    driver.waitUntil([&] { return !otherView->avatarImage().isNull(); });
    EXPECT_TRUE(view->avatarImage().isNull());
}

TEST_F(GalleryTests, StartsFullScreenWithCaptions)
{
    speak("ar");
    RZGImages images;
    for (const int index : {0, 1}) {
        const auto image = std::make_shared<RZReviewPhotoImage>(hotel->pictureHighResURLs[index].URL);
        image->title = QString("Hotel %1").arg(index);
        image->subtitle = "النمسا";
        images.push_back(image);
    }
    showPage();
    // Without images there is nothing to open, and the call must report that by returning false.
    EXPECT_FALSE(openGallery(*page, {}));
    ASSERT_TRUE(openGallery(*page, {images, images[1], true, true}));
    waitForPictures();
    EXPECT_TRUE(driver.sees("Hotel 1"));
    EXPECT_EQ(barAlpha(), 0);
    Driver::saveScreenshot("Gallery, caption");
    driver.drag({180, 300}, {180, 100});
    waitForPictures();
    // The stack holds the page and the gallery, with no grid between them. Two controllers
    // therefore mean that the upward drag of 200 points left the gallery open.
    EXPECT_EQ(navigation->viewControllers().size(), 2);
}

TEST_F(GalleryTests, OffersRoomOfPhoto)
{
    const ExperimentVariant variant("hp_gallery_show_room_info_iphone", 1);
    stay->setHotel(hotel);
    QStringList opened;
    const auto info = provideRoute<RoomInfoRoute>([&](UIViewController &, const RoomInfoRoute &route) {
        opened += route.room->roomId;
        EXPECT_EQ(route.hotel, hotel);
        return true;
    });
    const auto list = provideRoute<AvailabilityRoute>([&](UIViewController &, const AvailabilityRoute &route) {
        opened += QString::number(route.roomsToDisplay.size());
        return true;
    });
    openGrid();
    openPhoto(2);
    EXPECT_FALSE(driver.sees("View room"));

    // Photo 2 shows a Twin with one offer, photo 3 a Suite with offers at 300 and 250, and photo 4
    // both a Twin and a Suite. One offer leads to the room's page, several of one type to a list,
    // and two types to no button.
    hotel->setRooms({offer("Twin", 90, 1), offer("Suite", 300, 2), offer("Suite", 250, 2), offer("Twin", 90, 3),
                     offer("Suite", 250, 3)});
    NotificationCenter::post(HotelHasRoomsAvailableNotification, hotel.get());
    // A notice about another hotel must not disturb the rooms just shown.
    NotificationCenter::post(HotelHasRoomsAvailableNotification, std::make_shared<Hotel>().get());
    driver.settle();
    driver.tap(button("View room"));
    swipeToNextPhoto();
    EXPECT_TRUE(driver.sees("250"));
    Driver::saveScreenshot("Gallery, room");
    driver.tap(button("View room"));
    // "2" is the number of offers in the list for photo 3. The third Suite offer carries only
    // photo 4 and is left out.
    EXPECT_EQ(opened, QStringList({"Twin", "2"}));
    swipeToNextPhoto();
    EXPECT_FALSE(driver.sees("View room")) << "the photo belongs to two types of room";
}

TEST_F(GalleryTests, KeepsTwoColumnsOnTurnedTablet)
{
    useTablet();
    openGrid();
    UIScreen::main().setDeviceOrientation(UIInterfaceOrientation::LandscapeLeft);
    waitForPictures();
    // Two cells of 497 points and three gaps of 10 fill the 1024 points of a turned tablet.
    EXPECT_EQ(cell(0).frame().width(), 497);
    Driver::saveScreenshot("Gallery, tablet grid");
    openPhoto(2);
    Driver::saveScreenshot("Gallery, tablet");
    EXPECT_TRUE(driver.sees("2 / 10"));
}
