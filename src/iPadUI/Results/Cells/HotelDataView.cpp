/*
 * Fills and stacks the text column of a card. setHotel sets the texts, hides the parts that have
 * nothing to show and asks for a new layout. arrange then works downwards, passing the bottom of
 * each part to the next, and returns the last bottom as the column's height.
 */
#include "iPadUI/Results/Cells/HotelDataView.h"

#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Prices/Deal.h"
#include "Core/Localization/NumberText.h"
#include "UI/Deals/DealDiscountView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPadUI/Results/Cells/HotelCellParts.h"
#include "iPhoneUI/ViewControllers/Results/Card/UrgencyTexts.h"

HotelDataView::HotelDataView()
    : rowCounterLabel_(makeRowCounterLabel()), nameLabel_(styledLabel(resvanaBoldBubble(), {}, 0)),
      locationLabel_(styledLabel(resvanaBody(), {}, 2)), urgencyLabel_(styledLabel(resvanaBody(), {}, 2)),
      dealView_(DealDiscountView::discountView())
{
    addSubviews({nameLabel_, locationLabel_, dealView_, urgencyLabel_, rowCounterLabel_});
}

void HotelDataView::setHotel(const Hotel &hotel, int number, bool invertsColors)
{
    const QColor color = invertsColors ? Qt::white : resvanaNavyBlueColor();
    rowCounterLabel_->setText(numberText(number));
    rowCounterLabel_->setHidden(number == 0);
    showText(*nameLabel_, attributedHotelNameAndRatingStringWithTextColor(hotel, color, resvanaBoldBubble(), false));
    // The label was styled without a colour, so the text carries its own, already white when
    // inverted.
    showText(*locationLabel_, {subtitleForHotel(hotel), {.color = color}});
    showText(*urgencyLabel_, checkinOrHotelUrgencyForHotel(hotel), invertsColors);
    const DealType deal = hotel.soldout ? DealType::None : Deal::of(hotel).dealType;
    dealView_->setDealType(deal);
    dealView_->setHidden(!DealDiscountView::canShowDealOfType(deal));
    setNeedsLayout();
}

QSizeF HotelDataView::arrange(const FrameLayout &layout) const
{
    constexpr double gap = 4, firstLineCenter = 10;
    // The badge is centred on the name's first line. If it ends at 20, the name starts at 26;
    // without a badge the name starts at 0.
    const double nameStart =
        rowCounterLabel_->isHidden() ? 0 : layout.placeCentered(*rowCounterLabel_, 0, firstLineCenter).right() + 6;
    double y = layout.stack(*nameLabel_, 0, 0, nameStart);
    y = layout.stack(*locationLabel_, y, gap);
    // A hidden deal leaves y as it is, so neither its height nor its gap opens a hole. A visible
    // one 18 high after y = 40 is placed at 44 and moves y to 62.
    if (!dealView_->isHidden()) {
        const QRectF deal({0, y + gap}, FrameLayout::fittingSize(*dealView_, layout.width()));
        layout.place(*dealView_, deal);
        y = deal.bottom();
    }
    return {layout.width(), layout.stack(*urgencyLabel_, y, gap)};
}
