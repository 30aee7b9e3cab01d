/*
 * Checks that the help centre offers the actions that fit the stored reservations, the server's
 * answers and the current day. Reservations are made on the test server with reserve(), and the
 * screen follows them while it is open. Routes to other screens are replaced by handlers that only
 * note a name, which openedBy() returns after a tap. Several tests drop the server's answers or
 * move the calendar, then wait until the offered actions change.
 */
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Managing/StoredReservation.h"
#include "Core/Support/ApplicationServices.h"
#include "UI/CutOffTexts.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Help/Centre/RZHelpCenterViewController.h"
#include "iPhoneUI/ViewControllers/Help/HelpScreensUnderTest.h"

namespace {

// Bases are constructed in this order and destroyed in reverse, so the reservation's set-up is
// there before the window opens and until after it closes.
class HelpCentreTests : public StoredReservation, public HelpScreensUnderTest
{
protected:
    HelpCentreTests()
    {
        record<ManageReservationRoute>("manage");
        record<ChangeReservationDatesRoute>("dates");
        record<CancelReservationRoute>("cancel");
        record<MyResvanasRoute>("all");
        record<ImportResvanaRoute>("import");
        record<SignInRoute>("sign in");
    }

    template <class Route>
    void record(const char *name)
    {
        // The handler keeps only the pointer to the name, so callers must pass a string that
        // outlives it, such as a literal.
        routes.push_back(provideRoute<Route>([this, name](UIViewController &, const Route &) {
            opened = name;
            return true;
        }));
    }
    QString openedBy(const char *item)
    {
        // Cleared first, so that an item that opens nothing gives an empty string and not the
        // result of the tap before.
        opened.clear();
        driver.tap(item);
        return opened;
    }
    void openHelpCentre()
    {
        driver.open(std::make_shared<ResvanaNavigationController>(std::make_shared<RZHelpCenterViewController>()));
        driver.settle();
    }

    QString opened;
    // Declared after opened and so destroyed before it, which keeps handlers from outliving the
    // string they write to.
    std::vector<Subscription> routes;
};

} // namespace

TEST_F(HelpCentreTests, FollowsTheReservations)
{
    openHelpCentre();
    Driver::saveScreenshot("help-centre-empty");
    EXPECT_EQ(openedBy("Import reservation"), "import");
    EXPECT_EQ(openedBy("Sign in"), "sign in");

    // The screen stays open here and below: it must replace its items by itself when a reservation
    // comes or goes.
    reserve();
    driver.waitFor("Manage reservation");
    driver.settle();
    EXPECT_FALSE(driver.sees("Import reservation"));
    EXPECT_FALSE(driver.sees("Sign in"));

    AggregateResvanaCloud::instance()->removeResvana(*stored());
    driver.waitFor("Import reservation");
    driver.settle();
    EXPECT_FALSE(driver.sees("Manage reservation"));
    EXPECT_TRUE(driver.sees("Sign in"));
}

TEST_F(HelpCentreTests, OffersWhatTheServerAllows)
{
    reserve({{"checkin", Calendar::today().addDays(30)}});
    openHelpCentre();
    driver.waitFor("Manage reservation");
    driver.settle();
    Driver::saveScreenshot("help-centre");
    EXPECT_EQ(openedBy("Manage reservation"), "manage");
    EXPECT_EQ(openedBy("Change dates"), "dates");
    EXPECT_EQ(openedBy("Cancellation"), "cancel");
    EXPECT_EQ(openedBy("See all reservations"), "all");
    driver.tap("Call the property");
    driver.settle();
    Driver::saveScreenshot("help-centre-call");
    driver.tap(button("Call"));
    EXPECT_EQ(desktop->opened.scheme(), "tel");

    // Cancels on the server only. The app learns of it through the refresh that follows.
    control("cancelReservation", {{"bn", number}});
    AggregateResvanaCloud::instance()->refreshResvana(*stored());
    driver.waitUntil([&] { return !driver.sees("Cancellation"); });
    driver.settle();
    EXPECT_FALSE(driver.sees("Manage reservation"));
    EXPECT_FALSE(driver.sees("Change dates"));
}

