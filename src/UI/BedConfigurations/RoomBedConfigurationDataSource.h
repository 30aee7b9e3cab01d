/*
 * Adapts a bed preference to a table: the table asks for the number of rows and their cells, and
 * reports the selected row back. Register the cell class with the table before it asks for cells.
 */
#pragma once

#include "Core/Rooms/BedPreference.h"
#include "DataSources/RZDataSource.h"

// The options of a bed preference as rows. Selecting one stores it.
class RoomBedConfigurationDataSource : public RZDataSource
{
public:
    explicit RoomBedConfigurationDataSource(BedPreference preference) : preference_(std::move(preference)) {}

    int numberOfRows() const { return int(preference_.options().size()); }

    void registerReusableViewsWithTableView(UITableView &table) override;
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return numberOfRows(); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    // Selecting an option works on this const member, so selectOption() doesn't change the
    // object's own fields.
    const BedPreference preference_;
};
