/*
 * A data source with a single row of fixed height, which keeps the sign-out block for the button
 * in its cell.
 */
#pragma once

#include "DataSources/RZDataSource.h"

// A button that signs out. Its owner decides how.
class RZUserProfileLogoutDataSource : public RZDataSource
{
public:
    const std::function<void()> &logoutBlock() const { return logoutBlock_; }
    // Takes effect at the next tap, even for a button already on screen.
    void setLogoutBlock(std::function<void()> block) { logoutBlock_ = std::move(block); }

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return 1; }
    double tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &) override { return 80; }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &) override;

private:
    std::function<void()> logoutBlock_;
};
