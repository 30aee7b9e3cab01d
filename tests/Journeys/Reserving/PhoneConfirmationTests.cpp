/*
 * Drives the confirmation screen of a reservation on the phone through a running app and a test
 * server, checking what guests see and what the server ends up storing. The fixture launches the
 * app, and each test then opens a confirmation, changes something on the server, in the app or in
 * the day's date, and waits for the screen to follow. Experiment variants are local objects
 * created before the confirmation they affect is opened. Faults are injected only once the screen
 * is up, so that they hit the request under test rather than the opening.
 */
#include "Core/Confirmation/Details/PrintedConfirmation.h"
#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/OutdatedOffers.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Stores/Destinations/CityGuides.h"
#include "Core/Stores/Results/DisplayCurrency.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Reserving/ConfirmationJourney.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/WorkerActivity.h"
#include "Platform/URLLoading/SessionLoader.h"
#include "Platform/Views/UserScreenshots.h"
#include "UI/CutOffTexts.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "servers/Methods/PropertyResponses.h"

#include <QClipboard>
#include <QGuiApplication>

class PhoneConfirmationTests : public ConfirmationJourney
{
protected:
    PhoneConfirmationTests() { launch(); }

    // Of a home that lets members arrive earlier.
    static qint64 homeID()
    {
        // Takes the first match in order of popularity from the first city of the atlas, so the
        // result is the same for the same world. That city must have a home with this perk,
        // because the search result is dereferenced directly.
        World &world = servers().world();
        const auto properties = world.city(world.atlas().cities().front()).byPopularity();
        const auto isSuitable = [](const WorldProperty *each) {
            return each->isHome() && memberPerks(*each).contains("b_lumaro_perks_widget_early");
        };
        return (*std::ranges::find_if(properties, isSuitable))->id;
    }

    QVariantMap onServer(const QString &email = {}) const
    {
        // Reads the server's own record of the current reservation, so a test can tell what was
        // really saved from what the app merely shows.
        return control("listReservations", {{"email", email}})[number].toMap();
    }

    // A query rather than a found view: it is looked up anew at each use, so it stays usable after
    // the screen is rebuilt or opened again, and can also show that the button is gone.
    const ViewQuery cancelButton = button("Cancel the whole reservation");
};

TEST_F(PhoneConfirmationTests, ShowsHomeWithAllVariantsInEitherDirection)
{
    // A list builds its elements in place and never moves them, and it keeps all the variants
    // alive until the test ends.
    std::list<ExperimentVariant> variants;
    for (const char *tag : {"pb_inject_closest_station_in_confirmation_iphone", "rhpb_ios_add_rh_key_collection_fields",
                            "rhpb_ios_better_clarity_for_payments", "rhpb_encouraging_guests_call_owner",
                            "bb_pb_confirmation_facilities_iphone", "pb_confirmation_hotel_policies_autolayout_iphone"})
        variants.emplace_back(tag, 1);
    useTallWindow(4200);
    openConfirmation({{"rooms", 2}}, {{"hotel_id", homeID()}});
    driver.waitFor(cancelButton);
    screenshot("confirmation of a home");
    EXPECT_TRUE(driver.sees("The key is in a key safe"));
    EXPECT_TRUE(driver.sees("Not included"));
    for (const char *title : {"Facilities", "Policies"}) {
        // The frame is looked up anew for each title, since a tap may move what is below. With a
        // heading that ends at y = 300, the tap lands at y = 315, in the text and not on the
        // button. The section must be selected afterwards, whereas the later tap on the heading
        // itself has to deselect it.
        const QRectF heading = driver.find(button(title)).frame();
        driver.tap(QPointF(heading.center().x(), heading.bottom() + 15)); // the text below
        driver.settle();
        EXPECT_TRUE(driver.find(button(title)).isSelected()) << title;
    }
    // Comparing with an empty list, instead of checking for emptiness, makes a failure print the
    // texts that were cut off.
    EXPECT_EQ(cutOffTexts(*resvana->window()), QStringList());
    driver.tap(button("Policies"));
    EXPECT_FALSE(driver.find(button("Policies")).isSelected());

    driver.swipeBack();
    // Arabic runs from right to left, so the second confirmation is laid out in the other
    // direction.
    setLanguage("ar");
    openConfirmation({{"prepaid", true}});
    expectWholeTexts("confirmation");
}

