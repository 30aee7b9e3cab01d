/*
 * Shows banner cells in a one-row table and checks their texts and buttons through the driver. The
 * table asks a factory function for its cell, so a test can either have the cell made for that
 * table or hand over one it keeps and changes later.
 */
#include "Platform/Controls/UILabel.h"
#include "Support/Driver.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZHotelResultsLoginBannerCell.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZProfileFacedSearchAssistantTableViewCell.h"

#include <gtest/gtest.h>

namespace {

// A table with one self-sizing row.
struct Table : UITableView, UITableViewDataSource
{
    explicit Table(std::function<std::shared_ptr<UITableViewCell>(UITableView &)> make)
        : UITableView({0, 0, 375, 667}), make(std::move(make))
    {
        // The table is its own data source, so it needs no second object that would have to
        // outlive it.
        setDataSource(this);
    }
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return 1; }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &) override
    {
        return make(table);
    }
    const std::function<std::shared_ptr<UITableViewCell>(UITableView &)> make;
};

} // namespace

TEST(BannerCellsTests, SignInBannerShowsSavings)
{
    // One deal has an exact discount, several have "up to", and without a discount the percentage
    // is left out.
    const struct
    {
        HotelResultsBanner banner;
        const char *text;
    } cases[] = {
        {{.dealsCount = 1, .discountPercent = 15}, "Sign in to see 1 deal with 15% off"},
        {{.dealsCount = 23, .discountPercent = 15}, "Sign in to see 23 deals with up to 15% off"},
        {{.dealsCount = 23}, "Sign in to see 23 deals"},
    };
    for (const auto &[banner, text] : cases) {
        Driver driver;
        driver.open(std::make_shared<Table>(
            [&](UITableView &table) { return RZHotelResultsLoginBannerCell::cellForTableView(table, banner); }));
        EXPECT_EQ(driver.names(), QStringList(text));
    }
}

TEST(BannerCellsTests, SuggestionCanBeAcceptedOrDeclined)
{
    const auto cell = std::make_shared<RZProfileFacedSearchAssistantTableViewCell>();
    cell->setTitleText("Matches first?");
    cell->setYesText("Yes, please");
    cell->setNoText("No, thanks");
    Driver driver;
    driver.open(std::make_shared<Table>([&](UITableView &) { return cell; }));
    // Tapped before any block is set: this must do no harm, and it leaves no trace in the events
    // recorded below.
    driver.tap(button("Yes, please"));

    QStringList events;
    cell->setApplyBlock([&] { events << "yes"; });
    cell->setNopeBlock([&] { events << "no"; });
    driver.tap(button("Yes, please"));
    driver.tap(button("No, thanks"));
    EXPECT_EQ(events, (QStringList{"yes", "no"}));
}
