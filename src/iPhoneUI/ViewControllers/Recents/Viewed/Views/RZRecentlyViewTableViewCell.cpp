/*
 * Wraps the card of a viewed hotel in a table cell with margins, and hands each new model to the
 * bindings of the views inside.
 */
#include "iPhoneUI/ViewControllers/Recents/Viewed/Views/RZRecentlyViewTableViewCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/Presentation/Arrangement/LayoutDirectionChanges.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/RZRecentlyViewModel.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/Views/RZRecentlyViewCardView.h"

const SSVShippedLayout RZRecentlyViewTableViewCell::shippedLayout("RZRecentlyViewTableViewCell",
                                                                  &RZRecentlyViewTableViewCell::makeLayout);

RZRecentlyViewTableViewCell::RZRecentlyViewTableViewCell()
    : SSVTableViewCell("RZRecentlyViewTableViewCell", UITableViewCellStyle::Default, identifier)
{
    // Loaded before the layout direction is handled, so that the card already exists by then.
    loadServerSideView();
    setAutomaticLayoutDirectionChangeEnabled(*this, true);
}

std::shared_ptr<UIView> RZRecentlyViewTableViewCell::makeLayout()
{
    return withMargins(std::make_shared<RZRecentlyViewCardView>(), {10, 12, 10, 12});
}

void RZRecentlyViewTableViewCell::setModel(const std::shared_ptr<RZRecentlyViewModel> &model)
{
    // Cells are reused, so the model is replaced first and then all bindings are evaluated again.
    // Without the second step, the row could go on showing the previous hotel.
    boundObjects()->set("model", model);
    rebindProperties();
}