TEST_F(PhoneConfirmationTests, OmitsArrivalAndGuestsAfterCancellation)
{
    std::list<ExperimentVariant> variants;
    for (const char *tag : {"rhpb_ios_add_rh_key_collection_fields", "rhpb_ios_better_clarity_for_payments",
                            "lumaro_checkin_checkout_iphone", "pb_inject_max_guests_confirmation_summary_iphone"})
        variants.emplace_back(tag, 1);
    const QString member = "member@example.com";
    signIn(member);
    useTallWindow(4200);
    openConfirmation({{"email", member}, {"member_rate", true}}, {{"email", member}, {"hotel_id", homeID()}});
    driver.waitFor(cancelButton);
    // The same texts are checked before and after the cancellation; without the first pass, a
    // misspelt text would count as correctly omitted. The last one must stay at the end, as
    // texts.last() is also looked for in the printed confirmation.
    const QStringList texts{"The key is in a key safe", "members can request", "Guests", "when you expect to arrive"};
    for (const QString &text : texts)
        EXPECT_TRUE(driver.sees(text)) << qPrintable(text);
    EXPECT_TRUE(printedConfirmationHtml(*stored()).contains(texts.last()));
    cancelOnServer();
    screenshot("cancelled confirmation of a home");
    for (const QString &text : texts)
        EXPECT_FALSE(driver.sees(text)) << qPrintable(text);
    EXPECT_FALSE(printedConfirmationHtml(*stored()).contains(texts.last()));
}

TEST_F(PhoneConfirmationTests, PropertyPageAddsNoPerksToStayWithoutMemberDiscount)
{
    const ExperimentVariant withoutRefresh("use_local_guest_details_on_resvana_confirmation", 1);
    const QString member = "member@example.com";
    signIn(member);
    useTallWindow(2200);
    openConfirmation({{"email", member}}, {{"email", member}, {"hotel_id", homeID()}});
    // Keeps hold of the stay itself, as the property page must not write its own perks into it.
    // Waiting for the page's benefits first ensures that they have been loaded by the time the
    // stay's list is checked.
    const auto stay = stored();
    const auto viewProperty = [&] {
        driver.tap("View property");
        driver.waitFor("Lumaro benefits here");
        EXPECT_TRUE(stay->hotel->lumaroFreebies.freebies().isEmpty());
    };
    viewProperty();
    driver.swipeBack();
    // The second round opens the confirmation by another route that is handed this very stay. It
    // is an assertion because the taps that follow make no sense without the screen.
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(SingleResvanaRoute{stay}));
    driver.settle();
    viewProperty();
}

TEST_F(PhoneConfirmationTests, RenewsEverythingWhenReservationIsCancelledElsewhere)
{
    const ExperimentVariant withoutRefresh("use_local_guest_details_on_resvana_confirmation", 1);
    openConfirmation();
    driver.waitFor(cancelButton);
    EXPECT_TRUE(driver.sees("Add to wallet"));
    cancelOnServer();
    screenshot("cancelled confirmation");
    EXPECT_TRUE(driver.sees(translatedStringForTag("confirmation_cancelled_resvana")));
    EXPECT_FALSE(driver.sees(cancelButton));
    EXPECT_FALSE(driver.sees("Add to wallet"));

    // This row has moved up by one.
    driver.tap("Save as a picture");
    dismissAlert("Your confirmation is saved in your pictures.");
}

