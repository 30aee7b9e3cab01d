/*
 * Loads photos from the test server, from memory, from disk and from the application's own files,
 * and checks what reaches the callback. Most tests take a new photo from the fixture, start a load
 * and wait until the callback has written its arguments into a record. Injected faults stand in
 * for a broken network, so a load that still succeeds must have used a cache or tried again.
 */
#include "Core/Images/PhotosUnderTest.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Views/UIScreen.h"

namespace {

class URLImageTests : public PhotosUnderTest
{
protected:
    struct Loaded
    {
        UIImage image;
        Error error;
        bool wasCached = false;
        int times = 0;
    };
    // The callback keeps a reference to the record, which must outlive the load. Counting the
    // calls lets a test tell one callback from none or several.
    static URLImage::Callback into(Loaded &loaded)
    {
        return [&loaded](const UIImage &image, const Error &error, bool wasCached) {
            loaded = {image, error, wasCached, loaded.times + 1};
        };
    }
    static Loaded load(URLImage &photo)
    {
        Loaded loaded;
        photo.loadWithCallback(into(loaded));
        EXPECT_TRUE(waitFor([&] { return loaded.times > 0; }));
        return loaded;
    }
};

} // namespace

TEST_F(URLImageTests, LoadsFromMemorySynchronouslyAndFromDiskOffline)
{
    const auto photo = nextPhoto();
    const Loaded first = load(*photo);
    EXPECT_EQ(first.image.bitmap().size(), QSize(100, 80));
    EXPECT_EQ(first.image.scale(), UIScreen::main().scale());
    EXPECT_FALSE(first.wasCached);

    // With connections dropped, the following loads can only succeed from a cache.
    injectFault({{"fault", "drop"}});
    Loaded again;
    // The temporary image is gone after this statement, so the count of 1 on the next line shows
    // that the callback ran during the call.
    URLImage(photo->url()).loadWithCallback(into(again));
    EXPECT_EQ(again.times, 1);
    EXPECT_TRUE(again.wasCached);

    // The warning empties the cache in memory, which leaves the copy on disk for the next load.
    NotificationCenter::post(UIApplicationDidReceiveMemoryWarningNotification);
    const Loaded fromDisk = load(*std::make_shared<URLImage>(photo->url()));
    EXPECT_TRUE(fromDisk.wasCached);
    EXPECT_EQ(fromDisk.image.bitmap(), first.image.bitmap());
}

TEST_F(URLImageTests, CropsToCenter)
{
    UIScreen::main().resize({375, 667}, 2);
    const auto photo = nextPhoto();
    const QImage whole = load(*photo).image.bitmap();
    // The crop is given in points. At scale 2 it covers 40x60 of the 100x80 pixels, so it starts
    // at (100 - 40) / 2 = 30 and (80 - 60) / 2 = 10.
    photo->setCrop({20, 30});
    const UIImage middle = load(*photo).image;
    EXPECT_EQ(middle.size(), QSizeF(20, 30));
    EXPECT_EQ(middle.bitmap(), whole.copy(30, 10, 40, 60));
}

TEST_F(URLImageTests, ScalesToFilledSize)
{
    UIScreen::main().resize({375, 667}, 1);
    const auto photo = nextPhoto();
    const QImage whole = load(*photo).image.bitmap();
    // Filling 50x80 needs the larger of 50/100 and 80/80, so the photo keeps its scale and loses
    // 25 pixels on either side. A new size also makes the loaded image obsolete.
    photo->setFilledSize({50, 80});
    EXPECT_FALSE(photo->isLoaded());
    EXPECT_EQ(load(*photo).image.bitmap(), whole.copy(25, 0, 50, 80));
    photo->setFilledSize({});
    EXPECT_EQ(load(*photo).image.bitmap(), whole);
}

TEST_F(URLImageTests, SharpPhotosHaveTheSameSizeOnAllScreens)
{
    // Dividing 100x80 pixels by the screen scale would give 80x64 points at 1.25, but the size has
    // to stay at 50x40.
    for (const double scale : {1.25, 1.5, 2.0, 3.0}) {
        UIScreen::main().resize({375, 667}, scale);
        EXPECT_EQ(load(*nextPhoto()).image.size(), QSizeF(50, 40)) << scale;
    }
}

