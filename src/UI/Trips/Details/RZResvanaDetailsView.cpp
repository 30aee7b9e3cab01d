/*
 * Shows a reservation's photo beside a column of text: name, nights, then the price or status with
 * an optional icon in front. The setters fill the labels and ask for a new layout, and arrange()
 * then works out the frames and the total height from what the labels hold. The whole view acts as
 * one button for accessibility, with its text gathered from its contents.
 */
#include "UI/Trips/Details/RZResvanaDetailsView.h"

#include "Core/Localization/Strings/ReservationStrings.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Scrolling/CellContents.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TrailingAlignment.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"
#include "UI/Loyalty/RZDotLumaroIcon.h"
#include "UI/Trips/StayPhoto.h"

// A status overrides the font passed in and turns red. Everything is set anew on each call, so a
// label that showed a status goes back to the price style, and an empty line hides its label.
static void showPriceLine(UILabel &label, const PriceOrStatus::Line &line, const UIFont &font)
{
    label.setText(line.text);
    label.setFont(line.isStatus ? resvanaTitle() : font);
    label.setTextColor(line.isStatus ? resvanaRedColor() : resvanaNavyBlueColor());
    label.setTextAlignment(trailingAlignment(label));
    label.setHidden(line.text.isEmpty());
}

RZResvanaDetailsView::RZResvanaDetailsView()
    : propertyImageView_(std::make_shared<URLImageView>()),
      propertyTitleLabel_(styledLabel(resvanaTitle(), resvanaNavyBlueColor(), 0)),
      countOfNightsLabel_(styledLabel(resvanaSubtitleLight(), resvanaGrayColor(), 0)),
      priceOrStatusLabel_(styledLabel(resvanaTitle(), resvanaNavyBlueColor(), 0)),
      convertedPriceLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0)),
      lumaroIconView_(std::make_shared<UIImageView>(RZDotLumaroIcon().image()))
{
    propertyImageView_->setFill(true);
    propertyImageView_->setCrop(true);
    propertyImageView_->setCornerRadius(0);
    propertyImageView_->setAccessibilityElementsHidden(true);
    lumaroIconView_->setHidden(true);
    addSubviews({propertyImageView_, propertyTitleLabel_, countOfNightsLabel_, priceOrStatusLabel_,
                 convertedPriceLabel_, lumaroIconView_});
    setIsAccessibilityElement(true);
    setAccessibilityTraits(TraitButton);
}

void RZResvanaDetailsView::setPropertyImage(const QUrl &url)
{
    showStayPhoto(*propertyImageView_, url);
}

void RZResvanaDetailsView::setPropertyName(const QString &name)
{
    propertyTitleLabel_->setText(name);
    setNeedsLayout();
}

void RZResvanaDetailsView::setCountOfNights(int nights, const QString &locationName)
{
    // With no nights to count, the location stands alone.
    countOfNightsLabel_->setText(nights > 0 ? localizedIosResvanasNightsInCity(nights, locationName) : locationName);
    setNeedsLayout();
}

void RZResvanaDetailsView::setPriceOrStatus(const PriceOrStatus &priceOrStatus)
{
    showPriceLine(*priceOrStatusLabel_, priceOrStatus.main, resvanaTitle());
    showPriceLine(*convertedPriceLabel_, priceOrStatus.secondary, resvanaBody());
    setNeedsLayout();
}

void RZResvanaDetailsView::setHasLumaroDiscount(bool hasDiscount)
{
    lumaroIconView_->setHidden(!hasDiscount);
    setNeedsLayout();
}

QSizeF RZResvanaDetailsView::arrange(const FrameLayout &layout) const
{
    constexpr double margin = 12, gap = 4;
    constexpr QRectF photo(margin, margin, 118, 96);
    // The photo spans 12 to 130 across and 12 to 108 down, so the text starts at 142.
    constexpr double textStart = photo.right() + margin;
    layout.place(*propertyImageView_, photo);

    double y = layout.stack(*propertyTitleLabel_, 0, margin, textStart, margin);
    y = layout.stack(*countOfNightsLabel_, y, gap, textStart, margin);

    // A hidden icon takes no width, so both price lines then start level with the name.
    const QSizeF icon = lumaroIconView_->isHidden() ? QSizeF(0, 0) : FrameLayout::fittingSize(*lumaroIconView_);
    const double priceStart = textStart + icon.width();
    const double priceTop = y + 2 * gap;
    layout.place(*lumaroIconView_, {{textStart, priceTop}, icon});
    y = layout.stack(*priceOrStatusLabel_, priceTop, 0, priceStart, margin);
    y = layout.stack(*convertedPriceLabel_, y, 0, priceStart, margin);
    // The lowest of text, icon and photo sets the height. If the text ends at 90, the photo's
    // bottom at 108 wins and the view is 120 high.
    return {layout.width(), std::max({y, priceTop + icon.height(), photo.bottom()}) + margin};
}

QString RZResvanaDetailsView::defaultAccessibilityLabel() const
{
    return accessibilityTextOfContents(*this);
}
