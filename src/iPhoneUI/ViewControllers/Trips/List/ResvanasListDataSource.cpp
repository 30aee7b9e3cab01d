/*
 * Supplies the table's cells and section headers from the sections that setResvanas built. The two
 * identifiers link registration to reuse, so the views must be registered with a table before it
 * asks for one. Section and row numbers index the vectors without a check, so the table has to be
 * reloaded whenever the sections change.
 */
#include "iPhoneUI/ViewControllers/Trips/List/ResvanasListDataSource.h"

#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/Trips/Page/ResvanasListResvanaViewController.h"
#include "iPhoneUI/ViewControllers/Trips/List/ResvanasListResvanaTableViewCell.h"
#include "iPhoneUI/ViewControllers/Trips/List/ResvanasListSectionHeaderView.h"

static const QString pageCellIdentifier = QStringLiteral("ResvanasListCell");
static const QString headerIdentifier = QStringLiteral("SectionHeaderReuseIdentifier");

void ResvanasListDataSource::registerReusableViewsWithTableView(UITableView &table)
{
    table.registerClassForCellReuseIdentifier<ResvanasListResvanaTableViewCell>(pageCellIdentifier);
    table.registerClassForHeaderFooterViewReuseIdentifier<ResvanasListSectionHeaderView>(headerIdentifier);
}

// Headers are asked of the table's delegate, which passes the request on to here, where the titles
// are.
std::shared_ptr<UIView> ResvanasListDataSource::headerViewForSection(UITableView &table, int section) const
{
    const auto header =
        table.dequeueReusableHeaderFooterViewWithIdentifier<ResvanasListSectionHeaderView>(headerIdentifier);
    header->setTitle(sections_[section].title);
    return header;
}

int ResvanasListDataSource::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    return int(sections_[section].resvanas.size());
}

std::shared_ptr<UITableViewCell> ResvanasListDataSource::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                        const IndexPath &path)
{
    const CompletedResvanas &resvanas = sections_[path.section].resvanas;
    const auto cell = table.dequeueReusableCellWithIdentifier<ResvanasListResvanaTableViewCell>(pageCellIdentifier);
    cell->resvanaController()->setResvanaActionsViewState(ResvanaActionsViewState::AllShown);
    // The page controller belongs to the cell, so a reused cell holds another row's reservation
    // until this line.
    cell->resvanaController()->setResvana(resvanas[path.row]);
    // Of the rows A, B and C, A and B get the wide gap and C the narrow one. This compares
    // objects, not positions, so it relies on an object being in its section only once.
    cell->setIncludesInsetToNextRow(resvanas[path.row] != resvanas.back());
    return cell;
}
