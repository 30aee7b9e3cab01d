/*
 * Tests the settings, the roaming prompt and the about page with doubles for the application and
 * the currency server. The currency double answers when a test tells it to, which lets the tests
 * look at the screen while rates are still loading. Settings are shared between screens, so a
 * change made in one list is checked in the rows and headings of the screens that are open.
 */
#include "Core/DataModel/Locations/LocalizedCodeNames.h"
#include "Core/Localization/CurrencyServerDouble.h"
#include "Core/Networking/RoamingProtection.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Results/DisplayCurrency.h"
#include "Core/Support/ApplicationDouble.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Settings/AboutViewController.h"
#include "iPhoneUI/ViewControllers/Settings/RoamingPrompt.h"
#include "iPhoneUI/ViewControllers/Settings/SettingsViewController.h"

namespace {

class SettingsScreensTests : public ScreensUnderTest, public ServersUnderTest
{
protected:
    SettingsScreensTests()
    {
        // The doubles go in before a screen opens, so requests and loading sheets reach them. The
        // members below are initialised before this body runs, which is why it can use them.
        ApplicationServices::plugIn(services);
        // Prices start in euros, the currency that a failed or cancelled change has to keep.
        readPricesIn(euro, {{euro, 1}, {australianDollar, 2}});
        CurrencyManager::instance()->setServer(server);
        LetterCodeNames::plugIn(std::make_shared<LocalizedCodeNames>());
    }

    void openSettings()
    {
        driver.open(std::make_shared<UINavigationController>(std::make_shared<SettingsViewController>()));
    }
    bool isChecked(const char *row) { return driver.find(row).isSelected(); }

    const CurrencyCode euro{"EUR"}, australianDollar{"AUD"}, usDollar{"USD"};
    const std::shared_ptr<ApplicationDouble> services = std::make_shared<ApplicationDouble>();
    const std::shared_ptr<CurrencyServerDouble> server = std::make_shared<CurrencyServerDouble>();
};

} // namespace

TEST_F(SettingsScreensTests, ChangesLanguageOfOpenScreens)
{
    openSettings();
    driver.saveScreenshot("Settings");
    driver.tap("All languages");
    EXPECT_FALSE(driver.sees("Nederlands")) << "has no texts";
    driver.saveScreenshot("Settings, languages");
    driver.tap("Deutsch");
    UIApplication::languageChanged(); // as the shell does
    driver.settle();
    // The list of languages is still open and has changed its own heading.
    EXPECT_TRUE(driver.sees(heading("Sprache")));
    EXPECT_TRUE(isChecked("Deutsch"));
    driver.tap(button("Einstellungen"));
    EXPECT_TRUE(driver.sees(heading("Einstellungen")) && driver.sees("Kilometer"));
    speak("ar");
    driver.settle();
    driver.saveScreenshot("Settings, ar");
}

TEST_F(SettingsScreensTests, ChangesCurrencyOnceRatesHaveArrived)
{
    openSettings();
    driver.tap("All currencies");
    driver.saveScreenshot("Settings, currencies");
    // The dollar's rates are still on their way when another currency is chosen; the later choice
    // has to win.
    CurrencyManager::instance()->loadCurrency(usDollar, false); // as at the start of the application
    driver.tap(australianDollar.name());
    EXPECT_EQ(services->sheet, "Changing the currency…");
    driver.tap("Argentine Peso (ARS)");
    // The second tap would have replaced the requested currency if the row had taken it.
    EXPECT_EQ(server->requestedCurrency, australianDollar) << "rows take no taps while the rates load";

    server->respondWithRates({australianDollar, {{australianDollar, 1}}}, {});
    driver.settle();
    EXPECT_EQ(services->sheet, "");
    EXPECT_TRUE(driver.sees(heading("Settings")));
    EXPECT_TRUE(driver.find(australianDollar.name()).isSelected());

    // Emptied so that a new request would show up in the check below.
    server->requestedCurrency = {};
    driver.tap("Property's currency");
    EXPECT_FALSE(server->requestedCurrency) << "needs no rates";
    EXPECT_TRUE(isChecked("Property's currency"));
}

