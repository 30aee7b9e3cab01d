/*
 * Opens the application from outside, by a link or the type of a quick action, and checks which
 * screen, message or stored reservation results. Links are built from data of the test servers,
 * which also supply the expected values. After a launch, the open helper passes the link on and
 * settles; tests then wait for whatever still depends on an answer. Several tests change the
 * session, the clock or the server's behaviour between the link and the check, so the order of
 * their steps is what they test.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/DeepLinkingAffiliate.h"
#include "Core/Tracking/LaunchReason.h"
#include "Journeys/Stays/TripsJourney.h"

namespace {

// Links and quick actions that open the application from outside.
class LinksTests : public TripsJourney
{
protected:
    // Today is fixed before a test launches, so linked dates don't follow the real clock. A stay
    // 21 days ahead begins on 20 January 2027, across the turn of the year.
    LinksTests() { setToday({2026, 12, 30}); }

    static const WorldProperty &property() { return mostPopularPropertyIn("Salzburg"); }
    // Without a query the link just ends in a question mark. Both values go into one call of arg,
    // which fills the places in a single pass, so a percent sign in the query isn't taken for a
    // place.
    static QString propertyLink(const QString &query = {})
    {
        return QString("resvana://hotel/%1?%2").arg(QString::number(property().id), query);
    }
    static QString signInLink()
    {
        // Each call has another password issued. Tests keep the link to use the same password
        // again and call this again when they need a fresh one.
        const QVariantMap password = control("issueOneTimePassword", {{"email", "plain@example.com"}});
        return QString("resvana://login?otp_id=%1&otp_token=%2")
            .arg(password["otp_id"].toString(), password["otp_token"].toString());
    }

    void open(const QString &link)
    {
        driver.wait(0.2); // the launch has to end first
        resvana->open(link);
        driver.settle();
    }
};

} // namespace

TEST_F(LinksTests, LaunchesWithLinkedProperty)
{
    opensStayInProgress = true;
    // The link is given to the launch itself here, so the application starts with it instead of
    // receiving it while running.
    launch(propertyLink("numberOfGuests=3&aid=304&" + linkedDates(21, 3)));
    driver.waitFor(heading(property().name()));
    const Resvana &stay = *Resvana::currentResvana();
    EXPECT_EQ(stay.checkin(), Calendar::today().addDays(21));
    EXPECT_EQ(stay.numberOfNights(), 3);
    EXPECT_EQ(stay.searchOptions()->guestInfo(), RZGuestInfo(3));
    EXPECT_EQ(DeepLinkingAffiliate::instance().affiliateId, "304");
    EXPECT_EQ(launchReason(), LaunchReason::Link);
    // Coming back without a link counts as a launch by the user, but the linked property has to be
    // still on screen.
    reopen();
    EXPECT_EQ(launchReason(), LaunchReason::User);
    EXPECT_TRUE(driver.sees(heading(property().name())));
}

TEST_F(LinksTests, LinkedPropertyStaysInNewSession)
{
    launch();
    for (const auto state : {UIApplicationState::Inactive, UIApplicationState::Background}) {
        application->setState(state);
        // An hour and one second pass before the link arrives, so the application becomes active
        // after that gap with the linked screen already open.
        Calendar::setNow(Calendar::now().addSecs(3601));
        open(propertyLink());
        driver.waitFor(heading(property().name()));
        application->setState(UIApplicationState::Active);
        driver.settle();
        EXPECT_TRUE(driver.sees(heading(property().name())));
    }
}

TEST_F(LinksTests, OpensReviewsOfLinkedProperty)
{
    launch();
    // The address of a web page, as properties are shared.
    const QUrl page(servers().description()["webUrl"].toString());
    // The path begins with a slash, so it replaces the path of the web address and keeps its host.
    // The query separates its parts with a semicolon, and aid must still be read as 304 alone.
    open(page.resolved(QUrl(QString("/hotel/at/%1.html?aid=304;component=review").arg(property().id))).toString());
    driver.waitFor(heading("Reviews"));
    EXPECT_EQ(DeepLinkingAffiliate::instance().affiliateId, "304");
    screenshot("linked reviews");
}

TEST_F(LinksTests, OpensLinkedDestination)
{
    launch();
    // The call fills the lowest numbered place, so the id goes into %1 and %2 is left for the name
    // of the screen below.
    const QString link = QString("resvana://%2?dest_id=%1&dest_type=city").arg(property().city->place().id);
    open(link.arg("landingpage"));
    driver.waitFor(heading("Salzburg"));
    screenshot("linked landing page");
    open(link.arg("searchresults"));
    driver.waitUntil([] { return HotelResults::instance().totalHotelsCount() > 0; });
    EXPECT_EQ(Resvana::currentResvana()->destination()->string(), "Salzburg");
}

TEST_F(LinksTests, ExplainsInvalidLink)
{
    launch();
    // An unknown name in the application's own scheme, a foreign web page, text without a scheme
    // and a search for an id that leads to no destination must all end in the same message.
    for (const char *link : {"resvana://unknown", "https://elsewhere.test/", "nonsense",
                             "resvana://searchresults?dest_id=123&dest_type=city"}) {
        open(link);
        driver.waitFor("This link doesn't work");
        screenshot("invalid link");
        // The message has to be closed, or the next round would find this one instead of its own.
        driver.tap(button("OK"));
    }
}

TEST_F(LinksTests, AsksBeforeSigningIn)
{
    launch();
    const QString link = signInLink();
    open(link);
    screenshot("sign-in link");
    driver.tap(button("No"));
    EXPECT_FALSE(account().isAuthenticated());

    // Saying no must not use up the password, so the same link still signs in.
    open(link);
    driver.tap(button("Yes"));
    dismissAlert("You're signed in as plain@example.com.");
    // With a user signed in, even a fresh link gets an explanation instead of the question.
    open(signInLink());
    EXPECT_TRUE(driver.sees("You're already signed in as plain@example.com."));
    driver.tap(button("OK"));

    account().logout();
    // The password was spent by the first sign-in, so the question still appears but accepting it
    // fails.
    open(link);
    driver.tap(button("Yes"));
    dismissAlert(translatedStringForTag("link_sign_in_failed_message"));
    EXPECT_FALSE(account().isAuthenticated());
}

TEST_F(LinksTests, SignsInOnceWithRepeatedLink)
{
    launch();
    const QString link = signInLink();
    open(link);
    open(link);
    // Only the first sign-in call is held back, which leaves time to open the link once more while
    // it is running.
    injectFault({{"fault", "delay"}, {"amount", 1000}, {"calls", "mobile.login"}, {"times", 1}});
    driver.tap(button("Yes"));
    open(link);
    EXPECT_TRUE(resvana->isLoading());
    EXPECT_FALSE(driver.sees(button("Yes")));
    dismissAlert("You're signed in as plain@example.com.");
    driver.settle();
    // Neither of the repeated links may leave a second question or message behind the first.
    EXPECT_FALSE(driver.sees(button("Yes")) || driver.sees(button("OK")));

    account().logout();
    // These are two different links, so both questions are asked. The second answer finds the user
    // signed in already.
    open(signInLink());
    open(signInLink());
    driver.tap(button("Yes"));
    dismissAlert("You're signed in as plain@example.com.");
    driver.settle();
    driver.tap(button("Yes"));
    dismissAlert("You're already signed in as plain@example.com.");
}

TEST_F(LinksTests, ImportsLinkedReservation)
{
    launch();
    const QString number = numberToImport(), pin = control("listReservations")[number].toMap()["pincode"].toString();
    // The wrong PIN comes first, to show that a refusal doesn't keep the right one from working
    // afterwards.
    open(QString("resvana://confirmation?bn=%1&pincode=%2").arg(number, "0000"));
    driver.waitFor(translatedStringForTag("invalid_booknumber_or_pincode"));
    open(QString("resvana://confirmation?bn=%1&pincode=%2").arg(number, pin));
    driver.waitUntil([&] { return store().storedResvanaWithIdentifier(number) != nullptr; });
    driver.waitFor(number);
    screenshot("linked confirmation");
    open(QString("resvana://manage?bn=%1&pincode=%2").arg(number, pin));
    driver.waitFor(heading("Manage reservation"));
}

TEST_F(LinksTests, ExplainsFailureOfServerInsteadOfBlamingThePin)
{
    launch();
    const QString number = numberToImport();
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getMyResvana"}});
    open(QString("resvana://confirmation?bn=%1&pincode=1234").arg(number));
    // Waiting for the button accepts whatever message appears; the next check only rules out the
    // one about the PIN.
    driver.waitFor(button("OK"));
    EXPECT_FALSE(driver.sees(translatedStringForTag("invalid_booknumber_or_pincode")));
}

TEST_F(LinksTests, LinkedReservationStaysAfterRefreshOfAccount)
{
    launch();
    signInAndLoadStays();
    // The reservation is made without naming an email, and the check further down relies on it not
    // belonging to the signed-in user.
    const QVariantMap made = control("addReservation");
    const QString number = made["bn"].toString();
    open(QString("resvana://confirmation?bn=%1&pincode=%2").arg(number, made["pincode"].toString()));
    driver.waitFor(number);
    // The refresh brings the account's own reservations. The linked one isn't among them and must
    // not be dropped for that.
    store().refreshResvanas();
    driver.waitUntil([] { return !store().isRefreshingResvanas(); });
    EXPECT_TRUE(store().storedResvanaWithIdentifier(number));

    // Any web page can hold a link to another traveller's reservation.
    driver.wait(5);
    // Nothing signals that a reservation was not added to the account, so this is checked after a
    // pause.
    EXPECT_FALSE(control("listReservations", {{"email", "plain@example.com"}}).contains(number));
    account().logout();
    // Signing out removes the linked reservation as well, though it was never in the account's
    // list.
    driver.waitUntil([&] { return !store().storedResvanaWithIdentifier(number); });
}

TEST_F(LinksTests, OpensNothingOnceItsUserHasSignedOut)
{
    launch();
    signInAndLoadStays();
    const QVariantMap made = control("addReservation");
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "resvanas.getMyResvana"}, {"times", 1}});
    open(QString("resvana://confirmation?bn=%1&pincode=%2").arg(made["bn"].toString(), made["pincode"].toString()));
    // The fault is good for one call, so an empty list means that the request has reached the
    // server and its answer is being delayed. Signing out now falls between the two.
    driver.waitUntil([] { return servers().faults().list().isEmpty(); });
    account().logout();
    driver.waitUntil([this] { return !resvana->isLoading(); });
    // Leaves time for a screen that would open late, before checking that none did.
    driver.wait(2);
    EXPECT_FALSE(driver.sees(made["bn"].toString()));
    driver.waitUntil([&] { return !store().storedResvanaWithIdentifier(made["bn"].toString()); });
}

TEST_F(LinksTests, OpensReservationAboveTripThatOpenedByItself)
{
    launch();
    signInAndLoadStays("member@example.com");
    // Set after the first launch, so the trip opens by itself at the restart, and the link then
    // arrives with that screen in front.
    opensStayInProgress = true;
    restart();
    driver.waitFor("Your trip to");
    const QVariantMap made = control("addReservation");
    open(QString("resvana://confirmation?bn=%1&pincode=%2").arg(made["bn"].toString(), made["pincode"].toString()));
    driver.waitFor(made["bn"].toString());
}

TEST_F(LinksTests, LinkWaitsForLoadingSheet)
{
    launch();
    // The sheet stays until the token is hidden. The message about the link must wait for that and
    // then still appear.
    LoadingToken reserving = resvana->showLoadingWithoutCancel("Reserving");
    open("resvana://unknown");
    driver.wait(2);
    EXPECT_FALSE(driver.sees("This link doesn't work"));
    reserving.hide();
    dismissAlert("This link doesn't work");
}

TEST_F(LinksTests, OwnLinksStayInTheApplication)
{
    launch();
    // This only asks whether the scheme is accepted, so the id needn't belong to a property.
    EXPECT_TRUE(application->canOpenURL(QUrl("resvana://hotel/7")));
    EXPECT_TRUE(application->openURL(QUrl(propertyLink())));
    driver.waitFor(heading(property().name()));
}

TEST_F(LinksTests, PerformsQuickActions)
{
    launch();
    // Naming the pair in the first entry fixes the type, which lets the second be written in plain
    // braces.
    for (const auto &[type, title] : {std::pair("shortcut_resvanas", "ios_sidebar_menu_resvanas"_tag),
                                      {"shortcut_recent_searches", "ios_sidebar_menu_searched"_tag}}) {
        // The type of a quick action goes through the same entry as a link.
        open(type);
        EXPECT_TRUE(driver.sees(heading(translatedStringForTag(title)))) << type;
    }
    open("shortcut_favorites");
    driver.waitFor("Quick list");
    screenshot("favourites from quick action");
}
