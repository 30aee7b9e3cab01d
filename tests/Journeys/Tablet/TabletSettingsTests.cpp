/*
 * Changes units, currency and language from the settings popover and checks the results screen
 * beneath it. Currency is chosen first and closes the popover, so it is opened again for the
 * language. From then on texts are German, and the test looks for those.
 */
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Journeys/Tablet/TabletJourney.h"

using TabletSettingsTests = TabletJourney;

TEST_F(TabletSettingsTests, PopoversChangeTheScreenBelow)
{
    launch();
    searchLisbon();
    driver.tap(button("Settings"));
    driver.settle();
    screenshot("settings");
    driver.tap("Miles");
    driver.tap("US Dollar (USD)");
    driver.waitUntil([] { return CurrencyManager::instance()->displayCurrency() == CurrencyCode("USD"); });
    driver.settle();
    EXPECT_FALSE(driver.sees("Kilometres")) << "closes after the choice";
    EXPECT_TRUE(driver.names().join('\n').contains("US$"));

    driver.tap(button("Settings"));
    driver.tap("All languages");
    driver.tap("Deutsch");
    waitForAllResults();
    const QString texts = driver.names().join('\n');
    EXPECT_TRUE(texts.contains("Hervorragend"));
    // English labels left over would mean that results were not translated again.
    EXPECT_FALSE(texts.contains("Sold out") || texts.contains("Last-minute deal"));

    driver.tap(button(translatedStringForTag("tablet_menu_about")));
    driver.waitFor("Über Resvana");
    driver.settle();
    screenshot("about");
    driver.tap(button("Fertig"));
    EXPECT_FALSE(driver.sees("Über Resvana"));
}
