/*
 * Shows a centered message in a table row that has no selection highlight. The label fills the
 * content view within the page's row insets, so the height of its text sets the height of the row.
 */
#include "iPadUI/Rooms/Cells/RZHotelNoRoomsCell.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/PropertyPage/PageLayout.h"

RZHotelNoRoomsCell::RZHotelNoRoomsCell() : messageLabel_(styledLabel(resvanaHeader2(), resvanaNavyBlueColor(), 0))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    messageLabel_->setTextAlignment(TextAlignment::Center);
    addFillingSubview(*contentView(), messageLabel_, pageRowInsets);
}

void RZHotelNoRoomsCell::setMessage(const QString &message)
{
    messageLabel_->setText(message);
}
