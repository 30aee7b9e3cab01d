/*
 * Checks the texts, colours and layout of a result card for one made-up hotel, and the height of
 * the table row around it. The fixture fixes the clock and starts a new stay, so dates and offers
 * for today come out the same in each run. A test changes the hotel, the search, the language or
 * the currency, configures the card again and reads its texts in order through the driver. The
 * layout test goes through languages, text sizes and widths, and the last test covers the row's
 * estimated and real heights.
 */
#include "Core/DataModel/Hotel/UserData/PartnerBonus.h"
#include "Core/DataModel/Hotel/UserData/ViewedHotels.h"
#include "Core/DataModel/Locations/Address.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/References/HotelFacility.h"
#include "Core/DataModel/References/HotelType.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/CurrencyServerDouble.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Calendar.h"
#include "Support/Driver.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Results/Card/HotelSearchResultCardView.h"
#include "iPhoneUI/ViewControllers/Results/Card/ResultRows.h"

#include <gtest/gtest.h>

namespace {

// The plain hotel that the tests start from. Each call makes a new one, so changes made for one
// case do not reach the next. Its price covers the whole stay, which is why the card says "3
// nights from €630".
std::shared_ptr<Hotel> harbourHouse()
{
    const auto hotel = std::make_shared<Hotel>();
    hotel->hotel_id = 7;
    hotel->name = "Harbour House";
    hotel->hotel_class = HotelClass(3);
    hotel->type = HotelTypesCache::instance().forID(204);
    hotel->reviewScore = 9.1f;
    hotel->reviewCount = 120;
    hotel->currencyCode = CurrencyCode("EUR");
    hotel->searchedMinPrice = Price{630, hotel->currencyCode};
    return hotel;
}

// Serves as both plug-ins. The last view lies nine days before the fixed present, and the bonus
// text repeats the hotel's points, so 500 points read "500 miles".
struct Partner : PartnerBonus, ViewedHotels
{
    QDateTime lastViewed(const Hotel &) const override { return Calendar::now().addDays(-9); }
    QString bonusString(const Hotel &hotel) const override { return QString("%1 miles").arg(hotel.bonusPoints); }
};

class ResultCardTests : public ScreensUnderTest
{
protected:
    ResultCardTests()
    {
        // Expected texts contain dates based on this day, such as "01 Mar 2025" for a stay one
        // year earlier.
        Calendar::setNow(QDateTime({2026, 3, 1}, {12, 0}, Calendar::zone()));
        Resvana::setCurrentResvana(std::make_shared<Resvana>());
        // Check-in is on 6 March, five days ahead, so offers that hold only for tonight stay
        // hidden unless a test moves the date.
        stay().setCheckin(Calendar::today().addDays(5));
    }

    static Resvana &stay() { return *Resvana::currentResvana(); }

    void show(const std::shared_ptr<Hotel> &hotel, double width, bool isFavorite, bool isDistanceViewVisible)
    {
        constexpr int nights = 3;
        card->configureWithHotel(hotel, nights, isFavorite, isDistanceViewVisible);
        // The height is computed for the same width, nights and favourite state as the card was
        // configured with; otherwise the texts would not fit the frame.
        card->setFrame({5, 5, width, HotelSearchResultCardView::cardHeightForWidth(width, *hotel, nights, isFavorite)});
    }

    // The card's texts except the distance, in reading order.
    QStringList texts(const std::shared_ptr<Hotel> &hotel)
    {
        // Hides the distance, so the texts depend only on the hotel and the stay.
        show(hotel, 365, false, false);
        driver.settle();
        return driver.names();
    }

    const std::shared_ptr<HotelSearchResultCardView> card = std::make_shared<HotelSearchResultCardView>();
};

} // namespace

