#pragma once

#include "Core/Trips/ResvanasListSection.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Scrolling/Tables/UITableViewDataSource.h"

// The rows of the list of reservations: a page for each, in sections by state. The rows size themselves.
class ResvanasListDataSource : public Object, public UITableViewDataSource
{
public:
    static void registerReusableViewsWithTableView(UITableView &table);

    // The caller reloads the table.
    void setResvanas(const CompletedResvanas &resvanas) { sections_ = sectionsForResvanas(resvanas); }
    std::shared_ptr<UIView> headerViewForSection(UITableView &table, int section) const;

    int numberOfSectionsInTableView(UITableView &) override { return int(sections_.size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    std::vector<ResvanasListSection> sections_;
};
