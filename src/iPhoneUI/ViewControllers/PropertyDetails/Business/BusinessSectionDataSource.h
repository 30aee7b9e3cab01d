/*
 * Serves a title and a list of prepared rows as a table section. Subclasses can exchange the rows
 * later, and a screen can ask for the type of a row to decide what a tap does.
 */
#pragma once

#include "DataSources/RZDataSource.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/BusinessSummaryRow.h"

// One section of the business summary.
class BusinessSectionDataSource : public RZDataSource
{
public:
    BusinessSectionDataSource(const QString &title, std::vector<BusinessSummaryRow> rows);

    // Throws std::out_of_range if there is no such row.
    RZBusinessSummaryRowType cellTypeForRow(int row) const { return rows_.at(size_t(row)).type; }

    void registerReusableViewsWithTableView(UITableView &table) override;
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(rows_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int) override { return sectionHeader_; }
    double tableViewHeightForHeaderInSection(UITableView &table, int) override;

protected:
    // Replaces the whole list and reports section 0 as refreshed. The header keeps its title.
    void setRows(std::vector<BusinessSummaryRow> rows);

private:
    const std::shared_ptr<UIView> sectionHeader_;
    std::vector<BusinessSummaryRow> rows_;
};
