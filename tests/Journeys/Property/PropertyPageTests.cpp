/*
 * Tests a property's page from the list, by id and by route, through late, failed and repeated
 * loading, changes of dates, language and account, and the screens opened above it. The page's
 * hotel lives in the current reservation and is replaced by a new object when prices are loaded
 * for other dates or another user. Tests therefore keep the earlier pointer, wait until shown()
 * differs from it, and then wait for the details. Faults injected into the test server decide
 * which calls are late or fail.
 */
#include "Core/Bonus/RZBonusManager.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Property/PropertyJourney.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/RoomRoutes.h"

namespace {

class PropertyPageTests : public PropertyJourney
{
protected:
    static std::shared_ptr<Hotel> shown() { return Resvana::currentResvana()->hotel(); }

    // Launches the application itself, so a test that uses it must not launch before. It returns
    // without waiting for the details, which lets tests look at a page that is still loading.
    void openFirstResult()
    {
        launch();
        driver.tap(searchSalzburg()->name);
        driver.settle();
    }

    void waitForDetails()
    {
        driver.waitUntil([] {
            // The parts arrive in separate calls and in no fixed order, so all of them must be
            // there. The null check comes first because there may be no hotel yet.
            return shown() && !shown()->rooms().empty() && !shown()->info.isEmpty() && shown()->picture60URLs.size() > 1
                && !shown()->policyGroups.empty() && !shown()->ccTypesById.empty();
        });
        driver.settle();
    }

    // Computed from the current hotel at each call. To compare with an old price, keep the string
    // before the hotel is replaced.
    static QString price() { return formatPriceConverted(shown()->currencyCode, minPriceAmount(*shown())); }

    void openById(qint64 id)
    {
        // A failure here ends only this helper; the calling test goes on.
        ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(HotelWithIDRoute{id}));
        driver.settle();
    }

    // One that is cheaper for members.
    void openDiscounted()
    {
        // Needs a launched application. The world knows which properties have a member discount
        // even when nobody is signed in, so the same property can be compared before and after
        // signing in.
        searchSalzburg();
        const Hotels results = HotelResults::instance().allRelevant();
        const auto discounted = std::ranges::find_if(results, [](const auto &hotel) {
            return servers().world().property(hotel->hotel_id)->hasMemberDiscount();
        });
        ASSERT_NE(discounted, results.end());
        openById((*discounted)->hotel_id);
        waitForDetails();
    }
};

// Each of these calls is delayed once and made to fail once by the parameterized tests at the end,
// which makes twelve runs.
const char *const pageCalls[] = {
    "resvanas.getBlockAvailability", "resvanas.getHotelDescriptionTranslations",
    "resvanas.getPolicies",          "resvanas.getCreditcards",
    "resvanas.getHotelReviews",      "mobile.getHotelDescriptionPhotos",
};

class PropertyPageCallTests : public PropertyPageTests, public testing::WithParamInterface<const char *>
{
};

// An empty screen that counts as a reservation form by its second base, so navigation can be
// tested without filling in a real form.
struct FakeReservationForm : UIViewController, ReservationFormScreen
{
};

} // namespace

TEST_F(PropertyPageTests, OpensFromTheListAndReturnsToIt)
{
    openFirstResult();
    screenshot("property before loading");
    waitForDetails();
    driver.wait(7);
    screenshot("property");
    EXPECT_TRUE(driver.sees(heading(shown()->name)));
    EXPECT_TRUE(driver.sees(price()));
    driver.tap("Learn more");
    screenshot("property description");
    scrollToEnd();
    screenshot("property end");
    driver.tap("Policies");
    screenshot("property policies");
    // The first swipe leaves the policies, the second the property's page; the description had
    // opened in place.
    driver.swipeBack();
    driver.swipeBack();
    driver.settle();
    EXPECT_EQ(driver.closedScreensInMemory(), QStringList());
}

TEST_F(PropertyPageTests, RowsOpenTheirScreensAndKeepThePosition)
{
    openFirstResult();
    const auto page = RZUI::shared().visibleScreen();
    // Opens a row's screen, returns to the page by code and expects the same row to be visible
    // without scrolling, which shows that the position was kept.
    const auto visit = [&](const QString &row) {
        SCOPED_TRACE(qPrintable(row));
        driver.tap(row);
        driver.waitUntil([&] { return RZUI::shared().visibleScreen() != page; });
        driver.settle();
        navigationController(*page)->popToViewController(page, true);
        driver.settle();
        EXPECT_TRUE(driver.sees(row));
    };
    // These two rows are visited before scrolling, the others only after it, since each row must
    // be on the screen when it is tapped.
    visit("Photo 1 of");
    visit(shown()->address);
    waitForDetails();
    scrollToEnd();
    for (const char *row : {"See all", "Facilities", "Best price guarantee", "Important information"})
        visit(row);
}