TEST_F(PhoneConfirmationTests, OpensCancelScreenOnlyWithCurrentFees)
{
    openConfirmation();
    driver.waitFor(cancelButton);
    // A refresh still running from the opening should be over before requests begin to fail, so
    // that the alert results from the tap.
    driver.waitUntil([&] { return !AggregateResvanaCloud::instance()->isRefreshingResvanas(); });
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "*ChangeInfo"}});
    driver.tap(cancelButton);
    dismissAlert("Network problem");

    servers().faults().clear();
    driver.tap(cancelButton);
    driver.waitUntil([&] { return !driver.sees(heading("Summary")); });
    // The button on the confirmation has the same text, so only the role of list item tells that
    // the cancel screen has opened.
    driver.waitFor({QAccessible::ListItem, "Cancel the whole reservation"});
}

TEST_F(PhoneConfirmationTests, CancelButtonSaysThatReservationWasCancelledElsewhere)
{
    openConfirmation();
    driver.waitFor(cancelButton);
    // A late refresh could fetch the cancellation by itself and remove the button before it is
    // tapped.
    driver.waitUntil([&] { return !AggregateResvanaCloud::instance()->isRefreshingResvanas(); });
    // Changes the server alone: the app still shows the button and learns of the cancellation only
    // through the tap.
    control("cancelReservation", {{"bn", number}});
    driver.tap(cancelButton);
    dismissAlert("Reservation cancelled");
    EXPECT_FALSE(driver.sees(cancelButton));
}

TEST_F(PhoneConfirmationTests, ShowsNoErrorOfPropertysPageAboveCancellation)
{
    // Leaves a property page with dates beneath the confirmation; its request for availability is
    // the one made to fail below.
    resvana->open(
        QString("resvana://hotel/%1?%2").arg(QString::number(mostPopularPropertyIn("Lisbon").id), linkedDates(20, 3)));
    driver.waitFor(button("Select rooms"));
    openConfirmation({}, {}, ConfirmationRoute::Origin::NotificationCenter);
    driver.waitFor(cancelButton);
    driver.settle();
    driver.tap(cancelButton);
    const ViewQuery cancel{QAccessible::ListItem, "Cancel the whole reservation"};
    driver.waitForEnabled(cancel);
    driver.settle();
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getBlockAvailability"}});
    // Declared before the observer, which captures it by reference, so it is destroyed after the
    // observer. Observing has to start before the tap, or the failure could be missed.
    bool hasFailed = false;
    const auto failure =
        NotificationCenter::observe(HotelOffersDidFailNotification, [&](const Notification &) { hasFailed = true; });
    driver.tap(cancel);
    // The message is looked for only after the failure has happened; otherwise the test could pass
    // before there was any error to hide.
    driver.waitUntil([&] { return hasFailed; });
    driver.waitFor("Your reservation is cancelled");
}

TEST_F(PhoneConfirmationTests, OffersNoCancellationOnceStayHasBegun)
{
    openConfirmation({{"checkin", Calendar::today()}});
    driver.waitFor(cancelButton);
    // The day changes while the confirmation is open: with check-in on 10 June, the app now
    // believes it is 11 June. The button is still there to tap, but the item on the next screen
    // must be disabled.
    setToday(Calendar::today().addDays(1));
    driver.tap(cancelButton);
    const ViewQuery cancel{QAccessible::ListItem, "Cancel the whole reservation"};
    driver.waitFor(cancel);
    driver.wait(1); // the screen loads the fees again
    // Settling inside the condition lets each attempt judge a finished screen. Both parts are
    // needed, so that the disabled state checked below is the final one and not that of a screen
    // still loading.
    driver.waitUntil([&] {
        driver.settle();
        return driver.sees(cancel) && !ApplicationServices::shared().isLoading();
    });
    EXPECT_FALSE(driver.find(cancel).isEnabled());
}

