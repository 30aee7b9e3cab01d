/*
 * Binds a hotel to a server-driven cell and forwards taps on its button to a callback that the
 * owner can replace.
 */
#include "UI/Reviews/Headers/HotelReviewSummaryTableHeaderView.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Fields.h"

HotelReviewSummaryTableHeaderView::HotelReviewSummaryTableHeaderView(const QString &componentName)
    : SSVTableViewCell(componentName, UITableViewCellStyle::Default, {})
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setIsAccessibilityElement(false);
}

const Fields &HotelReviewSummaryTableHeaderView::fields() const
{
    static const Fields table = SSVTableViewCell::fields().with({
        field("actionButton", &HotelReviewSummaryTableHeaderView::actionButton_),
    });
    return table;
}

void HotelReviewSummaryTableHeaderView::loadLayout()
{
    // Without a view or a button there is nothing to connect.
    if (!loadServerSideView() || !actionButton_)
        return;
    // The callback is looked up at the time of the tap, so it may be set after the layout is
    // loaded.
    actionButton_->onTap([this] {
        if (actionButtonTapped)
            actionButtonTapped();
    });
}

void HotelReviewSummaryTableHeaderView::setHotel(const std::shared_ptr<Hotel> &hotel)
{
    boundObjects()->set("hotel", hotel);
    // Text bound to the new hotel can change the cell's height.
    rebindPropertiesAndRecalcHeight();
}
