/*
 * Fills the stores of a user, signs out, quits, and compares the names of what is still stored
 * with two lists: what belongs to the device, and what waits for its user. A name in neither list
 * fails the test, while a listed name that wasn't stored does no harm. Only names are compared,
 * not contents. The tests run this same check with saved places synchronised, without that, and on
 * a tablet.
 */
#include "Core/Account/SocialSignIn.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/Storage/URLCache.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Storage/FullStoresJourney.h"
#include "Journeys/Storage/StoredNames.h"
#include "Journeys/VariantsOfRun.h"
#include "Platform/Foundation/PluggedIn.h"
#include "UI/Navigation/FeatureRegistry.h"

namespace {

// Everything else is the user's, and must be gone after they have signed out. Decide for each new name.
const QStringList namesOfDevice{
    "Application Support/Cookies: appid",
    "Application Support/Cookies: did",
    "Application Support/Experiments.sqlite: Experiment",
    "Application Support/GoalsAndStages.sqlite: Milestone",
    "Application Support/KeyValueStorageAccountDomain: device_token",
    "Application Support/KeyValueStorageAccountDomain: device_token_users",
    "Application Support/KeyValueStorageCityGuideDomain: kKeyCityGuidesApplicationLanguage",
    "Application Support/KeyValueStorageCityGuideDomain: kKeyCityGuidesContent",
    "Application Support/KeyValueStorageCityGuideDomain: kKeyCityGuidesList",
    "Application Support/KeyValueStorageCityGuideDomain: kKeyRateInfoList",
    "Application Support/KeyValueStorageCityGuideDomain: kKeyWeatherDataStorage",
    "Application Support/KeyValueStorageSharedDomain: notification_center_experiment_enabled",
    "Application Support/KeyValueStorageSharedDomain: p2g_database_file_was_created",
    "Application Support/KeyValueStorageSharedDomain: sessions_count",
    "Application Support/KeyValueStorageSharedDomain: usp_country_count",
    "Application Support/KeyValueStorageSharedDomain: usp_dest_count",
    "Application Support/KeyValueStorageSharedDomain: usp_hotel_count",
    "Application Support/KeyValueStorageSharedDomain: usp_review_count",
    "Application Support/KeyValueStorageSharedDomain: usp_room_nights",
    "Application Support/Keychain.plist: EncryptedDictionary",
    "Application Support/Keychain.plist: com.resvana.authentication",
    "Application Support/Keychain.plist: device_id",
    "Application Support/P2GExperiment: state",
    "Application Support/PopularDestinationsStorageDomain: destinations",
    "Application Support/PopularDestinationsStorageDomain: fetched",
    "Application Support/RZStartupLoginBanner: wasEverAuthenticated",
    "Application Support/ResvanaClouds: LastRefreshedDate",
    "Application Support/UserDefaults.plist: ORBRefreshTableView_LastRefresh",
    "Application Support/UserDefaults.plist: PushServiceDeviceToken",
    "Application Support/UserDefaults.plist: RZMigrationAssistantGuidesMigrationCompletionStatusKey",
    "Application Support/UserDefaults.plist: closed_session_date",
    "Application Support/UserDefaults.plist: currency",
    "Application Support/UserDefaults.plist: first_use",
    "Application Support/UserDefaults.plist: kCityGuideMigrationDomain",
    "Application Support/UserDefaults.plist: kKeyGuideUsagePoints",
    "Application Support/UserDefaults.plist: kKeyGuideUsagePointsLastUpdated",
    "Application Support/UserDefaults.plist: kKeyGuidesRetention",
    "Application Support/UserDefaults.plist: kUDCityGuideRatesLastUpdated",
    "Application Support/UserDefaults.plist: kUDCityGuidesListLastUpdated",
    "Application Support/UserDefaults.plist: push_registered",
    "Application Support/UserDefaults.plist: shouldShowDatePickerImmediately",
    "Application Support/UserDefaults.plist: temperature_unit",
    "Application Support/UserDefaults.plist: temperature_unit_autodetection",
    "Application Support/UserDefaults.plist: use_hotel_currency",
    "Application Support/UserDefaults.plist: use_miles",
    "Application Support/ssv_root/CACHEDIR.TAG",
    "Caches/location_cache.db: cities",
    "Caches/location_cache.db: cities_i18n",
    "Documents/Intercom/CACHEDIR.TAG",
    "Documents/OfflineGuides/#/Photos/images/guide/1080x540/#.jpg",
    "Documents/OfflineGuides/#/Photos/images/guide/square360/#.jpg",
    "Documents/OfflineGuides/#/publicTransport",
    "Documents/OfflineGuides/CACHEDIR.TAG",
    "Documents/P2G/CACHEDIR.TAG",
    "Documents/maps/#.json",
    "Documents/maps/#.mbtiles: images",
    "Documents/maps/#.mbtiles: map",
    "Documents/maps/#.mbtiles: metadata",
    "Documents/maps/CACHEDIR.TAG",
};

// What isn't sent or finished yet waits for its user. Reservations, texts and events are encrypted.
const QStringList namesOfWaitingData{
    "Application Support/KeyValueStorageReservationsDomain: UnsentSavedPlaces",
    "Application Support/POIRatings.sqlite: POIRating",
    "Application Support/ReviewPhotos/#.jpg",
    "Application Support/Reviews.sqlite: Photo",
    "Application Support/Reviews.sqlite: PhotoReview",
    "Application Support/skrells.sqlite: Skrell",
};

// A test first sets what is special about it, the device or the synchronisation, and then calls
// the one check, which launches the application, fills it, signs out and quits by itself.
class DataOfDeviceTests : public FullStoresJourney
{
protected:
    // Stores what the application does on the way.
    void visitScreens()
    {
        // Goes through the menu as the application offers it, so a new entry is visited without a
        // change here. The pause after settling leaves time for what a screen stores a little
        // later.
        for (const TopLevelScreen &entry : resvana->features().menuEntries()) {
            RZUI::shared().openScreen(entry.identifier);
            driver.settle();
            driver.wait(2);
        }
        RZUI::shared().openHomePage();
        // Repeats a remembered search. There must be one, since front() may not be called on an
        // empty list, so this comes after fillStores().
        RZUI::shared().openSearchResults(RecentSearchesCloud::instance()->searches().front()->destination());
        driver.waitUntil([] { return !HotelResults::instance().isLoading(); });
        driver.settle();
    }