TEST_F(PropertyPageTests, FacilitiesIncludeParkingAndInternetWhenPoliciesAreLate)
{
    launch();
    const auto hotel = searchSalzburg();
    // Injected after the search and before the page opens, so that the facilities are opened while
    // the policies are still on their way.
    injectFault({{"fault", "delay"}, {"amount", 1500}, {"calls", "resvanas.getPolicies"}});
    driver.tap(hotel->name);
    driver.settle();
    scrollToEnd();
    driver.tap("Facilities");
    driver.waitFor(heading("Internet"));
    EXPECT_TRUE(driver.sees(heading("Parking")));
}

TEST_F(PropertyPageTests, OpenPoliciesFollowLanguage)
{
    openFirstResult();
    waitForDetails();
    scrollToEnd();
    driver.tap("Policies");
    driver.settle();
    driver.waitFor("Check-in");
    // The policies stay open during the change, so the German text must replace the English one on
    // the same screen.
    setLanguage("de");
    driver.waitFor("Anreise");
    EXPECT_FALSE(driver.sees("Check-in"));
    screenshot("policies after a change of language");
}

TEST_F(PropertyPageTests, OpensByIdRightToLeftForAMember)
{
    launch();
    signIn("member@example.com");
    searchSalzburg();
    const Hotels results = HotelResults::instance().allRelevant();
    const auto deal = std::ranges::find_if(results, [](const auto &hotel) { return hotel->isLumaroDeal; });
    ASSERT_NE(deal, results.end());
    // The language changes after the search, so the page has to find the Arabic name for a hotel
    // that was listed in another language.
    setLanguage("ar");
    openById((*deal)->hotel_id);
    waitForDetails();
    driver.wait(7);
    screenshot("property");
    EXPECT_TRUE(driver.sees(heading(shown()->localizedName())));
    scrollToEnd();
    expectWholeTexts("property end");
}

TEST_F(PropertyPageTests, BusinessTripWithVariantsShowsItsRows)
{
    const ExperimentVariant summary("bb_hp_business_summary_iphone", 1);
    const ExperimentVariant animation("hp_improve_description_expanding_animation", 1);
    const ExperimentVariant guestPhotos("ugc_hp_user_photos_in_gallery_iphone", 1);
    const ExperimentVariant modernPhotos("modern_gethoteldescriptionphotos", 1);
    launch();
    signIn("business@example.com");
    Resvana::currentResvana()->setTravelPurpose(TravelPurpose::Business);
    driver.tap(searchSalzburg()->name);
    waitForDetails();
    driver.waitUntil([] { return !shown()->reviewPictureFullURLs.empty(); });
    driver.wait(7);
    screenshot("property for business");

    // The label of the description's element changes from "Learn more" to "Read less" and back
    // with its state, so each height is looked up by the label of the moment. Closing must restore
    // the first height exactly.
    const double collapsed = driver.find("Learn more").frame().height();
    driver.tap("Learn more");
    EXPECT_GT(driver.find("Read less").frame().height(), collapsed);
    driver.tap("Read less");
    EXPECT_DOUBLE_EQ(driver.find("Learn more").frame().height(), collapsed);
    scrollToEnd();
    screenshot("property for business, end");
}

TEST_F(PropertyPageTests, ComparesPriceWithCompanyBudget)
{
    const ExperimentVariant budgets("bbse_destination_budget_iphone", 1);
    launch();
    signIn("employee@example.com");
    const auto first = searchSalzburg();
    const Hotels hotels = HotelResults::instance().allRelevant();
    const auto affordable = std::ranges::count_if(hotels, [](const auto &each) { return hotelIsWithinBudget(*each); });
    // Both kinds must occur, or the badge would tell nothing: of ten hotels, between one and nine
    // may be within the budget.
    EXPECT_GT(affordable, 0);
    EXPECT_LT(affordable, std::ssize(hotels));
    screenshot("results with budget");

    driver.tap(first->name);
    waitForDetails();
    screenshot("property with budget");
    const auto badge = [](bool isWithinBudget) { return budgetConformityBadgeText(isWithinBudget).string(); };
    EXPECT_TRUE(driver.sees(badge(hotelIsWithinBudget(*first))));

    pickDates({2027, 1, 4}, {2027, 1, 7});
    // New dates bring a new hotel object. The budget must be present on it too, and the badge must
    // follow its new price.
    driver.waitUntil([&] { return shown() != first; });
    waitForDetails();
    ASSERT_TRUE(shown()->budget);
    EXPECT_TRUE(driver.sees(badge(hotelIsWithinBudget(*shown()))));

    // Takes the budget away from the shown hotel without any loading and uses the change of
    // currency to have the page refresh its texts.
    shown()->budget.reset();
    NotificationCenter::post(RZCurrencyUniChange);
    driver.settle();
    EXPECT_FALSE(driver.sees(badge(false)));
}

