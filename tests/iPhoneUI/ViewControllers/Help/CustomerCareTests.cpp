/*
 * Checks the customer care screens: the mails and calls they start, the phone numbers offered for
 * the operator's country, the order of the full list, and the room for long texts. The fixture
 * plugs in a double of the application services, whose operator country a test can set before it
 * opens a screen. Mails and calls end in the desktop object of the base class, where the tests
 * read the last address.
 */
#include "Core/DataModel/Locations/LocalizedCodeNames.h"
#include "Core/Support/ApplicationDouble.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "UI/CutOffTexts.h"
#include "iPhoneUI/ViewControllers/Help/CustomerCare/CustomerCarePhoneViewController.h"
#include "iPhoneUI/ViewControllers/Help/CustomerCare/CustomerCareViewController.h"
#include "iPhoneUI/ViewControllers/Help/HelpScreensUnderTest.h"

namespace {

class CustomerCareTests : public HelpScreensUnderTest
{
protected:
    CustomerCareTests()
    {
        // Members are initialized before this body runs, so services already exists. Tests keep
        // changing the same object that is plugged in here.
        ApplicationServices::plugIn(services);
        LetterCodeNames::plugIn(std::make_shared<LocalizedCodeNames>());
    }

    template <class Screen>
    void openScreen()
    {
        // Each call builds a new screen in a new stack, so settings changed since the last call
        // take effect.
        stack = std::make_shared<UINavigationController>(std::make_shared<Screen>());
        driver.open(stack);
        driver.settle();
    }

    const std::shared_ptr<ApplicationDouble> services = std::make_shared<ApplicationDouble>();
    std::shared_ptr<UINavigationController> stack;
};

} // namespace

TEST_F(CustomerCareTests, OpensMailsAndNumbers)
{
    openScreen<CustomerCareViewController>();
    Driver::saveScreenshot("customer-care");
    driver.tap("Send an email");
    // The desktop records any address passed to openURL(), although its canOpenURL() accepts only
    // tel.
    EXPECT_EQ(desktop->opened, QUrl("mailto:care@resvana.example"));
    driver.tap("Is there something we could do better? Tell us");
    EXPECT_TRUE(desktop->opened.query().contains("App Version"));
    driver.tap("Call us");
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Call us")));
}

TEST_F(CustomerCareTests, OffersNumbersOfOperatorCountry)
{
    openScreen<CustomerCarePhoneViewController>();
    // No operator country has been set yet, so there is no local number to offer.
    EXPECT_TRUE(driver.sees("International number"));
    EXPECT_FALSE(driver.sees("Local number"));

    const ExperimentVariant reminder("cs_help_center_v2_iphone", 1);
    services->operatorCountry = CountryCode("fr");
    openScreen<CustomerCarePhoneViewController>();
    Driver::saveScreenshot("customer-care-phone");
    EXPECT_TRUE(driver.sees("Have your reservation number and PIN ready when you call."));
    EXPECT_EQ(driver.findAll("Local number").size(), 2);
    EXPECT_TRUE(driver.sees("01 99 00 10 00 (Français)"));
    driver.tap("01 99 00 10 01 (English)");
    // The spaces and the language are for reading only: 01 99 00 10 01 (English) is dialled as
    // 0199001001.
    EXPECT_EQ(desktop->opened, QUrl("tel:0199001001"));
}

TEST_F(CustomerCareTests, ListsNumbersByCountryName)
{
    openScreen<CustomerCarePhoneViewController>();
    driver.tap("All local numbers");
    driver.settle();
    Driver::saveScreenshot("customer-care-all-numbers");
    // Compares the upper edges of the first match for each name, so a smaller value means higher
    // in the list.
    const auto isBefore = [this](const char *first, const char *second) {
        return driver.findAll(first).at(0).frame().top() < driver.findAll(second).at(0).frame().top();
    };
    EXPECT_TRUE(isBefore("France", "Germany"));
    speak("de");
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Alle lokalen Nummern")));
    // The open list is sorted again by the translated names: France precedes Germany, but
    // Deutschland precedes Frankreich.
    EXPECT_TRUE(isBefore("Deutschland", "Frankreich"));
    EXPECT_TRUE(driver.sees("08-465 004 10 - English"));
}

TEST_F(CustomerCareTests, FitsLongAndRightToLeftTexts)
{
    services->operatorCountry = CountryCode("us");
    for (const char *language : {"ar", "de", "fr", "ja"}) {
        speak(language);
        openScreen<CustomerCareViewController>();
        // Comparing with an empty list makes a failure print the texts that were cut off.
        EXPECT_EQ(cutOffTexts(*driver.window()), QStringList()) << language;
        Driver::saveScreenshot(QString("customer-care-") + language);
        openScreen<CustomerCarePhoneViewController>();
        EXPECT_EQ(cutOffTexts(*driver.window()), QStringList()) << language;
        Driver::saveScreenshot(QString("customer-care-phone-") + language);
    }
}
