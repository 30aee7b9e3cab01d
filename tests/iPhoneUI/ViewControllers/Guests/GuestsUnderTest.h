/*
 * Gives tests a driver and an application whose layout direction follows the chosen language.
 * Language and text size are shared between tests, so the destructor puts both back to English and
 * Large, even after a failed test.
 */
#pragma once

#include "Core/Localization/RZSettings.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/Views/UIApplication.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

// Screens for guests, in whichever language and text size.
class GuestsUnderTest : public testing::Test
{
protected:
    ~GuestsUnderTest() override
    {
        speak("en");
        setPreferredContentSizeCategory(UIContentSizeCategory::Large);
    }

    static void speak(const QString &language) { RZSettings::shared()->setLanguageCode(LanguageCode(language)); }

    class Application : public UIApplication
    {
    public:
        bool isRightToLeft() const override { return RZSettings::shared()->isRTL(); }
    } application;
    Driver driver;
};