TEST_F(ResultCardTests, ShowsPropertyHighlights)
{
    // Each case changes one trait of the plain hotel and lists all the texts expected, so an extra
    // or misplaced text fails as well. For example, 4 reviews are too few for the score to appear,
    // and 6.9 is shown as a number without a word of praise.
    const struct
    {
        const char *name;
        std::function<void(Hotel &)> change;
        QStringList texts;
    } cases[] = {
        {"as it is", [](Hotel &) {}, {"Harbour House", "Superb, 9.1", "3 nights from €630"}},
        {"few reviews", [](Hotel &hotel) { hotel.reviewCount = 4; }, {"Harbour House", "3 nights from €630"}},
        {"a lower score",
         [](Hotel &hotel) { hotel.reviewScore = 6.9f; },
         {"Harbour House", "Score: 6.9", "3 nights from €630"}},
        {"praise",
         [](Hotel &hotel) { hotel.reinforcementMessageServer = "Great location"; },
         {"Harbour House", "Superb, 9.1 - Great location", "3 nights from €630"}},
        {"praise without a score",
         [](Hotel &hotel) {
             // A negative score means that there is none, so the praise stands alone without a
             // score in front of it.
             hotel.reviewScore = -1;
             hotel.reinforcementMessageServer = "Great location";
         },
         {"Harbour House", "Great location", "3 nights from €630"}},
        {"no stars",
         [](Hotel &hotel) { hotel.hotel_class = {}; },
         {"Harbour House", "Hotel", "Superb, 9.1", "3 nights from €630"}},
        {"a match",
         [](Hotel &hotel) { hotel.preferedMatchScore = 87; },
         {"Harbour House", "87% match for you", "Superb, 9.1", "3 nights from €630"}},
        {"few rooms",
         [](Hotel &hotel) { hotel.availableRooms = 2; },
         {"Harbour House", "Superb, 9.1", "Only 2 rooms left", "3 nights from €630"}},
        {"late, with few rooms",
         [](Hotel &hotel) {
             // Only one of the two warnings fits: the late check-in replaces "Only 2 rooms left".
             hotel.availableRooms = 2;
             hotel.checkinTodayUntilMinutes = 30;
         },
         {"Harbour House", "Superb, 9.1", "Last hour to check in today", "3 nights from €630"}},
        {"without a card",
         [](Hotel &hotel) { hotel.ccRequired = false; },
         {"Harbour House", "Superb, 9.1", "Reserve without a credit card", "3 nights from €630"}},
        {"tonight without a card, searched for later",
         [](Hotel &hotel) { hotel.setNoCCAfterFour(true); },
         {"Harbour House", "Superb, 9.1", "3 nights from €630"}},
        {"reduced",
         [](Hotel &hotel) {
             // The discount is cut to whole percent, so 30.9 becomes 30 and never promises more
             // than the hotel gives.
             hotel.rackRatePercentage = 30.9;
             hotel.isLastMinuteDeal = true;
         },
         {"Harbour House", "Superb, 9.1", "30% off", "Last-minute deal", "3 nights from €630"}},
        {"no price", [](Hotel &hotel) { hotel.searchedMinPrice.reset(); }, {"Harbour House", "Superb, 9.1"}},
        {"sold out",
         [](Hotel &hotel) {
             // Everything that would advertise a room is set here on purpose. Sold out has to
             // suppress the offers and the praise and replace the price, leaving the last
             // reservation, the name and the score.
             hotel.soldout = true;
             hotel.availableRooms = 2;
             hotel.ccRequired = false;
             hotel.isSmartDeal = true;
             hotel.rackRatePercentage = 40;
             hotel.reinforcementMessageServer = "Great location";
             hotel.lastReservationText = "Gone an hour ago";
         },
         {"Sold out", "Gone an hour ago", "Harbour House", "Superb, 9.1", "Sold out"}},
    };
    driver.open(card);
    for (const auto &[name, change, expected] : cases) {
        SCOPED_TRACE(name);
        const auto hotel = harbourHouse();
        change(*hotel);
        EXPECT_EQ(texts(hotel), expected);
    }
}

TEST_F(ResultCardTests, DoesNotCallPaidWifiFree)
{
    driver.open(card);
    const auto hotel = harbourHouse();
    hotel->facilities[163] = HotelFacilitiesCache::instance().forID(163);
    speak("ja");
    // Index 2 is the first text after the name and the score. If the card has fewer texts, value()
    // returns an empty string and the check fails without a crash.
    EXPECT_EQ(texts(hotel).value(2), "Wi-Fi");
}

