/*
 * Declares the header section around a single cell that it keeps from construction on. The row
 * count is a constant 1, so a reset refreshes the row instead of removing it.
 */
#pragma once

#include "iPadUI/Property/DataSources/RZHotelDataSource.h"

class RZHotelHeaderTableViewCell;

// The page's first row. It loads nothing, so it is visible above the skeleton.
class RZHotelHeaderDataSource : public RZHotelDataSource
{
public:
    explicit RZHotelHeaderDataSource(std::shared_ptr<const HotelPageContext> context);

    void resetContent() override;
    void didUpdateHotel(RZDataSource &sender) override;
    std::optional<PopoverAnchor> anchorForPopover(const RZPopoverPresentationContext &context) override;
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return 1; }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &) override;
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &) override;
    void tableViewWillDisplayCell(UITableView &table, UITableViewCell &cell, const IndexPath &) override;

private:
    // Runs on a tap on the cell's map link.
    void showOnMap();

    // Set in the constructor and never replaced, so the table methods use it without testing for
    // null.
    const std::shared_ptr<RZHotelHeaderTableViewCell> hotelHeaderCell_;
};