TEST_F(PhoneConfirmationTests, AnnouncesChangeMadeAfterLastView)
{
    const ExperimentVariant header("pb_confirmation_modification_notification_header_iphone", 1);
    openConfirmation();
    EXPECT_FALSE(driver.sees("Your reservation has changed"));
    // The time is in whole seconds, so a change made right after opening could equal the time of
    // the last view. Adding 60 puts it clearly later: 1000 becomes 1060.
    const QVariantMap change{{"modified", Calendar::now().toSecsSinceEpoch() + 60}};
    control("changeReservation", {{"bn", number}, {"values", change}});
    AggregateResvanaCloud::instance()->refreshResvana(*stored());
    driver.waitFor("Your reservation has changed");
    screenshot("changed confirmation");
}

TEST_F(PhoneConfirmationTests, OffersPreTripEmailAfterMarkingBusinessTrip)
{
    const ExperimentVariant preTripEmail("bbse_pretrip_email_request_pb_iphone", 1);
    const QString member = "member@example.com";
    signIn(member);
    openConfirmation({{"email", member}, {"travel_purpose", ""}}, {{"email", member}});
    driver.waitFor(cancelButton);
    driver.waitUntil([] { return !SessionLoader::isAnyLoading() && !areWorkersBusy(); }); // also the stay is refreshed
    EXPECT_FALSE(driver.sees("Email me the trip details"));
    driver.tap(translatedStringForTag("ios_bb_pb_mark_travel_purpose"));
    driver.tap(button("Business trip"));
    // Delays just the first request, which leaves time to go back and open the confirmation again
    // before its answer arrives. Once the list of faults is empty, that request has used up the
    // delay.
    injectFault({{"fault", "delay"}, {"amount", 3000}, {"calls", "mobile.requestPretripEmail"}, {"times", 1}});
    driver.waitFor("Email me the trip details").tap();
    driver.waitUntil([] { return servers().faults().list().isEmpty(); }); // the response is on its way
    driver.swipeBack();
    ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), ConfirmationRoute{stored(), ConfirmationRoute::Origin::List}));
    driver.waitFor("Email me the trip details").tap();
    driver.swipeBack();
    dismissAlert("Email me the trip details");
    EXPECT_EQ(onServer(member)["travel_purpose"], "business");
    // The offer was tapped on two screens, yet the server must have counted a single email.
    EXPECT_EQ(onServer(member)["pretrip_emails"], 1);
}

TEST_F(PhoneConfirmationTests, RefusedTravelPurposeIsReportedAfterLeaving)
{
    openConfirmation({{"travel_purpose", ""}, {"refuses_changes", true}});
    driver.waitFor(cancelButton);
    // The delay lets the swipe back finish before the refusal arrives. That the cancel button is
    // gone proves that the alert appears on another screen.
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "mobile.updateReservationTravelPurpose"}});
    driver.tap(translatedStringForTag("ios_bb_pb_mark_travel_purpose"));
    driver.tap(button("Business trip"));
    driver.swipeBack();
    EXPECT_FALSE(driver.sees(cancelButton));
    dismissAlert("We couldn't mark your stay");
}

