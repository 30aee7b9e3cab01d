/*
 * Sums up one booked room block: count and name, meals, extras and charges in a column, the price
 * beside them and the badges below. The constructor fills everything from the reservation and the
 * block. arrange() sets the price column aside first, stacks the texts in the remaining width and
 * passes their lower edge to arrangeBadges(), which returns the final one.
 */
#include "iPadUI/Reserving/Overview/RZResvanaOverviewRoomBlockView.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Reserving/Form/SelectedRoomTexts.h"
#include "Core/Rooms/Recommendations/RecommendedExtraBeds.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Deals/DealDiscountView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/RZLumaroBrandingProvider.h"
#include "UI/StaySummary/SummaryLabel.h"

namespace {

// A policy about the meals is among the room's conditions already.
QString mealPlanText(const RZRoomBlock &room)
{
    return room.policyForType(HotelPolicyType::MealPlan) ? QString() : room.mealPlan;
}

QString extrasText(const Resvana &stay, const RZRoomBlock &room)
{
    // The reservation must have its hotel by now, since the prices of the extra beds are looked up
    // there.
    return joinedNonEmpty(
        {choicesTextForRoom(stay, room), recommendedExtraBedPrices(*stay.hotel(), room.blockId, stay.numberOfNights())},
        "\n");
}

} // namespace

RZResvanaOverviewRoomBlockView::RZResvanaOverviewRoomBlockView(const Resvana &stay, const RZRoomBlock &room)
    : nameLabel_(styledLabel(resvanaHeader2(), resvanaBrightBlueColor(), 0)),
      priceLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor(), 2)),
      mealPlanLabel_(summaryLabel(mealPlanText(room), resvanaBody())),
      extrasLabel_(summaryLabel(extrasText(stay, room), resvanaBody())),
      extraChargesLabel_(summaryLabel(chargesTextForRoom(stay, room), resvanaBody())),
      dealDiscountView_(DealDiscountView::discountView()),
      lumaroImageView_(std::make_shared<UIImageView>(RZLumaroBrandingProvider::currentBranding().image()))
{
    const QString count = QString::number(stay.bookedCountForRoom(room));
    // The name is enclosed by itself so that one in a script of the other direction doesn't
    // reorder the count and the x. Two rooms read "2 x Double Room".
    nameLabel_->setText(prefixBidiForString(count + " x " + bidiEnclose(room.name)));
    priceLabel_->setText(priceWithoutAddonsString(stay, room));
    const DealType deal = Deal::of(room).dealType;
    dealDiscountView_->setDealType(deal);
    dealDiscountView_->setHidden(!DealDiscountView::canShowDealOfType(deal));
    lumaroImageView_->setHidden(!room.isLumaroDeal);
    addSubviews({nameLabel_, priceLabel_, mealPlanLabel_, extrasLabel_, extraChargesLabel_, dealDiscountView_,
                 lumaroImageView_});
}

QSizeF RZResvanaOverviewRoomBlockView::arrange(const FrameLayout &layout) const
{
    constexpr double columnGap = 20;
    // The price may take 30% of the width without the gap, rounded down: at 725 that is floor(0.3
    // * 705) = 211, which leaves 725 - 211 - 20 = 494 for the texts.
    const double priceWidth = std::floor(0.3 * (layout.width() - columnGap));
    const QSizeF price = FrameLayout::fittingSize(*priceLabel_, priceWidth);
    // The price is pushed to the edge by its own width, but the texts keep clear of the whole
    // column, so their wrapping doesn't depend on how long the price is.
    layout.place(*priceLabel_, {{layout.width() - price.width(), 0}, price});

    double bottom = layout.stack(*nameLabel_, 0, 0, 0, priceWidth + columnGap);
    for (const auto &label : {mealPlanLabel_, extrasLabel_, extraChargesLabel_})
        bottom = layout.stack(*label, bottom, 4, 0, priceWidth + columnGap);
    // A price of two lines can be taller than the texts beside it, so the taller side decides the
    // height.
    return {layout.width(), std::max(arrangeBadges(layout, bottom), price.height())};
}

// Puts the badges that aren't hidden in a row and returns the lowest edge reached; with both
// hidden that is `top`, without the gap. For a top of 60 and badges of 50 x 20 and 40 x 24, the
// second starts at x = 50 + 8 = 58 and the result is 60 + 8 + 24 = 92.
double RZResvanaOverviewRoomBlockView::arrangeBadges(const FrameLayout &layout, double top) const
{
    constexpr double gap = 8;
    double x = 0, bottom = top;
    for (UIView *badge : std::initializer_list<UIView *>{dealDiscountView_.get(), lumaroImageView_.get()}) {
        if (badge->isHidden())
            continue;
        const QRectF frame({x, top + gap}, FrameLayout::fittingSize(*badge));
        layout.place(*badge, frame);
        x = frame.right() + gap;
        bottom = std::max(bottom, frame.bottom());
    }
    return bottom;
}
