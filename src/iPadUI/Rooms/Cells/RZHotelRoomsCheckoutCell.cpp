/*
 * Lays out a fixed title and a price side by side in a tinted row without a selection highlight.
 * The price arrives as finished text, so formatting and currency are up to the caller.
 */
#include "iPadUI/Rooms/Cells/RZHotelRoomsCheckoutCell.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/PropertyPage/PageLayout.h"

RZHotelRoomsCheckoutCell::RZHotelRoomsCheckoutCell()
    : totalPriceLabel_(styledLabel(resvanaTitleBold(), resvanaOrangeColor()))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setBackgroundColor(resvanaNavyBlueColor05());
    const auto titleLabel = styledLabel("total_price_of_reservation"_tag, resvanaHeader2(), resvanaNavyBlueColor());
    // The price keeps its full width, so the title is the one to give way in a narrow row.
    keepNaturalWidth(*totalPriceLabel_);
    addFillingSubview(*contentView(), rowOf({titleLabel, totalPriceLabel_}, 8, UIStackViewAlignment::Center),
                      pageRowInsets);
}

void RZHotelRoomsCheckoutCell::setTotalPrice(const QString &price)
{
    totalPriceLabel_->setText(price);
}
