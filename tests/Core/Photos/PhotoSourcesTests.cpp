/*
 * Exercises the sources of location pictures, hotel photo lists and downloaded images against the
 * test servers. The tests with a parameter run twice, with both experiments at 0 and then at 1,
 * and expect the same results each time. Requests are asynchronous: a test starts one and lets
 * waitFor() run until the callback has changed a local variable. The location provider and the
 * photo list cache are shared instances, so the order of calls within a test decides what is
 * answered from memory.
 */
#include "Core/DataModel/Locations/City.h"
#include "Core/Images/PhotosUnderTest.h"
#include "Core/Photos/Locations/LocationImageProvider.h"
#include "Core/Photos/Locations/RZLocationImageURLLoader.h"
#include "Core/Photos/RZHotelDescriptionPhotosCache.h"
#include "Core/Photos/RZImagesDownloader.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/URLLoading/URLError.h"

namespace {

// The parameter is the variant that selects the older or the newer client.
class PhotoSourcesTests : public PhotosUnderTest, public testing::WithParamInterface<int>
{
protected:
    struct Pictures
    {
        // Calls of the callback, split by its isFinal flag. The image is that of the latest call
        // of either kind.
        int placeholders = 0, finals = 0;
        UIImage image;
    };
    // The callback keeps a reference to pictures, which must therefore outlive the request.
    RequestHandle askForVienna(Pictures &pictures)
    {
        return provider().imageForLocation(vienna, [&pictures](const UIImage &image, bool isFinal) {
            ++(isFinal ? pictures.finals : pictures.placeholders);
            pictures.image = image;
        });
    }
    static LocationImageProvider &provider() { return LocationImageProvider::instance(); }

    const ExperimentVariant locations{"modern_location_image_downloader", GetParam()};
    const ExperimentVariant descriptions{"modern_gethoteldescriptionphotos_cache", GetParam()};
    // Declared before vienna, which reads it: members are initialised in the order of their
    // declaration.
    const AtlasPlace &place = *servers().world().atlas().matching("vienna", 1).at(0);
    const City vienna{place.id, place.name, CountryCode(place.countryCode), {place.latitude, place.longitude}};
};

using RZImagesDownloaderTests = PhotosUnderTest;

} // namespace

INSTANTIATE_TEST_SUITE_P(Clients, PhotoSourcesTests, testing::Values(0, 1));

TEST_P(PhotoSourcesTests, SharesOneLookupAndThenAnswersFromMemory)
{
    Pictures first, cancelled, later;
    // Two callers wait for the same city, and the one that came first gives up. That must end its
    // own callbacks only: the other caller still gets the final picture.
    RequestHandle cancelledCall = askForVienna(cancelled);
    const RequestHandle call = askForVienna(first);
    // Nothing has waited yet, so this picture was delivered during the call itself.
    EXPECT_FALSE(first.image.isNull()) << "the placeholder";
    cancelledCall.cancel();
    ASSERT_TRUE(waitFor([&] { return first.finals > 0; }));
    EXPECT_EQ(cancelled.finals, 0);
    EXPECT_TRUE(provider().pathForLocation(vienna.ufiWithType()).startsWith("/images/city/"));

    // With the picture in memory no request is left running, so the handle is false, and the
    // placeholder is skipped.
    EXPECT_FALSE(askForVienna(later));
    EXPECT_EQ(later.placeholders, 0);
    EXPECT_EQ(later.image, first.image);
}

TEST_P(PhotoSourcesTests, ForgetsPathThatFailsToLoad)
{
    // Plants a path whose picture cannot be loaded.
    provider().storePath("/images/city/max600/gone.jpg", vienna.ufiWithType());
    Pictures pictures;
    const RequestHandle call = askForVienna(pictures);
    ASSERT_TRUE(waitFor([&] { return pictures.finals > 0; }));
    // A failure also ends in a final call, with a null image, so the caller is not left waiting.
    // The path is dropped, so that the next request does not start from it again.
    EXPECT_TRUE(pictures.image.isNull());
    EXPECT_EQ(provider().pathForLocation(vienna.ufiWithType()), "");
}

