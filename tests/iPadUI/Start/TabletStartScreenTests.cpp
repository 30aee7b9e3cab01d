/*
 * Opens the tablet start screen and checks what its cards lead to and whether they fit. Taps on
 * the cards end in route handlers that the tests provide, which record what they were given
 * instead of opening further screens. Stored stays and the language have to be in place before
 * show(), which builds the screen anew.
 */
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Stores/Reservations/StoredReservations.h"
#include "Core/Trips/Trips.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"
#include "UI/Navigation/Routes/TabletMenuRoutes.h"
#include "UI/ScreensUnderTest.h"
#include "iPadUI/Start/StartupViewController_iPad.h"

namespace {

// Bases are destroyed in reverse order, so the screens go before the servers they may still be
// using.
class TabletStartScreenTests : public ServersUnderTest, protected ScreensUnderTest
{
protected:
    void show(const QSizeF &size = {768, 1024})
    {
        useTablet(size);
        driver.open(std::make_shared<UINavigationController>(std::make_shared<StartupViewController_iPad>()));
        driver.settle();
    }
};

} // namespace

TEST_F(TabletStartScreenTests, OpensStaysFromCards)
{
    // A true result here means that storing failed, and the test stops. The stays reach
    // activeTrips() some time later, hence the wait before the screen is built.
    ASSERT_FALSE(storeReservations(EncryptedDictionary(ResvanaCloudsDomain, "DeviceResvanas"), 3));
    driver.waitUntil([] { return !activeTrips().empty(); });
    std::shared_ptr<RZCompletedResvana> confirmed;
    const Subscription confirmation = provideRoute<ConfirmationRoute>([&](UIViewController &, const auto &route) {
        confirmed = route.resvana;
        return true;
    });
    std::shared_ptr<UIView> source;
    const Subscription list = provideRoute<TabletReservationsRoute>([&](UIViewController &, const auto &route) {
        source = route.source;
        return true;
    });
    show({1366, 1024});
    driver.saveScreenshot("Tablet start, stays");
    driver.tap(button("View confirmation"));
    // Pointers are compared, so the route must carry the very object from activeTrips(), not an
    // equal one.
    EXPECT_EQ(confirmed, activeTrips().front());
    driver.tap(button("See all reservations"));
    // The route's view must still be in a window when the handler has returned; a view that was
    // already removed would have none.
    ASSERT_TRUE(source);
    EXPECT_TRUE(source->window());
}

TEST_F(TabletStartScreenTests, InvitesToSignInUntilClosed)
{
    int signIns = 0;
    // The incremented count is nonzero, so it counts the call and also serves as the true that the
    // other handlers return.
    const Subscription signIn = provideRoute<SignInRoute>([&](UIViewController &, const auto &) { return ++signIns; });
    show();
    driver.saveScreenshot("Tablet start");
    driver.tap(button("Sign in"));
    EXPECT_EQ(signIns, 1);
    driver.tap(button("Close"));
    driver.settle();
    EXPECT_FALSE(driver.sees(button("Sign in")));
}

// German labels are long and the landscape screen is only 768 points high, so the destinations
// heading is checked to start below the search button. In Arabic, at the same size, the sign-in
// button is expected to be absent.
TEST_F(TabletStartScreenTests, FitsSmallLandscapeScreen)
{
    speak("de");
    show({1024, 768});
    driver.saveScreenshot("Tablet start, German, landscape");
    const QRectF strip = driver.find(heading("Beliebte Reiseziele")).frame();
    EXPECT_GT(strip.top(), driver.find(button("Suchen")).frame().bottom());
    speak("ar");
    show({1024, 768});
    driver.saveScreenshot("Tablet start, Arabic, landscape");
    EXPECT_FALSE(driver.sees(button("تسجيل الدخول")));
}
