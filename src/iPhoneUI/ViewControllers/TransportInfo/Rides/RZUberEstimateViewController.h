/*
 * Declares a table of ride estimates that hands the tapped one to its owner through a callback.
 */
#pragma once

#include "Core/Rides/RideEstimate.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"

// The kinds of ride to choose from, under a title.
class RZUberEstimateViewController : public UITableViewController
{
public:
    explicit RZUberEstimateViewController(RideEstimates estimates);

    // Optional. The reference points into this controller's own list, so a handler that outlives
    // the controller must copy the estimate.
    std::function<void(const RideEstimate &)> didSelectEstimate;

    double calculatedHeight() const;

    void viewDidLoad() override;
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(estimates_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

private:
    const RideEstimates estimates_;
};
