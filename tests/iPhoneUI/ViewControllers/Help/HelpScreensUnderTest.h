#pragma once

#include "UI/ScreensUnderTest.h"

#include <QUrl>

// For screens that open calls and mails.
class HelpScreensUnderTest : public ScreensUnderTest
{
protected:
    struct Desktop : Application
    {
        bool canOpenURL(const QUrl &url) const override { return url.scheme() == "tel"; }
        bool openURL(const QUrl &url) override { return (opened = url).isValid(); }
        QUrl opened;
    };

    // A window belongs to the application that is running when it opens.
    HelpScreensUnderTest()
    {
        const QSizeF screen = driver.window()->bounds().size();
        driver.closeWindow();
        desktop.emplace();
        driver.openWindow(screen);
    }
    ~HelpScreensUnderTest() override { driver.closeWindow(); }

    std::optional<Desktop> desktop;
};
