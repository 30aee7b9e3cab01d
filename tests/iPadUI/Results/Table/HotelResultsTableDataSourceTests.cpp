/*
 * Checks how the tablet's list of results places, selects and swipes its cards, and when it shows
 * banners. The data source fills a real table from the shared results and reports taps to a
 * delegate that records them. Tests that change the results or the account reload the data source
 * and settle before they look.
 */
#include "iPadUI/Results/Table/HotelResultsTableDataSource.h"

#include "Core/Account/DemoSignIn.h"
#include "Core/DataModel/Loyalty/LoyaltySwitches.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/PhotosOnScreen.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/ResultsUnderTest.h"

namespace {

// Remembers the last opened and the last removed hotel, so a test can tell a tap on a card from a
// tap on its swipe button. Favourites and sharing are ignored.
struct ListOwner : Object, HotelResultsTableDelegate
{
    void didSelectHotel(const std::shared_ptr<Hotel> &hotel) override { opened = hotel; }
    void actionFavorite(const std::shared_ptr<Hotel> &, SwipeableHotelCell &) override {}
    void actionShareFromSwipe(const std::shared_ptr<Hotel> &, SwipeableHotelCell &) override {}
    void actionRemove(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &) override { removed = hotel; }
    void showLumaroIntroduction() override { hasOpenedIntroduction = true; }

    std::shared_ptr<Hotel> opened, removed;
    bool hasOpenedIntroduction = false;
};

class HotelResultsTableDataSourceTests : public ResultsUnderTest
{
protected:
    HotelResultsTableDataSourceTests()
    {
        useTablet({560, 900});
        driver.open(table);
        // The table is on screen before the data source is attached, and the delegate is set
        // before the list settles.
        dataSource = std::make_shared<HotelResultsTableDataSource>(table, nullptr);
        dataSource->setDelegate(owner);
        driver.settle();
    }

    // Drags a card 100 points to the left from the middle of its name, which uncovers its buttons.
    // The card has to be on screen.
    void swipe(const Hotel &hotel)
    {
        const QPointF middle = driver.find(hotel.name).frame().center();
        driver.drag(middle, middle - QPointF(100, 0));
        driver.settle();
    }

    // Taken before a test filters the results, so the indexes keep pointing to the same hotels
    // afterwards.
    const Hotels hotels = results().primaryRelevant();
    const std::shared_ptr<UITableView> table = std::make_shared<UITableView>(QRectF(0, 0, 560, 900));
    const std::shared_ptr<ListOwner> owner = std::make_shared<ListOwner>();
    std::shared_ptr<HotelResultsTableDataSource> dataSource;
};

} // namespace

TEST_F(HotelResultsTableDataSourceTests, ScrollsToSelectedPropertyAndShowsFilteredOneOnTop)
{
    dataSource->selectHotel(hotels[30]);
    driver.settle();
    EXPECT_TRUE(driver.find(hotels[30]->name).isSelected());
    EXPECT_FALSE(dataSource->extraHotel());

    // The filter hides this hotel from the list, so selecting it has to bring it back as an extra
    // card.
    results().filters().hotelID.filterHotel(*hotels[40]);
    dataSource->selectHotel(hotels[40]);
    // The extra card takes section 0, and the first ordinary result stands at the start of section
    // 1.
    EXPECT_EQ(dataSource->indexPathForHotel(*hotels[40]), IndexPath(0, 0));
    EXPECT_EQ(dataSource->hotelForIndexPath({1, 0}), hotels[0]);
    driver.waitUntil([this] { return hasAllPhotos(*driver.window()); });
    driver.settle();
    Driver::saveScreenshot("Tablet result cards");

    dataSource->selectHotel(nullptr);
    // Without the selection the filtered hotel has no place in the list, so the lookup yields an
    // empty result.
    EXPECT_FALSE(dataSource->indexPathForHotel(*hotels[40]));
}

TEST_F(HotelResultsTableDataSourceTests, SwipedCardSurvivesReloadAndClosesWhenAnotherIsTapped)
{
    swipe(*hotels[0]);
    // Reloading between the swipe and the tap would close the card if its open state were lost
    // with the cell.
    dataSource->reloadData();
    driver.settle();
    driver.tap(button("Hide"));
    EXPECT_EQ(owner->removed, hotels[0]);
    EXPECT_FALSE(owner->opened);

    // A tap on another card both opens that hotel and closes the swiped one.
    driver.tap(hotels[1]->name);
    EXPECT_EQ(owner->opened, hotels[1]);
    EXPECT_FALSE(driver.sees(button("Hide")));
}

TEST_F(HotelResultsTableDataSourceTests, ClosedLowAvailabilityBannerReturnsForAnotherPlace)
{
    // Delivers a first batch with 12 percent still available. The banner states the share that is
    // gone, 100 - 12 = 88.
    const auto receive = [&] {
        const HotelBatch batch{.hotels = {{1, hotels[0]}},
                               .isFirst = true,
                               .summary = {.lowAvailability = true, .availablePercentage = 12}};
        static_cast<HotelDownloaderParent &>(results()).takeBatch(batch, "test");
        dataSource->reloadData();
        driver.settle();
    };
    receive();
    driver.tap("Close");
    // The same low availability arrives again, and the banner must stay closed for this place.
    receive();
    EXPECT_FALSE(driver.sees("88%"));

    stay().setDestination(place("vienna"));
    // The new search replaces the earlier one, so the closing no longer applies when the next
    // batch comes in.
    results().search(stay().searchOptions(), "test", {}, {}, HotelResults::Earlier::Replace);
    receive();
    EXPECT_TRUE(driver.sees("88%"));
    Driver::saveScreenshot("Tablet results, little left");
}

TEST_F(HotelResultsTableDataSourceTests, TellsAspiringMemberBelowThirdPropertyHowManyStaysAreLeft)
{
    signInToDemoAccount("three@example.com");
    LoyaltySwitches::current().aspiringLumaroBanner = true;
    dataSource->reloadData();
    driver.settle();
    Driver::saveScreenshot("aspiring member in results");
    // The fourth property is the first row of section 2, so the list breaks after the third, where
    // the banner belongs.
    EXPECT_EQ(dataSource->indexPathForHotel(*hotels[3]), IndexPath(2, 0));
    driver.tap(translatedStringForTag("aspiring_lumaro_ipad_resvanas_left_2"));
    EXPECT_TRUE(owner->hasOpenedIntroduction);
}