TEST_F(ResultCardTests, TextsDependOnSearch)
{
    driver.open(card);
    const auto hotel = harbourHouse();
    hotel->hotelFacilitiesRating = 8;
    hotel->hotelFacilitiesRatingMessage = "Great for children";
    hotel->setNoCCAfterFour(true);
    const ExperimentVariant facilities("sr_great_facilities_review_score_iphone", 2);
    // The search is for a later day and has no children, so neither the facilities praise nor the
    // offer without a credit card shows yet.
    EXPECT_EQ(texts(hotel), QStringList({"Harbour House", "Superb, 9.1", "3 nights from €630"}));

    // From here only the search changes, not the hotel: a child brings the praise and the
    // recommendation, and check-in today brings the offer without a card.
    stay().setGuestInfo(RZGuestInfo(2, 1, {4}));
    stay().setCheckin(Calendar::today());
    EXPECT_EQ(texts(hotel),
              QStringList({"Harbour House", "Superb, 9.1 - Great for children", "No credit card needed",
                           "Pay at the property", "Recommended for 2 adults and 1 child", "3 nights from €630"}));
}

TEST_F(ResultCardTests, ShowsDistanceFromSearchedAddress)
{
    driver.open(card);
    const auto hotel = harbourHouse();
    hotel->location = {52.37, 4.9};
    const auto addressAt = [](double latitude) {
        return Address::withPlacemark({.name = "Pier 3", .location = CLLocationCoordinate2D{latitude, 4.9}});
    };
    const auto textsAfterSearchFor = [&](const std::shared_ptr<const Location> &place) {
        stay().setDestination(place);
        // The card is to be judged against this place, so a search for it is started, but its
        // hotels are not needed and it is cancelled at once.
        HotelResults::instance().search(stay().searchOptions(), "test")->cancel();
        return texts(hotel);
    };
    stay().setSearchLocation(addressAt(52.379));
    // The latitudes differ by 0.009 degrees, and at about 111 km a degree that is 1.0 km. The next
    // address is 0.02 degrees away, about 2.2 km, and is reported as outside the area.
    EXPECT_EQ(textsAfterSearchFor(addressAt(52.379)).value(2), "1.0 km away");
    EXPECT_EQ(textsAfterSearchFor(addressAt(52.39)).value(2), "Outside your search area");
    const auto area = std::make_shared<City>(Location::regionOnMap, "Selected area", CountryCode("nl"),
                                             CLLocationCoordinate2D{52.4, 4.9});
    // An area chosen on the map has no single point to measure from, so no distance text is
    // expected.
    EXPECT_EQ(textsAfterSearchFor(area), QStringList({"Harbour House", "Superb, 9.1", "3 nights from €630"}));
}

TEST_F(ResultCardTests, ShowsUserSpecificDetails)
{
    driver.open(card);
    const auto hotel = harbourHouse();
    hotel->bonusPoints = 500;
    PartnerBonus::plugIn(std::make_shared<Partner>());
    ViewedHotels::plugIn(std::make_shared<Partner>());
    EXPECT_EQ(texts(hotel), QStringList({"Harbour House", "Viewed", "Superb, 9.1", "500 miles", "3 nights from €630"}));
    // A viewed hotel is marked twice, by the word after its name and by a grey card.
    EXPECT_EQ(card->backgroundColor(), resvanaGrayColor04());
}

TEST_F(ResultCardTests, PricesFollowTheCurrencyAndItsRates)
{
    driver.open(card);
    const auto hotel = harbourHouse();
    // The rate says how many euros one dollar buys, so prices are divided by it: 630 / 0.5 =
    // 1,260. The second rate must take effect on the same hotel, without a stale price.
    readPricesIn(CurrencyCode("USD"), {{CurrencyCode("EUR"), 0.5}});
    EXPECT_EQ(texts(hotel).back(), "3 nights from US$1,260");
    readPricesIn(CurrencyCode("USD"), {{CurrencyCode("EUR"), 1}});
    EXPECT_EQ(texts(hotel).back(), "3 nights from US$630");
    // The currency manager is shared, and the other tests here expect prices in the hotel's own
    // euros.
    CurrencyManager::instance()->setUseHotelCurrency(true);
}