TEST_F(PropertyPageTests, PartnerMilesFollowDatesAndPurpose)
{
    const ExperimentVariant variant(QString::fromLatin1(bonusProgramExperiment), 2);
    launch();
    // The bonus program arrives after the launch and must be known before the business trip is
    // chosen and searched.
    driver.waitUntil([] { return RZBonusManager::sharedInstance().program().has_value(); });
    driver.tap("Business");
    const auto first = searchSalzburg();
    driver.tap(first->name);
    waitForDetails();
    EXPECT_GT(first->bonusPoints, 0);
    pickDates({2027, 1, 4}, {2027, 1, 7});
    driver.waitUntil([&] { return shown() != first; });
    // Checked before waiting for the details, so the points must be there as soon as the hotel is
    // replaced.
    EXPECT_GT(shown()->bonusPoints, 0);

    waitForDetails();
    const QString miles = RZBonusManager::sharedInstance().compactBonusStringForHotel(*shown());
    EXPECT_TRUE(driver.sees(miles));
    driver.tap(button("Select rooms"));
    driver.settle();
    // The purpose changes while the room list covers the page. On return the page must drop the
    // miles but keep the price.
    Resvana::currentResvana()->setTravelPurpose(TravelPurpose::Leisure);
    driver.swipeBack();
    driver.settle();
    EXPECT_TRUE(driver.sees(price()));
    EXPECT_FALSE(driver.sees(miles));
}

TEST_F(PropertyPageTests, ShowsNoErrorWhenOptionalCallsFail)
{
    const ExperimentVariant landmarks("xml_nearby_places_of_interest", 1);
    launch();
    const auto hotel = searchSalzburg();
    // Set after the search, so that only the property's page meets these failures.
    for (const char *calls : {"*countHotelVisitors", "*getHotelReviewScores", "*getNearbyLandmarks", "*maps/*"})
        injectFault({{"fault", "status"}, {"amount", 500}, {"calls", calls}});
    driver.tap(hotel->name);
    waitForDetails();
    // A failed map picture could still raise an error later, so all pictures must have ended
    // before the absence of an alert means anything.
    driver.waitUntil([&] { return !hasPendingImages(*resvana->window()); });
    EXPECT_FALSE(hotel->transportPointNearest);
    EXPECT_FALSE(driver.sees(button("OK")));
    EXPECT_TRUE(driver.sees(price()));
}

TEST_F(PropertyPageTests, ShowsErrorOnlyAboveCalendarWhenLoadingFails)
{
    openFirstResult();
    waitForDetails();
    scrollToEnd();
    driver.tap("Check-in date");
    // The fault applies to one call only, and the notification then asks for prices again, so each
    // use makes exactly one loading fail.
    const auto failToLoad = [] {
        injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getBlockAvailability"}, {"times", 1}});
        NotificationCenter::post(PricesNeedReloadingNotification);
    };
    failToLoad();
    driver.waitFor(button("OK")).tap();
    driver.settle();

    // It would seem to be about the screen above.
    RZUI::shared().visibleScreen()->presentViewController(std::make_shared<UIViewController>(), false);
    driver.settle();
    failToLoad();
    // An empty list means that the failing call was made. The extra time then gives an alert the
    // chance to appear, without which its absence would prove nothing.
    driver.waitUntil([] { return servers().faults().list().isEmpty(); });
    processEventsFor(500);
    driver.settle();
    EXPECT_FALSE(driver.sees(button("OK")));
}

TEST_F(PropertyPageTests, UnknownIdShowsAnErrorAndGoesBack)
{
    launch();
    // The route opens even for an id that no property has; the error comes only when the hotel is
    // loaded.
    openById(1);
    dismissAlert("Property unavailable");
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Search")));
}