TEST_F(URLImageTests, TriesThreeTimesAndCallsBackOnce)
{
    const auto photo = nextPhoto();
    // Two attempts fail and the third gets through. The later fault has no limit, so all attempts
    // fail and the error is reported once.
    injectFault({{"fault", "drop"}, {"calls", "*images*"}, {"times", 2}});
    EXPECT_FALSE(load(*photo).image.isNull());

    injectFault({{"fault", "drop"}, {"calls", "*images*"}});
    const Loaded failed = load(*nextPhoto());
    EXPECT_TRUE(failed.error);
    EXPECT_EQ(failed.times, 1);
}

TEST_F(URLImageTests, FailsOnHTMLResponse)
{
    injectFault({{"fault", "html"}, {"times", 1}});
    const auto photo = nextPhoto();
    EXPECT_TRUE(load(*photo).error);
    EXPECT_FALSE(photo->isLoaded());
    // The HTML answer wasn't kept in a cache: the second load fetches the photo anew and succeeds.
    EXPECT_FALSE(load(*photo).wasCached);
    EXPECT_TRUE(photo->isLoaded());
}

TEST_F(URLImageTests, RunsOnlyLatestCallbackAndNoneAfterCancel)
{
    const auto photo = nextPhoto();
    Loaded forgotten;
    photo->loadWithCallback(into(forgotten));
    // A second load of the same image replaces the callback of the first, which is still pending.
    EXPECT_EQ(load(*photo).times, 1);
    EXPECT_EQ(forgotten.times, 0);

    const auto other = nextPhoto();
    other->loadWithCallback(into(forgotten));
    other->setUrl(photo->url());
    EXPECT_FALSE(other->isLoading());
    // Loading another photo gives a late response to the cancelled request time to arrive before
    // the count is checked.
    load(*nextPhoto());
    EXPECT_EQ(forgotten.times, 0);
}

TEST_F(URLImageTests, SkipsAutomaticDownloadWhenRoaming)
{
    struct Abroad : ApplicationDouble
    {
        bool shouldTapToDownloadImage() const override { return true; }
    };
    ApplicationServices::plugIn(std::make_shared<Abroad>());
    const auto photo = nextPhoto();
    Loaded loaded;
    photo->loadWithCallback(into(loaded));
    // The load ends without a callback, so the test waits for the loading state instead.
    EXPECT_TRUE(waitFor([&] { return !photo->isLoading(); }));
    EXPECT_EQ(loaded.times, 0);

    // Explicit permission overrides the application's wish to wait for a tap.
    photo->setShouldLoadRemoteImage(true);
    EXPECT_FALSE(load(*photo).image.isNull());
}

TEST_F(URLImageTests, LoadsBundledImages)
{
    Loaded loaded;
    // Nothing waits here: a bundled image arrives during the call and counts as cached.
    std::make_shared<URLImage>(QUrl("bundle://placeholderroomsnew2.png"))->loadWithCallback(into(loaded));
    EXPECT_TRUE(loaded.wasCached);
    EXPECT_FALSE(loaded.image.isNull());
    EXPECT_TRUE(load(*std::make_shared<URLImage>(QUrl("bundle://nothing.png"))).error);
}

TEST_F(URLImageTests, ReadsOnlyFilesOfTheApplication)
{
    const QTemporaryDir elsewhere;
    QImage picture(10, 10, QImage::Format_RGB32);
    picture.fill(Qt::red);
    const auto readsFrom = [&](const QString &path) {
        return !load(*std::make_shared<URLImage>(QUrl::fromLocalFile(path))).image.isNull();
    };
    // The link lies in the documents folder but leads out of it, so comparing the path as written
    // would let it through.
    const QString own = AppFolders::documents() + "/photo.png", foreign = elsewhere.filePath("photo.png"),
                  link = AppFolders::documents() + "/link.png";
    ASSERT_TRUE(picture.save(own) && picture.save(foreign) && QFile::link(foreign, link));
    EXPECT_TRUE(readsFrom(own));
    EXPECT_FALSE(readsFrom(foreign));
    EXPECT_FALSE(readsFrom(link));
    EXPECT_FALSE(readsFrom("/dev/null")); // /dev/zero would fill the memory

    const QString root = AppFolders::root();
    // A missing folder has an empty canonical path in Qt, and every path starts with an empty one.
    AppFolders::setRoot(elsewhere.filePath("missing"));
    EXPECT_FALSE(readsFrom(foreign)) << "a folder that doesn't exist contains nothing";
    AppFolders::setRoot(root);
}
