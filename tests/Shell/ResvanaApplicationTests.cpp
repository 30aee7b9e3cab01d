/*
 * Tests the application object from launch to language change, against the test servers and with a
 * simulated clock and network. The fixture launches and activates the application before each
 * test. Tests then change the surroundings, let the driver settle or wait, and look at the state
 * and the visible screen. Absences are simulated by moving the clock while the application is in
 * the background.
 */
#include "Shell/ResvanaApplication.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Networking/RoamingProtection.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "Platform/Views/UIViewController.h"
#include "Shell/RZApplication.h"
#include "Support/Driver.h"
#include "UI/Navigation/ConfirmationScreen.h"
#include "UI/Navigation/RZUI.h"

namespace {

class ResvanaApplicationTests : public ServersUnderTest
{
protected:
    ResvanaApplicationTests()
    {
        // Starting at noon keeps the later jumps within one day: even 60 + 3601 + 3601 seconds end
        // at 14:01:02.
        Calendar::setNow(QDateTime(Calendar::today(), QTime(12, 0), Calendar::zone()).toUTC());
        resvana->didFinishLaunching();
        application.setState(UIApplicationState::Active);
        driver.settle();
    }

    // The clock moves between the two states, so that the time counts as spent in the background.
    void enterForegroundAfter(int seconds)
    {
        application.setState(UIApplicationState::Background);
        Calendar::setNow(Calendar::now().addSecs(seconds));
        application.setState(UIApplicationState::Active);
        driver.settle();
    }

    RZApplication application;
    Driver driver;
    std::shared_ptr<ResvanaApplication> resvana = std::make_shared<ResvanaApplication>();
};

} // namespace

TEST_F(ResvanaApplicationTests, ReadsCountryFromStartUpResponse)
{
    // Code 232 makes the operator Austrian, while the response places the device in the
    // Netherlands. The two differ, hence the question about roaming at the end.
    NetworkMonitor::simulate(NetworkState{.carrierName = "A1", .mobileCountryCode = "232", .mobileNetworkCode = "01"});
    enterForegroundAfter(60);
    driver.waitUntil([&] { return resvana->ipCountryCode() == CountryCode("nl"); });
    EXPECT_EQ(resvana->operatorCountryCode(), CountryCode("at"));
    EXPECT_TRUE(resvana->modestMode());
    driver.waitUntil([] { return CurrencyManager::instance()->currency() == CurrencyCode("EUR"); });
    driver.waitFor(button("Yes")).tap(); // to saving data while roaming
}

TEST_F(ResvanaApplicationTests, NotifiesOncePerConnectivityChange)
{
    // Holds what online() returned at the moment of each notification, so both the number and the
    // values are checked.
    std::vector<bool> told;
    const Subscription changes = NotificationCenter::observe(
        kConnectionStatusNotification, resvana.get(), [&](const Notification &) { told.push_back(resvana->online()); });
    using enum NetworkType;
    // Four changes give two notifications: 3G keeps the application online, None takes it offline,
    // WiFi brings it back, and 4G changes only the type.
    for (const auto &[kind, type] : {std::pair(NetworkKind::Cellular3G, Cellular),
                                     {NetworkKind::None, None},
                                     {NetworkKind::WiFi, WiFi},
                                     {NetworkKind::Cellular4G, Cellular}}) {
        NetworkMonitor::simulate(NetworkState{.kind = kind});
        // Waiting for each type keeps successive states from merging into one.
        driver.waitUntil([&] { return resvana->networkType() == type; });
    }
    EXPECT_EQ(told, (std::vector{false, true}));
}

TEST_F(ResvanaApplicationTests, UserCanCancelLoadingSheet)
{
    int cancelled = 0;
    // The callback must run once per tap on Cancel, and that tap also ends the loading without a
    // call of hide().
    LoadingToken loading = resvana->showLoading("Looking around", [&] { ++cancelled; });
    loading.setMessage("Looking further");
    driver.wait(0.5);
    EXPECT_TRUE(driver.sees("Looking further"));
    driver.tap(button("Cancel"));
    EXPECT_EQ(cancelled, 1);
    EXPECT_FALSE(resvana->isLoading());
    EXPECT_FALSE(driver.sees("Looking further"));

    // Reuses the variable for a second sheet, which has no Cancel button and stays until hide().
    loading = resvana->showLoadingWithoutCancel("Reserving");
    driver.wait(0.5);
    EXPECT_TRUE(driver.sees("Reserving"));
    EXPECT_FALSE(driver.sees(button("Cancel")));
    loading.hide();
    EXPECT_FALSE(resvana->isLoading());
    EXPECT_FALSE(driver.sees("Reserving"));
}

