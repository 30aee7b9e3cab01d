/*
 * Shows one link row for each action that the stay has and runs the action of the tapped row. The
 * stored actions and the rows must stay in the same order, as the row number is the index.
 */
#include "iPhoneUI/ViewControllers/Destination/Widgets/Actions/RZDestinationOSActionsListWidgetViewController.h"

#include "UI/ReservationActions/RZResvanaActionsFactory.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/WidgetRows.h"

RZDestinationOSActionsListWidgetViewController::RZDestinationOSActionsListWidgetViewController(
    const std::shared_ptr<RZCompletedResvana> &resvana, const Weak<UIViewController> &screen)
    : RZDestinationOSWidgetController(resvana)
{
    const RZResvanaActionsFactory factory(resvana, screen);
    resvanaActions_ = {factory.manageResvanaAction(), factory.viewConfirmationAction()};
    // Missing actions are dropped first, as the loop below reads a title from every entry.
    std::erase(resvanaActions_, nullptr);

    Cells rows;
    for (const auto &action : resvanaActions_)
        rows.push_back(makeLinkRow(action->title));
    setCells(rows);
}

void RZDestinationOSActionsListWidgetViewController::didSelectActionAtIndexPath(const IndexPath &path)
{
    resvanaActions_[size_t(path.row)]->executeHandlerBlock();
}