    // The consent page keeps its user signed in.
    void openWebSession()
    {
        // Nobody presses the button to continue, so the callback has nothing to do. It is enough
        // that the page knows its user, which shows that there is a session to be removed.
        PluggedIn<FacebookSession>::get().getAccessToken([](const FacebookAccessToken &, const Error &) {});
        driver.waitFor(button("Continue as Bruno Tavares"));
    }

    void expectOnlyDataOfDeviceAfterSigningOut()
    {
        const VariantsOfRun variants(servers().world());
        // Both variants are set up before fillStores() launches the application, and they last
        // until the end of this method, beyond quit(). The second takes its value from the member
        // at this moment, so a later change of the member would have no effect.
        const ExperimentVariant tabs("replace_app_side_menu_with_tab_bar_iphone", 1),
            sync("guide_saved_places_sync_iphone", synchronisesPlaces);
        fillStores();
        visitScreens();
        openWebSession();
        // Leaves a damaged file beside the storage of the account. Its name is in neither list, so
        // it has to be gone at the end. Comparing with an empty error makes sure that it was
        // written at all.
        EXPECT_EQ(replaceFile(AppFolders::applicationSupport() + "/KeyValueStorageAccountDomain.damaged", "Ada"),
                  Error());
        const QUrl picture("https://pictures.test/ada.jpg");
        // The cached picture is looked up by its address after signing out, apart from the
        // comparison of names.
        URLCache::sharedCache().storeData("Ada", picture);
        // A tablet then shows popular places, whose pictures would be remembered.
        injectFault({{"fault", "drop"}, {"calls", "mobile.getPhotos"}});
        account().logout();
        // Asked without any wait, so the cache has to be empty by the time logout() returns.
        EXPECT_TRUE(URLCache::sharedCache().cachedDataForURL(picture).isEmpty());
        // Signing out goes on after logout() has returned. The test waits until this secret is
        // empty, and then two seconds more for what may still be written.
        driver.waitUntil([] { return AccountStorage::secret("resilent_logout_auth_token") == QString(); });
        driver.wait(2);
        // Comes before the names are collected, so that what the application writes while it quits
        // is found as well.
        quit();
        QStringList names = StoredNames::all();
        // Takes out each name wherever it occurs, and does nothing for one that isn't there. The
        // names are compared as whole strings, so the # in the lists is an ordinary character and
        // no wildcard: a name must come from StoredNames::all() in just this form.
        for (const QString &name : namesOfDevice + namesOfWaitingData)
            names.removeAll(name);
        // With nothing left, the joined text is empty. Otherwise the failure shows the remaining
        // names, one on each line, and each has to be put into one of the lists or removed when
        // the user signs out.
        EXPECT_EQ(names.join(u'\n').toStdString(), "") << "Do these belong to the device or to the user?";
    }

    // With 1 saved places are synchronised, with 0 they aren't. It is read when the check begins,
    // so a test has to set it before.
    int synchronisesPlaces = 1;
};

} // namespace

TEST_F(DataOfDeviceTests, IsAllThatIsLeftAfterSigningOut)
{
    expectOnlyDataOfDeviceAfterSigningOut();
}

TEST_F(DataOfDeviceTests, IsAllThatIsLeftWithoutSynchronisedPlaces)
{
    // The places are then kept without the synchronisation, and signing out has to remove them all
    // the same.
    synchronisesPlaces = 0;
    expectOnlyDataOfDeviceAfterSigningOut();
}

TEST_F(DataOfDeviceTests, IsAllThatIsLeftOnTablet)
{
    // Has to come before the check, which launches the application.
    useTablet();
    expectOnlyDataOfDeviceAfterSigningOut();
}
