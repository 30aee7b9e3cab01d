/*
 * Shows a property's name with its rating icons beside it and the address below. setHotel()
 * refills the subviews and then asks for a new layout, because the lengths of the texts and the
 * width of the icons decide where arrange() puts everything.
 */
#include "iPadUI/Reserving/Overview/RZResvanaOverviewHotelView.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "UI/DesignSystem/Icons/RZRatingIconView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZResvanaOverviewHotelView::RZResvanaOverviewHotelView()
    : nameLabel_(styledLabel(resvanaBoldParagraph(), resvanaNavyBlueColor(), 0)),
      addressLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor(), 0)),
      ratingIconView_(std::make_shared<RZRatingIconView>())
{
    addSubviews({nameLabel_, ratingIconView_, addressLabel_});
}

void RZResvanaOverviewHotelView::setHotel(const Hotel &hotel)
{
    nameLabel_->setText(hotel.localizedName());
    addressLabel_->setText(localizedFullAddress(hotel));
    ratingIconView_->setRating(hotel.hotel_class.valueAsFloat(), hotel.hotel_class.isEstimated());
    ratingIconView_->setPreferred(hotel.preferred);
    setNeedsLayout();
}

QSizeF RZResvanaOverviewHotelView::arrange(const FrameLayout &layout) const
{
    constexpr double ratingGap = 16;
    // The icons are measured first so that a long name stays clear of them: at a width of 400 with
    // icons 80 wide, the name gets 400 - 16 - 80 = 304.
    const double nameWidth = layout.width() - ratingGap - FrameLayout::fittingSize(*ratingIconView_).width();
    const QSizeF name = FrameLayout::fittingSize(*nameLabel_, nameWidth);
    layout.place(*nameLabel_, {{}, name});
    // Half a line height is the middle of the name's first line, so the icons stay beside that
    // line when the name takes several.
    layout.placeCentered(*ratingIconView_, name.width() + ratingGap, nameLabel_->font().lineHeight() / 2);
    return {layout.width(), layout.stack(*addressLabel_, name.height(), 4)};
}
