#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/List/RZReviewAction.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/List/RZReviewActionViewCell.h"

// Lists the steps of reviewing a stay in a table of its owner.
class RZReviewActionListController : public Object, public UITableViewDataSource, public UITableViewDelegate
{
public:
    RZReviewActionListController(std::shared_ptr<UITableView> tableView, std::vector<RZReviewAction> actions);

    RZReviewAction &action(RZReviewAction::Identifier identifier);
    // Null unless it is visible.
    std::shared_ptr<RZReviewActionViewCell> cellOfAction(RZReviewAction::Identifier identifier) const;

    // The owner sets all of them before the table is shown. The header may be null.
    std::function<RZReviewActionViewCell::Content(const RZReviewAction &)> contentOfAction;
    std::function<std::shared_ptr<UIView>()> makeHeaderView;
    std::function<void(const RZReviewAction &)> didSelectAction; // only for one that opens a screen
    std::function<void()> didScroll;

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(actions_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int) override { return makeHeaderView(); }
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void scrollViewDidScroll(UIScrollView &) override { didScroll(); }

private:
    size_t indexOf(RZReviewAction::Identifier identifier) const;

    const std::shared_ptr<UITableView> tableView_;
    std::vector<RZReviewAction> actions_;
};
