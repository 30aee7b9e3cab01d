/*
 * Checks which guides the store offers, and what becomes of them when the account, the language or
 * the saved places change. Access to a guide follows from the stays of the signed-in account, so
 * those tests sign in and wait for the list of stays first. The others download a guide or save
 * places directly, then compare the state the store reports with what is left on disk.
 */
#include "Core/Guides/Content/GuideContentStore.h"
#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Guides/Store/GuidesUnderTest.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "servers/Methods/Guides/GuideFacts.h"
#include "servers/World/WorldCity.h"

namespace {

class CityGuidesPersistenceTests : public GuidesUnderTest
{
protected:
    // Returns before the list of stays has arrived, so callers have to wait for it.
    static void signIn(qint64 account)
    {
        TestAccount::signIn(tokenFor(account), account);
        GuideStays::instance()->updateUnlockedGuidesList();
    }
    static const std::vector<GuideStay> &stays() { return GuideStays::instance()->unlockedCityGuides(); }
};

} // namespace

TEST_F(CityGuidesPersistenceTests, ForgetsStaysOfAccountAtSignOut)
{
    signIn(DemoAccount::Plain);
    ASSERT_TRUE(waitFor([] { return !stays().empty(); }));
    // A reference into the list, to be used only before the session ends and the list is emptied.
    const GuideStay &stay = stays().front();
    EXPECT_TRUE(store().getCityGuideForUFI(stay.guideCityUFI)->isAccessible());

    AccountSession::end(AccountSession::End::TokenExpired);
    EXPECT_TRUE(stays().empty());
    EXPECT_FALSE(store().getCityGuideForUFI(city)->isAccessible());
}

TEST_F(CityGuidesPersistenceTests, OffersGuideOfCityNearSuburb)
{
    World &world = servers().world();
    // Looks for a city that relies on the guide of another one and has at least one property to
    // book.
    const auto hasOtherGuide = [&](const AtlasPlace &place) {
        const qint64 guideCity = guideCityFor(place, world.atlas());
        return guideCity != 0 && guideCity != place.id && !world.city(place).byPopularity().empty();
    };
    const auto suburb = std::ranges::find_if(world.atlas().cities(), hasOtherGuide);
    ASSERT_NE(suburb, world.atlas().cities().end());
    control("addReservation",
            {{"email", "three@example.com"}, {"hotel_id", world.city(*suburb).byPopularity().front()->id}});

    signIn(DemoAccount::ThreeStays);
    const auto isInSuburb = [](const GuideStay &stay) { return stay.isInSuburb(); };
    ASSERT_TRUE(waitFor([&] { return std::ranges::any_of(stays(), isInSuburb); }));
    // A copy, so that a later update of the list can't pull it away.
    const GuideStay stay = *std::ranges::find_if(stays(), isInSuburb);
    // Asking with the id of the suburb must lead to the guide of the larger city.
    const auto guide = store().getCityGuideForUFI(stay.originalCityUFI);
    ASSERT_TRUE(guide);
    EXPECT_EQ(guide->city.cityUFI, stay.guideCityUFI);
}

TEST_F(CityGuidesPersistenceTests, DeletesGuide)
{
    ASSERT_FALSE(download(city).error());
    int posts = 0;
    const Subscription reloads =
        NotificationCenter::observe(kNFCityGuidesReloaded, [&](const Notification &) { ++posts; });
    store().deleteCityGuide(city);
    // Checked without waiting: the post happens within deleteCityGuide, and once only, so that
    // observers don't reload twice.
    EXPECT_EQ(posts, 1);
    EXPECT_EQ(store().validateGuideStateForCity(city), CityGuideState::Available);
    EXPECT_FALSE(store().isOfflineDataAvailable(city));
}

TEST_F(CityGuidesPersistenceTests, CancelsDownloadWhenLanguageChanges)
{
    // Not waited for, so that the language changes while the download is still running.
    store().downloadCityGuide(city);
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_TRUE(waitFor([] { return store().numberOfDownloads() == 0; }));
    EXPECT_EQ(store().validateGuideStateForCity(city), CityGuideState::Available);
}

TEST_F(CityGuidesPersistenceTests, RemovesGuidesIfLanguageChangedBeforeItsCreation)
{
    std::make_shared<CityGuidesPersistence>().reset(); // of an earlier start
    ASSERT_FALSE(download(city).error());
    ASSERT_TRUE(GuideContentStore::instance().hasContentForUFI(city));
    // The test and its fixture haven't called store() yet. It is first asked after the change, and
    // has to find out by itself that the guide on disk is in the former language.
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_EQ(store().validateGuideStateForCity(city), CityGuideState::Available);
}

TEST_F(CityGuidesPersistenceTests, KeepsSavedPlacesInOrder)
{
    // Both have the id 1 and differ in kind, so the id alone must not decide whether a place is
    // already saved.
    const RZLocationRecord tower{GuidePlaceKind::Landmark, 1, "Tower"}, grill{GuidePlaceKind::Restaurant, 1, "Grill"};
    int changes = 0;
    {
        const auto places = SavedPlaces::forUFI(city);
        const Subscription observer = places->observe("savedPlaces", [&] { ++changes; });
        EXPECT_TRUE(places->savePlace(tower));
        EXPECT_TRUE(places->savePlace(grill));
        EXPECT_FALSE(places->savePlace(tower));
    }
    // Three calls but two changes: saving the tower again returns false and notifies nobody.
    EXPECT_EQ(changes, 2);
    // A new object each time, so the places come from storage and not from the shared instance.
    const auto reread = [&] { return SavedPlaces(city).orderedSavedPlaces(); };
    EXPECT_TRUE(waitFor([&] { return reread() == std::vector{tower, grill}; }));

    // The last place stays removed.
    SavedPlaces::forUFI(city)->removeSavedPlace(grill);
    SavedPlaces::forUFI(city)->removeSavedPlace(tower);
    // An empty list has to be stored as well, or the grill or the tower would return at the next
    // start.
    EXPECT_TRUE(waitFor([&] { return reread().empty(); }));
}
