/*
 * Follows an image view through loading, failure, retry and tap to download, with photos from test
 * servers. The fixture opens a 200 by 200 view whose delegate is a Listener, and each test sets a
 * photo, calls loadImage() and waits on the view's state or on what the listener was told. Faults
 * and a simulated network steer the path a load takes.
 */
#include "Core/Images/PhotosUnderTest.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "Support/Driver.h"
#include "UI/Images/URLImageView.h"
#include "UI/Spinners.h"

namespace {

// Each callback appends a word and a space, so one string shows which callbacks came, in what
// order and how often.
struct Listener : Object, URLImageViewDelegate
{
    void imageViewDidStartLoad(URLImageView &) override { told += "start "; }
    void imageViewDidLoadImage(URLImageView &, const UIImage &) override { told += "loaded "; }
    void imageViewDidFailLoad(URLImageView &, const Error &) override { told += "failed "; }
    bool userDidTapImageView(URLImageView &) override
    {
        told += "tapped ";
        return true;
    }
    QString told;
};

class URLImageViewTests : public PhotosUnderTest
{
protected:
    URLImageViewTests()
    {
        view->setDelegate(listener);
        driver.open(view);
    }

    Driver driver;
    const std::shared_ptr<URLImageView> view = std::make_shared<URLImageView>(QRectF(0, 0, 200, 200));
    const std::shared_ptr<Listener> listener = std::make_shared<Listener>();
};

} // namespace

TEST_F(URLImageViewTests, ContentModeFollowsFlags)
{
    // The pixels stay unset because just the 100 by 50 size matters here.
    QImage bitmap(100, 50, QImage::Format_RGB32);
    view->setDefaultImage(bitmap);
    // In a 200 by 200 view, fitting doubles the bitmap to 200 by 100, leaving 50 above and below.
    // Filling scales it by 4 to 400 by 200, so 100 hangs over on either side. Crop alone keeps the
    // original size, centred at 50, 75, and fill wins when both flags are set.
    const struct
    {
        bool crop, fill;
        QRectF place;
    } cases[] = {
        {false, false, {0, 50, 200, 100}},
        {false, true, {-100, 0, 400, 200}},
        {true, false, {50, 75, 100, 50}},
        {true, true, {-100, 0, 400, 200}},
    };
    for (const auto &[crop, fill, place] : cases) {
        view->setCrop(crop);
        view->setFill(fill);
        EXPECT_EQ(view->imageView()->frame(), place);
    }
}

TEST_F(URLImageViewTests, FadesInOnlyDownloadedImages)
{
    const auto photo = nextPhoto();
    view->setPhoto(photo);
    view->loadImage();
    // The start is reported during loadImage() itself, before the driver has waited for anything.
    EXPECT_EQ(listener->told, "start ");
    driver.waitUntil([&] { return view->isLoaded(); });
    EXPECT_EQ(listener->told, "start loaded ");
    EXPECT_TRUE(view->imageView()->layer()->isAnimating());
    driver.settle();

    // A new object with the same address finds the image already at hand: it is reported at once,
    // with no "start" and no fade.
    view->setPhoto(std::make_shared<URLImage>(photo->url()));
    view->loadImage();
    EXPECT_EQ(listener->told, "start loaded loaded ");
    EXPECT_FALSE(view->imageView()->layer()->isAnimating());
}

TEST_F(URLImageViewTests, SpinnerIsLeftOutOfRowName)
{
    const auto row = std::make_shared<UITableViewCell>();
    row->contentView()->addSubview(view);
    view->setPhoto(nextPhoto());
    view->loadImage();
    EXPECT_TRUE(showsSpinner(*row));
    // The spinner is on screen at this moment, but the row must not take its name from it.
    EXPECT_EQ(row->accessibilityLabel(), "");
}

TEST_F(URLImageViewTests, ShowsPlaceholderWhenImageIsUnavailable)
{
    injectFault({{"fault", "drop"}, {"calls", "*images*"}});
    // Stays empty until the block runs, which separates "not called yet" from "called without an
    // error".
    std::optional<Error> told;
    view->setUrlImageCompletionBlock([&](const Error &error) { told = error; });
    view->setPhoto(nextPhoto());
    view->loadImage();
    driver.waitUntil([&] { return told.has_value(); });
    EXPECT_TRUE(*told);
    EXPECT_FALSE(view->imageView()->image().isNull());
    EXPECT_FALSE(view->imageView()->isHidden());
}

TEST_F(URLImageViewTests, LoadsFailedImageWhenNetworkReturns)
{
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::None});
    view->setPhoto(nextPhoto());
    view->loadImage();
    driver.waitUntil([&] { return listener->told.contains("failed"); });
    // Ends the simulated outage. Nothing calls loadImage() again, so the view has to retry by
    // itself.
    NetworkMonitor::simulate(std::nullopt);
    driver.waitUntil([&] { return view->isLoaded(); });
    EXPECT_EQ(view->imageView()->image(), view->photo()->image());
}

TEST_F(URLImageViewTests, AsksBeforeDownloadingWhenRoaming)
{
    struct Abroad : ApplicationDouble
    {
        bool modestMode() const override { return true; }
        bool shouldTapToDownloadImage() const override { return true; }
    };
    ApplicationServices::plugIn(std::make_shared<Abroad>());
    view->setPhoto(nextPhoto());
    view->loadImage();
    // Loading stops without an image, because the view now waits for a tap.
    driver.waitUntil([&] { return !view->isLoading(); });
    EXPECT_FALSE(view->isLoaded());
    // The first tap is made to fail, to prove that the offer comes back and a second tap can still
    // succeed.
    injectFault({{"fault", "drop"}, {"calls", "*images*"}});
    driver.tap("Tap to download the photo");
    driver.waitUntil([&] { return !view->isLoading(); });
    servers().faults().clear();
    driver.tap("Tap to download the photo");
    driver.waitUntil([&] { return view->isLoaded(); });
    EXPECT_FALSE(driver.sees("Tap to download the photo"));
}
