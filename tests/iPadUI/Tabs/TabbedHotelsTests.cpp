/*
 * Opens hotels named by single letters as tabs in a sheet above a home screen, then selects,
 * closes and replaces them. The tabs live in the shared RZHotelTabsViewDataSource, which the tests
 * read back as a short string such as "A[B]C". The page below the tabs comes from a factory
 * callback, which notes in shownPage the hotel it was last asked for.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Foundation/Device.h"
#include "iPadUI/Tabs/TabbedHotelsViewController.h"
#include "iPhoneUI/ViewControllers/ScreensUnderTest.h"

namespace {

class TabbedHotelsTests : public ScreensUnderTest
{
protected:
    TabbedHotelsTests()
    {
        Device::setTablet(true);
        // The window is opened anew so that it is created after the device has become a tablet.
        driver.closeWindow();
        driver.openWindow({768, 1024});
        driver.open(std::make_shared<UINavigationController>(home));
    }

    // Each call makes a new object with the letter as its id. Opening "B" twice therefore passes
    // two different pointers, and finding the existing tab can't rest on pointer equality.
    static std::shared_ptr<Hotel> hotelNamed(char name)
    {
        const auto hotel = std::make_shared<Hotel>();
        hotel->hotel_id = name;
        hotel->name = QString("Hotel ") + name;
        hotel->cityName = "Lisbon";
        return hotel;
    }
    void openHotels(std::string_view names)
    {
        for (const char name : names) {
            const auto sheet = home->currentModelVC();
            // The first hotel is opened from home, as no sheet exists yet; later ones are opened
            // from the root of the sheet, as a link within it would do.
            TabbedHotelsViewController::openHotel(sheet ? *sheet->rootViewController() : *home, {hotelNamed(name), {}},
                                                  [this](const HotelRoute &route) {
                                                      shownPage = route.hotel->name;
                                                      return std::make_shared<UIViewController>();
                                                  });
            driver.settle();
        }
    }
    // The tabs' letters; the selected one is in brackets.
    QString tabs() const
    {
        QString letters;
        for (size_t index = 0; index < source.count(); ++index)
            letters += QString(index == source.selection() ? "[%1]" : "%1").arg(source.hotelAt(index)->name.back());
        return letters;
    }

    const std::shared_ptr<IPadViewController> home = std::make_shared<IPadViewController>();
    RZHotelTabsViewDataSource &source = RZHotelTabsViewDataSource::shared();
    QString shownPage;
};

} // namespace

TEST_F(TabbedHotelsTests, SelectsExistingTabWhenOpenedAgain)
{
    openHotels("ABCB");
    EXPECT_EQ(tabs(), "A[B]C");
    EXPECT_TRUE(driver.find(button("Hotel B")).isSelected());
    // Only the factory sets shownPage, so this tap must ask it for hotel A's page again.
    driver.tap(button("Hotel A"));
    EXPECT_EQ(shownPage, "Hotel A");
    EXPECT_FALSE(driver.find(button("Hotel B")).isSelected());
}

// Closing the selected A in "[A]BC" selects the last tab, C, not the neighbour B. The sheet goes
// away with its last tab.
TEST_F(TabbedHotelsTests, ClosingSelectedTabShowsLastAndClosingLastClosesSheet)
{
    openHotels("ABCA");
    driver.tap(button("Close Hotel A"));
    EXPECT_EQ(tabs(), "B[C]");
    EXPECT_EQ(shownPage, "Hotel C");
    driver.tap(button("Close Hotel C"));
    driver.tap(button("Close Hotel B"));
    EXPECT_FALSE(home->currentModelVC());
}

// Closing A moves the selected B from index 1 to 0. If the selection kept its old index, the
// replacement would hit C and give "B[C]" instead of "[C]C".
TEST_F(TabbedHotelsTests, ReplacesSelectedTabAfterEarlierOneWasClosed)
{
    openHotels("ABCB");
    driver.tap(button("Close Hotel A"));
    source.replaceSelectedHotel(hotelNamed('C'));
    EXPECT_EQ(tabs(), "[C]C");
    driver.findAll(button("Close Hotel C")).back().tap();
    EXPECT_EQ(tabs(), "[C]") << "Only the tapped one of two equal tabs closes";
}

TEST_F(TabbedHotelsTests, StartsAtRightEdgeInArabic)
{
    speak("ar");
    openHotels("AB");
    EXPECT_GT(driver.find(button("Hotel A")).frame().left(), driver.find(button("Hotel B")).frame().left());
}
