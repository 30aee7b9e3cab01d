/*
 * Drives the screens about a property's facilities and its suitability for business trips, and
 * checks the functions that classify amenities and match preferences. A test first shapes one
 * shared hotel with facilities, policies and scores, then opens a screen on it and reads what the
 * driver sees. Data that the hotel lacks, such as the score breakdown, comes from the test
 * servers. Fault injection, route handlers and experiment variants therefore have to be in place
 * before the step that depends on them.
 */
#include "Core/DataModel/Hotel/BusinessFacilities.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/RZPreferedMatchDetails.h"
#include "Core/DataModel/Profile/RZUserProfile.h"
#include "Core/DataModel/References/HotelFacility.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reviews/HotelReview.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Reviews/ReviewScoreBreakdown.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/BusinessTravel/RZBusinessSummaryCell.h"
#include "UI/Catalogue/StaticRowsTable.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/MatchForYou/MatchForYou.h"
#include "UI/MatchForYou/RKCMatchForYouCell.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/RZHotelBusinessFacilitiesController.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/RZHotelBusinessSummaryController.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/RZHotelFacilitiesListViewController.h"

class PropertyDetailsTests : public ScreensUnderTest, public ServersUnderTest
{
protected:
    // Replaces the whole set instead of adding to it, so that the cases of one test don't inherit
    // each other's facilities.
    void offer(const QList<qint64> &facilities)
    {
        hotel->facilities.clear();
        for (const qint64 id : facilities)
            hotel->facilities[id] = HotelFacilitiesCache::instance().forID(id);
    }

    // Puts the policy into a new group of its own. Unlike offer, repeated calls add up.
    void setPolicy(const QString &type, const QString &text)
    {
        hotel->policyGroups.emplace_back().policies.emplace_back(type, text);
    }

    void show(const std::shared_ptr<UIViewController> &screen)
    {
        driver.open(std::make_shared<UINavigationController>(screen));
    }

    // Borrows the id of a property in the servers' world, so that the request for its scores finds
    // an answer, while name, count and score are fixed here for stable texts. These three
    // overwrite what a test has set before; facilities, policies and the best review stay. The
    // screen opens at once, so a test sets those first.
    void showBusinessSummary()
    {
        World &world = servers().world();
        const auto properties = world.city(world.atlas().cities().front()).byPopularity();
        const auto likedForWork = [](const WorldProperty *each) { return each->business > 0.5 && each->reviews > 100; };
        // The search result is dereferenced unchecked: the first city must have a property with a
        // business value above 0.5 and more than 100 reviews.
        hotel->hotel_id = (*std::ranges::find_if(properties, likedForWork))->id;
        hotel->name = "Hotel Aurora";
        hotel->businessReviewCount = 40;
        hotel->businessReviewScore = 8.6f;
        show(std::make_shared<RZHotelBusinessSummaryController>(hotel));
    }

    const std::shared_ptr<Hotel> hotel = std::make_shared<Hotel>();
};

// Changes the language while a screen is open. The expected text is looked up after the change, so
// it is the German one.
TEST_F(PropertyDetailsTests, OpenListsFollowLanguage)
{
    offer({107, 2, 11});
    // None would mean that the heading kept its old language, two that the new heading was added
    // beside an existing one.
    const auto expectOnce = [this](const QString &name) {
        EXPECT_EQ(driver.findAll(name).size(), 1u) << qPrintable(name);
    };
    show(std::make_shared<RZHotelFacilitiesListViewController>(hotel, Resvana::currentResvana(), QString()));
    speak("de");
    driver.settle();
    expectOnce(translatedStringForTag("hotel_facilities"));

    // Back to English first, so that the second screen also opens in another language than the one
    // it is switched to.
    speak("en");
    showBusinessSummary();
    speak("de");
    driver.settle();
    expectOnce(translatedStringForTag("ios_business_traveller_amenities"));
}

// The flag of businessFacilitiesForHotel decides whether amenities that cost extra, or whose price
// is unknown, are listed as well.
TEST_F(PropertyDetailsTests, ClassifiesBusinessAmenitiesAsFreeOrPaid)
{
    // In the first case 107 and 11 give free wifi and fitness, and 2 adds parking once paid
    // amenities count. In the second a bare "wifi" among the top facilities does not say that it
    // is free, so it appears in the longer list alone. In the third the hotel is sold out: its
    // three facility ids yield nothing, and "parking_free" from the top facilities gives parking
    // in both lists.
    const struct
    {
        QList<qint64> facilities;
        QStringList topFacilities;
        bool isSoldOut;
        QStringList free, includingPaid;
    } cases[] = {
        {{107, 2, 11}, {}, false, {"wifi", "fitness"}, {"wifi", "parking", "fitness"}},
        {{}, {"wifi"}, false, {}, {"wifi"}},
        {{107, 11, 17}, {"parking_free"}, true, {"parking"}, {"parking"}},
    };
    for (const auto &expected : cases) {
        offer(expected.facilities);
        hotel->topFacilities = expected.topFacilities;
        hotel->soldout = expected.isSoldOut;
        EXPECT_EQ(businessFacilitiesForHotel(*hotel, false), expected.free);
        EXPECT_EQ(businessFacilitiesForHotel(*hotel, true), expected.includingPaid);
    }
    // Builds on the last case, which left a sold-out hotel with free parking. The third argument
    // takes parking out, and the included breakfast is what remains.
    hotel->breakfastIncluded = true;
    EXPECT_EQ(businessFacilitiesForHotel(*hotel, false, {"parking"}), QStringList{"breakfast"});
}