TEST_P(PhotoSourcesTests, CompletesForLocationWithoutID)
{
    int finals = 0;
    const auto call =
        provider().imageForLocation(Location(), [&](const UIImage &, bool isFinal) { finals += isFinal; });
    EXPECT_TRUE(waitFor([&] { return finals == 1; }));
}

TEST_P(PhotoSourcesTests, CachesPhotoListsButNotFailures)
{
    const qint64 id = servers().world().city(place).byPopularity().front()->id;
    const auto ask = [id] {
        // An empty optional means that no answer has come yet, which differs from the answer
        // (false, false).
        std::optional<std::pair<bool, bool>> result; // has photos, is from the cache
        RZHotelDescriptionPhotosCache::sharedInstance().descriptionForHotelId(
            id, [&](const DescriptionPhotosByHotel &photos, const Error &, bool isFromCache) {
                result = {photos.contains(id), isFromCache};
            });
        EXPECT_TRUE(waitFor([&] { return result.has_value(); }));
        return *result;
    };
    injectFault({{"fault", "drop"}});
    // The three answers tell the cases apart: the dropped call gives no photos, the second has to
    // fetch them because the failure was not stored, and only the third comes from the cache.
    EXPECT_EQ(ask(), std::pair(false, false));
    servers().faults().clear();
    EXPECT_EQ(ask(), std::pair(true, false));
    EXPECT_EQ(ask(), std::pair(true, true));
}

TEST(LocationImagePathTests, PrefersPathByTypeAndRemembersTwenty)
{
    // The type decides, not the position: from the same list a city gets the last path and a hotel
    // the middle one. If no path suits the type, as with "/a" and "/b", the first is taken.
    const QStringList paths{"/max600/a", "/square90/square200/b", "/c"};
    EXPECT_EQ(RZLocationImageURLLoader::preferredImagePath(LocationType::City, paths), "/c");
    EXPECT_EQ(RZLocationImageURLLoader::preferredImagePath(LocationType::Hotel, paths), paths[1]);
    EXPECT_EQ(RZLocationImageURLLoader::preferredImagePath(LocationType::Hotel, {"/a", "/b"}), "/a");

    auto &provider = LocationImageProvider::instance();
    // Stores 21 different keys where 20 fit, so exactly one must be lost. Paths left by earlier
    // tests have to give way too, or fewer than 20 of these would remain.
    for (qint64 id = 1; id <= 21; ++id)
        provider.storePath("/a", {id, LocationType::City});
    int remembered = 0;
    for (qint64 id = 1; id <= 21; ++id)
        remembered += !provider.pathForLocation({id, LocationType::City}).isEmpty();
    EXPECT_EQ(remembered, 20);
}

TEST_F(RZImagesDownloaderTests, ReportsPictureOrErrorForEachURL)
{
    // resolved() replaces the path and keeps the host, so missing asks the same server for
    // something it does not have.
    const QUrl photo = nextPhoto()->url(), missing = photo.resolved(QUrl("/nothing")), file("file:///etc/hostname");
    int completions = 0;
    // The photo is listed twice but must make one entry. The two failures are told apart by their
    // errors: one has the downloader's own domain, the other the code for a scheme that cannot be
    // loaded.
    RZImagesDownloader downloader({photo, photo, missing, file}, [&](const auto &images, const auto &errors) {
        ++completions;
        EXPECT_EQ(images.keys(), QList{photo});
        EXPECT_EQ(errors[missing].domain(), "RZImagesDownloader");
        EXPECT_EQ(errors[file].code(), URLError::UnsupportedURL);
    });
    RZImagesDownloader empty({}, [&](const auto &, const auto &) { ++completions; });
    // Its callback fails the test if it runs at all, even though the download was started.
    RZImagesDownloader cancelled({file}, [](const auto &, const auto &) { ADD_FAILURE(); });
    cancelled.start();
    cancelled.cancel();
    downloader.start();
    empty.start();
    EXPECT_TRUE(waitFor([&] { return downloader.isFinished() && empty.isFinished(); }));
    // One completion for the four URLs together and one for the empty list, which has to finish
    // without any download.
    EXPECT_EQ(completions, 2);
}