TEST_F(PropertyPageTests, ChangingDatesRepricesThePageAndTheList)
{
    openFirstResult();
    waitForDetails();
    const auto before = shown();
    const QString oldPrice = price();
    // The delay keeps the new prices away long enough to see that the old one disappears at once
    // and not only when its successor arrives.
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "resvanas.getHotelAvailabilityMobile"}});
    pickDates({2027, 1, 4}, {2027, 1, 7});
    EXPECT_FALSE(driver.sees(oldPrice));

    driver.waitUntil([&] { return shown() != before; });
    waitForDetails();
    EXPECT_NE(price(), oldPrice);
    EXPECT_TRUE(driver.sees(price()));
    driver.swipeBack();
    waitForResults();
    // The list must hold a new object for the same id, not the one with prices for the earlier
    // dates.
    EXPECT_NE(HotelResults::instance().hotelForID(before->hotel_id), before);
}

TEST_F(PropertyPageTests, ListShowsNoOldPricesWhenNewDatesCannotBeSearched)
{
    openFirstResult();
    waitForDetails();
    // Without a number of times the fault stays until it is cleared, so the search for 4 to 11
    // January, seven nights, cannot succeed before the retry.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getHotelAvailabilityMobile"}});
    pickDates({2027, 1, 4}, {2027, 1, 11});
    driver.waitFor(button("OK")).tap();
    driver.waitUntil([] { return !HotelResults::instance().isLoading(); });
    driver.settle();
    driver.swipeBack();
    driver.waitFor(button("Try again"));
    // The list shows the dates that were chosen, although they failed, and no price that belongs
    // to the earlier ones.
    EXPECT_TRUE(driver.sees("4 Jan - 11 Jan"));
    EXPECT_FALSE(driver.sees("from €"));
    screenshot("results, new dates failed");

    servers().faults().clear();
    driver.tap(button("Try again"));
    waitForResults();
    EXPECT_TRUE(driver.sees("7 nights from"));
    EXPECT_FALSE(driver.sees(button("Try again")));
}

TEST_F(PropertyPageTests, RoomsButtonRetriesAFailedRepricing)
{
    openFirstResult();
    waitForDetails();
    const auto before = shown();
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getHotelAvailabilityMobile"}});
    pickDates({2027, 1, 4}, {2027, 1, 7});
    driver.waitFor(button("OK")).tap();
    servers().faults().clear();

    // The failed dates are still those of the reservation, so this tap has to load their prices
    // before the rooms can be shown.
    driver.tap(button("Select rooms"));
    driver.waitFor("Choose your rooms");
    EXPECT_EQ(Resvana::currentResvana()->checkin(), QDate(2027, 1, 4));
    EXPECT_NE(shown(), before);
    EXPECT_FALSE(ApplicationServices::shared().isLoading());
}

TEST_F(PropertyPageTests, CoveredPageDoesNotTakeTheReservationWhenDatesChange)
{
    openFirstResult();
    waitForDetails();
    // The list must have at least two results, as at() throws otherwise.
    const qint64 covered = shown()->hotel_id, top = HotelResults::instance().primaryRelevant().at(1)->hotel_id;
    openById(top);
    driver.waitUntil([&] { return shown()->hotel_id == top; });
    waitForDetails();
    bool wasTaken = false;
    // Watches every change of the reservation's hotel. If the covered page took it for a moment, a
    // check at the end would miss that, but the flag stays set.
    const Subscription changes =
        Resvana::currentResvana()->observe("hotel", [&] { wasTaken |= shown()->hotel_id != top; });
    const auto before = shown();
    pickDates({2027, 1, 4}, {2027, 1, 7});
    driver.waitUntil([&] { return shown() != before && !shown()->info.isEmpty(); });
    EXPECT_FALSE(wasTaken);

    driver.swipeBack();
    driver.settle();
    // Once it is visible again, the lower page must put its own hotel back into the reservation.
    EXPECT_EQ(shown()->hotel_id, covered);
}

TEST_F(PropertyPageTests, CheaperOfTwoViewedPropertiesGetsTheLowestPriceBanner)
{
    openFirstResult();
    waitForDetails();
    // With one property viewed there is nothing to compare, so no banner may appear yet.
    EXPECT_FALSE(driver.sees("lowest price"));
    driver.swipeBack();
    driver.settle();

    Hotels results = HotelResults::instance().allRelevant();
    // Sold-out hotels must not win the comparison. At least one other has to remain, since the
    // minimum of an empty range is undefined.
    std::erase_if(results, [](const auto &hotel) { return hotel->soldout; });
    const auto cheapest = std::ranges::min(results, {}, [](const auto &hotel) { return minPriceAmount(*hotel); });
    RZUIOpener::openFromVisibleScreen(HotelRoute{cheapest, "test"});
    driver.settle();
    waitForDetails();
    driver.drag({180, 480}, {180, 250}, 1);
    screenshot("property lowest price");
    EXPECT_TRUE(driver.sees("lowest price"));
}

