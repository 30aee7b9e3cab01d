#pragma once

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/Views/UIApplication.h"

// It is Tuesday, 15 December 2026, in Berlin. The application is read as its language is.
class CalendarUnderTest
{
public:
    CalendarUnderTest()
    {
        Calendar::setZone(QTimeZone("Europe/Berlin"));
        Calendar::setNow(QDateTime({2026, 12, 15}, {9, 0}, Qt::UTC));
        speak("en");
    }
    ~CalendarUnderTest()
    {
        speak("en");
        setPreferredContentSizeCategory(UIContentSizeCategory::Large);
        Calendar::setNow({});
        Calendar::setZone({});
    }

    static void speak(const char *language) { ResvanaI18N::setCurrentLanguageCode(LanguageCode(language)); }

private:
    class Application : public UIApplication
    {
    public:
        bool isRightToLeft() const override { return RZSettings::shared()->isRTL(); }
    };
    Application application_;
};
