/*
 * Feeds a table section from a list of prepared rows. Each row fills a reused cell, while the
 * header view is made once and handed out again. The cell class has to be registered before the
 * table asks for cells.
 */
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/BusinessSectionDataSource.h"

#include "Platform/Scrolling/Tables/UITableView.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/RZBusinessSummaryDetailCell.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/RZBusinessSummaryHeaderView.h"

static const QString detailCellIdentifier = QStringLiteral("BusinessSummaryDetailCell");

BusinessSectionDataSource::BusinessSectionDataSource(const QString &title, std::vector<BusinessSummaryRow> rows)
    : sectionHeader_(std::make_shared<RZBusinessSummaryHeaderView>(title)), rows_(std::move(rows))
{
}

void BusinessSectionDataSource::registerReusableViewsWithTableView(UITableView &table)
{
    table.registerClassForCellReuseIdentifier<RZBusinessSummaryDetailCell>(detailCellIdentifier);
    // Titles and subtitles wrap, so no fixed height would suit all rows.
    table.setRowHeight(UITableViewAutomaticDimension);
}

std::shared_ptr<UITableViewCell> BusinessSectionDataSource::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                           const IndexPath &path)
{
    auto cell = table.dequeueReusableCellWithIdentifier<RZBusinessSummaryDetailCell>(detailCellIdentifier);
    // A reused cell still holds its previous row, so configure() has to overwrite all of it. at()
    // throws if the row is out of range.
    cell->configure(rows_.at(size_t(path.row)));
    return cell;
}

double BusinessSectionDataSource::tableViewHeightForHeaderInSection(UITableView &table, int)
{
    // Measured at the table's present width, because a title that wraps on a narrow table needs a
    // taller header.
    return sectionHeader_->sizeThatFits(table.bounds().size()).height();
}

void BusinessSectionDataSource::setRows(std::vector<BusinessSummaryRow> rows)
{
    // The new rows must be in place before the notification, since a listener may ask for their
    // number and contents at once.
    rows_ = std::move(rows);
    notifySectionsRefreshed({0});
}
