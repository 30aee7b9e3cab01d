#include "Core/Localization/RZSettings.h"
#include "Shell/RZApplication.h"
#include "Shell/RZPhoneUI.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

namespace {

class PhoneTests : public testing::Test
{
protected:
    PhoneTests() { driver.open(ui.rootViewController()); }
    ~PhoneTests() override { RZSettings::shared()->setLanguageCode(LanguageCode("en")); }

    void speak(const char *language)
    {
        RZSettings::shared()->setLanguageCode(LanguageCode(language));
        ui.languageChange();
        driver.settle();
    }

    RZApplication application;
    Driver driver;
    RZPhoneUI ui;
};

} // namespace

TEST_F(PhoneTests, TheMenuLeadsToTheStart)
{
    driver.savePicture("Start");
    driver.tap(button("Menu"));
    driver.savePicture("Menu");
    EXPECT_FALSE(driver.sees(heading("Find a place to stay")));
    driver.tap(button("Home"));
    EXPECT_TRUE(driver.sees(heading("Find a place to stay")));
    EXPECT_FALSE(driver.sees(button("Home")));
}

TEST_F(PhoneTests, AnotherLanguageIsSpokenAtOnceAndReadInItsDirection)
{
    speak("ar");
    EXPECT_GT(driver.find(button("القائمة")).frame().left(), 300);
    driver.savePicture("Start, Arabic");
    driver.tap(button("القائمة"));
    driver.savePicture("Menu, Arabic");
    driver.tap(button("الرئيسية"));
    speak("de");
    EXPECT_LT(driver.find(button("Menü")).frame().left(), 50);
}
