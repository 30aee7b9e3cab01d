/*
 * Checks that currency, language and distance unit take effect on screens that are already open
 * and outlive a restart. Tests change a setting through the settings screen or directly through
 * the helpers, then wait for the new text to appear, since prices depend on exchange rates that
 * arrive later. Some tests delay or block those rates to see which currency is shown meanwhile.
 * CurrencyManager and RZSettings hold the state that is compared with the screen.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Stores/Results/DisplayCurrency.h"
#include "Journeys/Property/PropertyJourney.h"
#include "UI/Navigation/RZUI.h"

class SettingsTests : public PropertyJourney
{
protected:
    void openFromMenu(const char *menu, const char *entry)
    {
        driver.tap(button(menu));
        driver.settle();
        driver.tap(button(entry));
        driver.settle();
    }
    void changeCurrency(const char *code)
    {
        std::optional<Error> result;
        // The callback writes to a local variable, so the method must not return before it has
        // run. The optional tells "not called yet" apart from a call that reports no error.
        changeDisplayCurrency(CurrencyCode(code), [&](const Error &error) { result = error; });
        driver.waitUntil([&] { return result.has_value(); });
        driver.settle();
    }
    void waitForText(const char *text)
    {
        // Joining the names allows a match inside a longer label, such as "US$" within a price.
        driver.waitUntil([&] { return driver.names().join('\n').contains(text); });
    }
};

TEST_F(SettingsTests, ChoicesSurviveRestart)
{
    launch();
    openFromMenu("Menu", "Settings");
    screenshot("settings");
    driver.tap("Miles");
    driver.tap("US Dollar (USD)");
    // The currency changes some time after the tap; going on at once could restart the app before
    // the choice is in force.
    driver.waitUntil([] { return CurrencyManager::instance()->displayCurrency() == CurrencyCode("USD"); });
    driver.settle();
    driver.tap("All languages");
    driver.tap("Deutsch");

    restart();
    EXPECT_EQ(RZSettings::shared()->languageCode(), LanguageCode("de"));
    EXPECT_TRUE(RZSettings::shared()->useMiles());
    driver.waitUntil([] { return CurrencyManager::instance()->displayCurrency() == CurrencyCode("USD"); });
    screenshot("start");
    // The restarted app is in German, so the menu is found by its German labels.
    openFromMenu("Menü", "Über uns");
    driver.waitFor("Über Resvana");
    screenshot("about");
}

TEST_F(SettingsTests, SearchBeforeExchangeRatesKeepsChosenCurrency)
{
    launch();
    changeCurrency("USD");
    quit();
    // Injected between quit() and launch(), so that the rates are already slow when the app starts
    // from the link.
    injectFault({{"fault", "delay"}, {"amount", 4000}, {"calls", "*getCurrencyExchangeRates"}});
    const WorldProperty &property = mostPopularPropertyIn("Salzburg");
    launch(QString("resvana://searchresults?dest_type=city&dest_id=%1").arg(property.city->place().id));
    driver.waitFor(button("Sort"));
    waitForResults();
    driver.tap(HotelResults::instance().primaryRelevant().front()->name);
    // Prices appear in euros while the rates are held back, then turn into dollars without a new
    // search.
    driver.waitFor("€");
    waitForText("US$");
    EXPECT_FALSE(driver.sees("€"));
    EXPECT_EQ(CurrencyManager::instance()->currency(), CurrencyCode("USD"));
}

TEST_F(SettingsTests, ConvertsPricesOnceConnectedAfterOfflineStart)
{
    launch();
    changeCurrency("USD");
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "*getAppUpdate"}}); // which loads them, too
    restartOffline();
    // Loading may not have begun yet, and isLoading() would be false then as well, so one second
    // passes first.
    driver.wait(1);
    driver.waitUntil([] { return !CurrencyManager::instance()->isLoading(); });
    const auto currencyOfEuros = [] { return CurrencyManager::instance()->displayCurrencyFor(CurrencyCode("EUR")); };
    // Without rates nothing can be converted, so euro prices stay in euros although dollars were
    // chosen.
    EXPECT_EQ(currencyOfEuros(), CurrencyCode("EUR"));
    goOnline();
    driver.waitUntil([&] { return currencyOfEuros() == CurrencyCode("USD"); });
}

// With tabs, the settings are reached while these screens stay open.
TEST_F(SettingsTests, OpenResultsAndPropertyFollowCurrencyAndLanguage)
{
    launch();
    const auto hotel = searchSalzburg();
    changeCurrency("USD");
    waitForText("US$");
    setLanguage("de");
    waitForText("Hervorragend");
    EXPECT_TRUE(driver.sees("Sortieren"));
    waitForResults();
    driver.tap(hotel->name);
    driver.waitFor(button(translatedStringForTag("hotel_view_CTA")));
    waitForText("vom Zentrum entfernt");
    changeCurrency("GBP");
    waitForText("£");
    setLanguage("en");
    waitForText("from the centre");
    EXPECT_TRUE(driver.sees(button("Select rooms")));
    scrollDownTo("Superb");
}

TEST_F(SettingsTests, OpenMenuScreensFollowLanguage)
{
    launch();
    signIn("member@example.com");
    // The first row names std::tuple to fix the element type; the braced rows convert to it. A
    // screen may appear twice to check two of its texts.
    for (const auto &[screen, english, german] : {std::tuple("gta-secret-deals", "Secret deals", "Geheimangebote"),
                                                  {"wish-lists", "Edit", "Bearbeiten"},
                                                  {"wish-lists", "My favourites", "Meine Favoriten"},
                                                  {"recent-hotels", "Superb", "Hervorragend"},
                                                  {"recent-hotels", "Pull down to refresh", "Zum Aktualisieren ziehen"},
                                                  {"recent-searches", "Beijing", "Peking"}}) {
        RZUI::shared().openScreen(screen);
        waitForText(english);
        setLanguage("de");
        waitForText(german);
        // Returns to English because the next row first waits for its English text.
        setLanguage("en");
    }
    RZUI::shared().openScreen("my-resvanas");
    waitForText("Upcoming stays");
    driver.settle();
    driver.drag({180, 600}, {180, 100});
    waitForText("in Rome");
    setLanguage("de");
    // The comma matters: "in Rome" contains "in Rom", so without it the English text would pass
    // for the German one.
    waitForText("in Rom,");
}

TEST_F(SettingsTests, FiltersAndRoomsFollowLanguage)
{
    launch();
    const auto hotel = searchSalzburg();
    driver.tap(button("Filter"));
    waitForText("Lowest price");
    setLanguage("de");
    waitForText("Mindestpreis");
    EXPECT_TRUE(driver.sees(button("Währung"))); // reads "EUR", so only assistive technology finds the name
    driver.press(Qt::Key_Escape);
    driver.tap(hotel->name);
    driver.waitFor(button("Zimmer auswählen")).tap();
    waitForText("Eigenes Badezimmer");
    setLanguage("en");
    driver.waitFor(heading("Choose your rooms"));
    driver.wait(1.1); // the property page waits before it downloads the offers
    waitForText("Private bathroom");
}

TEST_F(SettingsTests, DealBannerSearchesAroundUser)
{
    launch();
    driver.drag({180, 400}, {180, 300}, 1);
    driver.settle();
    screenshot("deal banner");

    driver.tap("Check-in date");
    driver.settle();
    driver.wait(2);
    // The point is kept because the same spot is tapped twice, with a pause in between for the
    // calendar to move on.
    const QPointF place = driver.find("Select these dates").frame().center();
    driver.tap(place);
    driver.wait(1.2);
    driver.tap(place);
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Search")));
    driver.tap(button("Tonight's deals near you"));
    driver.settle();
    const RZSearchOptions &search = *Resvana::currentResvana()->searchOptions();
    // The banner starts a search of its own: today, for one night, sorted by deals.
    EXPECT_EQ(search.checkin(), Calendar::today());
    EXPECT_EQ(search.numberOfNights(), 1);
    EXPECT_EQ(HotelResults::instance().sortType(), HotelSortType::Deals);
}

TEST_F(SettingsTests, OpensPermissionsOfApplication)
{
    launch();
    // The address of the system settings leads to a screen inside the app, recognised by its
    // "Permissions" heading.
    EXPECT_TRUE(UIApplication::shared().openURL(QUrl(UIApplicationOpenSettingsURLString)));
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Permissions")));
    screenshot("permissions");
    driver.tap(button("Done"));
    EXPECT_FALSE(driver.sees(heading("Permissions")));
}
