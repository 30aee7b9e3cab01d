/*
 * Keeps the row of facilities and policies together with the height that its cell last reported.
 * The row count is a constant 1, so the row holds its place before its content has loaded, and the
 * table's height question is answered from the stored value.
 */
#pragma once

#include "Core/PropertyPage/RZHotelFacilitiesLoader.h"
#include "iPadUI/Property/DataSources/RZHotelDataSource.h"

class OldHotelPoliciesCell;

// The page's last row. Its height is known only after its web views have loaded.
class RZHotelFacilitiesPoliciesDataSource : public RZHotelDataSource
{
public:
    explicit RZHotelFacilitiesPoliciesDataSource(std::shared_ptr<const HotelPageContext> context);

    void loadContent() override;
    void resetContent() override;
    void didUpdateHotel(RZDataSource &sender) override;
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return 1; }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &) override;
    double tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &) override { return oldPoliciesHeight_; }

private:
    void cellRequiresHeight(double height);

    const std::shared_ptr<OldHotelPoliciesCell> oldPoliciesCell_;
    RZHotelFacilitiesLoader loader_;
    // The row's height until the cell reports a different one.
    double oldPoliciesHeight_ = 432;
    // Holds the reload that waits for its turn. Its callback uses `this`, so it must not outlive
    // the section.
    Subscription laterReload_;
};