TEST_F(PropertyPageTests, SoldOutSinceTheSearchOffersOtherDates)
{
    launch();
    const auto hotel = searchSalzburg();
    // Sold out only after the search, so the list still offers the property and the page is the
    // first to find out.
    control("sellOut", {{"hotel_id", hotel->hotel_id}});
    driver.tap(hotel->name);
    driver.waitFor("No rooms available on your dates");
    EXPECT_FALSE(driver.find(button("Select rooms")).isEnabled());
    screenshot("property sold out");
    driver.tap(button("Change dates"));
    EXPECT_TRUE(driver.sees(button(translatedStringForTag("select_these_days"))));
}

TEST_F(PropertyPageTests, LoadsWhenTheConnectionReturns)
{
    launch();
    const auto hotel = searchSalzburg();
    goOffline();
    driver.waitUntil([] { return !ApplicationServices::shared().online(); });
    RZUIOpener::openFromVisibleScreen(HotelRoute{hotel, "test"});
    screenshot("property offline");
    EXPECT_TRUE(driver.sees("No internet connection"));
    // Asking for rooms while offline must not leave the application in its loading state.
    driver.tap(button("Select rooms"));
    EXPECT_FALSE(ApplicationServices::shared().isLoading());

    // Nothing is tapped after this: the page must notice the connection and load by itself.
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::WiFi});
    waitForDetails();
    EXPECT_FALSE(driver.sees("No internet connection"));
}

TEST_F(PropertyPageTests, OpenPageShowsMemberPriceAfterSigningIn)
{
    launch();
    openDiscounted();
    // Kept as a number because the hotel shown after signing in carries the member's price.
    const double priceForOthers = minPriceAmount(*shown());
    signIn("member@example.com");
    waitForDetails();
    EXPECT_LT(minPriceAmount(*shown()), priceForOthers);
    EXPECT_TRUE(driver.sees(price()));
    scrollDownTo(translatedStringForTag("hotel_lumaro_benefits_head"));
}

TEST_F(PropertyPageTests, MemberDealIsThatOfAccountAfterEarlierSearch)
{
    launch();
    openDiscounted();
    const auto forOthers = shown();
    RZUI::shared().openHomePage();
    signIn("member@example.com");
    // Opens the same id again. The hotel of the earlier search was priced for someone not signed
    // in, so it must be replaced and not reused.
    openById(forOthers->hotel_id);
    driver.waitUntil([&] { return shown() != forOthers; });
    waitForDetails();
    EXPECT_TRUE(shown()->isLumaroDeal);
}

// The page itself loads new offers only while it is visible.
TEST_F(PropertyPageTests, RoomListAboveReviewsLoadsOffersForUserAndDay)
{
    launch();
    signIn("member@example.com");
    openDiscounted();
    const double memberPrice = minPriceAmount(*shown());
    // The reviews now cover the page, so the room list opened from them has to load the offers
    // itself.
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(HotelReviewsRoute{shown()}));
    driver.settle();
    account().invalidateAuthToken();
    driver.settle();
    driver.tap(button("Reserve now"));
    // Without a valid session the member price no longer applies, so the wait ends only when rooms
    // are there at a higher price.
    driver.waitUntil([&] { return !shown()->rooms().empty() && minPriceAmount(*shown()) > memberPrice; });
    driver.settle();
    EXPECT_TRUE(driver.sees(price()));

    driver.swipeBack();
    driver.settle();
    setToday({2027, 1, 2}); // after the check-in
    driver.tap(button("Reserve now"));
    driver.waitFor(button("Add a room"));
    // A check-in in the past cannot be booked, so the room list must move it to the new today and
    // load rooms for that date.
    EXPECT_EQ(Resvana::currentResvana()->checkin(), Calendar::today());
    EXPECT_FALSE(shown()->rooms().empty());
    screenshot("room list above reviews");
}

