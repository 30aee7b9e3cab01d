/*
 * Feeds the table from the recently viewed model, with a section for each of its entries and a row
 * for each hotel. It keeps no copy of the rows, so the table has to be reloaded when the model
 * changes. Its own state is the set of collapsed cities, which decides whether a section reports
 * its rows.
 */
#include "iPhoneUI/ViewControllers/Recents/Viewed/RZRecentlyViewDatasource.h"

#include "Core/Recents/RZRecentlyViewModelDatasource.h"
#include "Core/Tracking/RZStableExperiment.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/RZRecentlyViewModel.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/Views/RZRecentlyViewTableViewCell.h"

RZRecentlyViewDatasource::RZRecentlyViewDatasource(const RZRecentlyViewModelDatasource &model, DeleteHandler deleteRow)
    : model_(model), deleteRow_(std::move(deleteRow))
{
}

bool RZRecentlyViewDatasource::isEditingAllowed()
{
    auto &blackout = singleton([] { return RZStableExperiment("ios_recently_viewed_blackout_edit_iphone", {}); });
    // Variant 0 allows editing and every other variant blocks it.
    return blackout.trackVariant() == 0;
}

void RZRecentlyViewDatasource::collapseOrExpandSection(int section)
{
    const QString city = cityOfSection(section);
    // erase() returns how many names it removed. For a collapsed city that is 1 and the section is
    // now expanded; for an expanded one it is 0, so the name goes in. The caller has to update the
    // table.
    if (collapsedCities_.erase(city) == 0)
        collapsedCities_.insert(city);
}

QString RZRecentlyViewDatasource::cityOfSection(int section) const
{
    return representationForLocation(orEmpty(model_.sections().at(section).searchOptions->destination()));
}

int RZRecentlyViewDatasource::numberOfSectionsInTableView(UITableView &)
{
    return int(model_.sections().size());
}

int RZRecentlyViewDatasource::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    // A collapsed section with five hotels still counts as a section but reports 0 rows.
    return isCollapsed(section) ? 0 : int(model_.sections().at(section).hotels.size());
}

std::shared_ptr<UITableViewCell> RZRecentlyViewDatasource::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                          const IndexPath &path)
{
    using Cell = RZRecentlyViewTableViewCell;
    auto cell = table.dequeueReusableCellWithIdentifier<Cell>(Cell::identifier);
    if (!cell)
        cell = std::make_shared<Cell>();
    const auto [hotel, isUpdated] = model_.rowAt(path.section, path.row);
    cell->setModel(
        std::make_shared<RZRecentlyViewModel>(hotel, model_.sections()[path.section].searchOptions, isUpdated));
    return cell;
}

void RZRecentlyViewDatasource::tableViewCommitEditingStyle(UITableView &, UITableViewCellEditingStyle style,
                                                           const IndexPath &path)
{
    // Only passes the request on: the model is const here, so the handler has to remove the row.
    if (style == UITableViewCellEditingStyle::Delete)
        deleteRow_(path);
}
