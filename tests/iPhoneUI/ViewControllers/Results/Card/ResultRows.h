/*
 * Supplies a table with rows and heights from one list of properties, acting as both data source
 * and delegate. Each row number indexes `hotels` without a bounds check, so a table has to be told
 * when the list shrinks. Cells and exact heights share `details`, because a height is right only
 * for the content the cell really shows.
 */
#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "iPhoneUI/ViewControllers/Results/Card/HotelSearchResultCell.h"

// A data source with only property rows.
struct ResultRows : Object, UITableViewDataSource, UITableViewDelegate
{
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(hotels.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override
    {
        const auto cell = HotelSearchResultCell::cellForTableView(table);
        cell->configureWithHotel(hotels[size_t(path.row)], details);
        return cell;
    }
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override
    {
        return HotelSearchResultCell::cellHeightForTable(table, *hotels[size_t(path.row)], details);
    }
    double tableViewEstimatedHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override
    {
        // Takes no `details`, so it may differ from the exact height.
        return HotelSearchResultCell::estimateCellHeightForTable(table, *hotels[size_t(path.row)]);
    }

    std::vector<std::shared_ptr<Hotel>> hotels;
    HotelSearchResultCell::Details details{.numberOfNights = 3};
};