TEST_F(HelpCentreTests, OpenScreenFollowsTheDay)
{
    const QDateTime start = Calendar::now();
    // With day 0 as today, the stay runs from day 7 to day 9. Day 8 is thus during the stay, and
    // day 10 is after it.
    reserve({{"checkin", Calendar::today().addDays(7)}, {"nights", 2}});
    openHelpCentre();
    driver.waitFor("Cancellation");
    injectFault({{"fault", "drop"}, {"calls", "mobile.getHotelReservationChangeInfo"}});
    Calendar::setNow(start.addDays(8));
    // The new day first withdraws Cancellation, as the former answer no longer holds. The request
    // for a new one is dropped, after which the item returns for lack of an answer.
    driver.waitUntil([&] { return !driver.sees("Cancellation"); });
    driver.waitFor("Cancellation");
    servers().faults().clear();
    // News of the connection makes the screen ask again. The server now answers, and during the
    // stay it allows managing but not cancelling.
    NotificationCenter::post(kConnectionStatusNotification);
    driver.waitUntil([&] { return driver.sees("Manage reservation") && !driver.sees("Cancellation"); });
    Calendar::setNow(start.addDays(10));
    driver.waitFor("Call the property");
    EXPECT_FALSE(driver.sees("Manage reservation"));
}

TEST_F(HelpCentreTests, AsksAgainAfterFailedRequest)
{
    injectFault({{"fault", "drop"}, {"calls", "mobile.getHotelReservationChangeInfo"}});
    reserve({{"checkin", Calendar::today().addDays(30)}});
    openHelpCentre();
    driver.waitFor("Manage reservation");
    // Managing is offered without the server's answer, but changing dates is not.
    EXPECT_FALSE(driver.sees("Change dates"));
    servers().faults().clear();
    driver.tap("Still need help?");
    driver.settle();
    // Coming back to the help centre is what triggers the new request, now that the fault is gone.
    driver.swipeBack();
    driver.waitFor("Change dates");
}

TEST_F(HelpCentreTests, MailsAboutTheLatestReservation)
{
    reserve();
    // Copied because the next reserve() puts its own number into the same variable.
    const QString latest = number;
    // Added second but created a week earlier, so the latest reservation is judged by its creation
    // and not by the order of arrival.
    reserve({{"created", Calendar::now().addDays(-7).toSecsSinceEpoch()}});
    openHelpCentre();
    driver.waitFor("Manage reservation");
    driver.settle();
    driver.tap("Still need help?");
    driver.settle();
    Driver::saveScreenshot("more-help");
    driver.tap("Send an email");
    EXPECT_TRUE(desktop->opened.path().startsWith(latest + '@'));
    driver.tap("Is there something we could do better? Tell us");
    EXPECT_FALSE(desktop->opened.toString().contains(latest));
}

TEST_F(HelpCentreTests, FitsLongAndRightToLeftTexts)
{
    reserve({{"checkin", Calendar::today().addDays(30)}});
    for (const char *language : {"ar", "de", "fr"}) {
        speak(language);
        openHelpCentre();
        // Looks up the text by its tag at each pass, since the visible words change with the
        // language.
        driver.waitFor(translatedStringForTag("ios_pb_option_manage_resvana"));
        driver.settle();
        Driver::saveScreenshot(QString("help-centre-") + language);
        EXPECT_EQ(cutOffTexts(*driver.window()), QStringList()) << language;
        driver.tap(translatedStringForTag("lu_help_centre_still_need_help"));
        driver.settle();
        Driver::saveScreenshot(QString("more-help-") + language);
        EXPECT_EQ(cutOffTexts(*driver.window()), QStringList()) << language;
    }
}
