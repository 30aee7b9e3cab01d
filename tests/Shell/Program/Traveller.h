/*
 * Runs the application in the test's own process and works it through taps, swipes and waits.
 * Construction launches and activates it; a caller can then sign in, search, and visit the hotels
 * found. The steps wait for their effect, and visit() leaves the page it opened, so that visits
 * can follow one another. Screens are reached through shared singletons, some of which the
 * destructor resets.
 */
#pragma once

#include "Core/Account/RZUserProfileService.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Gallery/Cells/RZGPlaceholderView.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/UIScreen.h"
#include "Shell/RZApplication.h"
#include "Shell/ResvanaApplication.h"
#include "Support/Driver.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/PendingImages.h"

// Uses the whole application, on a phone or a tablet. Quits it when destroyed.
class Traveller
{
public:
    explicit Traveller(bool hasTablet) : driver_(hasTablet ? QSizeF(768, 1024) : QSizeF(375, 667))
    {
        // Set before the launch, so that the start screen is already built for the right device.
        Device::setTablet(hasTablet);
        resvana_->didFinishLaunching();
        application_.setState(UIApplicationState::Active);
        driver_.settle();
    }
    ~Traveller()
    {
        // Background comes before the termination notice, as in a real quit. The singletons are
        // reset while the members still exist, since those are destroyed only after this body.
        application_.setState(UIApplicationState::Background);
        NotificationCenter::post(UIApplicationWillTerminateNotification, &application_);
        Singletons::reset(Singletons::Lifetime::Activity);
    }

    Driver &driver() { return driver_; }

    void signIn(const QString &email, const QString &password)
    {
        bool isDone = false;
        // The error is ignored, so a refused login ends the wait as well.
        RZUserProfileService::instance().loginWithEmail(email, password, [&](const Error &) { isDone = true; });
        driver_.waitUntil([&] { return isDone; });
    }

    // Loads the account's data, screen by screen.
    void openAllMenuEntries()
    {
        for (const TopLevelScreen &entry : resvana_->features().menuEntries()) {
            if (RZUI::shared().openScreen(entry.identifier))
                driver_.wait(2);
        }
        RZUI::shared().openHomePage();
        driver_.settle();
    }

    Hotels searchLisbon()
    {
        KnownCities &cities = KnownCities::instance();
        cities.load();
        driver_.waitUntil([&] { return cities.isLoaded(); });
        // Needs the loaded list of cities: at(0) requires a match.
        RZUI::shared().openSearchResults(cities.beginningWith("Lisbon", 1).at(0));
        const HotelResults &results = HotelResults::instance();
        // A filled list alone isn't enough, as more results may still be loading.
        driver_.waitUntil([&] { return !results.allRelevant().empty() && !results.isLoading(); });
        driver_.settle();
        return results.allRelevant();
    }

    void openPage(const std::shared_ptr<Hotel> &hotel)
    {
        RZUIOpener::openFromVisibleScreen(HotelRoute{hotel, "benchmark"});
        // The page fills in the same shared hotel, so its fields tell when the details have
        // arrived. A hotel that already has both passes at once.
        driver_.waitUntil([&] { return !hotel->info.isEmpty() && !hotel->policyGroups.empty(); });
        look();
    }

    // Opens the page and some of its photos, and returns.
    void visit(const std::shared_ptr<Hotel> &hotel)
    {
        openPage(hotel);
        if (driver_.sees("Photo 1 of"))
            Device::isTablet() ? browsePhotoViewer() : browseGallery();
        Device::isTablet() ? driver_.tap(button("Back")) : driver_.swipeBack();
        driver_.settle();
    }

private:
    void browseGallery()
    {
        driver_.tap("Photo 1 of");
        // The page's own button disappears once the gallery covers it.
        driver_.waitUntil([this] { return !driver_.sees(button(translatedStringForTag("hotel_view_CTA"))); });
        look();
        driver_.tap("Photo 1 of");
        look();
        driver_.tap(button("Next"));
        look();
        driver_.tap(button("Close"));
        driver_.swipeBack();
    }

    void browsePhotoViewer()
    {
        driver_.tap("Photo 1 of");
        look();
        driver_.drag({700, 400}, {100, 400});
        look();
        driver_.press(Qt::Key_Escape);
        driver_.settle();
    }

    // Paints the screen once its pictures are there.
    void look()
    {
        UIView &window = *resvana_->window();
        // Settling first lets new views ask for their pictures, which can then be waited for.
        driver_.settle();
        driver_.waitUntil(
            [&] { return !hasPendingImages(window) && !subviewOfClass<RZGPlaceholderView>(window, true); });
        (void)UIScreen::main().picture();
    }

    // Declared first and so destroyed last, after the driver and resvana_.
    RZApplication application_;
    Driver driver_;
    const std::shared_ptr<ResvanaApplication> resvana_ = std::make_shared<ResvanaApplication>();
};