TEST_F(PropertyDetailsTests, AddsBreakdownToBusinessSummaryAndOpensBusinessReviews)
{
    std::optional<HotelReviewSelection> opened;
    // Keeps the selection the route carries and accepts the route only if there is one, so a plain
    // request for reviews counts as unhandled.
    const Subscription reviews = provideRoute<HotelReviewsRoute>(
        [&](UIViewController &, const HotelReviewsRoute &route) { return (opened = route.upTo).has_value(); });
    hotel->hasBusinesBookersBadge = hotel->hasBadgeHotelOfTheYear = true;
    hotel->bestReview = std::make_shared<HotelReview>(HotelReview{.pros = "A quiet desk.",
                                                                  .cons = "Slow lift.",
                                                                  .score = 3.6f,
                                                                  .reviewerName = "Ada",
                                                                  .country = CountryCode("gb")});
    showBusinessSummary();
    // The breakdown arrives from the server after the screen has opened, hence the wait before the
    // screenshot.
    driver.waitFor("The score in detail");
    driver.settle();
    Driver::saveScreenshot("business-summary");
    driver.tap("Read all reviews");
    EXPECT_EQ(opened.value().kind, HotelReviewSelection::Kind::BusinessTravellers);

    // The categories are already loaded at this point, so their names have to follow the new
    // language on the open screen.
    EXPECT_TRUE(driver.sees("Cleanliness"));
    speak("de");
    driver.waitFor("Sauberkeit");
}

// The button leads to the room list once offers are known. The same open screen goes through three
// states: no offers, offers set on its own hotel, and offers that arrive with another object for
// the same property.
TEST_F(PropertyDetailsTests, BusinessSummaryOpensRoomListWithLoadedOffers)
{
    int opened = 0;
    std::shared_ptr<Hotel> openedFor;
    const Subscription rooms = provideRoute<AvailabilityRoute>([&](auto &, const AvailabilityRoute &route) {
        openedFor = route.hotel;
        // Counts first and compares afterwards, so the route is reported as handled on each call.
        return ++opened > 0;
    });
    show(std::make_shared<RZHotelBusinessSummaryController>(hotel));
    driver.tap("Select rooms");
    EXPECT_EQ(opened, 0) << "without offers";
    hotel->setRooms({std::make_shared<RZRoomBlock>()}); // a property of a confirmation has no stored number of rooms
    driver.tap("Select rooms");
    EXPECT_EQ(opened, 1);

    // The page below has loaded the offers of another day.
    const auto reloaded = hotel->copy();
    reloaded->setRooms({std::make_shared<RZRoomBlock>()});
    // Empties the hotel the screen was opened with. The next tap can succeed only through the
    // object named in the notification.
    hotel->clean();
    NotificationCenter::post(HotelWasUpdatedNotification, reloaded.get());
    driver.tap("Select rooms");
    EXPECT_EQ(opened, 2);
    // Compares the pointers, not the contents: the room list must receive the very object that was
    // announced.
    EXPECT_EQ(openedFor, reloaded);
}

TEST_F(PropertyDetailsTests, ShowsBusinessSummaryWithoutBreakdownWhenRequestFails)
{
    // Set before the screen opens, because opening it sends the request.
    injectFault({{"fault", "status"}, {"amount", 404}, {"calls", "resvanas.getHotelReviewScores"}});
    offer({163, 11});
    setPolicy("POLICY_HOTEL_INTERNET", "WiFi costs €5 a day.");
    hotel->info = "A hotel.";
    // The blanks around the text are there to be trimmed; the label expected below joins the
    // heading and the bare sentence.
    hotel->descriptions[7] = " Bring your passport.\n";
    showBusinessSummary();
    // Without this wait the missing breakdown would prove nothing, as it is also missing while the
    // request is under way.
    driver.waitUntil([&] { return hotel->reviewScoreBreakdown->loadFailed(); });
    Driver::saveScreenshot("business-summary-amenities");
    EXPECT_FALSE(driver.sees("The score in detail"));
    // One label holds both lines, so the policy's text has to sit with the note about the charge.
    EXPECT_TRUE(driver.sees("At an extra charge\nWiFi costs €5 a day."));
    EXPECT_TRUE(driver.sees("Important information, Bring your passport."));
}