// In every language, text size and width, no element overlaps another or leaves the card.
TEST_F(ResultCardTests, ElementsDoNotOverlapOrOverflow)
{
    // Carries long texts and many highlights at once, so the card is as crowded as it can get in
    // this test.
    const auto rich = harbourHouse();
    rich->name = "The Old Harbour House and Gardens at the End of the Pier";
    rich->preferred = true;
    rich->availableRooms = 2;
    rich->ccRequired = false;
    rich->isFlashDeal = true;
    rich->rackRatePercentage = 35;
    rich->preferedMatchScore = 87;
    rich->bonusPoints = 500;
    rich->lastReservationText = "Somebody reserved a room here only 12 minutes ago, from a place far away";
    rich->reinforcementMessageServer = "Guests love the location";
    stay().setGuestInfo(RZGuestInfo(4, 2, {3}));
    PartnerBonus::plugIn(std::make_shared<Partner>());
    ViewedHotels::plugIn(std::make_shared<Partner>());
    driver.open(card);

    for (const char *language : {"en", "de", "ar", "ja"}) {
        speak(language);
        using enum UIContentSizeCategory;
        for (const auto size : {Large, AccessibilityExtraExtraExtraLarge}) {
            setPreferredContentSizeCategory(size);
            // Four languages, two text sizes and two widths make 16 layouts, and the trace names
            // the one that failed.
            for (const double width : {310, 365}) {
                SCOPED_TRACE(QString("%1, size %2, %3 wide").arg(language).arg(int(size)).arg(width).toStdString());
                show(rich, width, true, true);
                driver.settle();
                std::vector<QRectF> places;
                for (const auto &part : card->subviews()) {
                    // Hidden parts take no space on screen, so their frames are allowed to overlap
                    // others.
                    if (part->isHidden())
                        continue;
                    EXPECT_TRUE(card->bounds().contains(part->frame())) << qPrintable(part->accessibilityLabel());
                    // Compares a part with those before it, which covers each pair once. Frames
                    // that merely touch do not intersect.
                    for (const QRectF &other : places)
                        EXPECT_FALSE(other.intersects(part->frame())) << qPrintable(part->accessibilityLabel());
                    places.push_back(part->frame());
                    if (const auto *label = dynamic_cast<const UILabel *>(part.get())) {
                        // Catches texts that are cut off inside a frame that is itself well
                        // placed: the height needed at the label's width may exceed its real
                        // height by half a point of rounding at most.
                        EXPECT_LE(label->sizeThatFits({part->bounds().width(), 0}).height(),
                                  part->bounds().height() + 0.5)
                            << qPrintable(part->accessibilityLabel());
                    }
                }
            }
            Driver::saveScreenshot(QString("Result card, %1, size %2").arg(language).arg(int(size)));
        }
    }
    // The loops end with Japanese and the largest text size, so the sold-out picture is taken with
    // both.
    rich->soldout = true;
    show(rich, 365, false, true);
    driver.settle();
    Driver::saveScreenshot("Result card, sold out");
}

TEST_F(ResultCardTests, RowsReserveSpaceForUsersOwnStay)
{
    const auto rows = std::make_shared<ResultRows>();
    rows->hotels = {harbourHouse()};
    const auto table = std::make_shared<UITableView>(QRectF(0, 0, 375, 667));
    // Before the row has been laid out this is only a guess, which the real height then differs
    // from. Afterwards the same call must return the real height, so the table does not jump when
    // it scrolls back.
    const double estimated = HotelSearchResultCell::estimateCellHeightForTable(*table, *rows->hotels[0]);
    table->setDataSource(rows);
    table->setDelegate(rows);
    driver.open(table);
    const double height = table->rectForRowAtIndexPath({0, 0}).height();
    EXPECT_NE(height, estimated);
    EXPECT_EQ(HotelSearchResultCell::estimateCellHeightForTable(*table, *rows->hotels[0]), height);

    rows->details.lastCheckin = Calendar::today().addYears(-1);
    // Changing the details alone does not update the row; reloading makes the table configure and
    // measure it again.
    table->reloadData();
    driver.settle();
    // The row is a single accessibility element, so its texts arrive joined in one string and not
    // as a list.
    EXPECT_EQ(driver.names(),
              QStringList("Harbour House, Superb, 9.1, 3 nights from €630, 0.0 km, "
                          "You stayed here on 01 Mar 2025"));
    // The line about the user's own stay adds 35 points to the row.
    EXPECT_EQ(table->rectForRowAtIndexPath({0, 0}).height(), height + 35);
    // A stay that begins today is worded as going on, not as past.
    rows->details.lastCheckin = Calendar::today();
    table->reloadData();
    driver.settle();
    EXPECT_TRUE(driver.sees("You're staying here on 01 Mar 2026"));
}
