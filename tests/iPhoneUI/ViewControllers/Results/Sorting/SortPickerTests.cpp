/*
 * Tests the sort orders offered for hotel results: the picker's fallback for a hidden order, the
 * table's reports to its delegate, and the orders and labels that depend on destination and
 * request identity. The last test works on shared objects, so it sets the identity flag and the
 * sort order again once it has used them.
 */
#include "iPhoneUI/ViewControllers/Results/Sorting/SortPicker.h"

#include "Core/DataModel/Locations/Airport.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Support/Driver.h"
#include "iPhoneUI/ViewControllers/Results/Sorting/ResultsSorting.h"
#include "iPhoneUI/ViewControllers/Results/Sorting/SortPickerTable.h"

#include <gtest/gtest.h>

namespace {

// Keeps the reported sort types in order and with repeats, so a test can tell one report from two.
struct Chosen : Object, SortPickerTableDelegate
{
    void sortPickerTableDidChangeSort(SortPickerTable &, HotelSortType type) override { types.push_back(type); }
    std::vector<HotelSortType> types;
};

} // namespace

TEST(SortPickerTests, UnavailableSortFallsBackToFirst)
{
    const auto picker = std::make_shared<SortPicker>();
    picker->setSelectedSort(HotelSortType::ReviewScore);
    EXPECT_EQ(picker->selectedRowInComponent(0), 9);
    picker->setSortTypeHidden(HotelSortType::ReviewScore, true);
    // Asks again for the order that is now hidden; both the value and the visible row have to move
    // to the first one.
    picker->setSelectedSort(HotelSortType::ReviewScore);
    EXPECT_EQ(picker->selectedSort(), HotelSortType::Popularity);
    EXPECT_EQ(picker->selectedRowInComponent(0), 0);
}

TEST(SortPickerTests, TapChangesSortOrderOnce)
{
    const auto table = std::make_shared<SortPickerTable>(QRectF(0, 0, 375, 667));
    const auto chosen = std::make_shared<Chosen>();
    table->setSortDelegate(chosen);
    Driver driver;
    driver.open(table);
    driver.tap("Price");
    // This tap hits the order that is already chosen and must not be reported, hence the single
    // entry below.
    driver.tap("Price");
    EXPECT_EQ(chosen->types, std::vector{HotelSortType::PriceLowToHigh});
    EXPECT_TRUE(driver.find("Price").isSelected());
    EXPECT_FALSE(driver.find("Most popular").isSelected());
    // At least 44 points a row, the usual minimum for a touch target on iOS; ten orders would need
    // 440.
    EXPECT_GE(table->tableSize().height(), 44.0 * double(table->sortOptions().size()));
}

TEST(SortPickerTests, OffersOnlyRelevantSortOrders)
{
    const auto options = std::make_shared<RZSearchOptions>();
    options->setDestination(std::make_shared<City>(5, "Lisbon", CountryCode("pt"), CLLocationCoordinate2D{38.7, -9.1}));
    // Started to give the store its search options and cancelled at once, as no results are
    // needed.
    HotelResults::instance().search(options, "test")->cancel();
    const auto table = std::make_shared<SortPickerTable>();
    setupSortPicker(*table);
    EXPECT_EQ(table->sortOptions(),
              (std::vector{HotelSortType::Popularity, HotelSortType::MatchedPreferences,
                           HotelSortType::DistanceFromCityCentre, HotelSortType::StarsHighToLow,
                           HotelSortType::StarsLowToHigh, HotelSortType::Deals, HotelSortType::ReviewScore,
                           HotelSortType::PriceLowToHigh, HotelSortType::Name}));

    Resvana &stay = *Resvana::currentResvana();
    stay.setSearchLocation(options->destination());
    EXPECT_EQ(sortTypeName(HotelSortType::DistanceFromCityCentre), "Distance from the centre");
    stay.setSearchLocation(std::make_shared<Airport>());
    EXPECT_EQ(sortTypeName(HotelSortType::DistanceFromCityCentre), "Distance");
    // This is a City object too, but made with Location::pointOnMap in place of an ID such as 5.
    // It gets the plain label, so being a City isn't enough to have a centre.
    stay.setSearchLocation(std::make_shared<City>(Location::pointOnMap, "Seaside Hotel", CountryCode("pt"),
                                                  CLLocationCoordinate2D{38.7, -9.1}));
    EXPECT_EQ(sortTypeName(HotelSortType::DistanceFromCityCentre), "Distance");

    options->setDestination(nullptr);
    // The flag is up just while the table is set up, so the checks below see what the table kept
    // from that moment.
    RequestIdentity::change([](RequestIdentity &identity) { identity.isLumaro = true; });
    setupSortPicker(*table);
    RequestIdentity::change([](RequestIdentity &identity) { identity.isLumaro = false; });
    EXPECT_FALSE(table->isSortTypeHidden(HotelSortType::DistanceFromCurrentLocation));
    EXPECT_TRUE(table->isSortTypeHidden(HotelSortType::DistanceFromCityCentre));
    EXPECT_FALSE(table->isSortTypeHidden(HotelSortType::LumaroProperties));

    applySort(HotelSortType::Name);
    EXPECT_EQ(HotelResults::instance().sortType(), HotelSortType::Name);
    // The store outlives this test, and Name would otherwise carry over to the next one.
    applySort(HotelSortType::Popularity);
}
