/*
 * Feeds the owner's table from a fixed list of steps, one row per step in the given order. What a
 * row shows and what a tap does is left to the owner's callbacks. The owner changes a step through
 * action() and then reloads the table itself, as nothing here redraws a row.
 */
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/List/RZReviewActionListController.h"

static const QString actionCellIdentifier = QStringLiteral("RZReviewActionListControllerCellIdentifier");

RZReviewActionListController::RZReviewActionListController(std::shared_ptr<UITableView> tableView,
                                                           std::vector<RZReviewAction> actions)
    : tableView_(std::move(tableView)), actions_(std::move(actions))
{
    tableView_->registerClassForCellReuseIdentifier<RZReviewActionViewCell>(actionCellIdentifier);
    tableView_->setDataSource(this);
    tableView_->setDelegate(this);
}

// Gives the size of the list for a step that isn't in it; action() then throws from at().
size_t RZReviewActionListController::indexOf(RZReviewAction::Identifier identifier) const
{
    return size_t(std::ranges::find(actions_, identifier, &RZReviewAction::identifier) - actions_.begin());
}

RZReviewAction &RZReviewActionListController::action(RZReviewAction::Identifier identifier)
{
    return actions_.at(indexOf(identifier));
}

std::shared_ptr<RZReviewActionViewCell>
RZReviewActionListController::cellOfAction(RZReviewAction::Identifier identifier) const
{
    // The cast holds because each cell of this table is dequeued as an RZReviewActionViewCell.
    return std::static_pointer_cast<RZReviewActionViewCell>(
        tableView_->cellForRowAtIndexPath({0, int(indexOf(identifier))}));
}

std::shared_ptr<UITableViewCell> RZReviewActionListController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                              const IndexPath &path)
{
    auto cell = table.dequeueReusableCellWithIdentifier<RZReviewActionViewCell>(actionCellIdentifier);
    cell->show(contentOfAction(actions_[size_t(path.row)]));
    return cell;
}

void RZReviewActionListController::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // A locked step, neither enabled nor completed, ignores the tap.
    if (const RZReviewAction &action = actions_[size_t(path.row)]; action.opensScreen())
        didSelectAction(action);
}
