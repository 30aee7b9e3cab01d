/*
 * Tours the screens for finding a destination: themes, the explore screen, city pages and
 * favourites. The first test is signed in. The second begins signed out, signs in halfway and ends
 * with failing servers, so the order of its visits matters. Where a visit passes several states,
 * addToSheet keeps those on the way, and the visit's own name stands for the last one.
 */
#include "ContactSheets/ScreenTour.h"
#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "UI/Navigation/Routes/DiscoveryRoutes.h"
#include "servers/Methods/Phrases.h"

class DiscoverySheets : public ScreenTour
{
protected:
    void SetUp() override
    {
        // Skipping in SetUp keeps the test bodies from running at all on a tablet.
        if (Device::isTablet())
            GTEST_SKIP() << "Only phones open these screens.";
    }
    static CityPageRoute lisbon() { return {.city = CitiesDB::instance().cityForID(-1898541), .themeId = "food"}; }
    void scrollDown()
    {
        const QSizeF screen = driver.window()->bounds().size();
        // Drags from 80 to 10 percent of the height, so the content moves by about 70 percent of a
        // screen and consecutive pictures overlap. Waiting afterwards keeps the next picture or
        // drag from catching a moving screen.
        driver.drag({screen.width() / 2, screen.height() * 0.8}, {screen.width() / 2, screen.height() * 0.1}, 1);
        waitUntilStill();
    }
};

TEST_F(DiscoverySheets, Discovery)
{
    launchSignedIn();
    visit("Theme 2", [this] {
        RZUI::shared().openScreen("explore");
        waitUntilStill();
        // The phrase is looked up when the step runs, in the language of that moment, since the
        // screen shows it translated.
        driver.tap(phrase("discovery_love_beach", ResvanaI18N::currentLanguageCode().code()));
        addToSheet("Theme");
        driver.tap(phrase("discovery_sort_price", ResvanaI18N::currentLanguageCode().code()));
    });
    visit("Explore 2", [this] {
        RZUI::shared().openScreen("explore");
        addToSheet("Explore");
        for (int drags = 0; drags < 4; ++drags)
            scrollDown();
    });
    visit("City 4", [this] {
        go(lisbon());
        addToSheet("City");
        // The first picture is taken before scrolling, the next two after one drag each. The last
        // drag leads to the state named "City 4".
        for (const char *name : {"City 2", "City 3"}) {
            scrollDown();
            addToSheet(name);
        }
        scrollDown();
    });
    visit("Reviews", [this] {
        go(lisbon());
        scrollDown();
        scrollDown();
        tap("ios_city_page_all_opinions"_tag);
    });
    visit("Attraction", [this] {
        constexpr qint64 newYork = -2601889, rome = -126693;
        ResvanaLocationManager &position = *ResvanaLocationManager::sharedLocationManager();
        position.start();
        // The page is opened only once the device's position is known, so its content can't depend
        // on how fast the position arrives.
        driver.waitUntil([&] { return position.currentLocation().has_value(); });
        CitiesDB &cities = CitiesDB::instance();
        // Built by hand instead of using lisbon(), to get a distant city that also has similar
        // places.
        go(CityPageRoute{.city = cities.cityForID(newYork), .similarPlaces = {cities.cityForID(rome), lisbon().city}});
        for (const char *name : {"City far away", "City far away 2"}) {
            scrollDown();
            addToSheet(name);
        }
        driver.tap(phrase("guide_theatre", ResvanaI18N::currentLanguageCode().code()));
    });
    visit("Favourites", DestinationFavoritesRoute{});
    visit("Heart", [this] {
        go(ThemeRoute{"sun", "Sun"});
        driver.tap(button(translatedStringForTag("ios_dest_recommend_favorites_title")));
    });
    visit("Explore, searching", [this] {
        RZUI::shared().openScreen("explore");
        waitUntilStill();
        // The finger moves down by 2700 points, far more than a screen, which undoes earlier
        // scrolling and brings the search field into view.
        driver.drag({180, 300}, {180, 3000}, 1); // back to the top
        waitUntilStill();
        driver.find(field()).type("lis");
    });
}

TEST_F(DiscoverySheets, DiscoveryWithoutFavourites)
{
    launchInChosenLanguage();
    // Shared by two visits that differ only in the state of the account: the same tap is shown
    // signed out and then signed in without favourites.
    const auto tapHeart = [this] {
        go(ThemeRoute{"beach", phrase("discovery_love_beach", ResvanaI18N::currentLanguageCode().code())});
        driver.tap(button(translatedStringForTag("ios_dest_recommend_favorites_title")));
    };
    visit("Explore, signed out", [] { RZUI::shared().openScreen("explore"); });
    visit("Heart, signed out", tapHeart);
    // Both signed-out visits must come before this line.
    signIn("plain@example.com");
    visit("Heart, no favourites", tapHeart);
    visit("Heart of a place", [this] {
        go(ThemeRoute{"beach", phrase("discovery_love_beach", ResvanaI18N::currentLanguageCode().code())});
        driver.tap(button(translatedStringForTag("ios_dest_recommend_add_to_favorites")));
    });
    visit("No favourites", DestinationFavoritesRoute{});
    // From here on each call to the servers is answered with status 500, so this has to stay
    // behind the visits that need data.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "*"}});
    visit("City, failed", CityPageRoute{.city = CitiesDB::instance().cityForID(-126693)});
}
