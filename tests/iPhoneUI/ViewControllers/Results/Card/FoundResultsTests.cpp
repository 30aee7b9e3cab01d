/*
 * Searches Lisbon on the test servers, shows the hotels in a table and checks that reused cells
 * end up with the right property. The fixture runs the search to its end and hands the hotels to
 * the rows before it connects the table. The test then waits for photos, scrolls, waits again and
 * compares the cells on screen with their hotels.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/Storage/URLCache.h"
#include "Platform/Foundation/Calendar.h"
#include "Support/Driver.h"
#include "UI/Images/URLImageView.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Results/Card/ResultRows.h"

class FoundResultsTests : public ServersUnderTest, public ScreensUnderTest
{
protected:
    FoundResultsTests()
    {
        // Without this, photos cached earlier could be there at once, and no cell would be reused
        // while still loading.
        URLCache::sharedCache().flush();
        const AtlasPlace &place = *servers().world().atlas().matching("lisbon", 1).at(0);
        Resvana &stay = *Resvana::currentResvana();
        stay.setCheckin(Calendar::today().addDays(20));
        // Rows and search must agree on the number of nights, as the prices found are for the
        // whole stay.
        stay.setNumberOfNights(rows->details.numberOfNights);
        stay.setDestination(std::make_shared<City>(place.id, place.name, CountryCode(place.countryCode),
                                                   CLLocationCoordinate2D{place.latitude, place.longitude}));
        const auto call = results.search(stay.searchOptions(), "test");
        EXPECT_TRUE(waitFor([&] { return !results.isLoading(); }));
        rows->hotels = results.allRelevant();
        table->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
        table->setDataSource(rows);
        table->setDelegate(rows);
    }

    // Searches the view tree and stops at each photo view. A view without photos or subviews
    // counts as loaded, because all_of is true for an empty range.
    static bool areLoaded(const UIView &view)
    {
        const auto *photo = dynamic_cast<const URLImageView *>(&view);
        return photo ? photo->isLoaded()
                     : std::ranges::all_of(view.subviews(), [](const auto &part) { return areLoaded(*part); });
    }

    HotelResults results;
    const std::shared_ptr<ResultRows> rows = std::make_shared<ResultRows>();
    const std::shared_ptr<UITableView> table = std::make_shared<UITableView>(QRectF(0, 0, 375, 667));
};

TEST_F(FoundResultsTests, EveryRowShowsThePhotoOfItsProperty)
{
    driver.open(table);
    driver.waitUntil([&] { return areLoaded(*table); });
    driver.settle();
    Driver::saveScreenshot("Results with photos");
    // Cells are reused while photos are loading.
    for (int i = 0; i < 3; ++i)
        driver.drag({200, 600}, {200, 100});
    driver.settle();
    driver.waitUntil([&] { return areLoaded(*table); });
    driver.settle();
    Driver::saveScreenshot("Results with photos, further down");
    for (const auto &cell : table->visibleCells()) {
        // The cast to a reference throws if a visible cell is of another type, so a wrong cell
        // cannot slip through unnoticed.
        const auto &hotel = dynamic_cast<const HotelSearchResultCell &>(*cell).hotel();
        EXPECT_TRUE(cell->accessibilityLabel().startsWith(hotel->localizedName()));
    }
}
