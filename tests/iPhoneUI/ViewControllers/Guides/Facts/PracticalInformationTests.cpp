/*
 * Checks the currency converter, the advice and the city's clock on the page of practical
 * information. The fixture fixes the user's currency to euros, so amounts don't depend on earlier
 * settings. Tests choose connection, faults, content and time first and then call showPage(),
 * which builds a new controller from the guide on each call.
 */
#include "Core/Guides/Rates/GuideCurrencyPersistence.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/CutOffTexts.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/RZPracticalInformationViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/LandingPagesUnderTest.h"

namespace {

class PracticalInformationTests : public LandingPagesUnderTest
{
protected:
    PracticalInformationTests()
    {
        CurrencyManager::instance()->setCurrency(CurrencyCode("EUR"));
        CurrencyManager::instance()->setUseHotelCurrency(false);
    }

    std::shared_ptr<UIViewController> showPage()
    {
        const auto page = std::make_shared<RZPracticalInformationViewController>(guide);
        show(page);
        return page;
    }
    // In the city's currency, pounds.
    void convert(const char *euros)
    {
        // Done ends the editing, after which the field shows the amount with its currency sign if
        // rates are known.
        driver.find(field("EUR")).type(euros);
        driver.tap(button("Done"));
        driver.settle();
    }
};

} // namespace

TEST_F(PracticalInformationTests, ConvertsWithRatesThatArriveLater)
{
    application->isOnline = true;
    showPage();
    driver.waitFor("Updated just now");
    convert("100");
    EXPECT_EQ(driver.find(field("EUR")).value(), "€100");
    EXPECT_TRUE(driver.find(field("GBP")).value().startsWith("£"));

    // Changing the other currency must leave the euro amount alone and convert it anew.
    driver.tap(button("GBP"));
    driver.settle();
    driver.tap("CAD");
    driver.settle();
    EXPECT_EQ(driver.find(field("EUR")).value(), "€100");
    EXPECT_TRUE(driver.find(field("CAD")).value().startsWith("CA$"));

    // The new amount replaces the old one instead of being added to its digits.
    convert("30");
    EXPECT_EQ(driver.find(field("EUR")).value(), "€30");
}

TEST_F(PracticalInformationTests, ShowsErrorWhenRatesFailToLoad)
{
    application->isOnline = true;
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    showPage();
    // The failure is reported in an alert. Once it is closed, the converter must still be there.
    driver.waitFor(button("OK")).tap();
    EXPECT_TRUE(driver.sees(field("EUR")));
}

TEST_F(PracticalInformationTests, SaysThatRatesAreMissing)
{
    application->isOnline = false;
    showPage();
    convert("100");
    // Without rates the amount stays as typed, with no currency sign.
    EXPECT_EQ(driver.find(field("EUR")).value(), "100");
    EXPECT_TRUE(driver.sees("Go online to load the exchange rates."));
}

TEST_F(PracticalInformationTests, ReplacesAmountWhenTypingAfterReturn)
{
    application->isOnline = false;
    showPage();
    driver.find(field("EUR")).type("3");
    driver.press(Qt::Key_Return);
    // After Return the next digit starts a new amount, and the one after it is appended. The
    // result is 30, not 330.
    driver.type("3");
    driver.type("0");
    EXPECT_EQ(driver.find(field("EUR")).value(), "30");
}

TEST_F(PracticalInformationTests, LeavesOutMissingAdvice)
{
    const QVariantMap record{{"b_city_overview", QVariantMap{{"b_co_tipping", ""}, {"b_do_and_donts_new", ""}}}};
    guide.content = std::make_shared<GuideContent>(city, record);
    showPage();
    EXPECT_FALSE(driver.sees(heading("Tipping")));
    // The title and the converter don't depend on the advice in the record, so they remain.
    EXPECT_TRUE(driver.sees(heading("Practical information")));
    EXPECT_TRUE(driver.sees(heading("Currency converter")));
    EXPECT_FALSE(driver.sees(heading("Dos and don'ts")));
}

TEST_F(PracticalInformationTests, KeepsCityTimeUpToDate)
{
    // The user is in UTC, so 12:00:50 is 14:00 in a city two hours ahead.
    const QDateTime start({2030, 5, 2}, {12, 0, 50}, QTimeZone::utc());
    Calendar::setZone(QTimeZone::utc());
    Calendar::setNow(start);
    guide.content = std::make_shared<GuideContent>(
        city, QVariantMap{{"b_city_overview", QVariantMap{{"b_co_local_tz_gmt", "+02:00"}}}});
    showPage();
    Driver::saveScreenshot("Guide facts, city time");
    EXPECT_TRUE(driver.sees("14:00\n2 hours ahead of you"));
    for (const int minute : {1, 2}) {
        // The calendar is set by hand, and the wait lets the page notice the new minute by itself:
        // 12:01:50 gives 14:01, then 12:02:50 gives 14:02.
        Calendar::setNow(start.addSecs(minute * 60));
        driver.wait(60);
        EXPECT_TRUE(driver.sees(QString("14:0%1\n2 hours ahead of you").arg(minute)));
    }
    // The hotel's own time zone takes precedence over the city's offset. Helsinki is three hours
    // ahead of UTC in May, so 12:02 becomes 15:02.
    guide.resvana->hotelTimeZone = QTimeZone("Europe/Helsinki");
    showPage();
    EXPECT_TRUE(driver.sees("15:02\n3 hours ahead of you"));
}

TEST_F(PracticalInformationTests, FitsEachLanguage)
{
    for (const char *language : {"en", "de", "es", "fr", "ar"}) {
        speak(language);
        // Comparing with an empty list makes a failure print the texts that were cut off.
        EXPECT_EQ(cutOffTexts(*showPage()->view()), QStringList()) << language;
    }
}