TEST_F(PropertyPageTests, RoomListAboveMapLoadsRoomsThatThePageCouldNotLoad)
{
    launch();
    const auto hotel = searchSalzburg();
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getBlockAvailability"}});
    RZUIOpener::openFromVisibleScreen(HotelRoute{hotel, "test"});
    driver.waitFor(button("OK")).tap();
    driver.settle();
    RZUIOpener::openFromVisibleScreen(HotelMapRoute{hotel, Resvana::currentResvana()->searchOptions()});
    driver.settle();

    goOffline();
    driver.tap(button("Reserve now"));
    dismissAlert("No internet connection");
    // With no rooms and no connection the list has nothing to show and must close by itself after
    // the alert.
    driver.waitUntil([this] { return !driver.sees("Choose your rooms"); });

    goOnline();
    // Both obstacles must go: the connection alone would still leave the failing call.
    servers().faults().clear();
    driver.settle();
    driver.tap(button("Reserve now"));
    driver.waitFor(button("Add a room"));

    driver.swipeBack();
    driver.settle();
    // Puts another hotel into the reservation, so the rooms opened from the map must bring back
    // the map's own hotel. The last check compares values, as the object may have been replaced.
    Resvana::currentResvana()->setHotel(HotelResults::instance().primaryRelevant().at(1));
    driver.tap(button("Reserve now"));
    driver.waitFor(button("Add a room"));
    EXPECT_EQ(*shown(), *hotel);
}

TEST_F(PropertyPageTests, OpenRoomLosesMemberPriceWithTheSession)
{
    launch();
    signIn("member@example.com");
    openDiscounted();
    const auto room = shown()->rooms().front();
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(RoomInfoRoute{.stay = Resvana::currentResvana(), .room = room}));
    driver.settle();
    const auto priceOf = [](const RZRoomBlock &offer) {
        return formatPriceConverted(shown()->currencyCode, offer.basePrice());
    };
    EXPECT_TRUE(driver.sees(priceOf(*room)));
    account().logout();
    // Compares the rooms by value: new offers have arrived once the first room differs from the
    // one kept for the member.
    driver.waitUntil([&] { return !shown()->rooms().empty() && *shown()->rooms().front() != *room; });
    driver.settle();
    EXPECT_TRUE(driver.sees(priceOf(*shown()->rooms().front())));
    EXPECT_FALSE(driver.sees(priceOf(*room)));
    EXPECT_TRUE(driver.find(button("Reserve")).isEnabled());
}

TEST_F(PropertyPageTests, BackFromTheFormSkipsTheRoomListAfterSigningIn)
{
    const ExperimentVariant reloads("reload_prices_on_sing_in_out", 1);
    openFirstResult();
    waitForDetails();
    const auto before = shown();
    const auto page = RZUI::shared().visibleScreen();
    UINavigationController &navigation = *navigationController(*page);
    // Builds the stack of page, an empty screen in place of the room list, and form. Signing in
    // makes the prices between them outdated, so one step back from the form must land on the
    // page.
    navigation.pushViewController(std::make_shared<UIViewController>(), false);
    navigation.pushViewController(std::make_shared<FakeReservationForm>(), false);
    signIn("member@example.com");
    driver.settle();

    navigation.popViewController(true);
    driver.waitUntil([&] { return shown() != before; });
    EXPECT_EQ(navigation.topViewController(), page);
}

TEST_P(PropertyPageCallTests, WaitsForALateResponse)
{
    // Set before the launch, so even the first loading is late. The policies are opened before the
    // details are complete and must still appear.
    injectFault({{"fault", "delay"}, {"amount", 300}, {"calls", GetParam()}});
    openFirstResult();
    scrollToEnd();
    driver.tap("Policies");
    driver.waitFor(button("Text size"));
    waitForDetails();
    EXPECT_FALSE(ApplicationServices::shared().isLoading());
}

TEST_P(PropertyPageCallTests, ShowsOneErrorAndLoadsAgainOnTheNextTap)
{
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", GetParam()}});
    openFirstResult();
    driver.waitFor(button("OK")).tap();
    driver.settle();
    // The call keeps failing until the faults are cleared, yet after the first alert there may be
    // no second one. The tap on the policies must then load what was missing.
    EXPECT_FALSE(driver.sees(button("OK")));
    servers().faults().clear();

    scrollToEnd();
    driver.tap("Policies");
    driver.waitFor(button("Text size"));
    driver.settle();
    driver.swipeBack();
    waitForDetails();
}

// With an empty prefix and no name function the runs are numbered by position in the list, from /0
// to /5.
INSTANTIATE_TEST_SUITE_P(, PropertyPageCallTests, testing::ValuesIn(pageCalls));
