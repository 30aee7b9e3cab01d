#include "Core/Stores/Results/DisplayCurrency.h"
#include "Journeys/Tablet/TabletJourney.h"

class TabletSettingsTests : public TabletJourney
{
protected:
    QString screenTexts() const { return driver.names().join(" | "); }
};

TEST_F(TabletSettingsTests, PopoversChangeTheScreenBelow)
{
    launch();
    searchLisbon();
    qInfo().noquote() << "RESULTS" << screenTexts();
    driver.tap(button("Settings"));
    driver.settle();
    screenshot("settings");
    driver.tap("Miles");
    driver.tap("US Dollar (USD)");
    driver.waitUntil([] { return chosenDisplayCurrency() == CurrencyCode("USD"); });
    driver.settle();
    EXPECT_FALSE(driver.sees("Kilometres")) << "closes after the choice";
    qInfo().noquote() << "RESULTS USD MILES" << screenTexts();

    driver.tap(button("Settings"));
    driver.tap("All languages");
    driver.tap("Deutsch");
    driver.settle();
    qInfo().noquote() << "RESULTS DE" << screenTexts();
    screenshot("results after language change");

    driver.tap(button(translatedStringForTag("tablet_menu_about")));
    driver.waitFor("Über Resvana");
    driver.settle();
    screenshot("about");
    driver.tap(button("Fertig"));
    setLanguage("en");
    waitForAllResults();
    driver.tap(HotelResults::instance().primaryRelevant().front()->name);
    driver.wait(3);
    driver.settle();
    qInfo().noquote() << "PROPERTY EN" << screenTexts();
    setLanguage("de");
    driver.wait(2);
    driver.settle();
    qInfo().noquote() << "PROPERTY DE" << screenTexts();
    screenshot("property after language change");
}
