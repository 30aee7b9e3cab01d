/*
 * Lets a test fixture switch language and text size, with an application object that looks up
 * direction and language in the shared settings at each call instead of storing them.
 */
#pragma once

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/Views/UIApplication.h"

// Starts in English with the language's layout direction, and restores the settings afterwards.
class ScreensUnderTest
{
public:
    ScreensUnderTest() { speak("en"); }
    ~ScreensUnderTest()
    {
        // Both settings outlive the fixture, so a change left in place would reach the next test.
        speak("en");
        setPreferredContentSizeCategory(UIContentSizeCategory::Large);
    }

    static void speak(const char *language) { ResvanaI18N::setCurrentLanguageCode(LanguageCode(language)); }

private:
    class Application : public UIApplication
    {
    public:
        bool isRightToLeft() const override { return RZSettings::shared()->isRTL(); }
        QString language() const override { return RZSettings::shared()->languageCode().code(); }
    };
    Application application_;
};
