#pragma once

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Tracking/LaunchReason.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "Platform/Views/UIScreen.h"
#include "Shell/RZApplication.h"
#include "Shell/ResvanaApplication.h"
#include "Shell/ServersAtStart.h"
#include "Support/Driver.h"
#include "UI/PendingImages.h"

// The real shell against the stand-in servers, newly installed on a phone. Set the date, variants or faults, then
// call launch().
class Journey : public ServersUnderTest
{
protected:
    void launch(const QString &link = {})
    {
        useServers(servers().description());
        resvana = std::make_shared<ResvanaApplication>();
        resvana->open(link);
        resvana->didFinishLaunching();
        keepStayInProgressClosed();
        application->setState(UIApplicationState::Active);
        driver.settle();
        waitForNetworkStatus();
    }

    // Ends the application. The data folder, the servers and the simulated device stay; everything in memory is lost,
    // including the test's own notification observers and timers.
    void quit()
    {
        application->setState(UIApplicationState::Background);
        NotificationCenter::post(UIApplicationWillTerminateNotification, application.get());
        const QSizeF screen = driver.window()->bounds().size();
        driver.closeWindow();
        Singletons::reset(Singletons::Lifetime::Activity);
        resvana.reset();
        Singletons::reset(Singletons::Lifetime::Application);
        application = std::make_unique<RZApplication>();
        driver.openWindow(screen);
    }

    void restart()
    {
        quit();
        launch();
    }

    void restartOffline()
    {
        quit();
        goOffline();
        launch();
    }

    static void goOffline() { NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::None}); }
    static void goOnline() { NetworkMonitor::simulate({}); }

    // At noon.
    static void setToday(QDate date) { Calendar::setNow(QDateTime(date, {12, 0}, Calendar::zone()).toUTC()); }

    // Before launch().
    void useTablet()
    {
        Device::setTablet(true);
        driver.closeWindow();
        driver.openWindow({768, 1024});
    }

    void resizeWindow(const QSizeF &size)
    {
        UIScreen::main().resize(size, UIScreen::main().scale());
        driver.settle();
    }

    void setLanguage(const char *language)
    {
        RZSettings::shared()->setLanguageCode(LanguageCode(language));
        driver.settle();
    }

    static const WorldProperty &mostPopularPropertyIn(const QString &city)
    {
        World &world = servers().world();
        return *world.city(*world.atlas().matching(city, 1).front()).byPopularity().front();
    }

    // The arguments of a link for a stay that begins in so many days.
    static QString linkedDates(int daysAhead, int nights)
    {
        const QDate checkin = Calendar::today().addDays(daysAhead);
        return QString("checkin=%1&checkout=%2")
            .arg(checkin.toString(Qt::ISODate), checkin.addDays(nights).toString(Qt::ISODate));
    }

    // Rows exist only while they are on screen.
    Control scrollDownTo(const ViewQuery &query)
    {
        for (int drags = 0; drags < 60 && !driver.sees(query); ++drags) {
            if (driver.input() != Driver::Input::Finger) {
                driver.scrollPage();
                continue;
            }
            driver.drag({180, 500}, {180, 300}, 1);
            driver.settle();
        }
        return driver.find(query);
    }

    // Waits for an alert with this text and closes it.
    void dismissAlert(const ViewQuery &text = button("OK"))
    {
        driver.waitFor(text);
        driver.settle();
        driver.tap(button("OK"));
    }

    void screenshot(const QString &step)
    {
        driver.settle();
        driver.waitUntil([this] { return !hasPendingImages(*resvana->window()); });
        driver.settle();
        Driver::saveScreenshot(
            QString("Journey %1%2, %3")
                .arg(ResvanaI18N::currentLanguageCode().code(), Device::isTablet() ? " tablet" : "", step));
    }

    // It arrives shortly after the first screen; some screens load more over Wi-Fi.
    void waitForNetworkStatus()
    {
        driver.waitUntil(
            [this] { return resvana->networkType() != NetworkType::None || !NetworkMonitor::state().isOnline(); });
    }

    // The start screen opens a stay in progress by itself, unless a link has opened the application.
    bool opensStayInProgress = false;
    void keepStayInProgressClosed() const
    {
        if (!opensStayInProgress)
            launchReason() = LaunchReason::Link;
    }

    std::unique_ptr<RZApplication> application = std::make_unique<RZApplication>();
    Driver driver;
    std::shared_ptr<ResvanaApplication> resvana;
};
