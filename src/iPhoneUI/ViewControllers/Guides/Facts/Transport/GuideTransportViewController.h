/*
 * Declares a page that is the data source of its own table and also offers that table as its
 * scroll view.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/Guides/CityGuideDetailViewController.h"
#include "UI/Guides/RZNestedScrollViewController.h"

// How to get around a guide's city.
class GuideTransportViewController : public CityGuideDetailViewController,
                                     public RZNestedScrollViewController,
                                     public UITableViewDataSource
{
public:
    explicit GuideTransportViewController(const CityGuide &guide);

    UIScrollView &scrollView() override { return *tableView_; }
    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(cells_.size()); }
    // Returns the cell made for this row instead of reusing one. The row must be below the count
    // given above, as the index is not checked.
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override
    {
        return cells_[size_t(path.row)];
    }

private:
    const std::shared_ptr<UITableView> tableView_;
    // One cell for each entry of the guide's transport list, in the same order; empty until
    // viewDidLoad().
    std::vector<std::shared_ptr<UITableViewCell>> cells_;
};