// A policy shows up only beside an amenity that the hotel offers. Internet and fitness are offered
// here, parking is not, so its policy must stay hidden although it is set.
TEST_F(PropertyDetailsTests, ListsOnlyOfferedBusinessAmenitiesWithTheirPolicies)
{
    offer({107, 11});
    setPolicy("POLICY_HOTEL_INTERNET", "WiFi is free everywhere.");
    setPolicy("POLICY_HOTEL_PARKING", "Parking costs €9 a day.");
    show(std::make_shared<RZHotelBusinessFacilitiesController>(hotel));
    Driver::saveScreenshot("business-amenities");
    EXPECT_TRUE(driver.sees(heading(translatedStringForTag("ios_bb_hp_facilities_header"))));
    EXPECT_TRUE(driver.sees("WiFi is free everywhere."));
    EXPECT_TRUE(driver.sees(translatedStringForTag("ios_bb_hp_facilities_fit")));
    EXPECT_FALSE(driver.sees("Parking costs"));
}

TEST_F(PropertyDetailsTests, ListsInternetFirstAndAlertsWithoutRooms)
{
    // Both variants are scoped objects and have to live as long as the screen is being used.
    const ExperimentVariant banner("ios_hv_facilities_highly_rated_iphone", 1);
    const ExperimentVariant footer("select_rooms_on_facilities_iphone", 1);
    offer({1, 3, 5, 6, 7, 8, 9, 11, 48, 54, 107});
    setPolicy("POLICY_HOTEL_INTERNET", "WiFi is free everywhere.");
    hotel->hotelFacilitiesRating = 8;
    hotel->hotelFacilitiesReviewCount = hotel->reviewCount = 12;
    hotel->reviewScore = 8;
    hotel->setRooms({});
    const auto stay = Resvana::currentResvana();
    stay->setHotel(hotel);
    show(std::make_shared<RZHotelFacilitiesListViewController>(hotel, stay, QString()));
    Driver::saveScreenshot("facilities-list");
    EXPECT_EQ(
        driver.names().mid(1, 3),
        QStringList({"Guests rate these facilities highly. (12 reviews)", "Internet", "WiFi is free everywhere."}));
    bool showsRooms = false;
    const Subscription route = provideRoute<AvailabilityRoute>([&](auto &, const auto &) { return showsRooms = true; });
    // Closes the alert and waits until it has gone, so that the next tap reaches the button below.
    const auto expectAlert = [&] {
        driver.tap(button("Select"));
        EXPECT_TRUE(driver.sees(translatedStringForTag("no_rooms_available_title")));
        driver.tap(button("OK"));
        driver.settle();
    };
    expectAlert();

    // The stay gets another hotel while the screen keeps the one it was made with, so the button
    // has to ask the stay at each tap. An explicitly empty list of rooms raised the alert before;
    // this hotel never had its rooms set, and it raises the alert just as long as it is sold out.
    const auto loadedAnew = std::make_shared<Hotel>();
    loadedAnew->soldout = true;
    stay->setHotel(loadedAnew);
    expectAlert();
    EXPECT_FALSE(showsRooms);
    loadedAnew->soldout = false;
    driver.tap(button("Select"));
    EXPECT_TRUE(showsRooms);
}

// Covers the order of the matches first, then the cell that folds them away when they don't fit.
TEST_F(PropertyDetailsTests, ShowsMetPreferencesFirstAndExpandsOverflowingTags)
{
    RZUserProfile user;
    user.preferredFacilities = {2, 3, 4, 5, 11, 16, 17, 25, 28, 54, 107};
    user.minimumStarRating = 4;
    hotel->preferedMatchScore = 40;
    // Three of the eleven preferred facilities are met, and the flag covers the star rating, which
    // then comes first as "4+ stars".
    hotel->preferedMatchDetails = std::make_shared<RZPreferedMatchDetails>(RZPreferedMatchDetails{{3, 54, 107}, true});
    const std::vector<PreferenceMatch> matches = preferenceMatches(*hotel, user);
    EXPECT_EQ(matches.front().name, "4+ stars");
    // Holds if no unmet preference stands before a met one; the order within both groups is left
    // open.
    EXPECT_TRUE(std::ranges::is_partitioned(matches, &PreferenceMatch::isMet));

    const auto cell = std::make_shared<RKCMatchForYouCell>(*hotel, user);
    const auto summary = std::make_shared<RZBusinessSummaryCell>();
    offer({107, 11});
    hotel->businessReviewScore = 8.4f;
    // Configured after the facilities and the score are set, because the cell takes its content
    // from the hotel in this call.
    summary->configureWithHotel(*hotel, resvanaSubtitle());
    const auto table = std::make_shared<StaticRowsTable>(StaticRowsTable::Cells{summary, cell});
    table->setRowHeight(UITableViewAutomaticDimension);
    table->setFrame(driver.window()->bounds());
    driver.open(table);
    Driver::saveScreenshot("match-for-you");
    // Read after the table has been opened, when the cell has got its collapsed height from the
    // layout.
    const double collapsed = cell->bounds().height();
    EXPECT_TRUE(driver.sees("Show more"));
    cell->toggleSize();
    EXPECT_GT(cell->heightForWidth(375), collapsed);
}