TEST_F(SettingsScreensTests, FailedOrCancelledCurrencyChangeKeepsCurrency)
{
    openSettings();
    driver.tap(usDollar.name());
    // An error without rates closes the sheet, shows an alert and leaves the euro selected.
    server->respondWithRates({}, Error("test", 1));
    driver.settle();
    EXPECT_EQ(services->sheet, "");
    driver.saveScreenshot("Settings, error");
    driver.tap(button("OK"));
    EXPECT_TRUE(driver.find(euro.name()).isSelected());

    driver.tap(usDollar.name());
    // Cancelling leaves the euro in place as well, but without an alert, so the rows can be tapped
    // straight away.
    CurrencyManager::instance()->cancel();
    EXPECT_EQ(services->sheet, "");
    EXPECT_TRUE(driver.find(euro.name()).isSelected());
    driver.tap("Miles");
    EXPECT_TRUE(isChecked("Miles")) << "rows take taps again";
}

TEST_F(SettingsScreensTests, ListsTemperatureOnlyInItsExperiment)
{
    openSettings();
    EXPECT_FALSE(driver.sees("Fahrenheit (°F)"));
    const ExperimentVariant explores("ios_explore_screen_search_iphone", 1);
    // The variant applies to a screen opened after it was set, so the settings are opened a second
    // time.
    openSettings();
    // Scrolls down by 400 points to bring the temperature rows into view.
    driver.drag({180, 600}, {180, 200});
    driver.settle();
    driver.tap("Fahrenheit (°F)");
    EXPECT_TRUE(isChecked("Fahrenheit (°F)") && !isChecked("Celsius (°C)"));
}

TEST_F(SettingsScreensTests, OffersRoamingProtectionOnceWhileRoaming)
{
    const auto &protection = RoamingProtection::shared();
    openSettings();
    // No roaming has been detected yet, so the offer shows no prompt.
    offerRoamingProtection();
    driver.settle();
    EXPECT_FALSE(driver.sees(button("No")));

    // Two different countries count as roaming, here "nl" and "at".
    protection->detect(CountryCode("nl"), CountryCode("at"));
    offerRoamingProtection();
    driver.settle();
    driver.saveScreenshot("Roaming prompt");
    driver.tap(button("No"));
    EXPECT_EQ(protection->modestModeStatus(), RoamingProtection::Status::Off);

    driver.tap("Roaming protection");
    driver.tap("Automatic (On)");
    EXPECT_TRUE(protection->modestMode());
    driver.saveScreenshot("Settings, roaming");
    // The user has already answered, so no second prompt appears although the device is still
    // roaming.
    offerRoamingProtection();
    driver.settle();
    EXPECT_FALSE(driver.sees(button("No")));
}

TEST_F(SettingsScreensTests, AboutPageFollowsLanguageAndLoadsAgainAfterFailure)
{
    services->isOnline = false;
    // The connection is dropped as well, so the first load fails with an alert while the version
    // is still shown.
    injectFault({{"fault", "drop"}, {"calls", "*general*"}});
    const auto about = std::make_shared<AboutViewController>();
    driver.open(std::make_shared<UINavigationController>(about));
    driver.waitFor(button("OK")).tap();
    EXPECT_TRUE(driver.sees("v 1.0"));

    servers().faults().clear();
    // Leaving the screen and coming back starts the load again, this time without the fault.
    about->setAppearance(false, false);
    about->setAppearance(true, false);
    driver.waitFor("About Resvana");
    driver.saveScreenshot("About");
    speak("de");
    driver.waitFor("Über Resvana");
    EXPECT_TRUE(driver.sees(heading("Über uns")));
    // The page is the first in its navigation controller, so there is nothing to go back to.
    EXPECT_FALSE(driver.sees(button("Zurück")));
}

TEST_F(SettingsScreensTests, AboutPageOffersToTryAgainWhenServerRefuses)
{
    // The server answers with an error instead of dropping the connection, and the page then
    // offers a button to try again.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "*general*"}});
    driver.open(std::make_shared<UINavigationController>(std::make_shared<AboutViewController>()));
    driver.waitFor(button("Try again"));
    EXPECT_FALSE(driver.sees(button("Back")));
    // Cleared before the retry, which would otherwise meet the same error.
    servers().faults().clear();
    driver.settle();
    driver.tap(button("Try again"));
    driver.waitFor("About Resvana");
}
