/*
 * Changes currency, distance unit and language, and follows the effect through a restart and over
 * screens that are already open. The first test makes its choices on the settings screen and
 * checks them in a new run. The second sets them in code, with results, property and rooms opened
 * one above the other, and logs the texts of each stage under a label for comparison.
 */
#include "Core/Localization/CurrencyManager.h"
#include "Core/Stores/Results/DisplayCurrency.h"
#include "Journeys/PropertyJourney.h"
#include "UI/Navigation/RZUI.h"

class SettingsTests : public PropertyJourney
{
protected:
    void openSettings()
    {
        driver.tap(button("Menu"));
        driver.settle();
        driver.tap(button("Settings"));
        driver.settle();
    }
    QString screenTexts() const { return driver.names().join(" | "); }
    void changeCurrency(const char *code)
    {
        // Set by the answer, with or without an error, which is what ends the wait. The callback
        // refers to this local variable, so the function has to stay until then.
        std::optional<Error> result;
        changeDisplayCurrency(CurrencyCode(code), [&](const Error &error) { result = error; });
        driver.waitUntil([&] { return result.has_value(); });
        driver.settle();
    }
};

TEST_F(SettingsTests, ChoicesApplyAtOnceAndSurviveRestart)
{
    launch();
    openSettings();
    screenshot("settings");
    driver.tap("Miles");
    driver.tap("US Dollar (USD)");
    // The currency is changed through a callback, so it may not be in force right after the tap.
    driver.waitUntil([] { return chosenDisplayCurrency() == CurrencyCode("USD"); });
    driver.settle();
    driver.tap("All languages");
    driver.tap("Deutsch");
    driver.settle();
    screenshot("languages");

    restart();
    EXPECT_EQ(RZSettings::shared()->languageCode(), LanguageCode("de"));
    EXPECT_TRUE(RZSettings::shared()->useMiles());
    // Waited for again, as the currency may be ready later than the language and the unit, which
    // are read at once.
    driver.waitUntil([] { return chosenDisplayCurrency() == CurrencyCode("USD"); });
    // Finding the button by its German name shows that the restored language has reached the
    // screen too.
    driver.tap(button("Menü"));
    driver.settle();
    screenshot("menu");
    driver.tap(button("Über uns"));
    driver.waitFor("Über Resvana");
    screenshot("about");
}

TEST_F(SettingsTests, OpenScreensFollowCurrencyUnitAndLanguage)
{
    launch();
    const auto hotel = searchSalzburg();
    changeCurrency("USD");
    qInfo().noquote() << "RESULTS USD" << screenTexts();
    RZSettings::shared()->setDistanceUnit(DistanceUnit::Miles);
    driver.settle();
    qInfo().noquote() << "RESULTS MILES" << screenTexts();
    setLanguage("de");
    waitForResults();
    qInfo().noquote() << "RESULTS DE" << screenTexts();
    screenshot("results de");
    setLanguage("en");
    waitForResults();
    driver.tap(hotel->name);
    // Looked up by tag, so the same expression finds the button here in English and further down
    // in German.
    driver.waitFor(button(translatedStringForTag("hotel_view_CTA")));
    changeCurrency("GBP");
    RZSettings::shared()->setDistanceUnit(DistanceUnit::Kilometres);
    driver.settle();
    qInfo().noquote() << "PROPERTY GBP KM" << screenTexts();
    setLanguage("de");
    qInfo().noquote() << "PROPERTY DE" << screenTexts();
    screenshot("property de");
    driver.tap(button(translatedStringForTag("hotel_view_CTA")));
    driver.wait(2);
    driver.settle();
    qInfo().noquote() << "ROOMS DE" << screenTexts();
    changeCurrency("USD");
    setLanguage("en");
    qInfo().noquote() << "ROOMS USD EN" << screenTexts();
    screenshot("rooms en");
    // Each Escape uncovers a screen that was hidden during the last changes: the property, then
    // the results, then the start screen. All should now show dollars, kilometres and English.
    driver.press(Qt::Key_Escape);
    driver.settle();
    qInfo().noquote() << "BACK PROPERTY" << screenTexts();
    driver.press(Qt::Key_Escape);
    driver.settle();
    qInfo().noquote() << "BACK RESULTS" << screenTexts();
    driver.press(Qt::Key_Escape);
    driver.settle();
    qInfo().noquote() << "BACK START" << screenTexts();
}
