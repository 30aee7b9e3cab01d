/*
 * Checks the pictures shown to aspiring and full loyalty members, both in memory and in files
 * below the app's folders. Signing in to a demo account decides which stays exist, and the tests
 * then wait for pictures to load, since downloads and file writes finish later. Dropping the image
 * calls afterwards proves that a second load reads from disk. The last tests use the image store
 * alone, without an account.
 */
#include "Core/Account/DemoSignIn.h"
#include "Core/Account/RZUserProfileService.h"
#include "Core/Loyalty/LumaroOnboardingPhotos.h"
#include "Core/Loyalty/RZAspiringLumaroController.h"
#include "Core/Loyalty/RZLuImagePersistor.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"

#include <QDir>

namespace {

class LoyaltyPhotosTests : public ServersUnderTest
{
protected:
    static const std::vector<RZLumaroRelatedResvana> &stays()
    {
        return RZUserProfileService::instance().userProfile()->lumaroInfo.lumaroRelatedResvanas;
    }
    static void failPictures() { injectFault({{"fault", "drop"}, {"calls", "*images*"}}); }
};

class AspiringMemberTests : public LoyaltyPhotosTests
{
protected:
    static RZAspiringLumaroController &controller()
    {
        return RZAspiringLumaroController::sharedAspiringLumaroController();
    }
    static bool hasCache()
    {
        return QFile::exists(AppFolders::caches() + "/com.resvana.RZAspiringLumaroController/imagesCache.bin");
    }

    const ExperimentVariant experiment{"lumaro_show_aspiring_lumaro_view_v2_iphone", 1};
};

class OnboardingPhotosTests : public LoyaltyPhotosTests
{
protected:
    std::unique_ptr<LumaroOnboardingPhotos> load()
    {
        // The callback counts finished loads in the fixture, so the returned object must not
        // outlive the test.
        auto photos = std::make_unique<LumaroOnboardingPhotos>([this] { ++loads; });
        photos->load();
        return photos;
    }
    bool isStored(size_t stay) const { return store.imageCachedForFileName(stays()[stay].resvanaID); }

    const RZLuImagePersistor store;
    int loads = 0;
};

UIImage picture()
{
    // QImage leaves new pixels uninitialised, hence the fill.
    QImage bitmap(2, 2, QImage::Format_RGB32);
    bitmap.fill(Qt::red);
    return bitmap;
}

} // namespace

TEST_F(AspiringMemberTests, KeepsCityPicturesUntilSignOut)
{
    signInToDemoAccount("three@example.com");
    ASSERT_TRUE(waitFor([] { return controller().images().size() == 3; }));
    ASSERT_TRUE(waitFor(hasCache));

    // Acts as a restart: the pictures in memory go, while the file stays. The server configuration
    // and the experiment variant are then set anew.
    Singletons::reset(Singletons::Lifetime::Application);
    RZServerConfigurationManager::instance().setProduction(servers().description());
    const ExperimentVariant again{"lumaro_show_aspiring_lumaro_view_v2_iphone", 1};
    // Must come before the controller is first asked again, or it could download the pictures
    // instead of reading them.
    failPictures();
    EXPECT_TRUE(waitFor([] { return controller().images().size() == 3; })) << "read from the file";

    RZUserProfileService::instance().logout();
    EXPECT_TRUE(controller().images().empty());
    // Memory is empty at once, but the file may go a little later, so only this check waits.
    EXPECT_TRUE(waitFor([] { return !hasCache(); }));
}

TEST_F(AspiringMemberTests, LoadsNothingForMembers)
{
    signInToDemoAccount("member@example.com");
    EXPECT_FALSE(RZUserProfileService::instance().seesAspiringLumaroView());
    // Waits the whole time on purpose: a load that starts late would still be noticed.
    EXPECT_FALSE(waitFor([] { return !controller().images().empty(); }, 300));
}

TEST_F(OnboardingPhotosTests, DownloadsOnlyWhatIsNotStored)
{
    signInToDemoAccount("member@example.com");
    const auto first = load();
    ASSERT_TRUE(waitFor([&] { return loads == 1; }));
    ASSERT_EQ(first->photos().size(), 5u);
    EXPECT_EQ(first->photos()[0].cityName, stays()[0].cityName) << "the latest stay";
    // Files may be written after the callback, so wait for the first and the last of the five.
    ASSERT_TRUE(waitFor([&] { return isStored(0) && isStored(4); }));

    ASSERT_TRUE(
        QFile::remove(AppFolders::applicationSupport() + "/lu_pastResvanasHotelImages/" + stays()[2].resvanaID));
    const auto second = load();
    EXPECT_TRUE(waitFor([&] { return loads == 2; })) << "fetches the missing photo";

    // With downloads failing, a third load can only finish if the second one also stored the photo
    // it fetched.
    failPictures();
    const auto third = load();
    EXPECT_TRUE(waitFor([&] { return loads == 3; })) << "needs no download";
}

TEST_F(OnboardingPhotosTests, DropsPhotosAtSignOut)
{
    signInToDemoAccount("member@example.com");
    const auto photos = load();
    ASSERT_TRUE(waitFor([&] { return loads == 1; }));
    RZUserProfileService::instance().logout();
    EXPECT_TRUE(photos->photos().empty());
}

TEST_F(OnboardingPhotosTests, LoadsNothingForFewerThanFiveStays)
{
    signInToDemoAccount("four@example.com");
    const auto photos = load();
    EXPECT_FALSE(waitFor([&] { return loads > 0; }, 300));
}

TEST(RZLuImagePersistorTests, RejectsNamesThatCouldLeaveTheFolder)
{
    const RZLuImagePersistor store;
    // The picture is valid, so only the name can cause the refusal. Even a plain dot, as in
    // "a.png", is refused.
    for (const char *name : {"", "..", "../12", "a/b", "a.png"})
        EXPECT_EQ(store.storeImage(picture(), name).code(), RZLuImagePersistor::UnsafeFileName) << name;
    EXPECT_EQ(store.storeImage({}, "12").code(), RZLuImagePersistor::NotAnImage);
}

TEST(RZLuImagePersistorTests, ReadsWhatItStoredAndReportsOtherFiles)
{
    const RZLuImagePersistor store;
    ASSERT_EQ(store.storeImage(picture(), "12"), Error());
    EXPECT_EQ(store.imageWithFileName("12").size(), QSizeF(2, 2));

    // Written past the store, because the store itself refuses anything that isn't an image.
    ASSERT_EQ(replaceFile(AppFolders::applicationSupport() + "/lu_pastResvanasHotelImages/13", "text"), Error());
    Error error;
    EXPECT_TRUE(store.imageWithFileName("13", &error).isNull());
    EXPECT_EQ(error.code(), RZLuImagePersistor::NotAnImage);
    // No file has this name, so the error comes from the file system and replaces the one left by
    // "13".
    EXPECT_TRUE(store.imageWithFileName("14", &error).isNull());
    EXPECT_EQ(error.domain(), fileErrorDomain);

    EXPECT_EQ(store.clearCache(), Error());
    EXPECT_EQ(store.clearCache(), Error()) << "nothing to remove";
    EXPECT_FALSE(store.imageCachedForFileName("12"));
}
