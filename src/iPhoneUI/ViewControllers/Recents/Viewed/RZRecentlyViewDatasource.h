/*
 * Adapts the recently viewed model to the data source interface of a table, and remembers which
 * sections the user has collapsed.
 */
#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/Scrolling/Tables/UITableViewDataSource.h"

#include <set>

class RZRecentlyViewModelDatasource;

// The table rows of the recently viewed properties.
class RZRecentlyViewDatasource : public Object, public UITableViewDataSource
{
public:
    using DeleteHandler = std::function<void(const IndexPath &)>;

    // The model must outlive this object.
    RZRecentlyViewDatasource(const RZRecentlyViewModelDatasource &model, DeleteHandler deleteRow);

    // Static, because the answer depends on an experiment and not on the list.
    static bool isEditingAllowed();
    bool isCollapsed(int section) const { return collapsedCities_.contains(cityOfSection(section)); }
    void collapseOrExpandSection(int section);

private:
    // The key of collapsedCities_. Sections whose destinations read the same share it, so they
    // collapse and expand together.
    QString cityOfSection(int section) const;

    int numberOfSectionsInTableView(UITableView &) override;
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    bool tableViewCanEditRowAtIndexPath(UITableView &, const IndexPath &) override { return isEditingAllowed(); }
    void tableViewCommitEditingStyle(UITableView &, UITableViewCellEditingStyle style, const IndexPath &path) override;

    // A reference and not a copy, so changes of the model show at the next reload.
    const RZRecentlyViewModelDatasource &model_;
    const DeleteHandler deleteRow_;
    // A name stays when its section disappears, so a city that comes back is still collapsed.
    std::set<QString> collapsedCities_; // sections change their places
};