TEST_F(PhoneConfirmationTests, OffersReminderWhileCancellationIsFree)
{
    const ExperimentVariant reminders("pb_free_cancellation_notification_toggle_iphone", 1);
    const QString member = "member@example.com";
    signIn(member);
    useTallWindow(3600);
    openConfirmation({{"email", member}}, {{"email", member}});
    const ViewQuery reminder{QAccessible::CheckBox, "Remind me before free cancellation ends"};
    driver.waitFor(reminder);
    injectFault({{"fault", "drop"}, {"calls", "mobile.notifications"}});
    driver.find(reminder).tap();
    // After the dropped request the box must be usable again and unticked, as nothing was saved.
    dismissAlert();
    EXPECT_TRUE(driver.find(reminder).isEnabled());
    EXPECT_FALSE(driver.find(reminder).isSelected());
    servers().faults().clear();

    driver.find(reminder).tap();
    // The box is enabled again once the request is over, so its state is read only then.
    driver.waitUntil([&] { return driver.find(reminder).isEnabled(); });
    EXPECT_TRUE(driver.find(reminder).isSelected());
    driver.swipeBack();

    setLanguage("ar");
    openConfirmation({{"email", member}}, {{"email", member}});
    driver.waitFor({QAccessible::CheckBox, translatedStringForTag("ios_free_cancellation_deadline_opt_in_title")});
    expectWholeTexts("reminder of free cancellation");
    driver.swipeBack();
    openConfirmation({{"email", member}, {"checkin", Calendar::today().addDays(1)}}, {{"email", member}});
    // The reservation number shows that the content is there; before that, a missing reminder
    // would prove nothing.
    driver.waitFor(number);
    EXPECT_FALSE(driver.sees(translatedStringForTag("ios_free_cancellation_deadline_opt_in_title")));
}

TEST_F(PhoneConfirmationTests, SharedScreenshotDoesNotDependOnPin)
{
    const ExperimentVariant sharing("cp_share_on_screenshot_iphone", 1);
    const ExperimentVariant withoutRefresh("use_local_guest_details_on_resvana_confirmation", 1);
    useTallWindow(3600);
    openConfirmation();
    driver.waitFor(cancelButton);
    // The list of city guides, loaded after the launch, adds a section.
    driver.waitUntil([&] { return CityGuides::current().isGuideAvailableForCityUFI(stored()->hotel->city_id); });
    // Puts the PIN into the stored reservation, has the screen rebuilt, and returns the picture
    // that sharing a screenshot copies to the clipboard. The PIN must still be visible on the
    // screen itself, so that equal pictures can't come from a screen that never showed it.
    const auto sharedWithPin = [&](const QString &pin) {
        stored()->resvana_pincode = pin;
        NotificationCenter::post(ResvanaCloudResvanasUpdatedNotification);
        driver.wait(5); // for the toast, and for the rebuild that requests the photo again
        driver.waitUntil([&] { return !hasPendingImages(*resvana->window()); });
        driver.settle();
        NotificationCenter::post(UIApplicationUserDidTakeScreenshotNotification);
        driver.waitFor(button("Share the picture")).tap();
        driver.waitFor(button("Copy")).tap();
        EXPECT_TRUE(driver.sees(pin));
        return QGuiApplication::clipboard()->image();
    };
    sharedWithPin("0000"); // gives all that is still being loaded the time to arrive
    const QImage first = sharedWithPin("1111");
    // Two null images compare as equal, so without this check the comparison would pass even if
    // nothing had been copied.
    EXPECT_FALSE(first.isNull());
    EXPECT_TRUE(first == sharedWithPin("8888"));
}

TEST_F(PhoneConfirmationTests, StaysOpenInNewSession)
{
    openConfirmation();
    returnAfterAnHour();
    EXPECT_TRUE(driver.sees(heading("Reservation confirmation")));
}

TEST_F(PhoneConfirmationTests, FollowsCurrencyAndLanguage)
{
    openConfirmation();
    changeDisplayCurrency(CurrencyCode("JPY"), [](const Error &) {});
    // Computed anew at each attempt, because the converted price may change while the new currency
    // takes effect. The yen sign is required as well, since the price in the hotel's currency
    // could already be on the screen and end the wait too early.
    const auto converted = [this] {
        return formatPriceConverted(stored()->hotel->currencyCode, totalPrice(*stored()));
    };
    driver.waitUntil([&] { return converted().contains(u'¥') && driver.sees(converted()); });
    // The confirmation stays open here, so its texts have to change in place. The tag is
    // translated after the switch and therefore gives the German title.
    setLanguage("de");
    driver.waitFor(button(translatedStringForTag("ios_add_to_wallet")));
}