TEST_F(ResvanaApplicationTests, LoadingTokenHidesOnlyItsOwnSheet)
{
    // Both tokens are alive at once. Changing and hiding the older one must leave the sheet of the
    // newer one in place.
    LoadingToken search = resvana->showLoading("Searching");
    {
        const LoadingToken reservation = resvana->showLoadingWithoutCancel("Reserving");
        search.setMessage("Still searching");
        search.hide();
        driver.wait(0.5);
        EXPECT_TRUE(driver.sees("Reserving"));
    }
    // The reservation's token went out of scope without hide(); its destruction ended the loading.
    EXPECT_FALSE(resvana->isLoading());
}

TEST_F(ResvanaApplicationTests, NewSessionReturnsToStartScreen)
{
    const auto page = std::make_shared<UIViewController>();
    RZUI::shared().present(page);
    driver.settle();
    const auto stay = Resvana::currentResvana();
    // A minute away keeps both the page and the current Resvana object. One second more than an
    // hour replaces the object and removes the page.
    enterForegroundAfter(60);
    EXPECT_TRUE(page->isVisible());
    EXPECT_EQ(Resvana::currentResvana(), stay);
    enterForegroundAfter(3601);
    EXPECT_FALSE(page->isVisible());
    EXPECT_NE(Resvana::currentResvana(), stay);

    RZUI::shared().present(page);
    driver.settle();
    // Goes from Background to Inactive and back to Background without becoming active. The absence
    // that follows must still start a new session.
    application.setState(UIApplicationState::Background);
    application.setState(UIApplicationState::Inactive); // shown behind other windows
    enterForegroundAfter(3601);
    EXPECT_FALSE(page->isVisible());
}

TEST_F(ResvanaApplicationTests, VisibleConfirmationPreventsNewSession)
{
    // Being a ConfirmationScreen as well as a view controller is what holds off the new session;
    // the plain page in the test above is removed after the same 3601 seconds.
    struct Confirmation : UIViewController, ConfirmationScreen
    {
        Confirmation() : ConfirmationScreen("1") {}
    };
    int newSessions = 0;
    resvana->features().on(AppEvent::NewSession, [&] { ++newSessions; });
    const auto confirmation = std::make_shared<Confirmation>();
    RZUI::shared().present(confirmation);
    driver.settle();
    enterForegroundAfter(3601);
    EXPECT_TRUE(confirmation->isVisible());
    EXPECT_EQ(newSessions, 0);
}

TEST_F(ResvanaApplicationTests, SwitchesToEveryShippedLanguageAtRuntime)
{
    const struct
    {
        const char *language, *home;
        bool readsFromRight;
    } languages[] = {
        {"de", "Start", false},   {"fr", "Accueil", false}, {"es", "Inicio", false},
        {"ar", "الرئيسية", true}, {"he", "דף הבית", true},  {"ja", "ホーム", false},
        {"zh", "首页", false},    {"zh-tw", "首頁", false}, {"en", "Home", false},
    };
    // Each round ends by tapping the home entry under its translated name, which proves the
    // translation and returns to the start screen for the next language.
    for (const auto &[language, home, readsFromRight] : languages) {
        RZSettings::shared()->setLanguageCode(LanguageCode(language));
        driver.settle();
        EXPECT_EQ(application.isRightToLeft(), readsFromRight);
        driver.saveScreenshot(QStringLiteral("Start, ") + language);
        const QRectF menu = driver.find(QAccessible::PushButton).frame();
        // The menu button moves to the right edge in languages read from the right, so its left
        // side lies beyond 300 only for Arabic and Hebrew.
        EXPECT_EQ(menu.left() > 300, readsFromRight) << language;
        driver.tap(menu.center());
        driver.settle();
        driver.tap(button(home));
    }
}

TEST_F(ResvanaApplicationTests, RunsLifecycleHooksInOrder)
{
    using enum AppEvent;
    // Also the list of events listened to, so a repeated event fails the test, but one that isn't
    // listed goes unheard.
    const std::vector expected = {WillResignActive, DidEnterBackground, WillEnterForeground, NewSession,
                                  LanguageChanged};
    std::vector<AppEvent> events;
    for (const AppEvent event : expected)
        resvana->features().on(event, [&events, event] { events.push_back(event); });
    // The absence of more than an hour causes the first four events, the change of language the
    // fifth.
    enterForegroundAfter(3601);
    RZSettings::shared()->setLanguageCode(LanguageCode("de"));
    driver.settle();
    EXPECT_EQ(events, expected);
}
