#pragma once

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/Views/UIApplication.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

// The fixture for tests of a screen: a phone's window and its driver, in English. The layout direction follows the
// language. Derive from ServersUnderTest as well if the screen sends requests.
class ScreensUnderTest : public virtual testing::Test
{
protected:
    ScreensUnderTest() { speak("en"); }

    static void speak(const char *language)
    {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(language));
        UIApplication::languageChanged();
    }

    void useTablet(const QSizeF &screen = {768, 1024})
    {
        Device::setTablet(true);
        driver.closeWindow();
        driver.openWindow(screen);
    }

    class Application : public UIApplication
    {
    public:
        bool isRightToLeft() const override { return RZSettings::shared()->isRTL(); }
        QString language() const override { return RZSettings::shared()->languageCode().code(); }
    };
    Application uiApplication;
    Driver driver;
};
