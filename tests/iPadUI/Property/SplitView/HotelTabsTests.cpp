/*
 * Checks the tabs of hotels opened in the tablet's sheet: their order, selection, closing and what
 * survives a change of search, account or language. The sheet and the tests work on the same
 * shared RZHotelTabsViewDataSource, so a hotel set on the split view appears in tabs(), and some
 * tests fill the source without opening a sheet. tabs() turns its state into a short text such as
 * "A[B]C" for comparing.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/Identity/TestAccount.h"
#include "UI/ScreensUnderTest.h"
#include "iPadUI/Property/SplitView/RZHotelSplitViewController.h"

namespace {

class HotelTabsTests : public ScreensUnderTest, public ServersUnderTest
{
protected:
    HotelTabsTests()
    {
        useTablet();
        driver.open(std::make_shared<UINavigationController>(home));
    }

    // Each call makes a new object, so opening B twice gives two hotels that agree in hotel_id but
    // are not the same pointer.
    static std::shared_ptr<Hotel> hotelNamed(char name)
    {
        const auto hotel = std::make_shared<Hotel>();
        hotel->hotel_id = name;
        hotel->name = QString("Hotel ") + name;
        hotel->cityName = "Lisbon";
        return hotel;
    }
    // Opens the hotels one after the other in a single sheet, so the last letter is the page shown
    // at the end. With "ABCB" that is B again, in its earlier tab.
    void openHotels(std::string_view names)
    {
        const auto splitView = std::make_shared<RZHotelSplitViewController>(Resvana::currentResvana(), true);
        presentInSheet(*home, [&] { return splitView; });
        for (const char name : names) {
            splitView->setHotel(hotelNamed(name), {});
            driver.settle();
        }
    }
    // The tabs' letters; the selected one is in brackets.
    QString tabs() const
    {
        QString letters;
        // The letter is the last character of the hotel's name, so names must not be empty.
        for (size_t index = 0; index < source.count(); ++index)
            letters += QString(index == source.selection() ? "[%1]" : "%1").arg(source.hotelAt(index)->name.back());
        return letters;
    }

    const std::shared_ptr<IPadViewController> home = std::make_shared<IPadViewController>();
    RZHotelTabsViewDataSource &source = RZHotelTabsViewDataSource::shared();
};

} // namespace

TEST_F(HotelTabsTests, SelectsExistingTabWhenOpenedAgain)
{
    openHotels("ABCB");
    EXPECT_EQ(tabs(), "A[B]C");
    EXPECT_TRUE(driver.find(button("Hotel B")).isSelected());
    driver.tap(button("Hotel A"));
    EXPECT_TRUE(driver.sees(heading("Hotel A")));
    EXPECT_FALSE(driver.find(button("Hotel B")).isSelected());
}

TEST_F(HotelTabsTests, ClosingSelectedTabShowsLastAndClosingLastClosesSheet)
{
    openHotels("ABCA");
    // A is selected again by the fourth letter. Closing it selects C, the last tab, and not its
    // neighbour B.
    driver.tap(button("Close Hotel A"));
    EXPECT_EQ(tabs(), "B[C]");
    EXPECT_TRUE(driver.sees(heading("Hotel C")));
    driver.tap(button("Close Hotel C"));
    driver.tap(button("Close Hotel B"));
    EXPECT_FALSE(home->currentModelVC());
}

TEST_F(HotelTabsTests, ReplacesSelectedTabAfterEarlierOneWasClosed)
{
    openHotels("ABCB");
    // Closing A moves the selected B from index 1 to 0. The replacement must follow it there; with
    // the old index it would hit C.
    driver.tap(button("Close Hotel A"));
    source.replaceSelectedHotel(hotelNamed('C'));
    EXPECT_EQ(tabs(), "[C]C");
    // Both tabs now have the same hotel_id, so the one to close can't be told by its hotel.
    driver.findAll(button("Close Hotel C")).back().tap();
    EXPECT_EQ(tabs(), "[C]") << "Only the tapped one of two equal tabs closes";
}

TEST_F(HotelTabsTests, UsesResultsOnlyForTheirSearchAndAccount)
{
    Resvana &stay = *Resvana::currentResvana();
    RZSearchOptions search = *stay.searchOptions();
    const AtlasPlace &place = *servers().world().atlas().matching("salzburg", 1).at(0);
    search.setDestination(std::make_shared<City>(place.id, place.name, CountryCode(place.countryCode),
                                                 CLLocationCoordinate2D{place.latitude, place.longitude}));
    stay.setSearchOptions(search);
    HotelResults &results = HotelResults::instance();
    const auto call = results.search(std::make_shared<RZSearchOptions>(search), "test");
    // Stops the test if nothing was found, since front() needs at least one result.
    ASSERT_TRUE(waitFor([&] { return results.hasAnyResults() && !results.isLoading(); }));

    const auto result = results.allRelevant().front();
    const auto opened = hotelNamed('A');
    // Same id, but another object than the search result. The comparisons below are of pointers
    // and tell which of the two the tab hands out.
    opened->hotel_id = result->hotel_id;
    source.addHotel(opened);
    EXPECT_EQ(source.hotelAt(0), result);

    RZSearchOptions longer = search;
    // One more night makes it another search, so the tab falls back to the hotel it was opened
    // with. Setting the first search again brings the result back.
    longer.setNumberOfNights(search.numberOfNights() + 1);
    stay.setSearchOptions(longer);
    EXPECT_EQ(source.hotelAt(0), opened);
    stay.setSearchOptions(search);
    EXPECT_EQ(source.hotelAt(0), result);
    // The results were found without this session, so they no longer count even though the search
    // is the same.
    AccountSession::begin("token");
    EXPECT_EQ(source.hotelAt(0), opened);
}

TEST_F(HotelTabsTests, KeepTabsAfterExpiredSessionUntilAnotherUserSignsIn)
{
    // Lets the session expire and signs in after it. The tabs must outlast the expiry itself, as
    // it isn't known yet who comes next: ada keeps hers, while for ben the tabs behind the open
    // page go.
    const auto signInAgain = [this](const char *name, qint64 user) {
        TestAccount::signOut(AccountSession::End::TokenExpired);
        EXPECT_EQ(tabs(), "AB[C]");
        TestAccount::signIn(name, user);
        driver.settle();
    };
    TestAccount::signIn("ada", 1);
    openHotels("ABC");
    signInAgain("ada", 1);
    EXPECT_EQ(tabs(), "AB[C]");
    EXPECT_TRUE(driver.sees(button("Close Hotel A")));
    signInAgain("ben", 2);
    EXPECT_EQ(tabs(), "[C]") << "the open page keeps its tab";
    EXPECT_FALSE(driver.sees(button("Close Hotel A")));
    EXPECT_TRUE(driver.sees(button("Close Hotel C")));
}

TEST_F(HotelTabsTests, TranslatesScoreWordsOfAllTabs)
{
    const Hotels hotels{hotelNamed('A'), hotelNamed('B')};
    for (const auto &hotel : hotels) {
        hotel->reviewScore = 9;
        // Set by hand in English, so a German word at the end can come just from the change of
        // language. It has to arrive in these same objects, not merely in the selected tab's.
        hotel->reviewScoreWord = "Superb";
        source.addHotel(hotel);
    }
    speak("de");
    for (const auto &hotel : hotels)
        EXPECT_EQ(hotel->reviewScoreWord, "Hervorragend");
}

TEST_F(HotelTabsTests, StartsAtRightEdgeInArabic)
{
    speak("ar");
    openHotels("AB");
    // The first tab stands furthest right.
    EXPECT_GT(driver.find(button("Hotel A")).frame().left(), driver.find(button("Hotel B")).frame().left());
}
