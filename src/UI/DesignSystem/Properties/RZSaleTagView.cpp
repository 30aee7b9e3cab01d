/*
 * Shows a discount as white text on a stretchable tag image. The size comes from the static
 * estimatedSizeForSalePercents(), which the view's own sizing methods call as well, so space
 * reserved in advance matches the tag. setSalePercents() invalidates that size and requests a
 * layout.
 */
#include "UI/DesignSystem/Properties/RZSaleTagView.h"

#include "Core/Localization/Strings/ResultsStrings.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <cmath>

// The tip of the tag keeps its shape.
static constexpr UIEdgeInsets caps{0, 6, 0, 11};

static UIImage tagImage()
{
    return UIImage::named("salesTag").resizable(caps, UIImageResizingMode::Stretch).flippedForRightToLeft();
}

RZSaleTagView::RZSaleTagView() : tag_(std::make_shared<UIImageView>(tagImage()))
{
    addSubview(tag_);
    addSubview(text_);
}

double RZSaleTagView::defaultHeight()
{
    // Larger text sizes need a taller tag.
    return std::max(tagImage().size().height(), std::ceil(resvanaBoldSmallerLight().lineHeight()) + 2);
}

static AttributedString textForSalePercents(int percents)
{
    return {localizedIosSrDealsPercentageOff(percents), {.font = resvanaBoldSmallerLight(), .color = Qt::white}};
}

QSizeF RZSaleTagView::estimatedSizeForSalePercents(int percents)
{
    // Without a discount the tag takes no space, so a view sized to fit disappears.
    if (percents <= 0)
        return {0, 0};
    const double text = TextLayout(textForSalePercents(percents), {}, {.numberOfLines = 1}).size().width();
    // A text 40.3 wide makes the tag 6 + 41 + 11 = 58 wide.
    return {caps.left + std::ceil(text) + caps.right, defaultHeight()};
}

void RZSaleTagView::setSalePercents(int percents)
{
    salePercents_ = percents;
    text_->setAttributedText(percents > 0 ? textForSalePercents(percents) : AttributedString());
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

void RZSaleTagView::layoutSubviews()
{
    tag_->setFrame(bounds());
    // The image is flipped for right-to-left, so its tip changes sides and the text's insets of 6
    // and 11 must swap too.
    constexpr UIEdgeInsets mirroredCaps{caps.top, caps.right, caps.bottom, caps.left};
    text_->setFrame(inset(bounds(), isRightToLeft() ? mirroredCaps : caps));
}
