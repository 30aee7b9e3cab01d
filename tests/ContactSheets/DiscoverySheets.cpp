#include "ContactSheets/ScreenTour.h"
#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/Discovery/DestinationFavorites.h"
#include "UI/Navigation/Routes/DiscoveryRoutes.h"

class DiscoverySheets : public ScreenTour
{
protected:
    static CityPageRoute lisbon() { return {.city = CitiesDB::instance().cityForID(-1898541), .themeId = "food"}; }
    void scrollDown()
    {
        const QSizeF screen = driver.window()->bounds().size();
        driver.drag({screen.width() / 2, screen.height() * 0.8}, {screen.width() / 2, screen.height() * 0.1}, 1);
        waitUntilStill();
    }
};

TEST_F(DiscoverySheets, Discovery)
{
    launchSignedIn();
    visit("Explore 2", [this] {
        RZUI::shared().openScreen("explore");
        addToSheet("Explore");
        scrollDown();
    });
    visit("Theme 2", [this] {
        go(ThemeRoute{"sun", "Sun"});
        addToSheet("Theme");
        scrollDown();
    });
    visit("City 4", [this] {
        go(lisbon());
        addToSheet("City");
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
    visit("Favourites", DestinationFavoritesRoute{});
    visit("Heart", [this] {
        go(ThemeRoute{"sun", "Sun"});
        driver.tap(button(translatedStringForTag("ios_dest_recommend_favorites_title")));
    });
}
