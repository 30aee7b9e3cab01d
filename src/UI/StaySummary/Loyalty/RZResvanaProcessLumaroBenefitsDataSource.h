/*
 * Declares a table section with one row that shows the member benefits of a stay. It shares
 * ownership of the stay and keeps one cell, while the row's height is left to the cell's own
 * layout. A tap on the row is passed to the cell, which expands or collapses.
 */
#pragma once

#include "Core/Reserving/Sections/RZResvanaDataSource.h"
#include "DataSources/RZDataSource.h"

class RZResvanaProcessLumaroBenefitsCell;

// The member benefits section of the tablet's form. It follows the price.
class RZResvanaProcessLumaroBenefitsDataSource : public RZDataSource, public RZResvanaDataSource
{
public:
    explicit RZResvanaProcessLumaroBenefitsDataSource(std::shared_ptr<Resvana> stay);

    const std::shared_ptr<Resvana> &resvana() const override { return stay_; }
    void invalidateLayout() override {}

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return 1; }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &) override;
    double tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &) override
    {
        return UITableViewAutomaticDimension;
    }
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &) override;

private:
    const std::shared_ptr<Resvana> stay_;
    const std::shared_ptr<RZResvanaProcessLumaroBenefitsCell> cell_;
    // The last member declared, so it is destroyed before the cell and the stay.
    Subscription priceChanges_;
};
